-- What staff and jobs have decided, and which secrets staff have looked at. A module's own trail is a view of this.
create table public.audit_log (
  id bigint generated always as identity primary key,
  -- Empty for a job, and when the account is gone.
  actor_id uuid references public.profiles on delete set null,
  module text not null,
  action text not null,
  -- The id or key of the thing that it was about.
  target text,
  -- Whom it concerned.
  person_id uuid references public.profiles on delete set null,
  reason text,
  meta jsonb not null default '{}',
  created_at timestamptz not null default clock_timestamp()
);
create index on public.audit_log (module, created_at desc);
create index on public.audit_log (target);
create index on public.audit_log (actor_id, created_at desc);
create index on public.audit_log (person_id, created_at desc);
alter table public.audit_log enable row level security;
grant select on public.audit_log to authenticated;
create policy "Admins read the audit log" on public.audit_log for select to authenticated
  using ((select public.is_admin()));
-- The two people are left out: their names go when their accounts do.
create trigger refuse_change
  before update of id, module, action, target, reason, meta, created_at or delete or truncate on public.audit_log
  for each statement execute function public.refuse_change();

-- The one way to write it, for functions that run with the owner's rights. The actor is who is signed in. Nobody decides
-- about themselves: that is refused, unless `p_own` says that it is no decision, as when somebody takes down their own.
-- What gives or takes bears the `key` of its form in `p_meta`: of two desks that do the same to one person at once, the later
-- one is refused.
create function public.audit(
  p_module text,
  p_action text,
  p_target text default null,
  p_person_id uuid default null,
  p_reason text default null,
  p_meta jsonb default '{}',
  p_own boolean default false
) returns void language sql set search_path = ''
begin atomic
  select public.refuse_own_matter(p_person_id = auth.uid() and not p_own);
  select pg_advisory_xact_lock(hashtextextended('audit:' || p_person_id, 0)) where p_meta ? 'key';
  select public.refuse(
    'just_done',
    'Somebody else has just done the same to this person. Nothing was changed. If both are meant, try again in a minute.', 409
  )
  where p_meta ? 'key' and exists (
    select from public.audit_log
    where person_id = p_person_id and module = p_module and action = p_action and actor_id <> auth.uid()
      and created_at > clock_timestamp() - interval '1 minute'
  );
  insert into public.audit_log (actor_id, module, action, target, person_id, reason, meta)
  values (auth.uid(), p_module, p_action, p_target, p_person_id, left(p_reason, 2000), coalesce(p_meta, '{}'));
end;

-- A reason as the people concerned read it. Where staff type none, the console and the moderators' desk send a sentence of
-- their own for the log, which says nothing to anybody: then there is no reason.
create function public.reason_for_people(p_reason text) returns text language sql immutable
return case when lower(btrim(p_reason)) not in (
  '', 'rejected from feed', 'admin removed', 'admin removed (live listings)', 'admin rejected',
  'admin takedown (live listings)', 'removed by admin', 'rejected by admin', 'removed by mod', 'rejected by mod', 'mod: remove',
  'mod reject', 'admin/mod reject', 'rejected by admin review', 'bulk review'
) then btrim(p_reason) end;

-- What people read below a decision of staff against them: why or, where no reason was typed, where to turn.
create function public.reason_or_support(p_reason text) returns table (en text, hi text)
language sql immutable set search_path = ''
begin atomic
  select
    coalesce(reason, 'If you think it is a mistake, write to support.'),
    coalesce(offered.hi, reason, 'गलती लगे, तो सपोर्ट को लिखें।')
  from public.reason_for_people(p_reason) as reason
  -- What the console offers to choose from.
  left join (values
    ('Removed for spam or fraud', 'स्पैम या धोखाधड़ी की वजह से हटाई गई'),
    ('Removed for prohibited / illegal item', 'यह चीज़ बेचना मना या गैरकानूनी है, इसलिए हटाई गई'),
    ('Removed for misleading photos or description', 'फ़ोटो या जानकारी सही नहीं थी, इसलिए हटाई गई'),
    ('Removed as a duplicate listing', 'यही लिस्टिंग पहले से मौजूद थी, इसलिए हटाई गई')
  ) as offered (en, hi) on offered.en = reason;
end;

-- The trigger of a table that staff write directly; its arguments are the module and the column that names a row. It
-- runs with the owner's rights, to write the log. The rows that the schema itself begins with are nobody's decision.
create function public.audit_write() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  if tg_op = 'INSERT' and auth.role() is null then return null; end if;
  if to_jsonb(old) - 'updated_at' is distinct from to_jsonb(new) - 'updated_at' then
    perform public.audit(
      tg_argv[0], tg_table_name || '_' || lower(tg_op), coalesce(to_jsonb(new), to_jsonb(old)) ->> tg_argv[1],
      p_meta => jsonb_build_object('before', to_jsonb(old), 'after', to_jsonb(new))
    );
  end if;
  return null;
end $$;
