import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getDiscoverCategoriesSorted, getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { ActiveChip } from '@/design/basics/ActiveChip';
import { PageTitle } from '@/design/basics/PageTitle';
import { SearchField } from '@/design/basics/SearchField';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { at, atf } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type FontTable, MODULE, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import type { PlaceSort } from '@/lib/api/discover';
import { countActiveFilters, type DiscoverFilters, getSortLabel } from './discoverFilters';

type Props = {
  lang: string;
  city: string;
  query: string;
  onSearch: (query: string) => void;
  /** While somebody types, the band stays where it is. */
  onTyping: (isTyping: boolean) => void;
  filters: DiscoverFilters;
  onFilter: (change: Partial<DiscoverFilters>) => void;
  sort: PlaceSort;
  onSort: (sort: PlaceSort) => void;
  onClear: () => void;
  onOpenFilters: () => void;
  onOpenSaved: () => void;
};

/** What the places of a city are narrowed down with. */
export function DiscoverBand({
  lang,
  city,
  query,
  onSearch,
  onTyping,
  filters,
  onFilter,
  onClear,
  onOpenFilters,
  onOpenSaved,
  ...sorting
}: Props) {
  const styles = useFontStyles(makeStyles);
  const count = countActiveFilters(filters);
  return (
    <>
      <PageTitle
        title={at('disc_title', lang)}
        subtitle={city}
        style={styles.title}
        right={
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={at('sp_saved_places', lang)}
            onPress={onOpenSaved}
            style={styles.round}
          >
            <Ionicons name="heart-outline" size={20} color={MODULE.discover.dark} />
          </Pressable>
        }
      />
      <View style={styles.controls}>
        <SearchField
          value={query}
          onChangeText={onSearch}
          onFocus={() => onTyping(true)}
          onBlur={() => onTyping(false)}
          placeholder={at('disc_search_placeholder', lang)}
          accessibilityLabel={at('disc_a11y_search', lang)}
          style={styles.search}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={atf('disc_a11y_filters', lang, { count })}
          onPress={onOpenFilters}
          style={[styles.round, count > 0 && styles.on]}
        >
          <Ionicons name="options-outline" size={20} color={count > 0 ? COLOR.onDark : COLOR.ink} />
          {count > 0 && <Text style={styles.badge}>{count}</Text>}
        </Pressable>
      </View>
      <CategoryPicker lang={lang} value={filters.categoryId} onChange={(categoryId) => onFilter({ categoryId })} />
      <Applied lang={lang} filters={filters} onFilter={onFilter} onClear={onClear} {...sorting} />
    </>
  );
}

type PickerProps = { lang: string; value: string | null; onChange: (categoryId: string | null) => void };

function CategoryPicker({ lang, value, onChange }: PickerProps) {
  const styles = useFontStyles(makeStyles);
  const categories = getDiscoverCategoriesSorted(lang).map(({ id, label, icon, description }) => ({
    id,
    label,
    icon: icon as Glyph,
    sublabel: description,
  }));
  const chosen = categories.find(({ id }) => id === value);
  return (
    <View style={styles.category}>
      <SearchablePicker
        items={categories}
        value={value}
        onChange={(category) => onChange(category ? String(category.id) : null)}
        triggerLabel={chosen?.label ?? at('pk_all_categories', lang)}
        triggerLeadingIcon={chosen?.icon ?? 'apps-outline'}
        isPlaceholder={!chosen}
        lang={lang}
        title={at('pk_choose_category', lang)}
        subtitle={atf('pk_category_count', lang, { count: categories.length })}
        searchPlaceholder={at('pk_search_categories', lang)}
        emptyText={at('pk_choose_category', lang)}
        noMatchText={(query) => atf('pk_no_category_match', lang, { query })}
        allowClear
        clearLabel={at('pk_all_categories', lang)}
        showIcons
      />
    </View>
  );
}

type AppliedProps = Pick<Props, 'lang' | 'filters' | 'onFilter' | 'sort' | 'onSort' | 'onClear'>;

function Applied({ lang, filters, onFilter, sort, onSort, onClear }: AppliedProps) {
  const styles = useFontStyles(makeStyles);
  const { categoryId, neighborhoodId, neighborhoodName, openNow, verifiedOnly } = filters;
  const chips = [
    categoryId && {
      icon: 'pricetag-outline' as const,
      label: getDiscoverCategoryLabel(categoryId, lang),
      color: COLOR.brandDeep,
      onRemove: () => onFilter({ categoryId: null }),
    },
    neighborhoodId && {
      icon: 'location-outline' as const,
      label: neighborhoodName || at('disc_area', lang),
      color: MODULE.discover.dark,
      onRemove: () => onFilter({ neighborhoodId: null, neighborhoodName: '' }),
    },
    openNow && {
      icon: 'time-outline' as const,
      label: at('df_open_now', lang),
      color: COLOR.successDark,
      onRemove: () => onFilter({ openNow: false }),
    },
    verifiedOnly && {
      icon: 'shield-checkmark-outline' as const,
      label: at('disc_verified_short', lang),
      color: MODULE.offers.dark,
      onRemove: () => onFilter({ verifiedOnly: false }),
    },
    sort !== 'feed_score' && {
      icon: 'swap-vertical' as const,
      label: getSortLabel(sort, lang),
      color: COLOR.muted,
      onRemove: () => onSort('feed_score'),
    },
  ].filter((chip) => typeof chip === 'object' && chip !== null);
  if (chips.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.applied}
    >
      {chips.map((chip) => (
        <ActiveChip
          key={chip.icon}
          {...chip}
          accessibilityLabel={atf('disc_a11y_remove_filter', lang, { label: chip.label })}
        />
      ))}
      <Pressable accessibilityRole="button" hitSlop={8} onPress={onClear}>
        <Text style={styles.clear}>{at('disc_clear_all', lang)}</Text>
      </Pressable>
    </ScrollView>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    title: { borderBottomWidth: 0 },
    round: {
      width: font.minTap,
      height: font.minTap,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: COLOR.fill,
      borderRadius: font.minTap / 2,
    },
    on: { backgroundColor: COLOR.brandDeep },
    badge: {
      position: 'absolute',
      top: -4,
      right: -4,
      minWidth: 20,
      paddingHorizontal: 4,
      paddingVertical: 1,
      fontSize: font.label,
      fontWeight: '900',
      color: COLOR.ink,
      textAlign: 'center',
      backgroundColor: COLOR.surface,
      borderWidth: 1,
      borderColor: COLOR.brandDeep,
      borderRadius: 10,
    },
    controls: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, paddingHorizontal: 16 },
    search: { flex: 1 },
    category: { paddingHorizontal: 16, paddingVertical: SPACE.md },
    applied: { alignItems: 'center', gap: SPACE.sm, paddingHorizontal: 16, paddingBottom: SPACE.md },
    clear: {
      paddingHorizontal: SPACE.sm,
      paddingVertical: SPACE.md,
      fontSize: font.meta,
      fontWeight: '800',
      color: COLOR.body,
      textDecorationLine: 'underline',
    },
  });
