import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import type { FriendSummary } from '@/lib/api/chat/friendships';
import { VerificationBadge } from '@/shared/trust/VerificationBadge';
import { ReputationBadge } from './ReputationBadge';

type Props = {
  user: { id: string } & Partial<Omit<FriendSummary, 'is_online'>>;
  cityName?: string | null;
  showBio?: boolean;
  /** On the picture's corner. */
  mark?: 'online' | 'verified' | null;
  /** In place of the arrow. */
  end?: ReactNode;
  /** More facts, after the city and the reputation. */
  children?: ReactNode;
};

/** Who somebody is, in a list of people. A press opens the profile. */
export function PersonBlock({ user, cityName, showBio, mark, end, children }: Props) {
  const navigation = useNavigation();
  const t = useText();
  const { lang } = useLanguage();
  const name = user.full_name || t('fr_user');
  return (
    <Stack gap={8}>
      <Tap
        row
        gap={12}
        hint={t('fr_open_profile', { name })}
        onPress={() => navigation.navigate('PublicProfile', { userId: user.id })}
      >
        <Stack>
          {user.avatar_url ? (
            <CachedImage
              small
              source={{ uri: user.avatar_url }}
              style={[styles.picture, { borderColor: COLOR.brandBorder }]}
            />
          ) : (
            <Stack center background={COLOR.fill} style={styles.picture}>
              <Icon name="person" size={22} tone="faint" />
            </Stack>
          )}
          {mark === 'online' && <Stack background={COLOR.success} style={[styles.mark, styles.dot]} />}
          {mark === 'verified' && (
            <Stack center background={COLOR.successDark} style={styles.mark}>
              <Icon name="shield-checkmark" size={12} tone="onDark" />
            </Stack>
          )}
        </Stack>
        <Stack grow gap={2}>
          <Row wrap gap={6}>
            <Text shrink size="title" weight={900} lines={1}>
              {name}
            </Text>
            <VerificationBadge level={user.verification_level ?? 0} />
          </Row>
          {user.handle ? (
            <Text size="label" weight={700} tone="muted" lines={1}>
              @{user.handle}
            </Text>
          ) : null}
          {showBio && user.bio ? (
            <Text size="meta" tone="body" leading={1.35} lines={2}>
              {user.bio}
            </Text>
          ) : null}
        </Stack>
        {end ?? <Icon name="chevron-forward" size={16} tone="faint" />}
      </Tap>
      {/* Outside the press above: a screen reader can't reach a button inside a button. */}
      <Row wrap gap={8}>
        {cityName ? (
          <Pill
            tone="brand"
            icon="location"
            iconSize={11}
            label={cityName}
            background={COLOR.headerBg}
            style={styles.fact}
          />
        ) : null}
        {Number(user.reputation) > 0 && <ReputationBadge score={user.reputation} lang={lang} />}
        {children}
      </Row>
    </Stack>
  );
}

const styles = StyleSheet.create({
  picture: { width: 52, height: 52, borderRadius: 18, borderWidth: 2, borderColor: COLOR.lineStrong },
  mark: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: COLOR.surface,
  },
  dot: { width: 14, height: 14 },
  fact: { alignSelf: 'center' },
});
