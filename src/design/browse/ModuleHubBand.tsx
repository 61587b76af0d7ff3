import { type ComponentProps, memo, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip, type ChipProps } from '../basics/Chip';
import { Icon } from '../basics/Icon';
import { PageTitle } from '../basics/PageTitle';
import { SearchField } from '../basics/SearchField';
import { Tap } from '../basics/Tap';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, MODULE, type ModuleKey, SPACE } from '../theme/theme';

type Action = { key: string; icon: Glyph; label: string; onPress: () => void };
type Filter = Omit<ChipProps, 'moduleKey'> & { key: string };
type Categories = {
  items?: { id: string; label: string; icon?: Glyph }[];
  /** The chosen one's id, or none for all. */
  value?: string | null;
  onChange: (id: string | null) => void;
  allLabel: string;
};

type Props = {
  moduleKey: ModuleKey;
  title: string;
  subtitle?: string;
  actions?: Action[];
  search?: ComponentProps<typeof SearchField>;
  filters?: (Filter | false | null | undefined)[];
  categories?: Categories;
};

/** What stands over a module's list: its name, and the ways to narrow the list down. */
export const ModuleHubBand = memo(function ModuleHubBand({
  moduleKey,
  title,
  subtitle,
  actions = [],
  search,
  filters = [],
  categories,
}: Props) {
  const { tap } = useAccessibility();
  const side = Math.max(40, tap - 4);
  const chips = filters.filter((filter): filter is Filter => Boolean(filter));
  const chosen = categories?.value ?? null;
  const items = categories?.items ?? [];
  return (
    <View>
      <PageTitle
        title={title}
        subtitle={subtitle}
        style={styles.title}
        right={
          actions.length > 0 && (
            <View style={styles.actions}>
              {actions.map(({ key, icon, label, onPress }) => (
                <Tap
                  key={key}
                  center
                  least={side}
                  radius={side / 2}
                  background={COLOR.fill}
                  label={label}
                  onPress={onPress}
                >
                  <Icon name={icon} size={18} color={MODULE[moduleKey]?.dark ?? COLOR.ink} />
                </Tap>
              ))}
            </View>
          )
        }
      />
      {search && <SearchField {...search} style={styles.search} />}
      {chips.length > 0 && (
        <ChipRow>
          {chips.map((chip) => (
            <Chip {...chip} key={chip.key} moduleKey={moduleKey} />
          ))}
        </ChipRow>
      )}
      {categories && items.length > 0 && (
        <ChipRow tabs>
          {[{ id: null, label: categories.allLabel, icon: 'apps-outline' as const }, ...items].map(
            ({ id, label, icon }) => (
              <Chip
                key={id}
                role="tab"
                moduleKey={moduleKey}
                label={label}
                icon={icon}
                active={id === chosen}
                onPress={() => categories.onChange(id)}
              />
            ),
          )}
        </ChipRow>
      )}
      <View style={styles.end} />
    </View>
  );
});

function ChipRow({ tabs, children }: { tabs?: boolean; children: ReactNode }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.chips}
    >
      <View accessibilityRole={tabs ? 'tablist' : undefined} style={styles.chipRow}>
        {children}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  title: { borderBottomWidth: 0 },
  actions: { flexDirection: 'row', gap: SPACE.sm },
  search: { marginHorizontal: 16 },
  chips: { paddingHorizontal: 16, paddingTop: SPACE.md },
  chipRow: { flexDirection: 'row', gap: SPACE.sm },
  end: { height: SPACE.md },
});
