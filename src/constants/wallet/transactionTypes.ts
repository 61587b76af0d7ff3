import type { Glyph } from '@/design/theme/icons';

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
  task_reward: [
    'Task reward',
    'For a task that you completed.',
    'टास्क का रिवॉर्ड',
    'टास्क पूरा करने पर मिला।',
    'trophy-outline',
  ],
};
