/*
 * Building blocks shared by the rental tool screens: a header with an optional refresh, cards with
 * spaced children, compact fields, a scope chooser and a JSON line. The components keep no form
 * state of their own. Values and change handlers come in as Field props, so the form of the
 * calling screen stays the one owner of what was typed.
 */
import type { ReactNode } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { listAllCategoriesWithPricing } from '@/lib/api/admin/rentalCategories';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { FormField } from '../../kit/FormField';
import { LoadError } from '../../kit/Loaded';
import type { Field } from '../../kit/useForm';
import { useReport } from '../../kit/useReport';

export function ToolHeader({ title, note, onRefresh }: { title: string; note?: string; onRefresh?(): unknown }) {
  return (
    <Stack gap={S.sm}>
      <Row gap={S.md}>
        <AdminText grow look="cardTitle">
          {title}
        </AdminText>
        {onRefresh && <Button size="sm" kind="outline" icon="refresh" label="Refresh" onPress={onRefresh} />}
      </Row>
      {note ? <AdminText look="meta">{note}</AdminText> : null}
    </Stack>
  );
}

/** How a card looks whose thing is switched off. */
export const dimmedUnless = (isOn: boolean) => !isOn && { opacity: 0.55 };

/** A card whose children stand apart. */
export function Panel({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <Card title={title}>
      <Stack gap={S.md}>{children}</Stack>
    </Card>
  );
}

/** A field that shares its row with others. */
export function ShortField({
  isNumber,
  ...field
}: Field & { label: string; placeholder?: string; isNumber?: boolean }) {
  // isNumber only picks the keyboard and does not filter what arrives. Callers that need digits
  // pass a filter when they make the field, as the cancellation form does with digitsOnly.
  return (
    <FormField {...field} autoCapitalize="none" keyboardType={isNumber ? 'numeric' : 'default'} style={{ flex: 1 }} />
  );
}

const ALL = '*';

/** Where a rule holds: "*" stands for all. A type is chosen within its category. */
export function ScopeFields({ city, category, subcategory }: { city?: Field; category: Field; subcategory: Field }) {
  // One load serves both pickers: top-level categories are the rows whose parent_id is null, and
  // subcategories are those whose parent_id is the chosen category.
  const categories = useReport('rental categories', listAllCategoriesWithPricing);
  const optionsBelow = (parent: string | null) => [
    { value: ALL, label: 'All' },
    ...(categories.item ?? []).filter((row) => row.parent_id === parent).map(({ id, label }) => ({ value: id, label })),
  ];
  // While the category is '*' no row has it as its parent, so the list holds just "All" and the
  // subcategory picker below stays hidden. The same happens for a category without children.
  const types = optionsBelow(category.value);
  // The subcategory goes back to '*' with every pick, because one chosen under the previous
  // category would not belong to the new one and might sit in a hidden picker.
  function pickCategory(id: string) {
    category.onChange(id);
    subcategory.onChange(ALL);
  }
  // The city picker knows null as "no city", so '*' is translated to null on the way in and a
  // cleared pick back to '*' on the way out. On the category field, onChange must follow the
  // spread, or the field's own handler would replace pickCategory and the reset would be lost.
  return (
    <>
      {city && (
        <AdminCityPicker
          label="City"
          selectedCityId={city.value === ALL ? null : city.value}
          onPick={(picked) => city.onChange(picked?.id ?? ALL)}
        />
      )}
      <LoadError of={categories} title="Categories unavailable" />
      <FormField kind="pick" label="Category" options={optionsBelow(null)} {...category} onChange={pickCategory} />
      {types.length > 1 && <FormField kind="pick" label="Subcategory" options={types} {...subcategory} />}
    </>
  );
}

/** Nothing for an empty record. */
export function JsonLine({ of }: { of: object }) {
  if (Object.keys(of).length === 0) return null;
  return (
    <AdminText look="mono" numberOfLines={3}>
      {JSON.stringify(of)}
    </AdminText>
  );
}
