import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import type { CategoryPricing } from '@/lib/api/market/types';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { FormField } from '../../../kit/FormField';
import { SwitchRow } from '../../../kit/SwitchRow';
import { Box } from '../Box';
import { draftOf, labelOf, PRICING_BOXES, PRICING_DEFAULTS, type PricingBox, type PricingDraft } from './pricingRules';

type Props = { row: CategoryPricing; busy: boolean; onSave(draft: PricingDraft): unknown };

export function PricingRow({ row, busy, onSave }: Props) {
  const [draft, setDraft] = useState(() => draftOf(row));
  const patch = (changes: Partial<PricingDraft>) => setDraft((former) => ({ ...former, ...changes }));
  const numberBox = (box: PricingBox, whileEmpty: string | number) => (
    <FormField
      label={PRICING_BOXES[box]}
      keyboardType="number-pad"
      placeholder={String(whileEmpty)}
      value={draft[box]}
      onChange={(text: string) => patch({ [box]: text })}
      style={{ flex: 1 }}
    />
  );
  return (
    <Stack role="group" aria-label={labelOf(row)} gap={S.sm} padX={S.md} radius={R.md} border={C.border}>
      <SwitchRow
        first
        label={labelOf(row)}
        meta={draft.is_active ? 'Active' : 'Disabled'}
        value={draft.is_active}
        onChange={(is_active) => patch({ is_active })}
        padX={0}
      />
      {!row.is_active && (
        <Box tone="bad">
          <AdminText color={C.badText}>
            Disabled — marketplace_quote() will not price this category, so the unlock button stays hidden for buyers.
          </AdminText>
        </Box>
      )}
      <Row gap={S.sm}>
        {numberBox('listing_fee', PRICING_DEFAULTS.listingFeeNc)}
        {numberBox('relist_fee', `= ${draft.listing_fee || 0}`)}
      </Row>
      <Row gap={S.sm}>
        {numberBox('chat_fee', PRICING_DEFAULTS.chatUnlockNc)}
        {numberBox('min_photos', PRICING_DEFAULTS.minPhotos)}
      </Row>
      <Row gap={S.md}>
        <SwitchRow
          first
          label="Requires Review"
          value={draft.requires_review}
          onChange={(requires_review) => patch({ requires_review })}
          padX={0}
          style={{ flex: 1 }}
        />
        <Button size="sm" kind="primary" label="Save" busy={busy} onPress={() => onSave(draft)} />
      </Row>
    </Stack>
  );
}
