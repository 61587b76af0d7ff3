/*
 * Lists the stored pricing rows of marketplace categories for editing and offers to create rows
 * for categories that have none. The rows come from one report, and the gaps are worked out by
 * comparing them with the app's own category list. Saving a row, seeding one category and seeding
 * all of them go through one shared write, which reloads the report once the change has finished,
 * so the rows, the warning box and the seed buttons are redrawn from the same fresh data. While
 * that write is busy, the seed controls are disabled and the rows are told so.
 */
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminSaveMarketplaceCategoryPricing, listAllMarketplaceCategoryPricing } from '@/lib/api/admin/marketSettings';
import type { CategoryPricing } from '@/lib/api/market/types';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { Chip } from '../../../kit/Chip';
import { changeLines, confirmReach } from '../../../kit/confirmReach';
import { tell } from '../../../kit/dialogs';
import { ruleBefore } from '../../../kit/feeRules';
import { Loaded } from '../../../kit/Loaded';
import { useReport } from '../../../kit/useReport';
import { useWrite } from '../../../kit/useWrite';
import { Box } from '../Box';
import { PricingRow } from './PricingRow';
import {
  draftOf,
  labelOf,
  missingCategories,
  PRICING_DEFAULTS,
  PRICING_LABELS,
  type PricingDraft,
  pricingChange,
  withDefaults,
} from './pricingRules';

/**
 * Spreads the defaults straight into the request, so the keys of PRICING_DEFAULTS must keep the
 * names that the save call takes. The onlyIfMissing flag marks this as a creation, unlike the edit
 * in saveRow.
 */
const seedCategory = ({ id, label }: { id: string; label: string }) =>
  adminSaveMarketplaceCategoryPricing({
    categoryId: id,
    categoryLabel: label,
    ...PRICING_DEFAULTS,
    onlyIfMissing: true,
  });

/**
 * Turns the typed changes into a request, asks the admin to confirm it, and only then saves.
 * Declining returns normally, so the caller's reload still runs.
 */
async function saveRow(row: CategoryPricing, typed: Partial<PricingDraft>) {
  // Emptied boxes get their defaults here, before both the request and the confirmation are built,
  // so the admin confirms the same values that are sent.
  const changed = withDefaults(typed);
  // Built before the question is asked because it throws on a bad number; a typing slip then ends
  // the save before any dialog appears.
  const change = pricingChange(row.category_id, changed);
  const price = { module: 'market', side: 'unlock', category: row.category_id } as const;
  // The rules are for this fee alone. Whatever else changes reaches every post.
  const isOnlyChat = Object.keys(changed).join() === 'chat_fee';
  // With only chat_fee changed, the reach is asked for the unlock side alone. With chat_fee and
  // min_photos changed, the joined keys differ from 'chat_fee', side becomes undefined and the
  // question covers the whole category.
  const isSure = await confirmReach(
    `Change the prices of ${labelOf(row)}?`,
    { ...price, side: isOnlyChat ? price.side : undefined },
    {
      changes: Promise.all([
        ...changeLines(PRICING_LABELS, draftOf(row), changed),
        'chat_fee' in changed ? ruleBefore(price) : null,
      ]),
    },
  );
  if (!isSure) return;
  await adminSaveMarketplaceCategoryPricing(change);
  tell('Saved', `Pricing updated for ${change.categoryLabel}`);
}

export function CategoryPricingSection() {
  const stored = useReport('pricing', listAllMarketplaceCategoryPricing);
  // The reload waits for the change to succeed. If the change throws, the reload is skipped and
  // the rows on screen stay as they were.
  const write = useWrite(
    async (change: () => Promise<unknown>) => {
      await change();
      await stored.reload();
    },
    { title: 'Error' },
  );
  // Empty until the report has loaded, which keeps the seed chips and the Seed All button hidden
  // instead of offering every category as missing.
  const missing = stored.item ? missingCategories(stored.item) : [];

  async function seedAll() {
    // One request at a time, and the first failure stops the loop, so the message below appears
    // only after every category in the list has gone through.
    for (const category of missing) await seedCategory(category);
    tell('Done', `${missing.length} categories seeded with defaults.`);
  }

  return (
    <Card title="Category Pricing">
      <AdminText color={C.muted}>
        Set fees and requirements per marketplace category. Listing fee is charged once when posting, and again per
        batch of 10 units when stock is added. Unlisting is free; relisting charges the Relist fee — leave that box
        empty and it charges the listing fee, or set it lower (0 is allowed) to win lapsed listings back. Chat fee is
        charged to buyers who want to message the seller.
      </AdminText>
      <Loaded of={stored}>
        {(rows) => (
          <>
            <NotPriceable rows={rows} />
            {rows.map((row) => (
              <PricingRow
                key={row.category_id}
                row={row}
                busy={write.busy}
                onSave={(changed) => write.run(() => saveRow(row, changed))}
              />
            ))}
          </>
        )}
      </Loaded>
      {missing.length > 0 && (
        <>
          <AdminText>{missing.length} categories not configured. Tap to add defaults:</AdminText>
          <Row wrap gap={S.sm}>
            {missing.map((category) => (
              <Chip
                key={category.id}
                label={`+ ${category.label}`}
                disabled={write.busy}
                onPress={() => write.run(() => seedCategory(category))}
              />
            ))}
          </Row>
          <Button label={`Seed All (${missing.length})`} disabled={write.busy} onPress={() => write.run(seedAll)} />
        </>
      )}
    </Card>
  );
}

/**
 * Warns about categories that buyers cannot unlock, for either of two reasons: the row is switched
 * off, or there is no row. The two lists cannot overlap, since one is taken from existing rows and
 * the other from ids without a row. Two disabled and one missing give "3 categories are not
 * priceable".
 */
function NotPriceable({ rows }: { rows: CategoryPricing[] }) {
  const disabled = rows.filter((row) => !row.is_active).map(labelOf);
  const missing = missingCategories(rows).map(({ label }) => label);
  const count = disabled.length + missing.length;
  if (count === 0) return null;
  return (
    <Box tone="bad">
      <AdminText look="rowTitle" color={C.badText}>
        {count} {count === 1 ? 'category is' : 'categories are'} not priceable
      </AdminText>
      <AdminText>
        marketplace_quote() refuses to price a category whose row is missing or switched off, so the app hides the NC
        unlock button on every listing in it. Buyers cannot pay to chat until this is fixed.
      </AdminText>
      {disabled.length > 0 && <AdminText>Disabled: {disabled.join(', ')}</AdminText>}
      {missing.length > 0 && <AdminText>No pricing row: {missing.join(', ')} — use "Seed All" below.</AdminText>}
    </Box>
  );
}
