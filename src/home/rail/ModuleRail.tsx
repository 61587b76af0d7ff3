/*
 * Lines up the modules that people haven't hidden and lets them hide, restore or customize each
 * one. Which tiles stand in the rail follows from `prefs` at each render, while this component
 * keeps only the open menu and whether the add sheet is open. Edit mode belongs to the parent.
 * Hiding and restoring run through one save action, whose busy state disables the remove badges
 * and the rows of the add sheet.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { ItemModule } from '@/constants/modules';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/home';
import { SPACE } from '@/design/theme/theme';
import { HOME_MODULES, hasFilter, isModuleHidden } from '@/lib/api/home/homePrefsService';
import { getModuleLiveCounts } from '@/lib/api/home/liveCounts';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { useFeedCity } from '../feed/useFeedCity';
import type { FeedPrefs } from '../feed/useFeedPrefs';
import { AddTile, RailTile, TILE_GAP, useTileSize } from './RailTile';
import { AddModuleSheet, ModuleMenu } from './railSheets';

type Props = {
  prefs: FeedPrefs;
  /** The counts wait until the feed itself has come. */
  isCounted: boolean;
  isEditing: boolean;
  onEditingChange(isEditing: boolean): void;
  onCustomize(module: ItemModule): void;
};

/** A tile for each module. A press opens its menu; a long press lets people take tiles off their Home. */
export function ModuleRail({ prefs, isCounted, isEditing, onEditingChange, onCustomize }: Props) {
  const t = useText();
  const { requireAuth } = useAuth();
  const { cityId } = useFeedCity();
  const { width } = useTileSize();
  // No loader is given while the city is unknown or `isCounted` is false. A tile takes a missing
  // count as unknown, which differs from zero.
  const counts = useItem(cityId, cityId && isCounted ? () => getModuleLiveCounts(cityId) : null);
  // Who has just posted the first of a kind would read that nobody has.
  useReloadOnReturn(counts);
  const [menu, setMenu] = useState<ItemModule>();
  const [isAdding, setAdding] = useState(false);
  // Both lists keep the order of `HOME_MODULES`, so a restored module comes back to its old place
  // and not to the end.
  const hidden = HOME_MODULES.filter((module) => isModuleHidden(prefs.homePrefs, module));
  const shown = HOME_MODULES.filter((module) => !hidden.includes(module));
  const isFiltered = (module: ItemModule) => hasFilter(prefs.filterOf(module));
  // The failure is caught here, so the callers can drop the promise with `void`.
  const save = useAction((module: ItemModule, isHidden: boolean) =>
    prefs.setHidden(module, isHidden).catch(() => showAlert(t('rail_save_failed'), t('rail_retry'))),
  );

  // Serves both the badge on a tile and the row in the menu. `shown` still holds the module at
  // this point, so a length of 1 means that the last tile is going; edit mode then ends, as no
  // tile would be left to take off.
  function hide(module: ItemModule) {
    if (!requireAuth()) return;
    if (shown.length === 1) onEditingChange(false);
    void save.run(module, true);
  }

  // `hidden` still counts the module being restored, so a length of 1 means that the add sheet is
  // about to run empty, and it closes.
  function restore(module: ItemModule) {
    if (hidden.length === 1) setAdding(false);
    void save.run(module, false);
  }

  // The add tile also shows outside edit mode as soon as something is hidden; with every module
  // hidden it is the only way back. While editing, a press on a tile ends edit mode and opens no
  // menu.
  return (
    <>
      <ScrollView
        horizontal
        snapToInterval={width + TILE_GAP}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tiles}
      >
        {shown.map((module) => (
          <RailTile
            key={module}
            module={module}
            count={counts.item?.[module]}
            isFiltered={isFiltered(module)}
            isEditing={isEditing}
            isSaving={save.busy}
            onPress={() => (isEditing ? onEditingChange(false) : setMenu(module))}
            onHold={() => onEditingChange(true)}
            onHide={() => hide(module)}
          />
        ))}
        {(isEditing || hidden.length > 0) && <AddTile onPress={() => setAdding(true)} />}
      </ScrollView>
      {isEditing && (
        <Row gap="sm" padX="lg">
          <Icon name="information-circle-outline" size={18} tone="muted" />
          <Text grow size="label" tone="muted" lines={2}>
            {t('rail_hide_hint')}
          </Text>
          <Button look="tinted" label={t('rail_done')} onPress={() => onEditingChange(false)} />
        </Row>
      )}
      {menu && (
        <ModuleMenu
          module={menu}
          isFiltered={isFiltered(menu)}
          onCustomize={onCustomize}
          onHide={() => hide(menu)}
          onClose={() => setMenu(undefined)}
        />
      )}
      {isAdding && (
        <AddModuleSheet hidden={hidden} isSaving={save.busy} onRestore={restore} onClose={() => setAdding(false)} />
      )}
    </>
  );
}

/**
 * The gap has to be the one in `snapToInterval`, or the stops would drift away from the tiles'
 * edges.
 */
const styles = StyleSheet.create({ tiles: { gap: TILE_GAP, paddingHorizontal: SPACE.lg } });
