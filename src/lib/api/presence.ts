import { rightDate } from '../clock';
import { getCachedUserId } from '../session/authCache';
import { supabase } from '../supabase';

/** Answers whether the backend has heard it. If not, the next sign of life will do. */
async function setPresence(is_online: boolean): Promise<boolean> {
  try {
    const id = await getCachedUserId();
    if (!id) return false;
    const presence = { is_online, last_seen_at: rightDate().toISOString() };
    const { error } = await supabase.from('my_profile').update(presence).eq('id', id);
    return !error;
  } catch {
    return false;
  }
}
export const updateLastSeen = () => setPresence(true);
export const setOffline = () => setPresence(false);
