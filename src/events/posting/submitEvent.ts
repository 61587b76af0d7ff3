import { friendlyError } from '@/design/language/friendlyError';
import type { Lang } from '@/design/language/language';
import { hasValidCoords } from '@/design/maps/coordinates';
import { ask } from '@/design/overlays/ask';
import { at, atf } from '@/design/texts/events';
import { createOwnerEvent, createScoutEvent, uploadEventPhoto } from '@/lib/api/events/eventPosting';
import { orThrow } from '@/lib/api/result';
import { recordTags } from '@/lib/api/tags';
import { checkCityProximity } from '@/lib/values/geoProximity';
import { showAlert } from '@/platform/alert';
import { sendEach } from '@/platform/sending';
import type { Price } from '@/shared/credits/usePrice';
import type { Submission } from '@/shared/posting/useSubmission';
import type { PostEventForm } from './eventForm';

export type PostedEvent = { id?: string; live: boolean };

type Context = {
  form: PostEventForm;
  isOwner: boolean;
  minPhotos: number;
  city: { id: string; name: string };
  lang: Lang;
  /** The organiser's fee. */
  price: Price;
  submission: Submission;
  /** Shows an event that is listed already, and keeps the form below it. */
  show(eventId: string): void;
};

const given = (text: string) => text.trim() || null;

/**
 * Posts the event of a form that is complete. Returns nothing if the person changes their mind, as about a fee that has
 * risen, or the event is listed already.
 */
export async function submitEvent(context: Context): Promise<PostedEvent | undefined> {
  const { form, isOwner, city, lang, price, submission, show } = context;
  const position = await posterPosition(context);
  if (!position) return undefined;
  const event = { cityId: city.id, ...sharedInput(form), ...position, ...(await sendMedia(context)) };
  const reply = await (isOwner
    ? price.pay((maxFeeNc) =>
        submission.post((formKey) => createOwnerEvent({ ...event, ...ownerInput(form), formKey, maxFeeNc })),
      )
    : submission.post((formKey) => createScoutEvent({ ...event, contactPhone: given(form.phone), formKey })));
  if (!reply) return undefined;
  if (reply.ok === false && reply.duplicate) {
    const { event_id: listed } = reply;
    showAlert(at('pe_similar_event', lang), at('pe_enrich_q', lang), [
      { text: at('ok', lang) },
      ...(listed ? [{ text: at('pe_see_listed', lang), onPress: () => show(listed) }] : []),
    ]);
    return undefined;
  }
  const posted = orThrow(reply);
  const { tags, categoryId } = event;
  if (tags.length > 0) void recordTags({ module: 'event', tags, cityId: city.id, categoryId });
  return { id: posted.event_id, live: posted.status === 'live' };
}

/** Where the phone is, as far as it tells. Nothing if the person is far away and changes their mind. */
async function posterPosition({ city, lang }: Context) {
  const { coords, geoVerified, isNearby, distanceKm } = await checkCityProximity(city.id);
  const question = {
    title: at('pe_far_from_city', lang),
    message: atf('x2_post_event_you_appear_to_be_km', lang, { distanceKm: distanceKm?.toFixed(1) ?? '', v: city.name }),
    yes: at('pe_yes_post', lang),
  };
  if (geoVerified && isNearby === false && !(await ask(question))) return undefined;
  return { posterLat: coords?.latitude, posterLng: coords?.longitude };
}

async function sendMedia({ form, minPhotos, lang }: Context) {
  const photos = await sendEach(form.photos, (uri, place) => uploadEventPhoto({ uri, thumbnail: place === 0 }));
  if (photos.length < minPhotos) throw new Error(at('pe_photo_failed', lang));

  const videoUrl =
    form.video &&
    (await uploadEventPhoto(form.video).catch((error) => {
      const msg = friendlyError(error, lang, at('pe_unknown_error', lang));
      showAlert(at('pe_video_issue', lang), atf('pe_video_issue_msg', lang, { msg }));
      return null;
    }));
  return { photos, videoUrl };
}

function sharedInput(form: PostEventForm) {
  const pin = hasValidCoords(form.pin?.lat, form.pin?.lng) ? form.pin : null;
  return {
    title: form.title.trim(),
    description: given(form.description),
    categoryId: form.categoryId,
    tags: form.tags.flatMap((tag) => given(tag) ?? []),
    venueName: given(form.venueName),
    latitude: pin?.lat,
    longitude: pin?.lng,
    // What the map calls the place counts only where nothing was typed.
    address: given(form.address) ?? (pin?.address || undefined),
    neighborhoodId: form.neighborhood?.id,
    neighborhoodName: form.neighborhood?.name,
    occurrences: form.schedule.occurrences,
    contactEmail: given(form.email),
    contactWebsite: given(form.website),
    socialInstagram: given(form.instagram),
    socialFacebook: given(form.facebook),
    socialWhatsapp: given(form.whatsapp),
    socialTelegram: given(form.telegram),
    socialYoutube: given(form.youtube),
    googleMapsUrl: given(form.googleMapsUrl),
  };
}

const ownerInput = (form: PostEventForm) => ({
  ticketUrl: given(form.ticketUrl),
  registrationUrl: given(form.registrationUrl),
  paymentLink: given(form.paymentLink),
  upiId: given(form.upiId),
  entryFeeText: given(form.entryFeeText),
  contactPhones: [form.phone, form.phone2].filter(given),
  parkingInfo: given(form.parkingInfo),
  dressCode: given(form.dressCode),
  targetAgeBuckets: form.targetAgeBuckets,
  targetOccupations: form.targetOccupations,
});
