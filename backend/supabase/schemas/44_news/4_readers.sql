-- What a person has chosen about news.
create table public.user_settings (
  user_id uuid primary key references public.profiles on delete cascade,
  news_category_keys text[] not null default '{}'
    check (cardinality(news_category_keys) <= 50 and length(array_to_string(news_category_keys, '')) <= 3000),
  news_tags text[] not null default '{}'
    check (cardinality(news_tags) <= 80 and length(array_to_string(news_tags, '')) <= 4800),
  show_badge boolean not null default true,
  updated_at timestamptz not null default now()
);
alter table public.user_settings enable row level security;
grant select, insert, update on public.user_settings to authenticated;
create policy "People keep their own settings" on public.user_settings for all to authenticated
  using (user_id = (select auth.uid()))
  with check (user_id = (select auth.uid()) and (select public.may_act(p_on_hold_too => true)));

-- A person's place among the first 200 of their city's board, or null.
-- Runs with the owner's rights: who has no home city yet stands on the board of the city where they are, which others can't see.
create function public.get_leaderboard_position(p_user_id uuid) returns integer
language sql stable security definer set search_path = ''
return (
  select board.ordinality from public.profiles as person,
    public.city_trust_leaderboard(coalesce(person.home_city_id, person.current_city_id), 200) with ordinality as board
  where person.id = p_user_id and board.user_id = p_user_id and board.home_city_id is not null
);
grant execute on function public.get_leaderboard_position to authenticated;
