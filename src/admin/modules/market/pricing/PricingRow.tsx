/*
 * Edits the pricing of one category in a local draft and hands only the changed fields to its
 * parent, which does the confirming and saving. Number boxes hold text, so an empty box can be
 * told apart from a typed 0; the switches hold booleans.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import type { CategoryPricing } from '@/lib/api/market/types';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { FormField } from '../../../kit/FormField';
import { SwitchRow } from '../../../kit/SwitchRow';
import { useForm } from '../../../kit/useForm';
import { RuleNote } from '../../frame/fees/RuleNote';
import { Box } from '../Box';
import { draftOf, labelOf, PRICING_BOXES, PRICING_DEFAULTS, type PricingBox, type PricingDraft } from './pricingRules';

/**
 * The onSave callback receives raw typed text for the changed fields only; filling in defaults and
 * checking numbers is left to the receiver.
 */
type Props = { row: CategoryPricing; busy: boolean; onSave(changed: Partial<PricingDraft>): unknown };

export function PricingRow({ row, busy, onSave }: Props) {
  // The draft is compared with the stored row in text form, through draftOf, and Save stays
  // disabled until some field differs.
  const { form: draft, changed, isChanged, field } = useForm(draftOf(row));
  // The placeholder shows what an empty box will cost. For relisting it follows the draft, not the
  // stored row: typing 5 as the listing fee makes an empty relist box show "= 5" at once. The
  // other boxes show the fixed defaults that withDefaults later puts in.
  const numberBox = (box: PricingBox, whileEmpty: string | number) => (
    <FormField
      label={PRICING_BOXES[box]}
      keyboardType="number-pad"
      placeholder={String(whileEmpty)}
      {...field(box)}
      style={{ flex: 1 }}
    />
  );
  // The "Active" or "Disabled" wording follows the switch as it stands in the draft, while the red
  // box follows the stored row. Switching a disabled category on therefore keeps the warning until
  // the change is saved and reloaded.
  return (
    <Stack role="group" aria-label={labelOf(row)} gap={S.sm} padX={S.md} radius={R.md} border={C.border}>
      <SwitchRow
        first
        label={labelOf(row)}
        meta={draft.is_active ? 'Active' : 'Disabled'}
        {...field('is_active')}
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
      <RuleNote module="market" side="unlock" category={row.category_id} />
      <Row gap={S.md}>
        <SwitchRow first label="Requires Review" {...field('requires_review')} padX={0} style={{ flex: 1 }} />
        <Button
          size="sm"
          kind="primary"
          label="Save"
          busy={busy}
          disabled={!isChanged}
          onPress={() => onSave(changed)}
        />
      </Row>
    </Stack>
  );
}
