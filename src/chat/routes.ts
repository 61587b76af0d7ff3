import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const chatRoutes = {
  ChatInbox: entry('ChatInboxScreen'),
  ChatInboxScreen: entry('ChatInboxScreen'),
  FriendChat: entry('FriendChatScreen'),
  FriendsList: entry('FriendsListScreen'),
  FriendRequests: entry('FriendRequestsScreen'),
  BlockedUsers: entry('BlockedUsersScreen'),
} satisfies AreaRoutes;
