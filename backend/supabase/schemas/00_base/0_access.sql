-- Older projects open every new table and function to everybody, newer ones not even to the secret key. Here nothing is
-- open to people unless its own file says so: a table has row-level security, grants and policies; a function has a grant.
-- The secret key, with which background functions come, may do all.
alter default privileges revoke execute on functions from public;
alter default privileges in schema public revoke execute on functions from anon, authenticated;
alter default privileges in schema public revoke all on tables from anon, authenticated;
alter default privileges in schema public revoke all on sequences from anon, authenticated;
alter default privileges in schema public grant all on tables to service_role;
alter default privileges in schema public grant all on sequences to service_role;
alter default privileges in schema public grant all on functions to service_role;
alter default privileges in schema extensions grant execute on functions to public;

-- What policies ask for in the reader's name, and nobody may read by itself: the interface shows only `public`.
create schema if not exists private;
