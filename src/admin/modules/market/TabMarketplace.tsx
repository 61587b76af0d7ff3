import { MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import { C } from '@/design/theme/admin';
import { listAllMarketplaceCategoryPricing } from '@/lib/api/admin/marketSettings';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import type { Go } from '../../shell/routeTarget';
import { CityFeeOverrides } from '../frame/fees/CityFeeOverrides';
import { LiveListings } from '../frame/listings/LiveListings';
import { ModulePage } from '../frame/ModulePage';
import { FlaggedListingsSection } from './FlaggedListingsSection';
import { CategoryFormSchemaSection } from './forms/CategoryFormSchemaSection';
import { ListingQuotaSection } from './ListingQuotaSection';
import { MarketplaceDisputesSection } from './MarketplaceDisputesSection';
import { MARKET_LISTINGS } from './marketListings';
import { CategoryPricingSection } from './pricing/CategoryPricingSection';
import { ReportsSection } from './ReportsSection';
import { AllListingsTakedownSection } from './takedown/AllListingsTakedownSection';
import { VerificationLevelSection } from './VerificationLevelSection';

async function loadFeeCategories() {
  const rows = await listAllMarketplaceCategoryPricing();
  return MARKETPLACE_CATEGORIES.map(({ id, label }) => ({
    id,
    label,
    baseFee: rows.find((row) => row.category_id === id)?.chat_unlock_nc ?? null,
  }));
}

export const TabMarketplace = ({ go }: { go: Go }) => (
  <ModulePage>
    <Card title="Marketplace Management">
      <AdminText color={C.muted}>
        Manage marketplace verification levels, category pricing, smart-form fields, listing quota, moderation,
        disputes, and reports. Changes take effect immediately for all users.
      </AdminText>
    </Card>
    <LiveListings listings={MARKET_LISTINGS} />
    <VerificationLevelSection />
    <CategoryPricingSection key="prices" />
    <CityFeeOverrides
      key="cityFees"
      module="marketplace"
      moduleLabel="Marketplace"
      loadCategories={loadFeeCategories}
      baseFeeNote="the chat/contact unlock fee in Category Pricing above"
      levelNote="Free is about money, not about who is allowed in: marketplace_unlock_chat still refuses anyone below the level set by marketplace_min_level_unlock, and refuses banned accounts."
    />
    <CategoryFormSchemaSection />
    <ListingQuotaSection key="quota" />
    <FlaggedListingsSection key="items" />
    <AllListingsTakedownSection />
    <MarketplaceDisputesSection go={go} />
    <ReportsSection />
  </ModulePage>
);
