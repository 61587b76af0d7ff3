-- After some years of work: Ritu has 400 friends, of whom 250 have applied for one job of hers, the first of them two months
-- ago. Rajesh works for her, and has applied to 120 other employers since.
create temporary table crowd as select n, gen_random_uuid() as id from generate_series(1, 400) as n;
insert into auth.users (id, email) select id, 'crowd' || n || '@nuvato.test' from crowd;
update public.profiles set full_name = 'Friend ' || n, handle = 'crowd_' || n, home_city_id = 'prayagraj', verification_level = 1
from crowd where crowd.id = profiles.id;
insert into public.job_worker_profiles (user_id, city_id) select id, 'prayagraj' from crowd;

insert into public.friendships (requester_id, addressee_id, status, accepted_at)
select crowd.id, ritu.id, 'accepted', now() - n * interval '1 day' from crowd, public.profiles as ritu
where ritu.handle = 'ritu_saxena';

create temporary table jobs as
select gen_random_uuid() as id, n, case n when 0 then ritu.id else crowd.id end as employer_id
from generate_series(0, 120) as n left join crowd using (n), public.profiles as ritu where ritu.handle = 'ritu_saxena';
insert into public.job_cards_v2 (
  id, employer_id, city_id, title, description, category_group, role, pay_min_paise, openings, expires_at
)
select
  id, employer_id, 'prayagraj', case n when 0 then 'Wire our new shop' else 'Wire shop ' || n end,
  'Two rooms and a new switchboard.', 'Technicians & Repairs (Blue Collar)', 'Electrician', 50000, 5, now() + interval '20 days'
from jobs;
insert into public.job_applications_v2 (job_card_id, applicant_id, worker_profile_id, cover_note, applied_at)
select jobs.id, crowd.id, worker.id, 'I can come on day ' || crowd.n, now() - crowd.n * interval '6 hours'
from jobs, crowd join public.job_worker_profiles as worker on worker.user_id = crowd.id where jobs.n = 0 and crowd.n <= 250;

insert into public.job_applications_v2 (job_card_id, applicant_id, worker_profile_id, status, applied_at)
select
  jobs.id, worker.user_id, worker.id, case n when 0 then 'hired' else 'pending' end,
  now() - case n when 0 then 90 * interval '1 day' else n * interval '1 hour' end
from jobs, public.job_worker_profiles as worker join public.profiles on profiles.id = user_id where handle = 'rajesh_pal';
insert into public.job_engagements (employer_id, worker_id, job_card_id, application_id, category_group, role)
select jobs.employer_id, applicant_id, job_card_id, application.id, 'Technicians & Repairs (Blue Collar)', 'Electrician'
from public.job_applications_v2 as application join jobs on jobs.id = job_card_id where n = 0 and application.status = 'hired';
drop table crowd, jobs;
