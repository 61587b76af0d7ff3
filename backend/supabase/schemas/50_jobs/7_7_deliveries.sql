-- A rider carries something from a sender to a receiver. The fee is paid by hand; no money moves in the app.
create table public.job_delivery_requests (
  id uuid primary key default gen_random_uuid(),
  status text not null default 'open' check (status in ('open', 'accepted', 'picked_up', 'delivered', 'cancelled')),
  sender_id uuid default auth.uid() references public.profiles on delete set null,
  receiver_id uuid references public.profiles on delete set null,
  rider_id uuid references public.profiles on delete set null,
  -- Who gave it up or didn't come, and can't take it again.
  former_rider_ids uuid[] not null default '{}',
  source_module text not null default 'direct' check (length(source_module) <= 40),
  source_id uuid,
  pickup_address text not null check (length(pickup_address) between 1 and 300),
  pickup_neighborhood_id text references public.neighborhoods,
  drop_address text not null check (length(drop_address) between 1 and 300),
  drop_neighborhood_id text references public.neighborhoods,
  item_description text not null check (length(item_description) between 1 and 500),
  item_photo text check (item_photo ~ '^https?://' and length(item_photo) <= 1000),
  estimated_weight text check (length(estimated_weight) <= 40),
  delivery_fee_paise bigint not null check (delivery_fee_paise > 0),
  fee_paid_by text not null default 'sender' check (fee_paid_by in ('sender', 'receiver')),
  -- {"pickup": address, "delivery": address}
  proof_photos jsonb not null default '{}',
  cancel_reason text check (length(cancel_reason) <= 500),
  write_key text default public.write_key(),
  unique (sender_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.job_delivery_requests (receiver_id);
create index on public.job_delivery_requests (rider_id);
create index on public.job_delivery_requests (pickup_neighborhood_id);
create index on public.job_delivery_requests (drop_neighborhood_id);
select public.keeps_files('public.job_delivery_requests', 'item_photo', 'proof_photos');
alter table public.job_delivery_requests enable row level security;
grant select, insert (
  sender_id, receiver_id, source_module, source_id, pickup_address, pickup_neighborhood_id, drop_address,
  drop_neighborhood_id, item_description, item_photo, estimated_weight, delivery_fee_paise, fee_paid_by
) on public.job_delivery_requests to authenticated;
create policy "A delivery is seen by its three people" on public.job_delivery_requests for select to authenticated
  using ((select auth.uid()) in (sender_id, receiver_id, rider_id));
create policy "People send deliveries in their own name" on public.job_delivery_requests for insert to authenticated
  with check (sender_id = (select auth.uid()) and receiver_id is not null and (select public.may_act()));

-- Whoever is named as the receiver reads the request. Runs with the owner's rights, to refuse.
create function public.job_prepare_delivery() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_job_actor();
  perform public.refuse_unreachable(new.receiver_id);
  perform public.limit_day('deliveries', 20);
  return new;
end $$;
create trigger job_prepare_delivery before insert on public.job_delivery_requests
  for each row when (current_user = 'authenticated') execute function public.job_prepare_delivery();

create table public.job_location_logs (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  latitude double precision not null check (latitude between -90 and 90),
  longitude double precision not null check (longitude between -180 and 180),
  accuracy double precision,
  source text not null default 'manual' check (length(source) <= 40),
  write_key text default public.write_key(),
  unique (user_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.job_location_logs (user_id, created_at desc);
alter table public.job_location_logs enable row level security;
grant insert (user_id, latitude, longitude, accuracy, source) on public.job_location_logs to authenticated;
create policy "People log their own position" on public.job_location_logs for insert to authenticated
  with check (user_id = (select auth.uid()) and (select public.may_act()));

-- One of two people makes a code and says it aloud; the other enters it. It lasts half an hour and five tries.
create table public.job_one_time_codes (
  id uuid primary key default gen_random_uuid(),
  purpose text not null check (length(purpose) <= 40),
  related_id uuid,
  made_by uuid not null references public.profiles on delete cascade,
  made_for uuid not null references public.profiles on delete cascade,
  code_hash text not null,
  tries_left smallint not null default 5,
  expires_at timestamptz not null default now() + interval '30 minutes'
);
create index on public.job_one_time_codes (made_by);
create index on public.job_one_time_codes (made_for, related_id);
alter table public.job_one_time_codes enable row level security;

-- For a delivery the sender makes a code for 'delivery_pickup' and the receiver one for 'delivery_drop'.
create function public.job_v2_generate_otp(p_purpose text, p_party_a_id uuid, p_party_b_id uuid, p_related_id uuid default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  other constant uuid := case auth.uid() when p_party_a_id then p_party_b_id when p_party_b_id then p_party_a_id end;
  code constant text := lpad((('x' || encode(extensions.gen_random_bytes(6), 'hex'))::bit(48)::bigint % 1000000)::text, 6, '0');
  made public.job_one_time_codes;
begin
  perform public.require_actor(p_on_hold_too => true);
  perform public.refuse(case
    when not exists (select from public.profiles where id = other and id <> auth.uid()) then 'not_participant'
  end);
  delete from public.job_one_time_codes
  where made_by = auth.uid() and made_for = other and purpose = p_purpose and related_id is not distinct from p_related_id;
  insert into public.job_one_time_codes (purpose, related_id, made_by, made_for, code_hash)
  values (p_purpose, p_related_id, auth.uid(), other, extensions.crypt(code, extensions.gen_salt('bf')))
  returning * into made;
  return jsonb_build_object('ok', true, 'otp_id', made.id, 'code', code, 'expires_at', made.expires_at);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- It answers a wrong code and doesn't raise, which would give the try back.
create function public.job_v2_verify_otp(p_otp_id uuid, p_code text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  is_right boolean;
begin
  perform public.require_actor(p_on_hold_too => true);
  update public.job_one_time_codes set tries_left = tries_left - 1
  where id = p_otp_id and made_for = auth.uid() and tries_left > 0 and expires_at > now()
  returning code_hash = extensions.crypt(coalesce(p_code, ''), code_hash) into is_right;
  if is_right then
    delete from public.job_one_time_codes where id = p_otp_id;
    return jsonb_build_object('ok', true);
  end if;
  return public.refusal(case when is_right is null then 'otp_expired' else 'wrong_otp' end);
end $$;

create function public.job_v2_rider_accept_delivery(p_delivery_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  delivery public.job_delivery_requests;
begin
  perform public.require_job_actor();
  select * into delivery from public.job_delivery_requests where id = p_delivery_id for no key update;
  perform public.refuse(case
    when not exists (
      select from public.job_service_roles as rider join public.job_listed_workers as worker on worker.id = worker_profile_id
      where rider.user_id = auth.uid() and role_type = 'rider' and rider.is_active
    ) then 'not_rider'
    when auth.uid() = any (delivery.former_rider_ids) then 'previously_cancelled'
    when delivery.status is distinct from 'open' or auth.uid() in (delivery.sender_id, delivery.receiver_id)
      or not (public.may_reach(delivery.sender_id) and public.may_reach(delivery.receiver_id))
      then 'delivery_unavailable'
  end);
  update public.job_delivery_requests set status = 'accepted', rider_id = auth.uid() where id = delivery.id;
  return jsonb_build_object('ok', true, 'status', 'accepted');
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The rider takes the item from the sender, or hands it to the receiver, with that person's code.
create function public.hand_over_delivery(p_delivery_id uuid, p_is_pickup boolean, p_code text) returns jsonb
language plpgsql set search_path = '' as $$
declare
  next_status constant text := case when p_is_pickup then 'picked_up' else 'delivered' end;
  delivery public.job_delivery_requests;
  checked jsonb;
begin
  select * into delivery from public.job_delivery_requests
  where id = p_delivery_id and rider_id = auth.uid() and status = case when p_is_pickup then 'accepted' else 'picked_up' end
  for no key update;
  if not found then
    return public.refusal('delivery_unavailable');
  end if;
  checked := public.job_v2_verify_otp((
    select id from public.job_one_time_codes
    where made_for = auth.uid() and related_id = delivery.id
      and purpose = case when p_is_pickup then 'delivery_pickup' else 'delivery_drop' end
      and made_by = case when p_is_pickup then delivery.sender_id else delivery.receiver_id end
    order by expires_at desc limit 1
  ), p_code);
  if not (checked -> 'ok')::boolean then
    return checked;
  end if;
  update public.job_delivery_requests set status = next_status where id = delivery.id;
  return jsonb_build_object('ok', true, 'status', next_status);
end $$;

create function public.job_v2_verify_pickup_otp(p_delivery_id uuid, p_otp text) returns jsonb
language sql security definer set search_path = '' return public.hand_over_delivery(p_delivery_id, true, p_otp);

create function public.job_v2_verify_delivery_otp(p_delivery_id uuid, p_otp text) returns jsonb
language sql security definer set search_path = '' return public.hand_over_delivery(p_delivery_id, false, p_otp);

create function public.job_v2_delivery_photo_proof(p_delivery_id uuid, p_photo_type text, p_photo_url text) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_actor(p_on_hold_too => true);
  perform public.refuse(case
    when (p_photo_type in ('pickup', 'delivery')) is not true or public.upload_urls(array[p_photo_url], '[\w-]+', true) = '{}'
    then 'attachment_refused'
  end);
  update public.job_delivery_requests set proof_photos = proof_photos || jsonb_build_object(p_photo_type, p_photo_url)
  where id = p_delivery_id and rider_id = auth.uid() and status <> 'cancelled' and not proof_photos ? p_photo_type;
  perform public.refuse(case when not found then 'delivery_unavailable' end);
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Before the pickup the sender, or the rider themselves, can take the rider off; the request is then open again.
create function public.job_v2_rider_noshow(p_delivery_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_actor(p_on_hold_too => true);
  update public.job_delivery_requests
  set status = 'open', former_rider_ids = former_rider_ids || rider_id, rider_id = null, proof_photos = '{}'
  where id = p_delivery_id and auth.uid() in (sender_id, rider_id) and status = 'accepted';
  perform public.refuse(case when not found then 'delivery_unavailable' end);
  return jsonb_build_object('ok', true, 'status', 'open');
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Sender and receiver end the request; a rider only steps back from it.
create function public.job_v2_cancel_delivery(p_delivery_id uuid, p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_actor(p_on_hold_too => true);
  update public.job_delivery_requests set status = 'cancelled', cancel_reason = left(p_reason, 500)
  where id = p_delivery_id and auth.uid() in (sender_id, receiver_id) and status in ('open', 'accepted');
  if found then
    return jsonb_build_object('ok', true, 'status', 'cancelled');
  end if;
  return public.job_v2_rider_noshow(p_delivery_id);
end $$;

create function public.job_v2_toggle_role_availability(p_role_type text, p_available boolean) returns jsonb
language plpgsql set search_path = '' as $$
begin
  update public.job_service_roles set is_available_now = coalesce(p_available, false), updated_at = now()
  where user_id = auth.uid() and role_type = p_role_type;
  return case when found then jsonb_build_object('ok', true) else '{"ok": false, "error": "no_service_role"}'::jsonb end;
end $$;

-- The nearest first, by a position rounded to about a kilometre.
create function public.job_v2_list_available_riders(
  p_city_id text, p_neighborhood_id text default null, p_lat double precision default null,
  p_lng double precision default null, p_limit integer default 20
) returns table (user_id uuid, worker_profile_id uuid, name text, vehicle_type text, rating_overall numeric)
language sql stable security definer set search_path = ''
begin atomic
  select worker.user_id, worker.id, coalesce(full_name, first_name), rider.vehicle_type, worker.rating_overall
  from public.job_listed_workers as worker
  join public.job_service_roles as rider on rider.worker_profile_id = worker.id
  join public.profiles on profiles.id = worker.user_id
  where worker.city_id = p_city_id and role_type = 'rider' and rider.is_active and is_available_now
    and worker.user_id <> all ((select public.blocked_people())::uuid[])
    and (p_neighborhood_id is null or service_neighborhoods = '{}' or p_neighborhood_id = any (service_neighborhoods))
  order by
    point(round(last_latitude::numeric, 2), round(last_longitude::numeric, 2)) <-> point(p_lat, p_lng), skill_score desc
  limit least(p_limit, 50);
end;

grant execute on function
  public.job_v2_generate_otp, public.job_v2_verify_otp, public.job_v2_rider_accept_delivery, public.job_v2_verify_pickup_otp,
  public.job_v2_verify_delivery_otp, public.job_v2_delivery_photo_proof, public.job_v2_rider_noshow,
  public.job_v2_cancel_delivery, public.job_v2_toggle_role_availability, public.job_v2_list_available_riders
to authenticated;
