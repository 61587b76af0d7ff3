/*
 * Draws the head of a person's profile, from picture and name down to membership and workplace. It
 * reads nothing itself except through the rating badge: the profile and both cities come ready
 * from readPerson. Some missing values leave their line out, others fall back to a substitute
 * text.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/profile';
import { COLOR } from '@/design/theme/theme';
import { placeName } from '@/lib/api/city';
import { formatDate } from '@/lib/values/dates';
import { UserRatingBadge } from '@/shared/trust/UserRatingBadge';
import { Avatar } from '../Avatar';
import { GENDERS } from '../genders';
import { membershipDays } from '../membership';
import type { Person } from './readPerson';
import { timeAgoText } from './timeAgoText';

/**
 * Base for the small centred lines. Props written after the spread override it, as the tones below
 * do.
 */
const QUIET = { size: 'meta', tone: 'muted', align: 'center' } as const;

export function PersonCard({ person: { profile, home, work } }: { person: Person }) {
  const { lang } = useLanguage();
  const t = useText();
  const { created_at: joinedAt, last_seen_at: seenAt, work_city_id: workCityId } = profile;
  const joined = joinedAt ? formatDate(joinedAt, lang, { month: 'short', year: 'numeric' }) : '—';
  // Gender and workplace show only to friends and to the person themselves. The card checks this
  // on its own, whatever the profile holds.
  const isClose = profile.is_friend || profile.is_self;
  // Stays undefined for prefer_not_to_say just as for a value that matches no entry, so the line
  // is left out and the choice isn't disclosed.
  const gender = GENDERS.find(({ value }) => value === profile.gender && value !== 'prefer_not_to_say');
  // A city that couldn't be read is null, and its raw id then stands in for the name. Being online
  // takes the place of the last seen time, so the two don't appear together.
  return (
    <Card raised align="center" gap="xs">
      <View>
        <Avatar uri={profile.avatar_url} size={88} />
        {profile.is_online && <View style={styles.online} />}
      </View>
      <Text size="h3" weight={900} align="center">
        {profile.full_name}
      </Text>
      {profile.handle ? (
        <Text size="meta" weight={700} tone="brandDeep" style={{ maxWidth: '100%' }}>{`${profile.handle}@nuvato`}</Text>
      ) : null}
      <Row wrap gap="sm" justify="center">
        <UserRatingBadge userId={profile.id} placement="public_profile" />
        <Pill icon="location" label={(home && placeName(home, lang)) || profile.home_city_id || t('ppx_txt')} />
      </Row>
      {profile.is_online ? (
        <Text {...QUIET} weight={700} tone="successDark">
          {t('ppx_online')}
        </Text>
      ) : seenAt ? (
        <Text {...QUIET}>{`${t('ppx_last_seen')} ${timeAgoText(seenAt, lang)}`}</Text>
      ) : null}
      {profile.bio ? (
        <Text tone="body" align="center">
          {profile.bio}
        </Text>
      ) : null}
      <Text {...QUIET}>{`${t('ppx_member_since')} ${joined}${membershipDays(joinedAt, t('ppx_days'))}`}</Text>
      {isClose && gender && <Text {...QUIET} tone="ink">{`${t('ppx_gender')}: ${gender[lang]}`}</Text>}
      {isClose && workCityId ? (
        <Text {...QUIET} tone="ink">{`${t('ppx_works_in')}: ${(work && placeName(work, lang)) || workCityId}`}</Text>
      ) : null}
    </Card>
  );
}

/**
 * A radius of half the 20 by 20 size makes the mark round. It is placed against the View that
 * wraps only the avatar and the mark, which keeps it at the picture's corner and not the card's.
 */
const styles = StyleSheet.create({
  online: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 3,
    borderColor: COLOR.surface,
    backgroundColor: COLOR.success,
  },
});
