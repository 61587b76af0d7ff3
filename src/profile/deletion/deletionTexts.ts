import { type OwnTexts, useOwnTexts } from '../useOwnTexts';

const TEXTS = {
  title: ['Delete Account', 'खाता हटाएं'],
  subtitle: [
    'This action has a 30-day cooldown. You can cancel anytime during this period.',
    'इस कार्रवाई में 30 दिन का कूलडाउन है। आप इस अवधि के दौरान कभी भी रद्द कर सकते हैं।',
  ],
  consequence_1: [
    'All your listings, rentals, and job cards will be removed',
    'आपकी सभी लिस्टिंग, किराया और जॉब कार्ड हटा दिए जाएंगे',
  ],
  consequence_2: ['Your NC balance will be forfeited', 'आपका NC बैलेंस जब्त हो जाएगा'],
  earnings: [
    '{amount} you earned is still in your wallet. Withdraw it first: after 30 days it is gone',
    'आपके कमाए {amount} अभी वॉलेट में हैं। पहले इन्हें निकाल लें: 30 दिन बाद ये नहीं मिलेंगे',
  ],
  consequence_3: ['All friend connections will be removed', 'सभी दोस्ती कनेक्शन हटा दिए जाएंगे'],
  consequence_4: ['Your profile data will be permanently erased', 'आपका प्रोफ़ाइल डेटा स्थायी रूप से मिटा दिया जाएगा'],
  consequence_5: ['Active disputes must be resolved first', 'सक्रिय विवाद पहले हल होने चाहिए'],
  type_confirm: ['Type "DELETE" to confirm', 'पक्का करने के लिए अंग्रेज़ी में "DELETE" लिखें'],
  reason_label: ['Why are you leaving? (optional)', 'आप क्यों जा रहे हैं? (वैकल्पिक)'],
  reason_placeholder: ['Help us improve...', 'हमें सुधारने में मदद करें...'],
  btn_delete: ['Delete My Account', 'मेरा खाता हटाएं'],
  btn_cancel: ['Keep My Account', 'मेरा खाता रखें'],
  blocked: [
    'Cannot delete: you have pending reports or transactions. Resolve them first.',
    'हटा नहीं सकते: आपकी लंबित रिपोर्ट या लेनदेन हैं। पहले उन्हें हल करें।',
  ],
  success: [
    'Deletion scheduled. Your account will be removed in 30 days. You can cancel anytime from your profile.',
    'हटाना निर्धारित। आपका खाता 30 दिनों में हटा दिया जाएगा। आप अपनी प्रोफ़ाइल से कभी भी रद्द कर सकते हैं।',
  ],
  error: ['Something went wrong. Please try again.', 'कुछ गलत हो गया। कृपया पुनः प्रयास करें।'],
  try_again: ['Try Again', 'फिर कोशिश करें'],
} satisfies OwnTexts;

export const useDeletionText = () => useOwnTexts(TEXTS);
