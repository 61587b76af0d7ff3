/*
 * Lays out the rentals management page: summary counts, an optional admin hub, a form for new
 * categories and one card per parent category. Categories and prices are two separate reports,
 * joined here by category id when the cards are drawn. The form and the cards get the same reload
 * callback, so a saved change refreshes both reports and flows back down as props.
 */
import { Fragment, useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { listAllCategoriesWithPricing, listPricingGrid } from '@/lib/api/admin/rentalCategories';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { LoadError, Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { useSentCase } from '../../shell/sentCase';
import { ModulePage } from '../frame/ModulePage';
import { Tiles } from '../frame/Tiles';
import { AddCategoryForm } from './categories/AddCategoryForm';
import { CategoryCard } from './categories/CategoryCard';
import { RentalsAdminHubV2 } from './RentalsAdminHubV2';
import { ToolHeader } from './toolParts';

/**
 * The scope for prices not tied to one city. It is used both to read the grid and, through the
 * cards, to save prices, and the two must match or a saved price would not show up in the rows
 * reloaded here.
 */
const ALL_CITIES = '*';
const INTRO = `Manage every rental category in one place — metadata, visibility, and pricing.

• Tap a card to expand it. Edits save independently per section.
• Listing fee = NC charged when a user lists in this category.
• Relist fee = NC charged when an owner brings an expired or paused listing back. Leave it unset and a relist costs the listing fee; set it lower to win lapsed listings back.
• Unlock listing = NC a viewer pays to reveal contact + full details.
• Leaf subcategories get their own price overrides via the "Edit leaf prices" toggle inside each card.`;

export function TabRentals() {
  // The hub starts open when a case was sent here, since the hub is what reads the case's tool.
  // After that, the press on its card decides.
  const [isHubShown, setHubShown] = useState(!!useSentCase());
  const categories = useReport([], listAllCategoriesWithPricing);
  // Loaded apart from the categories, so a failure here shows its own error while the cards still
  // appear, with empty price rows.
  const grid = useReport([], () => listPricingGrid(ALL_CITIES));
  // Both reports reload together, because the callers do not say whether they changed a category
  // or a price. The promise settles after both, so a save that awaits it stays busy until then.
  const reload = () => Promise.all([categories.reload(), grid.reload()]);
  // A category without a parent_id is a parent; the rest are leaves. Before the first load this is
  // an empty list, and the card section below checks categories.item itself so that it doesn't
  // claim there are no categories.
  const parents = categories.item?.filter((category) => !category.parent_id) ?? [];
  // Only parents are counted. With 10 categories, 6 of them parents and 5 of those active, the
  // tiles read Active 5, Disabled 1 and Parents 6, and the line below them says 4 leaf
  // subcategories.
  const active = parents.filter((category) => category.is_active).length;
  return (
    <ModulePage>
      <Card title="Rentals Management">
        <Stack gap={S.md}>
          <AdminText>{INTRO}</AdminText>
          <LoadError of={grid} title="Prices unavailable" />
          <Loaded of={categories} failed="Failed to load." loading={<EmptyLine>Loading rental categories…</EmptyLine>}>
            {(all) => (
              <>
                <Tiles
                  look="number"
                  tiles={[
                    { label: 'Active', value: active, tone: 'ok' },
                    { label: 'Disabled', value: parents.length - active, tone: 'warn' },
                    { label: 'Parents', value: parents.length, tone: 'accent' },
                  ]}
                />
                <AdminText look="meta">{`+ ${all.length - parents.length} leaf subcategories — reachable via "Edit leaf prices" inside each parent card.`}</AdminText>
              </>
            )}
          </Loaded>
        </Stack>
      </Card>
      <Fragment key="items fraud moderation refunds">
        <Card onPress={() => setHubShown(!isHubShown)}>
          <AdminText look="rowTitle">
            {isHubShown
              ? 'Hide V2 admin hub'
              : 'V2 admin hub (Offers · Analytics · Cron · Fraud · Refunds · Reconcile · Surge · Listings · Audit)'}
          </AdminText>
        </Card>
        {isHubShown && <RentalsAdminHubV2 />}
      </Fragment>
      <AddCategoryForm onSaved={reload} />
      {categories.item && (
        <>
          <ToolHeader title={`Categories (${parents.length})`} onRefresh={reload} />
          {parents.length === 0 && <EmptyLine>No categories found. Add one above.</EmptyLine>}
          {parents.map((cat) => (
            <CategoryCard
              key={cat.id}
              cat={cat}
              pricingRows={grid.item?.filter((row) => row.category_id === cat.id) ?? []}
              scopeCityId={ALL_CITIES}
              onSaved={reload}
            />
          ))}
        </>
      )}
    </ModulePage>
  );
}
