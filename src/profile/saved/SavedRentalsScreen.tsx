/*
 * Shows a row of tabs, one for each module, and below it the saved things of the chosen one.
 * Rentals have their own hook and list, while the other modules share SavedModuleList. The state
 * of the rentals lives in the screen and not in their list, because the subtitle and the undo bar
 * read it too. An offered undo therefore outlasts a change of tab.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { type TextKey, useText } from '@/design/texts/profile';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import type { SaveModule } from '@/lib/items/itemLinks';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { SavedModuleList } from './SavedModuleList';
import { SavedRentalList } from './SavedRentalList';
import { useSavedRentals } from './useSavedRentals';

/**
 * The Record type demands an entry for each SaveModule, so a new module fails to compile until it
 * has a tab. The order here is the order of the tabs.
 */
const TABS: Record<SaveModule, { label: TextKey; icon: Glyph }> = {
  rentals: { label: 'itx_tab_rentals', icon: 'home-outline' },
  market: { label: 'itx_tab_market', icon: 'pricetag-outline' },
  events: { label: 'itx_tab_events', icon: 'calendar-outline' },
  discover: { label: 'itx_tab_places', icon: 'compass-outline' },
  jobs: { label: 'itx_tab_jobs', icon: 'briefcase-outline' },
};
/**
 * Object.keys is typed as plain strings. The cast holds because TABS has exactly these keys.
 */
const KEYS = Object.keys(TABS) as SaveModule[];

/** What somebody has bookmarked, module by module. */
export function SavedRentalsScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'SavedRentals'>>();
  const t = useText();
  const { tap } = useAccessibility();
  const { bottom } = useSafeAreaInsets();
  // A missing or unknown tab in the route opens rentals. The parameter is read for the first
  // render only, so a later change of it doesn't move the tab.
  const [tab, setTab] = useState(KEYS.find((key) => key === params?.tab) ?? 'rentals');
  // Called whichever tab is open, since a hook must not depend on a condition.
  const rentals = useSavedRentals();

  const count = rentals.rows?.length ?? 0;
  // The subtitle names the live ones only when some are not: 5 saved with 3 live takes
  // 'sr_items_saved_live', 5 with 5 takes 'sr_items_saved'.
  const live = rentals.rows?.filter(({ state }) => state === 'live').length ?? 0;
  // The blank keeps the title's height.
  const countLine = rentals.rows ? t(live === count ? 'sr_items_saved' : 'sr_items_saved_live', { count, live }) : ' ';

  // The key on SavedModuleList gives each tab fresh state, so a failed removal in one doesn't show
  // in the next. The live region around the undo bar stays mounted while empty, so that a screen
  // reader can notice the bar appearing in it.
  return (
    <Screen
      header={<AppHeader />}
      title={t('itx_saved_title')}
      subtitle={tab === 'rentals' ? countLine : t('itx_saved_sub')}
      scroll={false}
    >
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.band}>
        <Row accessibilityRole="tablist" gap="sm" padX="lg" padY="sm">
          {KEYS.map((key) => (
            <Chip
              key={key}
              role="tab"
              label={t(TABS[key].label)}
              icon={TABS[key].icon}
              active={key === tab}
              activeColor={MODULE[key].dark}
              onPress={() => setTab(key)}
              style={{ minHeight: tap }}
            />
          ))}
        </Row>
      </ScrollView>
      {tab === 'rentals' ? <SavedRentalList saved={rentals} /> : <SavedModuleList key={tab} tab={tab} />}
      <Stack accessibilityLiveRegion="polite" style={[styles.undo, { bottom: bottom + SPACE.lg }]}>
        {rentals.canUndo && (
          <Row radius={RADIUS.card} background={COLOR.ink} style={{ minHeight: tap + 4, paddingLeft: SPACE.lg }}>
            <Text grow tone="onDark" lines={1}>
              {t('sr_removed_toast')}
            </Text>
            <Button look="text" color={COLOR.brand} padX="lg" label={t('sr_undo')} onPress={rentals.undo} />
          </Row>
        )}
      </Stack>
    </Screen>
  );
}

/**
 * Without the zeros the horizontal ScrollView would share the column's height with the list.
 * 'box-none' lets touches beside the undo bar reach the rows beneath, while its button still takes
 * taps.
 */
const styles = StyleSheet.create({
  band: { flexGrow: 0, flexShrink: 0 },
  undo: { position: 'absolute', left: SPACE.lg, right: SPACE.lg, pointerEvents: 'box-none' },
});
