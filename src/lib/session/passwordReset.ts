import { appLink } from '@/platform/links';
import { storage } from '@/platform/storage';
import { supabase } from '../supabase';

const ASKED = '@nuvato/reset_asked';
/** The link in the mail works as long. */
const WAITED_FOR_MS = 60 * 60_000;

/** Mails a link to a new password. */
export async function sendResetLink(email: string) {
  const { error } = await supabase.auth.resetPasswordForEmail(email, { redirectTo: appLink('reset-password') });
  if (!error) await storage.set(ASKED, String(Date.now())).catch(() => {});
  return error;
}

/** Whether this phone waits for such a link, once: one that it never asked for may be a stranger's. */
export async function takeAskedReset(): Promise<boolean> {
  const asked = await storage.get(ASKED).catch(() => null);
  await storage.remove(ASKED).catch(() => {});
  return Date.now() - Number(asked) < WAITED_FOR_MS;
}
