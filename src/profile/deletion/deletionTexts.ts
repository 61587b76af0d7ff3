import { type OwnTexts, useOwnTexts } from '../useOwnTexts';

const TEXTS = {
  title: ['Delete Account', 'खाता हटाएं'],
  subtitle: [
    'This action has a 30-day cooldown. You can cancel anytime during this period.',
    'इस कार्रवाई में 30 दिन का कूलडाउन है। आप इस अवधि के दौरान कभी भी रद्द कर सकते हैं।',
    ['Your account goes after 30 days. Until then you can keep it.', 'खाता 30 दिन बाद हटेगा। तब तक आप मन बदल सकते हैं।'],
  ],
  consequence_1: [
    'All your listings, rentals, and job cards will be removed',
    'आपकी सभी लिस्टिंग, किराया और जॉब कार्ड हटा दिए जाएंगे',
    ['All your listings and job posts are removed', 'आपकी सारी लिस्टिंग और काम की पोस्ट हट जाएँगी'],
  ],
  consequence_2: [
    'Your NC balance will be forfeited',
    'आपका NC बैलेंस जब्त हो जाएगा',
    ['You lose your NC', 'आपके बचे हुए NC नहीं मिलेंगे'],
  ],
  earnings: [
    '{amount} you earned is still in your wallet. Withdraw it within the 30 days, however little it is: your account stays until it is paid',
    'आपके कमाए {amount} अभी वॉलेट में हैं। कितने भी कम हों, इन्हें 30 दिन के अंदर निकाल लें: भुगतान होने तक खाता रहेगा',
    [
      'You have {amount} in your wallet. Take it out within 30 days, or it is gone',
      'वॉलेट में आपके {amount} हैं। 30 दिन के अंदर निकाल लें, वरना नहीं मिलेंगे',
    ],
  ],
  earnings_unchecked: [
    '{amount} you earned is still in your wallet. To withdraw it, send your ID and PAN within the 30 days: your account stays while we check them',
    'आपके कमाए {amount} अभी वॉलेट में हैं। इन्हें निकालने के लिए 30 दिन के अंदर अपनी ID और PAN भेजें: जाँच पूरी होने तक खाता रहेगा',
    [
      'You have {amount} in your wallet. To get it, send your ID and PAN within 30 days',
      'वॉलेट में आपके {amount} हैं। इन्हें पाने के लिए 30 दिन के अंदर ID और PAN भेजें',
    ],
  ],
  on_its_way: [
    "Your share of the reward pool{amount} is still to come. Your account stays until then, and a month longer for you to withdraw it. If it hasn't come three months after the month's end, the account goes without it",
    'रिवॉर्ड पूल से आपका हिस्सा{amount} अभी आना बाकी है। उसके आने तक खाता रहेगा, और फिर एक महीना और, ताकि आप उसे निकाल सकें। महीना खत्म होने के तीन महीने बाद तक भी न आए, तो खाता उसके बिना मिट जाएगा',
    [
      'Your share of the reward pool{amount} is still to come. We wait for it for up to three months. Take it out within a month',
      'रिवॉर्ड पूल से आपका हिस्सा{amount} अभी आना बाकी है। हम तीन महीने तक उसका इंतज़ार करेंगे। आने पर एक महीने के अंदर निकाल लें',
    ],
  ],
  withdrawing: [
    'You are withdrawing {amount}. Your account stays until it is paid',
    'आप {amount} निकाल रहे हैं। भुगतान होने तक खाता रहेगा',
  ],
  consequence_3: [
    'All friend connections will be removed',
    'सभी दोस्ती कनेक्शन हटा दिए जाएंगे',
    ['You lose your friends on Nuvato', 'Nuvato पर जुड़े आपके सारे दोस्त हट जाएँगे'],
  ],
  consequence_4: [
    'Your profile data will be permanently erased',
    'आपका प्रोफ़ाइल डेटा स्थायी रूप से मिटा दिया जाएगा',
    ['Your name, photo and details are gone for good', 'आपका नाम, फ़ोटो और जानकारी हमेशा के लिए मिट जाएगी'],
  ],
  consequence_5: [
    'Active disputes must be resolved first',
    'सक्रिय विवाद पहले हल होने चाहिए',
    ['If you have a dispute, settle it first', 'कोई विवाद चल रहा हो, तो पहले उसे सुलझाएँ'],
  ],
  type_confirm: ['Type "DELETE" to confirm', 'पक्का करने के लिए अंग्रेज़ी में "DELETE" लिखें'],
  reason_label: [
    'Why are you leaving? (optional)',
    'आप क्यों जा रहे हैं? (वैकल्पिक)',
    ['Why are you leaving? (if you like)', 'आप क्यों जा रहे हैं? (चाहें तो लिखें)'],
  ],
  reason_placeholder: ['Help us improve...', 'हमें सुधारने में मदद करें...', ['What was not good?', 'क्या अच्छा नहीं लगा?']],
  btn_delete: ['Delete My Account', 'मेरा खाता हटाएं'],
  btn_cancel: ['Keep My Account', 'मेरा खाता रखें'],
  blocked: [
    'Cannot delete: you have pending reports or transactions. Resolve them first.',
    'हटा नहीं सकते: आपकी लंबित रिपोर्ट या लेनदेन हैं। पहले उन्हें हल करें।',
    [
      "Your account can't go yet. A report or a payment of yours is still open. Settle it first.",
      'अभी खाता नहीं हट सकता। आपकी कोई शिकायत या लेन-देन बाकी है। पहले उसे पूरा करें।',
    ],
  ],
  success: [
    'Deletion scheduled. Your account will be removed in 30 days. You can cancel anytime from your profile.',
    'हटाना निर्धारित। आपका खाता 30 दिनों में हटा दिया जाएगा। आप अपनी प्रोफ़ाइल से कभी भी रद्द कर सकते हैं।',
    [
      'Your account will be deleted in 30 days. To keep it, press “Cancel Deletion” in your profile.',
      'आपका खाता 30 दिन बाद हट जाएगा। मन बदले, तो प्रोफ़ाइल में “खाता न हटाएँ” दबाएँ।',
    ],
  ],
  success_later: [
    'Deletion scheduled. Your account will be removed in 30 days, or later if your money is still to come. You can cancel anytime from your profile.',
    'हटाना निर्धारित। आपका खाता 30 दिनों में हटा दिया जाएगा, या आपके पैसे आने बाकी हों, तो कुछ देर से। आप अपनी प्रोफ़ाइल से कभी भी रद्द कर सकते हैं।',
    [
      'Your account will be deleted in 30 days, or later if your money is still to come. To keep it, press “Cancel Deletion” in your profile.',
      'आपका खाता 30 दिन बाद हट जाएगा, या आपके पैसे आने बाकी हों, तो कुछ देर से। मन बदले, तो प्रोफ़ाइल में “खाता न हटाएँ” दबाएँ।',
    ],
  ],
  error: [
    'Something went wrong. Please try again.',
    'कुछ गलत हो गया। कृपया पुनः प्रयास करें।',
    ['Something went wrong. Please try again.', 'कुछ गड़बड़ हो गई। फिर कोशिश करें।'],
  ],
  try_again: ['Try Again', 'फिर कोशिश करें'],
} satisfies OwnTexts;

export const useDeletionText = () => useOwnTexts(TEXTS);
