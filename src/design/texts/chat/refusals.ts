import { CHAT_REFUSALS } from '@/constants/chat/chatErrors';
import { addRefusals } from '../../language/friendlyError';

addRefusals({
  ...CHAT_REFUSALS,
  note_title_required: { en: 'Give the note a title.', hi: 'नोट का नाम लिखें।' },
  user_unavailable: { en: 'This account is unavailable.', hi: 'यह खाता उपलब्ध नहीं है।' },
  not_friends: { en: "You aren't friends with this person.", hi: 'ये आपके दोस्तों में नहीं हैं।' },
  cannot_befriend_self: { en: "You can't send a request to yourself.", hi: 'आप खुद को अनुरोध नहीं भेज सकते।' },
  already_friends: { en: 'You are friends already.', hi: 'आप पहले से दोस्त हैं।' },
  friend_request_pending: { en: 'Your request has been sent already.', hi: 'आपका अनुरोध पहले ही भेजा जा चुका है।' },
  friend_request_answered: { en: 'This request has been answered already.', hi: 'इस अनुरोध का जवाब दिया जा चुका है।' },
  friend_requests_closed: {
    en: "This person isn't taking friend requests.",
    hi: 'ये अभी दोस्ती के अनुरोध नहीं ले रहे हैं।',
  },
  friendship_not_found: { en: 'This request is no longer there.', hi: 'यह अनुरोध अब मौजूद नहीं है।' },
});
