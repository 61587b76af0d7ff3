import type { CORRECTION_TYPES } from '@/constants/discover/discoverCatalog';
import { digitsOnly } from '@/design/basics/inputPresets';
import type { TextKey } from '@/design/texts/discover';
import type { DiscoverPlace, OperatingHours } from '@/lib/api/discover/placeRecords';
import type { Json } from '@/lib/database';
import { isBrokenMobile } from '@/lib/values/validators';

export type CorrectionType = keyof typeof CORRECTION_TYPES;
export type Correction = {
  placeName: string;
  address: string;
  shortDescription: string;
  /** Empty until they are set anew. */
  hours: OperatingHours | null;
  additionalDetails: string;
  phone: string;
  phone2: string;
  phone3: string;
  whatsapp: string;
  website: string;
  explanation: string;
};
type Place = Pick<
  DiscoverPlace,
  'placeName' | 'address' | 'shortDescription' | 'contactPhones' | 'whatsapp' | 'website'
>;

const LEAST_EXPLANATION = 10;

/** The form as it opens: what the place says now, as far as the reader may see it. */
export const correctionOf = ({
  placeName,
  address,
  shortDescription,
  contactPhones,
  whatsapp,
  website,
}: Place): Correction => ({
  placeName: placeName ?? '',
  address: address ?? '',
  shortDescription: shortDescription ?? '',
  hours: null,
  additionalDetails: '',
  phone: contactPhones[0] ?? '',
  phone2: contactPhones[1] ?? '',
  phone3: contactPhones[2] ?? '',
  whatsapp: whatsapp ?? '',
  website: website ?? '',
  explanation: '',
});

/** Its fields for numbers: one for each that the place lists, and one where it lists none. */
export const phoneFields = ({ contactPhones }: Pick<Place, 'contactPhones'>) =>
  (['phone', 'phone2', 'phone3'] as const).slice(0, Math.max(contactPhones.length, 1));

const COLUMNS = { placeName: 'place_name', address: 'address', shortDescription: 'short_description' } as const;

/** What has been written differently from what the place says. */
function changedTexts(form: Correction, place: Place) {
  const now = correctionOf(place);
  const changed = (Object.keys(COLUMNS) as (keyof typeof COLUMNS)[]).filter((name) => form[name] !== now[name]);
  return Object.fromEntries(changed.map((name) => [COLUMNS[name], form[name]]));
}

const sameNumber = (one: string, other: string) => digitsOnly(one).slice(-10) === digitsOnly(other).slice(-10);

/** Who corrects the number that WhatsApp has too means both. */
function newWhatsapp(form: Correction, place: Place): string {
  const now = correctionOf(place);
  const shared = now.whatsapp && phoneFields(place).find((name) => sameNumber(now[name], now.whatsapp));
  const isMeant = shared && form.whatsapp === now.whatsapp && !sameNumber(form[shared], now[shared]);
  return isMeant ? form[shared] : form.whatsapp;
}

/** The fields that a correction of this type asks to change. */
export function updatedFields(type: CorrectionType, form: Correction, place: Place): Record<string, Json> {
  const hours: Record<string, Json> = form.hours ? { operating_hours: form.hours as Json } : {};
  if (type === 'photo_add') return {};
  if (type !== 'detail_add') return { ...changedTexts(form, place), ...hours };
  const now = correctionOf(place);
  const details = form.additionalDetails.trim();
  const phones = phoneFields(place).map((name) => form[name].trim());
  const whatsapp = newWhatsapp(form, place).trim();
  const website = form.website.trim();
  return {
    ...(details && { additional_details: details }),
    // What is emptied is sent too: it goes.
    ...((phones[0] || now.phone) && { contact_phones: phones }),
    ...(whatsapp !== now.whatsapp && { whatsapp }),
    ...((website || now.website) && { website }),
    ...hours,
  };
}

export const isExplained = ({ explanation }: Correction) => explanation.trim().length >= LEAST_EXPLANATION;

export const hasBrokenNumber = (type: CorrectionType | undefined, form: Correction): boolean =>
  type === 'detail_add' && [form.phone, form.phone2, form.phone3, form.whatsapp].some(isBrokenMobile);

export function isReady(type: CorrectionType | undefined, form: Correction, photos: string[], place: Place): boolean {
  if (!type || !isExplained(form) || hasBrokenNumber(type, form)) return false;
  if (type === 'photo_add') return photos.length > 0;
  return Object.keys(updatedFields(type, form, place)).length > 0;
}

export function isDirty(form: Correction, photos: string[], place: Place): boolean {
  const now = correctionOf(place);
  return photos.length > 0 || (Object.keys(now) as (keyof Correction)[]).some((name) => form[name] !== now[name]);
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
