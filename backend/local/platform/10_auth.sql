-- Accounts, with the columns of a hosted project that triggers, seeds and procedures may rely on.
-- Nobody but the owner has rights on these tables.
create table auth.users (
  id uuid primary key default gen_random_uuid(),
  instance_id uuid default '00000000-0000-0000-0000-000000000000',
  aud text default 'authenticated',
  role text default 'authenticated',
  email text,
  encrypted_password text,
  email_confirmed_at timestamptz,
  email_change text default '',
  email_change_sent_at timestamptz,
  email_change_agreed text[] not null default '{}', -- of the two mails about it, those that were answered
  phone text unique,
  phone_confirmed_at timestamptz,
  confirmed_at timestamptz generated always as (least(email_confirmed_at, phone_confirmed_at)) stored,
  last_sign_in_at timestamptz,
  banned_until timestamptz,
  raw_app_meta_data jsonb default '{"provider": "email", "providers": ["email"]}',
  raw_user_meta_data jsonb default '{}',
  is_super_admin boolean,
  is_sso_user boolean not null default false,
  is_anonymous boolean not null default false,
  created_at timestamptz default now(),
  updated_at timestamptz default now(),
  -- Unused here. A hosted project's seed has to fill them with empty texts.
  confirmation_token text default '',
  recovery_token text default '',
  email_change_token_new text default '',
  email_change_token_current text default ''
);
create unique index on auth.users (lower(email));
create unique index on auth.users (email) where not is_sso_user; -- the one that a hosted project finds people by

create table auth.identities (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users on delete cascade,
  provider text not null,
  provider_id text not null,
  identity_data jsonb not null,
  email text generated always as (lower(identity_data ->> 'email')) stored,
  last_sign_in_at timestamptz,
  created_at timestamptz default now(),
  updated_at timestamptz default now(),
  unique (provider_id, provider)
);
create index on auth.identities (user_id);

create table auth.sessions (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users on delete cascade,
  created_at timestamptz default now(),
  refreshed_at timestamptz
);
create index on auth.sessions (user_id);

-- From here on every token and code is kept as a keyed hash.
create table auth.refresh_tokens (
  token text primary key,
  session_id uuid not null references auth.sessions on delete cascade,
  revoked boolean not null default false,
  created_at timestamptz default now(),
  updated_at timestamptz default now()
);
create index on auth.refresh_tokens (session_id);

-- What a mail carries: a code to type and a link to open, each good for the same one thing.
create table auth.one_time_tokens (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users on delete cascade,
  token_type text not null check (
    token_type in ('confirmation_token', 'recovery_token', 'email_change_token_new', 'email_change_token_current')
  ),
  relates_to text not null, -- the address that the mail went to
  token_hash text not null unique,
  code_hash text not null,
  tried_codes text[] not null default '{}',
  code_challenge text,
  code_challenge_method text,
  created_at timestamptz not null default now(),
  unique (user_id, token_type)
);
create index on auth.one_time_tokens (relates_to);

-- A sign-in that went through a browser: who came back, and which installation may finish it.
create table auth.flow_state (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users on delete cascade,
  auth_code text not null unique,
  code_challenge text not null,
  code_challenge_method text,
  created_at timestamptz not null default now()
);
