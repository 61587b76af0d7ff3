import { rpc } from '../../rpc';
import { clampLimit, type OfferForMe } from '../home/offers';
import { dataOf } from '../result';

/** Without any key it means everybody in the place. */
export type OfferSegmentFilter = {
  verification_level_min?: number;
  profile_completeness_min?: number;
  age_min?: number;
  age_max?: number;
  modules_touched?: string[];
  min_nc_balance?: number;
  quiz?: { question_key: string; values: (string | number | boolean)[] }[];
};

export type HyperlocalOffer = OfferForMe & {
  valid_from: string | null;
  city_id: string;
  neighborhood_id: string | null;
  segment_filter: OfferSegmentFilter;
  status: 'draft' | 'published' | 'archived';
  audience_count_at_publish: number | null;
};

type People = Record<'views' | 'clicks' | 'redemptions', number>;
export type OfferDashboard = {
  offer: HyperlocalOffer;
  metrics: People & Record<'audience_count' | 'click_through_rate' | 'redemption_rate' | 'audience_view_rate', number>;
  /** Newest first. */
  daily: (People & { day: string })[];
};

type OfferForm = Partial<
  Record<'title' | 'body' | 'neighborhoodId' | 'deepLink' | 'thumbnailUrl' | 'validFrom' | 'validUntil', string | null>
> & { segmentFilter?: OfferSegmentFilter | null };

const formParameters = (form: OfferForm) => ({
  p_neighborhood_id: form.neighborhoodId ?? null,
  p_deep_link: form.deepLink ?? null,
  p_thumbnail_url: form.thumbnailUrl ?? null,
  p_valid_from: form.validFrom ?? null,
  p_valid_until: form.validUntil ?? null,
});

export const adminOfferCreate = (form: OfferForm & { cityId: string }) =>
  dataOf(
    rpc('admin_offer_create', {
      ...formParameters(form),
      p_title: form.title?.trim() ?? '',
      p_body: form.body?.trim() ?? '',
      p_city_id: form.cityId.trim(),
      p_segment_filter: form.segmentFilter ?? {},
    }),
  );

/** Send the whole form: a link, picture or start that is left out is cleared. */
export const adminOfferUpdate = (form: OfferForm & { offerId: string; clearNeighborhood?: boolean }) =>
  dataOf(
    rpc('admin_offer_update', {
      ...formParameters(form),
      p_offer_id: form.offerId,
      p_title: form.title ?? null,
      p_body: form.body ?? null,
      p_segment_filter: form.segmentFilter ?? null,
      p_clear_neighborhood: form.clearNeighborhood ?? false,
    }),
  );

export const adminOfferPreviewAudience = (
  aim: Pick<OfferForm, 'neighborhoodId' | 'segmentFilter'> & { cityId: string },
) =>
  dataOf(
    rpc('admin_offer_preview_audience', {
      p_city_id: aim.cityId.trim(),
      p_neighborhood_id: aim.neighborhoodId ?? null,
      p_segment_filter: aim.segmentFilter ?? {},
    }),
  );

export const adminOfferPublish = (offerId: string) => dataOf(rpc('admin_offer_publish', { p_offer_id: offerId }));

export const adminOfferArchive = (offerId: string) => dataOf(rpc('admin_offer_archive', { p_offer_id: offerId }));

type Wanted = { cityId?: string | null; status?: HyperlocalOffer['status'] | null; limit?: number };

export const adminOfferList = ({ cityId = null, status = null, limit }: Wanted = {}) =>
  dataOf(rpc('admin_offer_list', { p_city_id: cityId, p_status: status, p_limit: clampLimit(limit, 50, 500) }));

export const adminOfferDashboard = (offerId: string) => dataOf(rpc('admin_offer_dashboard', { p_offer_id: offerId }));
