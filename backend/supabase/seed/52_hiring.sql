-- Finished work, a card with applicants in every state, and hire chats at each stage of a deal.
create function pg_temp.seeded(p_area text, p_number int) returns uuid language sql
return (p_area || '000000-0000-4000-8000-' || lpad(p_number::text, 12, '0'))::uuid;

-- What the better-known workers did in the last months, and what the two sides said of each other.
create temporary table finished as
select
  gen_random_uuid() as id, pg_temp.seeded('00', worker) as worker_id, pg_temp.seeded('00', employer) as employer_id,
  now() - days_ago * interval '1 day' as ended, rupees, score, review
from (values
  (7, 12, 12, 2100, 10, 'दुकान की पूरी वायरिंग तीन दिन में कर दी। काम साफ़-सुथरा।'),
  (7, 12, 55, 700, 9, 'बुलाते ही आ गए।'),
  (7, 51, 30, 1400, 9, 'Fixed the inverter and explained what was wrong.'),
  (7, 30, 80, 700, 8, null),
  (32, 57, 25, 1100, 7, 'काम ठीक किया, थोड़ा देर से आए।'),
  (46, 39, 15, 450, 9, 'टंकी का रिसाव उसी दिन ठीक हो गया।'),
  (46, 51, 60, 250, 8, null),
  (38, 33, 20, 4800, 10, 'Restored two old teak doors beautifully.'),
  (38, 33, 70, 1600, 9, null),
  (28, 30, 40, 6000, 8, 'छत का प्लास्टर अच्छा किया।'),
  (4, 39, 18, 1500, 10, 'कथक की पोशाकें समय पर और सही नाप की मिलीं।'),
  (41, 51, 35, 4000, 9, 'Good, simple home food.'),
  (19, 57, 45, 2500, 9, 'बिटिया की शादी का मेकअप सबको पसंद आया।'),
  (31, 12, 28, 3000, 9, 'बेटे के गणित में नंबर बढ़े।'),
  (56, 30, 50, 12000, 8, null),
  (10, 57, 22, 3000, 9, 'रोज़ समय पर आते हैं।')
) as work (worker, employer, days_ago, rupees, score, review);

insert into job_engagements (
  id, employer_id, worker_id, category_group, role, skill_id, agreed_pay_paise, pay_unit, status,
  employer_confirmed, worker_confirmed, completed_at, created_at
)
select
  finished.id, employer_id, worker_id, category_group, role, skill.id, rupees * 100, 'fixed', 'completed', true, true,
  ended, ended - interval '4 days'
from finished join job_worker_skills as skill on user_id = worker_id and is_primary;

insert into job_ratings_v2 (engagement_id, rating_direction, rater_id, rated_id, scores, overall_score, review_text, created_at)
select
  id, 'employer_rates_worker', employer_id, worker_id,
  jsonb_build_object('skill', score, 'punctuality', score - 1, 'communication', score, 'professionalism', score, 'value', score),
  score - 0.2, review, ended
from finished
union all
select
  id, 'worker_rates_employer', worker_id, employer_id, '{"payment": 10, "respect": 9, "clarity": 8, "environment": 9}', 9.2,
  case when score = 10 then 'पैसे उसी दिन मिल गए।' end, ended
from finished;
select show_job_ratings(id) from finished;

insert into job_profile_comments (
  target_type, target_user_id, engagement_id, commenter_id, comment_text, reply_text, created_at
)
select 'worker', worker_id, id, employer_id, 'भरोसे के लायक हैं, आगे भी इन्हीं को बुलाएँगे।', 'धन्यवाद जी।', ended from finished where score = 10;
drop table finished;

-- aisha_rizvi is having a house done up.
insert into job_cards_v2 (
  id, employer_id, city_id, neighborhood_id, title, description, category_group, role, pay_min_paise, pay_max_paise,
  openings, created_at, expires_at
) values (
  pg_temp.seeded('52', 1), pg_temp.seeded('00', 33), 'prayagraj', 'civil_lines', 'पुराने बंगले की पुताई के लिए कारीगर',
  'सिविल लाइंस के एक पुराने बंगले में पुट्टी और पुताई का काम है, लगभग दस दिन का। सामान हमारा, दोपहर की चाय भी।',
  'Construction & Labor', 'Painter', 60000, 75000, 3, now() - interval '4 days', now() + interval '26 days'
);
insert into job_applications_v2 (id, job_card_id, applicant_id, worker_profile_id, status, cover_note, applied_at)
select
  pg_temp.seeded('52', 100 + worker), pg_temp.seeded('52', 1), pg_temp.seeded('00', worker), pg_temp.seeded('50', worker),
  status, note, now() - hours_ago * interval '1 hour'
from (values
  (26, 'pending', 3, 'हेल्पर का काम कर सकता हूँ, कल से खाली हूँ।'),
  (32, 'viewed', 20, null),
  (28, 'shortlisted', 50, 'प्लास्टर की मरम्मत और पुताई दोनों कर दूँगा।'),
  (44, 'shortlisted', 80, 'तीन साल से पुट्टी-पेंट कर रहा हूँ।'),
  (34, 'rejected', 70, null),
  (10, 'withdrawn', 90, null)
) as applied (worker, status, hours_ago, note);
-- She had invited them, so the card is open to them.
insert into job_invitations (job_card_id, employer_id, worker_user_id, status, created_at, responded_at)
select job_card_id, employer_id, applicant_id, 'accepted', applied_at - interval '1 hour', applied_at
from job_applications_v2 where job_card_id = pg_temp.seeded('52', 1);

-- Chats 201 to 206, played through the procedures that a phone calls.
insert into hire_conversations (id, employer_id, worker_id, worker_profile_id, category_group, role, city_id)
select pg_temp.seeded('52', chat), pg_temp.seeded('00', 33), user_id, worker_profile_id, category_group, role, 'prayagraj'
from (values (201, 46), (202, 56), (203, 38), (204, 41), (205, 4), (206, 24)) as chats (chat, worker)
join job_worker_skills on user_id = pg_temp.seeded('00', worker) and is_primary;

do $$
declare
  step record;
  chat uuid;
  deal uuid;
  answer jsonb;
begin
  for step in select * from (values
    (201, 33, 'say', 'नमस्ते सुरेश जी, छत की टंकी से पानी टपक रहा है।'),
    (201, 46, 'say', 'जी, कल सुबह आकर देख लेता हूँ।'),
    (202, 33, 'say', 'I need photos of a finished house, inside and out.'),
    (202, 56, 'propose', '6000'),
    (203, 33, 'say', 'इरफ़ान भाई, बरामदे की चार खिड़कियाँ बनवानी हैं।'),
    (203, 33, 'propose', '5000'),
    (203, 38, 'say', 'पुरानी लकड़ी है, मेहनत ज़्यादा लगेगी।'),
    (203, 38, 'counter', '5800'),
    (204, 33, 'propose', '1500'),
    (204, 41, 'accept', null),
    (204, 41, 'say', 'रविवार को दस बजे पहुँच जाऊँगी।'),
    (205, 33, 'propose', '2400'),
    (205, 4, 'accept', null),
    (205, 4, 'say', 'परदे तैयार हैं।'),
    (205, 4, 'confirm', null),
    (206, 33, 'propose', '900'),
    (206, 24, 'accept', null),
    (206, 24, 'confirm', null),
    (206, 33, 'confirm', null),
    (144, 33, 'hire', 'पंकज जी, सोमवार सुबह नौ बजे आ जाइए।')
  ) as steps (about, person, does, words) loop
    perform set_config('request.jwt.claims', jsonb_build_object('sub', pg_temp.seeded('00', step.person))::text, true);
    chat := pg_temp.seeded('52', step.about);
    deal := (select id from hire_deals where conversation_id = chat and is_open);
    case step.does
      when 'say' then answer := hire_send_message(chat, 'text', step.words);
      when 'propose', 'counter' then answer := hire_propose_deal(
        chat, step.words::bigint * 100, 'fixed', india_day() + case when step.about < 205 then 2 else 0 end,
        p_work_address => 'थॉर्नहिल रोड, सिविल लाइंस', p_parent_deal_id => deal
      );
      when 'accept' then answer := hire_respond_deal(deal, 'accept');
      when 'confirm' then answer := hire_confirm_completion(deal);
      when 'hire' then answer := job_v2_set_application_status(chat, 'hired', p_message => step.words);
    end case;
    perform refuse(answer ->> 'error', step::text);
  end loop;
  perform set_config('request.jwt.claims', '', true);
end $$;

update hire_messages set created_at = created_at - interval '2 hours';
update hire_conversations set created_at = created_at - interval '3 hours';
delete from notifications where deep_link like '/jobs/chat/%' or deep_link like '/chat/hire/%';
drop function pg_temp.seeded;
