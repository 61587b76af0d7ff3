/*
 * Takes a person's PAN with two photos, shows them how it stands, and serves the moderators who
 * vote and the admins who decide. Submitting checks the form, then the profile, then stores the
 * photos, and only then calls the procedure. Votes are tallied in the database: this code sends
 * one vote and gets the tally back. There is no fallback to a table here, and refusals of most
 * procedures pass through `panError` to become worded errors.
 */
import { WordedError } from '@/design/language/friendlyError';
import { rpc } from '../../rpc';
import { isValidPan, normalizePan, panRefusal } from '../../verification/pan';
import { getMyProfile } from '../myProfile';
import { dataOf, resultOf } from '../result';
import { type DeviceMeta, deviceMetaOr, type ListFilter, type Text, trimmed } from './calls';
import { signRowKyc, uploadToVerificationBucket } from './identityMedia';

export { humanizePanError, isValidPan, normalizePan, panHint } from '../../verification/pan';

type Decided = 'PENDING' | 'APPROVED' | 'REJECTED';
type Vote = 'approve' | 'reject';
/**
 * Shared by the person's status, the reply to a vote and the listed rows, so a change here reaches
 * all three.
 */
type Tally = { approve_votes: number; reject_votes: number; quorum_required: number };

/**
 * NONE exists only here: a listed request has one of the three states in `Decided`.
 */
export type PanStatus = Tally &
  Record<'pan_last4' | 'submitted_at' | 'review_note', string | null> & { status: 'NONE' | Decided };
/**
 * `settled` comes from the database; nothing here compares votes with the quorum.
 */
export type PanVote = Tally & { settled: boolean; status: Decided };

/**
 * Carries the full PAN, where the person's own status has only `pan_last4`. Both image addresses
 * are as stored and need `signPanRow` before they are shown.
 */
export type PanRequestRow = Tally & {
  id: string;
  user_id: string;
  city_id: string;
  status: Decided;
  submitted_at: string;
  decided_at: string | null;
  pan_number: string;
  pan_image_url: string;
  selfie_image_url: string;
  name_snapshot: string | null;
  full_name: string | null;
  handle: string;
  avatar_url: string | null;
  verification_level: number;
  consent: boolean;
  moderator_count: number;
  my_vote: Vote | null;
  votes: { vote: Vote; note: string | null; handle: string | null; created_at: string }[];
  review_note: string | null;
  source: string;
  decision_source: string | null;
};

/** A refusal comes with its code in `error`, all else with a message. */
function panError(failure: unknown) {
  // The code goes first because `panRefusal` is also called with bare codes below; the message
  // serves only where there is none.
  const { error, message } = failure as { error?: string; message?: string };
  return panRefusal(error ?? message);
}

/**
 * A failed read also gets a `status`, so callers can read that field either way. NONE alone
 * therefore doesn't prove that nothing was submitted: `ok` tells the two apart.
 */
export async function getMyPanStatus() {
  const reply = await resultOf(rpc('user_get_my_pan_status'));
  return reply.ok ? reply : { ...reply, status: 'NONE' as const };
}

type Submission = {
  panNumber: Text;
  panPhotoUri?: string;
  selfieUri?: string;
  /** The photos' types, where the picker told them. */
  panPhotoType?: string;
  selfieType?: string;
  consent?: boolean;
  deviceMeta?: DeviceMeta;
};

/**
 * What can be judged from the form alone comes first, so a mistake there costs no request. The
 * profile is read next, and the photos are sent last, when nothing else can be refused on this
 * side.
 */
export async function submitPanVerification({ panNumber, panPhotoUri, selfieUri, consent, ...more }: Submission) {
  if (!isValidPan(panNumber))
    throw new WordedError({
      en: 'Enter a valid 10-character PAN (e.g. ABCDE1234F).',
      hi: '10 अक्षर का सही PAN लिखें (जैसे ABCDE1234F)।',
    });
  if (!panPhotoUri) throw panRefusal('pan_photo_required');
  if (!selfieUri) throw panRefusal('selfie_required');
  if (consent !== true) throw panRefusal('consent_required');
  const profile = await getMyProfile();
  if (!profile) throw panRefusal('not_authenticated');
  // Level 1 is not enough: the profile must show 2 or more.
  if (profile.verification_level < 2)
    throw new WordedError({
      en: 'Complete Level 2 verification before adding your PAN.',
      hi: 'PAN जोड़ने से पहले लेवल 2 वेरिफ़ाई करें।',
    });

  // The id comes from the profile just read and not from the caller, so the photos lie under the
  // reader's own folder.
  const upload = (pathPrefix: string, localUri: string, mimeType?: string) =>
    uploadToVerificationBucket({ uid: profile.id, pathPrefix, localUri, mimeType });
  // Both photos are stored, one after the other, before the procedure is called. A failed upload
  // therefore throws its own error; only a refusal by the procedure goes through `panError`.
  // Another try with the same photos doesn't upload them again.
  return dataOf(
    rpc('user_submit_pan_verification', {
      p_pan_number: normalizePan(panNumber),
      p_pan_image_url: await upload('pan/card', panPhotoUri, more.panPhotoType),
      p_selfie_image_url: await upload('pan/selfie', selfieUri, more.selfieType),
      p_consent: true,
      p_device_meta: deviceMetaOr(more.deviceMeta),
    }),
    panError,
  );
}

// The lists bring the photos' stored addresses, which `signPanRow` makes viewable for ten minutes.

/** Who waits longest comes first, and last what the reader has voted on. */
export const moderatorListPanRequests = ({
  status = 'PENDING',
  limit = 100,
  offset = 0,
}: Pick<ListFilter, 'status' | 'limit' | 'offset'> = {}) =>
  dataOf(rpc('moderator_list_pan_requests', { p_status: status, p_limit: limit, p_offset: offset }), panError);

export async function moderatorVotePanRequest({
  requestId,
  vote,
  note,
}: {
  requestId: string;
  vote: Vote;
  note?: Text;
}) {
  if (!requestId) throw new Error('Missing request id.');
  // The type already says so, but it isn't there at run time, and a vote may come from untyped
  // data.
  if (vote !== 'approve' && vote !== 'reject') throw new Error('Invalid vote.');
  // Spaces alone don't count as a reason. An approval needs none, and its blank note goes out as
  // null.
  if (vote === 'reject' && !trimmed(note))
    throw new WordedError({
      en: 'Please tell the user why, so they know what to fix.',
      hi: 'कारण लिखें, ताकि वे जान सकें कि क्या ठीक करना है।',
    });
  return dataOf(
    rpc('moderator_vote_pan_request', { p_request_id: requestId, p_vote: vote, p_note: trimmed(note) || null }),
    panError,
  );
}

/**
 * The order can't be chosen, as no parameter for it is sent to the procedure.
 */
type Search = Omit<ListFilter, 'newestFirst'> & { search?: Text };

/**
 * A blank search becomes null, so the procedure sees no search and not one for an empty text.
 */
export const adminListPanRequests = ({ cityId = null, status = null, search, limit = 200, offset = 0 }: Search = {}) =>
  dataOf(
    rpc('admin_list_pan_requests', {
      p_city_id: cityId,
      p_status: status,
      p_search: trimmed(search) || null,
      p_limit: limit,
      p_offset: offset,
    }),
    panError,
  );

/**
 * One call decides, without regard to the votes on this side. `seenStage` goes along so that the
 * procedure can know which status the decision was based on; left out, it is sent as null.
 */
export async function adminDecidePanRequest({
  requestId,
  approve,
  note,
  seenStage,
}: {
  requestId: string;
  approve: boolean;
  note?: Text;
  /** The request's status in the list that it is decided from. */
  seenStage?: PanRequestRow['status'];
}) {
  if (!requestId) throw new Error('Missing request id.');
  // Checked before the call, so a refusal without a reason never reaches the database.
  if (!approve && !trimmed(note))
    throw new WordedError({
      en: 'A rejection note is required — the user sees it verbatim.',
      hi: 'नामंज़ूर करने का कारण लिखें — वह व्यक्ति को वैसा ही दिखता है।',
    });
  return dataOf(
    rpc('admin_decide_pan_request', {
      p_request_id: requestId,
      p_approve: approve,
      p_note: trimmed(note) || null,
      p_seen_stage: seenStage ?? null,
    }),
    panError,
  );
}

/**
 * Works on a copy, so the listed row keeps its stored addresses and can be signed again when the
 * links have run out. A photo that can't be signed keeps its stored address.
 */
export const signPanRow = (row: PanRequestRow) => signRowKyc(row);
