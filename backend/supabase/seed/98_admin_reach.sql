-- A month of pushes, offers and quiz answers, for the people of 90_admin_history.sql. Their notifications are gone by
-- now; only what the console counts is left. Remainders stand in for chance.
create temporary table reached as
select right(id::text, 12)::integer as n, id, home_city_id, dob, created_at as joined
from profiles where id::text like '90000000-0000-4000-8000-%' and not (is_banned or is_deleted);

insert into push_tokens (token, user_id, is_active) select format('ExponentPushToken[phone-%s]', n), id, n % 13 > 0
from reached where n % 9 > 0;
insert into notification_prefs (user_id, marketing, social, city_news)
select id, n % 4 = 0, n % 6 > 0, n % 10 > 0 from reached where n % 2 = 0 on conflict do nothing;

insert into broadcasts (id, target_mode, city_id, category, priority, created_at, title, body)
select ('98000000-0000-4000-8000-00000000000' || n)::uuid, 'city', city, category, priority, now() - hours * interval '1 hour', title, body
from (values
  (1, 'gwalior', 'admin_broadcast', 'normal', 500, 'ग्वालियर मेला शुरू', 'मेले के कार्यक्रम अब इवेंट में देखिए।'),
  (2, 'raipur', 'marketing', 'normal', 120, 'पुराना सामान बेचिए', 'त्योहार की सफ़ाई में जो निकला, उसे बाज़ार में डालिए।'),
  (3, 'jabalpur', 'system', 'urgent', 5, 'आज रात ऐप कुछ देर बंद रहेगा', 'रात 2 से 3 बजे तक काम चलेगा। आपके क्रेडिट सुरक्षित हैं।')
) as sent (n, city, category, priority, hours, title, body);

insert into push_queue (notification_id, user_id, category, broadcast_id, created_at, next_try_at, ended_at, status, retries, last_error)
select gen_random_uuid(), id, category, broadcast_id, moment, moment, moment, status,
  case when status = 'sent' and luck % 11 = 0 then 1 + luck % 3 else 0 end,
  case status when 'skipped' then 'no_token' when 'failed' then 'DeviceNotRegistered' end
from (
  select n, reached.id, category, sent.id as broadcast_id, sent.created_at as moment, joined, n as luck
  from reached join broadcasts as sent on city_id = home_city_id and (category <> 'marketing' or n % 4 = 0)
  union all
  select n, id, (array['chat', 'jobs', 'rentals', 'events'])[(n + day) % 4 + 1], null,
    now() - day * interval '24 hours' - ((n * 7 + day) % 23 + 1) * interval '1 hour', joined, n + day * 3
  from reached, generate_series(0, 29) as day where (n + day) % 4 = 0
  union all
  -- One lively evening of chat.
  select n, id, 'chat', null, now() - interval '50 hours' + message * interval '1 second', joined, message
  from reached, generate_series(1, 8) as message where n = 40
) as pushes, lateral (
  select case when n % 9 = 0 then 'skipped' when luck % 29 = 0 then 'failed' else 'sent' end as status
) as outcome
where moment > joined;
update broadcasts set recipients = (select count(*) from push_queue where broadcast_id = broadcasts.id);

insert into notification_open_events (user_id, notif_id, category, source, created_at)
select user_id, notification_id, category, 'push_tap', moment
from push_queue as push join reached on reached.id = user_id, lateral (
  select india_day_start(created_at) + (array[32, 37, 42, 43, 43, 44, 45])[push.id % 7 + 1] * interval '1 hour' as moment
) as time
where status = 'sent' and push.id % 3 = 0 and moment < now();

insert into hyperlocal_offers (id, city_id, status, published_at, valid_until, audience_count_at_publish, title, body)
select ('98000000-0000-4000-9000-00000000000' || n)::uuid, city, status, now() - began * interval '1 day',
  now() + ends * interval '1 day', case when began > 0 then offer_audience_count(city, null, '{}') end, title, body
from (values
  (1, 'gwalior', 'published', 8, 9, 'गजक पर 20% छूट', 'लश्कर की दुकान पर एक किलो या ज़्यादा लेने पर। यह ऑफ़र काउंटर पर दिखाइए।'),
  (2, 'raipur', 'archived', 24, -10, 'साइकिल की मुफ़्त सर्विस', 'तेलीबांधा तालाब के पास, हर सुबह छह से नौ बजे तक।'),
  (3, 'jabalpur', 'draft', null, 14, 'भेड़ाघाट में नाव आधे दाम पर', 'सोमवार से गुरुवार, सुबह की पहली दो सवारियों पर।')
) as offer (n, city, status, began, ends, title, body);

insert into user_events (user_id, event_type, module, payload, city_id, created_at)
select reached.id, event_type, 'offers', jsonb_build_object('offer_id', offer.id), city_id, moment
from hyperlocal_offers as offer join reached on home_city_id = city_id,
  (values ('offer_viewed', 1), ('offer_clicked', 3), ('offer_redeemed', 6)) as events (event_type, one_in),
  lateral (select published_at + (n * 5 % 160 + 1) * interval '1 hour' as moment) as time
where n % 5 > 0 and n % one_in = 0 and moment > joined;

-- One question every other day since they joined, or since five weeks ago.
create temporary table asked as
select n, reached.id as user_id, question.id as question_id, reward_nc, moment, (n + turn) % 8 = 0 as is_skipped, case key
  when 'AGE_BAND' then (
    select max(value_text) from quiz_options
    where question_id = question.id and left(value_text, 2)::integer <= coalesce(years_since(dob), 30)
  )
  else choices[(n * n / 3 + n / 2 + turn) % cardinality(choices) + 1]
end as value
from reached,
  unnest('{AGE_BAND,GEO_TYPE,LIFE_STAGE,COMMUTE,HOUSEHOLD_SIZE,FREE_TIME,INCOME_BAND}'::text[]) with ordinality as turns (key, turn)
  join quiz_questions as question using (key),
  lateral (select array(select value_text from quiz_options where question_id = question.id order by sort_order) as choices) as options,
  lateral (select greatest(joined, now() - (n % 35 + 1) * interval '1 day') + (turn * 48 - 47) * interval '1 hour' as moment) as time
where moment < now();

insert into quiz_showings (user_id, question_id, day) select user_id, question_id, india_day(moment) from asked;
insert into quiz_skips (user_id, question_id, skipped_at) select user_id, question_id, moment from asked where is_skipped;
insert into quiz_answers (user_id, question_id, chosen, reward_nc, answered_at)
select user_id, question_id, array[value], reward_nc, moment from asked where not is_skipped on conflict do nothing;

-- The ledger dates a move itself, so only the newest answers have their reward.
with paid as (
  update quiz_answers set paid_at = now()
  where answered_at > now() - interval '1 day' and user_id in (select id from reached) returning id, user_id, reward_nc
)
select ledger_move(
  'quiz_reward:' || id, system_wallet('ADMIN_NC'), user_wallet(user_id), reward_nc, 'quiz_reward', 'quiz_answers', id::text
) from paid;

drop table reached, asked;
