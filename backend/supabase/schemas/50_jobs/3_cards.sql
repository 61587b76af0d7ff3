-- A job on offer. The table shows only what is free; the rest leaves through job_v3_card_detail().
create table public.job_cards_v2 (
  id uuid primary key default gen_random_uuid(),
  employer_id uuid not null references public.profiles on delete cascade,
  city_id text not null references public.cities,
  neighborhood_id text references public.neighborhoods,
  scope text not null generated always as (case when neighborhood_id is null then 'city' else 'neighborhood' end) stored,
  title text not null check (length(title) between 3 and 200),
  description text not null check (length(description) between 20 and 5000),
  preview text not null default '',
  translated_payload jsonb check (jsonb_typeof(translated_payload) = 'object' and length(translated_payload::text) <= 30000),
  category_group text not null check (length(category_group) <= 100),
  role text not null check (length(role) <= 120),
  custom_role text check (length(custom_role) <= 120),
  -- Only what everybody may read: a search must not tell what the rest of the description says.
  searchable text not null default '',
  job_type text not null default 'gig' check (job_type in ('gig', 'part_time', 'full_time', 'contract')),
  employer_type text not null default 'daily' check (employer_type in ('daily', 'regular')),
  -- The company that it was posted with, once its employer has gone on to another one.
  company jsonb,
  min_experience_months integer not null default 0 check (min_experience_months between 0 and 1200),
  min_qualification text not null default 'no_formal' check (length(min_qualification) <= 40),
  gender_preference text not null default 'any' check (gender_preference in ('any', 'male', 'female')),
  pay_min_paise bigint check (pay_min_paise between 0 and 1e11),
  pay_max_paise bigint check (pay_max_paise between 0 and 1e11),
  pay_unit text not null default 'per_day' check (pay_unit in ('per_hour', 'per_day', 'per_month', 'fixed')),
  openings integer not null default 1 check (openings between 1 and 10000),
  start_date date,
  end_date date,
  work_hours text check (length(work_hours) <= 200),
  benefits text[] not null default '{}' check (length(benefits::text) <= 500),
  languages text[] not null default '{}' check (length(languages::text) <= 500),
  required_skills text[] not null default '{}',
  urgency text not null default 'normal' check (urgency in ('normal', 'urgent', 'immediate')),
  latitude double precision check (latitude between -90 and 90),
  longitude double precision check (longitude between -180 and 180),

  status text not null default 'active' check (status in ('active', 'filled', 'expired', 'removed')),
  removal_reason text check (length(removal_reason) <= 1000),
  is_flagged boolean not null default false,
  -- Hidden while its poster is banned or on hold, whatever its status: see `hide_posts`.
  is_pulled boolean not null default false,
  needs_review boolean not null default false,
  risk jsonb not null default '{}',
  admin_note text check (length(admin_note) <= 2000),

  hired_count integer not null default 0,
  total_applications integer not null default 0,
  total_unlocks integer not null default 0,
  view_count integer not null default 0,
  post_fee_nc integer not null default 0,
  post_fee_tx_id uuid,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  -- When it was posted, or last reposted.
  went_up_at timestamptz not null default now(),
  -- At most 30 days on, and no later than its last day of work: see `job_keep_dates`.
  expires_at timestamptz not null default now() + interval '30 days',
  ended_at timestamptz
);
create index on public.job_cards_v2 (city_id, went_up_at desc, id) where status = 'active';
create index on public.job_cards_v2 (city_id, category_group, went_up_at desc, id) where status = 'active';
create index on public.job_cards_v2 (city_id, role, went_up_at desc, id) where status = 'active';
create index on public.job_cards_v2 (went_up_at desc, id) where status = 'active';
create index on public.job_cards_v2 (expires_at) where status = 'active';
create index on public.job_cards_v2 (id) where status = 'active' and hired_count >= openings;
-- Counting reads this alone.
create index on public.job_cards_v2 (city_id, category_group, role, expires_at) include (employer_id, neighborhood_id, id)
  where status = 'active' and not is_pulled and hired_count < openings;
create index on public.job_cards_v2 (city_id, created_at desc);
create index on public.job_cards_v2 (employer_id, created_at desc);
create index on public.job_cards_v2 (neighborhood_id);
create index on public.job_cards_v2 (created_at) where needs_review;
alter table public.job_cards_v2 enable row level security;
select public.keeps_files('public.job_cards_v2', 'company');
select public.keeps_words('public.job_cards_v2', 'title', 'description');
select public.keeps_sent_words('public.job_cards_v2', 'title');
grant select (
  id, employer_id, city_id, neighborhood_id, scope, title, preview, category_group, role, custom_role, job_type,
  employer_type, min_experience_months, min_qualification, gender_preference, pay_min_paise, pay_max_paise, pay_unit,
  openings, start_date, end_date, work_hours, benefits, languages, required_skills, urgency, status, hired_count,
  removal_reason, total_applications, total_unlocks, view_count, post_fee_nc, created_at, updated_at, expires_at
) on public.job_cards_v2 to anon, authenticated;
grant update (status, removal_reason, translated_payload, updated_at) on public.job_cards_v2 to authenticated;
create policy "Everybody sees cards that were not removed" on public.job_cards_v2 for select
  using (status <> 'removed' and not is_pulled or employer_id = (select auth.uid()) or (select public.is_admin()));
create policy "Employers close their cards, admins remove any" on public.job_cards_v2 for update to authenticated
  using (
    (employer_id = (select auth.uid()) and (select public.may_act(p_on_hold_too => true))) or (select public.is_admin())
  );
create trigger follow_item
after insert or delete or update of status, is_pulled, city_id, category_group, hired_count, openings
on public.job_cards_v2 for each row execute function public.follow_item('jobs');
create trigger note_take_down after update of status on public.job_cards_v2
  for each row when (new.status = 'removed' and old.status <> 'removed')
  execute function public.note_take_down('jobs', 'status');

-- A card is filled once everybody it needs is hired, and its time is up, whether or not anybody has written so.
create function public.job_card_status(p_card public.job_cards_v2) returns text language sql stable set search_path = ''
return case
  when p_card.status <> 'active' then p_card.status
  when p_card.hired_count >= p_card.openings then 'filled'
  when p_card.expires_at <= now() then 'expired'
  else 'active'
end;

-- Whether it can be bought and applied to, also by somebody who has its link.
create function public.job_card_is_live(p_card public.job_cards_v2) returns boolean language sql stable set search_path = ''
return public.job_card_status(p_card) = 'active' and not p_card.is_pulled;

-- The cards that hub, counts and searches show.
create view public.job_live_cards with (security_invoker) as
select employer.verification_level as employer_level, card.*
from public.job_cards_v2 as card left join public.profiles as employer on employer.id = card.employer_id
where card.status = 'active' and card.expires_at > now() and not card.is_pulled and card.hired_count < card.openings;

-- The short texts are free to all, so they keep no phone number.
create function public.job_prepare_card() returns trigger language plpgsql set search_path = '' as $$
begin
  new.title := public.without_contacts(new.title);
  new.custom_role := public.without_contacts(new.custom_role);
  new.work_hours := public.without_contacts(new.work_hours);
  new.preview := public.job_preview(new.description);
  new.searchable := public.job_searchable(concat_ws(
    ' ', new.title, coalesce(new.custom_role, ''), public.job_role_words(new.category_group, new.role), new.preview
  ));
  return new;
end $$;
create trigger job_prepare_card before insert or update of title, description, category_group, role, custom_role
  on public.job_cards_v2 for each row execute function public.job_prepare_card();

-- The employer's phone writes the translation, and readers see it in place of the post. So a language whose words scan as a
-- scam where the post's own don't is left out. The post isn't flagged for it: a translated "no fee" can read like a demand.
create function public.job_check_translation() returns trigger language plpgsql set search_path = '' as $$
declare
  is_risky constant boolean := public.job_v3_scan_text(concat_ws(' ', new.title, new.description)) ->> 'level' = 'high';
begin
  if (new.title, new.description) is distinct from (old.title, old.description) then
    new.translated_payload := null;
    return new;
  end if;
  new.translated_payload := (
    select jsonb_object_agg(key, words) || jsonb_build_object('_translated_at', new.translated_payload -> '_translated_at')
    from (
      select key, words, string_agg(words, ' ') over (partition by left(key, 2)) as all_words
      from jsonb_each_text(new.translated_payload) as given (key, words) where key ~ '^(hi|en)_(title|description)$'
    ) as said
    -- The scan reads no further.
    where length(all_words) <= 6000 and (is_risky or public.job_v3_scan_text(all_words) ->> 'level' <> 'high')
  );
  return new;
end $$;
create trigger job_check_translation before update of title, description, translated_payload on public.job_cards_v2
  for each row execute function public.job_check_translation();

-- An admin's removal counts against the employer, once, and no longer when the card comes back. An upheld report does by
-- its penalty. Who takes down their own does no wrong.
create function public.job_strike_card(p_card public.job_cards_v2) returns void language sql set search_path = ''
begin atomic
  select public.change_standing(
    (p_card).employer_id, 'job_removed', p_module => 'jobs', p_item_id => (p_card).id,
    p_key => 'job_removed:' || (p_card).id, p_is_strike => true
  )
  where (p_card).employer_id is distinct from auth.uid();
end;

-- What a phone may write directly: its own card's translation, 'filled', and as an admin 'removed'. Runs with the
-- owner's rights, to record a removal.
create function public.job_guard_card() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  is_removal constant boolean := new.status = 'removed' and public.is_admin();
begin
  if old.status = 'removed' and new.status <> 'removed' then
    perform public.refuse('job_removed', 'This job was removed and cannot be reposted.');
  elsif new.status = 'active' and old.status <> 'active' then
    perform public.refuse('repost_required', 'Repost the job to make it live again.');
  elsif not is_removal and (
    old.employer_id <> auth.uid() or new.status not in (old.status, 'filled')
    or new.removal_reason is distinct from old.removal_reason
  ) then
    perform public.refuse('job_part_locked', 'This part of a job post cannot be changed here.', 403);
  end if;
  if is_removal and old.status <> 'removed' then
    perform public.job_strike_card(old);
    perform public.audit(
      'jobs', 'card_removed', old.id::text, old.employer_id, new.removal_reason, '{"target_type": "job_card"}', p_own => true
    );
  end if;
  return new;
end $$;
create trigger job_guard_card before update on public.job_cards_v2
  for each row when (current_user = 'authenticated') execute function public.job_guard_card();

create function public.job_stamp_card() returns trigger language plpgsql set search_path = '' as $$
begin
  new.updated_at := now();
  new.ended_at := case when new.status <> 'active' then coalesce(old.ended_at, least(now(), new.expires_at)) end;
  -- A job that goes up again looks for at least one more.
  if new.status = 'active' then new.openings := greatest(new.openings, new.hired_count + 1); end if;
  return new;
end $$;
create trigger job_stamp_card before update of status on public.job_cards_v2
  for each row execute function public.job_stamp_card();

-- Runs with the owner's rights, to tell the employer.
create function public.job_card_removed() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.notify(
    new.employer_id, 'jobs', 'job_card_removed', 'Your job post was removed', concat_ws(': ', new.title, told.en),
    'आपकी पोस्ट हटा दी गई', concat_ws(': ', new.title, public.job_reason_hi(told.hi)),
    public.job_link('/jobs/' || new.id), p_awaited => true
  )
  from public.reason_or_support(new.removal_reason) as told;
  return null;
end $$;
create trigger job_card_removed after update of status on public.job_cards_v2
  for each row when (new.status = 'removed' and old.status <> 'removed') execute function public.job_card_removed();

-- Where a notification leads.
create function public.job_link(p_path text) returns jsonb language sql immutable set search_path = ''
return jsonb_build_object('deep_link', p_path);

-- Whether it is work for a day or some hours. Of that "today" is soon over; a cook by the month is looked for until one is found.
create function public.job_is_day_work(p_card public.job_cards_v2) returns boolean language sql immutable set search_path = ''
return p_card.job_type = 'gig' and p_card.pay_unit in ('per_hour', 'per_day');

-- Nobody looks for a cook for an evening that is over. Dates that have passed go when a card is reposted.
create function public.job_keep_dates() returns trigger language plpgsql set search_path = '' as $$
begin
  if tg_op = 'UPDATE' then
    new.start_date := case when new.start_date >= public.india_day() then new.start_date end;
    new.end_date := case when new.end_date >= public.india_day() then new.end_date end;
  end if;
  new.expires_at := least(
    new.expires_at, (new.end_date + 1)::timestamp at time zone 'Asia/Kolkata',
    case when public.job_is_day_work(new) then
      new.went_up_at + case new.urgency when 'immediate' then interval '2 days' when 'urgent' then interval '10 days' end
    end
  );
  return new;
end $$;
create trigger job_keep_dates before insert or update of went_up_at on public.job_cards_v2
  for each row execute function public.job_keep_dates();
