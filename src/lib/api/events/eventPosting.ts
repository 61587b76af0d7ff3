import { rpc } from '@/lib/rpc';
import { answered, dataOf, replyOf } from '../result';
import { safeArr, safeStr } from '../rowValues';
import { intoStorage, sendOnce, type Upload, uploader, uploadPath, uploadPhoto, videoType } from '../uploads';
import { friendlyFailure, type Id, trimmed } from './calls';
import { type OccurrenceInput, summarizeSchedule, toOccurrencePayload } from './eventOccurrences';

const bucket = 'event-photos';

/** A photo or a video. Videos go straight into the project's own bucket. */
export async function uploadEventPhoto({ mimeType, thumbnail, ...file }: Upload & { thumbnail?: boolean }) {
  const { owner, uri } = await uploader(file);
  if (!/^video\/|mp4|quicktime|webm/i.test(mimeType ?? '') && !/\.(mp4|mov)(\?|$)|\.webm$/i.test(uri))
    return uploadPhoto({ bucket, uri, userId: owner, mimeType, megabytes: 5, thumbnail });
  const { ending, contentType } = videoType(uri, mimeType);
  return sendOnce([bucket, owner, uri].join(' '), () =>
    intoStorage({ bucket, path: uploadPath(owner, ending), uri, contentType, megabytes: 25 }),
  );
}

type Texts<Name extends string> = { [Key in Name]?: string | null };
type Lists<Name extends string> = { [Key in Name]?: readonly string[] | null };

type EventInput = Lists<'tags' | 'photos'> &
  Texts<'description' | 'categoryId' | 'videoUrl' | 'venueName' | 'address' | 'neighborhoodId' | 'neighborhoodName'> &
  Texts<'contactEmail' | 'contactWebsite' | 'googleMapsUrl' | 'eventDate' | 'eventEndDate'> &
  Texts<`social${'Instagram' | 'Facebook' | 'Twitter' | 'Whatsapp' | 'Telegram' | 'Youtube'}`> & {
    /** Made by the form when it opens: sent again with the same one, an event is posted and paid once. */
    formKey?: string | null;
    cityId: Id;
    title: Id;
    occurrences?: readonly OccurrenceInput[];
    latitude?: number | null;
    longitude?: number | null;
    /** Where the poster's phone is. The backend works out whether that is far from the city. */
    posterLat?: number | null;
    posterLng?: number | null;
  };
export type ScoutEventInput = EventInput & Texts<'contactPhone'>;
export type OwnerEventInput = EventInput &
  Texts<
    'ticketUrl' | 'ticketPriceText' | 'ticketQrImage' | 'paymentLink' | 'upiId' | 'registrationUrl' | 'entryFeeText'
  > &
  Texts<'parkingInfo' | 'accessibilityInfo' | 'dressCode' | 'ageRestriction' | 'targetGender'> &
  Lists<
    'contactPhones' | 'ownerEvidencePhotos' | `target${'AgeBuckets' | 'Neighborhoods' | 'Occupations' | 'Interests'}`
  > & {
    /** The fee that was shown: a higher one is refused. */
    maxFeeNc?: number;
  };

function sharedParameters(event: EventInput) {
  const dates = toOccurrencePayload(event.occurrences);
  const summary = summarizeSchedule(dates, event.eventDate, event.eventEndDate);
  return {
    p_form_key: event.formKey ?? null,
    p_city_id: safeStr(event.cityId),
    p_title: safeStr(event.title).trim(),
    p_description: trimmed(event.description),
    p_category_id: event.categoryId ?? 'other',
    p_tags: safeArr<string>(event.tags).slice(0, 5),
    p_photos: safeArr<string>(event.photos),
    p_video_url: event.videoUrl || null,
    p_venue_name: event.venueName || null,
    p_address: event.address || null,
    p_neighborhood_id: event.neighborhoodId || null,
    p_neighborhood_name: event.neighborhoodName || null,
    p_latitude: event.latitude ?? null,
    p_longitude: event.longitude ?? null,
    p_event_date: summary.eventDate ?? null,
    p_event_end_date: summary.eventEndDate,
    p_occurrences: dates.length > 0 ? dates : null,
    p_contact_email: event.contactEmail || null,
    p_contact_website: event.contactWebsite || null,
    p_social_instagram: event.socialInstagram || null,
    p_social_facebook: event.socialFacebook || null,
    p_social_twitter: event.socialTwitter || null,
    p_social_whatsapp: event.socialWhatsapp || null,
    p_social_telegram: event.socialTelegram || null,
    p_social_youtube: event.socialYoutube || null,
    p_google_maps_url: event.googleMapsUrl || null,
    p_poster_lat: event.posterLat ?? null,
    p_poster_lng: event.posterLng ?? null,
  };
}

export const createScoutEvent = async (event: ScoutEventInput) =>
  replyOf(
    rpc('event_create_scout', { ...sharedParameters(event), p_contact_phone: event.contactPhone || null }),
    friendlyFailure,
  );

/** Charges the organiser's fee. */
export const createOwnerEvent = async (event: OwnerEventInput) =>
  replyOf(
    rpc('event_create_owner', {
      ...sharedParameters(event),
      p_max_fee_nc: event.maxFeeNc ?? null,
      p_contact_phones: safeArr<string>(event.contactPhones).slice(0, 3),
      p_ticket_url: event.ticketUrl ?? null,
      p_ticket_price_text: event.ticketPriceText ?? null,
      p_ticket_qr_image: event.ticketQrImage ?? null,
      p_payment_link: event.paymentLink ?? null,
      p_upi_id: event.upiId ?? null,
      p_registration_url: event.registrationUrl ?? null,
      p_entry_fee_text: event.entryFeeText ?? null,
      p_parking_info: event.parkingInfo ?? null,
      p_accessibility_info: event.accessibilityInfo ?? null,
      p_dress_code: event.dressCode ?? null,
      p_age_restriction: event.ageRestriction ?? null,
      p_target_age_buckets: safeArr<string>(event.targetAgeBuckets),
      p_target_neighborhoods: safeArr<string>(event.targetNeighborhoods),
      p_target_occupations: safeArr<string>(event.targetOccupations),
      p_target_interests: safeArr<string>(event.targetInterests),
      p_target_gender: event.targetGender || 'all',
      p_owner_evidence_photos: safeArr<string>(event.ownerEvidencePhotos),
    }),
    friendlyFailure,
  );

/** Replaces the dates that are still to come. Without any the event is called off. */
export async function setEventOccurrences({
  eventId,
  occurrences,
}: {
  eventId: Id;
  occurrences: readonly OccurrenceInput[];
}) {
  if (!eventId) throw new Error('Missing event.');
  const dates = toOccurrencePayload(occurrences);
  if (dates.length === 0 && occurrences.length > 0) throw new Error('Pick at least one date.');
  return dataOf(rpc('event_set_occurrences', { p_event_id: eventId, p_occurrences: dates }), friendlyFailure);
}

/** Takes a photo or the video off the caller's own event. */
export const removeEventMedia = async ({ eventId, file }: { eventId: string; file: string }) =>
  dataOf(rpc('event_remove_media', { p_event_id: eventId, p_file: file }), friendlyFailure);

/** Credits that an organiser pays; null where that can't be read. */
export async function getEventOwnerFee({
  categoryId,
  cityId,
}: {
  categoryId: Id;
  cityId?: Id;
}): Promise<number | null> {
  if (!categoryId) return null;
  const { data } = await answered(
    rpc('event_owner_post_fee', { p_category_id: categoryId, p_city_id: cityId || null }),
  );
  return data !== null && data >= 0 ? data : null;
}

/** The lowest and the highest of a city's organiser fees; null where they can't be read. */
export async function getEventOwnerFeeQuote(cityId?: Id) {
  const { data } = await answered(rpc('event_owner_fee_quote', { p_city_id: cityId || null }));
  return data;
}
