import { useState } from 'react';
import { useLanguage } from '@/design/language/language';
import { ListPanel } from '@/design/overlays/ListPanel';
import { at } from '@/design/texts/common';
import { COLOR } from '@/design/theme/theme';
import { useCity } from '@/state/CityProvider';
import CitySwitchModal from './CitySwitchModal';

/** Takes the place of a city's list while there is no city. */
export function ChooseCityPanel() {
  const { lang } = useLanguage();
  const { setSelectedCity } = useCity();
  const [isOpen, setOpen] = useState(false);
  const title = at('x_city_switch_modal_choose_your_city', lang);
  return (
    <>
      <ListPanel
        icon="location-outline"
        color={COLOR.brandDeep}
        title={title}
        body={at('city_first', lang)}
        button={{ icon: 'search', label: at('hdr_pick_city', lang), onPress: () => setOpen(true) }}
      />
      <CitySwitchModal
        visible={isOpen}
        onClose={() => setOpen(false)}
        onPick={(city) => {
          setOpen(false);
          void setSelectedCity(city);
        }}
      />
    </>
  );
}
