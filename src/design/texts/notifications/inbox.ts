import type { Texts } from '@/design/language/text';

/** The list of all notifications. */
export const inbox = {
  nib_all: { en: 'All', hi: 'सभी' },
  nib_activity: { en: 'Activity', hi: 'हलचल' },
  nib_chat: { en: 'Chat', hi: 'चैट' },
  nib_wallet: { en: 'Wallet', hi: 'वॉलेट' },
  nib_system: { en: 'System', hi: 'सिस्टम' },
  nib_unread_count: { en: '{n} unread', hi: '{n} बिना पढ़ी' },
  nib_all_caught_up: { en: 'Nothing unread', hi: 'सब पढ़ ली गई हैं' },
  nib_mark_all_failed: { en: "Couldn't mark them as read. Try again.", hi: 'यह नहीं हो सका। फिर से कोशिश करें।' },
  nib_n_more: { en: '{n} more', hi: '{n} और' },
  nix_new_tasks_progress_rewards_missed: {
    en: 'New tasks, your progress and rewards',
    hi: 'नए टास्क, आपका अब तक का काम और रिवॉर्ड',
  },
  nib_empty_all_title: { en: 'No notifications yet', hi: 'अभी कोई सूचना नहीं' },
  nib_empty_all_body: { en: 'What is new for you will show here.', hi: 'आपके लिए जो नया होगा, यहाँ दिखेगा।' },
  nib_empty_activity_title: { en: 'No activity yet', hi: 'अभी कोई हलचल नहीं' },
  nib_empty_activity_body: {
    en: 'Updates on your posts and your city show here.',
    hi: 'आपकी पोस्ट और शहर की सूचनाएँ यहाँ दिखेंगी।',
  },
  nib_empty_chat_title: { en: 'No messages yet', hi: 'अभी कोई संदेश नहीं' },
  nib_empty_chat_body: { en: 'When somebody writes to you, it shows here.', hi: 'कोई आपको लिखेगा तो यहाँ दिखेगा।' },
  nib_empty_wallet_title: { en: 'Nothing from your wallet', hi: 'वॉलेट की कोई सूचना नहीं' },
  nib_empty_wallet_body: { en: 'Payments and rewards show here.', hi: 'भुगतान और रिवॉर्ड यहाँ दिखेंगे।' },
  nib_empty_system_title: { en: 'No system alerts', hi: 'कोई सिस्टम अलर्ट नहीं' },
  nib_empty_system_body: { en: 'Alerts about your account show here.', hi: 'आपके खाते की सूचनाएँ यहाँ दिखेंगी।' },
} satisfies Texts;
