/*
 * Shows who the user is at the top of their profile: photo, name, badges, date of joining, user
 * code and four figures. Everything is drawn from `me`, and parts whose data is absent are left
 * out or replaced by a fallback. Choosing a photo goes through the avatar picker, which hands the
 * new address to `patch`; the other actions copy the code or navigate.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { COLOR, SPACE } from '@/design/theme/theme';
import { formatDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import { UserRatingBadge } from '@/shared/trust/UserRatingBadge';
import { VerificationBadge } from '@/shared/trust/VerificationBadge';
import { AvatarButton } from '../Avatar';
import { membershipDays } from '../membership';
import { useAvatarPicker } from '../useAvatarPicker';
import { useProfileText } from './profileTexts';
import type { OwnProfile } from './useOwnProfile';

export function HeaderCard({ me: { user, profile, stats, balance, patch } }: { me: OwnProfile }) {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const t = useProfileText();
  const photo = useAvatarPicker({
    unreadable: [t('errTitle'), t('errReadImage')],
    failed: [t('errTitle'), t('errUpload')],
    // Only the avatar field is passed to `patch`, without calling for the whole profile to be
    // loaded again.
    onChanged: (avatar_url) => patch({ avatar_url }),
  });
  // Trimmed so that a code of nothing but spaces counts as none. An empty string hides the copy
  // button, so `copyUserCode` is reached only with a real code.
  const code = profile?.user_code?.trim() ?? '';
  // Undefined until the profile is there, which leaves the line for joining empty. For someone who
  // joined three and a half days ago, `membershipDays` adds 3 and the word for days; on the first
  // day only the date stands.
  const joinedAt = profile?.created_at;

  // Both outcomes are announced, since copying leaves nothing visible on the screen.
  async function copyUserCode() {
    if (await copyText(code)) showAlert(t('copied'), t('codeCopied'));
    else showAlert(t('errTitle'), t('errCopy'));
  }

  // The name falls back with `||`, so an empty one is skipped too: first the full name, then the
  // part of the e-mail before the @, such as "ana", and at last the word for a guest.
  return (
    <Card raised gap="sm" style={styles.card}>
      <Row gap="md" align="flex-start">
        <AvatarButton size={76} uri={profile?.avatar_url} busy={photo.uploading} onPress={photo.choose} />
        <Stack grow gap={2} align="flex-start">
          <Row wrap gap="xs" style={styles.within}>
            <Text shrink size="h3" weight={900} lines={1}>
              {profile?.full_name || user?.email?.split('@')[0] || t('guest')}
            </Text>
            <VerificationBadge level={profile?.verification_level} />
          </Row>
          {profile?.handle ? (
            <Text size="meta" weight={700} tone="brandDeep" style={styles.within}>{`${profile.handle}@nuvato`}</Text>
          ) : null}
          {user && <UserRatingBadge userId={user.id} placement="profile_self" />}
          {profile?.bio ? (
            <Text size="meta" tone="body" lines={2}>
              {profile.bio}
            </Text>
          ) : null}
        </Stack>
      </Row>
      <Row gap="sm">
        <Text grow size="label" tone="muted">
          {joinedAt && `${t('memberSince')} ${formatDate(joinedAt, lang)}${membershipDays(joinedAt, t('days'))}`}
        </Text>
        {code ? (
          <Button
            look="tinted"
            label={code}
            a11y={`${t('userCode')} ${code}`}
            iconRight="copy-outline"
            iconSize={14}
            padX="md"
            text={{ size: 'meta' }}
            onPress={copyUserCode}
          />
        ) : null}
      </Row>
      <Row align="stretch" style={styles.figures}>
        <Figure value={stats?.friends_count} label={t('friends')} onPress={() => navigation.navigate('FriendsList')} />
        <Figure value={stats?.profile_views} label={t('profileViews')} />
        <Figure value={stats?.total_transactions} label={t('transactions')} />
        <Figure isCredits value={balance} label="NC" onPress={() => navigation.navigate('Wallet')} />
      </Row>
    </Card>
  );
}

type FigureProps = { value?: number | string; label: string; isCredits?: boolean; onPress?: () => void };

/**
 * The dash stands in only for undefined, so a figure of 0 is shown as 0.
 */
function Figure({ value = '—', label, isCredits, onPress }: FigureProps) {
  // A figure is tappable only when it is given `onPress`; the others get a plain `Stack`.
  const Frame = onPress ? Tap : Stack;
  // The credits figure comes last in the row, so it goes without the dividing line on its right.
  return (
    <Frame grow center onPress={onPress} style={!isCredits && styles.rule}>
      <Text size="h3" weight={900} tone={isCredits ? 'brandDeep' : 'ink'}>
        {value}
      </Text>
      <Text size="label" weight={700} tone="muted" align="center">
        {label}
      </Text>
    </Frame>
  );
}

/**
 * `within` matters because its column aligns children to the start, where they take the width of
 * their content. The limit keeps a long name or handle inside the card.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: SPACE.lg, marginTop: SPACE.md, marginBottom: SPACE.xs },
  within: { maxWidth: '100%' },
  figures: { paddingTop: SPACE.sm, borderTopWidth: 1, borderTopColor: COLOR.line },
  rule: { borderRightWidth: 1, borderRightColor: COLOR.line },
});
