/*
 * Shows one searchable picker in four variants, and a panel for a search without results. The
 * variants share a single chosen area, so a choice made in one appears in the others too. The
 * panel's action clears that choice.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { StatePanel } from '@/design/basics/StatePanel';
import { useLanguage } from '@/design/language/language';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { COLOR } from '@/design/theme/theme';
import { Sample } from '../Sample';

/**
 * The position sets the numbers: the first area gets id 1 and count 0, the last id 5 and count 36.
 * Ids start at 1, so no area has a falsy id.
 */
const AREAS = ['सिविल लाइंस', 'कटरा', 'चौक', 'नैनी', 'झूँसी'].map((label, place) => ({
  id: place + 1,
  label,
  count: 9 * place,
  sublabel: `${9 * place} जगहें`,
}));

export default function Pickers() {
  const { lang } = useLanguage();
  // Null means that no area is chosen. The pickers then get an undefined value, the prompt as
  // their label and isPlaceholder true.
  const [area, setArea] = useState<{ id: string | number; label: string } | null>(null);
  // Spread first into each picker, so props written after it add to these or override them.
  const picker = {
    items: AREAS,
    value: area?.id,
    onChange: setArea,
    triggerLabel: area?.label ?? 'मोहल्ला चुनें',
    isPlaceholder: !area,
    title: 'मोहल्ला चुनें',
    searchPlaceholder: 'मोहल्ला खोजें',
    lang,
  };
  return (
    <View>
      <Sample name="SearchablePicker">
        <SearchablePicker {...picker} showCounts allowClear clearLabel="सभी मोहल्ले" />
        <SearchablePicker {...picker} required hasError />
        <SearchablePicker {...picker} loading triggerLeadingIcon="location-outline" />
        <SearchablePicker {...picker} disabled />
      </Sample>
      <Sample name="StatePanel">
        <StatePanel
          icon="funnel-outline"
          color={COLOR.brandDeep}
          title="ऐसी कोई जगह नहीं मिली"
          body="कुछ फ़िल्टर हटाने पर ज़्यादा जगहें दिखेंगी।"
          action={{ icon: 'close-circle-outline', label: 'फ़िल्टर हटाएँ', onPress: () => setArea(null) }}
        />
      </Sample>
    </View>
  );
}
