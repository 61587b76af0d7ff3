import '@/design/texts/chat/refusals';
import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { batchProfiles, getUid, type PublicProfile } from '../profile';
import { dataOf, resultOf } from '../result';

export type FriendshipStatus = 'pending' | 'accepted' | 'declined' | 'blocked';
export type FriendshipRow = Tables<'friendships'> & { status: FriendshipStatus };
export type FriendshipAction = 'accept' | 'decline' | 'block';

export const sendFriendRequest = (addresseeId: string) =>
  resultOf(rpc('friendship_send_request', { p_addressee_id: addresseeId }));

export async function respondToFriendRequest(friendshipId: string, action: FriendshipAction) {
  if (!['accept', 'decline', 'block'].includes(action))
    throw new Error('Invalid action. Must be accept, decline, or block.');
  return resultOf(rpc('friendship_respond', { p_friendship_id: friendshipId, p_action: action }));
}

export async function cancelFriendRequest(friendshipId: string) {
  await getUid();
  return resultOf(rpc('friendship_cancel', { p_friendship_id: friendshipId }));
}

export const removeFriend = (friendshipId: string) =>
  resultOf(rpc('friendship_remove', { p_friendship_id: friendshipId }));

export async function unblockUser(friendshipId: string) {
  await getUid();
  return resultOf(rpc('friendship_unblock', { p_friendship_id: friendshipId }));
}

export const getFriendshipStatus = (otherUserId: string) =>
  dataOf(rpc('friendship_get_status', { p_other_user_id: otherUserId }));

/** Somebody whose profile did not load is known by the id alone. */
export type Person = Partial<PublicProfile> & { id: string };

const friendshipsThatAre = (status: FriendshipStatus) =>
  supabase
    .from('friendships')
    .select('id, requester_id, addressee_id, status, created_at, accepted_at')
    .eq('status', status);
const NEWEST_FIRST = { ascending: false };

async function withOthers<Row extends Pick<FriendshipRow, 'requester_id' | 'addressee_id'>>(
  me: string,
  friendships: Row[],
) {
  const rows = friendships.map((row) => ({ row, id: row.requester_id === me ? row.addressee_id : row.requester_id }));
  const profiles = await batchProfiles(rows.map(({ id }) => id));
  return rows.map(({ row, id }) => ({ row, other: { ...profiles.get(id), id } }));
}

const cardOf = (person: Person) => ({
  id: person.id,
  full_name: person.full_name || null,
  handle: person.handle || null,
  avatar_url: person.avatar_url || null,
  home_city_id: person.home_city_id || null,
  verification_level: person.verification_level ?? 0,
});

const summaryOf = (person: Person) => ({
  ...cardOf(person),
  bio: person.bio || null,
  last_seen_at: person.last_seen_at || null,
  trust_rank: person.trust_rank ?? 0,
  reputation: person.reputation ?? 0,
  is_online: person.is_online || null,
});

export type FriendSummary = ReturnType<typeof summaryOf>;
export type FriendEntry = { friendship_id: string; accepted_at: string | null; friend: FriendSummary };

export async function getMyFriends({ limit = 50, offset = 0 } = {}): Promise<FriendEntry[]> {
  const me = await getUid();
  const query = friendshipsThatAre('accepted')
    .or(`requester_id.eq.${me},addressee_id.eq.${me}`)
    .order('accepted_at', NEWEST_FIRST)
    .order('id')
    .range(offset, offset + limit - 1);
  return (await withOthers(me, await dataOf(query))).map(({ row, other }) => ({
    friendship_id: row.id,
    accepted_at: row.accepted_at,
    friend: summaryOf(other),
  }));
}

/** The backend answers no more rows at once. */
const MOST_ROWS = 1000;

/** Everybody, for those who look for one of them by name. */
export async function getAllFriends(): Promise<FriendEntry[]> {
  const friends: FriendEntry[] = [];
  let page: FriendEntry[];
  do {
    page = await getMyFriends({ limit: MOST_ROWS, offset: friends.length });
    friends.push(...page);
  } while (page.length === MOST_ROWS);
  return friends;
}

export type FriendRequestEntry = Pick<Tables<'friendships'>, 'id' | 'status' | 'created_at'>;

async function requestsWhereIAm(side: 'requester_id' | 'addressee_id') {
  const me = await getUid();
  const pending = await dataOf(friendshipsThatAre('pending').eq(side, me).order('created_at', NEWEST_FIRST));
  return (await withOthers(me, pending)).map(({ row: { id, status, created_at }, other }) => ({
    request: { id, status, created_at },
    other,
  }));
}

export const getPendingRequests = async (): Promise<(FriendRequestEntry & { requester: Person })[]> =>
  (await requestsWhereIAm('addressee_id')).map(({ request, other }) => ({ ...request, requester: other }));

export const getSentRequests = async (): Promise<(FriendRequestEntry & { addressee: Person })[]> =>
  (await requestsWhereIAm('requester_id')).map(({ request, other }) => ({ ...request, addressee: other }));

export type BlockedEntry = { blocked_at: string | null; user: ReturnType<typeof cardOf> };

/** Whom one has blocked, in a chat or as a friend. `blockUser(id, false)` lifts either. */
export const getBlockedUsers = (): Promise<BlockedEntry[]> => dataOf(rpc('chat_blocked_people'));
