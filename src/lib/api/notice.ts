import { rpc } from '../rpc';
import { getCachedUserId } from '../session/authCache';
import type { ConsentKey } from './consent';
import { dataOf } from './result';

/** The privacy notice that the app shows now. */
export const NOTICE_VERSION = 'v2';

/** Without a field for what the person hasn't answered yet. */
export type ConsentRecord = { [Key in ConsentKey]?: boolean } & {
  ok: true;
  /** Of the notice that the last answer was given to. */
  notice_version: string | null;
  accepted_at: string | null;
  updated_at: string | null;
};

export const getMyConsents = () => dataOf(rpc('consent_get_my'));

/**
 * Whether the person has said no to this use of their data. Guests, and who was never asked, have not. It throws where the
 * backend can't be asked.
 */
export const hasRefused = async (use: ConsentKey): Promise<boolean> =>
  (await getCachedUserId()) !== null && (await getMyConsents())[use] === false;

const versionNumber = (version: string | null | undefined) => Number(/\d+/.exec(version ?? '')?.[0] ?? 0);

export const isOlderNotice = (version?: string | null) => versionNumber(version) < versionNumber(NOTICE_VERSION);

/** Whether the notice has changed since the person agreed. A failure asks nobody. */
export async function needsConsentRefresh(): Promise<boolean> {
  try {
    return isOlderNotice((await getMyConsents()).notice_version);
  } catch {
    return false;
  }
}
