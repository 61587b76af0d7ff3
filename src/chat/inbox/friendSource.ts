import { at, tl } from '@/design/texts/chat';
import { getFriendConversations } from '@/lib/api/chat/friendChat';
import type { InboxSource } from './inboxThread';

export const friendSource: InboxSource<{ _friendUserId: string; _friendshipId: string }> = {
  load: async () =>
    (await getFriendConversations()).map((conversation) => ({
      _module: 'friend',
      _id: `friend_${conversation.id}`,
      _name: conversation.other_user.full_name?.trim() || tl('fcx_friend'),
      _avatar: conversation.other_user.avatar_url,
      _preview: conversation.last_message_preview?.trim() ?? '',
      _time: conversation.last_message_at ?? conversation.created_at,
      _unread: conversation.unread_count,
      _status: conversation.is_closed ? 'closed' : 'accepted',
      _raw: { ...conversation, _friendUserId: conversation.other_user.id, _friendshipId: conversation.friendship_id },
    })),
  statusLabel: (status, lang) => at(status === 'closed' ? 'fcx_closed' : 'ci_friends', lang),
  routeOf: ({ _raw, _name }) => ({
    name: 'FriendChat',
    params: {
      userId: _raw._friendUserId,
      friendshipId: _raw._friendshipId,
      conversationId: _raw.id,
      friendName: _name,
    },
  }),
  routeOfHit: (hit) => ({ name: 'FriendChat', params: { conversationId: hit.thread_id } }),
};
