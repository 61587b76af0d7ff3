-- Tags that people gave to what they posted. Each person counts once for each, so that nobody makes one popular alone.
create table public.content_tags (
  module public.item_module not null,
  tag text not null check (length(tag) between 2 and 40),
  tag_key text not null generated always as (lower(tag)) stored,
  city_id text references public.cities,
  category_id text check (length(category_id) <= 100),
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  primary key (module, tag_key, user_id)
);
create index on public.content_tags (city_id);
create index on public.content_tags (user_id);
alter table public.content_tags enable row level security;

-- Runs with the owner's rights, as the only way in.
create function public.record_content_tags(
  p_module text, p_tags text[], p_city_id text default null, p_category_id text default null
) returns void language sql security definer set search_path = ''
begin atomic
  select public.require_actor();
  insert into public.content_tags (module, tag, city_id, category_id)
  select (select module from public.modules where module_key = p_module), tag, p_city_id, p_category_id
  from unnest(p_tags) as typed, lateral (
    select left(regexp_replace(trim(typed), '[[:space:]]+', ' ', 'g'), 40) as tag
  ) as tidy
  where length(tag) >= 2 and not public.has_contact(tag)
  limit 12
  on conflict do nothing;
end;

-- Runs with the owner's rights, to count everybody's. What is used for the same things in the same city comes first. A tag
-- that fewer than three people use is not suggested: others' forms are no place for one person's words.
create function public.suggest_content_tags(
  p_module text, p_query text default '', p_city_id text default null, p_category_id text default null,
  p_limit integer default 8, p_exclude text[] default '{}'
) returns table (tag text) language sql stable security definer set search_path = ''
begin atomic
  select min(tag)
  from public.content_tags join public.modules using (module)
  where module_key = p_module and strpos(tag_key, lower(trim(coalesce(p_query, '')))) > 0
    and tag_key <> all (array(select lower(trim(excluded)) from unnest(p_exclude) as excluded))
  group by tag_key having count(*) >= 3
  order by
    count(*) filter (where city_id = p_city_id and category_id = p_category_id) desc, count(*) desc, tag_key
  limit least(p_limit, 20);
end;
grant execute on function public.record_content_tags, public.suggest_content_tags to authenticated;
