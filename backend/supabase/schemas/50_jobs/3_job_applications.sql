create table public.job_applications_v2 (
  id uuid primary key default gen_random_uuid(),
  job_card_id uuid not null references public.job_cards_v2 on delete cascade,
  -- The card's, filled in by the trigger.
  employer_id uuid not null references public.profiles on delete cascade,
  applicant_id uuid not null references public.profiles on delete cascade,
  worker_profile_id uuid not null references public.job_worker_profiles on delete cascade,
  status text not null default 'pending'
    check (status in ('pending', 'viewed', 'shortlisted', 'hired', 'rejected', 'withdrawn')),
  cover_note text check (length(cover_note) <= 2000),
  write_key text default public.write_key(),
  applied_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (job_card_id, applicant_id)
);
create index on public.job_applications_v2 (applicant_id, applied_at desc);
create index on public.job_applications_v2 (employer_id, status);
create index on public.job_applications_v2 (worker_profile_id);
alter table public.job_applications_v2 enable row level security;
grant select on public.job_applications_v2 to authenticated;
create policy "An application is for its two sides" on public.job_applications_v2 for select to authenticated
  using ((select auth.uid()) in (applicant_id, employer_id));
create policy "Applicants still see a card that was removed" on public.job_cards_v2 for select to authenticated
  using (exists (
    select from public.job_applications_v2 where job_card_id = job_cards_v2.id and applicant_id = (select auth.uid())
  ));

-- Who has applied is told when a job closes, and expects nothing more. After a month they have looked elsewhere.
create function public.job_waits_for_a_look(p_card public.job_cards_v2, p_applied_at timestamptz) returns boolean
language sql stable set search_path = ''
return p_card.status in ('active', 'expired') and p_applied_at > now() - interval '30 days';

create function public.job_count_application() returns trigger language plpgsql set search_path = '' as $$
begin
  update public.job_cards_v2 set total_applications = total_applications + (new.status <> 'withdrawn')::integer
  where id = new.job_card_id returning employer_id into new.employer_id;
  return new;
end $$;
create trigger job_count_application before insert on public.job_applications_v2
  for each row execute function public.job_count_application();

create function public.job_uncount_application() returns trigger language plpgsql set search_path = '' as $$
declare
  comes_back constant boolean := tg_op = 'UPDATE' and old.status = 'withdrawn';
begin
  update public.job_cards_v2 set total_applications = greatest(total_applications + case when comes_back then 1 else -1 end, 0)
  where id = old.job_card_id;
  return null;
end $$;
create trigger job_uncount_application after update of status on public.job_applications_v2
  for each row when ((new.status = 'withdrawn') <> (old.status = 'withdrawn')) execute function public.job_uncount_application();
create trigger job_uncount_deleted after delete on public.job_applications_v2
  for each row when (old.status <> 'withdrawn') execute function public.job_uncount_application();

-- An employer asks a worker to apply, which opens the card to that worker.
create table public.job_invitations (
  id uuid primary key default gen_random_uuid(),
  job_card_id uuid not null references public.job_cards_v2 on delete cascade,
  employer_id uuid not null references public.profiles on delete cascade,
  worker_user_id uuid not null references public.profiles on delete cascade,
  message text check (length(message) <= 1000),
  status text not null default 'pending' check (status in ('pending', 'viewed', 'accepted', 'declined')),
  write_key text default public.write_key(),
  created_at timestamptz not null default now(),
  responded_at timestamptz,
  unique (job_card_id, worker_user_id)
);
create index on public.job_invitations (worker_user_id, created_at desc);
create index on public.job_invitations (employer_id, created_at);
alter table public.job_invitations enable row level security;
select public.keeps_sent_words('public.job_invitations', 'message');

-- Whether an invitation waits for the caller's answer. A decline that came after it has answered it.
create function public.job_is_invited(p_card_id uuid) returns boolean language sql stable set search_path = ''
return exists (
  select from public.job_invitations as invite
  where job_card_id = p_card_id and worker_user_id = auth.uid() and status in ('pending', 'viewed') and not exists (
    select from public.job_applications_v2 as declined
    where declined.job_card_id = p_card_id and applicant_id = auth.uid() and declined.status = 'rejected'
      and updated_at >= invite.created_at
  )
);

-- Ends what is over, and what was full for two days without a word of its employer: whoever has applied should hear of it.
-- Other urgent work no longer is: "today" after a day, "this week" after seven.
create function public.expire_job_cards() returns integer language sql set search_path = ''
begin atomic
  with ended as (
    update public.job_cards_v2 set status = public.job_card_status(job_cards_v2) where id in (
      select id from public.job_cards_v2 as card
      where status = 'active' and not is_pulled and (expires_at <= now() or hired_count >= openings and not exists (
        select from public.job_applications_v2
        where job_card_id = card.id and status = 'hired' and updated_at > now() - interval '2 days'
      ))
      limit 100 for update skip locked
    ) returning id
  ), calmed as (
    update public.job_cards_v2 set urgency = 'normal' where id in (
      select id from public.job_cards_v2 as card
      where status = 'active' and expires_at > now() and urgency <> 'normal' and not public.job_is_day_work(card)
        and went_up_at <= now() - case urgency when 'immediate' then interval '1 day' else '7 days' end
      limit 100 for update skip locked
    ) returning id
  )
  select (select count(*) from ended)::integer + (select count(*) from calmed)::integer;
end;
insert into public.timed_jobs (name, every) values ('expire_job_cards', '10 minutes');
