-- Whose word doesn't count against others for now, as `word_counts` (35_community) asks: it was wrong, or it has already hidden
-- or marked something that staff have yet to decide.
create view public.taken_words with (security_invoker) as
select reporter_id, item_id, status = 'dismissed' as was_wrong, created_at
from public.item_reports
where kind = 'item' and public.is_accusation(reason) and (status = 'dismissed' or status = 'pending' and has_acted)
union all
select reporter_id, null, true, created_at from public.chat_reports where status = 'dismissed';
