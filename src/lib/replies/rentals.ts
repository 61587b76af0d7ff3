import type {
  RentalCardRow,
  RentalFlowBucket,
  RentalInventory,
  RentalItem,
  RentalMessage,
  RentalRequestStatus,
  RentalUnitRow,
} from '../api/rentals/records';
import type { HandoffSecret } from '../handover/totpFromSecret';
import type { MagicFormField } from '../items/formFields';
import type { UnitTemplate } from '../rentals/unitTypes';
import type { Reply } from './reply';

type Step<More = unknown> = Reply<{ request_id: string; status: RentalRequestStatus; cancel_pending: boolean } & More>;
type Completion = Step<{
  both_done: boolean;
  deposit_due: boolean;
  deposit_released: boolean;
  /** Whole rupees, despite its name. */
  deposit_amount_nc: number;
  deposit_mode: string;
}>;
type Stock = Reply<RentalInventory & { item_id: string; waiting_count: number }>;
type Listed = Reply<{ item_id: string; fee_nc: number; active_until: string }>;
type Unlock = Reply<{
  fee_paid: number;
  free: boolean;
  already_unlocked: boolean;
  unlock_id: string;
  tx_id: string | null;
  expires_at: string;
}>;
type Rated = Reply<{ recorded: boolean }>;

export interface RentalsReplies {
  rental_chat_resolve_flow: { bucket: RentalFlowBucket | null };
  rental_events_post: Reply;
  rental_handover_issue_secret: HandoffSecret;
  rental_handover_verify_code: Step;
  rental_offers_redeem: Reply<{ redemptions: number }>;
  rentals_browse: RentalCardRow[];
  rentals_category_schema: {
    id: string;
    label: string;
    icon: string;
    parent_id: string | null;
    rent_type: string;
    pricing_unit: string;
    inventory_mode: 'count' | 'units' | 'none';
    fields: MagicFormField[];
    unit_template: UnitTemplate;
    seeker_filters: unknown[];
    card_specs: string[];
    flow: { bucket?: RentalFlowBucket };
  } | null;
  rentals_check_unlock: { unlocked: boolean; expires_at: string | null };
  rentals_confirm_cash_deposit: Step;
  rentals_confirm_cash_rent: Step;
  rentals_create_item: Listed;
  rentals_create_item_v2: Listed;
  rentals_edit_item: Reply<{ item_id: string }>;
  rentals_file_dispute: Reply<{ dispute_id: string; fee_nc: number }>;
  rentals_get_full_item: RentalItem | null;
  rentals_get_units: RentalUnitRow[];
  rentals_item_detail: RentalItem | null;
  rentals_item_set_units: Stock;
  rentals_moderator_vote_dispute: Reply;
  rentals_my_counts: Record<'requests' | 'incoming' | 'active' | 'disputes' | 'to_answer', number>;
  rentals_my_items: RentalItem[];
  rentals_my_saved: {
    save_id: string;
    rental_id: string;
    state: 'live' | 'paused' | 'removed';
    saved_at: string;
    title: string;
    photo: string | null;
  }[];
  rentals_rate_person: Rated;
  rentals_rate_product: Rated;
  rentals_relist_item: Listed;
  rentals_request_accept_agreement: Step;
  rentals_request_accept_offer: Step;
  rentals_request_ack_rent_release: Step;
  rentals_request_activate: Step;
  rentals_request_assign_unit: Step;
  rentals_request_cancel: Step;
  rentals_request_complete: Completion;
  rentals_request_confirm_cash_received: Step;
  rentals_request_confirm_return: Completion;
  rentals_request_confirm_visit: Step;
  rentals_request_create: Step;
  rentals_request_create_v2: Step;
  rentals_request_deposit_reminder: Step<{ already_reminded: boolean }>;
  rentals_request_initiate_return: Step;
  rentals_request_not_over: Step;
  rentals_request_not_yet: Step;
  rentals_request_owner_decide: Step;
  rentals_request_owner_returned_cash: Step;
  rentals_request_pay_deposit: Step;
  rentals_request_promise_cash_deposit: Step;
  rentals_request_renter_confirmed_cash_return: Step;
  rentals_respond_dispute: Reply<{ status: string }>;
  rentals_send_message: RentalMessage;
  rentals_set_availability: Stock;
  rentals_unit_set_occupied: Stock;
  rentals_units_replace: Stock;
  rentals_unlist_item: Reply<{ item_id: string }>;
  rentals_unlock_contact: Unlock;
  rentals_unlock_listing: Unlock;
  rentals_unlock_owner: Unlock;
  rentals_waitlist_join: Stock;
  // Without a number once the listing is gone.
  rentals_waitlist_leave: Reply<Partial<RentalInventory & { item_id: string; waiting_count: number }>>;
}
