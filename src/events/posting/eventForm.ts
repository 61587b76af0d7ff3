import type { Missing } from '@/design/forms/Asked';
import type { PinnedLocation } from '@/design/maps/useLocationPin';
import type { PickedVideo } from '@/design/media/VideoPicker';
import { at, atf, type TextKey } from '@/design/texts/events';
import { rightNow } from '@/lib/clock';
import { isBrokenMobile } from '@/lib/values/validators';
import { emptySchedule, isTooFarAhead, MAX_DATES, type ScheduleValue } from '../schedule/scheduleValue';

export const MAX_PHOTOS = 8;
export const MAX_VIDEO_MB = 25;
export const MAX_VIDEO_SECONDS = 60;
export const SHORTEST_TITLE = 5;

export const STEP = { category: 0, details: 1, media: 2, contacts: 3, preview: 4 };

const TEXT_FIELDS = [
  ...(['title', 'description', 'venueName', 'address', 'googleMapsUrl'] as const),
  ...(['phone', 'phone2', 'email', 'website', 'whatsapp', 'instagram', 'facebook', 'telegram', 'youtube'] as const),
  ...(['entryFeeText', 'ticketUrl', 'registrationUrl', 'paymentLink', 'upiId', 'parkingInfo', 'dressCode'] as const),
];
export type TextField = (typeof TEXT_FIELDS)[number];

export type Neighborhood = { id: string; name: string };

export type PostEventForm = Record<TextField, string> & {
  step: number;
  categoryId: string | null;
  tags: string[];
  schedule: ScheduleValue;
  pin: PinnedLocation | null;
  neighborhood: Neighborhood | null;
  /** Their addresses on this phone, the cover first. */
  photos: string[];
  video: PickedVideo | null;
  targetAgeBuckets: string[];
  targetOccupations: string[];
};

export type EventFormState = { form: PostEventForm; change(fields: Partial<PostEventForm>): void };

export const emptyForm = (neighborhood: Neighborhood | null): PostEventForm => ({
  ...(Object.fromEntries(TEXT_FIELDS.map((field) => [field, ''])) as Record<TextField, string>),
  step: STEP.category,
  categoryId: null,
  tags: [],
  schedule: emptySchedule(),
  pin: null,
  neighborhood,
  photos: [],
  video: null,
  targetAgeBuckets: [],
  targetOccupations: [],
});

/** What counts as work that somebody would miss. */
export const isDirty = ({ title, description, photos }: PostEventForm) =>
  title.trim() !== '' || description.trim() !== '' || photos.length > 0;

function detailsProblem(form: PostEventForm, hasNoAreas: boolean): [TextKey, field: string] | undefined {
  const { title, schedule, neighborhood } = form;
  const { occurrences } = schedule;
  if (title.trim().length < SHORTEST_TITLE) return ['pe_blk_title', 'title'];
  if (occurrences.length === 0) return ['pe_blk_date', 'schedule'];
  if (occurrences.some(({ startsAt }) => +startsAt <= rightNow())) return ['pe_blk_future', 'schedule'];
  if (occurrences.some(isTooFarAhead)) return ['pe_blk_horizon', 'schedule'];
  if (occurrences.length > MAX_DATES) return ['pe_blk_too_many', 'schedule'];
  if (!hasNoAreas) return neighborhood ? undefined : ['pe_blk_hood', 'neighborhood'];
  return form.venueName.trim() || form.address.trim() ? undefined : ['pe_blk_where', 'address'];
}

/** Why the present step isn't done, if it isn't. Where a city lists no neighbourhoods, the address says where it is. */
export function missingIn(
  form: PostEventForm,
  minPhotos: number,
  lang: string,
  hasNoAreas = false,
): Missing | undefined {
  if (form.step === STEP.category && !form.categoryId) return { text: at('pe_blk_category', lang), field: 'category' };
  if (form.step === STEP.media && form.photos.length < minPhotos)
    return { text: atf('pe_blk_photos', lang, { n: minPhotos }), field: 'photos' };
  const broken = (['phone', 'phone2', 'whatsapp'] as const).find((field) => isBrokenMobile(form[field]));
  if (form.step === STEP.contacts && broken) return { text: at('phone_broken', lang), field: broken };
  const problem = form.step === STEP.details ? detailsProblem(form, hasNoAreas) : undefined;
  return problem && { text: at(problem[0], lang), field: problem[1] };
}
