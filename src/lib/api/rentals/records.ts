import type { MessageRow } from '../../chat/chatModel';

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
export type RentalItem = RentalCardRow & {
  description_text: string | null;
  pickup_location: string | null;
  terms_text: string | null;
  deposit_mode: string;
  payment_mode: string;
  grace_until: string | null;
  is_live: boolean;
  is_taken_down: boolean;
  has_access: boolean;
  has_pickup_location: boolean;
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

export type PartyProfile = {
  id: string;
  full_name: string | null;
  avatar_url: string | null;
  verification_level: number;
  reputation: number;
  trust_rank: number;
  home_city_id: string | null;
};

export type RequestedItem = Pick<
  RentalItem,
  'id' | 'title' | 'photos' | 'price_per_day_paise' | 'security_deposit_paise' | 'category' | 'subcategory' | 'city_id'
> &
  Partial<Pick<RentalItem, 'owner_id' | 'deposit_mode' | 'payment_mode' | 'terms_text'>>;

export type RentalRequest = {
  id: string;
  item_id: string;
  unit_id: string | null;
  renter_id: string | null;
  owner_id: string | null;
  status: RentalRequestStatus;
  /** Both are null for an enquiry. */
  start_date: string | null;
  end_date: string | null;
  pricing_unit: string;
  flow_bucket: RentalFlowBucket;
  unit_price_paise: number;
  qty_units: number;
  total_rent_paise: number;
  deposit_amount_paise: number;
  deposit_mode: string;
  payment_mode: string;
  terms_text: string | null;
  agreement_accepted_at: string | null;
  /** Set while a cancellation waits for the deposit's return. */
  cancel_requested_at: string | null;
  renter_completed: boolean;
  owner_completed: boolean;
  cash_rent_confirmed_by_renter: string | null;
  cash_rent_confirmed_by_owner: string | null;
  created_at: string;
  updated_at: string;
  rental_items?: RequestedItem;
  owner_profile?: PartyProfile | null;
  renter_profile?: PartyProfile | null;
};

export type RentalMessage = MessageRow & { request_id: string };

export type HandoverStage = 'pickup' | 'return';
export type HandoverPhoto = {
  id: string;
  request_id: string;
  uploaded_by: string | null;
  photo_url: string;
  photo_type: string;
  handover_stage: HandoverStage;
  note: string | null;
  created_at: string;
};

export type RentalDispute = {
  id: string;
  request_id: string;
  item_id: string;
  filed_by: string | null;
  filed_against: string | null;
  filer_role: 'owner' | 'renter';
  reason: string;
  description: string;
  evidence_urls: string[];
  response_text: string | null;
  response_evidence_urls: string[];
  response_at: string | null;
  status: 'open' | 'responded' | 'under_review' | 'resolved' | 'dismissed';
  auto_close_at: string;
  resolution: string | null;
  resolution_note: string | null;
  resolved_at: string | null;
  created_at: string;
};
