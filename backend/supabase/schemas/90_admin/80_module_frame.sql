-- What the pages of all modules share. An item's waiting reports are resolved together by reports_settle().

-- An admin's penalty for the poster of an item, for a module's own procedure, which has checked the caller. It takes at
-- most what the person has, of credits and of reputation, and answers with that. Under one key it counts once, and
-- answers the same again.
create function public.penalize_poster(
  p_module public.item_module, p_item_id uuid, p_person_id uuid, p_related_table text,
  p_nc_amount numeric, p_reputation_amount numeric, p_reason text, p_key text
) returns jsonb language plpgsql set search_path = '' as $$
declare
  penalty_key constant text := concat_ws(':', 'penalty', p_item_id, coalesce(left(p_key, 100), gen_random_uuid()::text));
  why constant text := nullif(left(trim(p_reason), 1000), '');
  credits bigint := least(greatest(round(p_nc_amount), 0), 1e9);
  reputation integer := least(greatest(round(p_reputation_amount), 0), 1000);
  taken jsonb;
begin
  perform public.refuse(case when p_person_id is null then 'poster_not_found' end, 'The listing or its poster is gone.', 404);
  perform public.refuse(case when credits = 0 and reputation = 0 then 'penalty_without_amount' end, 'Enter an amount.');
  perform pg_advisory_xact_lock(hashtextextended(penalty_key, 0));
  select meta - 'key' into taken from public.audit_log where person_id = p_person_id and meta ->> 'key' = penalty_key;
  if found then return taken || '{"ok": true}'; end if;

  reputation := coalesce(-(public.change_standing(
    p_person_id, 'penalty', -reputation, p_module => p_module::text, p_item_id => p_item_id, p_is_strike => true
  )).reputation_change, 0);
  if credits > 0 then
    select coalesce(moved.amount_paise, 0) into credits from public.ledger_move(
      penalty_key, public.user_wallet(p_person_id), public.system_wallet('ADMIN_NC'), credits,
      'penalty', p_related_table, p_item_id::text, why, p_penalty => true
    ) as moved;
  end if;
  taken := jsonb_build_object('nc_deducted', credits, 'reputation_deducted', reputation);
  perform public.audit(
    p_module::text, 'penalize', p_item_id::text, p_person_id, why, taken || jsonb_build_object('key', penalty_key)
  );
  perform public.notify(
    p_person_id, 'system', 'listing_penalty',
    'A penalty for your listing', concat_ws(' · ', title, nullif(concat_ws(', ', nc || ' NC', lost || ' reputation'), ''), why),
    'आपकी लिस्टिंग पर जुर्माना लगा', concat_ws(' · ', title, nullif(concat_ws(', ', nc || ' NC', lost || ' रेपुटेशन'), ''), why),
    case when credits > 0 then '{"deep_link": "/wallet"}'::jsonb end
  )
  from nullif(-credits, 0) as nc, nullif(-reputation, 0) as lost
  left join public.module_entries on module = p_module and id = p_item_id;
  return taken || '{"ok": true}';
end $$;

-- Clears what no foreign key reaches when a listing is deleted for good: what people keep about its chats, and notices that
-- would lead them to what is gone. Those lead to the module then; a link ends with the id of what it opens.
create function public.forget_listing_chats(
  p_kind text, p_item_id uuid, p_thread_ids uuid[], p_people uuid[], p_module_link text
) returns void language sql set search_path = ''
begin atomic
  delete from public.chat_thread_state where module = p_kind and thread_id = any (p_thread_ids);
  delete from public.chat_notes where module = p_kind and thread_id = any (p_thread_ids);
  delete from public.chat_deletions where thread_kind = p_kind and thread_id = any (p_thread_ids);
  delete from public.user_views where listing_id = p_item_id;
  update public.notifications
  set deep_link = p_module_link, action_data = jsonb_build_object('deep_link', p_module_link)
  where user_id = any (p_people) and right(deep_link, 36) = any ((p_thread_ids || p_item_id)::text[]);
end;

-- Whether a text that an admin has typed names a person: the beginning of their id, or part of their name or handle.
-- (Without a search path of its own, so that it is inlined.)
create function public.is_searched_person(p_person public.profiles, p_typed text) returns boolean language sql stable
return p_typed is null or coalesce(
  starts_with(p_person.id::text, lower(trim(p_typed)))
    or strpos(lower(concat_ws(' ', p_person.full_name, p_person.handle)), lower(trim(p_typed))) > 0,
  false
);

-- One value, as a hosted project cuts a list of rows short.
create function public.admin_list_module_fees(p_module text default null) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select coalesce(jsonb_agg(fee order by module, side, category_id, city_id), '[]') from public.app_fees as fee
    where module = coalesce(p_module, module)
  );
end $$;

-- Whether a module has a category by which fees are kept. 'default' stands for all that have no fee of their own.
create function public.is_fee_category(p_module text, p_category_id text) returns boolean language sql stable set search_path = ''
return p_category_id = 'default' or case p_module
  when 'discover' then exists (select from public.discover_categories where id = p_category_id)
  when 'marketplace' then exists (select from public.marketplace_categories where id = p_category_id)
  when 'rentals' then exists (select from public.rental_categories where id = p_category_id)
  when 'events' then exists (select from public.event_categories where id = p_category_id)
  when 'jobs' then p_category_id = 'default_regular'
    or exists (select from public.job_categories_v2 where category_group = p_category_id)
  else true
end;

-- A fee of null switches the row off. Runs with the owner's rights, as nobody else writes fees.
create function public.admin_set_module_fee(
  p_module text, p_side text default 'unlock', p_category_id text default 'default', p_city_id text default 'all',
  p_fee_nc integer default null, p_notes text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  if not exists (select from public.modules where config_name = p_module)
    or p_side = any (enum_range(null::public.fee_side)::text[]) is not true
    or coalesce(length(p_category_id), 0) not between 1 and 100
  then
    perform public.refuse('invalid_fee', 'A fee needs a module, a side and a category.');
  end if;

  if p_fee_nc is null then
    update public.app_fees set active = false, updated_at = now()
    where (module, side::text, category_id, city_id) = (p_module, p_side, p_category_id, p_city_id) and active;
    return jsonb_build_object('ok', true);
  elsif p_fee_nc < 0 then
    perform public.refuse('invalid_fee', 'Fee must be 0 or more');
  elsif p_fee_nc = 0 and (p_module, p_side) = ('discover', 'list') then
    perform public.refuse('invalid_fee', 'An owner''s month of a place is never free.');
  elsif p_city_id is distinct from 'all' and not exists (select from public.cities where id = p_city_id) then
    perform public.refuse('unknown_city', 'There is no city with this id.');
  elsif not public.is_fee_category(p_module, p_category_id) then
    perform public.refuse('category_not_found', 'There is no such category.', 404);
  end if;
  insert into public.app_fees (module, side, category_id, city_id, fee_nc)
  values (p_module, p_side::public.fee_side, p_category_id, p_city_id, p_fee_nc)
  on conflict (module, side, category_id, city_id) do update set fee_nc = excluded.fee_nc, active = true, updated_at = now();
  -- The table's trigger has recorded the change itself, but knows nothing of the note.
  perform public.audit('fees', 'note', concat_ws('/', p_module, p_side, p_category_id, p_city_id), null, p_notes)
  where p_notes is not null;
  return jsonb_build_object('ok', true);
end $$;

grant execute on function public.admin_list_module_fees, public.admin_set_module_fee to authenticated;
