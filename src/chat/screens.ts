export { BlockedUsersScreen } from './friends/BlockedUsersScreen';
export { FriendRequestsScreen } from './friends/FriendRequestsScreen';
export { FriendsListScreen } from './friends/FriendsListScreen';
export { ChatInboxScreen } from './inbox/ChatInboxScreen';
export { FriendChatScreen } from './thread/FriendChatScreen';
