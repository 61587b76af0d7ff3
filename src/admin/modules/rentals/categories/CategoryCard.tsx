/*
 * Shows one rental category as a row that expands into an editor for its details, prices and
 * visibility. Label, icon, rent type, spec fields and sort order share one form and go out
 * together on save. The active switch writes at once, and each price is saved on its own by the
 * nested pricing section. After a successful write the parent's reload is called, which supplies
 * fresh category and price props.
 */
import { useState } from 'react';
import { rentalCatLabel } from '@/constants/categoryLabelsHi';
import { LONGEST } from '@/constants/longest';
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { type AdminRentalCategory, changeRentalCategory, type PricingGridRow } from '@/lib/api/admin/rentalCategories';
import { Button } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { dotted } from '../../../kit/formats';
import { RuledRow } from '../../../kit/RuledList';
import { SwitchRow } from '../../../kit/SwitchRow';
import { useForm } from '../../../kit/useForm';
import { usePageWrite } from '../../frame/ModulePage';
import { paiseToNc } from '../formValues';
import { dimmedUnless } from '../toolParts';
import { CategoryFields, detailsOf } from './CategoryFields';
import { V2PricingForCategory } from './V2PricingForCategory';

/**
 * The choices offered by the picker, in display order. A stored icon missing from this list still
 * shows on the card, but no button is marked as chosen.
 */
const CATEGORY_ICONS: Glyph[] = [
  'home',
  'business',
  'car',
  'camera',
  'musical-notes',
  'hammer',
  'bed',
  'shirt',
  'medkit',
  'people',
  'cube',
  'bicycle',
  'airplane',
  'book',
  'laptop',
  'game-controller',
  'paw',
  'construct',
  'gift',
  'storefront',
  'tennisball',
  'build',
  'brush',
  'desktop',
  'phone-portrait',
];

/**
 * The price rows are those of this category alone, including its leaves. scopeCityId says which
 * city scope a price is saved under.
 */
type Props = { cat: AdminRentalCategory; pricingRows: PricingGridRow[]; scopeCityId: string; onSaved(): unknown };

export function CategoryCard({ cat, pricingRows, scopeCityId, onSaved }: Props) {
  const [isExpanded, setExpanded] = useState(false);
  const [isPickingIcon, setPickingIcon] = useState(false);
  // Stored values are turned into editable text: the spec fields "brand" and "model" become
  // "brand, model". A sort order of 0 or none starts as "100", the same fallback that detailsOf
  // applies on the way back. The form lives in the card rather than in the expanded part, so
  // folding the card keeps unsaved edits.
  const { form, changedIn, isChanged, field, change } = useForm({
    label: cat.label,
    icon: cat.icon,
    rent_type: cat.rent_type,
    fields: cat.fields.join(', '),
    sort_order: String(cat.sort_order || 100),
  });
  const icon = form.icon as Glyph;
  // The empty second argument is the fallback, so a category without a Hindi name gives no help
  // text.
  const hindiName = rentalCatLabel(cat.id, '', 'hi');
  const save = usePageWrite(
    async () => {
      if (!form.label.trim()) return tell('Error', 'Label is required.');
      // The label is trimmed and the details parsed before changedIn sees them, so what is sent
      // has the stored types: a list of fields and a number, not the raw text.
      await changeRentalCategory(cat.id, changedIn({ ...form, label: form.label.trim(), ...detailsOf(form) }));
      await onSaved();
    },
    { title: 'Error', failed: 'Failed to save.' },
  );
  // Sends just the flag, straight from the switch, so unsaved edits in the form are neither saved
  // nor needed. The switch shows cat.is_active, which means it moves once the reload brings the
  // new value.
  const toggle = usePageWrite((is_active: boolean) => changeRentalCategory(cat.id, { is_active }).then(onSaved), {
    title: 'Error',
    failed: 'Failed to toggle.',
  });
  // Reads the category-wide row, marked "*", and ignores leaf prices. A row of 2500 paise gives
  // "List NC 25". With no price the empty value is returned as it is, so no label appears without
  // a number.
  function defaultPrice(label: string, kind: string) {
    const price = paiseToNc(
      pricingRows.find((row) => row.subcategory_id === '*' && row.fee_kind === kind)?.effective_price_paise,
    );
    return price && `${label} NC ${price}`;
  }
  // The rent type comes from the form, so this line previews an unsaved edit, while the id and
  // prices are the stored ones.
  const meta = dotted(
    cat.id,
    form.rent_type,
    defaultPrice('List', 'listing'),
    defaultPrice('Unlock', 'unlock_listing'),
  );
  // Title and icon follow the form as it is edited, but dimming and the OFF tag follow the stored
  // flag.
  return (
    <Card padded={false} style={dimmedUnless(cat.is_active)}>
      <RuledRow
        first
        row={{
          id: cat.id,
          icon,
          title: form.label,
          meta,
          tag: cat.is_active ? undefined : 'OFF',
          tagTone: 'bad',
          onPress: () => setExpanded(!isExpanded),
        }}
      />
      {isExpanded && (
        <Stack gap={S.lg} padX={S.xl} padY={S.lg}>
          <FormField
            maxLength={LONGEST['rental_categories.label']}
            label="Display Label"
            placeholder="Category label"
            help={hindiName && form.label !== cat.label ? `Hindi keeps its own name: ${hindiName}` : undefined}
            {...field('label')}
          />
          <Button kind="outline" icon={icon} label={`Icon: ${icon}`} onPress={() => setPickingIcon(!isPickingIcon)} />
          {isPickingIcon && (
            <Row wrap gap={S.sm}>
              {CATEGORY_ICONS.map((name) => (
                <Button
                  key={name}
                  size="sm"
                  kind={name === icon ? 'dark' : 'outline'}
                  icon={name}
                  label={name}
                  onPress={() => {
                    // Picking changes the form only and folds the picker; the icon is stored with
                    // the next save of the details.
                    change({ icon: name });
                    setPickingIcon(false);
                  }}
                />
              ))}
            </Row>
          )}
          <CategoryFields field={field} />
          <V2PricingForCategory rows={pricingRows} scopeCityId={scopeCityId} onSaved={onSaved} />
          <SwitchRow
            label="Active (visible to users)"
            value={cat.is_active}
            disabled={toggle.busy}
            onChange={toggle.run}
          />
          <Button
            kind="primary"
            icon="save"
            label="Save Category Details"
            busy={save.isRunning}
            disabled={save.busy || !isChanged}
            onPress={() => save.run()}
          />
        </Stack>
      )}
    </Card>
  );
}
