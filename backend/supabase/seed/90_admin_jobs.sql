-- Two workers' documents that wait for an admin. No screen uploads any; the picture is a drawing.
insert into job_worker_documents (worker_profile_id, user_id, document_type, title, file_url, created_at)
select worker.id, worker.user_id, kind, title, 'http://localhost:8765/files/job-documents/samples/document.png',
  now() - hours * interval '1 hour'
from (values
  ('50000000-0000-4000-8000-000000000007'::uuid, 'skill_certificate', 'आईटीआई का प्रमाणपत्र', 9),
  ('50000000-0000-4000-8000-000000000038', 'experience_letter', 'पिछले ठेकेदार का अनुभव पत्र', 4)
) as paper (worker_id, kind, title, hours)
join job_worker_profiles as worker on worker.id = paper.worker_id;
