import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Scroll } from '@/design/basics/Scroll';
import { SearchField } from '@/design/basics/SearchField';
import { Spinner } from '@/design/basics/Spinner';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/homeWidgets';
import { byShownName, placeName } from '@/lib/api/city';
import { listNeighborhoodsByCity } from '@/lib/api/home/neighborhoodPrompt';
import { useItem } from '@/lib/loading/useItem';
import { isNamed } from '@/shared/city/citySearch';

type Props = {
  cityId: string;
  title: string;
  /** A pick is being saved. */
  busy: boolean;
  onPick(neighborhood: { id: string; name: string }): void;
  onClose(): void;
};

export function NeighborhoodSheet({ cityId, title, busy, onPick, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [search, setSearch] = useState('');
  const all = useItem(cityId, () => listNeighborhoodsByCity(cityId));
  const shown =
    all.item &&
    byShownName(
      all.item.filter((neighborhood) => isNamed(neighborhood, search)),
      lang,
    );

  return (
    <SafeBottomSheet visible noScroll title={title} onClose={onClose}>
      <SearchField placeholder={t('npcx_search')} value={search} onChangeText={setSearch} />
      <Scroll showsVerticalScrollIndicator style={{ maxHeight: 380, flexShrink: 1, opacity: busy ? 0.5 : 1 }}>
        <LoadState
          status={shown?.length === 0 ? 'empty' : all.status}
          error={all.error}
          onRetry={all.reload}
          failed={{ title: t('x_neighborhood_promp_could_not_load_neighborhoods') }}
          empty={{ icon: 'location-outline', title: t('npcx_no_neighborhoods_listed_for_this') }}
        >
          {shown?.map((neighborhood) => (
            <Tap key={neighborhood.id} row gap="md" padX="sm" disabled={busy} onPress={() => onPick(neighborhood)}>
              <Icon name="location-outline" size={18} tone="brandDeep" />
              <Text grow weight={700}>
                {placeName(neighborhood, lang)}
              </Text>
              <Icon name="chevron-forward" size={18} tone="muted" />
            </Tap>
          ))}
        </LoadState>
      </Scroll>
      {busy && <Spinner label={t('npcx_saving')} />}
    </SafeBottomSheet>
  );
}
