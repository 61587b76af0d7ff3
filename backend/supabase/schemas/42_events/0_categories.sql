insert into public.app_config (key, value, description) values
  ('events_default_unlock_fee_nc', '1', 'Credits for an event''s contact, where its category names no price'),
  ('events_owner_base_fee_nc', '50', 'Credits for posting an event as its organiser, where its category names no price'),
  ('events_review_window_hours', '48', 'Hours that the city has to vote on a new event'),
  ('events_daily_post_limit', '10', 'Events that one person may post in a day');

create table public.event_categories (
  id text primary key check (id ~ '^[a-z0-9][a-z0-9_-]{0,39}$'),
  label text not null check (length(label) between 1 and 60),
  label_hi text check (length(label_hi) <= 60),
  icon text not null default 'calendar' check (length(icon) <= 60),
  sort_order integer not null default 100,
  min_photos integer not null default 1 check (min_photos between 0 and 8),
  min_verification_level integer not null default 1 check (min_verification_level in (1, 2)),
  -- Empty where the module's setting holds.
  posting_fee_nc integer check (posting_fee_nc >= 0),
  unlock_fee_nc integer check (unlock_fee_nc >= 0),
  is_active boolean not null default true
);
insert into public.event_categories (sort_order, id, label, label_hi, icon) values
  (1, 'religious', 'Religious', 'धार्मिक', 'flame'),
  (2, 'music', 'Music', 'संगीत', 'musical-notes'),
  (3, 'cultural', 'Arts & Culture', 'कला और संस्कृति', 'color-palette'),
  (4, 'festival', 'Fairs & Festivals', 'मेले और त्योहार', 'sparkles'),
  (5, 'food', 'Food', 'खान-पान', 'restaurant'),
  (6, 'sports', 'Sports', 'खेल', 'football'),
  (7, 'education', 'Learning', 'पढ़ाई और वर्कशॉप', 'school'),
  (8, 'health', 'Health', 'सेहत', 'medkit'),
  (9, 'business', 'Business & Jobs', 'कारोबार और नौकरी', 'briefcase'),
  (10, 'community', 'Community', 'समाज सेवा', 'people'),
  (99, 'other', 'Other', 'अन्य', 'calendar');
alter table public.event_categories enable row level security;
grant select on public.event_categories to anon, authenticated;
grant update (unlock_fee_nc) on public.event_categories to authenticated;
create policy "Everybody sees the categories" on public.event_categories for select using (true);
create policy "Admins set the unlock fee" on public.event_categories for update to authenticated
  using ((select public.is_admin()));
create trigger audit_write after insert or update or delete on public.event_categories
  for each row execute function public.audit_write('events', 'id');

-- What an organiser pays to post: the quote, the form and the charge all ask here.
create function public.event_owner_post_fee(p_category_id text, p_city_id text default null) returns integer
language sql stable set search_path = ''
return public.app_fee_resolve('events', 'list', p_category_id, coalesce(p_city_id, 'all'), coalesce(
  (select posting_fee_nc from public.event_categories where id = p_category_id),
  public.config_get_num('events_owner_base_fee_nc', 50)::integer
));

create function public.event_owner_fee_quote(p_city_id text default null) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object('min', min(fee), 'max', max(fee))
  from public.event_categories, public.event_owner_post_fee(id, p_city_id) as fee where is_active having count(*) > 0
);
grant execute on function public.event_owner_post_fee, public.event_owner_fee_quote to anon, authenticated;

-- What a contact costs, for the lock and the charge alike.
create function public.event_unlock_fee(p_category_id text, p_city_id text) returns integer
language sql stable set search_path = ''
return public.app_fee_resolve('events', 'unlock', p_category_id, p_city_id, coalesce(
  (select unlock_fee_nc from public.event_categories where id = p_category_id),
  public.config_get_num('events_default_unlock_fee_nc', 1)::integer
));

-- 'add' or 'edit'; an edit leaves what is not given. Runs with the owner's rights, as nobody else writes categories.
create function public.admin_event_crud_category(
  p_action text, p_id text, p_label text default null, p_icon text default null, p_sort_order integer default null,
  p_min_photos integer default null, p_min_verification_level integer default null,
  p_posting_fee_nc integer default null, p_is_active boolean default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  if p_action in ('add', 'edit') is not true or coalesce(p_id, '') !~ '^[a-z0-9][a-z0-9_-]{0,39}$'
    or length(p_label) not between 1 and 60 or p_action = 'add' and p_label is null or length(p_icon) > 60
    or p_min_photos not between 0 and 8 or p_min_verification_level not in (1, 2) or p_posting_fee_nc < 0
  then
    perform public.refuse('event_category_invalid', 'Check the ID, the label, the level (1 or 2) and the fee.');
  end if;
  if p_action = 'add' then
    insert into public.event_categories (id, label) values (p_id, p_label) on conflict do nothing;
    perform public.refuse(case when not found then 'event_category_exists' end, 'A category has this ID already.', 409);
  end if;
  update public.event_categories set
    label = coalesce(p_label, label), icon = coalesce(p_icon, icon), sort_order = coalesce(p_sort_order, sort_order),
    min_photos = coalesce(p_min_photos, min_photos),
    min_verification_level = coalesce(p_min_verification_level, min_verification_level),
    posting_fee_nc = coalesce(p_posting_fee_nc, posting_fee_nc), is_active = coalesce(p_is_active, is_active)
  where id = p_id;
  perform public.refuse(case when not found then 'category_not_found' end, 'There is no such category.', 404);
  return jsonb_build_object('ok', true, 'id', p_id);
end $$;
grant execute on function public.admin_event_crud_category to authenticated;
