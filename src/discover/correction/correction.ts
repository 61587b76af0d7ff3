import type { CORRECTION_TYPES } from '@/constants/discover/discoverCatalog';
import type { TextKey } from '@/design/texts/discover';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';

export type CorrectionType = keyof typeof CORRECTION_TYPES;
export type Correction = {
  placeName: string;
  address: string;
  shortDescription: string;
  hoursNote: string;
  additionalDetails: string;
  phone: string;
  website: string;
  explanation: string;
};
type Place = Pick<DiscoverPlace, 'placeName' | 'address' | 'shortDescription' | 'contactPhones' | 'website'>;

const LEAST_EXPLANATION = 10;

/** The form as it opens: what the place says now, as far as the reader may see it. */
export const correctionOf = ({ placeName, address, shortDescription, contactPhones, website }: Place): Correction => ({
  placeName: placeName ?? '',
  address: address ?? '',
  shortDescription: shortDescription ?? '',
  hoursNote: '',
  additionalDetails: '',
  phone: contactPhones[0] ?? '',
  website: website ?? '',
  explanation: '',
});

const COLUMNS = { placeName: 'place_name', address: 'address', shortDescription: 'short_description' } as const;

/** What has been written differently from what the place says. */
function changedTexts(form: Correction, place: Place) {
  const now = correctionOf(place);
  const changed = (Object.keys(COLUMNS) as (keyof typeof COLUMNS)[]).filter((name) => form[name] !== now[name]);
  return Object.fromEntries(changed.map((name) => [COLUMNS[name], form[name]]));
}

const filled = (fields: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(fields)
      .map(([name, text]) => [name, text.trim()] as const)
      .filter(([, text]) => text),
  );

/** The fields that a correction of this type asks to change. */
export function updatedFields(type: CorrectionType, form: Correction, place: Place): Record<string, string | string[]> {
  const hours = filled({ hours_note: form.hoursNote });
  if (type === 'photo_add') return {};
  if (type !== 'detail_add') return { ...changedTexts(form, place), ...hours };
  const { phone, ...details } = filled({
    additional_details: form.additionalDetails,
    phone: form.phone,
    website: form.website,
  });
  return { ...details, ...(phone && { contact_phones: [phone] }), ...hours };
}

export const isExplained = ({ explanation }: Correction) => explanation.trim().length >= LEAST_EXPLANATION;

export function isReady(type: CorrectionType | undefined, form: Correction, photos: string[], place: Place): boolean {
  if (!type || !isExplained(form)) return false;
  if (type === 'photo_add') return photos.length > 0;
  const { hours_note, ...fields } = updatedFields(type, form, place);
  return Object.keys(fields).length > 0;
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
export const refusalText = (error: string | undefined): TextKey => REFUSALS[error ?? ''] ?? 'sc_error';
