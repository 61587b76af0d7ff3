/** Capitals and digits only, ten at most. */
export const normalizePan = (value: unknown) =>
  String(value ?? '')
    .replace(/[^a-zA-Z0-9]/g, '')
    .toUpperCase()
    .slice(0, 10);

export const isValidPan = (value: unknown) => /^[A-Z]{5}[0-9]{4}[A-Z]$/.test(normalizePan(value));

/** What is still wrong with a PAN that is being typed; empty where nothing is. */
export function panHint(value: unknown): string {
  const pan = normalizePan(value);
  const missing = 10 - pan.length;
  if (!pan || isValidPan(pan)) return '';
  if (missing > 0) return `${missing} more character${missing === 1 ? '' : 's'} to go`;
  if (!/^[A-Z]{5}/.test(pan)) return 'First 5 characters must be letters';
  if (!/^.{5}[0-9]{4}/.test(pan)) return 'Characters 6–9 must be digits';
  return 'Last character must be a letter';
}

const PAN_ERRORS = new Map(
  Object.entries({
    not_authenticated: 'Please sign in again.',
    profile_missing: "We couldn't find your profile.",
    account_blocked: 'Your account is restricted. Please contact support.',
    level2_required: 'Complete Level 2 verification first.',
    home_city_required: 'Set your home city in Profile first.',
    consent_required: 'Please accept the declaration to continue.',
    invalid_pan: "That PAN doesn't look right. Format: ABCDE1234F.",
    pan_photo_required: 'Please capture a photo of your PAN card.',
    selfie_required: 'Please capture your live selfie.',
    already_pending: 'Your PAN is already under review.',
    already_verified: 'Your PAN is already verified.',
    pan_already_used:
      'This PAN is already verified on another Nuvato account. A PAN can be linked to only one account.',
    not_a_moderator: 'You are not a moderator.',
    other_city: 'This request belongs to another city.',
    already_decided: 'This request has already been decided.',
    already_voted: 'You have already voted. Votes are final.',
    cannot_vote_on_self: 'You cannot review your own request.',
    not_admin: 'Admin access required.',
    not_found: 'Request not found.',
  }),
);

export const humanizePanError = (code?: string | null) =>
  code ? (PAN_ERRORS.get(code) ?? code) : 'Something went wrong. Please try again.';

/** Its message is shown as it stands: `friendlyError` would take "already verified" for a rental's handover. */
export class PanRefusal extends Error {}
