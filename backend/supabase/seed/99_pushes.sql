-- A made-up phone for each of the README's three people: their pushes show on the mailbox page.
insert into push_tokens (token, user_id, device_id, app_version)
select format('ExponentPushToken[phone-of-the-%s]', who), id, 'demo-' || who, '1.0.0'
from (values ('asha_tripathi', 'resident'), ('imran_s', 'moderator'), ('meera_joshi', 'admin')) as people (handle, who)
join profiles using (handle);

-- This file comes last: what the other seeds told people lies in the past, and is not pushed at the first start.
update push_queue
set created_at = told.created_at, next_try_at = told.created_at, ended_at = told.created_at,
  status = case when phone.token is null then 'skipped' else 'sent' end,
  last_error = case when phone.token is null then 'no_token' end
from notifications as told
left join push_tokens as phone using (user_id)
where told.id = notification_id;
-- What is left belongs to notifications that those seeds took back.
delete from push_queue where status = 'pending';
delete from timed_job_requests where job = 'send-push';
