import { getFormSchema } from '@/constants/discover/discoverCatalog';
import { friendlyError } from '@/design/language/friendlyError';
import type { Lang } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { at, atf } from '@/design/texts/discover';
import { placeName } from '@/lib/api/city';
import { findPlacesNamed } from '@/lib/api/discover';
import { addDoctor } from '@/lib/api/discover/placeOwners';
import {
  type CreatedPlace,
  checkPhoneNumberConflict,
  createGeneralPlace,
  createOwnerPlace,
  uploadDiscoverPhoto,
  uploadDiscoverVideo,
} from '@/lib/api/discover/placePosting';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { neighborhoodsOf } from '@/lib/api/neighborhoods';
import { recordTags } from '@/lib/api/tags';
import { checkCityProximity, type Position } from '@/lib/values/geoProximity';
import { showAlert } from '@/platform/alert';
import { sendEach } from '@/platform/sending';
import type { Price } from '@/shared/credits/usePrice';
import type { Submission } from '@/shared/posting/useSubmission';
import { type DoctorEntry, doctorData } from '../fields/doctorEntry';
import { categoryData, effectiveMode, type PlacePostForm } from './placeForm';

export type PostedPlace = { id: string | null; live: boolean; owner: boolean };

type Context = {
  form: PlacePostForm;
  minPhotos: number;
  city: { id: string; name: string } | null;
  lang: Lang;
  /** A month of an owner's listing. */
  price: Price;
  submission: Submission;
  /** Shows a place that is listed already, and keeps the form below it. */
  show: (placeId: string) => void;
};

/** Lists the place of a form that is complete. Returns nothing if the person or the backend decides against it. */
export async function submitPlace(context: Context): Promise<PostedPlace | undefined> {
  const { form, city, lang, show } = context;
  const namesakes = await askOfNamesakes(context);
  if (!namesakes) return undefined;
  if (form.mode === 'owner' && !(await mayUseNumbers(context, namesakes.replacesId))) return undefined;
  const whereabouts = await whereFrom(context);
  if (!whereabouts) return undefined;

  const media = await sendMedia(context);
  const tags = form.tags.map((tag) => tag.trim()).filter(Boolean);
  const reply = await create(context, { ...media, tags: tags.slice(0, 5) }, whereabouts.coords, namesakes);
  if (!reply) return undefined;
  if (reply.ok === false && reply.duplicate) {
    const { place_id: listed } = reply;
    showAlert(at('pd_similar_place', lang), at('pd_similar_place_msg', lang), [
      { text: at('ok', lang) },
      ...(listed ? [{ text: at('pd_see_listed', lang), onPress: () => show(listed) }] : []),
    ]);
    return undefined;
  }
  if (reply.ok === false) {
    const why = [reply.error, reply.message].filter(Boolean).join(': ');
    showAlert(at('error', lang), friendlyError(why, lang, at('pd_failed', lang)));
    return undefined;
  }
  // Somebody who types a doctor's name and goes on means to list them.
  const doctors = [...form.doctors, form.newDoctor].filter(({ name }) => name.trim());
  const unsaved = reply.id ? await addDoctors(reply.id, doctors) : [];
  if (unsaved.length > 0)
    showAlert(at('pd_doctors_missing', lang), atf('pd_doctors_missing_msg', lang, { names: unsaved.join(', ') }));
  if (tags.length > 0) void recordTags({ module: 'discover', tags, cityId: city?.id, categoryId: form.categoryId });
  return { id: reply.id ?? reply.place_id ?? null, live: reply.status === 'live', owner: form.mode === 'owner' };
}

async function mayUseNumbers({ form, lang }: Context, excludePlaceId?: string): Promise<boolean> {
  const numbers = [form.phone1, form.phone2, form.phone3, form.whatsapp].map((number) => number.trim()).filter(Boolean);
  for (const phone of numbers) {
    const found = await checkPhoneNumberConflict({ phone, excludePlaceId }).catch(() => null);
    if (!found?.conflict || found.places.length === 0) continue;
    const places = found.places
      .slice(0, 3)
      .map(({ name }) => name)
      .join(', ');
    return ask({
      title: at('pd_phone_used_title', lang),
      message: atf('pd_phone_used_msg', lang, { phone, places }),
      yes: at('pd_continue_anyway', lang),
    });
  }
  return true;
}

type Namesakes = { replacesId?: string; differsFrom?: string[] };

/**
 * What the places that already have this name are to the new one; nothing if the person goes no further. A resident is
 * asked whether theirs is new. An owner is asked of each that others have listed whose it is, the nearest first.
 */
async function askOfNamesakes({ form, city, lang }: Context): Promise<Namesakes | undefined> {
  const isOwner = form.mode === 'owner';
  const named = await findPlacesNamed({ cityId: city?.id, name: form.placeName, isOwner }).catch(() => []);
  const unowned = isOwner ? named.filter(({ posterType }) => posterType !== 'owner') : [];
  if (named.length > 0 && unowned.length === 0) {
    const isNew = await ask({
      title: at('pd_similar_title', lang),
      message: at('pd_similar_msg', lang),
      yes: at('continue_btn', lang),
    });
    return isNew ? {} : undefined;
  }
  const isNear = (place: DiscoverPlace) => Number(place.neighborhoodId === form.neighborhoodId);
  for (const place of unowned.sort((one, other) => isNear(other) - isNear(one))) {
    const answer = await askWhose(place, lang);
    if (answer === 'mine') return { replacesId: place.id };
    if (!answer) return undefined;
  }
  return { differsFrom: unowned.map(({ id }) => id) };
}

async function askWhose(listed: DiscoverPlace, lang: Lang) {
  const areas = await neighborhoodsOf(listed.cityId).catch(() => []);
  const area = areas.find(({ id }) => id === listed.neighborhoodId);
  const place = [listed.placeName, area ? placeName(area, lang) : listed.area].filter(Boolean).join(', ');
  return new Promise<'mine' | 'another' | null>((answer) => {
    showAlert(at('pd_similar_title', lang), atf('pd_whose_msg', lang, { place }), [
      { text: at('cancel', lang), style: 'cancel', onPress: () => answer(null) },
      { text: at('pd_another_one', lang), onPress: () => answer('another') },
      { text: at('pd_is_mine', lang), onPress: () => answer('mine') },
    ]);
  });
}

/** Where the phone is, as far as it tells. Nothing if the person is far away and changes their mind. */
async function whereFrom({ city, lang }: Context): Promise<{ coords: Position | null } | undefined> {
  const { coords, geoVerified, isNearby, distanceKm } = await checkCityProximity(city?.id);
  if (!geoVerified || isNearby !== false) return { coords };
  const goesOn = await ask({
    title: at('pd_far_title', lang),
    message: atf('pd_far_msg', lang, { km: distanceKm ?? '', city: city?.name ?? at('your_city', lang) }),
    yes: at('pd_yes_post', lang),
  });
  return goesOn ? { coords } : undefined;
}

const isWebAddress = (uri: string) => /^https?:\/\//i.test(uri);

async function sendMedia({ form, minPhotos, lang }: Context) {
  const send = (uri: string) => uploadDiscoverPhoto({ uri });
  const photos = await sendEach(form.photos, send);
  if (photos.length < minPhotos) throw new Error(at('pd_photo_upload_failed', lang));

  const { video } = form;
  const videoUrl =
    video &&
    (await uploadDiscoverVideo(video).catch((error) => {
      const message = atf('pd_video_issue_msg', lang, { error: friendlyError(error, lang) });
      showAlert(at('pd_video_issue', lang), message);
      return null;
    }));

  const photoSets: Record<string, string[]> = {};
  for (const { key, type } of getFormSchema(form.categoryId, effectiveMode(form))) {
    const held = form.fieldValues[key];
    if (type !== 'photos' || !Array.isArray(held)) continue;
    const urls = await sendEach(held, async (uri: string) => (isWebAddress(uri) ? uri : send(uri)));
    if (urls.length > 0) photoSets[key] = urls;
  }
  return { photos, videoUrls: videoUrl ? [videoUrl] : [], categoryData: categoryData(form, photoSets) };
}

type Media = Awaited<ReturnType<typeof sendMedia>> & { tags: string[] };

/** Null if the monthly fee has risen, and the owner doesn't want to pay it. */
function create(
  { form, city, price, submission }: Context,
  media: Media,
  coords: Position | null,
  namesakes: Namesakes,
) {
  const given = (text: string) => text.trim() || null;
  const place = {
    ...media,
    cityId: city?.id,
    categoryId: form.categoryId,
    placeName: form.placeName.trim(),
    shortDescription: given(form.shortDescription),
    address: given(form.address),
    neighborhoodId: form.neighborhoodId,
    area: given(form.area),
    operatingHours: form.hours ?? {},
    is24_7: Boolean(form.hours?.is24_7),
    geoLat: form.pinLat,
    geoLng: form.pinLng,
    posterLat: coords?.latitude,
    posterLng: coords?.longitude,
  };
  if (form.mode !== 'owner')
    return submission.post<CreatedPlace>((formKey) => createGeneralPlace({ ...place, formKey }));
  // An answer to a category that was chosen before isn't meant.
  const asksPrice = getFormSchema(form.categoryId, 'owner').some(({ key }) => key === 'price_range');
  const price_range = asksPrice && form.fieldValues.price_range;
  const owned = {
    ...place,
    ...namesakes,
    priceRange: price_range ? String(price_range) : null,
    longDescription: given(form.longDescription),
    ownerName: given(form.ownerName),
    contactPhones: [form.phone1, form.phone2, form.phone3].filter(Boolean),
    whatsapp: given(form.whatsapp),
    email: given(form.email),
    website: given(form.website),
    socials: {
      instagram: given(form.instagram),
      facebook: given(form.facebook),
      youtube: given(form.youtube),
      twitter: given(form.twitter),
    },
  };
  return price.pay((maxFeeNc) => submission.post((formKey) => createOwnerPlace({ ...owned, formKey, maxFeeNc })));
}

/** They can be added later too, so a failure holds up nothing. Returns the names of those who are missing. */
async function addDoctors(placeId: string, doctors: DoctorEntry[]): Promise<string[]> {
  const unsaved: string[] = [];
  for (const doctor of doctors) {
    const add = async () => (await addDoctor({ placeId, doctorData: doctorData(doctor) })).ok;
    // Perhaps only the answer got lost. Asked again, the backend adds nobody twice.
    if (!(await add()) && !(await add())) unsaved.push(doctor.name.trim());
  }
  return unsaved;
}
