-- What is free of a card. Lists of every generation are made of this, so none of them can show more.
create function public.job_card_summary(p_card public.job_cards_v2) returns jsonb language sql stable set search_path = ''
return jsonb_build_object(
  'id', p_card.id, 'employer_id', p_card.employer_id, 'city_id', p_card.city_id, 'neighborhood_id', p_card.neighborhood_id,
  'scope', p_card.scope, 'title', p_card.title, 'description', p_card.preview,
  'description_truncated', p_card.preview <> p_card.description,
  'category_group', p_card.category_group, 'role', p_card.role, 'custom_role', p_card.custom_role,
  'job_type', p_card.job_type, 'employer_type', p_card.employer_type,
  'min_experience_months', p_card.min_experience_months, 'min_qualification', p_card.min_qualification,
  'gender_preference', p_card.gender_preference, 'pay_min_paise', p_card.pay_min_paise,
  'pay_max_paise', p_card.pay_max_paise, 'pay_unit', p_card.pay_unit, 'openings', p_card.openings,
  'start_date', p_card.start_date, 'end_date', p_card.end_date, 'work_hours', p_card.work_hours,
  'benefits', p_card.benefits, 'languages', p_card.languages, 'required_skills', p_card.required_skills,
  'urgency', p_card.urgency, 'status', public.job_card_status(p_card), 'hired_count', p_card.hired_count,
  'total_applications', p_card.total_applications, 'total_unlocks', p_card.total_unlocks, 'view_count', p_card.view_count,
  'created_at', p_card.created_at, 'updated_at', p_card.updated_at, 'expires_at', p_card.expires_at
);

-- A translation is cut like the text that it translates: a title not at all.
create function public.job_card_translations(p_card public.job_cards_v2, p_is_open boolean) returns jsonb
language sql stable set search_path = ''
return case when p_is_open then p_card.translated_payload else (
  select jsonb_object_agg(key, case when key like '%title' then public.without_contacts(value) else public.job_preview(value) end)
  from jsonb_each_text(p_card.translated_payload)
  where key ~ '^(hi|en)_(title|description)$'
) end;

-- Where the caller's application stands. Null too for who may apply again: who withdrew before the card was posted anew, and
-- who is invited.
create function public.job_my_application_status(p_card public.job_cards_v2) returns text language sql stable set search_path = ''
return (
  select status from public.job_applications_v2
  where job_card_id = p_card.id and applicant_id = auth.uid() and (status <> 'withdrawn' or updated_at >= p_card.went_up_at)
    and not (status in ('rejected', 'withdrawn') and public.job_is_invited(p_card.id))
);

-- A removed card stays only for its employer, its applicants and the admins.
create function public.job_visible_card(p_card_id uuid) returns public.job_cards_v2 language sql stable set search_path = ''
return (
  select card from public.job_cards_v2 as card where id = p_card_id and (
    status <> 'removed' and not is_pulled or employer_id = auth.uid() or public.is_admin()
    or exists (select from public.job_applications_v2 where job_card_id = p_card_id and applicant_id = auth.uid())
  )
);

-- All of these run with the owner's rights: they decide what of a card leaves the database.
create function public.job_v3_card_detail(p_card_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  card constant public.job_cards_v2 := public.job_visible_card(p_card_id);
  is_owner constant boolean := coalesce(card.employer_id = auth.uid(), false);
  is_open boolean;
  employer public.profiles;
begin
  if card.id is null then return jsonb_build_object('ok', false, 'error', 'card_not_found'); end if;
  is_open := public.job_card_is_open(card);
  select * into employer from public.profiles where id = card.employer_id;

  return jsonb_build_object(
    'ok', true, 'can_see_full', is_open, 'is_unlocked', is_open, 'is_owner', is_owner,
    'risk_level', case when card.is_flagged then 'high' else 'ok' end,
    'card', public.job_card_summary(card)
      || jsonb_build_object(
        'is_flagged', card.is_flagged, 'translated_payload', public.job_card_translations(card, is_open),
        'extras', public.job_card_answers(card.id)
      )
      || case when is_open then jsonb_build_object(
        'description', card.description, 'description_truncated', false, 'latitude', card.latitude,
        'longitude', card.longitude, 'contact_phone', public.employer_number(employer.id),
        'contact_whatsapp', public.employer_number(employer.id)
      ) else '{}' end
      || case when is_owner then jsonb_build_object(
        'post_fee_nc', card.post_fee_nc, 'ends_soon', public.job_ends_soon(card),
        -- Also while it is full, and its employer hasn't said whether to look on.
        'can_close', card.status = 'active' and card.expires_at > now()
      ) else '{}' end
      -- As the notice says it.
      || case when is_owner and card.status = 'removed' then (
        select jsonb_build_object('removal_reason', en, 'removal_reason_hi', public.job_reason_hi(hi))
        from public.reason_or_support(card.removal_reason)
      ) else '{}' end,
    'company', (
      select jsonb_build_object(
        'name', public.without_contacts(company_name), 'verified', employer.verification_level >= 2,
        'year_established', year_established
      ) || case when is_open then jsonb_build_object(
        'address', company_address, 'website', public.web_address(website), 'contact_email', contact_email
      ) else '{}' end
      from public.job_card_company(card)
    ),
    'employer', (
      select jsonb_build_object(
        'name', full_name, 'avatar_url', avatar_url, 'verification_level', verification_level,
        'rating_overall', coalesce((select rating_overall from public.job_employer_profiles where user_id = employer.id), 0)
      )
      from public.authors where id = employer.id
    ),
    'unlock_quote', case when not is_open then public.job_v3_unlock_quote('job_card', card.id) end,
    'my_application_status', public.job_my_application_status(card)
  );
end $$;

create function public.app_v3_localized_card_text(p_card_id uuid, p_lang text default 'en')
returns table (title text, description text, is_translated boolean)
language sql stable security definer set search_path = ''
begin atomic
  select
    coalesce(translated ->> (p_lang || '_title'), card.title),
    coalesce(translated ->> (p_lang || '_description'), case when is_open then card.description else card.preview end),
    coalesce(translated ->> (p_lang || '_title') <> card.title, false)
  from public.job_visible_card(p_card_id) as card, public.job_card_is_open(card) as is_open,
    public.job_card_translations(card, is_open) as translated
  where card.id is not null;
end;

-- The last day on which somebody looked at a card.
create table public.job_card_views (
  job_card_id uuid not null references public.job_cards_v2 on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  day date not null default public.india_day(),
  primary key (job_card_id, user_id)
);
create index on public.job_card_views (user_id);
alter table public.job_card_views enable row level security;

create function public.job_v3_track_view(p_card_id uuid) returns void language sql security definer set search_path = ''
begin atomic
  with counted as (
    insert into public.job_card_views as seen (job_card_id, user_id)
    select id, auth.uid() from public.job_cards_v2 where id = p_card_id and employer_id <> auth.uid() and public.may_act()
    on conflict (job_card_id, user_id) do update set day = excluded.day where seen.day < excluded.day
    returning job_card_id
  )
  update public.job_cards_v2 set view_count = view_count + 1 where id in (select job_card_id from counted);
end;

create function public.job_v2_get_public_profile(p_user_id uuid) returns jsonb
language sql stable security definer set search_path = ''
return coalesce((
  select jsonb_build_object(
    'ok', true, 'id', id, 'display_name', coalesce(nullif(trim(first_name), ''), nullif(trim(full_name), ''), 'User'),
    'first_name', first_name, 'username', handle, 'reputation', reputation, 'trust_rank', trust_rank,
    'verification_level', verification_level, 'avatar_url', avatar_url, 'created_at', created_at
  )
  from public.profiles where id = p_user_id and not is_deleted
), '{"ok": false, "error": "user_not_found"}');

grant execute on function public.job_v3_card_detail, public.app_v3_localized_card_text to anon, authenticated;
grant execute on function public.job_v3_track_view, public.job_v2_get_public_profile to authenticated;
