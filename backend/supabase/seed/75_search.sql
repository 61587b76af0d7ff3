-- What people 4 to 12 have searched for lately: the more of them, the higher a term stands among the popular ones.
insert into public.search_log (city_id, user_id, query, results, top_module, created_at)
select
  'prayagraj', ('00000000-0000-4000-8000-' || lpad((3 + person)::text, 12, '0'))::uuid, query, results, module,
  now() - person * interval '5 hours'
from (values
  ('कमरा', 9, 8, 'rentals'), ('प्लंबर', 7, 4, 'workers'), ('बाइक', 6, 12, 'rentals'), ('चाट', 5, 5, 'discover'),
  ('laptop', 4, 4, 'market'), ('संगम', 3, 10, 'discover')
) as terms (query, people, results, module), generate_series(1, people) as person;
select public.count_popular_searches();
select public.count_search_words();
