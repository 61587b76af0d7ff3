import type { Texts } from '@/design/language/text';

/** The list under the bell, and one notification in full. */
export const bell = {
  nox_notifications: { en: 'Notifications', hi: 'सूचनाएँ' },
  nox_read_all: { en: 'Mark read', hi: 'सब पढ़ लीं' },
  nox_task_center_earn_nc: {
    en: 'Task centre: earn NC',
    hi: 'टास्क सेंटर: NC कमाएँ',
    easy: { en: 'Small tasks, earn credits', hi: 'छोटे काम करें, क्रेडिट कमाएँ' },
  },
  nox_new_tasks_progress_rewards_missed: {
    en: 'New tasks, your progress, rewards and what you missed',
    hi: 'नए टास्क, आपका अब तक का काम, रिवॉर्ड और जो छूट गए',
  },
  nox_no_notifications: { en: 'No notifications yet', hi: 'अभी कोई सूचना नहीं' },
  nox_new_notifications_will_appear_here: { en: 'New ones will appear here.', hi: 'नई सूचनाएँ यहाँ दिखेंगी।' },
  nox_open: { en: 'Open', hi: 'खोलें' },
  nox_see_all: { en: 'See all', hi: 'सब देखें' },
  x2_notification_overl_notification: { en: 'Notification', hi: 'सूचना' },

  // `notif_` and the category of a notification.
  notif_rentals: { en: 'Rentals', hi: 'किराया' },
  notif_marketplace: { en: 'Marketplace', hi: 'बाज़ार' },
  notif_jobs: { en: 'Jobs', hi: 'नौकरी', easy: { en: 'Jobs', hi: 'काम' } },
  notif_hire_urgent: { en: 'Urgent call', hi: 'तुरंत बुलावा' },
  notif_chat: { en: 'Chat', hi: 'चैट' },
  notif_events: { en: 'Events', hi: 'इवेंट' },
  notif_reviews: { en: 'Reviews', hi: 'समीक्षा' },
  notif_wallet: { en: 'Wallet', hi: 'वॉलेट' },
  notif_city_news: { en: 'City News', hi: 'शहर की खबर' },
  notif_discover: { en: 'Discover', hi: 'जगहें' },
  notif_social: { en: 'Social', hi: 'सोशल' },
  notif_civic: { en: 'Your area', hi: 'आपका इलाका' },
  notif_contest: { en: 'Contest', hi: 'प्रतियोगिता' },
  notif_account_security: { en: 'Security', hi: 'सुरक्षा' },
  notif_system: { en: 'System', hi: 'सिस्टम' },
  notif_marketing: { en: 'Offers', hi: 'ऑफ़र' },
  notif_admin: { en: 'Nuvato', hi: 'Nuvato' },
  notif_admin_broadcast: { en: 'Nuvato', hi: 'Nuvato' },
} satisfies Texts;
