import { playSound } from '@/platform/speech';
import { rightDate } from '../clock';
import { getCachedUserId } from '../session/authCache';
import { supabase } from '../supabase';

type Tour = { screen: string; lang?: string; force?: boolean };

// A change of language asks again while the first call may still wait for the backend.
const screensInFlight = new Set<string>();

export const tourPath = (screen: string, lang: string): string =>
  `${screen.toLowerCase().replace(/[^a-z0-9_-]/g, '')}/${lang === 'hi' ? 'hi' : 'en'}.mp3`;

/** Plays a screen's spoken introduction at a person's first visit, on whichever phone. Returns whether it began. */
export async function maybePlayAudioTour({ screen, lang = 'hi', force = false }: Tour): Promise<boolean> {
  if (!screen || screensInFlight.has(screen)) return false;
  screensInFlight.add(screen);
  try {
    const userId = await getCachedUserId();
    if (!userId) return false;
    const visit = { user_id: userId, screen_name: screen };
    if (!force) {
      const { data } = await supabase.from('first_seen_screens').select('seen_at').match(visit).maybeSingle();
      if (data?.seen_at) return false;
    }
    await supabase.from('first_seen_screens').upsert({ ...visit, seen_at: rightDate().toISOString() });
    await playSound(supabase.storage.from('tts-tours').getPublicUrl(tourPath(screen, lang)).data.publicUrl, () => {});
    return true;
  } catch {
    return false;
  } finally {
    screensInFlight.delete(screen);
  }
}

/** Lets the tour play again at the next visit. */
export async function resetAudioTour({ screen }: { screen: string }): Promise<boolean> {
  const userId = await getCachedUserId().catch(() => null);
  if (!screen || !userId) return false;
  const { error } = await supabase.from('first_seen_screens').delete().match({ user_id: userId, screen_name: screen });
  return !error;
}
