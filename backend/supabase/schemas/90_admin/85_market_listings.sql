-- What an admin does with a listing. The procedures run with the owner's rights, as the listings' table is closed.

create function public.admin_marketplace_search(
  p_city_id text default null, p_q text default null, p_seller text default null, p_listing_id text default null,
  p_category text default null, p_status text default 'active', p_date_from timestamptz default null,
  p_date_to timestamptz default null, p_sort text default 'recent', p_limit integer default 20, p_offset integer default 0
) returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  perform public.require_admin();
  return (
    select coalesce(jsonb_agg(to_jsonb(listing) || jsonb_build_object(
      -- Here it means "not taken off": a paused or sold listing keeps its own status on the page.
      'is_active', listing.status not in ('removed', 'admin_removed', 'unlisted') and not listing.is_pulled,
      'seller_name', seller.full_name, 'seller_avatar', seller.avatar_url, 'seller_reputation', seller.reputation,
      'seller_trust', seller.trust_rank, 'seller_vl', seller.verification_level, 'seller_home_city', seller.home_city_id,
      'seller_banned', seller.is_banned,
      'seller_wallet_nc', (select balance_paise from public.wallets where user_id = seller.id and currency = 'NC'),
      'total_count', page.total
    ) order by page.place), '[]')
    from (
      select item.id, count(*) over () as total, row_number() over (order by
        case p_sort
          when 'price_low' then item.price_inr when 'price_high' then -item.price_inr
          when 'rating' then -item.rating_avg when 'reports' then -item.report_count
        end,
        item.created_at desc, item.id
      ) as place
      from public.market_listings as item left join public.profiles as person on person.id = item.seller_id
      where (p_city_id is null or item.city_id = p_city_id)
        and (p_category is null or item.category_id = p_category)
        and (p_listing_id is null or starts_with(item.id::text, lower(trim(p_listing_id))))
        and (p_q is null or strpos(lower(concat_ws(' ', item.title, item.description)), lower(trim(p_q))) > 0)
        and public.is_searched_person(person, p_seller)
        and item.created_at between coalesce(p_date_from, '-infinity') and coalesce(p_date_to, 'infinity')
        and case coalesce(p_status, 'active')
          when 'all' then true
          when 'flagged' then item.moderation_status = 'flagged'
          when 'removed' then item.status in ('removed', 'admin_removed', 'unlisted')
          else item.status = coalesce(p_status, 'active')
        end
      order by place limit least(greatest(p_limit, 1), 1000) offset greatest(p_offset, 0)
    ) as page
    join public.market_listings as listing on listing.id = page.id
    left join public.profiles as seller on seller.id = listing.seller_id
  );
end $$;

-- What the review queue has of the marketplace, in its order.
create function public.admin_marketplace_flagged(
  p_city_id text default null, p_id uuid default null, p_limit integer default 100, p_offset integer default 0
) returns setof public.marketplace_listings language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  perform public.require_admin();
  return query
  select listing.* from (
    select id, since from public.waiting_items
    where kind = 'marketplace' and (p_city_id is null or city_id = p_city_id) and (p_id is null or id = p_id)
    order by since, id limit least(p_limit, 1000) offset p_offset
  ) as page
  join public.marketplace_listings as listing using (id)
  order by page.since, page.id;
end $$;

-- Whether the caller has agreed on a deal over a listing, so that what becomes of it concerns them.
create function public.market_is_buyer(p_listing_id uuid) returns boolean language sql stable set search_path = ''
return exists (
  select from public.marketplace_offers
  where listing_id = p_listing_id and buyer_id = auth.uid() and final_price_inr is not null
);

create function public.market_lock_listing(p_listing_id uuid) returns public.market_listings
language plpgsql set search_path = '' as $$
declare
  listing public.market_listings;
begin
  select * into listing from public.market_listings where id = p_listing_id for no key update;
  perform public.refuse(case when not found then 'listing_not_found' end, 'This listing no longer exists.', 404);
  perform public.refuse_own_matter(public.market_is_buyer(listing.id));
  return listing;
end $$;

create function public.market_tell_seller(
  p_listing public.market_listings, p_type text, p_title text, p_title_hi text, p_why text default null,
  p_why_hi text default null
) returns void language sql set search_path = ''
begin atomic
  select public.notify(
    (p_listing).seller_id, 'marketplace', p_type, p_title, concat_ws(' · ', (p_listing).title, p_why),
    p_title_hi, concat_ws(' · ', (p_listing).title, p_why_hi),
    case when exists (select from public.market_listings where id = (p_listing).id)
      then jsonb_build_object('deep_link', '/marketplace/' || (p_listing).id) end,
    p_awaited => true
  )
  where (p_listing).seller_id is not null;
end;

-- The actions are flag, unflag, approve (which dismisses the reports too), add_note and relist.
create function public.admin_marketplace_moderate(
  p_listing_id uuid, p_action text, p_reason text default null, p_note text default null, p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  listing public.market_listings;
begin
  perform public.require_admin();
  listing := public.market_lock_listing(p_listing_id);
  perform public.require_waiting('marketplace', listing.id, p_seen_stage);
  if p_action = 'flag' then
    -- A flag hides nothing, so it would put a listing on the market that nobody has reviewed.
    perform public.refuse(
      case when listing.moderation_status = 'pending_review' then 'listing_in_review' end,
      'This listing still waits for its review. Approve it or take it down.'
    );
    update public.market_listings set moderation_status = 'flagged' where id = listing.id;
  elsif p_action in ('unflag', 'approve') then
    perform public.reports_settle('market', listing.id, 'dismissed', p_reason) where p_action = 'approve';
    update public.market_listings
    set
      moderation_status = 'approved', report_count = case p_action when 'approve' then 0 else report_count end,
      decided_at = now(), decided_by = auth.uid()
    where id = listing.id;
    perform public.market_tell_seller(listing, 'marketplace_listing_approved', 'Your listing is live', 'आपकी लिस्टिंग लाइव है')
    where listing.moderation_status = 'pending_review' and listing.status = 'active';
  elsif p_action = 'add_note' then
    update public.market_listings set admin_notes = nullif(trim(p_note), '') where id = listing.id;
  elsif p_action = 'relist' then
    perform public.refuse(case when listing.seller_id is null then 'poster_not_found' end, 'Its seller is gone.');
    perform public.refuse(case when listing.is_pulled then 'listing_pulled' end, 'Its seller is banned or on hold.');
    perform public.refuse(
      case when not public.bring_back('market', listing.id) then 'not_taken_down' end,
      'No admin has taken it down: only its seller can put it on sale.'
    );
  else
    perform public.refuse('invalid_action', 'There is no such action.');
  end if;
  perform public.audit('marketplace', p_action, listing.id::text, listing.seller_id, coalesce(p_reason, p_note));
  return '{"ok": true}'::jsonb;
end $$;

-- Open offers end; completed and disputed deals stay. A repeat does nothing.
create function public.marketplace_admin_remove_listing(
  p_listing_id uuid, p_reason text default null, p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  listing public.market_listings;
begin
  perform public.require_admin();
  listing := public.market_lock_listing(p_listing_id);
  if listing.status = 'admin_removed' then return '{"ok": true}'::jsonb; end if;
  perform public.require_waiting('marketplace', listing.id, p_seen_stage);
  perform public.reports_settle('market', listing.id, 'confirmed', p_reason);
  update public.market_listings
  set status = 'admin_removed', report_count = 0, decided_at = now(), decided_by = auth.uid() where id = listing.id;
  perform public.market_end_offer(offer, 'admin_cancelled') from public.marketplace_offers as offer
  where listing_id = listing.id and (is_active or status = 'pending');
  perform public.market_tell_seller(
    listing, 'marketplace_listing_removed', 'Your listing was taken down', 'आपकी लिस्टिंग हटा दी गई', told.en, told.hi
  )
  from public.reason_or_support(left(p_reason, 500)) as told;
  perform public.change_standing(
    listing.seller_id, 'listing_removed', p_module => 'marketplace', p_item_id => listing.id,
    p_key => 'listing_removed:' || listing.id, p_is_strike => true
  );
  perform public.audit('marketplace', 'take_down', listing.id::text, listing.seller_id, p_reason);
  return '{"ok": true}'::jsonb;
end $$;

create function public.admin_marketplace_penalize(
  p_listing_id uuid, p_nc_amount numeric default 0, p_reputation_amount numeric default 0, p_reason text default null,
  p_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform public.refuse_own_matter(public.market_is_buyer(p_listing_id));
  return public.penalize_poster(
    'market', p_listing_id, (select seller_id from public.market_listings where id = p_listing_id), 'marketplace_listings',
    p_nc_amount, p_reputation_amount, p_reason, p_key
  );
end $$;

-- Everybody who has made an offer on a listing or asked about it.
create function public.market_chat_partners(p_listing_id uuid) returns uuid[] language sql stable set search_path = ''
return array(
  select buyer_id from public.marketplace_offers where listing_id = p_listing_id and buyer_id is not null
  union
  select buyer_id from public.marketplace_messages where listing_id = p_listing_id and buyer_id is not null
);

create function public.admin_marketplace_listing_business_summary(p_listing_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform from public.market_listings where id = p_listing_id;
  perform public.refuse(case when not found then 'listing_not_found' end, 'This listing no longer exists.', 404);
  return (
    with offers as (select * from public.marketplace_offers where listing_id = p_listing_id),
    messages as (select created_at from public.marketplace_messages where listing_id = p_listing_id)
    select jsonb_build_object(
      'counts', jsonb_object_agg(name, amount),
      'has_business', bool_or(amount > 0 and warning is not null),
      'warnings', coalesce(jsonb_agg(warning || ': ' || amount) filter (where amount > 0 and warning is not null), '[]')
    )
    from (values
      ('pending_offers', 'Offers that wait for an answer', (select count(*) from offers where status = 'pending')),
      ('accepted_offers', 'Accepted deals', (select count(*) from offers where status = 'accepted')),
      ('meetup_offers', 'Deals with a meetup set', (select count(*) from offers where status = 'meetup_set')),
      ('counter_offers', null, (select count(*) from offers where negotiation_status = 'countered')),
      ('active_chat_unlocks', 'Unlocks that still run', (
        select count(*) from public.marketplace_chat_unlocks where listing_id = p_listing_id and expires_at > now()
      )),
      ('open_disputes', 'Open disputes', (
        select count(*) from public.marketplace_disputes where offer_id in (select id from offers) and resolved_at is null
      )),
      ('recent_messages_7d', 'Messages in the last 7 days', (
        select count(*) from messages where created_at > now() - interval '7 days'
      )),
      ('total_messages', null, (select count(*) from messages)),
      ('distinct_chat_peers', null, cardinality(public.market_chat_partners(p_listing_id))),
      ('pending_reports', null, public.pending_reports('market', p_listing_id)),
      ('savers', null, (select count(*) from public.marketplace_saved where listing_id = p_listing_id))
    ) as figure (name, warning, amount)
  );
end $$;

-- For good. Foreign keys and follow_item() clear all but views and the chats' own tables. Money that was moved, the audit
-- and chat reports stay, and nothing is refunded.
create function public.admin_delete_marketplace_listing(
  p_listing_id uuid, p_reason text, p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  why constant text := left(trim(p_reason), 500);
  listing public.market_listings;
  threads uuid[];
  others uuid[];
  counts jsonb;
begin
  perform public.require_admin();
  perform public.refuse(case when coalesce(length(why), 0) < 3 then 'reason_required' end, 'Reason (3+ characters) is required');
  -- The strongest lock, so that no message or comment arrives between the counting and the deletion.
  perform from public.market_listings where id = p_listing_id for update;
  listing := public.market_lock_listing(p_listing_id);
  perform public.require_waiting('marketplace', listing.id, p_seen_stage);
  threads := array(select id from public.marketplace_offers where listing_id = listing.id);
  others := array(
    select unnest(public.market_chat_partners(listing.id))
    union
    select reporter_id from public.marketplace_reports where listing_id = listing.id and reporter_id is not null
    except
    select listing.seller_id
  );
  counts := jsonb_build_object(
    'offers', cardinality(threads),
    'messages', (select count(*) from public.marketplace_messages where listing_id = listing.id),
    'disputes', (select count(*) from public.marketplace_disputes where offer_id = any (threads)),
    'ratings', (select count(*) from public.marketplace_ratings where listing_id = listing.id)
      + (select count(*) from public.marketplace_product_ratings where listing_id = listing.id),
    'comments', (select count(*) from public.marketplace_comments where listing_id = listing.id),
    'unlocks', (select count(*) from public.item_unlocks where module = 'market' and item_id = listing.id),
    'saves', (select count(*) from public.marketplace_saved where listing_id = listing.id),
    'reports', (select count(*) from public.marketplace_reports where listing_id = listing.id)
  );

  perform public.forget_listing_chats('marketplace', listing.id, threads, others || listing.seller_id, '/marketplace');
  perform public.forget_listing_chats(
    'enquiry', listing.id, array(select id from public.market_enquiries where listing_id = listing.id),
    others || listing.seller_id, '/marketplace'
  );
  delete from public.market_listings where id = listing.id;

  perform public.market_tell_seller(
    listing, 'marketplace_listing_deleted', 'Your listing was deleted', 'आपकी लिस्टिंग मिटा दी गई', told.en, told.hi
  )
  from public.reason_or_support(why) as told;
  perform public.notify_many(
    others, 'marketplace', 'marketplace_listing_deleted', 'A listing was removed', listing.title,
    'एक लिस्टिंग हटा दी गई', listing.title, p_awaited => true
  );
  perform public.audit(
    'marketplace', 'delete', listing.id::text, listing.seller_id, why, counts || jsonb_build_object('title', listing.title)
  );
  return jsonb_build_object(
    'ok', true, 'cascade_counts', counts, 'notified_count', cardinality(others) + num_nonnulls(listing.seller_id)
  );
end $$;

grant execute on function
  public.admin_marketplace_search, public.admin_marketplace_flagged, public.admin_marketplace_moderate, public.marketplace_admin_remove_listing,
  public.admin_marketplace_penalize, public.admin_marketplace_listing_business_summary,
  public.admin_delete_marketplace_listing
to authenticated;

create view public.v_admin_marketplace_reports with (security_invoker) as
select
  report.id, report.listing_id, listing.title, listing.seller_id, listing.city_id, listing.category_id,
  report.reporter_id, report.reason, report.description, report.status, report.created_at as reported_at
from public.marketplace_reports as report join public.marketplace_listings as listing on listing.id = report.listing_id
where (select public.is_admin());
grant select on public.v_admin_marketplace_reports to authenticated;
