/*
 * Reads one person through readPerson and shows one of three pages. LoadScreen stands in while no
 * answer is held, an answer that isn't `ok` becomes a panel with a way back, and otherwise the
 * card, scores, friendship and activity follow. The same reload serves the screen's refresh and
 * the friendship panel, so a changed friendship is read back from the backend.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { Icon } from '@/design/basics/Icon';
import { Screen } from '@/design/basics/Screen';
import { Row } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/profile';
import { COLOR, MODULE } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { useItem } from '@/lib/loading/useItem';
import { LoadScreen } from '@/shared/detail/LoadScreen';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { VerificationBadge } from '@/shared/trust/VerificationBadge';
import { useAuth } from '@/state/AuthProvider';
import { ScoreBox } from '../ScoreBox';
import { Activity } from './Activity';
import { FriendshipPanel } from './FriendshipPanel';
import { PersonCard } from './PersonCard';
import { readPerson } from './readPerson';

/** A profile may have nothing to press, and must scroll by keyboard all the same. */
const BY_KEYBOARD = { tabIndex: 0 } as const;

/** Somebody's profile as the viewer may see it, and the friendship between the two. */
export function PublicProfileScreen() {
  useScreenTrack('public_profile', 'profile');
  // friendshipId comes from whoever opened the screen and serves only as a fallback. context is
  // handed on to the recorded profile view.
  const { userId, friendshipId, context } = useRoute<RouteProp<RootRoutes, 'PublicProfile'>>().params;
  const navigation = useNavigation();
  const t = useText();
  const { user } = useAuth();
  // The viewer belongs to the key because the answer depends on them, as with is_friend and
  // is_self. Each successful read also records a profile view, reloads included.
  const read = useItem([userId, context, user?.id], user ? () => readPerson(userId, context) : null);
  useReloadOnArrival(read);
  const { item: person, reload } = read;
  // The hooks all stand above this return, so they run in the same order on every render.
  if (!person) return <LoadScreen page={read} failed={{ title: t('ppx_could_not_load_this_profile') }} />;

  // A refusal is an answer and not a failed read, so it gets no retry. Errors other than
  // user_unavailable show as not found.
  if (!person.ok)
    return (
      <Screen header={<AppHeader />}>
        <StatePanel
          icon="alert-circle-outline"
          iconColor={COLOR.danger}
          tint={COLOR.dangerTint}
          title={t(person.error === 'user_unavailable' ? 'ppx_this_account_is_unavailable' : 'ppx_user_not_found')}
          action={{ label: t('ppx_go_back'), onPress: () => navigation.goBack() }}
        />
      </Screen>
    );

  const { profile } = person;
  const level = profile.verification_level;
  // The viewer's own profile has no friendship panel. Elsewhere the id just read wins over the
  // route's, which may be out of date; the route's still helps when the friendship status was
  // refused.
  return (
    <Screen
      header={<AppHeader />}
      title={profile.full_name || t('ppx_profile')}
      gap="md"
      onRefresh={reload}
      scrollProps={BY_KEYBOARD}
    >
      <PersonCard person={person} />
      <Row gap="md" align="stretch">
        <ScoreBox
          mark={
            <Row>
              <VerificationBadge level={level} />
            </Row>
          }
          value={`L${level}`}
          label={t('ppx_verified')}
        />
        <ScoreBox mark={<Text size="h3">⭐</Text>} value={profile.reputation} label={t('ppx_reputation')} />
      </Row>
      <Row gap="md" align="stretch">
        <ScoreBox mark={<Text size="h3">🛡️</Text>} value={profile.trust_rank} label={t('ppx_vedavovod')} />
        <ScoreBox
          mark={<Icon name="people" size={24} color={MODULE.feed.accent} />}
          value={profile.stats.friends_count}
          label={t('ppx_friends')}
        />
      </Row>
      {!profile.is_self && (
        <FriendshipPanel
          userId={userId}
          person={person}
          friendshipId={person.friendship?.id ?? friendshipId}
          onChanged={reload}
        />
      )}
      <Activity counts={profile.stats} />
    </Screen>
  );
}
