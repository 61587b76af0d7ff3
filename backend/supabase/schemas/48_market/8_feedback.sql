-- Public questions under a listing, each with up to five replies.
create table public.marketplace_comments (
  id uuid primary key default gen_random_uuid(),
  listing_id uuid not null references public.market_listings on delete cascade,
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  user_name text not null default 'User' check (length(user_name) <= 120),
  text text not null check (length(trim(text)) between 1 and 1000),
  parent_id uuid references public.marketplace_comments on delete cascade,
  write_key text default public.write_key(),
  unique (user_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.marketplace_comments (listing_id, created_at);
create index on public.marketplace_comments (user_id);
create index on public.marketplace_comments (parent_id);
alter table public.marketplace_comments enable row level security;
grant select on public.marketplace_comments to authenticated;
-- Guests learn a name from the profile, where that is public.
grant select (id, listing_id, user_id, text, parent_id, created_at) on public.marketplace_comments to anon;
grant insert (listing_id, user_id, user_name, text, parent_id) on public.marketplace_comments to authenticated;
create policy "Whoever sees a listing sees its questions" on public.marketplace_comments for select
  using (exists (select from public.marketplace_listings where id = listing_id));
create policy "People comment in their own name on what is live" on public.marketplace_comments for insert to authenticated
  with check (
    user_id = (select auth.uid()) and (select public.may_act(0, 'market'))
    and exists (select from public.marketplace_listings where id = listing_id and is_active)
  );

-- A comment bears the profile's name, whatever was sent, and reaches nobody over a block. Runs with the owner's rights, to
-- lock the question.
create function public.market_take_comment() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  new.user_name := coalesce((select nullif(trim(full_name), '') from public.profiles where id = new.user_id), 'User');
  if new.parent_id is not null then
    perform public.refuse('person_unreachable', 'This person can''t be reached.', 403)
    from public.marketplace_comments where id = new.parent_id and public.blocked_between(new.user_id, user_id);
    perform from public.marketplace_comments
    where id = new.parent_id and listing_id = new.listing_id and parent_id is null for no key update;
    perform public.refuse(case
      when not found then 'question_not_found'
      when (select count(*) from public.marketplace_comments where parent_id = new.parent_id) >= 5 then 'question_replies_full'
    end);
  end if;
  return new;
end $$;
select public.keeps_words('public.marketplace_comments', 'text');
select public.keeps_comments('public.marketplace_comments', 'user_id', 50);
create trigger market_take_comment before insert on public.marketplace_comments
  for each row execute function public.market_take_comment();

-- Runs with the owner's rights, to tell people.
create function public.market_tell_of_comment() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.tell_of_comment(
    seller_id, array(select user_id from public.marketplace_comments where id = new.parent_id), 'marketplace', title,
    '/marketplace/' || id
  )
  from public.market_listings where id = new.listing_id;
  return null;
end $$;
create trigger market_tell_of_comment after insert on public.marketplace_comments
  for each row execute function public.market_tell_of_comment();

create function public.marketplace_add_comment(p_listing_id uuid, p_text text, p_parent_id uuid default null) returns uuid
language plpgsql security definer set search_path = '' as $$
declare
  comment_id uuid;
begin
  perform public.require_actor(0, 'market');
  insert into public.marketplace_comments (listing_id, text, parent_id)
  select id, trim(p_text), p_parent_id from public.marketplace_listings where id = p_listing_id and is_active
  on conflict (user_id, write_key) do nothing returning id into comment_id;
  if not found then
    select id into comment_id from public.marketplace_comments where user_id = auth.uid() and write_key = public.write_key();
  end if;
  perform public.refuse(case when comment_id is null then 'listing_not_live' end);
  return comment_id;
end $$;

-- Runs with the owner's rights, to count the report on the listing.
create function public.marketplace_report_listing(p_listing_id uuid, p_reason text, p_description text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  listing public.market_listings;
  filed jsonb;
begin
  select * into listing from public.market_listings where id = p_listing_id and went_live_at is not null for no key update;
  perform public.refuse(case when not found then 'listing_not_live' end);
  filed := public.report_item('market', listing.id, listing.seller_id, listing.city_id, p_reason, p_description);
  update public.market_listings set report_count = public.pending_reports('market', id) where id = listing.id;
  return filed;
end $$;

-- What the two parties of a completed deal say of each other, from 1 to 10.
create table public.marketplace_ratings (
  id uuid primary key default gen_random_uuid(),
  offer_id uuid not null references public.marketplace_offers on delete cascade,
  listing_id uuid not null references public.market_listings on delete cascade,
  rater_id uuid references public.profiles on delete set null,
  rated_user_id uuid references public.profiles on delete set null,
  overall smallint not null check (overall between 1 and 10),
  communication smallint check (communication between 1 and 10),
  accuracy smallint check (accuracy between 1 and 10),
  punctuality smallint check (punctuality between 1 and 10),
  comment text check (length(comment) <= 1000),
  write_key text default public.write_key(),
  unique (rater_id, write_key),
  created_at timestamptz not null default now(),
  unique (offer_id, rater_id)
);
create index on public.marketplace_ratings (listing_id);
create index on public.marketplace_ratings (rated_user_id);

-- What the buyer says of the thing itself.
create table public.marketplace_product_ratings (
  id uuid primary key default gen_random_uuid(),
  rater_id uuid default auth.uid() references public.profiles on delete set null,
  -- Before the rule of one rating an offer, which would take a repeat for a second rating.
  write_key text default public.write_key(),
  unique (rater_id, write_key),
  offer_id uuid not null unique references public.marketplace_offers on delete cascade,
  listing_id uuid not null references public.market_listings on delete cascade,
  condition_score smallint check (condition_score between 1 and 10),
  accuracy_score smallint check (accuracy_score between 1 and 10),
  value_score smallint check (value_score between 1 and 10),
  cleanliness_score smallint check (cleanliness_score between 1 and 10),
  avg_score numeric(4, 2) not null generated always as (
    (coalesce(condition_score, 0) + coalesce(accuracy_score, 0) + coalesce(value_score, 0) + coalesce(cleanliness_score, 0))
    / nullif(num_nonnulls(condition_score, accuracy_score, value_score, cleanliness_score), 0)::numeric
  ) stored,
  comment text check (length(comment) <= 1000),
  created_at timestamptz not null default now()
);
create index on public.marketplace_product_ratings (listing_id);

alter table public.marketplace_ratings enable row level security;
select public.keeps_words('public.marketplace_ratings', 'comment');
alter table public.marketplace_product_ratings enable row level security;
select public.keeps_words('public.marketplace_product_ratings', 'comment');
grant select on public.marketplace_ratings, public.marketplace_product_ratings to authenticated;
grant insert (offer_id, listing_id, rater_id, condition_score, accuracy_score, value_score, cleanliness_score, comment)
  on public.marketplace_product_ratings to authenticated;
-- What somebody has written is for the two of the deal. Without words the scores are for everybody.
create policy "People read the ratings of deals, with words only their own" on public.marketplace_ratings
  for select to authenticated using (coalesce(comment, '') = '' or (select auth.uid()) in (rater_id, rated_user_id));
create policy "People read the ratings of items, with words only their own" on public.marketplace_product_ratings
  for select to authenticated using (
    coalesce(comment, '') = '' or rater_id = (select auth.uid())
    or exists (select from public.marketplace_offers where id = offer_id and seller_id = (select auth.uid()))
  );
create policy "The buyer of a completed deal rates the item" on public.marketplace_product_ratings
  for insert to authenticated
  with check (rater_id = (select auth.uid()) and (select public.may_act(0, 'market', p_on_hold_too => true)) and exists (
    select from public.marketplace_offers as offer
    where offer.id = offer_id and offer.listing_id = marketplace_product_ratings.listing_id
      and offer.buyer_id = rater_id and offer.status = 'completed'
  ));

-- A deal counts once for its listing: by the item's rating, or else by the buyer's rating of the seller. Who has bought
-- often is one opinion all the same, here and wherever ratings are averaged. Runs with the owner's rights, as nobody else
-- writes listings.
create function public.market_average_ratings() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform from public.market_listings where id = new.listing_id for no key update;
  update public.market_listings set (rating_avg, rating_count) = (
    select coalesce(avg(score), 0), coalesce(sum(total), 0)
    from (
      select
        avg(coalesce(item.avg_score, person.overall)) as score, count(coalesce(item.avg_score, person.overall)) as total
      from public.marketplace_offers as offer
      left join public.marketplace_product_ratings as item on item.offer_id = offer.id
      left join public.marketplace_ratings as person on person.offer_id = offer.id and rated_user_id = offer.seller_id
      where offer.listing_id = new.listing_id group by buyer_id
    ) as by_buyer
  )
  where id = new.listing_id;
  return null;
end $$;
create trigger market_average_ratings after insert on public.marketplace_ratings
  for each row execute function public.market_average_ratings();
create trigger market_average_ratings after insert on public.marketplace_product_ratings
  for each row execute function public.market_average_ratings();

-- What somebody writes beside the stars is for the other side alone. Runs with the owner's rights, to tell them.
create function public.market_tell_opinion() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.market_tell(
    offer, case new.rater_id when buyer_id then seller_id else buyer_id end,
    'marketplace_rated', 'What they say about this deal', 'इस सौदे के बारे में उनकी राय', new.comment
  )
  from public.marketplace_offers as offer where id = new.offer_id and not public.blocked_between(buyer_id, seller_id);
  return null;
end $$;
create trigger market_tell_opinion after insert on public.marketplace_ratings
  for each row when (new.comment <> '') execute function public.market_tell_opinion();
create trigger market_tell_opinion after insert on public.marketplace_product_ratings
  for each row when (new.comment <> '') execute function public.market_tell_opinion();

create function public.marketplace_rate_user(
  p_offer_id uuid, p_overall_score integer, p_communication_score integer default null,
  p_accuracy_score integer default null, p_punctuality_score integer default null, p_comment text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  offer constant public.marketplace_offers := public.market_require_party(p_offer_id);
begin
  if exists (select from public.marketplace_ratings where rater_id = auth.uid() and write_key = public.write_key()) then
    return '{"ok": true}'::jsonb;
  end if;
  perform public.refuse(case
    when offer.status <> 'completed' or public.market_partner(offer) is null then 'offer_moved_on'
    when exists (select from public.marketplace_ratings where offer_id = offer.id and rater_id = auth.uid())
      then 'deal_already_rated'
  end);
  insert into public.marketplace_ratings (
    offer_id, listing_id, rater_id, rated_user_id, overall, communication, accuracy, punctuality, comment
  )
  values (
    offer.id, offer.listing_id, auth.uid(), public.market_partner(offer), p_overall_score, p_communication_score,
    case when offer.buyer_id = auth.uid() then p_accuracy_score end, p_punctuality_score, p_comment
  );
  return '{"ok": true}'::jsonb;
end $$;
grant execute on function public.marketplace_add_comment, public.marketplace_report_listing, public.marketplace_rate_user
to authenticated;

create function public.market_rating_share(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object('avg_5', round(avg(overall) / 2, 2), 'count', sum(total), 'axes', jsonb_build_object(
    'communication', round(avg(communication) / 2, 2), 'accuracy', round(avg(accuracy) / 2, 2),
    'punctuality', round(avg(punctuality) / 2, 2)
  ))
  from (
    select
      count(*) as total, avg(overall) as overall, avg(communication) as communication, avg(accuracy) as accuracy,
      avg(punctuality) as punctuality
    from public.marketplace_ratings where rated_user_id = p_user_id group by rater_id
  ) as by_rater
);
insert into public.rating_sources values ('marketplace', 'market_rating_share');

create function public.market_activity_counts(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return jsonb_build_object(
  'marketplace_listed', (select count(*) from public.market_listings where seller_id = p_user_id),
  'marketplace_sold', (select count(*) from public.marketplace_offers where seller_id = p_user_id and completed_at is not null)
);
insert into public.activity_sources values ('market_activity_counts');
