import type { Json } from '../../database';
import { detectLang } from '../../market/langDetect';
import {
  MARKETPLACE_MAX_PRICE_INR,
  MARKETPLACE_MAX_QUANTITY,
  normalisePhone,
  parseIntSafe,
} from '../../market/listingModel';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { type Upload, uploadPhoto } from '../uploads';
import { fail, marketError, textOrNull } from './errors';
import type { CategoryPricing, Id, MarketplaceFieldDef } from './types';

export type CategorySchema = { fields: MarketplaceFieldDef[]; pricing: CategoryPricing | null; categoryLabel: Id };

/** Throws where it can't be read: a form without its required fields could only be refused. */
export async function getCategorySchema(of: { categoryId?: Id; subcategoryId?: Id } = {}): Promise<CategorySchema> {
  if (!of.categoryId) return { fields: [], pricing: null, categoryLabel: null };
  const { fields, pricing, category_label } = await dataOf(
    rpc('marketplace_get_category_schema', {
      p_category_id: of.categoryId,
      p_subcategory_id: of.subcategoryId || null,
    }),
    marketError(),
  );
  return { fields, pricing, categoryLabel: category_label };
}

/** A category's own questions, without those of its subcategories. It never fails. */
export async function loadCategoryFields(categoryId: Id) {
  const { data } = await supabase
    .from('marketplace_categories')
    .select('label, fields, requires_advance_default')
    .eq('id', categoryId ?? '')
    .maybeSingle()
    .overrideTypes<{ fields: MarketplaceFieldDef[] }>();
  if (!data) return { fields: [], label: null };
  return { fields: data.fields, label: data.label, requiresAdvanceDefault: data.requires_advance_default };
}

type Texts =
  | ('cityId' | 'title' | 'description' | 'categoryId' | 'categoryLabel' | 'subcategoryId' | 'subcategoryLabel')
  | ('neighborhoodId' | 'locality' | 'type' | 'condition' | 'pickupLocation' | 'contactPhone' | 'locationLabel');
export type NewListing = Partial<Record<Texts, string | null>> & {
  priceInr?: number | string | null;
  quantity?: number | string | null;
  isNegotiable?: boolean;
  images?: string[];
  fields?: Record<string, unknown> | null;
  latitude?: number | null;
  longitude?: number | null;
  /** The same key gives the same listing, however often the form is sent. */
  formKey?: string;
  /** The fee that was shown: a higher one is refused. */
  maxFeeNc?: number;
};

function pinOf({ latitude, longitude, locationLabel }: NewListing) {
  const [lat, lng] = [latitude ?? Number.NaN, longitude ?? Number.NaN];
  const isOnEarth = Math.abs(lat) <= 90 && Math.abs(lng) <= 180 && (lat !== 0 || lng !== 0);
  return isOnEarth ? { p_latitude: lat, p_longitude: lng, p_location_label: textOrNull(locationLabel) } : {};
}

/** Returns the new listing's id. */
export async function createMarketplaceListing(form: NewListing = {}): Promise<string> {
  const cityId = form.cityId || fail('Please select your city first.');
  const title = form.title?.trim() || fail('Please enter a title for your listing.');
  if (title.length > 200) fail('Title is too long (max 200 characters).');
  const price = parseIntSafe(form.priceInr);
  if ((price ?? 0) > MARKETPLACE_MAX_PRICE_INR)
    fail(
      'Price looks wrong — the maximum is ₹9,99,99,999. Please check the Price box (a phone number may have been entered there).',
    );
  const { phone, error } = normalisePhone(form.contactPhone);
  if (error) fail(error);

  return dataOf(
    rpc('marketplace_create_listing', {
      p_city_id: cityId,
      p_title: title,
      p_description: textOrNull(form.description),
      p_category_id: form.categoryId || null,
      p_category_label: form.categoryLabel || null,
      p_subcategory_id: form.subcategoryId || null,
      p_subcategory_label: form.subcategoryLabel || null,
      p_neighborhood_id: form.neighborhoodId || null,
      p_locality: form.locality || null,
      p_price_inr: price,
      p_type: form.type === 'service' ? 'service' : 'product',
      p_condition: form.condition || 'used',
      p_is_negotiable: form.isNegotiable !== false,
      p_pickup_location: textOrNull(form.pickupLocation),
      p_images: form.images ?? [],
      p_contact_phone: phone,
      p_quantity: Math.min(MARKETPLACE_MAX_QUANTITY, parseIntSafe(form.quantity) || 1),
      p_fields: (form.fields && !Array.isArray(form.fields) ? form.fields : {}) as Json,
      ...pinOf(form),
      p_title_lang: detectLang(title),
      p_description_lang: detectLang(form.description),
      p_form_key: form.formKey ?? null,
      p_max_fee_nc: form.maxFeeNc ?? null,
    }),
    marketError('Could not create your listing. Please try again.'),
  );
}

export const uploadMarketplacePhoto = (photo: Upload & { thumbnail?: boolean }) =>
  uploadPhoto({ bucket: 'marketplace-photos', megabytes: 5, ...photo });
