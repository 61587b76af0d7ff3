import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  ownersView: {
    blockers: 'granted to nobody: other views ask it who has blocked the reader',
  },
  call: {
    friendship_send_request: 'tells the person who is asked',
  },
} satisfies OpenOnPurpose;
