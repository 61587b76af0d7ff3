-- What the console may write into the jobs' forms, bridges and rating questions.

alter table public.app_form_schemas add constraint form_documents_are_objects
  check (jsonb_typeof(schema_json) = 'object' and jsonb_typeof(ui_json) = 'object');

-- Makes one version the live one of its form. Runs with the owner's rights; the table's trigger audits it.
create function public.admin_publish_form_schema(
  p_id uuid, p_schema_json jsonb, p_ui_json jsonb, p_seen_at timestamptz default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  form public.app_form_schemas;
begin
  perform public.require_admin();
  select * into form from public.app_form_schemas where id = p_id;
  if not found then perform public.refuse('form_not_found', 'There is no such form.', 404); end if;
  if jsonb_typeof(p_schema_json) is distinct from 'object' or jsonb_typeof(p_ui_json) is distinct from 'object' then
    perform public.refuse('form_not_an_object', 'Both documents must be JSON objects.');
  end if;

  -- Of two publishes at once the second waits here, and then archives the first.
  perform from public.app_form_schemas where (module, category_id) = (form.module, form.category_id)
  order by id for no key update;
  perform public.refuse(
    'form_changed', 'Somebody has changed this form meanwhile. Copy your text, and open it again.', 409
  ) from public.app_form_schemas where id = p_id and updated_at <> p_seen_at;
  update public.app_form_schemas set status = 'archived'
  where status = 'live' and id <> p_id
    and (module, category_id, side, role) is not distinct from (form.module, form.category_id, form.side, form.role);
  update public.app_form_schemas set schema_json = p_schema_json, ui_json = p_ui_json, status = 'live', updated_at = now()
  where id = p_id;
  return jsonb_build_object('ok', true);
end $$;
grant execute on function public.admin_publish_form_schema to authenticated;

alter table public.app_module_bridge_rules add constraint bridge_names_are_not_blank
  check (source_kind ~ '\S' and target_role ~ '\S');

-- Two to six questions, each with a key of its own and an English label, whose weights add up to 100. A weight may be
-- a text of digits; a missing one is 0.
create function public.are_rating_parameters(p_parameters jsonb) returns boolean language sql immutable set search_path = ''
return case when jsonb_typeof(p_parameters) = 'array' then (
  select coalesce(
    count(*) between 2 and 6 and count(distinct item ->> 'key') = count(*) and count(weight) = count(*) and sum(weight) = 100
      and bool_and(coalesce(item ->> 'key' ~ '\S' and item ->> 'label_en' ~ '\S', false)),
    false
  )
  from jsonb_array_elements(p_parameters) as item,
    lateral (select substring(coalesce(item ->> 'weight', '0') from '^[0-9]+(?:\.[0-9]+)?$')::numeric as weight) as read
) else false end;
grant execute on function public.are_rating_parameters to authenticated;
alter table public.app_rating_schemas add constraint rating_parameters_are_sound
  check (public.are_rating_parameters(parameters));
