import type { MessageRow } from '../../chat/chatModel';
import type { Tables } from '../../database';

export type RentalInventory = {
  listing_scope: 'single' | 'multi';
  units_total: number;
  units_available: number;
  units_occupied: number;
  availability_state: 'available' | 'unavailable';
  unavailable_reason: string | null;
  expected_free_on: string | null;
  is_available_now: boolean;
};

/** A row of `v_rental_items_card`: what everybody may know of a live listing. */
export type RentalCardRow = RentalInventory & {
  id: string;
  owner_id: string;
  title: string;
  photos: string[];
  category: string;
  subcategory: string | null;
  city_id: string;
  neighborhood_id: string | null;
  status: 'available' | 'paused';
  is_active: boolean;
  active_until: string | null;
  created_at: string;
  rent_type: string;
  pricing_unit: string;
  effective_pricing_unit: string;
  effective_price_paise: number;
  price_per_day_paise: number;
  price_per_period_paise: number | null;
  price_min_paise: number;
  price_max_paise: number;
  security_deposit_paise: number;
  listing_kind: 'product' | 'service';
  condition: string | null;
  owner_verified: boolean;
  /** Out of 5. */
  avg_rating: number | null;
  address_fuzzy_lat: number | null;
  address_fuzzy_lng: number | null;
  /** Without access only the answers that the category shows on cards. */
  specifications: Record<string, unknown>;
  description_text?: string | null;
};

/** A listing as one reader may see it: what that reader has not unlocked is null. */
export type RentalItem = Omit<RentalCardRow, 'owner_id'> & {
  owner_id: string | null;
  description_text: string | null;
  pickup_location: string | null;
  /** The true pin, for its owner alone. */
  lat: number | null;
  lng: number | null;
  terms_text: string | null;
  deposit_mode: string;
  payment_mode: string;
  grace_until: string | null;
  is_live: boolean;
  is_taken_down: boolean;
  has_access: boolean;
  /** The reader rents it, or has agreed to. */
  has_deal: boolean;
  /** The owner's level is enough to read a request. */
  owner_may_read: boolean;
  has_description: boolean;
  has_pickup_location: boolean;
  /** It is promised to others for longer than an unlock lasts, and can't be unlocked now. */
  is_booked: boolean;
  hidden_spec_count: number;
  unlock_expires_at: string | null;
  unlock_price_nc: number;
  waiting_count: number;
  is_waiting: boolean;
  comment_count: number;
};

export type RentalUnitRow = {
  id: string;
  label: string;
  unit_kind: string;
  specs: Record<string, string | number | boolean | string[] | null>;
  price_paise: number;
  security_deposit_paise: number | null;
  units_total: number;
  units_occupied: number;
  units_available: number;
  sort_order: number;
  is_active: boolean;
};

export type RentalRequestStatus =
  | 'pending'
  | 'approved'
  | 'deposit_paid'
  | 'handoff_unverified'
  | 'active'
  | 'return_initiated'
  | 'completed'
  | 'declined'
  | 'cancelled';

export type RentalFlowBucket = 'short_term' | 'long_term' | 'one_off';

export type PartyProfile = Pick<
  Tables<'profiles'>,
  'id' | 'full_name' | 'avatar_url' | 'verification_level' | 'reputation' | 'trust_rank' | 'home_city_id'
> & { home_city?: { name_hi: string | null } | null };

export type RequestedItem = Pick<
  RentalItem,
  'id' | 'title' | 'photos' | 'price_per_day_paise' | 'security_deposit_paise' | 'category' | 'subcategory' | 'city_id'
> &
  Partial<Pick<RentalItem, 'owner_id' | 'listing_kind' | 'deposit_mode' | 'payment_mode' | 'terms_text'>>;

/** Without dates it is an enquiry. `cancel_requested_at` is set while a cancellation waits for the deposit's return. */
export type RentalRequest = Tables<'rental_requests'> & {
  status: RentalRequestStatus;
  flow_bucket: RentalFlowBucket;
  rental_items?: RequestedItem;
  owner_profile?: PartyProfile | null;
  renter_profile?: PartyProfile | null;
  rental_disputes?: RentalDispute[];
};

export type RentalMessage = MessageRow & { request_id: string };

export type HandoverStage = 'pickup' | 'return';
export type HandoverPhoto = Tables<'rental_handover_photos'> & { handover_stage: HandoverStage };

export type RentalDispute = Tables<'rental_disputes'> & {
  filer_role: 'owner' | 'renter';
  status: 'open' | 'responded' | 'under_review' | 'resolved' | 'dismissed';
};
