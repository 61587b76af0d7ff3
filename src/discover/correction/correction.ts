import type { CORRECTION_TYPES } from '@/constants/discover/discoverCatalog';
import { sameNumber } from '@/design/detail/phone';
import type { TextKey } from '@/design/texts/discover';
import type { DiscoverPlace, OperatingHours } from '@/lib/api/discover/placeRecords';
import type { Json } from '@/lib/database';
import { isBrokenMobile } from '@/lib/values/validators';
import { type Day, weekOf } from '../fields/openingWeek';

export type CorrectionType = keyof typeof CORRECTION_TYPES;
export type Correction = {
  placeName: string;
  address: string;
  shortDescription: string;
  longDescription: string;
  /** Empty until they are set anew. */
  hours: OperatingHours | null;
  /** To the category's questions, as far as they are given anew. */
  answers: Record<string, Json> | null;
  additionalDetails: string;
  phone: string;
  phone2: string;
  phone3: string;
  whatsapp: string;
  email: string;
  website: string;
  ownerName: string;
  instagram: string;
  facebook: string;
  youtube: string;
  twitter: string;
  tags: string[];
  explanation: string;
};
type Place = Pick<
  DiscoverPlace,
  | 'placeName'
  | 'address'
  | 'shortDescription'
  | 'longDescription'
  | 'contactPhones'
  | 'whatsapp'
  | 'email'
  | 'website'
  | 'ownerName'
  | 'socials'
  | 'tags'
  | 'categoryData'
  | 'operatingHours'
>;

const LEAST_EXPLANATION = 10;

/** The form as it opens: what the place says now, as far as the reader may see it. */
export const correctionOf = ({
  placeName,
  address,
  shortDescription,
  longDescription,
  contactPhones,
  whatsapp,
  email,
  website,
  ownerName,
  socials,
  tags,
}: Place): Correction => ({
  placeName: placeName ?? '',
  address: address ?? '',
  shortDescription: shortDescription ?? '',
  longDescription: longDescription ?? '',
  hours: null,
  answers: null,
  additionalDetails: '',
  phone: contactPhones[0] ?? '',
  phone2: contactPhones[1] ?? '',
  phone3: contactPhones[2] ?? '',
  whatsapp: whatsapp ?? '',
  email: email ?? '',
  website: website ?? '',
  ownerName: ownerName ?? '',
  instagram: socials.instagram ?? '',
  facebook: socials.facebook ?? '',
  youtube: socials.youtube ?? '',
  twitter: socials.twitter ?? '',
  tags,
  explanation: '',
});

const PHONES = ['phone', 'phone2', 'phone3'] as const;
type PhoneField = (typeof PHONES)[number];

/** Its fields for numbers: one for each that the reader sees, and one to add another, as far as a place can list it. */
export const phoneFields = ({ contactPhones }: Pick<Place, 'contactPhones'>) =>
  PHONES.slice(0, contactPhones.length + 1);

/** The form with a phone number typed. WhatsApp goes along if it has the same one, until somebody writes it differently. */
export function withPhone(form: Correction, name: PhoneField, typed: string, place: Place): Correction {
  const now = correctionOf(place);
  const alongWith = (phone: string) => (phone === now[name] ? now.whatsapp : phone);
  const isShared =
    now.whatsapp !== '' && sameNumber(now[name], now.whatsapp) && form.whatsapp === alongWith(form[name]);
  return { ...form, [name]: typed, ...(isShared && { whatsapp: alongWith(typed) }) };
}

const COLUMNS = {
  placeName: 'place_name',
  address: 'address',
  shortDescription: 'short_description',
  longDescription: 'long_description',
  additionalDetails: 'additional_details',
  whatsapp: 'whatsapp',
  email: 'email',
  website: 'website',
  ownerName: 'owner_name',
  instagram: 'social_instagram',
  facebook: 'social_facebook',
  youtube: 'social_youtube',
  twitter: 'social_twitter',
} as const;
const PAGES = ['instagram', 'facebook', 'youtube', 'twitter'] as const;
const CONTACTS = ['whatsapp', 'email', 'website', 'ownerName', ...PAGES] as const;
const ABOUT = ['placeName', 'address', 'shortDescription', 'longDescription'] as const;
const TEXTS = {
  info_update: [...ABOUT, ...CONTACTS],
  error_fix: [...ABOUT, ...CONTACTS],
  detail_add: ['additionalDetails', ...CONTACTS],
} as const;

/** The place with the hours that its owner has sent already: the next correction goes on from these. */
export const withHoursOf = <P extends Pick<Place, 'operatingHours'>>(place: P, waiting: Record<string, Json>[]): P => ({
  ...place,
  operatingHours: Object.assign({}, place.operatingHours, ...waiting.map((fields) => fields.operating_hours)),
});

/** The days that were given other hours. Open around the clock, a place has none. */
const changedHours = (now: OperatingHours, given: OperatingHours) =>
  Object.fromEntries(
    Object.entries(given).filter(([day, hours]) =>
      day === 'is24_7'
        ? hours !== Boolean(now.is24_7)
        : !given.is24_7 && (!now[day] || JSON.stringify(hours) !== JSON.stringify(weekOf(now)[day as Day])),
    ),
  );

/** An answer as it is compared: a box that nobody has ticked says as little as an empty field. */
const said = (answer: unknown) => (answer ? String(answer) : '');

/** What a correction of this type asks to change. What was left alone isn't sent: somebody else may correct it meanwhile. */
export function updatedFields(type: CorrectionType, form: Correction, place: Place): Record<string, Json> {
  if (type === 'photo_add') return {};
  const now = correctionOf(place);
  const isChanged = (name: PhoneField | keyof typeof COLUMNS) => form[name].trim() !== now[name].trim();
  const phones = phoneFields(place);
  const answers: Record<string, unknown> = place.categoryData;
  const hours = changedHours(place.operatingHours, form.hours ?? {});
  return {
    ...Object.fromEntries(
      Object.entries(form.answers ?? {}).filter(([key, value]) => said(value) !== said(answers[key])),
    ),
    ...Object.fromEntries(TEXTS[type].filter(isChanged).map((name) => [COLUMNS[name], form[name].trim()])),
    // By their place in the list. An empty one is taken off.
    ...(phones.some(isChanged) && {
      contact_phones: phones.map((name) => (isChanged(name) ? form[name].trim() : null)),
    }),
    ...(said(form.tags) !== said(place.tags) && { tags: form.tags }),
    ...(Object.keys(hours).length > 0 && { operating_hours: hours as Json }),
  };
}

export const isExplained = ({ explanation }: Correction) => explanation.trim().length >= LEAST_EXPLANATION;

/** Whether somebody has typed a number that isn't whole. */
export function hasBrokenNumber(type: CorrectionType | undefined, form: Correction, place: Place): boolean {
  const { contact_phones, whatsapp } = type ? updatedFields(type, form, place) : {};
  return [contact_phones, whatsapp].flat().some(isBrokenMobile);
}

export function isReady(type: CorrectionType | undefined, form: Correction, photos: string[], place: Place): boolean {
  if (!type || !isExplained(form) || hasBrokenNumber(type, form, place)) return false;
  if (type === 'photo_add') return photos.length > 0;
  return Object.keys(updatedFields(type, form, place)).length > 0;
}

export function isDirty(form: Correction, photos: string[], place: Place): boolean {
  const now = correctionOf(place);
  return (
    photos.length > 0 || (Object.keys(now) as (keyof Correction)[]).some((name) => said(form[name]) !== said(now[name]))
  );
}

const REFUSALS: Record<string, TextKey> = {
  already_pending: 'sc_err_already_pending',
  too_many_pending: 'sc_err_too_many',
  note_too_short: 'sc_incomplete',
  nothing_to_change: 'sc_err_nothing',
  place_not_live: 'sc_err_not_live',
  place_not_found: 'sc_err_not_live',
};
export const refusalText = (error: string | undefined): TextKey | undefined => REFUSALS[error ?? ''];
