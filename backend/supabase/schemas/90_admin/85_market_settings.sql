-- What an admin sets for the marketplace. The procedures run with the owner's rights, as nobody else writes prices.

-- The table's trigger writes the audit entry.
create function public.admin_set_module_verification(p_config_key text, p_level numeric) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  if p_config_key in (
    'marketplace_min_level_browse', 'marketplace_min_level_unlock', 'marketplace_min_level_contact',
    'marketplace_min_level_offer', 'marketplace_min_level_post', 'marketplace_min_level_chat_open',
    'rentals_min_level_browse', 'rentals_min_level_unlock', 'rental_min_level_contact',
    'rentals_min_level_request', 'rentals_min_level_post', 'rental_min_level_chat_open'
  ) is not true then
    perform public.refuse('not_a_level_rule', 'This is no verification rule.');
  elsif p_level in (0, 1, 2) is not true then
    perform public.refuse('invalid_setting', 'Level must be 0, 1, or 2');
  end if;
  insert into public.app_config (key, value) values (p_config_key, to_jsonb(p_level::integer))
  on conflict (key) do update set value = excluded.value, updated_at = now();
  return '{"ok": true}'::jsonb;
end $$;

-- What is not given stays as it is. With `p_only_if_missing` a category that has a row keeps all of it.
create function public.marketplace_admin_save_category_pricing(
  p_category_id text, p_category_label text default null, p_listing_fee_nc numeric default null,
  p_unlock_contact_nc numeric default null, p_chat_unlock_nc numeric default null, p_featured_fee_nc numeric default null,
  p_is_active boolean default null, p_requires_review boolean default null, p_min_photos numeric default null,
  p_min_verification_level numeric default null, p_relist_fee_nc numeric default null,
  p_clear_relist_fee boolean default false, p_only_if_missing boolean default false
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  chat_fee constant numeric := coalesce(p_chat_unlock_nc, p_unlock_contact_nc);
  saved public.marketplace_category_pricing;
begin
  perform public.require_admin();
  if coalesce(length(p_category_id), 0) not between 1 and 100 then
    perform public.refuse('invalid_fee', 'Category ID is required');
  elsif exists (
    select from unnest(array[p_listing_fee_nc, chat_fee, p_featured_fee_nc, p_relist_fee_nc]) as fee
    where fee not between 0 and 999999999 or fee <> trunc(fee)
  ) then
    perform public.refuse('invalid_fee', 'A fee must be a whole number of 0 or more.');
  elsif p_min_photos not between 0 and 10 or p_min_photos <> trunc(p_min_photos) then
    perform public.refuse('invalid_setting', 'Min Photos must be a whole number up to 10, as a listing holds no more.');
  elsif p_min_verification_level not in (0, 1, 2, 3) then
    perform public.refuse('level_unknown', 'There is no such verification level.');
  end if;

  insert into public.marketplace_category_pricing (category_id) values (p_category_id) on conflict do nothing;
  if not found and p_only_if_missing then return '{"ok": true}'::jsonb; end if;
  update public.marketplace_category_pricing
  set
    category_label = coalesce(p_category_label, category_label),
    listing_fee_nc = coalesce(p_listing_fee_nc, listing_fee_nc),
    relist_fee_nc = case when p_clear_relist_fee is not true then coalesce(p_relist_fee_nc, relist_fee_nc) end,
    chat_unlock_nc = coalesce(chat_fee, chat_unlock_nc),
    featured_fee_nc = coalesce(p_featured_fee_nc, featured_fee_nc),
    min_photos = coalesce(p_min_photos, min_photos),
    min_verification_level = coalesce(p_min_verification_level, min_verification_level),
    requires_review = coalesce(p_requires_review, requires_review),
    is_active = coalesce(p_is_active, is_active),
    updated_at = now()
  where category_id = p_category_id returning * into saved;
  perform public.audit('marketplace', 'save_pricing', p_category_id, null, null, to_jsonb(saved));
  return '{"ok": true}'::jsonb;
end $$;
grant execute on function public.admin_set_module_verification, public.marketplace_admin_save_category_pricing
to authenticated;

grant update (fields) on public.marketplace_categories, public.marketplace_subcategories to authenticated;
create policy "Admins edit the forms" on public.marketplace_categories for update to authenticated
  using ((select public.is_admin()));
create policy "Admins edit the forms" on public.marketplace_subcategories for update to authenticated
  using ((select public.is_admin()));
create trigger audit_write after update on public.marketplace_categories
  for each row execute function public.audit_write('marketplace', 'id');
create trigger audit_write after update on public.marketplace_subcategories
  for each row execute function public.audit_write('marketplace', 'id');
