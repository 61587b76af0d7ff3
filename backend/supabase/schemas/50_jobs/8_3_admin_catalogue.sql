-- How admins keep the catalogue. The procedures run with the owner's rights and raise their refusals.

-- Adds a role, or changes one.
create function public.job_put_category(
  p_group text, p_role text, p_source text, p_label_hi text default null, p_icon text default null,
  p_city_id text default null, p_work_types text[] default null, p_needs_licence boolean default null,
  p_is_hot boolean default null, p_is_active boolean default true
) returns public.job_categories_v2 language plpgsql set search_path = '' as $$
declare
  saved public.job_categories_v2;
begin
  perform public.refuse(case when coalesce(trim(p_group), '') = '' or coalesce(trim(p_role), '') = '' then 'missing_fields' end);
  insert into public.job_categories_v2 as kind (
    category_group, role, source, label_hi, icon, city_id, is_global, work_types, needs_licence, is_hot, is_active,
    switched_off_by_admin
  ) values (
    trim(p_group), trim(p_role), p_source, p_label_hi, p_icon, p_city_id, p_city_id is null, coalesce(p_work_types, '{}'),
    coalesce(p_needs_licence, false), coalesce(p_is_hot, false), p_is_active, not p_is_active
  ) on conflict (category_group, role, city_id) do update set
    label_hi = coalesce(p_label_hi, kind.label_hi), icon = coalesce(p_icon, kind.icon),
    work_types = coalesce(nullif(p_work_types, '{}'), kind.work_types),
    needs_licence = coalesce(p_needs_licence, kind.needs_licence), is_hot = coalesce(p_is_hot, kind.is_hot),
    -- A row that a sync has retired is the admin's from here on, or no app would offer it.
    source = case when kind.is_active or kind.switched_off_by_admin then kind.source else p_source end,
    is_active = p_is_active, switched_off_by_admin = not p_is_active
  returning * into saved;
  return saved;
end $$;

create function public.job_v3_upsert_category(
  p_category_group text, p_role text, p_label_hi text default null, p_icon text default null, p_city_id text default null,
  p_work_types text[] default '{}', p_needs_licence boolean default false, p_is_hot boolean default false,
  p_is_active boolean default true, p_source text default 'admin'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  saved public.job_categories_v2;
begin
  perform public.require_admin();
  saved := public.job_put_category(
    p_category_group, p_role, coalesce(nullif(p_source, 'app'), 'admin'), p_label_hi, p_icon, p_city_id, p_work_types,
    p_needs_licence, p_is_hot, p_is_active
  );
  perform public.audit('jobs', 'category_saved', saved.id::text, p_meta => jsonb_build_object(
    'target_type', 'category', 'category_group', saved.category_group, 'role', saved.role
  ));
  return to_jsonb(saved) || '{"ok": true}';
end $$;

create function public.job_v3_taxonomy_status() returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select jsonb_build_object(
      'db_version', public.config_get_num('jobs_taxonomy_version', 0),
      -- What an admin has switched off is there: no sync brings it back.
      'active_rows', count(*) filter (where is_active or switched_off_by_admin),
      'group_rows', count(*) filter (where is_active and is_group_row),
      'role_rows', count(*) filter (where is_active and not is_group_row),
      'admin_rows', count(*) filter (where is_active and source <> 'app')
    ) from public.job_categories_v2
  );
end $$;

-- Mirrors the app's rows. It touches no price, no admin's row and no row that an admin has switched off.
create function public.job_v3_sync_taxonomy(p_rows jsonb, p_version integer) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  counts jsonb;
begin
  perform public.require_admin();
  perform from public.app_config where key = 'jobs_taxonomy_version' for update;
  perform public.refuse(case
    when p_version is null or coalesce(jsonb_array_length(p_rows), 0) = 0 then 'missing_fields'
    when p_version < public.config_get_num('jobs_taxonomy_version', 0) then 'older_taxonomy'
  end);

  with sent as (
    select * from jsonb_populate_recordset(null::public.job_categories_v2, p_rows)
  ), written as (
    insert into public.job_categories_v2 as kind (
      category_group, role, source, icon, label_hi, group_label_hi, color, blurb_en, blurb_hi, group_order, role_order,
      work_types, needs_licence, is_hot
    )
    select category_group, role, 'app', icon, label_hi, group_label_hi, color, blurb_en, blurb_hi, group_order, role_order,
      work_types, needs_licence, is_hot
    from sent
    on conflict (category_group, role, city_id) do update set
      icon = excluded.icon, label_hi = excluded.label_hi, group_label_hi = excluded.group_label_hi, color = excluded.color,
      blurb_en = excluded.blurb_en, blurb_hi = excluded.blurb_hi, group_order = excluded.group_order,
      role_order = excluded.role_order, work_types = excluded.work_types, needs_licence = excluded.needs_licence,
      is_hot = excluded.is_hot, is_active = true
    where kind.source = 'app' and not kind.switched_off_by_admin
    returning created_at = now() as is_new
  ), retired as (
    update public.job_categories_v2 set is_active = false
    where source = 'app' and is_active and (category_group, role) not in (select category_group, role from sent)
    returning id
  )
  select jsonb_build_object(
    'inserted', count(*) filter (where is_new), 'updated', count(*) filter (where not is_new),
    'deactivated', (select count(*) from retired)
  ) into counts from written;

  update public.app_config set value = to_jsonb(p_version) where key = 'jobs_taxonomy_version' and value <> to_jsonb(p_version);
  perform public.audit('jobs', 'taxonomy_synced', p_version::text, p_meta => counts || '{"target_type": "catalogue"}');
  return counts || '{"ok": true}';
end $$;

-- Live cards that the scan has flagged or whose employer typed a role, until they are refiled.
create view public.job_cards_to_review with (security_invoker) as select * from public.job_live_cards where needs_review;

create function public.job_v3_review_queue(
  p_city_id text default null, p_limit integer default 50, p_id uuid default null, p_offset integer default 0
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select coalesce(jsonb_agg(waiting), '[]') from (
      select card.id, title, description, custom_role, category_group, role, category_group as suggested_group,
        coalesce(custom_role, nullif(role, public.job_custom_role())) as suggested_role, is_flagged, risk,
        card.employer_id, employer.full_name as employer_name, card.city_id, card.created_at
      from public.job_cards_to_review as card join public.profiles as employer on employer.id = card.employer_id
      where (p_city_id is null or card.city_id = p_city_id) and (p_id is null or card.id = p_id)
      order by card.created_at, card.id limit greatest(p_limit, 0) offset p_offset
    ) as waiting
  );
end $$;

create function public.job_v3_reclassify_card(
  p_card_id uuid, p_category_group text, p_role text, p_also_add_category boolean default false,
  p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  is_typed constant boolean := p_role = public.job_custom_role();
  card public.job_cards_v2;
begin
  perform public.require_admin();
  perform public.refuse(case when coalesce(p_category_group, '') = '' or coalesce(p_role, '') in ('', '*') then 'missing_fields' end);
  perform from public.job_cards_v2 where id = p_card_id for no key update;
  perform public.require_waiting('job_cards', p_card_id, p_seen_stage);
  if p_also_add_category and not is_typed then
    perform public.job_put_category(p_category_group, p_role, 'review');
  end if;
  update public.job_cards_v2
  set category_group = trim(p_category_group), role = trim(p_role), custom_role = case when is_typed then custom_role end,
    needs_review = false, updated_at = now()
  where id = p_card_id returning * into card;
  perform public.refuse(case when card.id is null then 'card_not_found' end);
  perform public.job_send_alerts(card);
  perform public.audit('jobs', 'card_refiled', card.id::text, card.employer_id, null, jsonb_build_object(
    'target_type', 'job_card', 'category_group', p_category_group, 'role', p_role, 'added', p_also_add_category and not is_typed
  ));
  return jsonb_build_object('ok', true);
end $$;

grant execute on function public.job_v3_upsert_category, public.job_v3_taxonomy_status, public.job_v3_sync_taxonomy,
  public.job_v3_review_queue, public.job_v3_reclassify_card to authenticated;
