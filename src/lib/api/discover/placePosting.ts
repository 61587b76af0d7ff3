import { digitsOnly } from '@/design/basics/inputPresets';
import type { Json } from '@/lib/database';
import type { Replies } from '@/lib/replies';
import { rpc } from '@/lib/rpc';
import { replyOf, resultOf } from '../result';
import { sendFile, sendOnce, type Upload, uploader, uploadPath, uploadPhoto, videoType } from '../uploads';
import { friendlyFailure, type OperatingHours, safeArr, safeStr } from './placeRecords';

const bucket = 'discover-photos';

/** Any photo of a place may become its cover. */
export const uploadDiscoverPhoto = (photo: Upload) => uploadPhoto({ bucket, thumbnail: true, ...photo });

export async function uploadDiscoverVideo({ mimeType, ...file }: Upload) {
  const { owner, uri } = await uploader(file);
  const { ending, contentType } = videoType(uri, mimeType);
  return sendOnce([bucket, owner, uri].join(' '), () =>
    sendFile({ bucket, path: uploadPath(owner, ending), uri, contentType }),
  );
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
  /** The monthly fee that was shown: a higher one is refused. */
  maxFeeNc?: number;
  longDescription?: string | null;
  ownerName?: string | null;
  contactPhones?: string[];
  whatsapp?: string | null;
  email?: string | null;
  website?: string | null;
  socials?: { instagram?: string | null; facebook?: string | null; youtube?: string | null; twitter?: string | null };
  priceRange?: string | null;
  feeDetails?: string | null;
  /** What somebody else has listed for the city, and the owner calls their own: an admin decides. */
  replacesId?: string | null;
  /** What has the same name, and is another place as the owner says. */
  differsFrom?: string[];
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

/** `id` is there once the place is listed, and `status` "live" if that was at once. With `ok` false it was refused. */
const created = (reply: Replies['discover_create_general']) => (reply.ok ? { ...reply, id: reply.place_id } : reply);
export type CreatedPlace = ReturnType<typeof created>;

/** Lists a place for free. It waits for review, unless a moderator posts it. */
export const createGeneralPlace = async (form: PlaceForm) =>
  created(await replyOf(rpc('discover_create_general', common(form)), friendlyFailure));

/** Lists a place of the poster's own, with contacts, for a monthly fee. */
export async function createOwnerPlace(form: OwnerForm) {
  const { socials = {} } = form;
  const listed = rpc('discover_create_owner', {
    ...common(form),
    p_max_fee_nc: form.maxFeeNc ?? null,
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
    p_replaces_id: form.replacesId ?? null,
    p_differs_from: form.differsFrom ?? [],
  });
  return created(await replyOf(listed, friendlyFailure));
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
  const reply = await resultOf(rpc('discover_phone_places', { p_phone: digits }));
  if (!reply.ok) return { ok: false, conflict: false, places: [], error: reply.error };
  const places = reply.places.filter(({ id }) => id !== excludePlaceId);
  return { ok: true, conflict: places.length > 0, places };
}
