-- Who says no to marketing gets no more offers pushed. A yes switches nothing on: only the person does that. It runs
-- with the owner's rights, so that it holds whoever records the answer.
create function public.stop_marketing() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.notification_prefs set marketing = false where user_id = new.user_id and marketing;
  return null;
end $$;
create trigger stop_marketing after insert on public.consent_records
  for each row when (new.category = 'marketing' and not new.new_value) execute function public.stop_marketing();
