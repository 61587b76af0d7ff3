/*
 * Loads and saves the rules that shape rental prices: offers, refund tiers for cancellations, and
 * surges. Offers and tiers are read from their tables but saved through `rpc`, with one function
 * for both new and existing rows. Surges are written straight to their table, with separate
 * functions to add, switch and delete them. Each result passes through `dataOf`.
 */
import { rightDate } from '../../clock';
import '@/design/texts/rentals/refusals';
import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';

/**
 * A null id marks a row that isn't stored yet. `Omit` accepts keys that a row lacks, so this one
 * type serves offers, which count redemptions, as well as tiers.
 */
type Unsaved<Row> = Omit<Row, 'id' | 'created_at' | 'redemptions'> & { id: string | null };
export type RentalOffer = Tables<'rental_offers'>;
export type CancellationTier = Tables<'rental_cancellation_policy'>;
export type Surge = Tables<'rental_surge_overrides'>;

const DESCENDING = { ascending: false };
/**
 * A function and not a constant, so that each query starts from a fresh builder.
 */
const surges = () => supabase.from('rental_surge_overrides');

export const loadOffers = () =>
  dataOf(supabase.from('rental_offers').select('*').order('starts_at', DESCENDING), 'Failed to load offers');

/**
 * Sends the whole offer, so a caller that changes one field must pass the others along with their
 * present values.
 */
export const saveOffer = (offer: Unsaved<RentalOffer>) =>
  dataOf(
    rpc('admin_save_rental_offer', {
      p_id: offer.id,
      p_offer_kind: offer.offer_kind,
      p_title: offer.title,
      p_description: offer.description,
      p_city_id: offer.city_id,
      p_category: offer.category,
      p_subcategory: offer.subcategory,
      p_discount_pct: offer.discount_pct,
      p_discount_flat_paise: offer.discount_flat_paise,
      p_free_first_n: offer.free_first_n,
      p_min_user_level: offer.min_user_level,
      p_max_redemptions_per_user: offer.max_redemptions_per_user,
      p_total_budget_paise: offer.total_budget_paise,
      p_starts_at: offer.starts_at,
      p_ends_at: offer.ends_at,
      p_is_active: offer.is_active,
    }),
  );

/**
 * Keeps the tiers of one category and subcategory together, and within them puts the longest
 * notice first: 48 hours before 24 before 0.
 */
export const loadTiers = () =>
  dataOf(
    supabase
      .from('rental_cancellation_policy')
      .select('*')
      .order('category')
      .order('subcategory')
      .order('hours_before_pickup_min', DESCENDING),
    'Failed to load tiers',
  );

/**
 * Like `saveOffer`, sends every field and leaves a null id for a new tier.
 */
export const saveTier = (tier: Unsaved<CancellationTier>) =>
  dataOf(
    rpc('admin_save_cancellation_policy', {
      p_id: tier.id,
      p_category: tier.category,
      p_subcategory: tier.subcategory,
      p_hours_min: tier.hours_before_pickup_min,
      p_hours_max: tier.hours_before_pickup_max,
      p_refund_pct: tier.refund_pct,
      p_notes: tier.notes,
      p_is_active: tier.is_active,
    }),
  );

/**
 * Active surges come first, since true sorts above false in descending order; within each group
 * the latest start leads.
 */
export const loadOverrides = () =>
  dataOf(surges().select('*').order('is_active', DESCENDING).order('active_from', DESCENDING), 'Failed to load surges');

/**
 * The omitted columns aren't the caller's to give, so the table has to fill them in.
 */
export const addSurge = (surge: Omit<Surge, 'id' | 'is_active' | 'active_from' | 'updated_at'>) =>
  dataOf(surges().insert(surge), 'Could not create');

/**
 * Sets `updated_at` along with the flag, from the app's `rightDate` clock and not from the
 * database's.
 */
export const switchSurge = (id: string, is_active: boolean) =>
  dataOf(surges().update({ is_active, updated_at: rightDate().toISOString() }).eq('id', id), 'Toggle failed');

export const deleteSurge = (id: string) => dataOf(surges().delete().eq('id', id), 'Delete failed');
