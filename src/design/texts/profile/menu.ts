/*
 * Holds the menu words for friends, blocked people, notification settings and signing out, along
 * with the message for a sign-out that failed.
 */
import type { Texts } from '@/design/language/text';

export const menu = {
  pfx_friends: { en: 'Friends', hi: 'दोस्त' },
  pfx_friend_requests: { en: 'Friend requests', hi: 'दोस्ती के अनुरोध' },
  pfx_blocked: { en: 'Blocked people', hi: 'ब्लॉक किए गए लोग' },
  pfx_notification_settings: { en: 'Notification settings', hi: 'सूचना सेटिंग्स' },
  pfx_logout: { en: 'Sign out', hi: 'साइन आउट करें' },
  pfx_err_logout: { en: "Couldn't sign you out.", hi: 'साइन आउट नहीं हो पाया।' },
} satisfies Texts;
