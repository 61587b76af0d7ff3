import { digitsOnly } from '@/design/basics/inputPresets';
import type { Json } from '@/lib/database';
import { compressImage } from '@/lib/imageUtils';
import { uploadImageToR2, uploadToR2 } from '@/lib/r2Storage';
import { rpc } from '@/lib/rpc';
import { intoStorage, photoType, type Upload, uploader, uploadPath, videoType } from '../uploads';
import { friendlyErr, type OperatingHours, safeArr, safeStr } from './placeRecords';

const BUCKET = 'discover-photos';
const MOST_MEGABYTES = 30;

/** Uploads a photo, shrunk for a weak network, and gives its public address. */
export async function uploadDiscoverPhoto({ mimeType = null, ...file }: Upload): Promise<string | null> {
  const { owner, uri: original } = await uploader(file);
  let type = photoType(original, mimeType);
  let uri = original;
  if (type.ending !== 'gif') {
    const small = await compressImage(original).catch(() => null);
    if (small) {
      uri = small.uri;
      type = { ending: 'jpg', contentType: 'image/jpeg' };
    }
  }
  const path = uploadPath(owner, type.ending);
  const sent = await uploadImageToR2({ bucket: BUCKET, path, uri, compress: false }).catch(() => null);
  return (
    sent?.url ||
    intoStorage({ bucket: BUCKET, path, uri, contentType: type.contentType, kind: 'photo', megabytes: MOST_MEGABYTES })
  );
}

export async function uploadDiscoverVideo({ mimeType = null, ...file }: Upload): Promise<string | null> {
  const { owner, uri } = await uploader(file);
  const { ending, contentType } = videoType(uri, mimeType);
  const path = uploadPath(owner, ending);
  const sent = await uploadToR2({ bucket: BUCKET, path, fileUri: uri, contentType }).catch(() => null);
  return sent?.url || intoStorage({ bucket: BUCKET, path, uri, contentType, kind: 'video', megabytes: MOST_MEGABYTES });
}

type PlaceForm = {
  /** Made by the form when it opens: sent again with the same one, a place is listed once. */
  formKey?: string | null;
  cityId: string | null | undefined;
  categoryId: string | null | undefined;
  placeName: string;
  shortDescription?: string | null;
  address?: string | null;
  street?: string | null;
  area?: string | null;
  /** The pin. */
  geoLat?: number | null;
  geoLng?: number | null;
  neighborhoodId?: string | null;
  operatingHours?: OperatingHours | null;
  is24_7?: boolean;
  photos?: string[];
  videoUrls?: string[];
  tags?: string[];
  categoryData?: Record<string, unknown> | null;
  /** Where the poster's phone is. */
  posterLat?: number | null;
  posterLng?: number | null;
};
type OwnerForm = PlaceForm & {
  longDescription?: string | null;
  ownerName?: string | null;
  contactPhones?: string[];
  whatsapp?: string | null;
  email?: string | null;
  website?: string | null;
  socials?: { instagram?: string | null; facebook?: string | null; youtube?: string | null; twitter?: string | null };
  priceRange?: string | null;
  feeDetails?: string | null;
};

/** `id` is there once the place is listed, and `status` "live" if that was at once. With `ok` false it was refused. */
export type CreatedPlace = {
  ok?: boolean;
  id?: string;
  place_id?: string;
  status?: string;
  error?: string;
  /** The place is listed already. */
  duplicate?: boolean;
  message?: string;
};

const common = (form: PlaceForm) => ({
  p_form_key: form.formKey || null,
  p_city_id: safeStr(form.cityId),
  p_category_id: safeStr(form.categoryId),
  p_place_name: safeStr(form.placeName).trim(),
  p_short_description: safeStr(form.shortDescription).trim(),
  p_address: form.address || null,
  p_street: form.street || null,
  p_area: form.area || null,
  p_geo_lat: form.geoLat ?? null,
  p_geo_lng: form.geoLng ?? null,
  p_neighborhood_id: form.neighborhoodId || null,
  p_operating_hours: (form.operatingHours || {}) as Json,
  p_photos: safeArr<string>(form.photos),
  p_video_urls: safeArr<string>(form.videoUrls),
  p_tags: safeArr<string>(form.tags).slice(0, 5),
  p_category_data: (form.categoryData || {}) as Json,
  p_poster_lat: form.posterLat ?? null,
  p_poster_lng: form.posterLng ?? null,
  p_is_24_7: Boolean(form.is24_7),
});

type Answer = { data: Json; error: { message: string } | null };

function created({ data, error }: Answer, otherwise: string): CreatedPlace {
  if (error) throw new Error(friendlyErr(error.message));
  const reply = data as CreatedPlace | null;
  return reply?.ok === false ? { error: otherwise, ...reply } : { id: reply?.place_id, ...reply };
}

/** Lists a place for free. It waits for review, unless a moderator posts it. */
export async function createGeneralPlace(form: PlaceForm) {
  return created(await rpc('discover_create_general', common(form)), 'Failed to submit place');
}

/** Lists a place of the poster's own, with contacts, for a monthly fee. */
export async function createOwnerPlace(form: OwnerForm) {
  const { socials = {} } = form;
  const reply = await rpc('discover_create_owner', {
    ...common(form),
    p_long_description: safeStr(form.longDescription).trim(),
    p_owner_name: form.ownerName || '',
    p_contact_phones: safeArr<string>(form.contactPhones).slice(0, 3),
    p_whatsapp: form.whatsapp || null,
    p_email: form.email || null,
    p_website: form.website || null,
    p_social_instagram: socials.instagram || null,
    p_social_facebook: socials.facebook || null,
    p_social_youtube: socials.youtube || null,
    p_social_twitter: socials.twitter || null,
    p_price_range: form.priceRange || null,
    p_fee_details: form.feeDetails || null,
  });
  return created(reply, 'Failed to list place');
}

export type PhoneConflictResult = {
  ok: boolean;
  conflict: boolean;
  places: { id: string; name: string }[];
  error?: string;
};

/** Which other places list a number already. It never fails. */
export async function checkPhoneNumberConflict({
  phone,
  excludePlaceId = null,
}: {
  phone: string | null | undefined;
  excludePlaceId?: string | null;
}): Promise<PhoneConflictResult> {
  const digits = digitsOnly(phone);
  if (digits.length < 8) return { ok: true, conflict: false, places: [] };
  const { data, error } = await rpc('discover_phone_places', { p_phone: digits });
  if (error) return { ok: false, conflict: false, places: [], error: error.message };
  const reply = data as Pick<PhoneConflictResult, 'ok' | 'places' | 'error'>;
  if (!reply.ok) return { ok: false, conflict: false, places: [], error: reply.error };
  const places = reply.places.filter(({ id }) => id !== excludePlaceId);
  return { ok: true, conflict: places.length > 0, places };
}
