import { deskPhrases } from './desk.phrases';
import { queuePhrases } from './queues.phrases';
import { taskPhrases } from './tasks.phrases';

/**
 * Hindi for the English texts that moderation screens write where they show them. `{}` stands for a value, `{#}` for a number;
 * `{1}` puts back the first one, `{2}` the second.
 */
export const phrases = {
  ...taskPhrases,
  ...deskPhrases,
  ...queuePhrases,
  Cancel: 'रद्द करें',
  Back: 'पीछे',
  'Try again': 'फिर कोशिश करें',
  'Loading…': 'लोड हो रहा है…',
  'Load more': 'और दिखाएँ',
  'Back to your desk': 'अपने डेस्क पर वापस जाएँ',
  'Something went wrong loading this screen.': 'यह स्क्रीन खुलते समय कुछ गड़बड़ हो गई।',
  'Pick a city to see this queue.': 'यह कतार देखने के लिए शहर चुनें।',

  Approve: 'मंज़ूर करें',
  Reject: 'नामंज़ूर करें',
  Unsure: 'पक्का नहीं',
  'Select all': 'सभी चुनें',
  'Clear all': 'सभी हटाएँ',
  'Oldest first': 'सबसे पुराने पहले',
  'Most reported': 'सबसे ज़्यादा शिकायतें',
  'Highest risk': 'सबसे ज़्यादा जोखिम',
  'Queue clear': 'कतार खाली है',
  'selected · one decision applies to all': 'चुने हुए · सब पर एक ही फ़ैसला लागू होगा',
  'Evidence · tap to enlarge': 'सबूत · बड़ा देखने के लिए दबाएँ',
  'Tap anywhere to close': 'बंद करने के लिए कहीं भी दबाएँ',

  "Your vote is final and counts toward this city's quorum.": 'आपका वोट अंतिम है और इस शहर के फ़ैसले में गिना जाता है।',
  "All {} selected items get the same decision. Votes are final — they can't be changed, and the items leave your queue.":
    'चुनी हुई सभी {1} चीज़ों पर एक ही फ़ैसला लागू होगा। वोट अंतिम हैं — वे बदले नहीं जा सकते, और ये चीज़ें आपकी कतार से हट जाएँगी।',
  'The person reads this word for word, so say what to fix.': 'सामने वाला इसे हूबहू पढ़ेगा, इसलिए बताएँ कि क्या ठीक करना है।',
  "Doesn't match documents": 'दस्तावेज़ों से मेल नहीं खाता',
  Duplicate: 'दोहराव',
  'Not enough evidence': 'सबूत काफ़ी नहीं',
  'Breaks the rules': 'नियमों के खिलाफ़',
  '{} characters · minimum {}': '{1} अक्षर · कम से कम {2}',
  'Recording…': 'दर्ज हो रहा है…',
  'Recording your decision…': 'आपका फ़ैसला दर्ज हो रहा है…',
  'Recording {} decisions…': '{1} फ़ैसले दर्ज हो रहे हैं…',

  Error: 'गड़बड़ी',
  Failed: 'नहीं हो पाया',
  Executed: 'लागू हो गया',
  'Action applied.': 'कार्रवाई लागू हो गई।',
  'Recorded (net {}/{})': 'दर्ज हो गया (कुल {1}/{2})',
  'Awaiting moderator consensus.': 'मॉडरेटरों की सहमति का इंतज़ार है।',
  'The action reached consensus and has been applied.': 'सहमति बन गई और कार्रवाई लागू हो गई।',
  Ban: 'खाता बंद करें',
  'Ban account?': 'यह खाता बंद करें?',
  'This bans the account, forfeits its assets and blocks re-signup.':
    'इससे खाता बंद हो जाएगा, उसके पैसे और क्रेडिट ज़ब्त होंगे, और दोबारा साइन अप नहीं हो सकेगा।',
  Resolve: 'निपटाएँ',
  'Resolve this case?': 'यह मामला निपटाएँ?',
  'Unfreezes every member who is not banned and restores their listings.':
    'जिनके खाते बंद नहीं किए गए, वे फिर चालू होंगे और उनकी लिस्टिंग वापस आएँगी।',
  'Case resolved': 'मामला निपट गया',

  'Permission needed': 'अनुमति चाहिए',
  'Not logged in.': 'आप साइन इन नहीं हैं।',
  'Complete all fields.': 'पूरी जानकारी भरें।',
  'Thank you!': 'धन्यवाद!',
  'Application submitted. 48–72 hours.': 'आवेदन भेज दिया गया। 48–72 घंटे लगेंगे।',
  'Under review. Decisions usually take 48–72 hours.': 'जाँच चल रही है। फ़ैसले में आम तौर पर 48–72 घंटे लगते हैं।',
};
