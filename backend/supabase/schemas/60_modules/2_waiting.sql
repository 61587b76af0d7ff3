-- Who waits for something that somebody else has posted: has applied, asked, offered, is going or has paid to hear more.
-- Each module says it in a branch of its own. Who has been answered waits no longer.
create view public.item_awaiters with (security_invoker) as
select 'jobs'::public.item_module as module, job_card_id as item_id, applicant_id as person_id
from public.job_applications_v2 where status in ('pending', 'viewed', 'shortlisted')
union
select 'rentals', item_id, renter_id from public.rental_requests where status = 'pending'
union
select 'market', listing_id, buyer_id from public.marketplace_offers where status = 'pending'
union
select 'market', listing_id, buyer_id
from public.marketplace_messages where sender_id = buyer_id and created_at > now() - interval '30 days'
union
select 'events', event_id, user_id from public.event_rsvps where status <> 'not_going'
union
select module, item_id, user_id from public.item_saves where module = 'events'
union
select 'rentals', item_id, user_id from public.rental_waitlist where notified_at is null
union
select module, item_id, user_id from public.item_unlocks
where module in ('events', 'rentals', 'market') and kind = 'item' and is_active and expires_at > now();

-- Tells everybody who waits for a thing that it has ended or moved, but for the caller and whoever is told in words of
-- their own. Called where that happens, and not where a thing is only hidden for a review. The thing's name is the
-- notice's text, with `p_words` behind it. `p_link` is for what has no page any more.
create function public.tell_waiting(
  p_module public.item_module, p_item_id uuid, p_type text, p_title text, p_title_hi text,
  p_words text default null, p_words_hi text default null, p_except uuid[] default '{}', p_key text default null,
  p_link text default null
) returns void language sql set search_path = ''
begin atomic
  select public.notify_many(
    array(
      select person_id from public.item_awaiters
      where module = p_module and item_id = p_item_id
        and person_id is distinct from auth.uid() and person_id <> all (p_except)
    ),
    report_name,
    p_type, p_title, concat_ws(': ', title, p_words), p_title_hi, concat_ws(': ', title, coalesce(p_words_hi, p_words)),
    jsonb_build_object('deep_link', coalesce(p_link, public.item_link(p_module, p_item_id))),
    p_item_id::text, p_key => p_key, p_awaited => true
  )
  from public.module_entries join public.modules using (module) where module = p_module and id = p_item_id;
end;
