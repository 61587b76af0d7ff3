/*
 * Names the table that banned people may still add to, and why.
 */
import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  bannedAdd: {
    first_seen_screens: 'nobody else sees it, and without it a tour would play at every visit',
  },
} satisfies OpenOnPurpose;
