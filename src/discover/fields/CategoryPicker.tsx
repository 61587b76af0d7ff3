/*
 * Lets the user pick one category from those it is given, by way of the searchable picker. It
 * serves two uses, told apart by one flag: a form field that asks for a choice and can't be
 * cleared, and a list's filter in which no choice stands for all categories. The choice itself is
 * kept by the parent.
 */
import type { DiscoverCategory } from '@/constants/discover/discoverCatalog';
import { useLanguage } from '@/design/language/language';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { useText } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';

type Props = {
  value: string | null;
  /**
   * Null means that no category is chosen; an id is handed on as a string.
   */
  onChange: (categoryId: string | null) => void;
  /** A form needs one; a list may show all. */
  required?: boolean;
  categories: DiscoverCategory[];
};

export function CategoryPicker({ value, onChange, required = false, categories }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const items = categories.map(({ id, label, icon, description }) => ({
    id,
    label,
    icon: icon as Glyph,
    sublabel: description,
  }));
  // Null, or an id that isn't among the given categories, finds nothing here. The trigger then
  // shows its placeholder text and icon, while the value is still passed to the picker as it is.
  const chosen = items.find(({ id }) => id === value);
  return (
    <SearchablePicker
      items={items}
      value={value}
      onChange={(category) => onChange(category && String(category.id))}
      triggerLabel={chosen?.label ?? t(required ? 'pk_choose_category' : 'pk_all_categories')}
      triggerLeadingIcon={chosen?.icon ?? (required ? 'grid-outline' : 'apps-outline')}
      isPlaceholder={!chosen}
      required={required}
      lang={lang}
      title={t('pk_choose_category')}
      subtitle={t('pk_category_count', { count: items.length })}
      searchPlaceholder={t('pk_search_categories')}
      emptyText={t('pk_choose_category')}
      noMatchText={(query) => t('pk_no_category_match', { query })}
      allowClear={!required}
      clearLabel={t('pk_all_categories')}
      showIcons
    />
  );
}
