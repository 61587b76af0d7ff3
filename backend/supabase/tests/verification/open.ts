/*
 * Lists the calls and the column of verification that are as they are on purpose, each with the
 * reason why.
 */
import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    get_user_rating_summary: 'a listing shows guests how its seller is rated',
  },
  call: {
    user_mark_phone_verified: 'a phone number is taken on the person’s word',
  },
  idle: {
    'moderator_applications.salary_monthly_rupees': 'what was agreed on; the salary itself stands in the profile',
  },
} satisfies OpenOnPurpose;
