import { getAppConfig } from '@/lib/api/admin/appConfig';
import { Accordion } from '../../kit/Accordion';
import { AdminText } from '../../kit/AdminText';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { SectionHeader } from '../../kit/SectionHeader';
import { useReport } from '../../kit/useReport';
import { RateCards, type RateSetting } from './RateCards';
import { RulesCard } from './RulesCard';
import type { Rules } from './redemptionRules';

const FEE_GUIDE_ITEMS = [
  [
    'discover',
    'Discover place fees',
    'compass',
    'Place posting fee + monthly subscription. Edit per category in Modules → Discover → Manage.',
  ],
  [
    'marketplace',
    'Marketplace fees',
    'pricetag',
    'Browse / unlock / offer / post access levels + category pricing. Modules → Marketplace → Manage.',
  ],
  ['rentals', 'Rental fees', 'home', 'Publish-per-month + unlock-contact NC. Modules → Rentals → Manage.'],
  [
    'jobs',
    'Jobs fees + penalties',
    'briefcase',
    'Per-category unlock + post fees, and the penalty/reward config. Modules → Jobs → Manage.',
  ],
  ['events', 'Event fees', 'calendar', 'Event posting fee. Modules → Events → Manage.'],
  [
    'earnings',
    'Earnings pool (₹)',
    'cash',
    "Set each city's monthly ₹ contribution pool and run payouts in Money → Earnings pool.",
  ],
] as const;

export function FeesTab() {
  const config = useReport('redemption', () => getAppConfig(['payout_redemption_rate', 'inr_withdraw_rules']));
  return (
    <>
      <SectionHeader
        title="Fees & redemption"
        subtitle="Redemption rate and payout rules. Per-module fees live inside each module."
      />
      <Page>
        <Loaded of={config} title="Load failed" failed="Could not load config.">
          {(stored) => (
            <>
              <RateCards stored={(stored.payout_redemption_rate ?? {}) as RateSetting} />
              <RulesCard stored={(stored.inr_withdraw_rules ?? {}) as Rules} />
            </>
          )}
        </Loaded>
        <Accordion
          items={FEE_GUIDE_ITEMS.map(([key, label, icon, text]) => ({
            key,
            label,
            icon,
            subtitle: 'Tap for details',
            content: <AdminText>{text}</AdminText>,
          }))}
        />
      </Page>
    </>
  );
}
