import { rpc } from '../rpc';
import type { ConsentKey } from './consent';

/** The privacy notice that the app shows now. */
export const NOTICE_VERSION = 'v2';

export type ConsentRecord = { ok: boolean; error?: string } & { [Key in ConsentKey]?: boolean } & {
  /** Of the notice that the last answer was given to. */
  notice_version?: string | null;
  accepted_at?: string | null;
  updated_at?: string | null;
};

export async function getMyConsents(): Promise<ConsentRecord> {
  const { data, error } = await rpc('consent_get_my');
  if (error) throw new Error(error.message);
  return data as ConsentRecord;
}

const versionNumber = (version: string | null | undefined) => Number(/\d+/.exec(version ?? '')?.[0] ?? 0);

export const isOlderNotice = (version?: string | null) => versionNumber(version) < versionNumber(NOTICE_VERSION);

/** Whether the notice has changed since the person agreed. A failure asks nobody. */
export async function needsConsentRefresh(): Promise<boolean> {
  try {
    const { ok, notice_version } = await getMyConsents();
    return ok && isOlderNotice(notice_version);
  } catch {
    return false;
  }
}
