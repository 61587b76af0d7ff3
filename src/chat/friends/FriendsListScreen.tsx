import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { SearchField } from '@/design/basics/SearchField';
import { Row } from '@/design/basics/Stack';
import { RowSkeleton } from '@/design/basics/skeletons';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { getAllFriends, removeFriend } from '@/lib/api/chat/friendships';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { timeAgo } from '@/lib/values/ages';
import AppHeader from '@/shared/header/AppHeader';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { CardList } from '../CardList';
import { CountPill } from '../CountPill';
import { PersonBlock } from './PersonBlock';
import { withCityNames } from './withCityNames';

const loadFriends = async () => withCityNames(await getAllFriends(), ({ friend }) => friend);
type Friend = Awaited<ReturnType<typeof loadFriends>>[number];

export function FriendsListScreen() {
  useScreenTrack('friends', 'social');
  const t = useText();
  const friends = useItem([], loadFriends);
  useReloadOnReturn(friends);
  useReloadOnArrival(friends);
  const [query, setQuery] = useState('');
  const all = friends.item ?? [];
  const sought = query.trim().toLowerCase();
  const matches = ({ friend, cityName }: Friend) =>
    [friend.full_name, friend.handle, cityName, friend.home_city_id].some((words) =>
      (words ?? '').toLowerCase().includes(sought),
    );
  const drop = (gone: Friend) =>
    friends.change((rows) => rows.filter((row) => row.friendship_id !== gone.friendship_id));

  return (
    <Screen
      header={<AppHeader />}
      title={t('fr_title_friends')}
      right={<CountPill count={all.length} />}
      scroll={false}
    >
      <SearchField
        value={query}
        onChangeText={setQuery}
        placeholder={t('fr_search_ph')}
        style={{ marginTop: 10, marginHorizontal: 16 }}
      />
      <CardList
        rows={all.filter(matches)}
        keyOf={(row) => row.friendship_id}
        draw={(row) => <FriendCard item={row} onRemoved={() => drop(row)} />}
        refreshing={friends.refreshing}
        onRefresh={friends.refresh}
        otherwise={
          <LoadState
            status={friends.status === 'ready' ? 'empty' : friends.status}
            error={friends.error}
            onRetry={friends.reload}
            skeleton={<RowSkeleton />}
            failed={{ title: t('fr_load_failed') }}
            empty={{
              ...(sought
                ? { icon: 'search-outline', title: t('fr_no_match', { q: query.trim() }) }
                : { icon: 'people-outline', title: t('fr_no_friends') }),
              body: t('fr_no_friends_hint'),
            }}
          />
        }
      />
    </Screen>
  );
}

function FriendCard({ item: { friend, friendship_id, cityName }, onRemoved }: { item: Friend; onRemoved(): void }) {
  const navigation = useNavigation();
  const t = useText();
  const { lang } = useLanguage();
  const remove = useAction(
    async () => {
      orThrow(await removeFriend(friendship_id));
      onRemoved();
    },
    { failed: t('fr_remove_failed') },
  );

  async function unfriend() {
    const message = t('fr_unfriend_body', { name: friend.full_name || t('fr_user') });
    if (await ask({ title: t('fr_unfriend_q'), message, yes: t('fr_remove'), isDestructive: true })) await remove.run();
  }
  const openChat = () =>
    navigation.navigate('FriendChat', {
      userId: friend.id,
      friendshipId: friendship_id,
      friendName: friend.full_name ?? '',
    });
  const openProfile = () => navigation.navigate('PublicProfile', { userId: friend.id });

  return (
    <Card border={COLOR.lineStrong}>
      <PersonBlock user={friend} cityName={cityName} mark={friend.is_online ? 'online' : null}>
        <Text size="micro" weight={700} tone={friend.is_online ? 'successDark' : 'muted'}>
          {friend.is_online ? t('fr_online') : timeAgo(friend.last_seen_at, lang)}
        </Text>
      </PersonBlock>
      <Row wrap gap={8}>
        <Button {...ACTION} icon="chatbubble-outline" label={t('fr_chat')} onPress={openChat} />
        <Button
          {...ACTION}
          color={COLOR.body}
          icon="person-outline"
          label={t('fr_view_profile')}
          onPress={openProfile}
        />
        <Button
          {...ACTION}
          color={COLOR.dangerDark}
          icon="person-remove-outline"
          label={t('fr_unfriend')}
          busy={remove.busy}
          onPress={unfriend}
        />
      </Row>
    </Card>
  );
}

const ACTION = { look: 'tinted', padX: 10, iconSize: 16, style: { flexGrow: 1 } } as const;
