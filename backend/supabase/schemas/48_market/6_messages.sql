-- The procedures run with the owner's rights, as phones insert no text themselves.
create function public.marketplace_send_message(
  p_offer_id uuid, p_message_text text default '', p_message_type text default 'text', p_attachment_url text default null,
  p_message_id uuid default null
) returns jsonb language sql security definer set search_path = ''
return public.chat_send(
  'marketplace', p_offer_id, p_message_type, p_message_text, p_attachment_url, p_message_id => p_message_id
);

-- Whether the caller has to unlock a listing before they write to its seller, again where the time is over: nobody writes for
-- ever to a seller from whom they have bought nothing. If she writes after that time herself, they can answer.
create function public.market_is_shut(p_listing_id uuid) returns boolean language sql stable set search_path = ''
return not exists (select from public.marketplace_listings where id = p_listing_id and is_unlocked)
  and coalesce((
    select public.chat_last_word('enquiry', public.market_enquiry(listing.id, auth.uid()), seller_id) < max(expires_at)
    from public.market_listings as listing join public.item_unlocks on module = 'market' and item_id = listing.id
    where listing.id = p_listing_id and user_id = auth.uid() group by listing.id
  ), true);

create function public.marketplace_send_listing_message(
  p_listing_id uuid, p_message_text text, p_message_type text default 'text', p_buyer_id uuid default null,
  p_message_id uuid default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  asked constant uuid := public.market_open_enquiry(p_listing_id, p_buyer_id);
  is_new constant boolean := not exists (select from public.marketplace_messages where enquiry_id = asked);
  talk uuid;
begin
  -- An offer that is being made takes along what stands here, so one waits for the other.
  perform from public.market_enquiries where id = asked for no key update;
  -- A screen that was opened before the offer still writes here.
  talk := public.market_talk(p_listing_id, coalesce(p_buyer_id, auth.uid()));
  if talk is not null then
    return public.marketplace_send_message(talk, p_message_text, p_message_type, p_message_id => p_message_id);
  end if;
  -- Whoever is blocked, or asks about what was taken down, isn't told to unlock it again.
  perform public.chat_gate('enquiry', asked) where asked is not null;
  perform public.refuse(case
    when public.market_is_shut(p_listing_id) then 'listing_locked'
    -- A seller only answers.
    when is_new and exists (select from public.market_listings where id = p_listing_id and seller_id = auth.uid())
      then 'not_participant'
  end);
  perform public.limit_day('conversations', 50) where is_new;
  return public.chat_send('enquiry', asked, p_message_type, p_message_text, p_message_id => p_message_id);
end $$;

-- The newest messages of a thread, oldest first. Reading marks it read, and opens it for whoever hasn't written yet.
create function public.marketplace_get_listing_thread(
  p_listing_id uuid, p_buyer_id uuid default null, p_limit integer default 100, p_offset integer default 0
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  asked constant uuid := public.market_open_enquiry(p_listing_id, p_buyer_id);
begin
  if asked is not null then
    perform public.chat_mark_read('enquiry', asked);
  end if;
  return jsonb_build_object('id', asked, 'is_seller', exists (
    select from public.market_listings where id = p_listing_id and seller_id = auth.uid()
  ), 'offer_id', (
    select public.market_talk(listing_id, buyer_id) from public.market_enquiries where id = asked
  ), 'last_offer_id', (
    select public.market_last_offer(listing_id, buyer_id) from public.market_enquiries where id = asked
  ), 'is_closed', (select is_closed from public.market_enquiry_threads where id = asked),
  'is_locked', public.market_is_shut(p_listing_id), 'messages', (
    select coalesce(jsonb_agg(to_jsonb(newest) order by created_at), '[]')
    from (
      select id, sender_id, message_type, message_text, created_at, sender_id is not distinct from auth.uid() as is_mine
      from public.marketplace_messages where enquiry_id = asked and deleted_at is null and not is_hidden
      order by created_at desc limit least(greatest(p_limit, 1), 100) offset greatest(p_offset, 0)
    ) as newest
  ));
end $$;

-- The latest talk first, or the one that is named, which may lie far behind it.
create function public.marketplace_list_listing_threads(
  p_limit integer default 50, p_offset integer default 0, p_enquiry_id uuid default null
) returns jsonb language sql stable security definer set search_path = ''
return (
  select jsonb_build_object('threads', coalesce(jsonb_agg(
    jsonb_build_object(
      'id', enquiry_id, 'listing_id', listing_id, 'buyer_id', buyer_id, 'i_am_seller', is_mine,
      'other_id', other.id, 'other_name', other.full_name, 'other_avatar', other.avatar_url,
      'listing_title', title, 'listing_image', images[1], 'price_inr', price_inr,
      'last_message', last_message, 'last_at', last_at, 'offer_id', talk,
      'last_offer_id', public.market_last_offer(listing_id, buyer_id),
      'is_locked', not is_unlocked and public.market_is_shut(listing_id),
      -- Of those that stand where they go on.
      'unread', case
        when talk is null then cardinality(unread_in) else cardinality(array_positions(unread_in, talk))
      end
    ) order by last_at desc, enquiry_id
  ), '[]'))
  from (
    select
      enquiry_id, listing_id, buyer_id, max(created_at) as last_at,
      (array_agg(left(message_text, 140) order by created_at desc)
        filter (where message_text not in ('', '[voice message]')))[1] as last_message,
      coalesce(array_agg(offer_id) filter (where not is_read and sender_id is distinct from auth.uid()), '{}') as unread_in
    from public.marketplace_messages
    where enquiry_id = any ((select public.chat_readable_threads('enquiry'))::uuid[]) and deleted_at is null and not is_hidden
      and (p_enquiry_id is null or enquiry_id = p_enquiry_id)
    group by enquiry_id, listing_id, buyer_id having count(message_text) > 0
    order by last_at desc, enquiry_id limit least(greatest(p_limit, 1), 1000) offset greatest(p_offset, 0)
  ) as thread
  join public.marketplace_listings as shown on shown.id = listing_id
  cross join public.market_talk(listing_id, buyer_id) as talk
  left join public.profiles as other on other.id = case when is_mine then buyer_id else shown.seller_id end
);

grant execute on function
  public.marketplace_send_message, public.marketplace_send_listing_message, public.marketplace_get_listing_thread,
  public.marketplace_list_listing_threads
to authenticated;
