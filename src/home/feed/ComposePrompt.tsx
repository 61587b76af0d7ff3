import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Face } from '@/design/basics/Face';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { byCount } from '@/design/language/text';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/home';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import type { SocialPost } from '@/lib/api/home/socialApi';
import { useMyProfile } from '@/state/useMyProfile';
import { todayStats } from './todayStats';

type Props = { cityName: string; thoughts: SocialPost[] | null; onPress(kind: SocialPost['post_kind']): void };

/** Invites to post, and shows that others have done so today. */
export function ComposePrompt({ cityName: city, thoughts, onPress }: Props) {
  const t = useText();
  const me = useMyProfile();
  const { today, faces, capped } = todayStats(thoughts ?? []);
  const name = me?.full_name?.trim().split(/\s+/)[0];
  const prompt = name ? t('compose_prompt_named', { name }) : t('compose_prompt');
  const share = t('x2_orv_composer_share_a_thought');

  function proof() {
    // "Be the first" is said only when it is known to be true.
    if (!thoughts) return '';
    if (today > 0) return t(byCount('compose_today_many', today), { n: `${today}${capped ? '+' : ''}`, city });
    return city ? t('compose_first_today', { city }) : t('compose_first_any');
  }

  return (
    <LinearGradient
      colors={[COLOR.brandTint, COLOR.surface]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.hero}
    >
      <Icon name="chatbubbles" size={72} tone="brandBorder" style={styles.decoration} />
      <Stack gap={2}>
        <Row gap="sm">
          <Stack pad={4} radius={4} background={COLOR.brand} />
          <Text size="meta" weight={800} tone="brandDeep" lines={1} style={styles.capitals}>
            {t('compose_kicker')}
          </Text>
        </Row>
        <Row gap="sm" style={styles.proof}>
          {faces.map(({ id, author_avatar, author_name }, before) => (
            <Stack key={id} style={before > 0 && styles.overlapping}>
              <Face uri={author_avatar} name={author_name} size={24} />
            </Stack>
          ))}
          <Text shrink size="label" weight={600} tone="body" lines={1}>
            {proof()}
          </Text>
        </Row>
      </Stack>
      <Tap row gap="md" label={`${share}. ${prompt} ${t('compose_photo_hint')}`} onPress={() => onPress('thought')}>
        <CachedImage
          small
          source={{ uri: me?.avatar_url }}
          style={styles.avatar}
          fallback={<IconTile name="person" size={46} />}
        />
        <Stack grow padX="lg" padY="sm" radius={RADIUS.md} background={COLOR.surface} border={COLOR.brandBorder}>
          <Text weight={700} lines={2}>
            {prompt}
          </Text>
          <Text size="label" tone="muted" lines={1}>
            {t('compose_photo_hint')}
          </Text>
        </Stack>
      </Tap>
      <Row gap="sm" align="stretch">
        <Button padX="sm" icon="create" label={share} style={styles.asWide} onPress={() => onPress('thought')} />
        <Button
          style={styles.asWide}
          padX="sm"
          look="outlined"
          icon="help-circle"
          label={t('x_orv_composer_ask_locals')}
          onPress={() => onPress('question')}
        />
      </Row>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  hero: {
    gap: SPACE.md,
    marginHorizontal: FEED_GUTTER,
    marginBottom: SPACE.md,
    padding: SPACE.lg,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: COLOR.brandBorder,
    overflow: 'hidden',
  },
  decoration: { position: 'absolute', top: -8, right: -4, opacity: 0.6, pointerEvents: 'none' },
  capitals: { textTransform: 'uppercase' },
  proof: { minHeight: 24 },
  overlapping: { marginLeft: -8 - SPACE.sm },
  /** Two halves would break the longer words on a small phone. */
  asWide: { flexGrow: 1, flexShrink: 1 },
  avatar: { width: 46, height: 46, borderRadius: 23 },
});
