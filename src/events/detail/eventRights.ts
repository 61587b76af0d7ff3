import type { TextKey } from '@/design/texts/events';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import type { MyProfile } from '@/lib/api/myProfile';
import { rightNow } from '@/lib/clock';
import { DAY_MS } from '@/lib/events/days';
import { getScheduleState, occurrenceEnd } from '@/lib/events/occurrences';
import { getUserCityType } from '@/lib/items/voteWeights';

/** After its last date, a class or what was called off can be given new ones. */
const GOES_ON_FOR_MS = 30 * DAY_MS;

/** What this reader may do on an event's page. */
export function rightsOf(event: CityEvent, userId: string | undefined, profile: MyProfile | null) {
  const isPoster = userId !== undefined && event.pioneerId === userId;
  const isUnderReview = event.status === 'pending' || event.status === 'in_review';
  const isLive = event.status === 'live';
  const { last } = getScheduleState(event);
  const isLongOver = last !== null && +occurrenceEnd(last) < rightNow() - GOES_ON_FOR_MS;
  // A moderator of another city sees all of it, but changes nothing.
  const isItsStaff = ['admin', 'moderator'].includes(getUserCityType(profile, event.cityId));
  const mayJudge = !isPoster && !event.isAdminPost;
  return {
    canEditDates: isUnderReview || isLive ? isPoster || isItsStaff : isPoster && event.status === 'past' && !isLongOver,
    mayVote: isUnderReview && mayJudge && !profile?.is_admin && (profile?.verification_level ?? 0) >= 1,
    mayCorrect: isLive,
    isPoster,
    mayReport: mayJudge,
  };
}

/** Whether there is anything to reach the organiser by, or to get in. */
export const hasContacts = ({ has }: CityEvent) => has.contact || has.social || has.links || has.extras;

/** What an unlock opens. The backend says what there is, also while it keeps it back. */
export function lockedItems({ has }: CityEvent): TextKey[] {
  const items: [boolean, TextKey][] = [
    [has.location, 'ed_lock_address'],
    [has.contact, 'ed_lock_contact'],
    [has.links, 'ed_lock_links'],
    [has.social, 'ed_lock_social'],
    [has.extras, 'ed_lock_extras'],
    [has.longDescription, 'ed_lock_full_desc'],
    [true, 'ed_lock_comments'],
  ];
  return items.filter(([exists]) => exists).map(([, key]) => key);
}
