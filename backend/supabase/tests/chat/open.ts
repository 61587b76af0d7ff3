import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  ownersView: {
    my_blocks: 'granted to nobody: other views ask it',
    my_unlocks: 'granted to nobody: other views ask it what the reader has paid for',
  },
  call: {
    friendship_send_request: 'tells the person who is asked',
  },
} satisfies OpenOnPurpose;
