-- What sellers have said for a draft, under {person}/: only `listing-from-voice` reads it. And the operators' tours.
insert into storage.buckets (id, name, public, file_size_limit, allowed_mime_types) values
  ('voice-listings', 'voice-listings', false, 10 * 1048576, '{audio/m4a,audio/webm,audio/ogg}'),
  ('tts-tours', 'tts-tours', true, 10 * 1048576, '{audio/mpeg}');

-- The screens whose audio tour a person has been played.
create table public.first_seen_screens (
  user_id uuid not null references public.profiles on delete cascade,
  screen_name text not null check (length(screen_name) between 1 and 60),
  seen_at timestamptz not null default now(),
  primary key (user_id, screen_name)
);
alter table public.first_seen_screens enable row level security;
grant select, insert, update, delete on public.first_seen_screens to authenticated;
create policy "People keep their own first visits" on public.first_seen_screens to authenticated
  using (user_id = (select auth.uid())) with check (user_id = (select auth.uid()));

-- Every transcript, translation and draft costs the operator money. The voice proxy and `listing-from-voice` count each
-- call here, with the secret key: a person's by the id that they have checked, a guest's by the network address.
-- Answers null, or the refusal.
create function public.count_voice_call(p_user_id uuid, p_address text default '') returns jsonb
language plpgsql set search_path = '' as $$
declare
  is_guest boolean := p_user_id is null;
  who text := coalesce(p_user_id::text, 'address ' || p_address);
  person public.profiles;
begin
  select * into person from public.profiles where id = p_user_id;
  if person.is_banned or person.is_deleted then
    return jsonb_build_object('ok', false, 'error', 'account_banned');
  end if;
  return coalesce(
    public.limit_tries('voice_hour', case when is_guest then 20 else 120 end, '1 hour', who),
    public.limit_tries('voice_day', case when is_guest then 60 else 400 end, '1 day', who)
  );
end $$;
