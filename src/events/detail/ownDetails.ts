import type { PinnedLocation } from '@/design/maps/useLocationPin';
import type { TextKey } from '@/design/texts/events';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import type { EventDetailsChange } from '@/lib/api/events/eventReviews';

/** What an event's own poster can put right, by the names of its columns: all that posting asks for but the kind. */
export const ownDetailsOf = (event: CityEvent) => ({
  title: event.title,
  description: event.description,
  tags: event.tags,
  neighborhood_id: event.neighborhoodId ?? '',
  venue_name: event.venueName ?? '',
  address: event.address ?? '',
  google_maps_url: event.googleMapsUrl ?? '',
  phone: event.contactPhones[0] ?? '',
  phone2: event.contactPhones[1] ?? '',
  contact_email: event.contactEmail ?? '',
  contact_website: event.contactWebsite ?? '',
  social_whatsapp: event.socialWhatsapp ?? '',
  social_instagram: event.socialInstagram ?? '',
  social_facebook: event.socialFacebook ?? '',
  social_telegram: event.socialTelegram ?? '',
  social_youtube: event.socialYoutube ?? '',
  parking_info: event.parkingInfo ?? '',
  dress_code: event.dressCode ?? '',
  target_age_buckets: event.targetAgeBuckets,
  target_occupations: event.targetOccupations,
  entry_fee_text: event.entryFeeText ?? '',
  ticket_url: event.ticketUrl ?? '',
  registration_url: event.registrationUrl ?? '',
  payment_link: event.paymentLink ?? '',
  upi_id: event.upiId ?? '',
});
export type OwnDetails = ReturnType<typeof ownDetailsOf>;
type TypedDetail = { [Key in keyof OwnDetails]: OwnDetails[Key] extends string ? Key : never }[keyof OwnDetails];

type DetailField = [field: TypedDetail, label: TextKey, keyboard?: 'phone-pad' | 'email-address'];
const PLACE: DetailField[] = [
  ['venue_name', 'pe_venue_name'],
  ['address', 'pe_address'],
  ['google_maps_url', 'pe_gmaps_link'],
];
const CONTACTS: DetailField[] = [
  ['phone', 'pe_phone1', 'phone-pad'],
  ['phone2', 'pe_phone2', 'phone-pad'],
  ['contact_email', 'pe_email', 'email-address'],
  ['contact_website', 'pe_website'],
];
const SOCIALS: DetailField[] = [
  ['social_whatsapp', 'pe_whatsapp', 'phone-pad'],
  ['social_instagram', 'pe_instagram'],
  ['social_facebook', 'pe_facebook'],
  ['social_telegram', 'pe_telegram'],
  ['social_youtube', 'pe_youtube'],
];
/** Only an organiser says how people pay, and what they need to know. */
const EXTRAS: DetailField[] = [
  ['parking_info', 'pe_parking'],
  ['dress_code', 'pe_dress_code'],
];
const PAYING: DetailField[] = [
  ['entry_fee_text', 'pe_entry_fee'],
  ['ticket_url', 'pe_ticket_url'],
  ['registration_url', 'pe_reg_url'],
  ['payment_link', 'pe_payment_link'],
  ['upi_id', 'pe_upi_id'],
];

/** As in the form that the event was posted with. */
export const groupsFor = ({ posterType }: CityEvent): { title: TextKey; fields: DetailField[] }[] => [
  { title: 'ed_where', fields: PLACE },
  ...(posterType === 'owner' ? [{ title: 'pe_ticketing' as const, fields: PAYING }] : []),
  { title: 'pe_contact', fields: CONTACTS },
  { title: 'pe_social', fields: SOCIALS },
  ...(posterType === 'owner' ? [{ title: 'pe_logistics' as const, fields: EXTRAS }] : []),
];

export const pinOf = ({ latitude: lat, longitude: lng }: CityEvent): PinnedLocation | null =>
  lat === null || lng === null ? null : { lat, lng, address: '' };

/** What was left alone isn't sent: somebody else may correct it meanwhile. */
export function changedDetails(event: CityEvent, given: OwnDetails, pin: PinnedLocation | null): EventDetailsChange {
  const now: Record<string, string | string[]> = ownDetailsOf(event);
  const { phone, phone2, ...changed } = Object.fromEntries(
    Object.entries(given).filter(([field, value]) => String(value).trim() !== String(now[field])),
  );
  const isMoved = pin?.lat !== pinOf(event)?.lat || pin?.lng !== pinOf(event)?.lng;
  return {
    ...changed,
    ...(isMoved && { latitude: pin?.lat ?? null, longitude: pin?.lng ?? null }),
    ...((phone ?? phone2) !== undefined && {
      contact_phones: [given.phone, given.phone2, ...event.contactPhones.slice(2)].filter((phone) => phone.trim()),
    }),
  };
}

/** Whether a correction replaces where the event is said to be. One that only adds to it doesn't. */
export const namesAnotherPlace = (
  { venueName, address, latitude, has }: Pick<CityEvent, 'venueName' | 'address' | 'latitude' | 'has'>,
  { venue_name: venue, ...change }: EventDetailsChange,
): boolean =>
  Boolean(venue && venue !== venueName && (venueName || has.location)) ||
  Boolean(address && change.address) ||
  Boolean(latitude && change.latitude);
