-- Everybody who has signed up has answered the privacy notice, some more generously than others.
insert into consent_records (user_id, category, new_value, notice_version, changed_at)
select
  profiles.id, category, category = 'basic_profile' or (category = 'location' and verification_level > 0), 'v2',
  onboarding_completed_at
from profiles, unnest(array[
  'basic_profile', 'location', 'contact', 'profession_income', 'marketing', 'behavior_analytics', 'third_party_sharing'
]) as category
where onboarding_completed;
