/*
 * Maps the facets of the review section to the pages that handle them and leaves the choice
 * between them to SectionFrame. The pages are handed over as components, not as elements, so this
 * table holds no state and reads nothing itself.
 */
import { WithdrawalsTab } from '../money/withdrawals/WithdrawalsTab';
import type { SectionProps } from '../shell/pageProps';
import { type Facets, SectionFrame } from '../shell/SectionFrame';
import { TabDisputes } from './disputes/TabDisputes';
import { PanVerificationTab } from './identity/PanVerificationTab';
import { VerificationTab } from './identity/VerificationTab';
import { ReviewQueue } from './queue/ReviewQueue';
import { TabRecovery } from './recovery/TabRecovery';
import { SocialPostsTab } from './social/SocialPostsTab';
import { TabSupport } from './support/TabSupport';

/**
 * A facet is either one page or a list of pages with a value and a label to choose by, as for
 * IDENTITY and PAYOUTS. ALL and CONTENT share ReviewQueue, so that page can't tell them apart by
 * its component alone. The ofAllCities flag is set page by page: within IDENTITY, Level 2 carries
 * it and PAN doesn't.
 */
const FACETS: Facets = {
  ALL: { Page: ReviewQueue },
  CONTENT: { Page: ReviewQueue },
  IDENTITY: [
    { value: 'L2', label: 'Level 2', Page: VerificationTab, ofAllCities: true },
    { value: 'PAN', label: 'PAN', Page: PanVerificationTab },
  ],
  PAYOUTS: [
    {
      value: 'DISPUTES',
      label: 'Disputes',
      Page: TabDisputes,
      ofAllCities: true,
      caption:
        'Disputes of rentals and marketplace deals. The app holds no money for them, so resolving one moves none.',
    },
    {
      value: 'HOLDS',
      label: 'Withdrawal holds',
      Page: WithdrawalsTab,
      ofAllCities: true,
      caption: 'Payouts held for review. The same records appear under Money › Withdrawals.',
    },
  ],
  SUPPORT: {
    Page: TabSupport,
    caption:
      'Tickets from the website support form and the in-app Contact button. Tap a row for the full thread and attachments.',
  },
  SOCIAL: {
    Page: SocialPostsTab,
    caption: 'Chat and feed content flagged for toxicity or reported by people.',
  },
  RECOVERY: {
    Page: TabRecovery,
    ofAllCities: true,
    caption: 'Account recovery requests. Approving requires setting the new email and phone on the record.',
  },
};

/** The decisions that the operators owe. */
export const ReviewScreen = (props: SectionProps) => <SectionFrame facets={FACETS} {...props} />;
