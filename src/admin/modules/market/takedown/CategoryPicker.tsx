/*
 * Shows the chosen category on a button and opens a sheet to pick another one. The choice itself
 * belongs to the parent; only whether the sheet is open is kept here.
 */
import { useState } from 'react';
import { getMarketplaceCategoryLabel, MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import { Stack } from '@/design/basics/Stack';
import { Button } from '../../../kit/Button';
import { RuledList } from '../../../kit/RuledList';
import { Sheet } from '../../../kit/Sheet';
import { Caption } from '../../frame/Tiles';

/**
 * The empty id is what the listing filters use for no category, so picking this row clears the
 * filter through the same callback as any other pick.
 */
const ALL = { id: '', label: 'All categories' };

export function CategoryPicker({ categoryId, onPick }: { categoryId: string; onPick(categoryId: string): void }) {
  const [isOpen, setOpen] = useState(false);
  // The row for all categories comes first and is marked as chosen when categoryId is empty,
  // because its own id is empty too.
  const rows = [ALL, ...MARKETPLACE_CATEGORIES].map(({ id, label }) => ({
    id,
    title: label,
    meta: id,
    tag: id === categoryId ? 'Chosen' : undefined,
    // Reports the pick and closes the sheet in one press, with no separate confirm step. Picking
    // the category already chosen calls onPick again.
    onPress() {
      onPick(id);
      setOpen(false);
    },
  }));
  return (
    <Stack gap="xs">
      <Caption>Category (blank = all)</Caption>
      <Button
        size="md"
        iconRight="chevron-down"
        label={categoryId ? getMarketplaceCategoryLabel(categoryId) : ALL.label}
        onPress={() => setOpen(true)}
      />
      <Sheet visible={isOpen} title="Pick a category" onClose={() => setOpen(false)}>
        <Stack>
          <RuledList rows={rows} />
        </Stack>
      </Sheet>
    </Stack>
  );
}
