-- Reports and corrections of places, for the city's moderators and for admins. The procedures run with the owner's
-- rights, as places are closed.

-- Whether the caller has posted a place or has a report of it waiting.
create function public.has_stake_in_place(p_place public.places) returns boolean language sql stable set search_path = ''
return coalesce(p_place.pioneer_id = auth.uid(), false) or exists (
  select from public.item_reports
  where module = 'discover' and kind = 'item' and item_id = p_place.id and status = 'pending' and reporter_id = auth.uid()
);

-- Of the waiting ones it lists those that the caller can decide, also of places that the number of reports has removed.
create function public.admin_discover_list_reports(
  p_city_id text default null, p_status text default 'pending', p_limit integer default 20, p_offset integer default 0
) returns table (
  report_id uuid, place_id uuid, place_name text, city_id text, reporter_id uuid, reason text, details text, status text,
  created_at timestamptz
) language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_moderator(coalesce(p_city_id, public.moderated_city()));
  return query
    select
      report.id, place.id, place.place_name, place.city_id, report.reporter_id, report.reason, report.details,
      report.status, report.created_at
    from public.item_reports as report join public.places as place on place.id = report.item_id
    where report.module = 'discover' and report.kind = 'item' and report.status = coalesce(p_status, report.status)
      and place.city_id = coalesce(p_city_id, place.city_id)
      and ((select public.is_admin()) or place.city_id = (select public.moderated_city()))
      and report.person_id is distinct from auth.uid()
      and (
        report.status <> 'pending'
        or public.is_standing(place) and not public.has_stake_in_place(place)
      )
    order by report.created_at, report.id
    limit least(p_limit, 1000) offset p_offset;
end $$;

-- 'dismiss' and 'confirm' decide the one report; 'remove' takes the place down and confirms all of them.
create function public.admin_discover_resolve_report(p_report_id uuid, p_resolution text, p_note text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  place public.places;
  report public.item_reports;
begin
  perform public.require_staff();
  select * into place from public.places
  where id = (select item_id from public.item_reports where id = p_report_id and module = 'discover' and kind = 'item')
  for update;
  perform public.require_moderator(place.city_id);
  select * into report from public.item_reports where id = p_report_id;
  perform public.refuse(case
    when p_resolution in ('dismiss', 'confirm', 'remove') is not true then 'invalid_resolution'
    when place.id is null then 'place_not_found'
    when report.status <> 'pending' then 'report_decided'
  end);
  perform public.refuse_own_matter(public.has_stake_in_place(place));

  if p_resolution = 'remove' then
    -- What many accuse isn't made blameless by a friend who has reported it as closed.
    perform public.refuse(case
      when not public.take_down_place(place.id, p_note, case when not place.is_auto_removed then report.reason end)
        then 'place_not_live'
    end);
  else
    perform public.reports_settle(
      'discover', place.id, case p_resolution when 'confirm' then 'confirmed' else 'dismissed' end, p_note,
      p_report_id => report.id
    );
    if p_resolution = 'confirm' then
      perform public.change_standing(
        report.reporter_id, 'report_confirmed', 2, p_module => 'discover', p_item_id => place.id,
        p_key => 'report_confirmed:' || place.id
      );
      perform public.reward_reporters('discover', place.id, place.city_id, array[report.reporter_id]);
    elsif public.is_accusation(report.reason) then -- the rest has often just been put right
      perform public.change_standing(
        report.reporter_id, 'report_dismissed', -2, p_module => 'discover', p_item_id => place.id,
        p_key => 'report_dismissed:' || report.id
      );
    end if;
    perform public.audit('discover', p_resolution || '_report', report.id::text, report.reporter_id, p_note);
    -- Removed by the number of accusations alone, and all of them were wrong.
    perform public.keep_place(place) where place.is_auto_removed and not exists (
      select from public.item_reports
      where module = 'discover' and kind = 'item' and item_id = place.id and public.is_accusation(reason)
        and (status = 'pending' or status <> 'dismissed' and decided_at >= place.ended_at)
    );
  end if;
  perform public.log_moderator_decision('reports', report.id::text, p_resolution, place.city_id);
  return jsonb_build_object('ok', true, 'place_removed', p_resolution = 'remove');
exception when sqlstate 'PT400' then return public.refusal(sqlerrm); -- who has no right to be here gets an error
end $$;

create function public.admin_discover_list_corrections(
  p_city_id text default null, p_status text default 'pending', p_limit integer default 20, p_offset integer default 0,
  p_id uuid default null
) returns table (
  correction_id uuid, place_id uuid, place_name text, corrector_id uuid, correction_type text, correction_note text,
  updated_fields jsonb, new_photos text[], new_videos text[], status text, created_at timestamptz
) language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_moderator(coalesce(p_city_id, public.moderated_city()));
  return query
    select
      fix.id, place.id, place.place_name, fix.corrector_id, fix.correction_type, fix.correction_note,
      public.correction_for_staff(fix), fix.new_photos, fix.new_videos, fix.status, fix.created_at
    from public.discover_corrections as fix join public.places as place on place.id = fix.place_id
    where fix.status = coalesce(p_status, fix.status) and fix.city_id = coalesce(p_city_id, fix.city_id)
      and (p_id is null or fix.id = p_id)
      and ((select public.is_admin()) or fix.city_id = (select public.moderated_city()))
      and (fix.status <> 'pending' or auth.uid() not in (fix.corrector_id, coalesce(place.pioneer_id, fix.corrector_id)))
    order by fix.created_at, fix.id
    limit least(p_limit, 1000) offset p_offset;
end $$;

grant execute on function
  public.admin_discover_list_reports, public.admin_discover_resolve_report, public.admin_discover_list_corrections
to authenticated;
