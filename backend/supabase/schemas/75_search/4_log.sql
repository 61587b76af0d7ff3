create table public.search_log (
  id bigint generated always as identity primary key,
  city_id text not null references public.cities on delete cascade,
  user_id uuid references public.profiles on delete cascade,
  query text not null check (length(query) between 2 and 80),
  results integer not null,
  top_module text check (length(top_module) <= 20),
  created_at timestamptz not null default now()
);
create index on public.search_log (city_id, created_at);
create index on public.search_log (user_id);
alter table public.search_log enable row level security;

-- Runs with the owner's rights: nobody reads what others have searched for.
create function public.app_search_log(
  p_q text, p_city_id text, p_results integer default 0, p_top_module text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  refused constant jsonb := public.limit_tries('search_log', 300, '1 hour');
  term constant text := trim(left(lower(regexp_replace(trim(p_q), '\s+', ' ', 'g')), 80));
begin
  insert into public.search_log (city_id, user_id, query, results, top_module)
  select id, (select id from public.profiles where id = auth.uid()), term, greatest(p_results, 0), left(p_top_module, 20)
  from public.cities where id = p_city_id and refused is null and length(term) >= 2
    and not exists (select from public.profiles where id = auth.uid() and is_banned);
  return coalesce(refused, jsonb_build_object('ok', found));
end $$;
grant execute on function public.app_search_log to anon, authenticated;

-- Whether a term still finds something, and is nobody's name or handle. One term a call, so that each uses the indexes.
create function public.search_may_be_popular(p_city_id text, p_query text) returns boolean
language plpgsql stable set search_path = '' as $$
declare
  asked_words constant text[] := public.search_query_words(p_query);
  asked constant tsquery := public.search_all_of(asked_words);
  as_name constant tsquery := array_to_string(asked_words || $q$'=people'$q$::text, ' & ')::tsquery;
begin
  return exists (
    select from public.search_index
    where city_id is not distinct from p_city_id and ends_at > now() and words @@ asked and module <> 'people'
  ) and not exists (
    select from public.search_index
    where city_id is not distinct from p_city_id and words @@ as_name and tsvector_to_array(title_words) @> asked_words
  ) and not exists (select from public.profiles where handle = ltrim(p_query, '@'));
end $$;

-- What three or more signed-in people have searched for this week, with results. Kept, as a city's week of searches is
-- long.
create materialized view public.popular_searches as
select city_id, query, count(distinct user_id) as people from public.search_log
where created_at > now() - interval '7 days' and results > 0 and top_module is distinct from 'people'
group by city_id, query having count(distinct user_id) >= 3;
create unique index on public.popular_searches (city_id, query);

create function public.count_popular_searches() returns integer language plpgsql set search_path = '' as $$
begin
  refresh materialized view concurrently public.popular_searches;
  return 0;
end $$;
insert into public.timed_jobs (name, every) values ('count_popular_searches', '1 hour');

-- The phone reports the results, so the index is asked too.
create function public.search_trending(p_city_id text) returns text[] language sql stable set search_path = ''
return array(
  select query
  from (select * from public.popular_searches where city_id = p_city_id order by people desc, query limit 16) as popular
  where public.search_may_be_popular(p_city_id, query) order by people desc, query limit 8
);

create function public.forget_old_searches() returns integer language sql set search_path = ''
begin atomic
  with gone as (
    delete from public.search_log
    where id in (select id from public.search_log where created_at < now() - interval '90 days' order by id limit 1000)
    returning id
  )
  select count(*)::integer from gone;
end;
insert into public.timed_jobs (name, every) values ('forget_old_searches', '1 day');
