-- Ends a listing in whose place its owner's own has been approved. Who had saved it, answered, commented or paid has all that
-- with the new one. Its finder was right, and has the points, also if the city was still voting: staff decide on an owner's
-- listing. Does nothing where the old one has ended before.
create function public.replace_item(p_module public.item_module, p_old_id uuid, p_new_id uuid) returns void
language plpgsql set search_path = '' as $$
declare
  replaced public.module_entries;
  finder_id uuid;
begin
  -- Who is paying for the old one's contact holds its row. So what they buy is there below, and moves with the rest.
  case p_module
    when 'discover' then
      select case poster_type when 'general' then pioneer_id end into finder_id
      from public.places where id = p_old_id for update;
    else
      select case poster_type when 'scout' then pioneer_id end into finder_id
      from public.city_events where id = p_old_id for update;
  end case;
  select * into replaced from public.module_entries where module = p_module and id = p_old_id and is_current;
  if not found then return; end if;
  perform public.review_settle(
    p_module, p_old_id, replaced.city_id, true, p_decided_by => auth.uid(), p_finder_id => nullif(finder_id, owner.poster_id)
  )
  from public.module_entries as owner where module = p_module and id = p_new_id;
  insert into public.item_saves (user_id, module, item_id, created_at)
  select user_id, module, p_new_id, created_at from public.item_saves where module = p_module and item_id = p_old_id
  on conflict do nothing;
  delete from public.item_saves where module = p_module and item_id = p_old_id;
  update public.item_unlocks set (item_id, owner_id) = (
    select id, owner_id from public.module_entries where module = p_module and id = p_new_id
  )
  where module = p_module and kind = 'item' and item_id = p_old_id;

  if p_module = 'discover' then
    update public.places set status = 'removed', is_flagged = false, ended_at = now(), updated_at = now() where id = p_old_id;
  else
    insert into public.event_rsvps (event_id, user_id, status, updated_at)
    select p_new_id, user_id, status, updated_at from public.event_rsvps where event_id = p_old_id
    on conflict do nothing;
    delete from public.event_rsvps where event_id = p_old_id;
    update public.event_comments set event_id = p_new_id where event_id = p_old_id;
    update public.city_events as event set (comment_count, thread_count) = (
      select count(*), count(*) filter (where parent_id is null)
      from public.event_comments where event_id = event.id and status = 'active'
    )
    where id in (p_old_id, p_new_id);
    -- After that, as whoever still waits for it would be told that it is off.
    update public.city_events set status = 'removed', is_flagged = false, ended_at = now(), updated_at = now()
    where id = p_old_id;
    perform public.tell_new_dates(p_new_id, public.coming_dates(p_old_id));
    perform public.tell_new_place(event)
    from public.city_events as event join public.city_events as old on old.id = p_old_id
    where event.id = p_new_id
      and (lower(event.venue_name), event.neighborhood_id) is distinct from (lower(old.venue_name), old.neighborhood_id);
  end if;

  perform public.notify(
    replaced.poster_id, report_name, case p_module when 'discover' then 'discover_place_approved' else 'event_approved' end,
    replaced.title || ' is now kept by its owner', 'Thank you for finding it first. What you earned with it stays yours.',
    replaced.title || ' की जानकारी अब इसके मालिक रखेंगे', 'सबसे पहले बताने के लिए धन्यवाद। इससे जो कमाया, वह आपका रहेगा।',
    jsonb_build_object('deep_link', public.item_link(p_module, p_new_id)), p_awaited => true
  )
  from public.modules
  where module = p_module and replaced.poster_id is distinct from (
    select poster_id from public.module_entries where module = p_module and id = p_new_id
  );
end $$;
