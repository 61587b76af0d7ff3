import { hasRefused } from '@/lib/api/notice';
import type { Tables } from '@/lib/database';
import { SHARE_BASE_URL } from '@/lib/settings';
import { supabase } from '@/lib/supabase';
import { openLink } from '@/platform/openLink';

type Profile = Partial<Tables<'my_profile'>> | null;

/**
 * Tells the support page who is asking. Never the access token: addresses end up in histories and logs. Email and phone only
 * as far as the privacy settings allow that.
 */
export async function buildSupportUrl(profile?: Profile): Promise<string> {
  const session = await supabase.auth.getSession().catch(() => null);
  const sharesContact = !(await hasRefused('contact').catch(() => true));
  const query = Object.entries({
    from: 'app',
    n: profile?.full_name || profile?.handle,
    e: sharesContact && session?.data.session?.user.email,
    p: sharesContact && profile?.phone_e164,
    uc: profile?.user_code,
    ci: profile?.home_city_id || profile?.city_id || profile?.current_city_id,
  }).flatMap(([key, value]) => (value ? `${key}=${encodeURIComponent(value)}` : []));
  return `${SHARE_BASE_URL.replace(/\/+$/, '')}/support?${query.join('&')}`;
}

/** Returns whether the page opened. It never fails. */
export async function openSupportSite(profile?: Profile): Promise<boolean> {
  try {
    return await openLink(await buildSupportUrl(profile));
  } catch (error) {
    console.warn('[supportLink] openSupportSite failed:', (error as Error).message);
    return false;
  }
}
