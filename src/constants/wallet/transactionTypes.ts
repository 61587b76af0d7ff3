/*
 * Gives wallet transactions their wording in English and Hindi and an icon, looked up by
 * `tx_type`. The table is keyed by any string, so the compiler doesn't ask for a row when a new
 * type appears, and a type without one reads as undefined. Titles need not be unique: 'penalty'
 * and 'task_penalty' are both called 'Penalty', and only the explainer tells a person which of the
 * two it was. Rows carry no amount or sign, so whether credits came or went is told by the words
 * alone.
 */
import type { Glyph } from '@/design/theme/icons';

/**
 * Read by position: 0 and 1 are the English title and explainer, 2 and 3 the Hindi ones, 4 the
 * icon. For 'purchase', index 0 is 'Credits bought' and index 2 is 'क्रेडिट खरीदे'. The four texts
 * have the same type, so a row with its languages swapped still compiles. Adding a language before
 * the icon would move the icon's index, and code that reads it by number would have to change too.
 */
export type TransactionLabel = [title: string, explainer: string, titleHi: string, explainerHi: string, icon: Glyph];

/** What the wallet calls each `tx_type` that can reach a person's credits. A test finds the types that lack a row. */
export const TRANSACTION_TYPES: Record<string, TransactionLabel> = {
  welcome_bonus: [
    'Welcome bonus',
    'A gift for joining Nuvato or reaching a new level.',
    'वेलकम बोनस',
    'Nuvato से जुड़ने या नए लेवल पर पहुँचने का तोहफ़ा।',
    'gift-outline',
  ],
  purchase: ['Credits bought', 'You bought these credits.', 'क्रेडिट खरीदे', 'आपने ये क्रेडिट खरीदे।', 'card-outline'],
  coupon: [
    'Coupon redeemed',
    'Credits from a coupon code.',
    'कूपन से मिले क्रेडिट',
    'कूपन कोड डालने पर मिले।',
    'ticket-outline',
  ],
  contact_unlock: [
    'Contact unlocked',
    'You paid to see the contact details.',
    'संपर्क अनलॉक किया',
    'संपर्क की जानकारी देखने की फ़ीस।',
    'lock-open-outline',
  ],
  posting_fee: ['Posting fee', 'The fee for publishing a post.', 'पोस्ट की फ़ीस', 'पोस्ट डालने की फ़ीस।', 'create-outline'],
  place_subscription: [
    'A month for your place',
    'Keeps your place on the list for a month.',
    'आपकी जगह की मासिक फ़ीस',
    'इससे आपकी जगह एक महीने सूची में रहती है।',
    'storefront-outline',
  ],
  penalty: [
    'Penalty',
    'Taken for a post that broke the rules.',
    'जुर्माना',
    'नियम तोड़ने वाली पोस्ट के लिए कटा।',
    'alert-circle-outline',
  ],
  dispute_fee: [
    'Dispute fee',
    'The fee for filing a dispute.',
    'विवाद की फ़ीस',
    'विवाद दर्ज करने की फ़ीस।',
    'flag-outline',
  ],
  dispute_compensation: [
    'Compensation',
    'Paid to you after a dispute was decided.',
    'मुआवज़ा',
    'विवाद के फ़ैसले के बाद आपको मिला।',
    'shield-checkmark-outline',
  ],
  report_fee: ['Report fee', 'The fee for filing a report.', 'शिकायत की फ़ीस', 'शिकायत करने की फ़ीस।', 'flag-outline'],
  report_reward: [
    'Report reward',
    'For a report that was upheld.',
    'शिकायत का रिवॉर्ड',
    'आपकी शिकायत सही निकलने पर मिला।',
    'ribbon-outline',
  ],
  report_refund: [
    'Report fee returned',
    'Your report could not be settled.',
    'शिकायत की फ़ीस वापस',
    'आपकी शिकायत पर बात साफ़ नहीं हो पाई।',
    'return-down-back-outline',
  ],
  quiz_reward: [
    'Quiz reward',
    'For a question that you answered.',
    'सवाल का रिवॉर्ड',
    'सवाल का जवाब देने पर मिला।',
    'gift-outline',
  ],
  task_penalty: [
    'Penalty',
    'An admin fined you for your work.',
    'जुर्माना',
    'एडमिन ने आपके काम पर जुर्माना लगाया।',
    'alert-circle-outline',
  ],
  penalty_reversed: [
    'Penalty taken back',
    'What a penalty took is back.',
    'जुर्माना वापस',
    'जुर्माने में कटे क्रेडिट लौटा दिए गए।',
    'arrow-undo-outline',
  ],
  forfeit: [
    'Credits forfeited',
    'Taken when the account was banned for fraud.',
    'क्रेडिट ज़ब्त',
    'धोखाधड़ी में खाता बंद होने पर ज़ब्त हुए।',
    'ban-outline',
  ],
  task_reward: [
    'Task reward',
    'For a task that you completed.',
    'टास्क का रिवॉर्ड',
    'टास्क पूरा करने पर मिला।',
    'trophy-outline',
  ],
};
