import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type DiscoverCategory, getDiscoverCategoriesSorted } from '@/constants/discover/discoverCatalog';
import { useLanguage } from '@/design/language/language';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { at, atf } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { FormHeading } from './FormHeading';

type Props = { categoryId: string | null; onPick: (categoryId: string | null) => void };

const iconOf = ({ icon }: DiscoverCategory) => icon as Glyph;

export function CategoryStep({ categoryId, onPick }: Props) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const categories = getDiscoverCategoriesSorted(lang);
  const chosen = categories.find(({ id }) => id === categoryId);
  return (
    <>
      <FormHeading text={at('pd_category_hint', lang)} />
      <SearchablePicker
        items={categories.map((category) => ({
          id: category.id,
          label: category.label,
          sublabel: category.description,
          icon: iconOf(category),
        }))}
        value={categoryId}
        onChange={(item) => onPick(item && String(item.id))}
        triggerLabel={chosen?.label ?? at('pk_choose_category', lang)}
        triggerLeadingIcon={chosen ? iconOf(chosen) : 'grid-outline'}
        isPlaceholder={!chosen}
        required
        lang={lang}
        title={at('pk_choose_category', lang)}
        subtitle={atf('pk_category_count', lang, { count: categories.length })}
        searchPlaceholder={at('pk_search_categories', lang)}
        emptyText={at('pk_choose_category', lang)}
        noMatchText={(query) => atf('pk_no_category_match', lang, { query })}
        showIcons
      />
      <FormHeading text={at('pk_all_categories', lang)} />
      <View accessibilityRole="radiogroup" style={styles.grid}>
        {categories.map((category) => {
          const selected = category === chosen;
          const color = selected ? COLOR.onDark : MODULE.discover.dark;
          return (
            <Pressable
              key={category.id}
              accessibilityRole="radio"
              aria-checked={selected}
              onPress={() => onPick(category.id)}
              style={[styles.card, selected && styles.selected]}
            >
              <Ionicons name={iconOf(category)} size={26} color={color} />
              <Text numberOfLines={2} style={[styles.label, selected && { color }]}>
                {category.label}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </>
  );
}

const WIDTH = { 1: '100%', 2: '48.75%', 3: '31.6%' } as const;

function makeStyles(font: FontTable) {
  // The longest word of a label fits into its card.
  const columns = font.meta <= 15 ? 3 : font.meta <= 20 ? 2 : 1;
  return StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-start', columnGap: '2.5%', rowGap: SPACE.sm },
    card: {
      width: WIDTH[columns],
      minHeight: 92,
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.sm,
      paddingHorizontal: 2,
      paddingVertical: SPACE.sm,
      backgroundColor: COLOR.bg,
      borderWidth: 1,
      borderColor: COLOR.lineStrong,
      borderRadius: RADIUS.md,
    },
    selected: { backgroundColor: MODULE.discover.dark, borderColor: MODULE.discover.dark },
    label: { fontSize: font.meta, fontWeight: '700', textAlign: 'center', color: COLOR.ink },
  });
}
