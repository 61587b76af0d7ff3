/*
 * Takes a person's request for Level 2 and gives moderators and admins the lists and decisions for
 * it. A submission checks profile and form, stores both photos in the private bucket and then
 * hands their addresses to a database procedure. Reads try a procedure first and fall back to the
 * table, whereas submissions and decisions have no second way. The person's own latest request
 * comes back with viewable photos, the lists do not.
 */
import { digitsOnly } from '@/design/basics/inputPresets';
import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { getMyProfile } from '../myProfile';
import { dataOf } from '../result';
import {
  type DeviceMeta,
  deviceMetaOr,
  type ListFilter,
  listParams,
  readLatest,
  readList,
  type Text,
  tablePage,
  trimmed,
} from './calls';
import { uploadToVerificationBucket } from './identityMedia';

export type Level2Request = {
  doc1_type?: string;
  doc1_number?: Text;
  doc1_photo_uri?: string;
  selfie_uri?: string;
  /** The photos' types, where the picker told them. */
  doc1_photo_type?: string;
  selfie_type?: string;
  consent?: boolean;
  device_meta?: DeviceMeta;
};

/**
 * The procedures and the table both answer in this shape, so code that shows a row must cope
 * without the optional fields.
 */
export type Level2Row = Tables<'verification_level2_requests'> & {
  status: 'PENDING' | 'APPROVED' | 'REJECTED';
  /** These four are missing where the table was read in place of the procedure. */
  current_verification_level?: number;
  user_handle?: string;
  user_full_name?: string | null;
  user_avatar?: string | null;
  /** What other accounts have in common with this request. */
  warnings?: Level2Warning[];
};

export type Level2Warning = 'number_taken' | 'phone_shared';

/** For those who review, in English: the console is, and the moderators' desk looks its Hindi up. */
export const LEVEL2_WARNINGS: Record<Level2Warning, string> = {
  number_taken: 'This Aadhaar number is approved on another account already.',
  phone_shared: 'Another account has given the same mobile number.',
};

/**
 * Read only on the way through the table. A column that `Level2Row` promises but this list lacks
 * would be undefined there without a type error, since the row type is stated by hand.
 */
const COLUMNS =
  'id, user_id, city_id, status, submitted_at, reviewed_at, review_note, doc1_type, doc1_number, doc1_image_url, selfie_image_url, name_from_l1, address_from_l1, pincode_from_l1, consent';
const requests = () => supabase.from('verification_level2_requests').select<string, Level2Row>(COLUMNS);

/**
 * The checks come before the uploads, so a refused form leaves no photo in the bucket. If the
 * procedure fails after them, sending the same photos again reuses the stored copies, because
 * `uploadToVerificationBucket` remembers what has arrived.
 */
export async function submitLevel2VerificationRequest(request: Level2Request) {
  const { doc1_photo_uri, selfie_uri } = request;
  const profile = await getMyProfile();
  if (!profile) throw new Error('Not logged in.');
  if (!trimmed(profile.home_city_id)) throw new Error('Home city is missing on your profile.');
  // Level 0 stops here; level 1 and above may go on.
  if (profile.verification_level < 1) throw new Error('Level 1 verification is required before applying for Level 2.');
  if (!doc1_photo_uri) throw new Error('Please capture your ID document photo.');
  if (!selfie_uri) throw new Error('Please capture your live selfie.');
  // Only a literal true counts, which is why the procedure can be given a fixed `p_consent`.
  if (request.consent !== true) throw new Error('Please accept the declaration to continue.');

  const upload = (pathPrefix: string, localUri: string, mimeType?: string) =>
    uploadToVerificationBucket({ uid: profile.id, pathPrefix, localUri, mimeType });
  // Only a missing type becomes AADHAAR. Upper case matters for the comparison with DL below: " dl
  // " counts as DL.
  const kind = trimmed(request.doc1_type ?? 'AADHAAR').toUpperCase();
  // A DL number keeps its letters, in upper case; other kinds are cut down to digits, so "1234
  // 5678 9012" goes out as "123456789012". The two uploads run one after the other, and the
  // procedure is called only when both have an address.
  return dataOf(
    rpc('user_submit_level2_request', {
      p_doc1_type: kind,
      p_doc1_number: kind === 'DL' ? trimmed(request.doc1_number).toUpperCase() : digitsOnly(request.doc1_number),
      p_doc1_image_url: await upload('level2/doc1', doc1_photo_uri, request.doc1_photo_type),
      p_selfie_image_url: await upload('level2/selfie', selfie_uri, request.selfie_type),
      p_consent: true,
      p_device_meta: deviceMetaOr(request.device_meta),
    }),
  );
}

/**
 * From the table, newest first with a limit of 1 asks for the range 0 to 0, a single row.
 */
export const getMyLevel2LatestRequest = () =>
  readLatest(
    () => rpc('user_get_my_level2_latest_request'),
    (userId) => tablePage(requests().eq('user_id', userId), { limit: 1 }),
  );

// The lists bring the photos' stored addresses. `useViewable` makes each viewable once it is shown: a link lives ten minutes,
// and a list can be read for an hour.

/** Of what waits the oldest comes first. */
export const moderatorListLevel2Requests = ({
  status = 'PENDING',
  limit = 50,
  offset = 0,
}: Pick<ListFilter, 'status' | 'limit' | 'offset'> = {}) =>
  readList(
    () => rpc('moderator_list_level2_requests', { p_status: status, p_limit: limit, p_offset: offset }),
    () => tablePage(requests(), { status, limit, offset, newestFirst: status !== 'PENDING' }),
  );

/**
 * Both ways get the same filter, so the fallback gives the same page and order. With the defaults
 * that is the newest 100 of any city and status.
 */
export const adminListLevel2Requests = (filter: ListFilter = {}) =>
  readList(
    () => rpc('admin_list_level2_requests', listParams(filter)),
    () => tablePage(requests(), filter),
  );

type Search = ListFilter & { fromDate?: string | Date | null; toDate?: string | Date | null; search?: string | null };

/** Where it fails, the older list answers, which knows neither dates nor search. */
export async function adminListLevel2RequestsV2({
  fromDate,
  toDate,
  search = null,
  limit = 200,
  ...filter
}: Search = {}) {
  // An unreadable date throws here. As this is called inside the `try`, that too leads to the
  // older list and not to an error for the caller.
  const iso = (date: Search['fromDate']) => (date ? new Date(date).toISOString() : null);
  try {
    const narrowed = { p_from_date: iso(fromDate), p_to_date: iso(toDate), p_search: search };
    return await dataOf(rpc('admin_list_level2_requests_v2', { ...listParams({ ...filter, limit }), ...narrowed }));
  } catch {
    // The limit is passed on because the older list would otherwise stop at its own default of
    // 100. `total` then counts just the rows of this page: with 500 matches and a limit of 200 it
    // says 200. If this list fails as well, its error reaches the caller.
    const rows = await adminListLevel2Requests({ ...filter, limit });
    return { rows, total: rows.length };
  }
}

type Decision = { requestId: Text; approve: boolean; note?: Text };

/**
 * Both roles send the same parameters and differ only in the procedure. A blank note goes out as
 * null, for refusals too.
 */
async function decide(who: 'moderator' | 'admin', { requestId, approve, note }: Decision) {
  if (!trimmed(requestId)) throw new Error('Missing request id');
  const params = { p_request_id: trimmed(requestId), p_approve: approve, p_note: trimmed(note) || null };
  return dataOf(rpc(who === 'admin' ? 'admin_decide_level2_request' : 'moderator_decide_level2_request', params));
}

export const moderatorDecideLevel2Request = (decision: Decision) => decide('moderator', decision);
export const adminDecideLevel2Request = (decision: Decision) => decide('admin', decision);
