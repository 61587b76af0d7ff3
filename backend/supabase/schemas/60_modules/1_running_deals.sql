-- Deals that two people have agreed on and that haven't ended. A dispute ends none, nor does a rental's end while its deposit
-- is owed. Work that was called off has ended, though its chat stays open. `person_a` rents, buys or hires.
create view public.running_deals with (security_invoker) as
select 'rentals'::public.item_module as module, item_id, id as deal_id, renter_id as person_a, owner_id as person_b
from public.rental_requests where approved_at is not null and not is_closed
union all
select 'market', listing_id, id, buyer_id, seller_id
from public.marketplace_offers where is_running
union all
select 'jobs', job_card_id, id, employer_id, worker_id
from public.job_engagements
-- What an employer has entered by hand has no chat, and nobody else has agreed to it.
where status in ('active', 'disputed') and conversation_id is not null;
