import Ionicons from '@expo/vector-icons/Ionicons';
import { useMemo, useState } from 'react';
import { ActivityIndicator, FlatList, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { SearchField } from '../basics/SearchField';
import { at, atf } from '../texts/common';
import { roundTo } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, type FontTable, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';
import { findItems, orderItems, type PickerItem, type PickerOrder } from './pickerItems';
import { SheetHead } from './SheetHead';

export const PICKER_ROW_H = 56;

export type PickerPanelProps = {
  items?: PickerItem[];
  value?: string | number | null;
  /** Gets nothing from the row that clears the choice. */
  onPick?: (item: PickerItem | null) => void;
  onClose?: () => void;
  loading?: boolean;
  lang?: string;
  title?: string;
  subtitle?: string;
  searchPlaceholder?: string;
  emptyText?: string;
  noMatchText?: (query: string) => string;
  allowClear?: boolean;
  clearLabel?: string;
  showCounts?: boolean;
  showIcons?: boolean;
  enableSort?: boolean;
  defaultSortLabel?: string;
  initialSort?: PickerOrder;
  /** Takes all the height that there is. */
  fill?: boolean;
};

/** One choice out of many, with a search. It stands in a sheet. */
export function PickerPanel({
  items,
  value,
  onPick,
  onClose,
  loading = false,
  lang = 'en',
  title,
  subtitle,
  searchPlaceholder,
  emptyText,
  noMatchText = (query) => atf('df_no_area_match', lang, { query }),
  allowClear = false,
  clearLabel = '',
  showCounts = false,
  showIcons = false,
  enableSort = true,
  defaultSortLabel = at('pk_sort_default', lang),
  initialSort = 'default',
  fill = false,
}: PickerPanelProps) {
  const styles = useFontStyles(makeStyles);
  const { height } = useWindowDimensions();
  const [query, setQuery] = useState('');
  const [order, setOrder] = useState(initialSort);
  const [startedIn, setStartedIn] = useState(initialSort);
  if (initialSort !== startedIn) {
    setStartedIn(initialSort);
    setOrder(initialSort);
    setQuery('');
  }
  const ordered = useMemo(() => orderItems(items, order, lang), [items, order, lang]);
  const found = useMemo(() => findItems(ordered, query), [ordered, query]);
  const isAz = order === 'az';

  return (
    <View style={styles.panel}>
      <SheetHead title={title} subtitle={subtitle} onClose={onClose} />
      <View style={styles.tools}>
        <SearchField
          value={query}
          onChangeText={setQuery}
          placeholder={searchPlaceholder}
          clearLabel="a11y_clear"
          style={styles.search}
        />
        {enableSort && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={at('pk_sort_az', lang)}
            aria-selected={isAz}
            aria-pressed={isAz}
            onPress={() => setOrder(isAz ? 'default' : 'az')}
            style={[styles.sort, isAz && styles.sortOn]}
          >
            <Ionicons name={isAz ? 'text' : 'swap-vertical'} size={16} color={isAz ? COLOR.onDark : COLOR.body} />
            <Text style={[styles.sortLabel, isAz && styles.onDark]}>
              {isAz ? at('pk_sort_az_short', lang) : defaultSortLabel}
            </Text>
          </Pressable>
        )}
      </View>
      {loading ? (
        <ActivityIndicator size="large" color={COLOR.brand} style={styles.message} />
      ) : (
        <>
          {allowClear && <Row label={clearLabel} chosen={!value} onPress={() => onPick?.(null)} />}
          <FlatList
            data={found}
            keyExtractor={({ id }) => String(id)}
            initialNumToRender={12}
            maxToRenderPerBatch={16}
            windowSize={9}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="on-drag"
            // As high as the whole list, so that the sheet stands still while a search shortens it.
            style={[styles.list, { height: fill ? height : Math.max(2, ordered.length) * PICKER_ROW_H }]}
            ListEmptyComponent={
              <Text style={[styles.message, styles.messageText]}>
                {ordered.length > 0 ? noMatchText(query.trim()) : emptyText}
              </Text>
            }
            renderItem={({ item }) => (
              <Row
                label={item.label}
                sublabel={item.sublabel}
                spoken={item.a11yLabel}
                icon={showIcons ? item.icon : undefined}
                count={showCounts ? Number(item.count) : 0}
                chosen={String(item.id) === String(value ?? '')}
                onPress={() => onPick?.(item)}
              />
            )}
          />
        </>
      )}
    </View>
  );
}

type RowProps = {
  label: string;
  sublabel?: string;
  spoken?: string;
  icon?: Glyph;
  count?: number;
  chosen: boolean;
  onPress: () => void;
};

function Row({ label, sublabel, spoken = label, icon, count = 0, chosen, onPress }: RowProps) {
  const styles = useFontStyles(makeStyles);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={spoken}
      aria-selected={chosen}
      aria-pressed={chosen} // in browsers no button is "selected"
      onPress={onPress}
      style={[styles.row, chosen && styles.chosen]}
    >
      <Ionicons
        name={chosen ? 'radio-button-on' : 'radio-button-off'}
        size={20}
        color={chosen ? COLOR.brand : COLOR.faint}
      />
      {icon && (
        <View style={[styles.icon, chosen && styles.iconChosen]}>
          <Ionicons name={icon} size={17} color={chosen ? COLOR.onDark : COLOR.body} />
        </View>
      )}
      <View style={styles.texts}>
        <Text style={[styles.label, chosen && styles.labelChosen]}>{label}</Text>
        {sublabel ? <Text style={styles.sublabel}>{sublabel}</Text> : null}
      </View>
      {count > 0 && <Text style={styles.count}>{count}</Text>}
    </Pressable>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    panel: { flexShrink: 1 },
    tools: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm, paddingBottom: SPACE.md },
    search: { flexGrow: 1, flexShrink: 1, flexBasis: 13 * font.body },
    sort: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: font.minTap,
      paddingHorizontal: SPACE.lg,
      borderWidth: 1,
      borderColor: COLOR.lineStrong,
      borderRadius: RADIUS.chip,
    },
    sortOn: { backgroundColor: COLOR.brandDeep, borderColor: COLOR.brandDeep },
    sortLabel: { fontSize: font.meta, fontWeight: '800', color: COLOR.body },
    onDark: { color: COLOR.onDark },
    list: { flexShrink: 1 },
    message: { marginVertical: 40 },
    messageText: { fontSize: font.body, fontWeight: '600', color: COLOR.muted, textAlign: 'center' },

    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.md,
      minHeight: PICKER_ROW_H,
      paddingHorizontal: SPACE.sm,
      paddingVertical: 6,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: COLOR.lineStrong,
    },
    chosen: { backgroundColor: COLOR.brandTint },
    icon: {
      width: 34,
      height: 34,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: COLOR.fill,
      borderRadius: 17,
    },
    iconChosen: { backgroundColor: COLOR.brand },
    texts: { flex: 1 },
    label: { fontSize: font.body, lineHeight: roundTo(1, font.body * 1.4), fontWeight: '700', color: COLOR.ink },
    labelChosen: { fontWeight: '900', color: COLOR.brandDeep },
    sublabel: { fontSize: font.label, lineHeight: roundTo(1, font.label * 1.4), color: COLOR.muted },
    count: {
      minWidth: 28,
      paddingHorizontal: 8,
      paddingVertical: 3,
      fontSize: font.label,
      fontWeight: '800',
      color: COLOR.body,
      textAlign: 'center',
      backgroundColor: COLOR.fill,
      borderRadius: RADIUS.sm,
      overflow: 'hidden',
    },
  });
