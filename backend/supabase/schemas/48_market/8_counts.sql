-- How much each list of somebody's deals holds, as phones read a page of each: of incoming offers those that wait for an answer,
-- of enquiries the unread messages. Runs with the owner's rights, as the list of enquiries does.
create function public.marketplace_my_counts() returns jsonb language sql stable security definer set search_path = ''
return (
  select jsonb_build_object(
    'sent', count(*) filter (where buyer_id = auth.uid() and status <> 'completed'),
    'incoming', count(*) filter (where seller_id = auth.uid() and status = 'pending'),
    'active', count(*) filter (where is_active), 'completed', count(*) filter (where status = 'completed')
  )
  from public.marketplace_offers where (select auth.uid()) in (buyer_id, seller_id)
) || (
  select jsonb_build_object(
    'disputes', count(*),
    'to_answer', count(*) filter (
      where filed_against = auth.uid() and response_text is null and status in ('open', 'under_review')
    )
  )
  from public.marketplace_disputes where (select auth.uid()) in (filed_by, filed_against)
) || jsonb_build_object(
  'saved', (select count(*) from public.item_saves where user_id = (select auth.uid()) and module = 'market'),
  'enquiries', (
    select coalesce(sum(unread), 0)
    from (
      select enquiry_id, listing_id, buyer_id, offer_id, count(*) as unread from public.marketplace_messages
      where enquiry_id = any ((select public.chat_readable_threads('enquiry'))::uuid[]) and deleted_at is null and not is_hidden
        and not is_read and sender_id is distinct from auth.uid()
      group by enquiry_id, listing_id, buyer_id, offer_id
    ) as asked, public.market_talk(listing_id, buyer_id) as talk
    -- Those of an earlier offer are read where the two talk now.
    where (talk is null or offer_id = talk) and exists (
      -- An offer alone asks nothing, and isn't listed.
      select from public.marketplace_messages as said
      where said.enquiry_id = asked.enquiry_id and message_text is not null and deleted_at is null and not is_hidden
    )
  )
);
grant execute on function public.marketplace_my_counts to authenticated;
