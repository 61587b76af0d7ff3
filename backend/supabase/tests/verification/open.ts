import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    get_user_rating_summary: 'a listing shows guests how its seller is rated',
  },
  call: {
    user_mark_phone_verified: 'a phone number is taken on the person’s word',
  },
} satisfies OpenOnPurpose;
