-- An offer's chat is a kind of chat like any other. An enquiry is a buyer's thread about a listing, before any offer: it
-- stays out of the inbox, needs no level of the seller, and may hold numbers, as the buyer has paid for those.
create policy "Buyer and seller read an enquiry" on public.marketplace_messages for select to authenticated
  using (buyer_id = (select auth.uid()) or buyer_id is not null and exists (
    select from public.marketplace_listings where id = listing_id and is_mine
  ));
create policy "The receiver marks an enquiry as read" on public.marketplace_messages for update to authenticated
  using (sender_id is distinct from (select auth.uid()) and (
    buyer_id = (select auth.uid())
    or buyer_id is not null and exists (select from public.marketplace_listings where id = listing_id and is_mine)
  ))
  with check (is_read);

-- The procedures run with the owner's rights, as phones insert no text themselves.
create function public.marketplace_send_message(
  p_offer_id uuid, p_message_text text default '', p_message_type text default 'text', p_attachment_url text default null,
  p_message_id uuid default null
) returns jsonb language sql security definer set search_path = ''
return public.chat_send(
  'marketplace', p_offer_id, p_message_type, p_message_text, p_attachment_url, p_message_id => p_message_id
);

-- Whose thread the caller means: a seller names the buyer, anybody else has only their own.
create function public.market_enquirer(p_listing public.market_listings, p_buyer_id uuid) returns uuid
language plpgsql stable set search_path = '' as $$
begin
  if p_listing.seller_id = auth.uid() then return p_buyer_id; end if;
  perform public.refuse(case when p_buyer_id <> auth.uid() then 'not_participant' end, p_status => 403);
  return auth.uid();
end $$;

create function public.marketplace_send_listing_message(
  p_listing_id uuid, p_message_text text, p_message_type text default 'text', p_buyer_id uuid default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  sender constant public.profiles := public.require_actor(0, 'market');
  words constant text := btrim(coalesce(p_message_text, ''), E' \t\r\n');
  listing public.market_listings;
  buyer uuid;
  receiver uuid;
  thread text;
  action jsonb;
  is_new_thread boolean;
  stored public.marketplace_messages;
begin
  select * into listing from public.market_listings where id = p_listing_id;
  buyer := public.market_enquirer(listing, p_buyer_id);
  receiver := case buyer when sender.id then listing.seller_id else buyer end;
  is_new_thread := not exists (select from public.marketplace_messages where listing_id = listing.id and buyer_id = buyer);
  perform public.refuse(case
    when listing.id is null or listing.status in ('removed', 'admin_removed') then 'listing_not_live'
    when listing.seller_id = sender.id and is_new_thread then 'not_participant'
    when not exists (select from public.marketplace_listings where id = listing.id and is_unlocked) then 'listing_locked'
    when public.blocked_between(sender.id, receiver) then 'chat_blocked'
    when p_message_type <> 'text' then 'message_type_refused'
    when words = '' then 'empty'
    when length(words) > 4000 then 'message_too_long'
  end);
  perform public.limit_day('conversations', 50) where is_new_thread;
  perform public.chat_pace();
  insert into public.marketplace_messages (listing_id, buyer_id, sender_id, message_text, write_key)
  values (listing.id, buyer, sender.id, words, public.write_key())
  on conflict (sender_id, write_key) do nothing returning * into stored;
  if not found then
    select * into stored from public.marketplace_messages where sender_id = sender.id and write_key = public.write_key();
    return to_jsonb(stored);
  end if;

  thread := 'enquiry:' || listing.id || ':' || buyer;
  action := jsonb_build_object(
    'screen', 'MarketplaceManagement', 'initialTab', 'enquiries', 'openEnquiry', listing.id || ':' || buyer
  );
  -- As in every chat: each message is awaited by the buyer who has begun it, and by a seller who has answered.
  if receiver = buyer or exists (
    select from public.marketplace_messages where listing_id = listing.id and buyer_id = buyer and sender_id = receiver
  ) then
    perform public.follow_up(public.notify(
      receiver, 'chat', 'marketplace_message', listing.title, left(words, 140), listing.title, left(words, 140),
      action, thread, p_awaited => true
    ));
  else
    perform public.chat_tell_stranger(
      receiver, 'marketplace_message', sender.full_name, listing.title, listing.title, action, thread
    );
  end if;
  return to_jsonb(stored);
end $$;

-- The newest messages of a thread, oldest first. Reading marks it read.
create function public.marketplace_get_listing_thread(
  p_listing_id uuid, p_buyer_id uuid default null, p_limit integer default 100, p_offset integer default 0
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  listing public.market_listings;
  buyer uuid;
begin
  select * into listing from public.market_listings where id = p_listing_id;
  buyer := public.market_enquirer(listing, p_buyer_id);
  update public.marketplace_messages set is_read = true
  where listing_id = listing.id and buyer_id = buyer and sender_id is distinct from auth.uid() and not is_read;
  update public.notifications set is_read = true, read_at = now()
  where user_id = auth.uid() and not is_read and group_key = 'enquiry:' || listing.id || ':' || buyer;
  return jsonb_build_object('is_seller', coalesce(listing.seller_id = auth.uid(), false), 'messages', (
    select coalesce(jsonb_agg(to_jsonb(newest) order by created_at), '[]')
    from (
      select id, sender_id, message_type, message_text, created_at, sender_id is not distinct from auth.uid() as is_mine
      from public.marketplace_messages
      where listing_id = listing.id and buyer_id = buyer and deleted_at is null and not is_hidden
      order by created_at desc limit least(greatest(p_limit, 1), 100) offset greatest(p_offset, 0)
    ) as newest
  ));
end $$;

create function public.marketplace_list_listing_threads(p_limit integer default 50) returns jsonb
language sql stable security definer set search_path = ''
return (
  select jsonb_build_object('threads', coalesce(jsonb_agg(
    jsonb_build_object(
      'listing_id', listing_id, 'buyer_id', buyer_id, 'i_am_seller', is_mine,
      'other_id', other.id, 'other_name', other.full_name, 'other_avatar', other.avatar_url,
      'listing_title', title, 'listing_image', images[1], 'price_inr', price_inr,
      'last_message', last_message, 'last_at', last_at, 'unread', unread
    ) order by last_at desc
  ), '[]'))
  from (
    select
      listing_id, buyer_id, max(created_at) as last_at,
      (array_agg(left(message_text, 140) order by created_at desc))[1] as last_message,
      count(*) filter (where not is_read and sender_id is distinct from auth.uid()) as unread
    from public.marketplace_messages
    where buyer_id is not null and deleted_at is null and not is_hidden and (
      buyer_id = auth.uid() or listing_id = any (array(select id from public.market_listings where seller_id = auth.uid()))
    )
    group by listing_id, buyer_id order by last_at desc limit least(greatest(p_limit, 1), 100)
  ) as thread
  join public.marketplace_listings as shown on shown.id = listing_id
  left join public.profiles as other on other.id = case when is_mine then buyer_id else shown.seller_id end
);

grant execute on function
  public.marketplace_send_message, public.marketplace_send_listing_message, public.marketplace_get_listing_thread,
  public.marketplace_list_listing_threads
to authenticated;
