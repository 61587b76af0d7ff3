/*
 * Turns a failed handover code check or photo upload into words for the user. Each exported
 * function looks the error's message up in its own table of patterns, and a hit gives the text key
 * that is then put into the reader's language. Without a hit, the work passes to friendlyError or
 * to a general sentence.
 */
import { friendlyError, refusalCode } from '@/design/language/friendlyError';
import { at, type TextKey } from '@/design/texts/rentals';
import { safeErrorMessage } from '@/lib/api/rentals/calls';

/** The first that fits counts. */
type Rules = [RegExp, TextKey][];

/**
 * Matched without regard to case, anywhere in the message: "Code has expired" gives
 * handoff_err_expired.
 */
const CODE_RULES: Rules = [
  [/code did not match/i, 'handoff_err_mismatch'],
  [/already (verified|consumed)/i, 'handoff_err_verified'],
  [/replay/i, 'handoff_err_replay'],
  [/expired/i, 'handoff_err_expired'],
  [/not[ _]authenticated/i, 'handoff_err_signed_out'],
  [/forbidden/i, 'handoff_err_forbidden'],
  [/not party to this request/i, 'handoff_err_stranger'],
  [/no handoff secret/i, 'handoff_err_no_secret'],
  [/request not found/i, 'handoff_err_gone'],
  [/network|fetch|timed? out/i, 'handoff_err_network'],
];

/**
 * The wide words come late: a message with both "policy" and "type" is answered as a refused
 * permission.
 */
const UPLOAD_RULES: Rules = [
  [/row-level security|\brls\b|policy/i, 'x2_handover_photo_cap_upload_permission_denied_the_rental'],
  [/too large|\bsize\b/i, 'x2_handover_photo_cap_photo_is_too_large_please'],
  [/mime|\btype\b/i, 'x2_handover_photo_cap_invalid_file_type_only_jpeg'],
  [/authenticated|\bauth\b/i, 'x2_handover_photo_cap_you_must_be_signed_in'],
];

/**
 * Undefined when no pattern fits, which both callers take as the sign to fall back.
 */
const keyFor = (rules: Rules, error: unknown) => rules.find(([words]) => words.test(safeErrorMessage(error, '')))?.[1];

export function codeFailureText(error: unknown, lang: string): string {
  const key = keyFor(CODE_RULES, error);
  // A refusal with a sentence of its own, such as too many tries, says more than the general one.
  return key
    ? at(key, lang)
    : refusalCode(error)
      ? friendlyError(error, lang, at('handoff_err_other', lang))
      : at('handoff_err_other', lang);
}

export function parseUploadError(error: unknown, lang: string): string {
  const key = keyFor(UPLOAD_RULES, error);
  return key ? at(key, lang) : friendlyError(error, lang, at('handover_upload_failed', lang));
}
