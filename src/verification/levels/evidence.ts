/*
 * Describes the identity documents that level 2 accepts and the evidence gathered for one of them.
 * The chosen `type` is a key into `DOCUMENTS`, which supplies the labels, the input settings and
 * the cleaning of the number, and `level2Blocker` uses the same table for its message.
 */
import { digitsOnly, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import type { TextKey } from '@/design/texts/verification';
import type { Picked } from '@/platform/picker';
import { hasAnyValue } from './details';

export const DOCUMENTS = {
  AADHAAR: {
    label: 'va_doc_aadhaar',
    numberLabel: 'x2_verify_account_aadhaar_number',
    numberMissing: 'va_need_aadhaar_number',
    photoTitle: 'x2_verify_account_aadhaar_photo',
    // No `maxLength`: it would cut a number that is pasted in its three groups before the blanks are dropped.
    input: NUMERIC_INPUT,
    example: 'va_aadhaar_example',
    // Dropping the blanks comes before the cut, so '1234 5678 9012' keeps its twelve digits.
    clean: (typed: string) => digitsOnly(typed, { maxLength: 12 }),
  },
  DL: {
    label: 'va_doc_licence',
    numberLabel: 'x2_verify_account_licence_number',
    numberMissing: 'va_need_licence_number',
    photoTitle: 'x2_verify_account_licence_photo',
    input: { maxLength: 20 },
    example: 'va_licence_example',
    // Changes the case alone; blanks and hyphens stay as typed.
    clean: (typed: string) => typed.toUpperCase(),
  },
} as const;

/** What is typed and taken in the step of level 2. */
export type Evidence = {
  type: keyof typeof DOCUMENTS;
  number: string;
  photo?: Picked;
  selfie?: Picked;
  accepted: boolean;
};
export const NO_EVIDENCE: Evidence = { type: 'AADHAAR', number: '', accepted: false };

/**
 * Reports the first gap in the order number, photo, selfie, declaration; undefined means ready to
 * submit.
 */
export function level2Blocker({ type, number, photo, selfie, accepted }: Evidence): TextKey | undefined {
  if (!hasAnyValue(number)) return DOCUMENTS[type].numberMissing;
  if (!photo) return 'x2_verify_account_capture_your_document_photo';
  if (!selfie) return 'x2_verify_account_capture_your_live_selfie';
  if (!accepted) return 'x2_verify_account_accept_the_declaration_to_submit';
}
