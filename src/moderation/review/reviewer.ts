/*
 * Works out from a profile and an item's place how much a vote weighs, with zero power where there
 * is no profile.
 */
import type { MyProfile } from '@/lib/api/myProfile';
import { computeEventVP } from '@/lib/items/voteWeights';

type Person = Pick<
  MyProfile,
  'verification_level' | 'reputation' | 'trust_rank' | 'is_admin' | 'home_city_id' | 'home_neighborhood_id'
>;

export type Reviewer = ReturnType<typeof reviewerOf>;

/** What somebody's vote on one item weighs, and why. The backend's `review_cast` counts in the same way. */
export function reviewerOf(profile: Person | null | undefined, cityId?: string, neighborhoodId?: string | null) {
  if (!profile) return { level: 0, isVisitor: false, isLocal: false, power: 0 };
  const level = profile.verification_level;
  // An admin is at home in every city.
  const isVisitor = !profile.is_admin && profile.home_city_id !== cityId;
  const isLocal = !isVisitor && Boolean(neighborhoodId) && neighborhoodId === profile.home_neighborhood_id;
  const power = computeEventVP({
    reputation: profile.reputation,
    vedavOvod: profile.trust_rank,
    verificationLevel: level,
    isLocalNeighborhood: isLocal,
  });
  // A visitor's power is halved and kept to one decimal: 3.3 becomes 33, half of it rounds to 17,
  // and 1.7 comes out.
  return { level, isVisitor, isLocal, power: isVisitor ? Math.round(Math.round(power * 10) / 2) / 10 : power };
}
