-- Everything about one person, for the console.
create function public.admin_get_user_full_profile(p_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return coalesce(
    (
      select jsonb_build_object(
        'ok', true,
        'profile', to_jsonb(person) || to_jsonb(public.shown_presence(person.id)) || jsonb_build_object(
          'email', email, 'username', handle, 'date_of_birth', dob, 'reputation_score', reputation
        ),
        'activity_stats', coalesce(public.user_activity_counts(person.id), '{}') || public.person_activity(person.id)
          || public.credit_totals(person.id),
        'wallet', (
          select jsonb_build_object(
            'nc_balance', credits.balance_paise, 'money_balance_paise', money.balance_paise,
            'is_frozen', credits.is_frozen or money.is_frozen,
            'recent_transactions', coalesce((
              select jsonb_agg(jsonb_build_object('amount', amount, 'type', tx_type, 'created_at', created_at))
              from (
                select
                  tx_type, created_at,
                  case to_wallet_id when credits.id then amount_paise else -amount_paise end as amount
                from public.wallet_transactions where credits.id in (from_wallet_id, to_wallet_id)
                order by created_at desc limit 10
              ) as newest
            ), '[]')
          )
          from public.wallets as credits, public.wallets as money
          where credits.id = public.user_wallet(person.id) and money.id = public.user_wallet(person.id, 'MONEY')
        ),
        'friends', coalesce((
          select jsonb_agg(jsonb_build_object(
            'full_name', friend.full_name, 'home_city_id', friend.home_city_id, 'since', accepted_at
          ) order by accepted_at desc)
          from public.friendships join public.profiles as friend
            on friend.id in (requester_id, addressee_id) and friend.id <> person.id
          where person.id in (requester_id, addressee_id) and status = 'accepted'
        ), '[]'),
        'interests', coalesce((
          select jsonb_agg(jsonb_build_object(
            'keyword', subcategory, 'category', category, 'weight', public.weight_now(interest), 'source', source
          ) order by public.weight_now(interest) desc)
          from public.user_interests as interest where user_id = person.id
        ), '[]'),
        'deletion_request', (
          select jsonb_build_object(
            'status', status, 'requested_at', requested_at, 'cooldown_ends_at', scheduled_deletion_at, 'reason', reason
          )
          from public.account_deletion_requests where user_id = person.id
        )
      )
      from public.profiles as person join auth.users using (id)
      where person.id = p_user_id
    ),
    '{"ok": false, "error": "not_found"}'
  );
end $$;

-- Everybody, by name, handle, address, number or code, for the console.
create function public.admin_search_users(
  p_query text default null,
  p_city_id text default null,
  p_verification_level integer default null,
  p_is_banned boolean default null,
  p_sort_by text default 'created_at',
  p_sort_dir text default 'desc',
  p_limit integer default 50,
  p_offset integer default 0
) returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  -- A number is found however it is written: +91 60114 40012, or 060114-40012.
  digits constant text := case when p_query ~ '^[-\d\s+()[\]]+$' then ltrim(regexp_replace(p_query, '\D', '', 'g'), '0') end;
begin
  perform public.require_admin();
  return (
    -- Without the joins that neither the words nor the order need.
    with matching as materialized (
      select
        person.id,
        case p_sort_by
          when 'trust_rank' then trust_rank
          when 'reputation' then reputation
          when 'nc_balance' then credits.balance_paise
          else extract(epoch from person.created_at)
        end * case p_sort_dir when 'asc' then 1 else -1 end as place
      from public.profiles as person
      left join auth.users using (id)
      left join public.wallets as credits on credits.user_id = person.id and credits.currency = 'NC'
      where (p_city_id is null or home_city_id = p_city_id)
        and (p_verification_level is null or verification_level = p_verification_level)
        -- Who is deleted is as little active as who is banned.
        and (p_is_banned is null or is_banned = p_is_banned and (p_is_banned or not is_deleted))
        -- A handle is also found as the console writes it: @asha, or asha@nuvato.
        and (
          coalesce(p_query, '') = ''
          or strpos(lower(concat_ws(' ', full_name, '@' || handle, email, phone_e164, user_code)), lower(p_query)) > 0
          or lower(p_query) = lower(handle) || '@nuvato'
          or length(digits) >= 5 and strpos(phone_e164, digits) > 0
        )
    )
    select jsonb_build_object(
      'ok', true,
      'total', (select count(*) from matching),
      'users', coalesce(
        (
          select jsonb_agg(to_jsonb(shown) - 'place' || jsonb_build_object(
            'city_name', (select city.name from public.cities as city where city.id = home_city_id),
            'welcome_bonus_l0_claimed', public.has_welcome_bonus(id, 0),
            'welcome_bonus_l1_claimed', public.has_welcome_bonus(id, 1),
            'welcome_bonus_l2_claimed', public.has_welcome_bonus(id, 2)
          ) order by place, id)
          from (
            select
              place, person.id, full_name, first_name, handle, user_code, avatar_url, home_city_id, verification_level,
              credits.balance_paise as nc_balance, money.balance_paise as money_balance_paise, reputation, trust_rank,
              is_banned, is_deleted, person.is_frozen, is_admin, is_moderator, email, email_verified, phone_verified,
              phone_e164, gender, dob, signup_method, person.created_at
            from (select * from matching order by place, id limit least(p_limit, 200) offset p_offset) as page
            join public.profiles as person using (id)
            left join auth.users using (id)
            left join public.wallets as credits on credits.user_id = person.id and credits.currency = 'NC'
            left join public.wallets as money on money.user_id = person.id and money.currency = 'MONEY'
          ) as shown
        ),
        '[]'
      )
    )
  );
end $$;

grant execute on function public.admin_get_user_full_profile, public.admin_search_users to authenticated;
