import type { ItemModule } from '@/constants/modules';
import type { Glyph } from '@/design/theme/icons';
import { getAppConfig } from '@/lib/api/admin/appConfig';
import { Accordion } from '../../kit/Accordion';
import { AdminText } from '../../kit/AdminText';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { SectionHeader } from '../../kit/SectionHeader';
import { useCases } from '../../kit/useCases';
import { RateCards } from './RateCards';
import { RulesCard } from './RulesCard';

type Guide = { label: string; icon: Glyph; text: string };

/** Where each module's fees are edited. City news has none. */
const FEE_GUIDE: Record<ItemModule | 'earnings', Guide | null> = {
  discover: {
    label: 'Discover place fees',
    icon: 'compass',
    text: 'Place posting fee + monthly subscription. Edit per category in Modules → Discover → Manage.',
  },
  market: {
    label: 'Marketplace fees',
    icon: 'pricetag',
    text: 'Browse / unlock / offer / post access levels + category pricing. Modules → Marketplace → Manage.',
  },
  rentals: {
    label: 'Rental fees',
    icon: 'home',
    text: 'Publish-per-month + unlock-contact NC. Modules → Rentals → Manage.',
  },
  jobs: {
    label: 'Jobs fees + penalties',
    icon: 'briefcase',
    text: 'Per-category unlock + post fees, and the penalty/reward config. Modules → Jobs → Manage.',
  },
  events: { label: 'Event fees', icon: 'calendar', text: 'Event posting fee. Modules → Events → Manage.' },
  news: null,
  earnings: {
    label: 'Earnings pool (₹)',
    icon: 'cash',
    text: "Set each city's monthly ₹ contribution pool and run payouts in Money → Earnings pool.",
  },
};

export function FeesTab() {
  const config = useCases('redemption', () => getAppConfig(['payout_redemption_rate', 'inr_withdraw_rules']));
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
              <RateCards stored={stored.payout_redemption_rate ?? {}} />
              <RulesCard stored={stored.inr_withdraw_rules ?? {}} />
            </>
          )}
        </Loaded>
        <Accordion
          items={Object.entries(FEE_GUIDE).flatMap(([key, guide]) =>
            guide
              ? {
                  key,
                  label: guide.label,
                  icon: guide.icon,
                  subtitle: 'Tap for details',
                  content: <AdminText>{guide.text}</AdminText>,
                }
              : [],
          )}
        />
      </Page>
    </>
  );
}
