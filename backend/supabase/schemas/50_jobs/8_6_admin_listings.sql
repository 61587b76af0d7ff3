-- How admins find and moderate cards, workers and documents. The procedures run with the owner's rights.

create view public.job_audit_log with (security_invoker) as
select id, actor_id, action, target as target_id,
  case action when 'penalize' then 'job_card' else meta ->> 'target_type' end as target_type,
  jsonb_strip_nulls(meta - 'target_type' - 'key' || jsonb_build_object('reason', reason)) as details, created_at
from public.audit_log where module = 'jobs';
grant select on public.job_audit_log to authenticated;

-- The console's own note of something that it did. What the backend has just recorded itself is not recorded again.
create function public.job_v2_admin_audit(
  p_action text, p_target_type text default null, p_target_id text default null, p_details jsonb default '{}'
) returns void language sql security definer set search_path = ''
begin atomic
  select public.require_admin();
  select public.audit(
    'jobs', left(p_action, 60), left(p_target_id, 100),
    p_meta => coalesce(p_details, '{}') || jsonb_build_object('target_type', p_target_type)
  )
  where not exists (select from public.audit_log where module = 'jobs' and action = p_action and target = p_target_id);
end;

create function public.admin_jobs_search(
  p_city_id text default null, p_q text default null, p_employer text default null, p_listing_id text default null,
  p_category text default null, p_status text default 'active', p_date_from timestamptz default null,
  p_date_to timestamptz default null, p_sort text default 'recent', p_limit integer default 20, p_offset integer default 0
) returns jsonb language plpgsql security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  perform public.require_admin();
  return (
    select coalesce(jsonb_agg(public.job_card_summary(card) || jsonb_build_object(
      'report_count', page.reports, 'total_count', page.total, 'employer_name', employer.full_name,
      'employer_avatar', employer.avatar_url, 'employer_reputation', employer.reputation,
      'employer_trust', employer.trust_rank, 'employer_vl', employer.verification_level,
      'employer_home_city', employer.home_city_id,
      'employer_banned', employer.is_banned or figures.is_banned is true,
      'employer_wallet_nc', (select balance_paise from public.wallets where id = public.user_wallet(employer.id)),
      'employer_rating', figures.rating_overall, 'employer_hires', figures.total_hires,
      'description', card.description, 'is_flagged', card.is_flagged, 'is_pulled', card.is_pulled, 'admin_note', card.admin_note
    ) order by page.place), '[]') from (
      select card.id, coalesce(reported.reports, 0) as reports, count(*) over () as total, row_number() over (order by
        case p_sort
          when 'pay_high' then coalesce(card.pay_max_paise, card.pay_min_paise)
          when 'pay_low' then -coalesce(card.pay_min_paise, card.pay_max_paise)
          when 'applications' then card.total_applications
          when 'reports' then coalesce(reported.reports, 0)
        end desc nulls last,
        card.created_at desc, card.id
      ) as place
      from public.job_cards_v2 as card
      join public.profiles as person on person.id = card.employer_id
      left join (
        select target_id, count(*) as reports from public.job_reports_v2 group by target_id
      ) as reported on target_id = card.id
      where (p_city_id is null or card.city_id = p_city_id)
        and (p_q is null or strpos(lower(concat_ws(' ', card.title, card.description, card.role, card.custom_role)), lower(p_q)) > 0)
        and (p_employer is null
          or strpos(lower(concat_ws(' ', person.id, person.full_name, person.handle, person.user_code)), lower(p_employer)) > 0)
        and (p_listing_id is null or starts_with(card.id::text, lower(trim(p_listing_id))))
        and (p_category is null or card.category_group = p_category)
        and case p_status when 'all' then true when 'flagged' then card.is_flagged else public.job_card_status(card) = p_status end
        and card.created_at between coalesce(p_date_from, '-infinity') and coalesce(p_date_to, 'infinity')
      order by place limit least(greatest(coalesce(p_limit, 20), 0), 1000) offset greatest(p_offset, 0)
    ) as page
    join public.job_cards_v2 as card on card.id = page.id
    join public.profiles as employer on employer.id = card.employer_id
    left join public.job_employer_profiles as figures on figures.user_id = employer.id
  );
end $$;

-- Removing refunds nothing and leaves engagements running; relisting gives 30 days.
create function public.admin_jobs_moderate(
  p_card_id uuid, p_action text, p_reason text default null, p_note text default null, p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  card public.job_cards_v2;
  done text;
begin
  perform public.require_admin();
  select * into card from public.job_cards_v2 where id = p_card_id for no key update;
  perform public.refuse(case
    when card.id is null then 'card_not_found'
    when p_action = 'remove' and card.status = 'removed' then 'already_decided'
    when p_action = 'relist' and public.job_card_is_live(card) then 'already_active'
  end);
  perform public.require_seen(p_seen_stage, case when card.is_flagged and card.status <> 'removed' then 'flagged' end);
  case p_action
    when 'flag', 'unflag' then
      update public.job_cards_v2
      set is_flagged = p_action = 'flag', needs_review = p_action = 'flag' or needs_review and role = public.job_custom_role()
      where id = card.id returning * into card;
      perform public.job_send_alerts(card);
      done := p_action || 'ged';
    when 'add_note' then
      update public.job_cards_v2 set admin_note = nullif(trim(p_note), '') where id = card.id;
      done := 'noted';
    when 'remove' then
      update public.job_cards_v2 set status = 'removed', removal_reason = p_reason where id = card.id;
      perform public.job_strike_card(card);
      done := 'removed';
    when 'relist' then
      if not public.bring_back('jobs', card.id) then
        update public.job_cards_v2 set status = 'active', removal_reason = null, went_up_at = now(), expires_at = default
        where id = card.id;
      end if;
      done := 'relisted';
    else perform public.refuse('invalid_action');
  end case;
  perform public.audit(
    'jobs', 'card_' || done, card.id::text, card.employer_id, coalesce(p_reason, p_note), '{"target_type": "job_card"}',
    p_own => done = 'removed'
  );
  return jsonb_build_object('ok', true, 'action', p_action);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The id is the person's or the worker card's.
create function public.job_v2_admin_ban_worker(p_profile_id uuid, p_reason text) returns void
language plpgsql security definer set search_path = '' as $$
declare
  worker uuid;
begin
  perform public.require_admin();
  -- A ban that has been lifted since is laid again.
  if public.is_repeat() and exists (
    select from public.job_worker_profiles where p_profile_id in (id, user_id) and is_banned
  ) then
    return;
  end if;
  update public.job_worker_profiles set is_banned = true, ban_reason = p_reason, updated_at = now()
  where p_profile_id in (id, user_id) returning user_id into worker;
  perform public.refuse(case when worker is null then 'user_not_found' end, 'Nobody with that id has a worker card.', 404);
  perform public.audit('jobs', 'worker_banned', p_profile_id::text, worker, p_reason, '{"target_type": "worker_profile"}');
  perform public.notify(
    worker, 'jobs', 'job_worker_banned', 'Your worker card was blocked', coalesce(p_reason, ''), 'आपका कामगार कार्ड बंद कर दिया गया', p_reason,
    p_awaited => true
  );
end $$;

-- Lifts a ban from posting and from the worker card, whoever laid it, and brings back the jobs that it removed. The id is the
-- person's or the worker card's.
create function public.job_v2_admin_lift_ban(p_id uuid, p_reason text) returns void
language plpgsql security definer set search_path = '' as $$
declare
  person constant uuid := coalesce((select user_id from public.job_worker_profiles where id = p_id), p_id);
  was_banned boolean;
begin
  perform public.require_admin();
  with employer as (
    update public.job_employer_profiles set is_banned = false where user_id = person and is_banned returning user_id
  ), worker as (
    update public.job_worker_profiles set is_banned = false, ban_reason = null, updated_at = now()
    where user_id = person and is_banned returning user_id
  )
  select exists (select from employer) or exists (select from worker) into was_banned;
  perform public.refuse(case when not was_banned then 'not_banned' end, 'Nobody with that id is banned from Jobs.', 404);
  perform public.bring_back('jobs', id) from public.job_cards_v2 join public.away_items on item_id = id
  where employer_id = person and module = 'jobs' and before ? 'by_ban';
  perform public.audit('jobs', 'ban_lifted', person::text, person, p_reason, '{"target_type": "user"}');
  perform public.notify(
    person, 'jobs', 'job_ban_lifted', 'You can use Jobs again', coalesce(p_reason, ''), 'आप फिर से काम खोज और दे सकते हैं', p_reason,
    public.job_link('/jobs'), p_awaited => true
  );
end $$;

-- A document is decided once.
create function public.job_v2_admin_verify_document(p_document_id uuid, p_approve boolean, p_note text default null)
returns void language plpgsql security definer set search_path = '' as $$
declare
  document public.job_worker_documents;
begin
  perform public.require_admin();
  update public.job_worker_documents set
    status = case when p_approve then 'verified' else 'rejected' end, reviewed_by = auth.uid(), review_note = p_note,
    reviewed_at = now()
  where id = p_document_id and status = 'pending_review' returning * into document;
  perform public.refuse(case when document.id is null then 'already_decided' end, 'No such document is waiting.', 409);
  perform public.audit('jobs', 'document_' || document.status, document.id::text, document.user_id, null, jsonb_build_object(
    'target_type', 'worker_document', 'note', p_note
  ));
  perform public.notify(
    document.user_id, 'jobs', 'job_document_' || document.status,
    case when p_approve then 'Your document was verified' else 'Your document was not accepted' end,
    concat_ws(': ', document.title, case when p_approve then public.reason_for_people(p_note) else told.en end),
    case when p_approve then 'आपका दस्तावेज़ सही पाया गया' else 'आपका दस्तावेज़ नहीं माना गया' end,
    concat_ws(': ', document.title, case when p_approve then public.reason_for_people(p_note) else told.hi end),
    '{"screen": "MyWorkerProfile"}', p_awaited => true
  )
  from public.reason_or_support(p_note) as told;
end $$;

-- Summed here, as a read of the rows ends at a thousand.
create function public.job_v2_admin_unlock_totals() returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (select jsonb_build_object('unlocks', count(*), 'revenue_nc', coalesce(sum(fee_nc), 0)) from public.job_unlocks_v2);
end $$;

grant execute on function public.job_v2_admin_audit, public.admin_jobs_search, public.admin_jobs_moderate,
  public.job_v2_admin_ban_worker, public.job_v2_admin_lift_ban, public.job_v2_admin_verify_document, public.job_v2_admin_unlock_totals to authenticated;
