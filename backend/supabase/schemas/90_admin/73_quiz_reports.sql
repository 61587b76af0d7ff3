-- What people have answered in the quiz.

-- One row for each chosen value. Where its option is gone, the value is its label.
create view public.quiz_choices with (security_invoker) as
select answer.user_id, answer.question_id, value, coalesce(choice.label_en, value) as label, choice.sort_order
from public.quiz_answers as answer cross join unnest(answer.chosen) as value
left join public.quiz_options as choice on choice.question_id = answer.question_id and choice.value_text = value;

-- The age bands from the oldest to the youngest, and the day of birth with which the next one begins.
create view public.quiz_age_bands with (security_invoker) as
select array_agg(value_text order by next_from) as bands, array_agg(next_from order by next_from) as days
from (
  select value_text, (public.india_day() - make_interval(years => youngest))::date + 1 as next_from
  from public.quiz_options, lateral (select substring(value_text from '^[0-9]{1,3}')::integer as youngest) as begins
  where youngest is not null and question_id = (select id from public.quiz_questions where key = 'AGE_BAND')
) as bounds;

-- What everybody is by their own answers, each the value of an option, or null for who hasn't said it. Whose birth date is
-- known needs no answer to find their age band. (Without a search path of its own, so that it is inlined.)
create function public.quiz_people() returns table (
  user_id uuid, home_city_id text, age_band text, geo_type text, life_stage text, income_band text
) language sql stable
begin atomic
  select person.id, home_city_id, coalesce(
    (select bands from public.quiz_age_bands)[1 + width_bucket(dob, (select days from public.quiz_age_bands))], said.age_band
  ), said.geo_type, said.life_stage, said.income_band
  from public.profiles as person
  left join (
    select user_id,
      max(chosen[1]) filter (where key = 'AGE_BAND') as age_band,
      max(chosen[1]) filter (where key = 'GEO_TYPE') as geo_type,
      max(chosen[1]) filter (where key = 'LIFE_STAGE') as life_stage,
      max(chosen[1]) filter (where key = 'INCOME_BAND') as income_band
    from public.quiz_answers join public.quiz_questions as question on question.id = question_id
    where key in ('AGE_BAND', 'GEO_TYPE', 'LIFE_STAGE', 'INCOME_BAND') group by user_id
  ) as said on said.user_id = person.id
  where not is_deleted;
end;

-- Every question under the name that the console shows for its category.
create view public.quiz_question_categories with (security_invoker) as
select question.id as question_id, coalesce(question.category, 'uncategorized') as category,
  coalesce(named.label_en, initcap(question.category), 'Uncategorized') as category_label_en,
  coalesce(named.icon, 'pricetag-outline') as category_icon, coalesce(named.sort_order, 1000) as category_sort
from public.quiz_questions as question left join public.quiz_categories as named on named.key = question.category;

-- Those who answered last come first, those who never did last.
create function public.admin_quiz_list_users(
  p_city_id text default null, p_search text default null, p_limit integer default 100, p_offset integer default 0
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  words constant text := lower(ltrim(trim(coalesce(p_search, '')), '@'));
begin
  perform public.require_admin();
  return to_jsonb(array(
    select jsonb_build_object(
      'id', shown.id, 'full_name', full_name, 'handle', shown.handle, 'email', account.email, 'user_code', user_code,
      'home_city_name', city.name, 'verification_level', verification_level, 'answers_count', coalesce(answers, 0)
    )
    from (
      select person.id, handle, answers, latest
      from public.profiles as person
      left join auth.users as account on account.id = person.id
      left join (
        select user_id, count(*) as answers, max(answered_at) as latest from public.quiz_answers group by user_id
      ) as given on given.user_id = person.id
      where not is_deleted and (p_city_id is null or home_city_id = p_city_id)
        and (words = '' or strpos(lower(concat_ws(' ', handle, user_code, account.email, full_name)), words) > 0)
      order by latest desc nulls last, handle limit least(greatest(p_limit, 1), 500) offset greatest(p_offset, 0)
    ) as shown
    join public.profiles as person on person.id = shown.id
    left join auth.users as account on account.id = shown.id
    left join public.cities as city on city.id = home_city_id
    order by latest desc nulls last, shown.handle
  ));
end $$;

create function public.admin_quiz_get_user_answers(p_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(named) || jsonb_build_object(
      'question_en', question_en, 'question_hi', question_hi, 'answer_type', answer_type, 'answered_at', answered_at,
      'value_text', case when answer_type = 'single' then chosen[1] end,
      'value_int', case when answer_type = 'int' then chosen[1]::integer end,
      'value_bool', case when answer_type = 'bool' then chosen[1] = 'true' end,
      'value_array', case when answer_type = 'multi' then chosen end,
      'display_label', (
        select label_en from public.quiz_options as choice
        where choice.question_id = question.id and value_text = chosen[1] and answer_type <> 'multi'
      )
    )
    from public.quiz_answers as answer
    join public.quiz_questions as question on question.id = answer.question_id
    join public.quiz_question_categories as named on named.question_id = question.id
    where user_id = p_user_id order by category_sort, question.sort_order, key
  ));
end $$;

-- What an offer can be aimed at. A question that is no longer asked stays: its answers still count.
create function public.admin_quiz_audience_options() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object('categories', to_jsonb(array(
    with counted as materialized (
      select question_id, value, count(*) as people from public.quiz_choices
      where user_id in (select id from public.profiles where not (is_banned or is_deleted)) group by question_id, value
    )
    select jsonb_build_object(
      'key', named.category, 'label_en', category_label_en, 'icon', category_icon,
      'questions', jsonb_agg(jsonb_build_object(
        'id', question.id, 'key', key, 'question_en', question_en, 'answer_type', answer_type,
        'options', to_jsonb(array(
          select jsonb_build_object('value', value_text, 'label_en', label_en, 'audience_count', coalesce(people, 0))
          from public.quiz_options as choice
          left join counted on counted.question_id = choice.question_id and value = value_text
          where choice.question_id = question.id order by choice.sort_order, value_text
        ))
      ) order by sort_order, key)
    )
    from public.quiz_questions as question join public.quiz_question_categories as named on named.question_id = question.id
    where exists (select from public.quiz_options as choice where choice.question_id = question.id)
    group by named.category, category_label_en, category_icon, category_sort order by category_sort, named.category
  )));
end $$;

-- India's last so many days, today among them, each with its label for a chart.
create function public.trend_days(p_days integer) returns table (day date, label text) language sql stable set search_path = ''
begin atomic
  select public.india_day() - ago, to_char(public.india_day() - ago, 'DD Mon')
  from generate_series(0, least(p_days, 366) - 1) as ago;
end;

create function public.admin_quiz_overview() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  week constant timestamptz := public.report_since('week');
  midnight constant timestamptz := public.india_day_start();
begin
  perform public.require_admin();
  return (
    select jsonb_build_object(
      'users_answered', count(*),
      'users_total', (select count(*) from public.profiles where not is_deleted),
      'answers_total', coalesce(sum(answers), 0),
      'avg_answers_per_user', coalesce(round(avg(answers), 1), 0),
      'answers_7d', coalesce(sum(of_week), 0),
      'answers_today', coalesce(sum(of_today), 0),
      'skipped_7d', (select count(*) from public.quiz_skips where skipped_at >= week),
      'reward_nc_total', (select coalesce(sum(minted), 0) from public.credit_flows where tx_type = 'quiz_reward'),
      'questions_active', (select count(*) from public.quiz_questions where is_active),
      'config', (select to_jsonb(caps) - 'is_the_row' from public.quiz_config as caps),
      'trend_30d', to_jsonb(array(
        select jsonb_build_object('d', label, 'answers', coalesce(answers, 0))
        from public.trend_days(30) left join (
          select public.india_day(answered_at) as day, count(*) as answers from public.quiz_answers
          where answered_at >= midnight - interval '720 hours' group by 1
        ) as given using (day) order by day
      )),
      'by_category', to_jsonb(array(
        select jsonb_build_object('category', name, 'answers', sum(answers_count), 'questions', count(*))
        from public.quiz_question_counts, coalesce(category, 'uncategorized') as name
        group by name order by sum(answers_count) desc, name
      ))
    )
    from (
      select user_id, count(*) as answers, count(*) filter (where answered_at >= week) as of_week,
        count(*) filter (where answered_at >= midnight) as of_today
      from public.quiz_answers group by user_id
    ) as given
    where user_id not in (select id from public.profiles where is_deleted)
  );
end $$;

create function public.admin_quiz_question_stats() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(question) || jsonb_build_object(
      'question_id', question.id, 'answered_count', answers_count,
      'distribution', to_jsonb(array(
        select jsonb_build_object('value', value, 'label', label, 'count', count(*))
        from public.quiz_choices as choice where question_id = question.id
        group by value, label, choice.sort_order order by choice.sort_order, value
      ))
    )
    from public.quiz_question_counts as question order by sort_order, priority desc, key
  ));
end $$;

create function public.admin_quiz_segment_matrix(p_question_id uuid, p_segment text) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  if p_segment is null or p_segment not in ('age_band', 'geo_type', 'life_stage', 'city') then
    perform public.refuse('unknown_segment', 'The segment must be age_band, geo_type, life_stage or city.');
  end if;
  return to_jsonb(array(
    select jsonb_build_object(
      'segment_value', coalesce(band.label_en, city.name, segment, 'unknown'),
      'answer_value', value, 'answer_label', label, 'cnt', answers
    )
    from (
      select segment, value, label, sort_order as place, count(*) as answers
      from public.quiz_choices join public.quiz_people() as person using (user_id), lateral (
        select case p_segment
          when 'age_band' then age_band when 'geo_type' then geo_type when 'life_stage' then life_stage
          else home_city_id
        end as segment
      ) as one
      where question_id = p_question_id group by 1, 2, 3, 4
    ) as counted
    left join public.quiz_options as band on value_text = segment
      and band.question_id = (select id from public.quiz_questions where key = upper(p_segment))
    left join public.cities as city on p_segment = 'city' and city.id = segment
    order by segment is null, band.sort_order, coalesce(city.name, segment), place, value
  ));
end $$;

-- Messages are counted, never read.
create function public.admin_user_interactions(p_days integer default 30) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since constant timestamptz := public.india_day_start() - (p_days - 1) * interval '24 hours';
begin
  perform public.require_admin();
  return (
    with daily as materialized (
      select kind, public.india_day(created_at) as day, count(*) as messages from (
        select 'friend' as kind, created_at from public.friend_messages
        union all select 'hire', created_at from public.hire_messages
        union all select 'marketplace', created_at from public.marketplace_messages
        union all select 'rental', created_at from public.rental_messages
      ) as sent where created_at >= since group by 1, 2
    )
    select jsonb_build_object(
      'friendships', jsonb_build_object(
        'requests', count(*) filter (where created_at >= since and status <> 'blocked'),
        'accepted', count(*) filter (where accepted_at >= since),
        'total_active', count(*) filter (where status = 'accepted')
      ),
      'messages', (
        select jsonb_object_agg(name, (select coalesce(sum(messages), 0) from daily where kind = name))
        from unnest('{friend,hire,marketplace,rental}'::text[]) as name
      ),
      'messages_trend', to_jsonb(array(
        select jsonb_build_object('d', label, 'count', coalesce(sum(messages), 0))
        from public.trend_days(p_days) left join daily using (day) group by day, label order by day
      )),
      'top_connectors', to_jsonb(array(
        select jsonb_build_object('handle', handle, 'accepted_friends', count(*))
        from public.friendships as pair cross join unnest(array[pair.requester_id, pair.addressee_id]) as friend
        join public.profiles as person on person.id = friend
        where pair.status = 'accepted' and not is_deleted group by handle order by count(*) desc, handle limit 10
      ))
    )
    from public.friendships
  );
end $$;

-- What everybody has in credits, and what they spent and earned on each day of a year, by what they are. What is spent goes
-- to the system, so each move counts for one person at most; what was bought is not earned. Kept, as it is worked out from
-- the whole city and its ledger.
create materialized view public.quiz_finances as
with people as materialized (
  select wallet.id as wallet_id, balance_paise as balance, age_band, geo_type, income_band,
    width_bucket(balance_paise, '{0,1,50,200,1000}'::bigint[]) as purse
  from public.quiz_people() join public.wallets as wallet using (user_id) where currency = 'NC'
)
select
  null::date as day, purse, age_band, geo_type, income_band,
  count(*) as users, sum(balance) as balance, 0::numeric as spent, 0::numeric as earned
from people group by purse, age_band, geo_type, income_band
union all
select
  public.india_day(created_at), null, age_band, geo_type, income_band, 0, 0,
  coalesce(sum(amount) filter (where to_system_key is not null), 0),
  coalesce(sum(amount) filter (where to_system_key is null and tx_type <> 'purchase'), 0)
from public.credit_flows
join people on wallet_id = case when to_system_key is null then to_wallet_id else from_wallet_id end
where created_at >= public.india_day_start() - interval '365 days'
group by public.india_day(created_at), age_band, geo_type, income_band;
create unique index on public.quiz_finances (day, purse, age_band, geo_type, income_band);

create function public.count_quiz_finances() returns integer language plpgsql set search_path = '' as $$
begin
  refresh materialized view concurrently public.quiz_finances;
  return 0;
end $$;
insert into public.timed_jobs (name, every) values ('count_quiz_finances', '1 hour');

-- Its amounts are hundredths of a credit; the ledger's are whole credits.
create function public.admin_financial_behavior(p_days integer default 90) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    with sums as materialized (
      select * from public.quiz_finances where day is null or day > public.india_day() - p_days
    )
    select jsonb_build_object('balance_histogram', to_jsonb(array(
      select jsonb_build_object('bucket', label, 'users', coalesce(sum(users), 0))
      from unnest('{0,1–49,50–199,200–999,1000+}'::text[]) with ordinality as buckets (label, nth)
      left join sums on purse = nth group by nth, label order by nth
    ))) || jsonb_object_agg(list, to_jsonb(array(
      select jsonb_build_object(
        field, coalesce(label_en, answer, 'unknown'), 'users', sum(users),
        'avg_balance_paise', coalesce(round(100 * sum(balance) / nullif(sum(users), 0)), 0),
        'spend_paise', 100 * sum(spent), 'earn_paise', 100 * sum(earned)
      )
      from sums cross join lateral (
        select case question when 'AGE_BAND' then age_band when 'GEO_TYPE' then geo_type else income_band end as answer
      ) as one
      left join public.quiz_options on value_text = answer
        and question_id = (select id from public.quiz_questions where key = question)
      group by answer, label_en, sort_order order by answer is null, sort_order, answer
    )))
    from (values
      ('by_income_bracket', 'bracket', 'INCOME_BAND'), ('by_age_band', 'age_band', 'AGE_BAND'),
      ('by_geo_type', 'geo_type', 'GEO_TYPE')
    ) as lists (list, field, question)
  );
end $$;

grant execute on function
  public.admin_quiz_list_users, public.admin_quiz_get_user_answers, public.admin_quiz_audience_options,
  public.admin_quiz_overview, public.admin_quiz_question_stats, public.admin_quiz_segment_matrix,
  public.admin_user_interactions, public.admin_financial_behavior
to authenticated;
