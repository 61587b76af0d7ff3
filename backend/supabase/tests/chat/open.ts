import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  call: {
    friendship_send_request: 'tells the person who is asked',
  },
} satisfies OpenOnPurpose;
