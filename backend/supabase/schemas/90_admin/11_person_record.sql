-- One person's record in the console. The procedures run with the owner's rights, to read what is the person's alone.

-- All but the last four characters. A number that short is hidden whole.
create function public.masked_id_number(p_number text) returns text language sql immutable set search_path = ''
return case when length(p_number) <= 4 then 'XXXX' else repeat('X', length(p_number) - 4) || right(p_number, 4) end;

-- The ledger holds nothing back: all of a balance is available, unless the wallet is frozen.
create function public.wallet_record(p_user_id uuid, p_currency text) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'balance_paise', balance_paise, 'is_frozen', is_frozen,
    'available_paise', case when is_frozen then 0 else balance_paise end,
    'locked_paise', case when is_frozen then balance_paise else 0 end
  )
  from public.wallets where user_id = p_user_id and currency = p_currency
);

create function public.identity_records(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return (
  with pan as (
    select public.masked_id_number(pan_number) as pan_number_masked, pan_image_url
    from public.pan_verification_requests where user_id = p_user_id order by created_at desc limit 1
  )
  select jsonb_build_object(
    'l2_request', (
      select to_jsonb(newest) from (
        select
          id, status, doc1_type, public.masked_id_number(doc1_number) as doc1_number_masked, doc1_image_url,
          selfie_image_url, name_from_l1, address_from_l1, pincode_from_l1, submitted_at, reviewed_at, review_note, pan.*
        from public.verification_level2_requests left join pan on true
        where user_id = p_user_id order by created_at desc limit 1
      ) as newest
    ),
    'ekyc', (
      select jsonb_build_object(
        'id', id, 'status', status, 'provider', vendor, 'ref_id', vendor_ref, 'submitted_at', created_at,
        'decided_at', verified_at, 'rejection_reason', meta ->> 'rejection_reason',
        'pan_number_masked', (select pan_number_masked from pan where doc_type = 'pan'),
        'payload', jsonb_build_object(
          'name', meta ->> 'name', 'dob', meta ->> 'dob', 'gender', meta ->> 'gender', 'address', meta -> 'address'
        )
      )
      from public.kyc_attempts where user_id = p_user_id order by created_at desc limit 1
    )
  )
);

-- What was recorded before somebody took back their consent to analytics is not shown either.
create function public.behaviour_record(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return (
  with watched as (
    select * from public.user_events
    where user_id = p_user_id and (select public.has_consented(p_user_id, 'behavior_analytics'))
  )
  select jsonb_build_object(
    'activity_30d', to_jsonb(array(
      select jsonb_build_object('module', module, 'count', count(*)) from watched
      where created_at >= now() - interval '30 days' group by module order by count(*) desc, module
    )),
    'recent_searches', to_jsonb(array(
      select jsonb_build_object(
        'query', payload ->> 'query', 'module', module, 'results_count', payload ->> 'results_count', 'occurred_at', created_at
      )
      from watched where event_type = 'search' order by created_at desc, id desc limit 10
    )),
    'top_filters', to_jsonb(array(
      select to_jsonb(used) from (
        select module, payload ->> 'filter_key' as filter_key, payload ->> 'filter_value' as filter_value, count(*)
        from watched where event_type = 'filter_apply' group by 1, 2, 3 order by 4 desc, 1, 2, 3 limit 10
      ) as used
    )),
    'recent_acts', to_jsonb(array(
      select jsonb_build_object('event_type', event_type, 'module', module, 'occurred_at', created_at)
      from watched order by created_at desc, id desc limit 20
    ))
  )
);

-- The reports that have tables of their own, beside `item_reports`.
create view public.other_reports with (security_invoker) as
select reporter_id, target_owner_id as reported_id from public.job_reports_v2
union all select reporter_id, poster_id from public.post_reports
union all select reporter_id, reported_id from public.chat_reports
union all
select report.user_id, author_id from public.social_post_reports as report join public.social_posts as post on post.id = post_id;

-- All that somebody has posted and done, whatever became of it. (A profile shows only what still stands.)
create function public.person_activity(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return (
  with posted as (select module, id from public.module_entries where poster_id = p_user_id)
  select jsonb_build_object(
    'discover_posted', count(*) filter (where module = 'discover'),
    'events_created', count(*) filter (where module = 'events'),
    'news_posted', count(*) filter (where module = 'news'),
    'listings_posted', count(*) filter (where module = 'market'),
    'rentals_posted', count(*) filter (where module = 'rentals'),
    'jobs_posted', count(*) filter (where module = 'jobs'),
    'jobs_applied', (select count(*) from public.job_applications_v2 where applicant_id = p_user_id),
    'jobs_completed', (select count(*) from public.job_engagements where worker_id = p_user_id and status = 'completed'),
    'rentals_rented', (select count(*) from public.rental_requests where renter_id = p_user_id and status = 'completed'),
    'listings_sold', (select count(*) from public.marketplace_offers where seller_id = p_user_id and status = 'completed'),
    'events_attended', (select count(*) from public.event_rsvps where user_id = p_user_id and status = 'going'),
    'contest_entries', 0,
    'reports_filed', (select count(*) from public.item_reports where reporter_id = p_user_id)
      + (select count(*) from public.other_reports where reporter_id = p_user_id),
    'reports_received', (select count(*) from public.item_reports where item_id in (select own.id from posted as own))
      + (select count(*) from public.other_reports where reported_id = p_user_id)
  )
  from posted
);

create function public.admin_user_profile(p_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  person public.profiles;
  identity_papers jsonb;
begin
  perform public.require_admin();
  select * into person from public.profiles where id = p_user_id;
  if not found then return null; end if;
  identity_papers := public.identity_records(p_user_id);

  return identity_papers || public.behaviour_record(p_user_id) || jsonb_build_object(
    'profile', to_jsonb(person) || to_jsonb(public.shown_presence(p_user_id)) || jsonb_build_object(
      'email', (select email from auth.users where id = p_user_id),
      'occupation', (public.quiz_answer_to(p_user_id, 'occupation'))[1],
      'age_years', public.years_since(person.dob),
      'completeness_tier', public.completeness_tier(person.profile_completeness),
      'city_name', (select name from public.cities where id = person.home_city_id),
      'neighborhood_name', (select name from public.neighborhoods where id = person.home_neighborhood_id)
    ),
    'address', jsonb_build_object(
      'address_line1', person.address_line1, 'address_line2', person.address_line2, 'address_line3', person.address_line3,
      'pincode', person.pincode, 'home_state_id', person.home_state_id, 'home_country_id', person.home_country_id
    ),
    'verif_flags', jsonb_build_object(
      'email_verified', person.email_verified,
      'mobile_verified', person.phone_verified,
      'aadhar_verified', person.aadhaar_verified_at is not null,
      'pan_verified', (select status = 'APPROVED' from public.pan_status_of(p_user_id)),
      'addresses_added', person.address_line1 is not null,
      'kyc_docs_uploaded', identity_papers ->> 'l2_request' is not null
    ),
    'wallet_nc', public.wallet_record(p_user_id, 'NC'),
    'wallet_money', public.wallet_record(p_user_id, 'MONEY'),
    'engagement', (
      select jsonb_build_object(
        'nc_in_paise', came, 'nc_out_paise', went, 'nc_net_paise', came - went,
        'discover_places', counts -> 'discover_posted',
        'events', counts -> 'events_created',
        'marketplace_listings', counts -> 'listings_posted',
        'rentals', counts -> 'rentals_posted',
        'city_news_posts', counts -> 'news_posted',
        'job_cards', counts -> 'jobs_posted',
        'contest_entries', counts -> 'contest_entries'
      )
      from public.person_activity(p_user_id) as counts, public.user_wallet(p_user_id) as wallet, lateral (
        select
          coalesce(sum(amount_paise) filter (where to_wallet_id = wallet), 0) as came,
          coalesce(sum(amount_paise) filter (where from_wallet_id = wallet), 0) as went
        from public.wallet_transactions where to_wallet_id = wallet or from_wallet_id = wallet
      ) as moves
    ),
    'interests', to_jsonb(array(
      select jsonb_build_object('module', module, 'category', category, 'subcategory', subcategory)
      from public.user_interests as interest where user_id = p_user_id order by public.weight_now(interest) desc limit 30
    )),
    'onboarding', (
      select jsonb_build_object(
        'views', count(*) filter (where payload ->> 'action' = 'view'),
        'submits', count(*) filter (where payload ->> 'action' = 'submit'),
        'skips', count(*) filter (where payload ->> 'action' = 'skip'),
        'completes', count(*) filter (where payload ->> 'action' = 'complete'),
        'last_step', (array_agg(payload ->> 'step' order by created_at desc, id desc))[1],
        'last_at', max(created_at)
      )
      from public.user_events where user_id = p_user_id and event_type = 'onboarding_step'
    ),
    'consents', (
      with given as (select * from public.consent_records where user_id = p_user_id),
      notice as (select notice_version from given order by id desc limit 1)
      select coalesce(jsonb_object_agg(category, new_value order by id), '{}') || jsonb_build_object(
        'notice_version', (table notice), 'accepted_at', min(changed_at) filter (where notice_version = (table notice))
      )
      from given
    ),
    'notif_prefs', (select to_jsonb(prefs) - 'user_id' from public.notification_prefs as prefs where user_id = p_user_id)
  );
end $$;

create function public.admin_user_offer_preferences(p_user_id uuid, p_limit_each integer default 10) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    with met as (
      select
        payload ->> 'offer_id' as offer_id, offer.title, offer.thumbnail_url, offer.city_id,
        count(*) filter (where event_type = 'offer_viewed') as views,
        count(*) filter (where event_type = 'offer_clicked') as clicks,
        count(*) filter (where event_type = 'offer_redeemed') as redeemed,
        count(*) filter (where event_type = 'offer_dismissed') as dismissals,
        max(event.created_at) as last_at
      from public.user_events as event
      left join public.hyperlocal_offers as offer on offer.id::text = payload ->> 'offer_id'
      where user_id = p_user_id and module = 'offers'
      group by 1, offer.id
    )
    select jsonb_build_object(
      'totals', jsonb_build_object(
        'views', coalesce(sum(views), 0), 'clicks', coalesce(sum(clicks), 0),
        'redemptions', coalesce(sum(redeemed), 0), 'dismissals', coalesce(sum(dismissals), 0)
      ),
      'last_seen', max(last_at),
      'engaged', to_jsonb(array(
        select to_jsonb(one) from met as one where one.clicks + one.redeemed > 0
        order by one.redeemed desc, one.clicks desc, one.last_at desc limit p_limit_each
      )),
      'dismissed', to_jsonb(array(
        select to_jsonb(one) from met as one where one.dismissals > 0 order by one.last_at desc limit p_limit_each
      ))
    )
    from met
  );
end $$;

create function public.admin_get_user_neighborhoods(p_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(stay) || jsonb_build_object('neighborhood_name', neighborhood.name, 'city_name', city.name)
    from (
      select 'home' as kind, home_neighborhood_id as neighborhood_id, null::timestamptz as last_visited_at
      from public.profiles where id = p_user_id
      union all
      select 'visiting', neighborhood_id, saved_at from public.visited_neighborhoods where user_id = p_user_id
    ) as stay
    join public.neighborhoods as neighborhood on neighborhood.id = stay.neighborhood_id
    join public.cities as city on city.id = neighborhood.city_id
    order by last_visited_at desc nulls first
  ));
end $$;

create function public.admin_get_user_reward_ack(p_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select jsonb_build_object(
      'ok', true, 'acknowledged', public.knows_reward_program(p_user_id),
      'acknowledged_at', max(acked_at), 'acknowledged_version', max(version),
      'current_version', public.config_get_num('reward_program_version', 1),
      'history', coalesce(
        jsonb_agg(jsonb_build_object('version', version, 'source', source, 'acked_at', acked_at) order by version), '[]'
      )
    )
    from public.reward_program_acks where user_id = p_user_id
  ) || (
    select jsonb_build_object('lifetime_cp', coalesce(sum(points), 0), 'first_contribution_at', min(created_at))
    from public.contribution_points where user_id = p_user_id
  );
end $$;

grant execute on function public.admin_user_profile, public.admin_user_offer_preferences,
  public.admin_get_user_neighborhoods, public.admin_get_user_reward_ack
  to authenticated;
