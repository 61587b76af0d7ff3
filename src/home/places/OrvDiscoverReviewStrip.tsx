import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/home';
import { REVIEW_BLUE } from '@/design/theme/home';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { fetchDiscoverReviewQueue } from '@/lib/api/discover/placeReviews';
import { useItem } from '@/lib/loading/useItem';
import { useVerifyBeforeVote } from '@/shared/gates/useLevels';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { useOpenReviewTab } from '../feed/useOpenReviewTab';
import { DiscoverReviewVoteDialog } from './DiscoverReviewVoteDialog';

const MOST_PLACES = 8;
const BLUE_PILL = { color: COLOR.onDark, background: REVIEW_BLUE.accent };

/** Asks for votes on the city's newly posted places; nothing while there are none. */
export function OrvDiscoverReviewStrip({ cityId, cityName }: { cityId: string; cityName: string }) {
  const t = useText();
  const { user } = useAuth();
  const openReviewTab = useOpenReviewTab();
  const verifyFirst = useVerifyBeforeVote();
  const queue = useItem([cityId, user?.id], async () =>
    user ? fetchDiscoverReviewQueue({ cityId, pageSize: MOST_PLACES }) : [],
  );
  // Those voted on in the Review tab would refuse every further vote here.
  useReloadOnReturn(queue);
  const [selected, setSelected] = useState<DiscoverPlace>();
  const places = queue.item ?? [];
  const count = places.length;
  return (
    <>
      {count > 0 && (
        <Stack gap="sm" padY="md" background={REVIEW_BLUE.tint} style={styles.band}>
          <Stack padX={FEED_GUTTER}>
            <Row gap="sm">
              <Pill {...BLUE_PILL} icon="ellipse" iconSize={6} label={t('prs_tag')} style={{ alignSelf: 'center' }} />
              <Text heading grow size="title" weight={900} lines={1}>
                {t('prs_title', { city: cityName || t('your_city') })}
              </Text>
              <Button
                look="text"
                padX={0}
                color={REVIEW_BLUE.accent}
                label={t('prs_all')}
                iconRight="arrow-forward"
                onPress={openReviewTab}
              />
            </Row>
            <Text size="meta" tone="body">
              {t(byCount('prs_sub_many', count), { count })}
            </Text>
          </Stack>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
            {places.map((place) => (
              <WaitingPlace key={place.id} place={place} onPress={() => verifyFirst() || setSelected(place)} />
            ))}
          </ScrollView>
        </Stack>
      )}
      {/* Outside the band, so that it stays for its thanks when the last place has left. */}
      {selected && (
        <DiscoverReviewVoteDialog
          place={selected}
          onVoted={() => queue.change((waiting) => waiting.filter(({ id }) => id !== selected.id))}
          onClose={() => setSelected(undefined)}
        />
      )}
    </>
  );
}

function WaitingPlace({ place, onPress }: { place: DiscoverPlace; onPress(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <Card pad={0} gap={0} radius={RADIUS.md} border={REVIEW_BLUE.border} onPress={onPress} style={styles.card}>
      <CachedImage
        small
        source={{ uri: place.photos[0] }}
        style={styles.cover}
        fallback={
          <Stack center background={REVIEW_BLUE.border} style={styles.cover}>
            <Icon name="image-outline" size={28} color={REVIEW_BLUE.accent} />
          </Stack>
        }
      />
      <Pill
        {...BLUE_PILL}
        icon="ellipse"
        iconSize={6}
        label={t('prs_tag')}
        text={{ size: 'micro' }}
        style={styles.tag}
      />
      <Stack grow gap="xs" pad="md">
        <Text size="micro" weight={700} color={REVIEW_BLUE.accent} lines={1} style={styles.capitals}>
          {getDiscoverCategoryLabel(place.categoryId, lang, place.categoryName)}
        </Text>
        <Text weight={800} leading={1.4} lines={2} style={{ flexGrow: 1 }}>
          {place.placeName || t('prs_untitled')}
        </Text>
        <Pill color={REVIEW_BLUE.accent} background={REVIEW_BLUE.tint} icon="hand-left" label={t('prs_tap_to_vote')} />
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({
  band: { marginBottom: SPACE.md },
  cards: { gap: SPACE.md, paddingHorizontal: FEED_GUTTER },
  card: { width: 170, overflow: 'hidden' },
  cover: { width: '100%', height: 100 },
  tag: { position: 'absolute', top: 6, left: 6 },
  capitals: { textTransform: 'uppercase' },
});
