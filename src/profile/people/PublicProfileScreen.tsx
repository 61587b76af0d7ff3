import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Row } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/profile';
import { COLOR, MODULE } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { useItem } from '@/lib/loading/useItem';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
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
  const { userId, friendshipId, context } = useRoute<RouteProp<RootRoutes, 'PublicProfile'>>().params;
  const navigation = useNavigation();
  const t = useText();
  const { user } = useAuth();
  const {
    item: person,
    status,
    error,
    reload,
  } = useItem([userId, context, user?.id], user ? () => readPerson(userId, context) : null);

  if (!person)
    return (
      <Screen header={<AppHeader />} scroll={false}>
        <LoadState
          {...{ status, error }}
          onRetry={reload}
          onBack={navigation.goBack}
          skeleton={<DetailSkeleton hero={false} sections={3} />}
          failed={{ title: t('ppx_could_not_load_this_profile') }}
        />
      </Screen>
    );

  const { profile } = person;
  if (!profile.ok)
    return (
      <Screen header={<AppHeader />}>
        <StatePanel
          icon="alert-circle-outline"
          iconColor={COLOR.danger}
          tint={COLOR.dangerTint}
          title={t(profile.error === 'user_unavailable' ? 'ppx_this_account_is_unavailable' : 'ppx_user_not_found')}
          action={{ label: t('ppx_go_back'), onPress: () => navigation.goBack() }}
        />
      </Screen>
    );

  const level = profile.verification_level ?? 0;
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
        <ScoreBox mark={<Text size="h3">⭐</Text>} value={profile.reputation ?? 0} label={t('ppx_reputation')} />
      </Row>
      <Row gap="md" align="stretch">
        <ScoreBox mark={<Text size="h3">🛡️</Text>} value={profile.trust_rank ?? 0} label={t('ppx_vedavovod')} />
        <ScoreBox
          mark={<Icon name="people" size={24} color={MODULE.feed.accent} />}
          value={profile.stats?.friends_count ?? 0}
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
      <Activity counts={profile.stats ?? {}} />
    </Screen>
  );
}
