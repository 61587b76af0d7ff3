-- Ninety days of life in three cities, for the console's figures. Hardly any of these people post, and none can sign in.
-- Person 7 has the id 90000000-0000-4000-8000-000000000007. Remainders stand in for chance: every run gives the same.
insert into neighborhoods (id, city_id, name, name_hi) values
  ('gwalior_lashkar', 'gwalior', 'Lashkar', 'लश्कर'), ('gwalior_morar', 'gwalior', 'Morar', 'मुरार'),
  ('jabalpur_adhartal', 'jabalpur', 'Adhartal', 'अधारताल'), ('jabalpur_ranjhi', 'jabalpur', 'Ranjhi', 'रांझी'),
  ('raipur_pandri', 'raipur', 'Pandri', 'पंडरी'), ('raipur_telibandha', 'raipur', 'Telibandha', 'तेलीबांधा');

create temporary table newcomers as
select n, ('90000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid as id,
  split_part(given, ' ', 1) || '_' || split_part(family, ' ', 1) as handle,
  case when n % 3 = 0 then initcap(split_part(given, ' ', 1) || ' ' || split_part(family, ' ', 1))
    else split_part(given, ' ', 2) || ' ' || split_part(family, ' ', 2) end as full_name,
  (array[
    'gwalior_lashkar', 'jabalpur_adhartal', 'gwalior_morar', 'raipur_pandri', 'gwalior_lashkar', 'jabalpur_ranjhi',
    'raipur_telibandha'
  ])[n % 7 + 1] as neighborhood,
  -- More and more of them, the nearer today.
  now() - interval '2160 hours' * (n / 90.0) ^ 1.6 as joined
from generate_series(1, 90) as n, lateral (
  select
    (array[
      'hemlata हेमलता', 'devendra देवेंद्र', 'komal कोमल', 'lokesh लोकेश', 'mamta ममता', 'tikesh टिकेश', 'urmila उर्मिला',
      'jitendra जितेंद्र', 'payal पायल', 'omkar ओंकार'
    ])[n % 10 + 1] as given,
    (array[
      'tomar तोमर', 'sahu साहू', 'dewangan देवांगन', 'lodhi लोधी', 'baghel बघेल', 'rajak रजक', 'netam नेताम', 'dhakad धाकड़',
      'kori कोरी'
    ])[n % 9 + 1] as family
) as names;

insert into auth.users (
  id, instance_id, aud, role, email, email_confirmed_at, raw_app_meta_data, raw_user_meta_data, created_at, updated_at,
  confirmation_token, recovery_token, email_change, email_change_token_new
)
select id, '00000000-0000-0000-0000-000000000000', 'authenticated', 'authenticated', handle || '@nuvato.test', joined,
  '{"provider": "email", "providers": ["email"]}', jsonb_build_object('full_name', full_name), joined, joined, '', '', '', ''
from newcomers order by joined;

update profiles
set handle = newcomers.handle, gender = case n % 2 when 0 then 'female' else 'male' end,
  dob = case when n % 8 > 0 then current_date - (19 + n * n % 43) * 366 end,
  home_country_id = 'IN', home_state_id = city.state_id, home_city_id = city.id, current_city_id = city.id,
  home_neighborhood_id = neighborhood, preferred_language = case n % 3 when 0 then 'en' else 'hi' end,
  signup_method = 'email_otp', onboarding_completed = true, onboarding_completed_at = joined, welcome_guide_seen = true
from newcomers join cities as city on city.id = split_part(neighborhood, '_', 1)
where profiles.id = newcomers.id;

insert into consent_records (user_id, category, new_value, notice_version, changed_at)
select id, category, true, 'v2', joined from newcomers, unnest(array['basic_profile', 'behavior_analytics']) as category;

-- Everybody comes on the first day. A third soon stay away; the others return every few days, mostly in the evening.
create temporary table visits as
select n, id, split_part(neighborhood, '_', 1) as city_id, day, moment,
  (array['discover', 'rentals', 'marketplace', 'jobs', 'events', 'jobs', 'rentals'])[(n + day) % 7 + 1] as module
from newcomers, generate_series(0, 90) as day, lateral (
  select case day when 0 then joined else
    india_day_start(joined) + day * interval '24 hours' + (array[8, 13, 18, 19, 20, 21])[(n + day * 5) % 6 + 1] * interval '1 hour'
  end as moment
) as time
where moment < now() - interval '1 minute' and day % (1 + n % 5) = 0 and (n % 3 > 0 or day <= n % 11);

insert into user_events (user_id, event_type, module, payload, city_id, session_id, created_at)
select id, event_type, case step when 0 then 'unknown' else module end,
  payload || jsonb_build_object(
    'lang', case n % 3 when 0 then 'en' else 'hi' end, 'ui_mode', case n % 4 when 0 then 'easy' else 'full' end
  ),
  city_id, n || ':' || day, moment + step * interval '10 seconds'
from visits, lateral (values
  (0, 1, 'session_start', '{}'::jsonb),
  (1, 1, 'screen_open', jsonb_build_object('screen', initcap(module))),
  (2, 4, 'search', jsonb_build_object(
    'query', (array['कमरा', 'cooler', 'ड्राइवर', 'tiffin', 'ट्रैक्टर ट्रॉली'])[(n + day / 4) % 5 + 1],
    'results_count', (array[12, 5, 8, 3, 0])[(n + day / 4) % 5 + 1]
  )),
  (3, 5, 'filter_apply', jsonb_build_object('filter_key', (array['price', 'neighborhood', 'category', 'price'])[n % 4 + 1])),
  (4, 6, 'pagination', jsonb_build_object('page', 2 + n * day % 3))
) as event (step, one_in, event_type, payload)
where (n + day) % one_in = 0;

insert into app_perf_events (event_key, ms, app_version, platform, network, ok, created_at)
select event_key, usual_ms * (60 + (n * 37 + day * 11) % 110) / 100, '1.0.0', 'android', 'cellular',
  event_key = 'cold_start' or (n + day) % 29 > 0, moment
from visits, (values ('cold_start', 1500), ('jobs_search', 520), ('chat_send', 340), ('upload', 2300)) as timed (event_key, usual_ms)
where moment > now() - interval '8 days' and (event_key = 'cold_start' or (n + day + usual_ms / 20) % 3 = 0);

select pay_level_bonus(id, 0) from newcomers order by joined;

-- Whoever pays fees has first bought a pack.
create temporary table moves as
select format('seed:history:%s:%s', n, day) as key, user_wallet(id) as wallet, moment + interval '40 seconds' as moment,
  case day when 0 then 'purchase' else 'contact_unlock' end as tx_type,
  case day when 0 then 100 else -(2 + (n + day) % 4) end as amount,
  case when day > 0 then
    (array['discover_places', 'rental_items', 'marketplace_chat_unlocks', 'job_cards_v2', 'events'])[(n + day / 6) % 5 + 1]
  end as related_table
from visits where n % 3 = 1 and day % 6 = 0;

select ledger_move(
  key, case when amount < 0 then wallet else system end, case when amount < 0 then system else wallet end,
  abs(amount), tx_type, related_table
)
from moves, system_wallet(case tx_type when 'purchase' then 'OUTSIDE_NC' else 'ADMIN_NC' end) as system
order by moment;

alter table wallet_transactions disable trigger refuse_change;
update wallet_transactions set created_at = joined
from newcomers join wallets on user_id = newcomers.id where tx_type = 'welcome_bonus' and to_wallet_id = wallets.id;
update wallet_transactions set created_at = moment from moves where moves.key = wallet_transactions.key;
alter table wallet_transactions enable trigger refuse_change;

insert into experiments (key, description, status, primary_metric, created_at) values
  ('home_cta_v2', 'A larger Post button on Home', 'running', 'conversion', now() - interval '90 days');
insert into experiment_variants values ('home_cta_v2', 'control', true), ('home_cta_v2', 'treatment_a', false);
insert into experiment_exposures (experiment_key, variant, user_id, has_converted)
select 'home_cta_v2', case n % 2 when 0 then 'control' else 'treatment_a' end, id, n % 5 = 0 or n % 22 = 1 from newcomers;

drop table newcomers, visits, moves;
