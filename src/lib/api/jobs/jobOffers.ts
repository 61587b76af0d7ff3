import { rightDate } from '../../clock';
import { supabase } from '../../supabase';

/** Declining an offer only marks its notifications read: the employer isn't told. */
export async function markOfferRead(userId: string, cardId: string) {
  await supabase
    .from('notifications')
    .update({ is_read: true, read_at: rightDate().toISOString() })
    .eq('user_id', userId)
    .eq('related_id', cardId)
    .eq('type', 'job_push_offer');
}
