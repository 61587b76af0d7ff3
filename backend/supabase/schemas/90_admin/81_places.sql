-- The console's page for places. The procedures run with the owner's rights, as places are closed.

-- 'approve' also keeps a place that is live, and brings back one that reports have removed. 'reject' removes a live one
-- that is flagged or reported. 'relist' takes back a removal. Of two admins who decide one place, the second is told that it waits no more.
create function public.admin_moderate_discover(
  p_place_id uuid, p_action text, p_reason text default null, p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  place public.places;
begin
  perform public.require_admin();
  select * into place from public.places where id = p_place_id for update;
  perform public.refuse(case when not found then 'place_not_found' end, 'There is no such place.', 404);
  perform public.require_waiting('discover', place.id, p_seen_stage);
  perform public.refuse(case
    when public.is_standing(place) and p_action in ('approve', 'reject') and not place.is_flagged
      and public.pending_reports('discover', place.id) = 0 then 'place_decided'
    when p_action = 'reject' and place.status not in ('pending', 'in_review', 'expired_review')
      and not public.is_standing(place)
      then 'place_decided'
  end, 'This place has been decided already.', 409);

  if p_action = 'approve' then
    perform public.refuse(
      case when place.status = 'removed' and not place.is_auto_removed then 'place_not_live' end,
      'This place has been removed.', 409
    );
    perform public.reports_settle('discover', place.id, 'dismissed', p_reason);
    if public.is_standing(place) then
      perform public.keep_place(place);
      perform public.audit('discover', 'keep', place.id::text, place.pioneer_id, p_reason);
    else
      update public.places set is_flagged = false where id = place.id;
      perform public.decide_place(place.id, true, p_reason, auth.uid());
    end if;
  elsif p_action in ('reject', 'remove') then
    if not public.take_down_place(place.id, p_reason) then
      if place.status in ('pending', 'in_review', 'expired_review') then
        perform public.decide_place(place.id, false, p_reason, auth.uid());
      end if;
      perform public.reports_settle('discover', place.id, 'reviewed', p_reason);
      update public.places set is_flagged = false where id = place.id;
      if p_action = 'remove' and place.status <> 'removed' then
        update public.places set status = 'removed', ended_at = now(), updated_at = now() where id = place.id;
        perform public.audit('discover', 'remove', place.id::text, place.pioneer_id, p_reason);
      end if;
    end if;
  elsif p_action in ('flag', 'unflag') then
    update public.places set is_flagged = p_action = 'flag', updated_at = now() where id = place.id;
    perform public.audit('discover', p_action, place.id::text, place.pioneer_id, p_reason);
  elsif p_action = 'relist' then
    perform public.refuse(
      case when not public.bring_back('discover', place.id) then 'place_decided' end, 'This place has been decided already.', 409
    );
    perform public.audit('discover', p_action, place.id::text, place.pioneer_id, p_reason);
  elsif p_action = 'dismiss_reports' then
    perform public.reports_settle('discover', place.id, 'dismissed', p_reason);
    perform public.refuse(case when not found then 'report_decided' end, 'These reports have been decided already.', 409);
    perform public.keep_place(place) where place.is_auto_removed;
    perform public.audit('discover', p_action, place.id::text, place.pioneer_id, p_reason);
  else
    perform public.refuse('invalid_action', 'There is no such action.');
  end if;
  return (select jsonb_build_object('ok', true, 'new_status', status) from public.places where id = place.id);
end $$;

create function public.admin_discover_search(
  p_city_id text default null, p_q text default null, p_poster text default null, p_listing_id text default null,
  p_category_id text default null, p_date_from timestamptz default null, p_date_to timestamptz default null,
  p_status text default 'live', p_sort text default 'recent', p_limit integer default 20, p_offset integer default 0
) returns setof jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  perform public.require_admin();
  return query
  with reported as (
    select item_id, count(*) as reports from public.item_reports where module = 'discover' and kind = 'item' group by item_id
  )
  select to_jsonb(place) || jsonb_build_object(
    'report_count', page.reports, 'total_count', page.total, 'former_details', public.former_details_of('discover', place.id),
    'correction_count', (select count(*) from public.discover_corrections where place_id = place.id),
    'poster_name', poster.full_name, 'poster_avatar', poster.avatar_url, 'poster_reputation', poster.reputation,
    'poster_trust', poster.trust_rank, 'poster_vl', poster.verification_level, 'poster_home_city', poster.home_city_id,
    'poster_banned', poster.is_banned or poster.event_banned,
    'poster_wallet_nc', (select balance_paise from public.wallets where user_id = poster.id and currency = 'NC')
  )
  from (
    select place.id, coalesce(reported.reports, 0) as reports, count(*) over () as total, row_number() over (
      order by
        case p_sort
          when 'reports' then reported.reports when 'score' then place.feed_score when 'saves' then place.save_count
        end desc nulls last,
        place.created_at desc, place.id
    ) as turn
    from public.places as place
    left join reported on reported.item_id = place.id
    left join public.profiles as person on person.id = place.pioneer_id
    where (p_city_id is null or place.city_id = p_city_id) and p_status in ('all', place.status)
      and (p_category_id is null or place.category_id = p_category_id)
      and (p_listing_id is null or starts_with(place.id::text, lower(trim(p_listing_id))))
      and (p_q is null or strpos(lower(concat_ws(
        ' ', place.place_name, place.area, place.street, place.address, place.short_description, place.long_description
      )), lower(p_q)) > 0)
      and public.is_searched_person(person, p_poster)
      and place.created_at between coalesce(p_date_from, '-infinity') and coalesce(p_date_to, 'infinity')
    order by turn
    limit least(p_limit, 1000) offset p_offset
  ) as page
  join public.places as place using (id)
  left join public.profiles as poster on poster.id = place.pioneer_id
  order by page.turn;
end $$;

create function public.admin_discover_penalize(
  p_place_id uuid, p_nc_amount numeric default 0, p_reputation_amount numeric default 0, p_reason text default null,
  p_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return public.penalize_poster(
    'discover', p_place_id, (select pioneer_id from public.places where id = p_place_id), 'discover_places',
    p_nc_amount, p_reputation_amount, p_reason, p_key
  );
end $$;

create function public.admin_discover_list_flagged_places(
  p_city_id text default null, p_limit integer default 20, p_offset integer default 0
) returns setof public.discover_places language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return query
  select * from public.discover_places where is_flagged and city_id = coalesce(p_city_id, city_id)
  order by updated_at, id limit least(p_limit, 1000) offset p_offset;
end $$;

-- What has been posted, reported, paid and earned in the running month, and all that waits for a decision.
create function public.admin_get_discover_stats(p_city_id text) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since constant timestamptz := public.india_month_start();
begin
  perform public.require_admin();
  return (
    select to_jsonb(figures) from (
      select
        count(*) as total_places,
        count(*) filter (where status = 'live') as live,
        count(*) filter (where status = 'rejected') as rejected,
        count(*) filter (where status = 'removed') as removed,
        count(*) filter (where poster_type = 'owner') as owner_listings,
        count(*) filter (where poster_type = 'general') as general_listings
      from public.places where city_id = p_city_id and created_at >= since
    ) as figures
  ) || (
    select jsonb_build_object(
      'pending', count(*) filter (where place.status in ('pending', 'expired_review')),
      'in_review', count(*) filter (where place.status = 'in_review')
    )
    from public.waiting_items join public.places as place using (id) where kind = 'discover' and place.city_id = p_city_id
  ) || jsonb_build_object(
    'flagged_count', (select count(*) from public.places where is_flagged and city_id = p_city_id),
    'total_unlock_revenue_nc', (
      select coalesce(sum(unlock.fee_nc), 0)
      from public.item_unlocks as unlock join public.places as place on place.id = unlock.item_id
      where unlock.module = 'discover' and place.city_id = p_city_id and unlock.created_at >= since
    ),
    'cp_generated_this_month', (
      select coalesce(sum(points), 0) from public.contribution_points
      where module = 'discover' and city_id = p_city_id and month_key = public.india_month()
    ),
    'reports_count', (
      select count(*) from public.item_reports
      where module = 'discover' and kind = 'item' and city_id = p_city_id and created_at >= since
    ),
    'corrections_pending', (select count(*) from public.discover_corrections where city_id = p_city_id and status = 'pending')
  );
end $$;

-- The score of votes that decides a new place. It is the same in every city.
create function public.get_city_vp_threshold(p_city_id text, p_action_type text default 'discover') returns numeric
language sql stable set search_path = ''
return public.config_get_num('review_threshold', 21);

-- 'create', 'update' or 'toggle_active'. What is not given stays as it is.
create function public.admin_crud_discover_category(
  p_action text, p_id text, p_label text default null, p_icon text default null, p_description text default null,
  p_posting_fee_nc integer default null, p_unlock_fee_nc integer default null, p_is_highlight boolean default null,
  p_is_active boolean default null, p_sort_order integer default null,
  p_min_photos_general integer default null, p_min_photos_owner integer default null,
  p_max_photos_general integer default null, p_max_photos_owner integer default null,
  p_max_videos_general integer default null, p_max_videos_owner integer default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform public.refuse(
    case when p_action in ('create', 'update', 'toggle_active') is not true then 'invalid_action' end, 'There is no such action.'
  );
  perform public.refuse(case when p_posting_fee_nc = 0 then 'invalid_fee' end, 'An owner''s month of a place is never free.');
  if p_action = 'create' then
    insert into public.discover_categories (id, label) values (p_id, p_label) on conflict do nothing;
    perform public.refuse(case when not found then 'category_exists' end, 'A category has this ID already.', 409);
  end if;
  update public.discover_categories set
    label = coalesce(p_label, label), icon = coalesce(p_icon, icon), description = coalesce(p_description, description),
    posting_fee_nc = coalesce(p_posting_fee_nc, posting_fee_nc), unlock_fee_nc = coalesce(p_unlock_fee_nc, unlock_fee_nc),
    is_highlight = coalesce(p_is_highlight, is_highlight), sort_order = coalesce(p_sort_order, sort_order),
    is_active = coalesce(p_is_active, case p_action when 'toggle_active' then not is_active else is_active end),
    min_photos_general = coalesce(p_min_photos_general, min_photos_general),
    min_photos_owner = coalesce(p_min_photos_owner, min_photos_owner),
    max_photos_general = coalesce(p_max_photos_general, max_photos_general),
    max_photos_owner = coalesce(p_max_photos_owner, max_photos_owner),
    max_videos_general = coalesce(p_max_videos_general, max_videos_general),
    max_videos_owner = coalesce(p_max_videos_owner, max_videos_owner)
  where id = p_id;
  perform public.refuse(case when not found then 'category_not_found' end, 'There is no such category.', 404);
  return jsonb_build_object('ok', true, 'id', p_id);
exception when check_violation or not_null_violation then
  perform public.refuse('category_invalid', 'Check the ID (small letters, digits and _), the label and the numbers.');
  return null;
end $$;
create trigger audit_write after insert or update or delete on public.discover_categories
  for each row execute function public.audit_write('discover', 'id');

-- Stores a setting of places, all of which are whole numbers. A fee goes into every category with it, or into none.
create function public.admin_set_discover_config(p_key text, p_value text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  amount constant integer := substring(trim(p_value) from '^[0-9]{1,6}$')::integer;
  stored jsonb;
begin
  perform public.require_admin();
  perform public.refuse(case when amount is null then 'invalid_setting' end, 'Enter a whole number of 0 or more.');
  perform public.refuse(
    case when p_key = 'discover_review_window_hours' and amount = 0 then 'invalid_setting' end,
    'A new place needs at least an hour for its votes.'
  );
  stored := public.admin_set_config(p_key, to_jsonb(amount));
  if p_key = 'discover_default_unlock_fee' then
    update public.discover_categories set unlock_fee_nc = amount where unlock_fee_nc is distinct from amount;
  elsif p_key = 'discover_owner_subscription_fee' then
    perform public.refuse(case when amount = 0 then 'invalid_fee' end, 'An owner''s month of a place is never free.');
    update public.discover_categories set posting_fee_nc = amount where posting_fee_nc is distinct from amount;
  end if;
  return stored;
end $$;

grant execute on function
  public.admin_moderate_discover, public.admin_discover_search, public.admin_discover_penalize,
  public.admin_discover_list_flagged_places, public.admin_get_discover_stats, public.get_city_vp_threshold,
  public.admin_crud_discover_category, public.admin_set_discover_config
to authenticated;
