-- What people do in every module alike: they post, look after what others have posted, and pay for a contact. Each
-- module's procedures call the functions of this folder; none writes its tables, and one that needs a table of its own
-- makes a view of them. The functions are for others that run with the owner's rights, and refuse by raising.

-- Who posted what, under the key of the form that it came from. The app sends "form:wording", where each change of what
-- the person has filled in gives the form another wording.
create table public.item_posts (
  user_id uuid not null references public.profiles on delete cascade,
  module public.item_module not null,
  form_key text not null check (length(form_key) between 8 and 100),
  wording text not null default '' check (length(wording) <= 100),
  -- Empty once the item is deleted: the post still counts for the day's limit.
  item_id uuid,
  created_at timestamptz not null default now(),
  primary key (user_id, module, form_key)
);
create index on public.item_posts (user_id, module, created_at);
create index on public.item_posts (module, item_id);
alter table public.item_posts enable row level security;

-- Refuses who may not post in a module now: for want of a level, after a day's last post, or right after the one before.
create function public.require_may_post(p_module public.item_module) returns void
language plpgsql set search_path = '' as $$
declare
  prefix constant text := (select config_name from public.modules where module = p_module);
  cap constant numeric := public.config_get_num(prefix || '_daily_post_limit', 10);
  cooldown constant interval :=
    public.config_get_num(prefix || '_post_cooldown_minutes', case prefix when 'discover' then 30 else 0 end) * interval '1 minute';
  person constant public.profiles := public.require_actor(
    public.config_get_num(prefix || '_min_level_post', case p_module when 'news' then 2 else 1 end), p_module::text
  );
  used integer;
  wait_minutes integer;
begin
  if person.is_admin or person.is_moderator then return; end if;
  select
    count(*) filter (where created_at >= public.india_day_start()),
    ceil(extract(epoch from max(created_at) + cooldown - clock_timestamp()) / 60)
  into used, wait_minutes
  from public.item_posts where user_id = person.id and module = p_module;
  if used >= nullif(cap, 0) then -- 0 is no limit
    perform public.refuse(
      'daily_limit_reached', 'That''s all you can post in one day.', 429, jsonb_build_object('used', used, 'cap', cap)
    );
  elsif wait_minutes > 0 then
    perform public.refuse(
      'post_cooldown', format('You can post again in %s min.', wait_minutes), 429,
      jsonb_build_object('wait_minutes', wait_minutes)
    );
  end if;
end $$;

-- What would be refused at the end of a form: the form asks as it opens, so that nobody fills one in for nothing. Runs with
-- the owner's rights, to count the caller's posts.
create function public.may_post_now(p_module public.item_module) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  facts text;
begin
  perform public.require_may_post(p_module);
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then
  get stacked diagnostics facts = pg_exception_detail;
  return public.refusal(sqlerrm, facts);
end $$;
grant execute on function public.may_post_now to authenticated;

-- Begins a post: answers what the same form has posted already, if anything, and refuses who may not post now. Posts of
-- one person wait for each other here, so that of two taps the second finds what the first has made. Who corrects a form
-- whose first answer got lost is told what stands: nothing is posted or paid twice, and no change is dropped in silence.
create function public.post_begin(p_module public.item_module, p_form_key text) returns uuid
language plpgsql set search_path = '' as $$
declare
  posted public.item_posts;
begin
  perform pg_advisory_xact_lock(hashtextextended('post:' || auth.uid(), 0));
  select * into posted from public.item_posts
  where user_id = auth.uid() and module = p_module and form_key = split_part(p_form_key, ':', 1);
  if posted.item_id is not null then
    perform public.refuse(
      case when posted.wording <> split_part(p_form_key, ':', 2) then 'already_posted' end,
      'This was posted already, as it was first sent.', 409, jsonb_build_object('item_id', posted.item_id)
    );
    return posted.item_id;
  end if;
  perform public.require_may_post(p_module);
  return null;
end $$;

-- Ends it.
create function public.post_done(p_module public.item_module, p_form_key text, p_item_id uuid) returns void
language sql set search_path = ''
begin atomic
  insert into public.item_posts (user_id, module, form_key, wording, item_id)
  values (
    auth.uid(), p_module, coalesce(split_part(p_form_key, ':', 1), gen_random_uuid()::text),
    coalesce(split_part(p_form_key, ':', 2), ''), p_item_id
  );
end;
