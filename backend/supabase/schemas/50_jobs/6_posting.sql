-- Refuses who may not put a card of this kind on offer, new or again.
create function public.job_require_employer(p_employer_type text) returns public.profiles
language plpgsql set search_path = '' as $$
declare
  needed constant numeric := greatest(
    public.config_get_num('jobs_min_level_post', 1), case p_employer_type when 'regular' then 2 else 0 end
  );
  person public.profiles;
  code text;
begin
  select * into person from public.profiles where id = auth.uid();
  code := public.actor_refusal(person, needed);
  if code = 'not_authenticated' then
    perform public.refuse(code, 'Please sign in to post a job.', 401);
  elsif code = 'account_banned' or not public.job_author_stands(person.id) then
    perform public.refuse('account_banned', 'This account cannot post jobs.', 403);
  elsif code is not null then
    perform public.refuse(
      'job_level_required', format('Verification level %s required to post this job.', needed), 403,
      jsonb_build_object('level', needed)
    );
  elsif p_employer_type = 'regular' and not exists (select from public.job_company_profiles where user_id = person.id) then
    perform public.refuse('company_required', 'Add your company details to post a regular job.');
  end if;
  return public.require_actor(); -- which also refuses who is on hold
end $$;

-- The two run with the owner's rights, to charge and to write cards. Fee and card are one transaction.
create function public.job_v3_create_card(
  p_city_id text, p_title text, p_description text, p_category_group text, p_role text, p_job_type text default 'gig',
  p_employer_type text default 'daily', p_neighborhood_id text default null, p_min_experience_months integer default 0,
  p_min_qualification text default 'no_formal', p_gender_preference text default 'any', p_pay_min_paise bigint default null,
  p_pay_max_paise bigint default null, p_pay_unit text default 'per_day', p_openings integer default 1,
  p_start_date date default null, p_end_date date default null, p_work_hours text default null,
  p_benefits text[] default '{}', p_languages text[] default '{}', p_urgency text default 'normal',
  p_custom_role text default null, p_latitude float8 default null, p_longitude float8 default null,
  p_form_key text default null, p_max_fee_nc integer default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.job_require_employer(p_employer_type);
  card_id uuid := public.post_begin('jobs', p_form_key);
  scan constant jsonb := public.job_v3_scan_text(concat_ws(' ', p_title, p_description, p_custom_role, p_work_hours));
  is_risky constant boolean := scan ->> 'level' = 'high';
  is_typed constant boolean := p_role = public.job_custom_role();
  fee integer;
  card public.job_cards_v2;
begin
  if card_id is not null then
    select * into card from public.job_cards_v2 where id = card_id;
  else
    perform public.refuse(case
      when length(trim(p_title)) < 5 then 'title_too_short'
      when length(trim(p_description)) < 20 then 'description_too_short'
      when not public.job_role_is_offered(p_city_id, p_category_group, p_role) then 'category_not_available'
      when p_pay_max_paise < p_pay_min_paise then 'pay_range_reversed'
      when public.has_contact(concat_ws(' | ', p_min_qualification, p_benefits, p_languages)) then 'contact_in_public_text'
      when (select city_id from public.neighborhoods where id = p_neighborhood_id) <> p_city_id then 'neighborhood_not_in_city'
    end);
    select case when person.is_admin then 0 when p_employer_type = 'regular' then regular_post_fee_nc else gig_post_fee_nc end
    into fee from public.job_fees(p_city_id, p_category_group, p_role);
    card_id := gen_random_uuid();

    insert into public.job_employer_profiles (user_id) values (person.id) on conflict do nothing;
    insert into public.job_cards_v2 (
      id, employer_id, city_id, neighborhood_id, title, description, category_group, role, custom_role, job_type,
      employer_type, min_experience_months, min_qualification, gender_preference, pay_min_paise, pay_max_paise, pay_unit,
      openings, start_date, end_date, work_hours, benefits, languages, urgency, latitude, longitude,
      risk, is_flagged, needs_review, post_fee_nc, post_fee_tx_id
    ) values (
      card_id, person.id, p_city_id, p_neighborhood_id, trim(p_title), trim(p_description), p_category_group, p_role,
      case when is_typed then nullif(trim(p_custom_role), '') end, p_job_type, p_employer_type, p_min_experience_months,
      p_min_qualification, p_gender_preference, p_pay_min_paise, p_pay_max_paise, p_pay_unit, p_openings, p_start_date,
      p_end_date, p_work_hours, p_benefits, p_languages, p_urgency, p_latitude, p_longitude,
      scan, is_risky, is_risky or is_typed, fee,
      public.charge('job_post:' || card_id, fee, p_max_fee_nc, 'posting_fee', 'job_cards_v2', card_id, trim(p_title))
    ) returning * into card;
    perform public.post_done('jobs', p_form_key, card.id);
    if not is_risky then perform public.job_send_alerts(card); end if;
  end if;
  return jsonb_build_object(
    'ok', true, 'id', card.id, 'status', card.status, 'post_fee_nc', card.post_fee_nc, 'post_fee_tx_id', card.post_fee_tx_id,
    'expires_at', card.expires_at, 'needs_review', card.needs_review
  );
end $$;

-- From when on a card can go up again: in its last three days. One of two days, from the midnight on at which `tell_endings`
-- says so.
create function public.job_ends_soon(p_card public.job_cards_v2) returns boolean language sql stable set search_path = ''
return case
  when p_card.urgency = 'immediate' and public.job_is_day_work(p_card)
    then p_card.expires_at < public.india_day_start(now() + interval '2 days')
  else p_card.expires_at <= now() + interval '3 days'
end;

-- The same card, with its applications and unlocks, for 30 more days at no charge; in its last days they begin where the old
-- ones end. One that is only full stays up as it was, for one more: see `job_stamp_card`.
create function public.job_v3_repost_card(p_card_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  card public.job_cards_v2;
  is_up boolean;
  is_full boolean;
begin
  select * into card from public.job_cards_v2 where id = p_card_id for no key update;
  is_up := card.status = 'active' and card.expires_at > now() and not card.is_pulled;
  is_full := is_up and card.hired_count >= card.openings;
  perform public.job_require_employer(case when card.employer_id = auth.uid() then card.employer_type end);
  perform public.refuse(case
    when card.id is null then 'job_not_found'
    when card.employer_id <> auth.uid() then 'not_your_job'
    when is_up and not is_full and not public.job_ends_soon(card) then 'already_active'
  end);
  if card.status = 'removed' then
    perform public.refuse('job_removed', 'This job was removed and cannot be reposted.');
  end if;
  update public.job_cards_v2 set
    status = 'active', went_up_at = case when is_full then went_up_at else now() end,
    expires_at = case when is_full then expires_at when is_up then expires_at + interval '30 days' else now() + interval '30 days' end
  where id = card.id returning * into card;
  return jsonb_build_object('ok', true, 'id', card.id, 'status', card.status, 'expires_at', card.expires_at);
end $$;

-- The first generation's doors. A card has one neighbourhood, and its contact is always the poster's own phone.
create function public.jobs_create(
  p_city_id text, p_title text, p_description text, p_job_type text default 'gig', p_employment_type text default '',
  p_neighborhood_ids text[] default '{}', p_pay_min_paise bigint default null, p_pay_max_paise bigint default null,
  p_pay_unit text default '', p_contact_pref text default '', p_contact_phone text default '',
  p_contact_whatsapp text default '', p_neighborhood_id text default null, p_category_group text default '',
  p_role text default '', p_meta jsonb default null, p_max_fee_nc integer default null
) returns jsonb language sql set search_path = ''
return public.job_v3_create_card(
  p_city_id, p_title, p_description, coalesce(nullif(p_category_group, ''), 'Others'),
  coalesce(nullif(p_role, ''), 'Other (write your own)'),
  case when p_employment_type in ('part_time', 'full_time', 'contract') then p_employment_type else p_job_type end,
  p_neighborhood_id => coalesce(p_neighborhood_id, p_neighborhood_ids[1]), p_pay_min_paise => p_pay_min_paise,
  p_pay_max_paise => p_pay_max_paise, p_pay_unit => coalesce(nullif(p_pay_unit, ''), 'per_day'),
  p_form_key => public.write_key(), p_max_fee_nc => p_max_fee_nc
);

create function public.jobs_create_paid(
  p_city_id text, p_title text, p_description text, p_job_type text default 'gig', p_employment_type text default '',
  p_neighborhood_ids text[] default '{}', p_pay_min_paise bigint default null, p_pay_max_paise bigint default null,
  p_pay_unit text default '', p_contact_pref text default '', p_contact_phone text default '',
  p_contact_whatsapp text default '', p_neighborhood_id text default null, p_category_group text default '',
  p_role text default '', p_max_fee_nc integer default null
) returns jsonb language sql set search_path = ''
return public.jobs_create(
  p_city_id, p_title, p_description, p_job_type, p_employment_type, p_neighborhood_ids, p_pay_min_paise, p_pay_max_paise,
  p_pay_unit, p_contact_pref, p_contact_phone, p_contact_whatsapp, p_neighborhood_id, p_category_group, p_role,
  p_max_fee_nc => p_max_fee_nc
);

grant execute on function public.job_v3_create_card, public.job_v3_repost_card, public.jobs_create, public.jobs_create_paid
  to authenticated;
