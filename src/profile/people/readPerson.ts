import { getFriendshipStatus } from '@/lib/api/chat/friendships';
import { type CityRecord, fetchCityById } from '@/lib/api/city';
import { getPublicProfile, recordProfileView } from '@/lib/api/profile';

export type Person = Awaited<ReturnType<typeof readPerson>>;

export const cityName = (city: CityRecord | null | undefined, lang: string) =>
  (lang === 'hi' && city?.name_hi) || city?.name;

/** Somebody's profile, what the viewer is to them, and their cities. Only the profile's own read can fail. */
export async function readPerson(userId: string, context?: string) {
  const [profile, status] = await Promise.all([
    getPublicProfile(userId),
    getFriendshipStatus(userId).catch(() => null),
  ]);
  if (profile.ok) void recordProfileView(userId, context);
  const [home, work] = await Promise.all(
    [profile.home_city_id, profile.work_city_id].map((id) => fetchCityById(id).catch(() => null)),
  );
  return { profile, friendship: status?.friendship, home, work };
}
