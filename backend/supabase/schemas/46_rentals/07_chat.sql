-- A request's chat: what its two sides write, and the cards by which its steps reach them.
create table public.rental_messages (
  id uuid primary key default gen_random_uuid(),
  request_id uuid not null references public.rental_requests on delete cascade,
  kind text not null default 'text' check (length(kind) <= 40),
  requires_action_from uuid references public.profiles on delete set null,
  action_taken_at timestamptz
);
create index on public.rental_messages (requires_action_from);

create view public.rental_threads with (security_invoker) as
select
  request.id, renter_id as person_a, owner_id as person_b, true as a_may_read,
  coalesce(owner.verification_level >= (select public.config_get_num('rental_min_level_chat_open', 2)), owner_id is null) as b_may_read,
  is_closed and (approved_at is null or closed_at is null or public.deal_is_past(closed_at)) or num_nulls(renter_id, owner_id) > 0 as is_closed,
  approved_at is not null as is_agreed,
  is_closed or num_nulls(renter_id, owner_id) > 0 as is_deletable,
  true as a_has_joined, approved_at is not null as b_has_joined,
  (select title from public.rental_items where id = item_id) as topic, null as topic_hi,
  request.id as listed_id, case when not is_closed then request.updated_at end as listed_at,
  jsonb_build_object(
    'status', status, 'is_closed', is_closed, 'deposit_due_at', deposit_due_at, 'cancel_requested_at', cancel_requested_at,
    'cancel_reason', cancel_reason, 'flow_bucket', flow_bucket, 'start_date', start_date,
    'level_to_read', (select public.config_get_num('rental_min_level_chat_open', 2))
  ) as facts
from public.rental_requests as request left join public.profiles as owner on owner.id = owner_id;

create function public.rental_deal_count(p_user_id uuid) returns integer language sql stable set search_path = ''
return (select count(*) from public.rental_requests where p_user_id in (renter_id, owner_id) and status = 'completed');

select public.register_chat_kind(
  'rental', 'public.rental_threads', 'public.rental_messages', 'request_id', 'message_text', 'attachment_url', 'payload',
  p_media_bucket => 'rental-evidence', p_notification_type => 'rental_message', p_module => 'rentals',
  p_deal_count => 'public.rental_deal_count'
);

create function public.rentals_send_message(
  p_request_id uuid, p_message text, p_message_type text default 'text', p_attachment_url text default null,
  p_message_id uuid default null
) returns jsonb language sql security definer set search_path = ''
return public.chat_send(
  'rental', p_request_id, p_message_type, p_message, p_attachment_url, p_message_id => p_message_id
);
grant execute on function public.rentals_send_message to authenticated;

-- Writes a card in the caller's name. A timed job's has no sender, also when an admin has started the job.
create function public.rental_card(
  p_request public.rental_requests, p_kind text, p_text text, p_payload jsonb default '{}', p_waits_for uuid default null
) returns void language sql set search_path = ''
begin atomic
  insert into public.rental_messages (request_id, sender_id, message_type, kind, message_text, payload, requires_action_from)
  values (
    p_request.id, case when auth.uid() in (p_request.renter_id, p_request.owner_id) then auth.uid() end, 'system', p_kind,
    p_text, jsonb_strip_nulls(p_payload), p_waits_for
  );
end;

-- Marks as answered the open cards of a kind whose payload holds `p_having`.
create function public.rental_answer_cards(p_request_id uuid, p_kind text, p_having jsonb default '{}') returns void
language sql set search_path = ''
begin atomic
  update public.rental_messages set action_taken_at = now()
  where request_id = p_request_id and kind = p_kind and payload @> p_having and action_taken_at is null;
end;

-- Tells the other side; both, where it is a timed job or an admin who acts. Until the owner has approved, the renter is a
-- stranger to them, and can tell them only so much a day. A dispute lies outside the chat, which may be closed. Whether a thing
-- that `p_may_be_out` is back, only its owner knows: they are asked for that instead.
create function public.rental_tell(
  p_request public.rental_requests, p_type text, p_title text, p_title_hi text, p_words text default null,
  p_may_be_out boolean default false
) returns void language sql set search_path = ''
begin atomic
  select public.notify(
    person, 'rentals', p_type,
    case when is_asked then format('Is %s back?', title) else p_title end,
    case when is_asked then 'Until you say so, it counts as rented out.' else about end,
    case when is_asked then 'चीज़ वापस मिल गई? ' || title else p_title_hi end,
    case when is_asked then 'जब तक आप न बताएँ, वह किराये पर ही मानी जाएगी।' else about end,
    jsonb_build_object('request_id', p_request.id) || case p_type
      when 'rental_disputed' then '{"screen": "RentalManagement", "initialTab": "disputes"}'
      else jsonb_build_object('deep_link', '/chat/rental/' || p_request.id)
    end,
    'rental:' || p_request.id,
    p_awaited => p_request.approved_at is not null or auth.uid() is distinct from p_request.renter_id
  )
  from public.rental_items, concat_ws(': ', title, p_words) as about,
    unnest(array[p_request.renter_id, p_request.owner_id]) as person,
    lateral (select p_may_be_out and person = p_request.owner_id as is_asked) as asked
  where id = p_request.item_id and person is not null and person is distinct from auth.uid();
end;

-- A note or reason that goes onto a card. As in the chat, it holds no contact before the owner has approved, and nothing
-- reaches somebody over a block; the step itself stays open.
create function public.rental_words(p_request public.rental_requests, p_words text) returns text
language plpgsql set search_path = '' as $$
begin
  perform public.refuse(case when p_request.approved_at is null and public.has_contact(p_words) then 'rental_words_contact' end);
  return case
    when not public.blocked_between(p_request.renter_id, p_request.owner_id) then nullif(left(btrim(p_words), 1000), '')
  end;
end $$;

-- Tells those who are still to come there, or to bring it back.
create function public.rental_tell_place(p_before public.rental_items) returns void language sql set search_path = ''
begin atomic
  select
    public.rental_card(
      request, 'system', 'The place has changed',
      jsonb_build_object('kind', 'place_changed', 'place', public.rental_words(request, item.pickup_location))
    ),
    public.rental_tell(request, 'rental_request_accepted', 'The place has changed', 'जगह बदल गई है')
  from public.rental_items as item join public.rental_requests as request on request.item_id = item.id
  where item.id = p_before.id and is_booked and freed_at is null and (
    (item.pickup_location, item.neighborhood_id) is distinct from (p_before.pickup_location, p_before.neighborhood_id)
    or public.km_between(item.lat, item.lng, p_before.lat, p_before.lng) > 0.2
  );
end;
