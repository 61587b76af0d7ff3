/*
 * Converts offers between the API's shape and the form's, and holds the rules a form must meet. An
 * offer becomes a form through formOf and audienceOf, and goes back through recordOf and filterOf.
 * In the form, missing texts are empty strings and missing limits are neutral values, which the
 * way back turns into null or leaves out. The remaining functions describe a form in words: its
 * audience, its first problem and its text lengths.
 */
import type { HyperlocalOffer, OfferSegmentFilter } from '@/lib/api/admin/homeOffers';
import { rightDate } from '@/lib/clock';
import { plural } from '@/lib/values/numbers';
import { dotted } from '../../kit/formats';
import { countValues, tidyTargets } from './quizTargets';

/**
 * Called without a filter it gives the audience that matches everyone, which is what clearing the
 * filters uses. Ages stay text so that they can be half typed.
 */
export const audienceOf = (filter: OfferSegmentFilter = {}) => ({
  level: filter.verification_level_min ?? null,
  completeness: filter.profile_completeness_min ?? 0,
  ageMin: String(filter.age_min ?? ''),
  ageMax: String(filter.age_max ?? ''),
  modules: filter.modules_touched ?? [],
  balance: filter.min_nc_balance ?? 0,
  quiz: tidyTargets(filter.quiz),
});
export type Audience = ReturnType<typeof audienceOf>;

/** Without an offer: an empty form that ends a week from today. */
export function formOf(offer?: HyperlocalOffer, now = rightDate()) {
  // The Date constructor carries days over the month's end: from 28 January, day 35 becomes 4
  // February, at 23:59 local time.
  return {
    title: offer?.title ?? '',
    body: offer?.body ?? '',
    cityId: offer?.city_id ?? '',
    neighborhoodId: offer?.neighborhood_id ?? '',
    deepLink: offer?.deep_link ?? '',
    thumbnailUrl: offer?.thumbnail_url ?? '',
    validFrom: offer?.valid_from ? new Date(offer.valid_from) : null,
    validUntil: offer
      ? new Date(offer.valid_until)
      : new Date(now.getFullYear(), now.getMonth(), now.getDate() + 7, 23, 59),
    audience: audienceOf(offer?.segment_filter),
  };
}
export type OfferForm = ReturnType<typeof formOf>;
export type OfferFormProps = { form: OfferForm; change(part: Partial<OfferForm>): void };

export function filterOf({
  level,
  completeness,
  ageMin,
  ageMax,
  modules,
  balance,
  quiz,
}: Audience): OfferSegmentFilter {
  // An empty age parses to NaN, which fails the comparison with 0 below and is left out, just as a
  // 0 is.
  const [youngest, oldest] = [Number.parseInt(ageMin, 10), Number.parseInt(ageMax, 10)];
  // Spreading false adds no key, so unset limits don't appear at all. Level is compared with null
  // because 0 is a valid minimum.
  return {
    ...(level !== null && { verification_level_min: level }),
    ...(completeness > 0 && { profile_completeness_min: completeness }),
    ...(youngest > 0 && { age_min: youngest }),
    ...(oldest > 0 && { age_max: oldest }),
    ...(modules.length > 0 && { modules_touched: modules }),
    ...(balance > 0 && { min_nc_balance: balance }),
    ...(quiz.length > 0 && { quiz }),
  };
}

export function summaryOf(audience: Audience): string {
  const { level, completeness, modules, balance, quiz } = audience;
  // Uses the parsed ages, so the summary shows what will be sent. A minimum of 18 alone reads "age
  // 18–∞", a maximum of 60 alone "age 0–60".
  const { age_min, age_max } = filterOf(audience);
  const parts = dotted(
    level !== null && `L${level}+ verified`,
    completeness > 0 && `profile ≥${completeness}%`,
    Boolean(age_min ?? age_max) && `age ${age_min ?? 0}–${age_max ?? '∞'}`,
    modules.length > 0 && `used ${modules.join(' / ')}`,
    balance > 0 && `balance ≥${balance} NC`,
    quiz.length > 0 && plural(countValues(quiz), 'quiz target'),
  );
  return parts || 'Everyone in this area';
}

/** What keeps the form from being saved, as an alert's title and message. */
export function problemOf({ cityId, validFrom, validUntil, ...form }: OfferForm): [string, string] | null {
  // Measured after trimming, as recordOf trims too; spaces can't fill up a short title. The checks
  // run in order and the first failure is the one reported.
  const [title, body] = [form.title.trim().length, form.body.trim().length];
  if (!title) return ['Title required', 'Add a title (3–80 characters).'];
  if (title < 3) return ['Title too short', `Title needs at least 3 characters (currently ${title}).`];
  if (title > 80) return ['Title too long', `Title must be 80 characters or less (currently ${title}).`];
  if (!body) return ['Body required', 'Add some offer details (10–500 characters).'];
  if (body < 10)
    return [
      'Body too short',
      `Offer body needs at least 10 characters so users have enough context. Currently ${body}.`,
    ];
  if (body > 500) return ['Body too long', `Offer body must be 500 characters or less (currently ${body}).`];
  if (!cityId) return ['Pick a city', 'Offer must target a city.'];
  // Equal moments are refused as well. Without a start there is nothing to compare.
  if (validFrom && validUntil <= validFrom) return ['Invalid window', "'Valid until' must be after 'Valid from'."];
  return null;
}

/** The line below a field: a help while its length is fine, else an error. */
export function counterOf(text: string, least: number, most: number, tooShort: (missing: number) => string) {
  // Blank text counts as nothing missing, so an untouched field shows no error. "Hi" with a least
  // length of 3 is 1 short and does.
  const missing = text.trim() ? least - text.trim().length : 0;
  const line = dotted(`${text.length}/${most}`, missing > 0 && tooShort(missing));
  return missing > 0 || text.length >= most ? { error: line } : { help: line };
}

/**
 * Leaves out the city, which the create call adds itself. Blank optional fields become null, and
 * moments are sent as UTC strings.
 */
export const recordOf = (form: OfferForm) => ({
  title: form.title.trim(),
  body: form.body.trim(),
  neighborhoodId: form.neighborhoodId || null,
  deepLink: form.deepLink.trim() || null,
  thumbnailUrl: form.thumbnailUrl || null,
  segmentFilter: filterOf(form.audience),
  validFrom: form.validFrom?.toISOString() ?? null,
  validUntil: form.validUntil.toISOString(),
});
