export const CHAT_GENERIC_ERROR = { en: 'Something went wrong. Please try again.', hi: 'कुछ गलत हो गया। फिर कोशिश करें।' };

/** Codes that mean this only in a chat, and so are not told to the app's `friendlyError`. */
export const CHAT_ERRORS = {
  not_sender: {
    en: 'You can only edit or delete your own messages.',
    hi: 'आप केवल अपने संदेश ही संपादित या हटा सकते हैं।',
  },
  edit_window_passed: { en: 'This message is too old to edit.', hi: 'यह संदेश संपादित करने के लिए बहुत पुराना है।' },
  not_participant: { en: "You're not part of this chat.", hi: 'आप इस चैट का हिस्सा नहीं हैं।' },
  not_found: { en: 'Message not found.', hi: 'संदेश नहीं मिला।' },
  empty: { en: "Message can't be empty.", hi: 'संदेश खाली नहीं हो सकता।' },
  auth_required: { en: 'Please sign in again.', hi: 'कृपया फिर से साइन इन करें।' },
};

/** Why a message is not taken. */
export const CHAT_REFUSALS = {
  contact_blocked: {
    en: 'Phone numbers, UPI IDs and links can be shared after the deal is locked. Until then, keep everything in this chat — it protects both of you.',
    hi: 'फ़ोन नंबर, UPI ID और लिंक डील पक्की होने के बाद ही भेजे जा सकते हैं। तब तक सब कुछ इसी चैट में रखें — यह आप दोनों की सुरक्षा है।',
  },
  slow_mode: {
    en: 'Your messaging is temporarily limited while recent reports are reviewed. Try again in a while.',
    hi: 'हाल की रिपोर्ट्स की समीक्षा तक आपकी मैसेजिंग सीमित है। थोड़ी देर बाद कोशिश करें।',
  },
  chat_blocked: { en: "You can't message this person.", hi: 'आप इन्हें संदेश नहीं भेज सकते।' },
  chat_closed: { en: 'This chat is closed. You can still read it.', hi: 'यह चैट बंद हो चुकी है। आप इसे पढ़ सकते हैं।' },
  message_too_long: { en: 'This message is too long.', hi: 'यह संदेश बहुत लंबा है।' },
  attachment_refused: { en: "This file can't be sent.", hi: 'यह फ़ाइल नहीं भेजी जा सकती।' },
};
