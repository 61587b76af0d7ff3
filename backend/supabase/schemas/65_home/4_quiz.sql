-- The quick quiz: short questions about oneself, each answer paid in credits. The tables are closed, so the procedures
-- run with the owner's rights.

-- How often a person may be asked. It has one row.
create table public.quiz_config (
  is_the_row boolean primary key default true check (is_the_row),
  daily_cap integer not null default 2 check (daily_cap between 1 and 3),
  weekly_cap integer not null default 6 check (weekly_cap between 1 and 6),
  min_gap_minutes integer not null default 240 check (min_gap_minutes >= 0),
  skip_cooldown_days integer not null default 14 check (skip_cooldown_days >= 0),
  max_skips integer not null default 3 check (max_skips >= 1)
);
alter table public.quiz_config enable row level security;
insert into public.quiz_config default values;

-- Names for the console. A question may also have a category that isn't here.
create table public.quiz_categories (
  key text primary key,
  label_en text not null,
  icon text not null,
  sort_order integer not null
);
alter table public.quiz_categories enable row level security;

create table public.quiz_questions (
  id uuid primary key default gen_random_uuid(),
  key text not null unique check (length(key) between 1 and 80),
  question_en text not null check (length(question_en) between 1 and 300),
  question_hi text check (length(question_hi) <= 300),
  sub_en text check (length(sub_en) <= 300),
  sub_hi text check (length(sub_hi) <= 300),
  icon text check (length(icon) <= 60),
  answer_type text not null default 'single' check (answer_type in ('single', 'multi', 'bool', 'int')),
  reward_nc integer not null default 1 check (reward_nc >= 1),
  sort_order integer not null default 100,
  -- Among questions of one sort order the higher goes first.
  priority integer not null default 100,
  is_active boolean not null default true,
  category text check (length(category) <= 60),
  min_age integer,
  max_age integer,
  geo_types text[] not null default '{}' check (geo_types <@ '{urban,semi_urban,rural}'),
  life_stages text[] not null default '{}' check (life_stages <@ '{student,early_career,family,established,senior}'),
  is_sensitive boolean not null default false,
  -- The answer is also written there.
  profile_column text,
  write_key text unique default public.write_key(),
  created_at timestamptz not null default now()
);
alter table public.quiz_questions enable row level security;

-- An answer must never become a way to a level, a ban or a role.
create function public.is_own_profile_column(p_column text) returns boolean language sql stable set search_path = ''
return p_column <> 'id' and exists (
  select from pg_attribute
  where attrelid = 'public.my_profile'::regclass and attname = p_column and attnum > 0
    and has_column_privilege('authenticated', attrelid, attnum, 'update')
);
-- No check of the table: a backup is restored before the rights are, and its rows would be refused.
create function public.refuse_foreign_column() returns trigger language plpgsql set search_path = '' as $$
begin
  perform public.refuse(case when not public.is_own_profile_column(new.profile_column) then 'not_own_profile_column' end);
  return new;
end $$;
create trigger refuse_foreign_column before insert or update of profile_column on public.quiz_questions
  for each row when (new.profile_column is not null) execute function public.refuse_foreign_column();

create table public.quiz_options (
  id uuid primary key default gen_random_uuid(),
  question_id uuid not null references public.quiz_questions on delete cascade,
  value_text text not null check (length(value_text) between 1 and 80),
  unique (question_id, value_text),
  label_en text not null check (length(label_en) between 1 and 120),
  label_hi text check (length(label_hi) <= 120),
  sort_order integer not null default 100,
  is_active boolean not null default true
);
alter table public.quiz_options enable row level security;

create table public.quiz_answers (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  question_id uuid not null references public.quiz_questions on delete cascade,
  unique (user_id, question_id),
  -- The values of the options as text, whatever the question's type. They outlive their options.
  chosen text[] not null check (cardinality(chosen) > 0),
  answered_at timestamptz not null default now(),
  reward_nc integer not null check (reward_nc >= 1),
  -- The phone's claim that was paid with this answer, and the total that it was told.
  claim_session_id uuid,
  claim_count integer,
  unique (user_id, claim_session_id, claim_count),
  total_rewarded_nc integer,
  paid_at timestamptz
);
create index on public.quiz_answers (question_id);
create index on public.quiz_answers (user_id, answered_at); -- for the console, which counts everybody's
alter table public.quiz_answers enable row level security;

create table public.quiz_skips (
  id bigint generated always as identity primary key,
  user_id uuid not null references public.profiles on delete cascade,
  question_id uuid not null references public.quiz_questions on delete cascade,
  skipped_at timestamptz not null default now()
);
create index on public.quiz_skips (user_id, question_id);
create index on public.quiz_skips (question_id);
alter table public.quiz_skips enable row level security;

-- A question counts as shown to a person once a day.
create table public.quiz_showings (
  user_id uuid not null references public.profiles on delete cascade,
  question_id uuid not null references public.quiz_questions on delete cascade,
  day date not null default public.india_day(),
  primary key (user_id, question_id, day)
);
create index on public.quiz_showings (question_id);
alter table public.quiz_showings enable row level security;

create function public.quiz_answer_to(p_user_id uuid, p_key text) returns text[] language sql stable set search_path = ''
return coalesce((
  select chosen from public.quiz_answers join public.quiz_questions as question on question.id = question_id
  where user_id = p_user_id and question.key = p_key
), '{}');

-- (Without a search path of its own, so that it is inlined.)
create function public.years_since(p_day date) returns integer language sql stable
return extract(year from age(public.india_day()::timestamp, p_day::timestamp));

-- What somebody may be asked, pace aside. Without a birth date the age is the lowest of the age band.
create function public.quiz_open_questions(p_person public.profiles) returns setof public.quiz_questions
language sql stable set search_path = ''
begin atomic
  select question.*
  from public.quiz_questions as question, public.quiz_config as config,
    coalesce(
      public.years_since(p_person.dob),
      substring((public.quiz_answer_to(p_person.id, 'AGE_BAND'))[1] from '^[0-9]{1,3}')::integer
    ) as known (years)
  where question.is_active and public.actor_refusal(p_person) is null
    and not (question.key = 'AGE_BAND' and p_person.dob is not null)
    and exists (select from public.quiz_options where question_id = question.id and is_active)
    and not exists (select from public.quiz_answers where user_id = p_person.id and question_id = question.id)
    and (
      select count(*) < config.max_skips
        and coalesce(max(skipped_at) <= now() - config.skip_cooldown_days * interval '1 day', true)
      from public.quiz_skips where user_id = p_person.id and question_id = question.id
    )
    and (coalesce(min_age, 0) = 0 or years >= min_age) and (coalesce(max_age, 0) = 0 or years <= max_age)
    and (geo_types = '{}' or geo_types && public.quiz_answer_to(p_person.id, 'GEO_TYPE'))
    and (life_stages = '{}' or life_stages && public.quiz_answer_to(p_person.id, 'LIFE_STAGE'))
    and (
      not is_sensitive or public.has_consented(p_person.id, 'profession_income')
      or public.has_consented(p_person.id, 'behavior_analytics')
    )
  order by sort_order, priority desc, key;
end;

-- How many more questions the caps allow now. Answers and skips count alike; the week is the last seven days.
create function public.quiz_allowance(p_user_id uuid) returns integer language sql stable set search_path = ''
return (
  select case when latest > clock_timestamp() - min_gap_minutes * interval '1 minute' then 0
    else greatest(least(daily_cap - today, weekly_cap - this_week), 0) end
  from public.quiz_config, (
    select max(moment) as latest, count(*) filter (where moment >= public.india_day_start()) as today,
      count(*) filter (where moment > now() - interval '7 days') as this_week
    from (
      select answered_at from public.quiz_answers where user_id = p_user_id
      union all select skipped_at from public.quiz_skips where user_id = p_user_id
    ) as engagements (moment)
  ) as used
);

create function public.quiz_question_card(p_question public.quiz_questions) returns jsonb
language sql stable set search_path = ''
return jsonb_build_object(
  'id', p_question.id, 'key', p_question.key, 'question_en', p_question.question_en, 'question_hi', p_question.question_hi,
  'sub_en', p_question.sub_en, 'sub_hi', p_question.sub_hi, 'icon', p_question.icon,
  'answer_type', p_question.answer_type, 'reward_nc', p_question.reward_nc,
  'options', to_jsonb(array(
    select jsonb_build_object('value', value_text, 'label_en', label_en, 'label_hi', label_hi) from public.quiz_options
    where question_id = p_question.id and is_active order by sort_order, value_text
  ))
);

-- The caller's profile, once their other quiz calls are through: those sent at one moment must not pass a cap together.
create function public.quiz_take_turn() returns public.profiles language plpgsql set search_path = '' as $$
begin
  perform pg_advisory_xact_lock(hashtext('quiz'), hashtext(auth.uid()::text));
  return public.require_actor();
end $$;

create function public.quiz_list_open_questions() returns jsonb
language sql stable security definer set search_path = ''
return to_jsonb(array(
  select public.quiz_question_card(question)
  from public.profiles as me, public.quiz_open_questions(me) as question where me.id = auth.uid()
));

create function public.quiz_next_questions(p_limit integer default 1) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  due constant jsonb := to_jsonb(array(
    select jsonb_array_elements(public.quiz_list_open_questions())
    limit least(greatest(p_limit, 1), public.quiz_allowance(auth.uid()))
  ));
begin
  insert into public.quiz_showings (user_id, question_id)
  select auth.uid(), (card ->> 'id')::uuid from jsonb_array_elements(due) as card
  on conflict do nothing;
  return due;
end $$;

create function public.quiz_skip_question(p_question_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  me public.profiles;
begin
  me := public.quiz_take_turn();
  insert into public.quiz_skips (user_id, question_id)
  select me.id, id from public.quiz_open_questions(me) where id = p_question_id;
  perform public.refuse(case when not found then 'quiz_question_closed' end);
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.quiz_submit_answer(
  p_question_id uuid, p_value_text text default null, p_value_int integer default null,
  p_value_bool boolean default null, p_value_array text[] default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  me public.profiles;
  question public.quiz_questions;
  earlier public.quiz_answers;
  picked text[];
begin
  me := public.quiz_take_turn();
  select * into question from public.quiz_questions where id = p_question_id;
  picked := array(select distinct unnest(case question.answer_type
    when 'multi' then p_value_array
    when 'int' then array[p_value_int::text]
    when 'bool' then array[p_value_bool::text]
    else array[p_value_text]
  end) order by 1);
  select * into earlier from public.quiz_answers where user_id = me.id and question_id = p_question_id;
  -- The first reply got lost, and the phone has yet to claim the reward.
  if earlier.chosen = picked and earlier.paid_at is null then return jsonb_build_object('ok', true); end if;

  perform public.refuse(case
    when earlier.id is not null then 'quiz_already_answered'
    when not exists (select from public.quiz_open_questions(me) where id = p_question_id) then 'quiz_question_closed'
    when public.quiz_allowance(me.id) = 0 then 'quiz_cap_reached'
    when picked = '{}'
      or not picked <@ array(select value_text from public.quiz_options where question_id = question.id and is_active)
      then 'quiz_invalid_answer'
  end);
  insert into public.quiz_answers (user_id, question_id, chosen, reward_nc)
  values (me.id, question.id, picked, question.reward_nc);
  if question.profile_column is not null then
    execute format(
      'update public.my_profile set %1$I = (jsonb_populate_record(null::public.my_profile, $1)).%1$I where id = $2',
      question.profile_column
    ) using jsonb_build_object(question.profile_column, array_to_string(picked, ', ')), me.id;
  end if;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- A reward belongs to an answer: a claim pays the oldest unpaid one. The session and the count only name the claim, so
-- that it can be sent again.
create function public.progressive_profile_grant_reward(p_session_id text, p_questions_count integer) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  me uuid;
  answer public.quiz_answers;
begin
  me := (public.quiz_take_turn()).id;
  perform public.refuse(case
    when coalesce(p_session_id, '') !~* '^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$' then 'invalid_session_id'
    when coalesce(p_questions_count, 0) < 1 then 'invalid_question_count'
  end);
  select * into answer from public.quiz_answers
  where user_id = me and claim_session_id = p_session_id::uuid and claim_count = p_questions_count;
  if not found then
    select * into answer from public.quiz_answers where user_id = me and paid_at is null order by answered_at limit 1;
    perform public.refuse(case when not found then 'invalid_question_count' end);
    perform public.ledger_move(
      'quiz_reward:' || answer.id, public.system_wallet('ADMIN_NC'), public.user_wallet(me), answer.reward_nc,
      'quiz_reward', 'quiz_answers', answer.id::text
    );
    update public.quiz_answers
    set paid_at = now(), claim_session_id = p_session_id::uuid, claim_count = p_questions_count, total_rewarded_nc = (
      select sum(amount_paise) from public.wallet_transactions
      where to_wallet_id = public.user_wallet(me) and tx_type = 'quiz_reward'
    )
    where id = answer.id returning * into answer;
  end if;
  return jsonb_build_object('ok', true, 'granted_nc', answer.reward_nc, 'total_rewarded_nc', answer.total_rewarded_nc);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function
  public.quiz_list_open_questions, public.quiz_next_questions, public.quiz_skip_question, public.quiz_submit_answer,
  public.progressive_profile_grant_reward
to authenticated;
