-- The level that posting takes in each module. The forms ask before they open, post_begin() when they are sent.
insert into public.app_config (key, value, description) values
  ('rentals_min_level_post', '1', 'Verification level needed to post a rental'),
  ('marketplace_min_level_post', '1', 'Verification level needed to post in the marketplace'),
  ('jobs_min_level_post', '1', 'Verification level needed to post a job'),
  ('events_min_level_post', '1', 'Verification level needed to post an event'),
  ('discover_min_level_post', '1', 'Verification level needed to post a place'),
  ('citynews_min_level_post', '2', 'Verification level needed to post city news');
