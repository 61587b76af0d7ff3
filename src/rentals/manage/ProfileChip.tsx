/*
 * Shows who the other party is: picture, name, city and the figures that speak for them. The
 * caller picks the profile and the label, and gets nothing drawn when there is no profile.
 */
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/rentals';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { PartyProfile } from '@/lib/api/rentals/records';
import { ChatAvatar } from '@/shared/chat/header/ChatAvatar';

/**
 * Makes a readable name out of an id: "new_delhi" becomes "New Delhi". An empty id stays empty,
 * and the city pill is then left out.
 */
const cityWords = (id: string) =>
  id
    .split(/[_-]/)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/** The other side of a request. */
export function ProfileChip({ profile, label }: { profile?: PartyProfile | null; label: string }) {
  const t = useText();
  const { lang } = useLanguage();
  // Stands after the hooks, which must run in the same order on every render.
  if (!profile) return null;
  // A missing level counts as 0. The verified mark needs 2 or more, while the level itself is
  // shown in either case.
  const level = profile.verification_level ?? 0;
  // The Hindi name is used only for Hindi readers and only if there is one; otherwise the words
  // come from the id.
  const city = (lang === 'hi' && profile.home_city?.name_hi) || cityWords(profile.home_city_id ?? '');
  return (
    <Row gap="md" pad="md" radius={RADIUS.sm} background={COLOR.bg}>
      <ChatAvatar avatarUrl={profile.avatar_url} />
      <Stack grow gap="xs">
        <Row wrap gap="sm">
          <Text size="label" weight={700} tone="muted">
            {label}
          </Text>
          <Text shrink weight={800} numberOfLines={1}>
            {profile.full_name || t('rm_user')}
          </Text>
          {level >= 2 && <Pill tone="success" icon="shield-checkmark" label={t('verified')} />}
        </Row>
        <Row wrap gap="xs">
          {city ? <Pill icon="location-outline" label={city} /> : null}
          <Pill label={t('rd_rep', { n: Math.round(profile.reputation ?? 0) })} />
          {profile.trust_rank > 0 && <Pill label={t('rd_trust', { n: profile.trust_rank })} />}
          <Pill label={t('rd_level_short', { n: level })} />
        </Row>
      </Stack>
    </Row>
  );
}
