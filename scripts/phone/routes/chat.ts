/*
 * Visits to chats and friends, all as one person whose sample data has friends, requests and a
 * blocked user.
 */
import type { Visits } from '../visit';

const as = 'farheen_k@nuvato.test';

export const visits: Visits = {
  ChatInbox: { as, shows: 'Neha Agarwal' },
  ChatInboxScreen: { as, tab: 'Chats', shows: 'Zoya Ansari' },
  FriendChat: {
    as,
    // Sorting by id gives the same conversation on each run, and it has to be the one with the
    // words expected below.
    params: async (find) => ({ conversationId: await find('select id from friend_conversations order by id limit 1') }),
    shows: 'चाबी पड़ोस में रहेगी',
    taps: [{ on: 'More options', shows: 'Mute notifications' }],
  },
  FriendsList: { as, shows: 'Pooja Gupta', taps: [{ on: /^Reputation 145/, shows: '145 / 1000' }] },
  FriendRequests: { as, shows: 'Priya Pandey' },
  BlockedUsers: { as, shows: 'Mohit Jaiswal' },
};
