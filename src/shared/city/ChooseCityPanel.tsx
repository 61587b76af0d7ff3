import { useState } from 'react';
import { StatePanel } from '@/design/basics/StatePanel';
import { useText } from '@/design/texts/common';
import { useCity } from '@/state/CityProvider';
import { onDemand } from '../navigation/onDemand';

// The panel is in the start download, and most people never need the list.
const CitySwitchModal = onDemand(async () => (await import('./CitySwitchModal')).default);

/** Takes the place of a city's list while there is no city. */
export function ChooseCityPanel() {
  const t = useText();
  const { setSelectedCity } = useCity();
  const [isOpen, setOpen] = useState(false);
  const title = t('x_city_switch_modal_choose_your_city');
  return (
    <>
      <StatePanel
        icon="location-outline"
        title={title}
        body={t('city_first')}
        action={{ icon: 'search', label: t('hdr_pick_city'), onPress: () => setOpen(true) }}
      />
      {isOpen && (
        <CitySwitchModal
          visible
          onClose={() => setOpen(false)}
          onPick={(city) => {
            setOpen(false);
            void setSelectedCity(city);
          }}
        />
      )}
    </>
  );
}
