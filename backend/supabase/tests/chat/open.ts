import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  ownersView: {
    my_blocks: 'granted to nobody: other views ask it',
    unmet_people: 'says to the reader alone between whom and them there is a block, and who is banned',
    my_unlocks: 'granted to nobody: other views ask it what the reader has paid for',
  },
  read: {
    unmet_people: 'ids alone: policies of comments ask it, and run as the reader',
  },
  call: {
    friendship_send_request: 'tells the person who is asked',
  },
} satisfies OpenOnPurpose;
