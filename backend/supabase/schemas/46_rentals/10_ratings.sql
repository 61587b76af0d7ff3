-- A repeated rating keeps the first and is no error, so that a retry can go on to the item's. Both procedures run with
-- the owner's rights: no phone writes a rating itself.
create function public.rentals_rate_person(p_request_id uuid, p_score integer, p_comment text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, p_called_off_too => true);
begin
  perform public.rental_require_step(request, 'rate');
  perform public.refuse(case when coalesce(p_score, 0) not between 1 and 10 then 'rental_rating_invalid' end);
  insert into public.rental_person_ratings (request_id, rater_id, rated_id, score, comment)
  select request.id, auth.uid(), other, p_score, public.rental_words(request, p_comment)
  from unnest(array[request.owner_id, request.renter_id]) as other where other <> auth.uid()
  on conflict do nothing;
  return jsonb_build_object('ok', true, 'recorded', found);
end $$;

-- An aspect that was left at 0 stars doesn't count.
create function public.rentals_rate_product(
  p_request_id uuid, p_condition integer default 0, p_accuracy integer default 0, p_value integer default 0,
  p_cleanliness integer default 0, p_comment text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'renter', p_called_off_too => true);
  most constant integer := greatest(p_condition, p_accuracy, p_value, p_cleanliness);
begin
  perform public.rental_require_step(request, 'rate');
  perform public.refuse(case
    when request.picked_up_at is null then 'rental_step_not_now'
    when most > 5 or least(p_condition, p_accuracy, p_value, p_cleanliness) < 0 then 'rental_rating_invalid'
  end);
  insert into public.rental_product_ratings (
    request_id, rater_id, item_id, condition_score, accuracy_score, value_score, cleanliness_score, comment
  )
  select
    request.id, auth.uid(), request.item_id, nullif(p_condition, 0), nullif(p_accuracy, 0), nullif(p_value, 0),
    nullif(p_cleanliness, 0), public.rental_words(request, p_comment)
  where most > 0
  on conflict do nothing;
  return jsonb_build_object('ok', true, 'recorded', found);
end $$;
grant execute on function public.rentals_rate_person, public.rentals_rate_product to authenticated;

-- What somebody writes beside the stars is for the other side alone.
create function public.rental_tell_opinion() returns trigger language plpgsql set search_path = '' as $$
begin
  perform public.rental_tell(
    request, 'rental_rated', 'What they say about this rental', 'इस बुकिंग के बारे में उनकी राय', new.comment
  )
  from public.rental_requests as request where id = new.request_id;
  return null;
end $$;
create trigger rental_tell_opinion after insert on public.rental_person_ratings
  for each row when (new.comment <> '') execute function public.rental_tell_opinion();
create trigger rental_tell_opinion after insert on public.rental_product_ratings
  for each row when (new.comment <> '') execute function public.rental_tell_opinion();

create function public.rental_rating_share(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object('avg_5', round(avg(score) / 2, 2), 'count', sum(total))
  from (
    select avg(score) as score, count(*) as total from public.rental_person_ratings where rated_id = p_user_id group by rater_id
  ) as by_rater
);
insert into public.rating_sources values ('rentals', 'rental_rating_share');

create function public.rental_activity_counts(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return jsonb_build_object(
  'rentals_listed', (select count(*) from public.rental_items where owner_id = p_user_id),
  'rentals_completed', public.rental_deal_count(p_user_id)
);
insert into public.activity_sources values ('rental_activity_counts');
