-- A search that tells its owner of new matches. Deleting one switches it off for good.
create table public.saved_searches (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  module text not null default 'jobs',
  city_id text not null references public.cities,
  label text not null check (length(label) <= 120),
  query_text text check (length(query_text) <= 200),
  asked tsquery, -- what the search makes of these words
  filters jsonb not null default '{}' check (
    jsonb_typeof(filters) = 'object' and length(filters::text) <= 2000
    and coalesce(jsonb_typeof(filters -> 'min_pay_paise'), 'null') in ('number', 'null')
  ),
  notify_push boolean not null default true,
  last_notified_at timestamptz,
  is_active boolean not null default true,
  created_at timestamptz not null default now()
);
create index on public.saved_searches (user_id);
create index on public.saved_searches (city_id);
alter table public.saved_searches enable row level security;
grant select, update (is_active, notify_push) on public.saved_searches to authenticated;
create policy "People see their own alerts" on public.saved_searches for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People switch their own live alerts" on public.saved_searches for update to authenticated
  using (user_id = (select auth.uid()) and is_active) with check (user_id = (select auth.uid()));

-- Runs with the owner's rights, to hold the limit. The same search saved again is the same alert.
create function public.job_v3_save_search(
  p_label text, p_city_id text, p_query text default null, p_filters jsonb default '{}', p_notify boolean default true
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  me constant uuid := (public.require_actor(p_on_hold_too => true)).id;
  wanted constant jsonb := jsonb_strip_nulls(coalesce(p_filters, '{}'));
  alert_id uuid;
begin
  perform pg_advisory_xact_lock(hashtextextended('job_alerts:' || me, 0));
  update public.saved_searches set notify_push = coalesce(p_notify, true)
  where user_id = me and module = 'jobs' and is_active and city_id = p_city_id and filters = wanted
    and query_text is not distinct from p_query
  returning id into alert_id;
  if not found then
    perform public.refuse(case
      when (select count(*) from public.saved_searches where user_id = me and module = 'jobs' and is_active) >= 10
      then 'alert_limit_reached'
    end);
    insert into public.saved_searches (user_id, city_id, label, query_text, asked, filters, notify_push)
    values (
      me, p_city_id, left(coalesce(p_label, ''), 120), p_query,
      public.search_all_of(public.search_wanted(p_query, 'jobs', p_keeps_night => true)), wanted, coalesce(p_notify, true)
    )
    returning id into alert_id;
  end if;
  return jsonb_build_object('ok', true, 'id', alert_id);
end $$;
grant execute on function public.job_v3_save_search to authenticated;

-- Each person hears of a card once, however many of their alerts it fits and however often it is filed anew. Nobody hears
-- of one that is flagged.
create function public.job_send_alerts(p_card public.job_cards_v2) returns void language plpgsql set search_path = '' as $$
declare
  alert_key constant text := 'job_alert:' || p_card.id;
  people uuid[];
  words constant tsvector := array_to_tsvector(public.search_forms(concat_ws(
    ' ', p_card.searchable, public.search_names_of('jobs', p_card.category_group, p_card.role)
  )));
begin
  if p_card.is_flagged or not public.job_card_is_live(p_card) then return; end if;
  with fitting as (
    update public.saved_searches set last_notified_at = now() where id in (
      select id from public.saved_searches
      where module = 'jobs' and city_id = p_card.city_id and is_active and notify_push and user_id <> p_card.employer_id
        and not exists (
          select from public.notifications as told where told.user_id = saved_searches.user_id and repeat_key = alert_key
        )
        -- As an urgent job it was offered to them already.
        and not exists (select from public.job_offers where job_card_id = p_card.id and worker_id = user_id)
        and coalesce(filters ->> 'category_group' = p_card.category_group, true)
        and coalesce(filters ->> 'role' = p_card.role, true)
        and coalesce(filters ->> 'job_type' = p_card.job_type, true)
        -- As in job_v3_search_cards(): ₹500 a day is less than ₹100 an hour.
        and coalesce((filters ->> 'pay_unit' = 'fixed') = (p_card.pay_unit = 'fixed'), true)
        and public.job_daily_paise(coalesce(p_card.pay_max_paise, p_card.pay_min_paise, 0), p_card.pay_unit)
          >= public.job_daily_paise(
            coalesce(filters ->> 'min_pay_paise', '0')::numeric::bigint, coalesce(filters ->> 'pay_unit', p_card.pay_unit)
          )
        and (words @@ asked or public.job_words_match(p_card.searchable, public.job_search_words(query_text)))
        and not public.has_blocked(user_id, p_card.employer_id)
      order by id for update
    ) returning user_id
  )
  select array_agg(distinct user_id) into people from fitting;
  if people is null then return; end if;
  perform public.notify_many(
    people, 'jobs', 'job_alert', 'A new job for your alert', p_card.title, 'आपके अलर्ट का नया काम आया', p_card.title,
    public.job_link('/jobs/' || p_card.id), p_key => alert_key, p_awaited => true
  );
end $$;
