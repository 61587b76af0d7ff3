import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useMemo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ModuleButton } from '@/design/basics/ModuleButton';
import { PickerPanel } from '@/design/overlays/PickerPanel';
import { PickerTrigger } from '@/design/overlays/SearchablePicker';
import { Sheet } from '@/design/overlays/Sheet';
import { at, atf } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import type { DiscoverNeighborhood, PlaceSort } from '@/lib/api/discover';
import { areaItems } from './areaItems';
import { countActiveFilters, type DiscoverFilters, EMPTY_FILTERS, getSortOptions } from './discoverFilters';

type Props = {
  visible: boolean;
  onClose: () => void;
  filters: DiscoverFilters;
  sortBy: PlaceSort;
  neighborhoods: DiscoverNeighborhood[];
  loadingNeighborhoods: boolean;
  /** How many places are listed now; absent while that isn't known. */
  resultCount?: number;
  lang: string;
  onApply: (filters: DiscoverFilters, sortBy: PlaceSort) => void;
};

/** Edits a copy of the filters, and hands it back when the person is done. */
export function DiscoverFilterSheet({
  visible,
  onClose,
  filters,
  sortBy,
  neighborhoods,
  loadingNeighborhoods,
  resultCount,
  lang,
  onApply,
}: Props) {
  const styles = useFontStyles(makeStyles);
  const [draft, setDraft] = useState(filters);
  const [sort, setSort] = useState(sortBy);
  const [isChoosingArea, setChoosingArea] = useState(false);
  const [wasVisible, setWasVisible] = useState(false);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) {
      setDraft(filters);
      setSort(sortBy);
      setChoosingArea(false);
    }
  }
  const change = (part: Partial<DiscoverFilters>) => setDraft({ ...draft, ...part });
  const count = countActiveFilters(draft);
  const applied = atf(count === 0 ? 'df_none_applied' : count === 1 ? 'df_one_applied' : 'df_many_applied', lang, {
    count,
  });
  const areas = useMemo(() => areaItems(neighborhoods, lang), [neighborhoods, lang]);

  return (
    <Sheet
      visible={visible}
      onClose={isChoosingArea ? () => setChoosingArea(false) : onClose}
      title={at('df_title', lang)}
      subtitle={applied}
      action={
        count > 0 && (
          <ModuleButton
            look="text"
            label={at('df_reset', lang)}
            color={COLOR.brandDeep}
            onPress={() => {
              setDraft({ ...EMPTY_FILTERS, categoryId: draft.categoryId });
              setSort('feed_score');
            }}
          />
        )
      }
      footer={
        <ModuleButton
          label={
            resultCount === undefined
              ? at('df_show_results', lang)
              : atf(resultCount === 1 ? 'df_show_one' : 'df_show_many', lang, { count: resultCount })
          }
          color={COLOR.brandDeep}
          onPress={() => {
            onApply(draft, sort);
            onClose();
          }}
        />
      }
      cover={
        isChoosingArea && (
          <PickerPanel
            fill
            items={areas}
            value={draft.neighborhoodId}
            loading={loadingNeighborhoods}
            lang={lang}
            title={at('nd_title', lang)}
            subtitle={atf(areas.length === 1 ? 'nd_count_one' : 'nd_count_many', lang, { count: areas.length })}
            searchPlaceholder={at('df_find_area', lang)}
            emptyText={at('df_no_areas', lang)}
            allowClear
            clearLabel={at('df_all_areas', lang)}
            showCounts
            defaultSortLabel={at('pk_popular_first', lang)}
            onClose={() => setChoosingArea(false)}
            onPick={(area) => {
              change({ neighborhoodId: area ? String(area.id) : null, neighborhoodName: area?.label ?? '' });
              setChoosingArea(false);
            }}
          />
        )
      }
    >
      <Section title={at('df_quick_filters', lang)}>
        <View style={styles.toggles}>
          <Toggle
            icon="time-outline"
            label={at('df_open_now', lang)}
            on={draft.openNow}
            color={COLOR.successDark}
            tint={COLOR.successTint}
            onPress={() => change({ openNow: !draft.openNow })}
          />
          <Toggle
            icon="shield-checkmark-outline"
            label={at('df_verified_owners', lang)}
            on={draft.verifiedOnly}
            color={MODULE.offers.dark}
            tint={MODULE.offers.tint}
            onPress={() => change({ verifiedOnly: !draft.verifiedOnly })}
          />
        </View>
      </Section>
      <Section title={at('df_area', lang)} caption={at('df_area_caption', lang)}>
        <PickerTrigger
          leadingIcon="location-outline"
          label={draft.neighborhoodName || at('df_all_areas', lang)}
          isPlaceholder={!draft.neighborhoodId}
          accessibilityLabel={at('nd_title', lang)}
          onPress={() => setChoosingArea(true)}
        />
      </Section>
      <Section title={at('df_sort_by', lang)}>
        {getSortOptions(lang).map(({ key, icon, label, hint }) => {
          const chosen = key === sort;
          const color = chosen ? COLOR.brandDeep : COLOR.muted;
          return (
            <Pressable
              key={key}
              accessibilityRole="radio"
              accessibilityLabel={label}
              aria-checked={chosen}
              onPress={() => setSort(key)}
              style={[styles.option, chosen && styles.chosen]}
            >
              <Ionicons name={icon} size={20} color={color} />
              <View style={styles.words}>
                <Text style={[styles.label, chosen && { color }]}>{label}</Text>
                <Text style={styles.caption}>{hint}</Text>
              </View>
              <Ionicons name={chosen ? 'radio-button-on' : 'radio-button-off'} size={20} color={color} />
            </Pressable>
          );
        })}
      </Section>
    </Sheet>
  );
}

function Section({ title, caption, children }: { title: string; caption?: string; children: ReactNode }) {
  const styles = useFontStyles(makeStyles);
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {caption && <Text style={styles.caption}>{caption}</Text>}
      {children}
    </View>
  );
}

type ToggleProps = { icon: Glyph; label: string; on: boolean; color: string; tint: string; onPress: () => void };

function Toggle({ icon, label, on, color, tint, onPress }: ToggleProps) {
  const styles = useFontStyles(makeStyles);
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={label}
      aria-checked={on}
      onPress={onPress}
      style={[styles.toggle, on && { borderColor: color, backgroundColor: tint }]}
    >
      <Ionicons name={on ? 'checkmark-circle' : icon} size={18} color={on ? color : COLOR.muted} />
      <Text style={[styles.label, styles.toggleLabel, on && { color }]}>{label}</Text>
    </Pressable>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    section: { gap: SPACE.sm, paddingBottom: SPACE.xl },
    title: { fontSize: font.meta, fontWeight: '900', color: COLOR.body },
    caption: { fontSize: font.label, lineHeight: Math.round(font.label * 1.4), color: COLOR.muted },
    words: { flex: 1 },
    label: { fontSize: font.body, lineHeight: Math.round(font.body * 1.4), fontWeight: '800', color: COLOR.ink },
    toggles: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
    toggle: {
      flexGrow: 1,
      flexShrink: 1,
      flexBasis: 9 * font.body,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.sm,
      minHeight: font.minTap + 4,
      paddingHorizontal: SPACE.md,
      borderWidth: 1,
      borderColor: COLOR.lineStrong,
      borderRadius: RADIUS.md,
    },
    toggleLabel: { flexShrink: 1 },
    option: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.md,
      minHeight: font.minTap + 8,
      paddingHorizontal: SPACE.lg,
      paddingVertical: 6,
      borderWidth: 1,
      borderColor: COLOR.line,
      borderRadius: RADIUS.md,
    },
    chosen: { borderColor: COLOR.brand, backgroundColor: COLOR.brandTintAlt },
  });
