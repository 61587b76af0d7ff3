/*
 * Holds a listing while it is being written and posts it. The chosen category drives two loads,
 * its pricing and its schema, and from these come the fee, the least number of photos and the
 * extra fields to ask. The form handed out is what was typed, with its neighbourhood checked
 * against the current city. Submitting sends the photos first, then creates the listing with a fee
 * ceiling, and reads the pricing again if that fails.
 */
import { getMarketplaceCategoryLabel, getMarketplaceSubcategoryLabel } from '@/constants/market/marketplaceCategories';
import type { Missing } from '@/design/forms/Asked';
import { useFormState } from '@/design/forms/useFormState';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { getMarketplaceCategoryPricing } from '@/lib/api/market/fees';
import { createMarketplaceListing, getCategorySchema, uploadMarketplacePhoto } from '@/lib/api/market/posting';
import { safeErr } from '@/lib/api/result';
import { useItem } from '@/lib/loading/useItem';
import { sendEach } from '@/platform/sending';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { payAgreed } from '@/shared/credits/payAgreed';
import { useOfferVerification } from '@/shared/gates/useLevels';
import { type Submission, useSubmission } from '@/shared/posting/useSubmission';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { answersTo } from './categoryFields';
import {
  batchesOf,
  conditionOf,
  firstUnmet,
  type ListingForm,
  type ListingPrefill,
  quantityOf,
  startForm,
} from './listingForm';

export type ListingDraft = ReturnType<typeof useListingForm>;

/** A listing being written: what is filled in, what its category asks and costs, and the posting itself. */
export function useListingForm(prefill: ListingPrefill | undefined, allowLeaving: () => void) {
  const t = useText();
  const { lang } = useLanguage();
  const userId = useAuth().user?.id;
  // Stays undefined until a city is chosen. The `hasCity` flag given to `firstUnmet` reports that
  // to the form.
  const cityId = useCity().selectedCity?.id;
  const areas = useNeighborhoods(cityId);
  const offerVerification = useOfferVerification();
  const [typed, setTyped] = useFormState('form', () => startForm(prefill));
  const { categoryId, subcategoryId } = typed;
  // With no category there is no loader, so nothing is requested until one is picked. The category
  // id is also the key, so another category brings its own pricing.
  const pricing = useItem(categoryId, categoryId ? () => getMarketplaceCategoryPricing(categoryId) : null);
  const schema = useItem(
    [categoryId, subcategoryId],
    categoryId ? () => getCategorySchema({ categoryId, subcategoryId }) : null,
  );

  // Another city offers other neighbourhoods.
  const area = areas.options.find(({ id }) => id === typed.neighborhoodId);
  // The chosen id counts only while the current city's options contain it. `typed` keeps the old
  // id, so going back to the first city brings the choice back.
  const form = { ...typed, neighborhoodId: area?.id ?? null };
  const fields = schema.item?.fields ?? [];
  // This is 0 both for a free category and while the pricing is not there yet. `unknownTerms`
  // tells the two apart, so the number must not be read alone as "free".
  const feePerBatch = pricing.item?.listing_fee_nc ?? 0;
  // A fee of 5 for each batch and a form that makes 3 batches gives 15.
  const fee = feePerBatch * batchesOf(form);
  // One photo is the floor even if the category asks for none: 0 becomes 1, and 3 stays 3.
  const minPhotos = Math.max(1, pricing.item?.min_photos ?? 1);

  /** Nothing is posted at a fee that the seller hasn't seen. */
  function unknownTerms(): Missing | undefined {
    // The order matters. A category without pricing points the seller to the category field, and a
    // failure in either load is told before the other's loading, so that it isn't hidden behind a
    // wait. The schema alone being missing holds nothing back, as `fields` is then empty.
    if (pricing.status === 'missing') return { text: t('al_category_closed'), field: 'category' };
    if (pricing.status === 'failed' || schema.status === 'failed') return { text: t('al_fee_not_loaded') };
    if (pricing.status === 'loading' || schema.status === 'loading') return { text: t('al_fee_loading') };
  }

  async function submit({ post }: Submission) {
    // The listing needs the results of these uploads, so they come first. Only the photo at place
    // 0 is uploaded with the thumbnail flag, so the order of the photos matters.
    const images = await sendEach(form.photos, (uri, place) =>
      uploadMarketplacePhoto({ uri, userId, thumbnail: place === 0 }),
    );
    // Built from `form` and not from `typed`, so a neighbourhood of another city can't slip in. A
    // blank meeting point or phone goes as null.
    const listing = {
      cityId,
      neighborhoodId: form.neighborhoodId,
      locality: area?.name ?? '',
      title: form.title.trim(),
      description: form.description.trim(),
      categoryId,
      categoryLabel: getMarketplaceCategoryLabel(categoryId),
      subcategoryId,
      subcategoryLabel: getMarketplaceSubcategoryLabel(categoryId, subcategoryId),
      priceInr: form.price,
      type: form.type,
      condition: conditionOf(form),
      isNegotiable: form.isNegotiable,
      pickupLocation: form.meetingPoint.trim() || null,
      images,
      contactPhone: form.phone || null,
      quantity: quantityOf(form),
      fields: answersTo(fields, form.answers),
      latitude: form.pin?.lat,
      longitude: form.pin?.lng,
      locationLabel: form.pin?.address,
    };
    // `create` leaves the fee ceiling open for `payAgreed` to fill in, while `post` supplies the
    // form key that goes with the listing.
    try {
      const create = (maxFeeNc: number) =>
        post((formKey) => createMarketplaceListing({ ...listing, formKey, maxFeeNc }));
      // The fee passed here is the one worked out for this render. A null result becomes
      // undefined.
      return (await payAgreed(fee, create, pricing.reload)) ?? undefined;
    } catch (error) {
      // The fee or the number of photos may have changed while the form was open.
      await pricing.reload();
      // An error that names the verification level leads to the offer to verify, and `submit` then
      // ends without throwing. The dot stands for one character of any kind, so "verification
      // level" and "verification_level" both match. Other errors go on to `useSubmission`.
      if (!/verification.level/i.test(safeErr(error))) throw error;
      void offerVerification(t('al_verify_to_post'));
    }
  }

  return {
    form,
    // Merges into the latest state and not into the rendered one, so two changes in the same
    // moment both survive.
    change: (part: Partial<ListingForm>) => setTyped((last) => ({ ...last, ...part })),
    cityId,
    areas,
    fields,
    minPhotos,
    feePerBatch,
    fee,
    unmet:
      firstUnmet(form, { hasCity: Boolean(cityId), hasNoAreas: areas.isNone, minPhotos, fields }, lang) ??
      unknownTerms(),
    /** Reads again what failed to load. */
    retry() {
      // A part that has loaded is left alone, so retrying a failed schema doesn't fetch the
      // pricing again.
      for (const part of [pricing, schema]) if (part.status === 'failed') void part.reload();
    },
    submission: useSubmission(submit, t('errx_submit'), { module: 'market', typed: form, allowLeaving }),
  };
}
