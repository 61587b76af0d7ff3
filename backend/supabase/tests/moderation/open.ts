/*
 * Names the access that is left open on purpose, each entry with its reason; satisfies checks the
 * shape against OpenOnPurpose without widening the object's type.
 */
import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  ownMatter: {
    'admin_cancel_moderator_task: moderator_task_assignments': 'a cancelled task pays nobody',
    'moderator_submit_task: moderator_task_assignments': 'they hand in their own work',
  },
  ownersView: {
    own_circles: 'not granted: the desk’s score reads it',
    votes_to_cast: 'phones read the tables behind it only in part; its last line names who sees what',
  },
} satisfies OpenOnPurpose;
