import { marketCatLabel, marketSubLabel } from '@/constants/categoryLabelsHi';
import { getMarketplaceSubcategories, MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import { Card } from '@/design/basics/Card';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { counted, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { MARKETPLACE_MAX_DESC_LEN, MARKETPLACE_MAX_TITLE_LEN } from '@/lib/market/listingModel';
import { validateMarketplaceMagicForm } from './categoryFields';
import { MOST_PHOTOS, typedPrice } from './listingForm';
import { MarketplaceMagicForm } from './MarketplaceMagicForm';
import { SuggestedPriceChip } from './SuggestedPriceChip';
import type { ListingDraft } from './useListingForm';

const { primary, primarySoft } = MARKETPLACE_COLORS;
const KINDS = [
  { type: 'product', icon: 'cube' },
  { type: 'service', icon: 'construct' },
] as const;

/** What is sold: its kind, photos, name, category, price and the category's own questions. */
export function ItemFields({ draft, showsErrors }: { draft: ListingDraft; showsErrors: boolean }) {
  const { form, change, fields, minPhotos } = draft;
  const t = useText();
  const { lang } = useLanguage();
  const categories = MARKETPLACE_CATEGORIES.map(({ id, label, icon }) => ({
    id,
    icon,
    label: marketCatLabel(id, label, lang),
  }));
  const subcategories = getMarketplaceSubcategories(form.categoryId);
  return (
    <>
      <FormHeading text={t('al_what_posting')} />
      <Row accessibilityRole="radiogroup" accessibilityLabel={t('al_what_posting')} gap="md" align="stretch">
        {KINDS.map(({ type, icon }) => {
          const chosen = type === form.type;
          return (
            <Card
              key={type}
              grow
              gap={2}
              pad="md"
              align="center"
              radius={RADIUS.md}
              border={chosen ? primary : COLOR.lineStrong}
              background={chosen ? primarySoft : COLOR.surface}
              role="radio"
              selected={chosen}
              onPress={() => change({ type })}
            >
              <Icon name={icon} size={24} color={chosen ? primary : COLOR.muted} />
              <Text weight={900}>{t(`r_kind_${type}`)}</Text>
              <Text size="label" tone="body" align="center">
                {t(`al_${type}_desc`)}
              </Text>
            </Card>
          );
        })}
      </Row>
      <FormHeading text={t('photos')} />
      <Text size="meta" leading={1.4} tone="muted">
        {[t('al_good_photos'), minPhotos > 1 && t('al_min_photos', { count: minPhotos }), t('al_cover_first')]
          .filter(Boolean)
          .join(' ')}
      </Text>
      <Asked name="photos">
        <PhotoPicker
          hasCover
          photos={form.photos}
          most={MOST_PHOTOS}
          color={primary}
          onChange={(photos) => change({ photos })}
        />
      </Asked>
      <FormHeading text={t('details')} />
      <Asked name="title">
        <Field
          {...NO_AUTOFILL}
          {...counted(form.title, MARKETPLACE_MAX_TITLE_LEN)}
          required
          label={t('title')}
          placeholder={t(`al_title_hint_${form.type}`)}
          value={form.title}
          onChangeText={(title) => change({ title })}
        />
      </Asked>
      <Text weight={700} style={{ marginBottom: -8 }}>
        {t('category')}
      </Text>
      <Asked name="category">
        <SearchablePicker
          showIcons
          lang={lang}
          items={categories}
          value={form.categoryId}
          title={t('pk_choose_category')}
          searchPlaceholder={t('search')}
          triggerLabel={categories.find(({ id }) => id === form.categoryId)?.label ?? t('pk_choose_category')}
          onChange={(picked) => picked && change({ categoryId: String(picked.id), subcategoryId: null })}
        />
      </Asked>
      {subcategories.length > 0 && (
        <Asked name="subcategory">
          <ChipChoice
            moduleKey="market"
            label={t('x_add_listing_subcategory')}
            options={subcategories.map(({ id, label }) => ({ value: id, label: marketSubLabel(id, label, lang) }))}
            value={form.subcategoryId}
            onChange={(subcategoryId) => change({ subcategoryId })}
          />
        </Asked>
      )}
      <Asked name="price">
        <Field
          {...NUMERIC_INPUT}
          label={t('x_add_listing_price')}
          placeholder={t('price_unnamed')}
          suffix="₹"
          hint={t('x_add_listing_set_a_competitive_price_for')}
          value={form.price}
          onChangeText={(text) => change({ price: typedPrice(text, form.price) })}
        />
      </Asked>
      <SuggestedPriceChip draft={draft} />
      <Field
        {...NO_AUTOFILL}
        {...counted(form.description, MARKETPLACE_MAX_DESC_LEN)}
        multiline
        size="body"
        label={t('description')}
        placeholder={t('al_describe')}
        inputStyle={{ minHeight: 120 }}
        value={form.description}
        onChangeText={(description) => change({ description })}
      />
      {fields.length > 0 && (
        <>
          <FormHeading text={t('alx_category_details')} />
          <MarketplaceMagicForm
            fields={fields}
            values={form.answers}
            errors={showsErrors ? validateMarketplaceMagicForm(fields, form.answers, lang) : undefined}
            onChange={(answers) => change({ answers })}
          />
        </>
      )}
    </>
  );
}
