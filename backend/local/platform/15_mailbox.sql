-- Mails that the local backend sends stay here, where people and tests read them.
create schema mailbox;
create table mailbox.mails (
  id bigint generated always as identity primary key,
  recipient text not null,
  subject text not null,
  text text not null,
  html text not null,
  at timestamptz not null default now()
);
create index on mailbox.mails (recipient, id);

-- So do the pushes that the stand-in for the push service accepts.
create table mailbox.pushes (
  id bigint generated always as identity primary key,
  ticket uuid not null unique,
  message jsonb not null,
  at timestamptz not null default now()
);
