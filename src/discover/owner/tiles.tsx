import { useNavigation } from '@react-navigation/native';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { type TextKey, useText } from '@/design/texts/discover';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import { fetchOwnerAnalytics } from '@/lib/api/discover/placeOwners';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { useItem } from '@/lib/loading/useItem';
import { formatNumber } from '@/lib/values/numbers';
import { useItemShare } from '@/shared/items/useItemShare';

const { dark, tint } = MODULE.discover;

/** Tiles share a row, and take another where the letters are large. */
function useTile() {
  const { font } = useAccessibility();
  return {
    align: 'center',
    gap: 2,
    padY: 'md',
    radius: RADIUS.sm,
    style: { flexGrow: 1, flexBasis: 5.2 * font.meta },
  } as const;
}

/** How often a place was seen, saved, shared and reported. */
export function Analytics({ place }: { place: DiscoverPlace }) {
  const t = useText();
  const tile = useTile();
  const { item, status, error, reload } = useItem(place.id, () => fetchOwnerAnalytics({ placeId: place.id }));
  const counts: [Glyph, TextKey, number | undefined][] = [
    ['eye', 'od_views', item?.views],
    ['bookmark', 'od_saves', item?.saves],
    ['share-social', 'od_shares', item?.shares],
    ['flag', 'od_reports', place.reportCount],
  ];
  const none = { icon: 'stats-chart', title: t('od_analytics_empty'), body: undefined } as const;
  return (
    <Section title={t('od_analytics')}>
      <LoadState status={status} error={error} onRetry={reload} color={dark} missing={none} failed={none}>
        <Row wrap gap="sm" align="stretch">
          {counts.map(([icon, label, count]) => (
            <Stack key={label} {...tile} accessible background={COLOR.bg}>
              <Icon name={icon} color={dark} />
              <Text size="h3" weight={900}>
                {formatNumber(count)}
              </Text>
              <Text size="meta" tone="muted">
                {t(label)}
              </Text>
            </Stack>
          ))}
        </Row>
      </LoadState>
    </Section>
  );
}

type Action = [Glyph, TextKey, () => void];

export function QuickActions({ place }: { place: DiscoverPlace }) {
  const { id, placeName, shortDescription, photos, status, isAutoRemoved, posterType } = place;
  const navigation = useNavigation();
  const t = useText();
  const tile = useTile();
  const { share, shareSheet } = useItemShare({
    module: 'discover',
    id,
    title: placeName,
    lines: [shortDescription],
    thumb: photos[0],
  });
  const correct: Action = ['pencil', 'od_edit_place', () => navigation.navigate('SubmitCorrection', { placeId: id })];
  const addAgain: Action = [
    'add-circle',
    'od_add_again',
    () => navigation.navigate('PostDiscover', { mode: posterType }),
  ];
  const actions: Action[] = [
    ...(status === 'live' || status === 'unlisted' || isAutoRemoved ? [correct] : []),
    ...(status === 'rejected' ? [addAgain] : []),
    ['eye', 'od_view_public', () => navigation.navigate('DiscoverDetail', { placeId: id })],
    ['share-social', 'od_share', share],
  ];
  return (
    <Section title={t('od_quick_actions')}>
      {shareSheet}
      <Row wrap gap="sm" align="stretch">
        {actions.map(([icon, label, onPress]) => (
          <Tap key={label} {...tile} background={tint} onPress={onPress}>
            <Icon name={icon} size={22} color={dark} />
            <Text weight={800} color={dark}>
              {t(label)}
            </Text>
          </Tap>
        ))}
      </Row>
    </Section>
  );
}
