/*
 * Checks how failures are put into words: which pattern answers a message, how numbers and field
 * names get into a sentence, and which texts are too technical to be shown. The tests on refusals
 * add to the module's shared table of sentences and nothing takes them out again, so what one of
 * them adds is still there for those after it.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { addRefusals, FRIENDLY_ERROR_RULES, friendlyAlert, friendlyError } from './friendlyError';

/**
 * Repeated here as the person reads it, because the module doesn't export it.
 */
const GENERIC = 'Something went wrong. Please try again.';

/**
 * One silent spy serves the whole file, since friendlyError warns about nearly everything it is
 * given.
 */
const logged = vi.spyOn(console, 'warn').mockImplementation(() => {});
// Calls from earlier tests must be forgotten, or the check that nothing was logged would count
// them. The void matters too: Vitest takes a function returned from beforeEach for a cleanup, and
// mockClear returns the mock.
beforeEach(() => void logged.mockClear());

// One message a rule, in the rules' order: whichever is caught by an earlier rule shows up here.
const MESSAGES = [
  'Invalid login credentials',
  'Email not confirmed',
  'A user with this email address has already been registered',
  'Password should be at least 8 characters.',
  'New password should be different from the old password.',
  'For security purposes, you can only request this after 42 seconds.',
  'Token has expired or is invalid',
  'Unable to validate email address: invalid format',
  'JWT expired',
  'permission denied for table profiles',
  'forbidden — not owner of this request',
  'Only the owner can edit this item',
  'only the renter can confirm',
  'Cannot unlock own listing',
  'duplicate_request',
  'no_units_left',
  'unit_required',
  'These dates are already booked',
  'Item not found or inactive',
  'This listing was removed by the Nuvato team',
  'new row for relation "rental_items" violates check constraint "rental_items_units_nonneg"',
  'You have 3 of these and cannot mark 5 as taken',
  'Total must be between 1 and 500',
  'Each unit type must have between 1 and 500 units',
  'Give your room a name',
  'Add your company details to post a regular job',
  'Verification level 2 required to post this job',
  'Posting fee of 20 NC has not been paid',
  'This job was removed and cannot be reposted',
  'Repost the job to make it live again',
  'This part of a job post cannot be changed here',
  'This account cannot post jobs',
  'account_banned',
  'daily_limit_reached',
  'post_cooldown: You can post again in 30 min.',
  'post_cooldown',
  'Please sign in to post a job',
  'Insufficient balance',
  'admin shard wallet missing',
  'rentals_min_level_post is 1',
  'Agreement not accepted',
  'Cannot one-tap cancel a running rental',
  'Request already cancelled',
  'Request is not pending',
  'Negotiation closed',
  'No open offer',
  'This item has active rentals',
  'Code did not match',
  'Handover already verified',
  'Handoff secret has expired',
  'No handoff secret',
  'Pickup handoff not available',
  'No pending cash return',
  'A listing takes at most 30 types',
  'Email rate limit exceeded',
  'File 6.0MB exceeds 5MB limit for "rental-photos"',
  'MIME "video/mp4" not allowed in "avatars". Allowed: image/jpeg',
  'TypeError: Failed to fetch',
  'R2 upload failed: HTTP 502',
  'SecureStore is not available',
  'function public.no_such(p_id uuid) does not exist',
  'null value in column "title" of relation "events"',
];

test('each message is answered by its own rule', () => {
  // findIndex stops at the first pattern that fits, just as friendlyError does, so a message
  // caught too early gives a lower index than its own.
  const answeredBy = MESSAGES.map((message) => FRIENDLY_ERROR_RULES.findIndex(({ pattern }) => pattern.test(message)));
  // The expected list is 0, 1, 2 and so on up to the last rule. A new rule therefore needs its
  // message at the same place in MESSAGES, or this fails.
  expect(answeredBy).toEqual([...FRIENDLY_ERROR_RULES.keys()]);
});

describe('an answer', () => {
  // The fallback passed below must not turn up in a single row. "cannot mark 5 as taken" holds one
  // number where the full message has two, so its answer names none. The last row asks for Hindi
  // and still gets the English text, as a readable message is passed on untranslated.
  test.each<[string, unknown, string, string]>([
    ['with the seconds', { message: MESSAGES[5] }, 'en', 'Please wait 42 seconds and try again.'],
    ['with the level', MESSAGES[26], 'hi', 'यह नौकरी डालने के लिए लेवल 2 सत्यापन चाहिए।'],
    ['with both counts', MESSAGES[21], 'en', "You have 3. You can't mark 5 as taken — raise the total first."],
    [
      'with one count',
      'cannot mark 5 as taken',
      'en',
      "You can't mark more as taken than you have. Raise the total first.",
    ],
    ['to a stranger in a chat', 'Forbidden — not party to the request', 'en', "This rental chat isn't yours."],
    ['to a stranger elsewhere', 'Forbidden — not owner', 'en', "You can't do that here."],
    ['from the browser Safari', new TypeError('Load failed'), 'hi', 'अभी इंटरनेट नहीं मिल रहा। कनेक्शन जाँचकर फिर कोशिश करें।'],
    ['to a sign-in that the operator has blocked', 'User is banned', 'hi', 'आपका खाता अभी यह नहीं कर सकता।'],
    ['that reads well already', 'Error: This coupon ended yesterday.', 'hi', 'This coupon ended yesterday.'],
  ])('%s', (_, error, lang, answer) => {
    expect(friendlyError(error, lang, 'the fallback')).toBe(answer);
  });

  // Each row trips another check: snake case, brackets, a technical word, the generic opening, or
  // 151 characters where 150 are allowed. The empty object becomes "[object Object]" and fails by
  // its brackets.
  test.each([
    'insufficient_privilege',
    'Could not read user_id',
    'Failed (see log)',
    'Bad uuid given',
    'Something went wrong',
    'x'.repeat(151),
    {},
  ])('never shows %o', (error) => {
    expect(friendlyError(error, 'en', 'Your post is still here.')).toBe('Your post is still here.');
    // With a text in place of the language, the answer must be the same as with the fallback in
    // third place.
    expect(friendlyError(error, 'Your post is still here.')).toBe('Your post is still here.');
    expect(friendlyError(error)).toBe(GENERIC);
  });

  test('to nothing is the fallback, and nothing is logged', () => {
    // The object with an empty message counts as nothing too: its empty text is kept and the
    // object itself isn't turned into a string.
    for (const nothing of [undefined, null, '', '  ', { message: '' }]) {
      expect(friendlyError(nothing, 'en', 'Try later.')).toBe('Try later.');
      expect(friendlyError(nothing, 'hi')).toBe('कुछ गड़बड़ हो गई। कृपया फिर कोशिश करें।');
    }
    expect(logged).not.toHaveBeenCalled();
  });
});

test('an alert has a title in the same language', () => {
  expect(friendlyAlert('Negotiation closed', 'hi')).toEqual({
    title: 'अभी नहीं हो पाया',
    message: 'दाम पर बात केवल डिपॉज़िट से पहले हो सकती है।',
  });
  // An empty error has no sentence of its own, so the generic one stands under the title that was
  // given.
  expect(friendlyAlert('', 'en', 'Not sent')).toEqual({ title: 'Not sent', message: GENERIC });
});

describe('a refusal of the backend', () => {
  // This runs while the tests are being collected, so the code is known before the first test of
  // the file starts.
  addRefusals({ pan_verified: { en: 'Your PAN is verified.', hi: 'आपका PAN सत्यापित है।' } });

  // The sentence "already verified" would fit the rule for a confirmed handover. All four shapes
  // must lead to the code instead: raised, answered with and without a sentence, and bare.
  test.each([
    new Error('pan_verified: This PAN is already verified.'),
    { ok: false, error: 'pan_verified', message: 'This PAN is already verified.' },
    { ok: false, error: 'pan_verified' },
    'pan_verified',
  ])('is told by its code, though a pattern fits its sentence: %o', (error) => {
    expect(friendlyError(error, 'hi')).toBe('आपका PAN सत्यापित है।');
  });

  test('says which field of a form is meant, also once a chat has its own words for it', () => {
    // Only the plain code gets new words. The entry `contact_blocked_in`, which serves codes that
    // name a field, must keep the old ones.
    addRefusals({ contact_blocked: { en: 'Share it once the deal is agreed.', hi: 'डील पक्की होने पर भेजें।' } });
    const said = (code: string) => [friendlyError(code, 'en'), friendlyError({ ok: false, error: code }, 'hi')];
    expect(said('contact_blocked_in_title')).toEqual([
      'Name or title: Take out the phone number, email or link. If there is none, put a space after each dot.',
      'नाम या शीर्षक: फ़ोन नंबर, ईमेल या लिंक हटा दें। ऐसा कुछ नहीं है, तो हर डॉट के बाद जगह छोड़ें।',
    ]);
    // No field is called body, so the sentence comes without a name in front and equals that of
    // the plain code.
    expect(said('link_needs_level_in_body')).toEqual(said('link_needs_level'));
  });

  test('can name a number, whichever way it comes', () => {
    addRefusals({ enough_stalls: { en: 'You have {most} stalls already.', hi: 'आपके पास पहले से {most} दुकानें हैं।' } });
    const answer = { ok: false, error: 'enough_stalls', most: 3 };
    const raised = { message: 'enough_stalls', code: 'PT400', details: '{"most": 3}' };
    // The number 3 lies beside the code in the answer, in JSON text in the raised error, and one
    // level down, under the cause, in the last.
    for (const error of [answer, raised, new Error('enough_stalls', { cause: answer })])
      expect(friendlyError(error, 'en')).toBe('You have 3 stalls already.');
  });

  // The first four have no entry in the table and are answered by patterns; the other six are
  // found by their code.
  test.each([
    ...['not_authenticated', 'account_banned', 'verification_level_required', 'too_many_requests'],
    ...['admins_only', 'moderators_only', 'not_your_city', 'insufficient_balance', 'wallet_frozen', 'reserve_empty'],
  ])('that every area shares has a sentence in Hindi: %s', (code) => {
    // The Hindi sentences end in this stroke and the fallback doesn't, so a code that nobody
    // answers fails here.
    expect(friendlyError(code, 'hi', 'unknown')).toMatch(/।$/);
  });
});
