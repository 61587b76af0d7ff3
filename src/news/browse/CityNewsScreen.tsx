import { useCallback, useState } from 'react';
import { getCityNewsCategoryDisplay } from '@/constants/news/cityNewsCatalog';
import { Button } from '@/design/basics/Button';
import { LoadState, type LoadStateProps } from '@/design/basics/LoadState';
import { Stack } from '@/design/basics/Stack';
import { BandTitle } from '@/design/browse/BandTitle';
import { BrowseFrame } from '@/design/browse/BrowseFrame';
import { useLanguage } from '@/design/language/language';
import { SkeletonCards } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/news';
import { MODULE } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { listCityNews } from '@/lib/api/news/newsReading';
import { getTrustLeaderboard } from '@/lib/api/news/trustRanks';
import { getPostGates } from '@/lib/items/postGates';
import { useItem } from '@/lib/loading/useItem';
import { usePagedList } from '@/lib/loading/usePagedList';
import { ChooseCityPanel } from '@/shared/city/ChooseCityPanel';
import AppHeader from '@/shared/header/AppHeader';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { ActiveFilterBar, ALL, CategoryFilterBar } from './categoryFilter';
import { PostCard } from './PostCard';
import { TrustBoard } from './TrustBoard';
import { TrustedVoicesStrip } from './TrustedVoicesStrip';
import { VerifyToPostSheet } from './VerifyToPostSheet';

const USUAL_LEVEL = 2;
const { dark } = MODULE.news;

/** The news of the city that the person looks at. */
export function CityNewsScreen() {
  useScreenTrack('city_news', 'city_news');
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const { selectedCity, hydrating } = useCity();
  const cityId = selectedCity?.id;
  const [category, setCategory] = useState(ALL);
  const [sheet, setSheet] = useState<'board' | 'verify'>();
  const closeSheet = () => setSheet(undefined);
  const openBoard = () => setSheet('board');

  const feed = usePagedList(
    [cityId],
    cityId ? { pageSize: 'all', load: () => listCityNews({ cityId, limit: 50, days: 30 }) } : null,
  );
  const leaders = useItem([cityId], cityId ? () => getTrustLeaderboard({ cityId, topN: 20 }) : null);
  useReloadOnReturn(feed, leaders);
  const items = category === ALL ? feed.items : feed.items.filter(({ categoryKey }) => categoryKey === category);
  const openPost = useCallback(
    (id: string) => navigate('NewsDetail', { id, postId: id, source: 'citynews' }),
    [navigate],
  );

  const { isAuthed } = useAuth();
  const myLevel = useMyProfile()?.verification_level ?? 0;
  const neededLevel = useItem([], getPostGates).item?.levels.news ?? USUAL_LEVEL;
  const createNews = () => (isAuthed && myLevel < neededLevel ? setSheet('verify') : navigate('CreateNews'));

  const empty: LoadStateProps['empty'] =
    category === ALL
      ? { title: t('cn_no_news'), body: t('cn_no_news_sub') }
      : {
          title: t('cn_no_cat_posts'),
          body: t('cn_no_cat_sub', { cat: getCityNewsCategoryDisplay(category, lang) }),
          action: { label: t('cn_show_all'), onPress: () => setCategory(ALL) },
        };

  return (
    <Stack grow>
      <AppHeader />
      <BrowseFrame
        band={
          <>
            <BandTitle
              moduleKey="news"
              title={t('cn_city_news')}
              subtitle={t('cn_own_city')}
              right={
                <Button look="tinted" padX="md" icon="trophy" color={dark} label={t('cn_board')} onPress={openBoard} />
              }
            />
            <CategoryFilterBar selected={category} onChange={setCategory} />
          </>
        }
        pill={{ text: t('qr_show_filters'), icon: 'options' }}
        list={{ ...feed, items }}
        onRefresh={leaders.reload}
        header={
          <>
            {leaders.item && <TrustedVoicesStrip leaders={leaders.item} onOpenBoard={openBoard} />}
            <ActiveFilterBar selected={category} onChange={setCategory} />
          </>
        }
        renderItem={(item) => <PostCard item={item} onPress={openPost} />}
        empty={
          !cityId && !hydrating ? (
            <ChooseCityPanel />
          ) : (
            <LoadState
              status={feed.status === 'ready' ? 'empty' : feed.status}
              error={feed.error}
              color={dark}
              skeleton={<SkeletonCards count={3} />}
              failed={{ title: t('cn_feed_failed') }}
              empty={{ icon: 'newspaper-outline', ...empty }}
              onRetry={() => Promise.all([feed.reload(), leaders.reload()])}
            />
          )
        }
        add={{ label: t('cn_create_news'), icon: 'megaphone', color: dark, onPress: createNews }}
      />
      <TrustBoard
        visible={sheet === 'board'}
        cityId={cityId}
        city={selectedCity ? cityName(selectedCity, lang) : undefined}
        onClose={closeSheet}
      />
      <VerifyToPostSheet
        visible={sheet === 'verify'}
        neededLevel={neededLevel}
        onClose={closeSheet}
        onVerify={() => {
          closeSheet();
          navigate('VerifyAccount');
        }}
      />
    </Stack>
  );
}
