import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  ownMatter: {
    'admin_cancel_moderator_task: moderator_task_assignments': 'a cancelled task pays nobody',
    'moderator_submit_task: moderator_task_assignments': 'they hand in their own work',
  },
  ownersView: {
    own_circles: 'not granted: the desk’s score reads it',
  },
} satisfies OpenOnPurpose;
