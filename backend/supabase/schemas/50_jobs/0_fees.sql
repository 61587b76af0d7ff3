-- What posting a job costs where its category has no price of its own.
insert into public.app_fees (module, side, category_id, fee_nc) values
  ('jobs', 'list', 'default', 20),
  ('jobs', 'list', 'default_regular', 50);
