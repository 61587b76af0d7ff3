insert into app_config (key, value, description) values
  ('home_layout_grid', '0', '1 shows the Home tab as a grid of modules, 0 as the feed'),
  ('easy_voice_bar', '1', '0 switches voice search off'),
  ('rentals_min_level_post', '1', 'Verification level needed to post a rental'),
  ('marketplace_min_level_post', '1', 'Verification level needed to post in the marketplace'),
  ('jobs_min_level_post', '1', 'Verification level needed to post a job'),
  ('events_min_level_post', '1', 'Verification level needed to post an event'),
  ('discover_min_level_post', '1', 'Verification level needed to post a place'),
  ('citynews_min_level_post', '2', 'Verification level needed to post city news');

insert into app_fees (module, side, category_id, fee_nc) values
  ('jobs', 'list', 'default', 20),
  ('jobs', 'list', 'default_regular', 50);
