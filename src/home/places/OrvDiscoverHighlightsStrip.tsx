import { useNavigation } from '@react-navigation/native';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { FeedShelf } from '@/design/browse/FeedShelf';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/home';
import type { Glyph } from '@/design/theme/icons';
import { fetchHighlightPlaces } from '@/lib/api/discover';
import { useItem } from '@/lib/loading/useItem';

const ICONS: Record<string, Glyph> = {
  heritage: 'library-outline',
  tourist_spot: 'camera-outline',
  iconic_place: 'star-outline',
};

/** The city's sights as a shelf; nothing while there are none to show. */
export function OrvDiscoverHighlightsStrip({ cityId, cityName }: { cityId: string; cityName: string }) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const places = useItem(cityId, () => fetchHighlightPlaces({ cityId })).item ?? [];
  return (
    <FeedShelf
      moduleKey="discover"
      title={t('phl_title', { city: cityName || t('your_city') })}
      subtitle={t('phl_subtitle')}
      moduleName={t('home_discover')}
      onSeeAll={() => navigation.navigate('Discover')}
      tiles={places.map(({ id, photos, categoryId, placeName, shortDescription }) => ({
        id,
        image: photos[0],
        icon: ICONS[categoryId] ?? 'compass',
        tag: { text: getDiscoverCategoryLabel(categoryId, lang), icon: ICONS[categoryId] ?? 'compass-outline' },
        title: placeName || t('prs_untitled'),
        meta: shortDescription ?? '',
        onPress: () => navigation.navigate('DiscoverDetail', { placeId: id }),
      }))}
    />
  );
}
