/*
 * Holds the rules of the broadcast form as functions without state: what stops an aim, what is
 * sent for it, what is counted and how the question is worded. `problemOf` has to come before
 * `targetOf` and `confirmationOf`, which don't check for a missing place themselves.
 */
import type { Broadcast, BroadcastTarget, TargetMode } from '@/lib/api/admin/broadcasts';
import { resolveDeepLink } from '@/lib/notifications/routing';

type Place = { id: string; name: string } | null;

/**
 * Ages are kept as typed. Empty text is no limit, while '0' is one.
 */
export type Aim = { mode: TargetMode; city: Place; neighborhood: Place; minAge: string; maxAge: string };
export const EVERYBODY: Aim = { mode: 'all', city: null, neighborhood: null, minAge: '', maxAge: '' };

/** What keeps a broadcast from being sent, as an alert's title and message. */
export function problemOf({ mode, city, neighborhood, minAge, maxAge }: Aim): [string, string] | null {
  if (mode === 'city' && !city) return ['Pick a city', 'Choose the target city.'];
  if (mode === 'neighborhood' && !neighborhood) return ['Pick a neighborhood', 'Choose the target neighborhood.'];
  // Joining the ages tests both at once: '18' and '3o' give '183o', which fails, and two empty
  // ones pass.
  if (mode === 'segment' && !/^\d*$/.test(minAge + maxAge)) return ['Invalid age', 'An age must be a whole number.'];
  return null;
}

/** A place that the mode doesn't use stays in the form, but isn't sent. */
export function targetOf({ mode, city, neighborhood, minAge, maxAge }: Aim): BroadcastTarget {
  if (mode === 'all') return { mode };
  if (mode === 'city') return { mode, cityId: city?.id };
  if (mode === 'neighborhood') return { mode, neighborhoodId: neighborhood?.id };
  // Tests the text, not the number, so '0' still gives `min_age: 0`, while '' adds no field.
  const filter = {
    ...(city && { city_id: city.id }),
    ...(neighborhood && { neighborhood_id: neighborhood.id }),
    ...(minAge && { min_age: Number(minAge) }),
    ...(maxAge && { max_age: Number(maxAge) }),
  };
  return { mode, cityId: city?.id, neighborhoodId: neighborhood?.id, filter };
}

/** Until its place is chosen, a target is counted as everybody. One with an unreadable age has no count. */
export function targetToEstimate(aim: Aim): BroadcastTarget | null {
  if (!problemOf(aim)) return targetOf(aim);
  // The only problem a segment can have is its age, so the other modes get here just for want of a
  // place.
  return aim.mode === 'segment' ? null : { mode: 'all' };
}

/** A segment without any condition is everybody. */
function segmentInWords({ city, neighborhood, minAge, maxAge }: Aim) {
  const ages =
    minAge && maxAge
      ? `ages ${minAge} to ${maxAge}`
      : minAge
        ? `age ${minAge} or older`
        : maxAge && `age ${maxAge} or younger`;
  return [city?.name, neighborhood?.name, ages].filter(Boolean).join(', ') || 'ALL users';
}

export function confirmationOf(aim: Aim, { title, category, priority, deepLink }: Broadcast, estimate: number | null) {
  // All four phrases are built before one is picked, so `?.` is needed even when the mode uses no
  // city.
  const audience = {
    all: 'ALL users',
    city: `users in ${aim.city?.name}`,
    neighborhood: `users in ${aim.neighborhood?.name}`,
    segment: `segment: ${segmentInWords(aim)}`,
  }[aim.mode];
  const reach = estimate === null ? '' : ` (~${estimate} eligible)`;
  const path = deepLink?.trim();
  // Has an effect only when there is a path, as the next line drops it for a blank link.
  const opens = resolveDeepLink({ path }) ? '' : ' (opens no screen: a tap leads to Home)';
  const link = path ? `\nDeep link: ${path}${opens}` : '';
  return `Send "${title.trim()}" to ${audience}${reach}\n\nCategory: ${category}\nPriority: ${priority}${link}\n\nThis cannot be undone.`;
}
