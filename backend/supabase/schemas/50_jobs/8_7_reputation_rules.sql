-- For the console: what changes somebody's reputation, in every module. It only tells; whoever adds or changes a call of
-- change_standing() keeps this list true.
create view public.reputation_rules with (security_invoker) as
select true as active, * from (
  values
    (
      'deal_completed', 'Completed a rental, sale or hire', 'all', 'variable', 4, false,
      'Shrinks as reputation rises, and halves with each repeat between the same two'
    ),
    (
      'deal_rating', 'Was rated after a deal', 'all', 'variable', null, false,
      'From 9: +24, 8: +16, 6: +8, 5: 0, 3: −14, below: −28. Gains shrink like those of a completed deal'
    ),
    ('place_removed', 'A place was taken down', 'discover', 'fixed', -15, false, null),
    ('place_report_confirmed', 'A report of a place was upheld', 'discover', 'fixed', 2, false, null),
    ('report_dismissed', 'A report of a place was dismissed', 'discover', 'fixed', -2, false, null),
    ('event_removed', 'An event was taken down', 'events', 'fixed', -15, false, null),
    ('event_report_confirmed', 'A report of an event was upheld', 'events', 'fixed', 2, false, null),
    ('approved_removed_event', 'Approved an event that was later removed on reports', 'events', 'fixed', -5, false, null),
    ('dispute_dismissed', 'Filed a dispute that an admin dismissed', 'all', 'fixed', -10, false, null),
    (
      'cancel_late', 'Cancelled an agreed deal', 'marketplace', 'fixed',
      -public.config_get_num('marketplace_cancel_reputation', 20)::integer, false, 'The setting marketplace_cancel_reputation'
    ),
    ('penalty', 'An admin''s penalty for a listing', 'all', 'variable', null, false, 'The admin names the amount')
  union all
  select config_key, coalesce(description, config_key), 'jobs', 'fixed', reputation_change, true, null
  from public.job_penalty_config where reputation_change <> 0
) as rules (event_key, label_en, module, kind, base_points, config_driven, note)
where (select public.is_admin());
grant select on public.reputation_rules to authenticated;
