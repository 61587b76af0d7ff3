-- What ends by a change of its row tells those who wait for it here, whichever road led there. These run with the owner's
-- rights, to tell people. What ends step by step (offers, requests, dates) tells them in its procedure.

-- An applicant's list shows how the post stands.
create function public.tell_applicants() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.tell_waiting(
    'jobs', new.id, 'job_ended', said.title, said.title_hi, said.words, said.words_hi, p_link => '/jobs/my-applications'
  )
  from (values
    (
      'filled', 'This job is closed', 'the employer takes nobody else. Look at other jobs.',
      'यह काम अब बंद है', 'अब किसी और को नहीं रखा जाएगा। दूसरे काम देखें।'
    ),
    (
      'expired', 'This job post has run out', 'you can still write to the employer, or look at other jobs.',
      'इस काम की पोस्ट का समय पूरा हुआ', 'काम देने वाले को अब भी लिख सकते हैं, या दूसरे काम देखें।'
    ),
    (
      'removed', 'This job post was removed', 'look at other jobs.',
      'इस काम की पोस्ट हटा दी गई', 'दूसरे काम देखें।'
    )
  ) as said (status, title, words, title_hi, words_hi)
  where said.status = new.status
    -- Of an employer who is gone they have heard below.
    and exists (select from public.profiles where id = new.employer_id and not is_banned and not is_deleted);
  return null;
end $$;
create trigger tell_applicants after update of status on public.job_cards_v2
  for each row when (old.status = 'active' and new.status <> 'active') execute function public.tell_applicants();

-- Whoever has paid still reads its page, and how to reach the organiser. The others' notice leads to the list.
create function public.tell_event_guests() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  readers constant uuid[] := array(
    select user_id from public.item_unlocks
    where module = 'events' and kind = 'item' and item_id = new.id and is_active and expires_at > now() and not new.is_pulled
  );
  others constant uuid[] := array(
    select person_id from public.item_awaiters where module = 'events' and item_id = new.id and person_id <> all (readers)
  );
begin
  perform public.tell_waiting(
    'events', new.id, 'event_off', 'This event was removed', 'यह इवेंट हटा दिया गया',
    'ask the organiser before you go there.', 'वहाँ जाने से पहले आयोजक से पूछ लें।',
    p_except => array_remove(told.except_for || new.pioneer_id, null), p_link => told.link
  )
  from (values (others, null), (readers, '/events')) as told (except_for, link);
  return null;
end $$;
create trigger tell_event_guests after update of status on public.city_events
  for each row when (old.status = 'live' and new.status = 'removed') execute function public.tell_event_guests();

-- By staff alone: who rents it already goes on.
create function public.tell_rental_asked() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.tell_waiting(
    'rentals', new.id, 'rental_gone', 'This listing was removed', 'यह लिस्टिंग हटा दी गई',
    'look for another one.', 'कोई और देखें।', p_link => '/rentals'
  );
  return null;
end $$;
create trigger tell_rental_asked after update of taken_down_at on public.rental_items
  for each row when (new.taken_down_at is not null and old.taken_down_at is null) execute function public.tell_rental_asked();

-- However it was sold: most things go by a call and cash, and the seller only takes them off the list. Whose offer was open has
-- heard of it with the answer to that, and whoever has agreed with the seller goes on. Of a seller who is gone they have heard
-- below.
create function public.tell_of_sales() returns integer language plpgsql set search_path = '' as $$
declare
  listing public.market_listings;
  ended integer := 0;
begin
  for listing in
    select * from public.market_listings where gone_notice_at <= now()
    order by gone_notice_at limit 100 for no key update skip locked
  loop
    update public.market_listings set gone_notice_at = null where id = listing.id;
    perform public.tell_waiting(
      'market', listing.id, 'listing_sold', 'No longer for sale', 'अब बिकाऊ नहीं',
      p_except => array(
        select buyer_id from public.marketplace_offers
        where listing_id = listing.id and buyer_id is not null
          and (status not in ('declined', 'cancelled', 'expired', 'admin_cancelled') or ended_at >= listing.ended_at)
      ),
      p_key => concat_ws(':', 'off_sale', listing.id, public.india_day())
    )
    from public.profiles where id = listing.seller_id and not is_banned and not is_deleted;
    ended := ended + 1;
  end loop;
  return ended;
end $$;
insert into public.timed_jobs (name, every) values ('tell_of_sales', '1 minute');

-- What two people have with each other and isn't over: somebody has asked and waits, or both have agreed.
create view public.open_dealings with (security_invoker) as
select module, deal_id, true as is_agreed, person_a, person_b from public.running_deals
union all
select 'rentals', id, false, renter_id, owner_id from public.rental_requests where status = 'pending'
union all
select 'market', id, false, buyer_id, seller_id from public.marketplace_offers where status = 'pending'
union all
select 'jobs', id, false, applicant_id, employer_id
from public.job_applications_v2 where status in ('pending', 'viewed', 'shortlisted')
union all
select 'jobs', deal.id, false, employer_id, worker_id
from public.hire_deals as deal join public.hire_conversations as talk on talk.id = conversation_id
where deal.status in ('proposed', 'countered');

-- Who is banned or deleted answers nobody any more, and offers nothing. Each of the others hears of it once, and what to do
-- now. What they have added about the city stays.
create function public.tell_of_absence() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  gone constant text := coalesce(nullif(trim(old.full_name), ''), nullif(trim(old.first_name), ''));
  other record;
begin
  if tg_op = 'UPDATE' then
    perform public.hide_posts(old.id, 'absence', p_own_only => true);
    -- An anonymous thought stays: if it vanished now, that would name its author.
    update public.social_posts set status = 'hidden' where author_id = old.id and not is_anonymous and status = 'active';
    perform public.tell_waiting(
      'events', id, 'event_off', 'This event may not take place', 'हो सकता है कि यह इवेंट न हो',
      'its organiser''s account is closed.', 'आयोजक का खाता बंद है।', p_except => array[old.id], p_link => '/events'
    )
    from public.city_events
    where pioneer_id = old.id and poster_type = 'owner' and status = 'live' and last_occurrence_end > now();
  end if;
  for other in
    select distinct on (person_id) *
    from (
      select case old.id when person_a then person_b else person_a end as person_id, module, is_agreed, deal_id
      from public.open_dealings where old.id in (person_a, person_b)
      union all
      -- Who has only paid for a seller's number, or written.
      select person_id, 'market', false, listing.id
      from public.market_listings as listing
      cross join lateral (
        select person_id from public.item_awaiters where module = 'market' and item_id = listing.id
        offset 0 -- or the whole country's messages are read for one seller
      ) as awaiting
      where seller_id = old.id and (status in ('active', 'paused') or gone_notice_at is not null)
    ) as dealing
    where person_id is not null
    order by person_id, is_agreed desc
  loop
    perform public.notify(
      other.person_id, report_name, 'partner_gone',
      coalesce(gone, 'The other side') || ' can''t answer any more',
      'This account is closed. ' || case
        when other.is_agreed then 'If money or things are still open between you, report the problem in the chat.'
        else 'Look for somebody else.'
      end,
      coalesce(gone, 'सामने वाले') || ' से अब जवाब नहीं आएगा',
      'यह खाता बंद है। ' || case
        when other.is_agreed then 'पैसे या सामान का हिसाब बाकी हो, तो चैट में समस्या बताएँ।'
        else 'अब किसी और से बात करें।'
      end,
      jsonb_build_object('deep_link', case
        when not other.is_agreed then '/' || report_name
        when other.module = 'rentals' then '/chat/rental/' || other.deal_id
        when other.module = 'market' then '/chat/marketplace/' || other.deal_id
        else '/chat/hire/' || (select conversation_id from public.job_engagements where id = other.deal_id)
      end), old.id::text, p_awaited => true
    )
    from public.modules where module = other.module;
  end loop;
  return old;
end $$;
create trigger tell_of_absence after update of is_banned, is_deleted on public.profiles
  for each row when ((new.is_banned or new.is_deleted) and not (old.is_banned or old.is_deleted))
  execute function public.tell_of_absence();
-- Before its requests go with it: triggers run in the order of their names.
create trigger a_tell_of_absence before delete on public.profiles
  for each row when (not (old.is_banned or old.is_deleted)) execute function public.tell_of_absence();

-- Who is let back in has their posts again. Whoever has heard of the absence hears of its end.
create function public.end_absence() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  gone_since constant timestamptz :=
    (select min(since) from public.hidden_posters where user_id = new.id and reason = 'absence');
  name constant text := coalesce(nullif(trim(new.full_name), ''), nullif(trim(new.first_name), ''));
begin
  perform public.show_posts(new.id, 'absence');
  update public.social_posts set status = 'active' where author_id = new.id and status = 'hidden';
  perform public.notify(
    user_id, category, 'partner_back', coalesce(name, 'The other side') || ' can answer again', 'This account is open again.',
    coalesce(name, 'सामने वाले') || ' से फिर बात हो सकती है', 'यह खाता फिर से चालू है।', action_data, group_key, p_awaited => true
  )
  from public.notifications
  where category <> 'chat' and group_key = new.id::text and created_at >= gone_since and not public.has_blocked(user_id, new.id);
  return null;
end $$;
create trigger end_absence after update of is_banned, is_deleted on public.profiles
  for each row when ((old.is_banned or old.is_deleted) and not (new.is_banned or new.is_deleted))
  execute function public.end_absence();

-- Tells owners and employers once, on the day before, that a rental's paid time or a job post ends, and organisers that a
-- class or a daily prayer has no further dates. All can be renewed then.
-- A hundred at a time, as phones hear of nothing else until a batch is through.
create function public.tell_endings() returns integer language sql set search_path = ''
return (
  select count(public.notify(
    owner_id, category, type, title || ' ends tomorrow',
    case
      when taken_until = 'infinity' then 'It is marked as taken. Free again? Say so first, or nobody can ask for it.'
      when taken_until > day then 'It is let until ' || to_char(taken_until, 'DD/MM/YYYY') || '. You can also renew it then.'
      when category = 'events' then 'Does it go on? Add its next dates now, and nobody misses it.'
      else 'Renew it now, and nobody misses it.'
    end,
    'पोस्ट कल बंद होगी: ' || title,
    case
      when taken_until = 'infinity' then 'यह किराये पर गई हुई दिखती है। खाली हो गई? पहले यह बताएँ, वरना कोई माँग नहीं सकेगा।'
      when taken_until > day then 'यह ' || to_char(taken_until, 'DD/MM/YYYY') || ' तक किराये पर है। चाहें तो तभी रिन्यू करें।'
      when category = 'events' then 'आगे भी होगा? अगली तारीखें अभी जोड़ें, ताकि लोगों को दिखता रहे।'
      else 'अभी रिन्यू करें, ताकि लोगों को दिखती रहे।'
    end,
    action, p_key => 'ends:' || id || ':' || day
  ))
  from (
    select ending.*
    from (
      select
        id, owner_id, 'rentals' as category, 'rental_ending' as type, title, active_until as day,
        '{"screen": "Listings", "module": "RENTALS"}'::jsonb as action,
        -- 'infinity' with no day in sight on which it comes back.
        (
          select coalesce(expected_free_on, 'infinity') from public.rental_listings as listing
          where listing.id = item.id and not is_available_now
        ) as taken_until
      from public.rental_items as item
      where active_until = public.india_day() + 1
        and (select is_live from public.rental_listings as listing where listing.id = item.id)
      union all
      select id, employer_id, 'jobs', 'job_ending', title, public.india_day(expires_at), public.job_link('/jobs/' || id), null
      from public.job_cards_v2
      where status = 'active' and not is_pulled and expires_at > now() and hired_count < openings
        and expires_at < public.india_day_start(now() + interval '2 days')
      union all
      -- A fair just ends, be it one of ten days.
      select
        id, pioneer_id, 'events', 'event_ending', title, public.india_day(last_occurrence_end),
        jsonb_build_object('deep_link', '/events/' || id), null
      from public.city_events
      where status = 'live' and not is_pulled and occurrence_count > 2
        and last_occurrence_end > event_date + interval '14 days'
        and public.india_day(last_occurrence_end) = public.india_day() + 1
    ) as ending
    -- Whom `notify` leaves out would come back in each batch.
    join public.profiles as owner on owner.id = owner_id and not owner.is_deleted
    where not exists (
      select from public.notifications where user_id = owner_id and repeat_key = 'ends:' || ending.id || ':' || day
    )
    limit 100
  ) as untold
);
insert into public.timed_jobs (name, every) values ('tell_endings', '1 hour');
