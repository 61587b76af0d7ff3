-- A hosted project opens every new table and function to everybody. Here nothing is open unless its own file says so:
-- a table has row-level security, grants and policies; a function has a grant.
alter default privileges revoke execute on functions from public;
alter default privileges in schema public revoke execute on functions from anon, authenticated;
alter default privileges in schema public revoke all on tables from anon, authenticated;
alter default privileges in schema public revoke all on sequences from anon, authenticated;
alter default privileges in schema extensions grant execute on functions to public;
