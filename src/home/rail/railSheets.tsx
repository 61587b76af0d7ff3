/*
 * Holds the rail's two sheets: the menu of one module, and the list of hidden modules to bring
 * back. Neither keeps state or saves anything; they pass each choice to the rail's callbacks. The
 * menu closes with any choice, while the add sheet stays open after one, so that several modules
 * can be restored in a row.
 */
import { type ItemModule, MODULES } from '@/constants/modules';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { ListRow } from '@/design/basics/ListRow';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/home';
import { COLOR, MODULE } from '@/design/theme/theme';
import { MODULE_FILTER_KINDS } from '@/lib/api/home/homePrefsService';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useFeedCity } from '../feed/useFeedCity';
import { ModuleIcon } from './ModuleIcon';

type MenuProps = {
  module: ItemModule;
  /**
   * Changes only the icon and the subtitle of the customize row.
   */
  isFiltered: boolean;
  onCustomize(module: ItemModule): void;
  onHide(): void;
  onClose(): void;
};

export function ModuleMenu({ module, isFiltered, onCustomize, onHide, onClose }: MenuProps) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const { cityName } = useFeedCity();
  const name = t(`rail_${module}`);
  // Builds a press handler that closes the menu before it acts, so the menu is already on its way
  // out when `act` moves on. What `act` returns is dropped.
  const closeAnd = (act: () => unknown) => () => {
    onClose();
    act();
  };
  // The cast to 'Rentals' only satisfies the type of `navigate`; at run time the module's own
  // start screen is used. The customize row appears only for modules with `store` set.
  return (
    <Sheet visible title={name} onClose={onClose}>
      <ListRow
        left={<ModuleIcon module={module} />}
        title={t('rail_see_all', { module: name })}
        subtitle={cityName && t('rail_see_all_sub', { city: cityName })}
        onPress={closeAnd(() => navigate(MODULES[module].start as 'Rentals'))}
      />
      {MODULE_FILTER_KINDS[module].store && (
        <ListRow
          left={<IconTile name={isFiltered ? 'funnel' : 'options'} color={MODULE[module].dark} />}
          title={t('rail_custom')}
          subtitle={t(isFiltered ? 'rail_custom_on' : 'rail_custom_sub')}
          onPress={closeAnd(() => onCustomize(module))}
        />
      )}
      <ListRow
        left={<IconTile name="remove-circle-outline" color={COLOR.danger} />}
        title={t('rail_remove', { module: name })}
        right={null}
        onPress={closeAnd(onHide)}
      />
    </Sheet>
  );
}

type AddProps = { hidden: ItemModule[]; isSaving: boolean; onRestore(module: ItemModule): void; onClose(): void };

/**
 * One running save disables every row. `hidden` comes from the rail, so a row leaves when the
 * preferences change, not at the press itself.
 */
export function AddModuleSheet({ hidden, isSaving, onRestore, onClose }: AddProps) {
  const t = useText();
  return (
    <Sheet
      visible
      title={t('rail_add_title')}
      subtitle={t(hidden.length > 0 ? 'rail_add_sub' : 'rail_add_none')}
      onClose={onClose}
      footer={<Button label={t('rail_done')} onPress={onClose} />}
    >
      {hidden.map((module) => (
        <ListRow
          key={module}
          left={<ModuleIcon module={module} />}
          title={t(`rail_${module}`)}
          right={<Icon name="add-circle" size={26} color={MODULE[module].accent} />}
          disabled={isSaving}
          onPress={() => onRestore(module)}
        />
      ))}
    </Sheet>
  );
}
