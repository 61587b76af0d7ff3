import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Chip } from '@/design/basics/Chip';
import { Stack } from '@/design/basics/Stack';
import { useText } from '@/design/texts/home';
import { COLOR, SPACE } from '@/design/theme/theme';
import type { FilterKey, FilterTab } from '@/lib/feed/feedConstants';
import { SearchPill } from '@/search/public/SearchPill';
import type { VoiceSearch } from '@/search/public/voiceSearch';

export type SearchProps = { voice: VoiceSearch; onOpenExplore(): void };

type Props = SearchProps & {
  tabs: FilterTab[];
  activeFilter: FilterKey;
  onFilterChange(key: FilterKey): void;
  /** Stands above the tabs. */
  children?: ReactNode;
};

/** The top of the home feed. */
export function OrvFeedHeader({ tabs, activeFilter, onFilterChange, voice, onOpenExplore, children }: Props) {
  const t = useText();
  return (
    <Stack gap="sm" padY="sm">
      <SearchPill voice={voice} onOpenExplore={onOpenExplore} />
      {children}
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tabs}>
        {tabs.map(({ key, label, icon }) => (
          <Chip
            key={key}
            label={t(label)}
            icon={icon}
            iconSize={13}
            active={key === activeFilter}
            activeColor={COLOR.brandDeep}
            onPress={() => onFilterChange(key)}
          />
        ))}
      </ScrollView>
    </Stack>
  );
}

const styles = StyleSheet.create({ tabs: { gap: SPACE.sm, paddingHorizontal: SPACE.lg } });
