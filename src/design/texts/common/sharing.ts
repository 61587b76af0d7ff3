/*
 * Wording in English and Hindi for sending an item to friends or out through other apps, from
 * picking friends to the result message. The result can be pieced together from two entries.
 */
import type { Texts } from '../../language/text';

/**
 * `{v2}` touches the word before it, so its filler must bring its own leading space, as
 * `share_some_failed` does. With ok 3 and n 1 that reads "Shared with 3 friends (1 failed)."; an
 * empty filler leaves "Shared with 3 friends.".
 */
export const sharing = {
  md_couldnt_send: { en: 'The message was not sent', hi: 'संदेश नहीं गया' },
  fr_sent_tab: { en: 'Sent', hi: 'भेजे हुए' },
  x_share_sheet_copy_link: { en: 'Copy link', hi: 'लिंक कॉपी करें' },
  x_share_sheet_other_apps: { en: 'Other apps', hi: 'दूसरे ऐप' },
  x_share_sheet_send_to_nuvato_friends: { en: 'Send to Nuvato friends', hi: 'Nuvato दोस्तों को भेजें' },
  x_share_sheet_more_friends: { en: 'Show more friends', hi: 'और दोस्त देखें' },
  x_share_sheet_search_friends: { en: 'Search friends', hi: 'दोस्त खोजें' },
  x2_share_sheet_shared_with_friend_one: {
    en: 'Shared with 1 friend{v2}.',
    hi: '1 दोस्त को शेयर किया{v2}।',
  },
  x2_share_sheet_shared_with_friend: {
    en: 'Shared with {ok} friends{v2}.',
    hi: '{ok} दोस्तों को शेयर किया{v2}।',
  },
  x2_share_sheet_you_have_no_friends_yet: {
    en: 'You have no friends yet. Add friends to share with them directly.',
    hi: 'अभी आपका कोई दोस्त नहीं है। सीधे साझा करने के लिए दोस्त जोड़ें।',
  },
  x2_share_sheet_no_friends_match: { en: 'No friends match.', hi: 'कोई दोस्त नहीं मिला।' },
  x2_share_sheet_send_to: { en: 'Send to {selCount}', hi: '{selCount} को भेजें' },
  x2_share_sheet_friend: { en: 'Friend', hi: 'दोस्त' },
  share_select_friends: { en: 'Select friends', hi: 'दोस्त चुनें' },
  share_some_failed: { en: ' ({n} failed)', hi: ' ({n} को नहीं गया)' },
} satisfies Texts;
