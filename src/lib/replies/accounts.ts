/*
 * Maps the procedures for sign-up, handles, recovery and consent to the shape of the JSON each
 * answers; these are compile-time types, so nothing here checks what the database really sends.
 */
import type { ConsentChange } from '../api/consent';
import type { ConsentRecord } from '../api/notice';
import type { Eligibility, HandleAvailability } from '../api/onboarding';
import type { Reply } from './reply';

export interface AccountsReplies {
  auth_check_age_eligible: Reply<{ age: number }>;
  auth_claim_handle: Reply;
  auth_email_exists: Reply<{ exists: boolean; unfinished: boolean }>;
  auth_recovery_request_create: Reply<{ request_id: string }>;
  auth_recovery_request_decide: Reply;
  check_handle_available: HandleAvailability;
  check_signup_eligibility: Eligibility;
  consent_get_my: ConsentRecord;
  /**
   * The literal `ok: true` stands in place of `Reply`, so this type has no failing shape to narrow
   * away.
   */
  consent_history_my: {
    ok: true;
    changes: ConsentChange[];
    last_recorded_at: string | null;
    /** How many answers changed nothing. */
    reaffirmations: number;
  };
  consent_set: Reply;
  grant_verification_bonus: Reply<{ amount_nc: number }>;
}
