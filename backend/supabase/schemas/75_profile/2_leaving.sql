-- Why somebody's account can't be deleted now, or null. Asked when they request it, and again when it is due: then their
-- rupees count too, see `rupees_stay_until`.
create function public.deletion_obstacle(p_user_id uuid) returns text language sql stable set search_path = ''
return case
  when exists (
    select from public.rental_disputes
    where p_user_id in (filed_by, filed_against) and status in ('open', 'responded', 'under_review')
    union all
    select from public.marketplace_disputes
    where p_user_id in (filed_by, filed_against) and status in ('open', 'responded', 'under_review')
    union all
    select from public.job_engagements where p_user_id in (employer_id, worker_id) and status = 'disputed'
    union all
    select from public.fraud_case_members join public.fraud_cases on id = case_id
    where user_id = p_user_id and status = 'open'
  ) then 'has_pending_reports'
  when exists (
    select from public.wallets where user_id = p_user_id and is_frozen
    union all
    select from public.rental_requests
    -- A renter who only waits for the deposit may never get it.
    where is_booked and (p_user_id = owner_id or p_user_id = renter_id and deposit_due_at is null)
    union all
    select from public.marketplace_offers where p_user_id in (buyer_id, seller_id) and is_active
    union all
    select from public.job_engagements where p_user_id in (employer_id, worker_id) and status = 'active'
    union all
    select from public.job_delivery_requests
    -- Not its receiver: anybody can name anybody as that.
    where p_user_id in (sender_id, rider_id) and status in ('accepted', 'picked_up') and created_at > now() - interval '30 days'
  ) then 'has_pending_payments'
end;

-- When an account goes, its unanswered rental requests end and its listings go, but for the bare ones that others'
-- rentals name. Runs with the owner's rights, as the sign-in service deletes accounts too.
create function public.release_rentals() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  perform public.rental_close(id, 'cancelled') from public.rental_requests
  where old.id in (renter_id, owner_id) and status = 'pending';
  delete from public.rental_items as item
  where owner_id = old.id and not exists (select from public.rental_requests where item_id = item.id);
  update public.rental_items
  set
    is_active = false, photos = '{}', description_text = null, specifications = '{}', terms_text = null,
    address_fuzzy_lat = null, address_fuzzy_lng = null
  where owner_id = old.id;
  return old;
end $$;
create trigger release_rentals before delete on public.profiles
  for each row execute function public.release_rentals();

-- What stays for the city or for the other side of a deal loses its copy of the name and of the address. With the owner's rights, as above.
create function public.release_name() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.city_news_posts set author_name = null where author_id = old.id;
  update public.job_engagements set work_place = null where employer_id = old.id;
  update public.hire_deals set work_address = null, work_lat = null, work_lng = null
  where conversation_id in (select id from public.hire_conversations where employer_id = old.id);
  update public.hire_urgent_alerts set employer_name = null
  where conversation_id in (select id from public.hire_conversations where employer_id = old.id);
  -- The photo's address goes too, or the file would count as still in use.
  update public.rental_messages set payload = payload #- '{renter,name}' #- '{renter,avatar_url}'
  where request_id in (select id from public.rental_requests where renter_id = old.id) and payload ? 'renter';
  return old;
end $$;
create trigger release_name before delete on public.profiles for each row execute function public.release_name();
