import { getFriendshipStatus } from '@/lib/api/chat/friendships';
import { fetchCityById } from '@/lib/api/city';
import { getPublicProfile, recordProfileView } from '@/lib/api/profile';
import { unlessRefused } from '@/lib/api/result';

export type Person = Extract<Awaited<ReturnType<typeof readPerson>>, { ok: true }>;

/**
 * Somebody's profile, what the viewer is to them, and their cities; not `ok` for who can't be shown. Only the profile's
 * own read can fail.
 */
export async function readPerson(userId: string, context?: string) {
  const [profile, status] = await Promise.all([
    getPublicProfile(userId),
    unlessRefused(getFriendshipStatus(userId), null),
  ]);
  if (!profile.ok) return profile;
  void recordProfileView(userId, context);
  const [home, work] = await Promise.all(
    [profile.home_city_id, profile.work_city_id].map((id) => fetchCityById(id).catch(() => null)),
  );
  return { ok: true, profile, friendship: status?.friendship, home, work } as const;
}
