/*
 * Maps each part of the money section to the page that draws it and to the caption that explains
 * it. MoneyScreen itself holds no state: it hands this table and its own props to SectionFrame,
 * which does the rest. The pages load their own data, so adding a part means adding an entry here
 * and a component for it.
 */
import type { SectionProps } from '../shell/pageProps';
import { type Facets, SectionFrame } from '../shell/SectionFrame';
import { CouponsTab } from './coupons/CouponsTab';
import { FeesTab } from './fees/FeesTab';
import { FraudCenter } from './fraud/FraudCenter';
import { FinanceTab } from './ledger/FinanceTab';
import { WalletTab } from './ledger/WalletTab';
import { EarningsPoolTab } from './pool/EarningsPoolTab';
import { WithdrawalLogTab } from './withdrawals/WithdrawalLogTab';
import { WithdrawalsTab } from './withdrawals/WithdrawalsTab';

/**
 * An entry is either one page or, as under LEDGER, a list of pages with a value and a label each.
 * The flag ofAllCities is set per page, not per entry: Transactions has it and Adjustments beside
 * it does not. The captions describe what the pages do and where related work is done, so they
 * need changing when a page does.
 */
const FACETS: Facets = {
  LEDGER: [
    {
      value: 'TX',
      label: 'Transactions',
      Page: FinanceTab,
      ofAllCities: true,
      caption:
        'Every NC movement, by window and city. Tap a person to open their record, or a city for its financials.',
    },
    {
      value: 'ADJUST',
      label: 'Adjustments',
      Page: WalletTab,
      caption: 'System wallet adjustments. Every credit and debit here is audited against the ADMIN_NC balance.',
    },
  ],
  PAYOUTS: {
    Page: WithdrawalsTab,
    ofAllCities: true,
    caption:
      'Requests waiting on you, with the payout destination to send to. The same held records appear in Review › Payouts. For history and city-wise totals, use Withdrawal log.',
  },
  PAYLOG: {
    Page: WithdrawalLogTab,
    caption:
      'Every redemption ever requested, city-wise. Filter by city, date range, method or status; search a name, UPI ID, bank or last 4; tap a row for its full trail. Read-only — actions live in Withdrawals.',
  },
  POOL: {
    Page: EarningsPoolTab,
    caption: 'Monthly ₹ pool per city, shared out by contribution points. Repeats automatically each month.',
  },
  FRAUD: {
    Page: FraudCenter,
    caption:
      'Fraud cases and the rules that raise them. Rental-specific signals surface here too; rental refunds stay on the rentals module page.',
  },
  NC: { Page: CouponsTab, caption: 'Coupons and direct NC grants. A grant is real money out of the system wallet.' },
  FEES: {
    Page: FeesTab,
    caption:
      'The redemption rate (global, or per city) and the redemption rules. Per-module fees are edited inside each module. System › V3 config reads these same values — it does not hold a second copy.',
  },
};

/** Credits and rupees: the ledger, payouts, pools, fraud and fees. */
export const MoneyScreen = (props: SectionProps) => <SectionFrame facets={FACETS} {...props} />;
