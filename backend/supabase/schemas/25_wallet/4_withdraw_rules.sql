insert into public.app_config (key, value, description) values
  ('payout_redemption_rate', '{"payable_percent": 95}', 'The percentage of a withdrawal that is paid out, also by city'),
  (
    'inr_withdraw_rules',
    '{
      "min_inr": 100, "max_inr_per_request": 10000, "max_inr_per_day": 10000, "max_inr_per_month": 30000,
      "velocity_max_per_hour": 1, "velocity_max_per_day": 3,
      "cooling_hours_new_kyc": 24, "cooling_hours_profile_change": 24,
      "require_phone": true, "require_full_name": true, "require_home_city": true, "require_home_neighborhood": true
    }',
    'The limits that every withdrawal must meet'
  );

-- Open screens follow a change of the rate.
alter publication supabase_realtime add table public.app_config;

-- All that holds for a withdrawal by somebody of that home city: the twelve rules, `payable_percent` and `hold_days`.
-- Whatever shows or applies one of them asks here. A rate may name its city in small letters.
create function public.withdraw_rules(p_city_id text default null) returns jsonb
language sql stable set search_path = ''
return (select value from public.app_config where key = 'inr_withdraw_rules') || jsonb_build_object(
  'hold_days', 30,
  'payable_percent', coalesce(
    (
      select percent::integer
      from public.app_config, unnest(array[
        value -> 'by_city' ->> p_city_id, value -> 'by_city' ->> lower(p_city_id), value ->> 'payable_percent'
      ]) with ordinality as given (percent, place)
      where key = 'payout_redemption_rate' and percent ~ '^([1-9][0-9]?|100)$'
      order by place limit 1
    ),
    95
  )
);
