import { NotYet } from '../kit/NotYet';
import type { SectionProps } from '../shell/pageProps';
import { type Facets, SectionFrame } from '../shell/SectionFrame';

const FACETS: Facets = {
  ALL: { Page: NotYet },
  CONTENT: { Page: NotYet },
  IDENTITY: [
    { value: 'L2', label: 'Level 2', Page: NotYet },
    { value: 'PAN', label: 'PAN', Page: NotYet },
  ],
  PAYOUTS: [
    {
      value: 'DISPUTES',
      label: 'Disputes',
      Page: NotYet,
      caption: 'Open rental disputes. Resolving one records the outcome; the app holds no rent or deposit.',
    },
    {
      value: 'HOLDS',
      label: 'Withdrawal holds',
      Page: NotYet,
      caption: 'Payouts held for review. The same records appear under Money › Withdrawals.',
    },
  ],
  SUPPORT: {
    Page: NotYet,
    caption:
      'Tickets from the website support form and the in-app Contact button. Tap a row for the full thread and attachments.',
  },
  SOCIAL: { Page: NotYet, caption: 'Chat and feed content flagged for toxicity or reported by people.' },
  RECOVERY: {
    Page: NotYet,
    caption: 'Account recovery requests. Approving requires setting the new email and phone on the record.',
  },
};

/** The decisions that the operators owe. */
export const ReviewScreen = (props: SectionProps) => <SectionFrame facets={FACETS} {...props} />;
