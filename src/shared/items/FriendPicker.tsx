/*
 * Lists the user's friends as checkboxes, with a search field and a button for more. The friends
 * are loaded once as a whole, and both the search and the paging then work on that list in memory.
 * The ticks belong to the parent: a tap hands it the list that `toggled` makes, and the rows
 * change when it comes back as `chosen`.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Face } from '@/design/basics/Face';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { LoadState } from '@/design/basics/LoadState';
import { SearchField } from '@/design/basics/SearchField';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/common';
import { getAllFriends } from '@/lib/api/chat/friendships';
import { useItem } from '@/lib/loading/useItem';
import { toggled } from '@/lib/values/toggled';
import { useAuth } from '@/state/AuthProvider';

/** All at once would hold up each letter of a search. */
const STEP = 30;

/** `chosen` holds friendships, in the order in which they were ticked. */
type Props = { chosen: string[]; onChange(chosen: string[]): void };

export function FriendPicker({ chosen, onChange }: Props) {
  const t = useText();
  const { user } = useAuth();
  const [search, setSearch] = useState('');
  // How many of the found friends may show before the rest wait behind the button. A new search
  // doesn't set it back to 30.
  const [most, setMost] = useState(STEP);
  // With nobody signed in the list is empty, and no request is made.
  const friends = useItem(user?.id, async () => (user ? getAllFriends() : []));
  const all = friends.item ?? [];
  // " Ann " becomes "ann" and finds "Joanna". An empty search finds everybody, even a friend with
  // neither name nor handle, because those count as empty text.
  const words = search.trim().toLowerCase();
  // Ticked friends show beyond the limit, but only if the search finds them; the others stay in
  // `chosen` unseen. With 45 found and the one at index 40 ticked, 31 rows show and the button
  // stays. One press raises the limit to 60, all 45 show and the button goes.
  const found = all.filter(({ friend }) =>
    [friend.full_name, friend.handle].some((name) => (name ?? '').toLowerCase().includes(words)),
  );
  // Who was ticked in a search still shows after it.
  const shown = found.filter(({ friendship_id }, index) => index < most || chosen.includes(friendship_id));
  return (
    <LoadState status={friends.status} error={friends.error} onRetry={friends.reload}>
      {all.length > 0 && (
        <SearchField
          placeholder={t('x_share_sheet_search_friends')}
          autoCapitalize="none"
          value={search}
          onChangeText={setSearch}
        />
      )}
      {shown.map(({ friendship_id: id, friend }) => (
        <ListRow
          key={id}
          role="checkbox"
          selected={chosen.includes(id)}
          title={friend.full_name || friend.handle || t('x2_share_sheet_friend')}
          subtitle={friend.handle ? `@${friend.handle}` : undefined}
          left={<Face uri={friend.avatar_url} name={friend.full_name} size={40} />}
          right={
            <Icon name={chosen.includes(id) ? 'checkmark-circle' : 'ellipse-outline'} size={26} tone="brandDeep" />
          }
          onPress={() => onChange(toggled(chosen, id))}
        />
      ))}
      {found.length > shown.length && (
        <Button
          look="text"
          icon="chevron-down"
          label={t('x_share_sheet_more_friends')}
          onPress={() => setMost(most + STEP)}
        />
      )}
      {found.length === 0 && (
        <Text tone="muted" align="center" leading={1.45} style={{ padding: 18 }}>
          {t(all.length > 0 ? 'x2_share_sheet_no_friends_match' : 'x2_share_sheet_you_have_no_friends_yet')}
        </Text>
      )}
    </LoadState>
  );
}
