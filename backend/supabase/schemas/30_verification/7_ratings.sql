-- The modules in which people rate each other. Each enters, in its own file, a function of one person's id that answers
-- {"avg_5": 4.5, "count": 12, "axes": {"punctuality": 4.2}} on the scale to 5:
--
--   insert into public.rating_sources values ('rentals', 'rental_rating_share');
create table public.rating_sources (
  module text primary key references public.modules (config_name),
  function_name text not null check (to_regprocedure(format('public.%I(uuid)', function_name)) is not null)
);
alter table public.rating_sources enable row level security;

-- Runs with the owner's rights: single ratings may be private, their averages are not.
create function public.get_user_rating_summary(p_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  unrated constant jsonb := '{"avg_5": 0, "count": 0, "axes": {}}'::jsonb;
  modules jsonb := '{}'::jsonb;
  source public.rating_sources;
  share jsonb;
begin
  for source in select * from public.rating_sources loop
    execute format('select public.%I($1)', source.function_name) into share using p_user_id;
    modules := modules || jsonb_build_object(source.module, unrated || coalesce(jsonb_strip_nulls(share), '{}'));
  end loop;
  return (
    select jsonb_build_object(
      'overall_5', round(sum(avg_5 * count) / nullif(sum(count), 0), 2), 'total_count', coalesce(sum(count), 0),
      'modules', modules
    )
    from jsonb_each(modules), jsonb_to_record(value) as rated (avg_5 numeric, count integer)
  );
end $$;
grant execute on function public.get_user_rating_summary to anon, authenticated;
