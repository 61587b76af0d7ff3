import type { CityEvent } from '@/lib/api/events/eventRecords';
import type { MyProfile } from '@/lib/api/myProfile';
import { rightNow } from '@/lib/clock';
import { DAY_MS } from '@/lib/events/days';
import { getScheduleState, occurrenceEnd } from '@/lib/events/occurrences';
import { getUserCityType } from '@/lib/items/voteWeights';
import { toDate } from '@/lib/values/dates';

/** After its last date, a class or what was called off can be given new ones. */
const GOES_ON_FOR_MS = 30 * DAY_MS;

export type EventRights = ReturnType<typeof rightsOf>;

/** What this reader may do on an event's page. */
export function rightsOf(event: CityEvent, userId: string | undefined, profile: MyProfile | null) {
  const isPoster = userId !== undefined && event.pioneerId === userId;
  const isUnderReview = event.status === 'pending' || event.status === 'in_review';
  const isLive = event.status === 'live';
  const { last, isOver } = getScheduleState(event);
  // Also what ran out of votes: our team decides on it.
  const isWaiting = isUnderReview || (event.status === 'expired_review' && !isOver);
  const ended = toDate(event.calledOffAt) ?? (last && occurrenceEnd(last));
  const canGoOn = event.status === 'past' || (event.status === 'expired_review' && event.calledOffAt !== null);
  const isLongOver = ended !== null && +ended < rightNow() - GOES_ON_FOR_MS;
  // A moderator of another city sees all of it, but changes nothing.
  const isItsStaff = ['admin', 'moderator'].includes(getUserCityType(profile, event.cityId));
  const mayJudge = !isPoster && !event.isAdminPost;
  return {
    canEditDates: isWaiting || isLive ? isPoster || isItsStaff : isPoster && canGoOn && !isLongOver,
    // Who has only told the city of an event can't know whether it takes place, but can take it back until it is live.
    canCallOff: !isOver && (isLive ? isItsStaff || (isPoster && event.posterType !== 'scout') : isWaiting && isPoster),
    mayVote: isUnderReview && mayJudge && !profile?.is_admin && (profile?.verification_level ?? 0) >= 1,
    // One's own from the start: nobody sees a slip sooner.
    mayCorrect: isLive || (isPoster && isWaiting),
    isPoster,
    mayReport: mayJudge,
  };
}
