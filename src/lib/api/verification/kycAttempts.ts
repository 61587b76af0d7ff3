/*
 * Records that a person wants a document checked, and reads such attempts back from
 * `kyc_attempts`. A new attempt starts as pending, and nothing here moves it on; the last reader
 * looks only for attempts marked as succeeded.
 */
import type { Json, Tables } from '../../database';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf } from '../result';

export type KycAttempt = Tables<'kyc_attempts'>;

const DOC_TYPES = ['aadhaar', 'pan', 'dl', 'rc', 'passport', 'voter_id', 'address_proof'];

/** The profile's chip says "address". */
const storedType = (docType: string) => (docType === 'address' ? 'address_proof' : docType);

/** Notes that somebody wants a document checked. Nothing outside is called. */
export async function startKycAttempt({
  docType = '',
  meta = {},
}: {
  docType?: string;
  meta?: Json;
} = {}): Promise<KycAttempt> {
  const doc_type = storedType(docType);
  // Checked after the translation: "address" passes as "address_proof", while an empty type is
  // refused before the session is asked.
  if (!DOC_TYPES.includes(doc_type)) throw new Error(`Unsupported docType: ${docType}`);
  const user_id = await getCachedUserId();
  if (!user_id) throw new Error('Not signed in');
  // The default above covers only a missing `meta`; a null one becomes an empty object here.
  const attempt = { user_id, doc_type, status: 'pending', vendor: 'digilocker', meta: meta ?? {} };
  return dataOf(supabase.from('kyc_attempts').insert(attempt).select().single());
}

export const listMyKycAttempts = ({ docType, limit = 20 }: { docType?: string; limit?: number } = {}) =>
  dataOf(
    supabase
      .from('kyc_attempts')
      .select()
      .match(docType ? { doc_type: storedType(docType) } : {})
      .order('created_at', { ascending: false })
      .limit(limit),
  );

/** The newest verified attempt of each kind of document; none where they can't be read. */
export async function getLatestVerifiedByDoc(userId?: string) {
  const user_id = userId ?? (await getCachedUserId().catch(() => null));
  if (!user_id) return {};
  const { data } = await supabase
    .from('kyc_attempts')
    .select('doc_type, status, verified_at, vendor_ref, created_at')
    .match({ user_id, status: 'succeeded' })
    .order('verified_at', { ascending: false, nullsFirst: false });
  // Of entries with the same key the last one wins, so the newest must come last. PAN attempts
  // verified in May and March arrive as May, March; reversed, May overwrites March. Undated ones
  // were sorted to the end and so lose to dated ones.
  return Object.fromEntries((data ?? []).reverse().map((attempt) => [attempt.doc_type, attempt]));
}
