import { FormAccentProvider } from '@/design/forms/formAccent';
import { useLanguage } from '@/design/language/language';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import type { FormValues } from '@/lib/items/formFields';
import type { MarketplaceFieldDef } from '@/lib/market/listingModel';
import { MagicForm } from '@/shared/schemaForm/MagicForm';
import { normaliseField } from './categoryFields';

const ACCENT = { accent: MARKETPLACE_COLORS.primary, tint: MARKETPLACE_COLORS.primarySoft };

type Props = {
  fields: MarketplaceFieldDef[];
  values: FormValues;
  errors?: Record<string, string>;
  onChange(values: FormValues): void;
};

/** A category's own questions. */
export function MarketplaceMagicForm({ fields, ...form }: Props) {
  const { lang } = useLanguage();
  return (
    <FormAccentProvider value={ACCENT}>
      <MagicForm {...form} fields={fields.map((field) => normaliseField(field, lang))} />
    </FormAccentProvider>
  );
}
