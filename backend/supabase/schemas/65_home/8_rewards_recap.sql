-- What last month's pool really paid, for the feed's recap. It runs with the owner's rights, to read other people's
-- shares; of an earner whose profile isn't public it tells neither name nor picture.
create function public.get_city_earning_promo(p_city_id text default null) returns jsonb
language sql stable security definer set search_path = ''
return (
  with last_month as (
    select public.india_month(public.india_month_start() - interval '1 day') as key
  ), city as (
    select * from public.cities
    where id = coalesce(p_city_id, (select home_city_id from public.profiles where id = auth.uid()))
  ), paid as (
    select share.* from public.pool_shares as share, last_month
    where month_key = last_month.key and paid_at is not null and amount_paise > 0
  ), earners as (
    select paid.*, row_number() over (order by amount_paise desc, points desc, paid.id) as rank
    from paid join city on city.id = paid.city_id
  )
  select jsonb_build_object(
    'ok', true,
    'has_data', exists (select from earners),
    'city_name', (select name from city),
    'city_name_hi', (select name_hi from city),
    'month_key', last_month.key,
    'month_label', to_char(to_date(last_month.key, 'YYYY-MM'), 'FMMonth YYYY'),
    'city_last_month_inr', public.rupees((select sum(amount_paise) from earners)),
    'city_earners_count', (select count(*) from earners),
    'city_live_pool_inr', public.rupees((
      select pool_paise from city, public.city_pool(city.id, public.india_month()) where not is_distributed
    )),
    'app_last_month_inr', public.rupees((select sum(amount_paise) from paid)),
    'app_cities_count', (select count(distinct city_id) from paid),
    'app_alltime_inr', public.rupees(
      (select sum(paid_paise) from public.city_pools)
      - (select coalesce(sum(amount_paise), 0) from public.pool_shares where paid_at is null)
    ),
    'top_earners', to_jsonb(array(
      select jsonb_build_object(
        'rank', rank, 'name', person.full_name, 'avatar_url', person.avatar_url,
        'inr', public.rupees(amount_paise), 'cp', points
      )
      from earners left join public.profiles as person
        on person.id = user_id and profile_visibility = 'public' and not is_banned and not is_deleted
      where rank <= 10 order by rank
    )),
    'me', (select jsonb_build_object('rank', rank, 'inr', public.rupees(amount_paise)) from earners where user_id = auth.uid())
  )
  from last_month
);
grant execute on function public.get_city_earning_promo to anon, authenticated;
