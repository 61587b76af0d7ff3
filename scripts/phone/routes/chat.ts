import type { Visits } from '../visit';

const as = 'farheen_k@nuvato.test';

export const visits: Visits = {
  ChatInbox: { as, shows: 'Neha Agarwal' },
  ChatInboxScreen: { as, tab: 'Chats', shows: 'Zoya Ansari' },
  FriendsList: { as, shows: 'Pooja Gupta', taps: [{ on: /^Reputation 145/, shows: '145 / 1000' }] },
  FriendRequests: { as, shows: 'Priya Pandey' },
  BlockedUsers: { as, shows: 'Mohit Jaiswal' },
};
