-- What the operators tune while the app runs.
create table public.app_config (
  key text primary key check (length(key) between 1 and 100),
  value jsonb not null,
  description text,
  updated_at timestamptz not null default now()
);
alter table public.app_config enable row level security;
grant select on public.app_config to anon, authenticated;
grant insert, update on public.app_config to authenticated;
-- Who knows these limits stays just below them. The procedures that ask run with the owner's rights.
create policy "Everybody reads the settings, but no thresholds against abuse" on public.app_config for select
  using (key not in (
    'same_voters_posts', 'same_voters_circle', 'fraud_ring_least_score', 'settled_after_days', 'notices_to_one_a_day',
    'notices_to_all_a_day', 'chat_review_reporters', 'chat_review_days', 'discover_auto_remove_reports',
    'citynews_reports_review', 'citynews_reports_flag', 'citynews_reports_escalate'
  ));
create policy "Admins read all settings" on public.app_config for select to authenticated using ((select public.is_admin()));
create policy "Admins add settings" on public.app_config for insert to authenticated
  with check ((select public.is_admin()));
create policy "Admins change settings" on public.app_config for update to authenticated
  using ((select public.is_admin()));
create trigger audit_write after insert or update or delete on public.app_config
  for each row execute function public.audit_write('settings', 'key');

insert into public.app_config (key, value, description) values
  ('home_layout_grid', '0', '1 shows the Home tab as a grid of modules, 0 as the feed'),
  ('easy_voice_bar', '1', '0 switches voice search off');

-- The settings that are numbers.
create view public.config_kv with (security_invoker) as
select key, (value #>> '{}')::numeric as value, description, updated_at
from public.app_config
where jsonb_typeof(value) = 'number';
grant select on public.config_kv to anon, authenticated;

create function public.config_get_num(p_key text, p_default numeric default null) returns numeric
language sql stable set search_path = ''
return coalesce((select value from public.config_kv where key = p_key), p_default);

-- A setting that should be a number; what is missing, no number or 0 counts as not set.
create function public.app_config_number(p_key text, p_preset numeric) returns numeric
language sql stable set search_path = ''
return coalesce(
  (
    select nullif((value #>> '{}')::numeric, 0) from public.app_config
    where key = p_key and value #>> '{}' ~ '^[0-9]{1,9}(\.[0-9]+)?$'
  ),
  p_preset
);

create function public.config_set_num(p_key text, p_value numeric, p_description text default null)
returns public.app_config language sql set search_path = ''
begin atomic
  insert into public.app_config as kept (key, value, description) values (p_key, to_jsonb(p_value), p_description)
  on conflict (key) do update
    set value = excluded.value, description = coalesce(excluded.description, kept.description), updated_at = now()
  returning *;
end;

-- Which versions of the app still work. What the operators have not set is missing.
create function public.app_version_policy(p_platform text) returns jsonb language sql stable set search_path = ''
return (
  select coalesce(jsonb_object_agg(field, value), '{}')
  from public.app_config join (values
    ('min', 'app_min_version_' || p_platform),
    ('recommended', 'app_recommended_version_' || p_platform),
    ('store_url', 'app_store_url_' || p_platform),
    ('note', 'app_update_note')
  ) as policy (field, key) using (key)
);

grant execute on function public.config_get_num, public.app_version_policy to anon, authenticated;
grant execute on function public.config_set_num to authenticated;
