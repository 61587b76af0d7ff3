import { addRefusals } from '../../language/friendlyError';

addRefusals({
  thought_not_found: { en: "This post isn't there any more.", hi: 'यह पोस्ट अब नहीं है।' },
  thought_comment_not_found: { en: "This comment isn't there any more.", hi: 'यह कमेंट अब नहीं है।' },
  quiz_already_answered: { en: 'You have answered this already.', hi: 'आप इसका जवाब दे चुके हैं।' },
  quiz_question_closed: { en: 'This question is closed.', hi: 'यह सवाल अब बंद है।' },
  quiz_cap_reached: {
    en: 'That is enough for now. We will ask again later.',
    hi: 'अभी इतना काफ़ी है। हम बाद में फिर पूछेंगे।',
  },
});
