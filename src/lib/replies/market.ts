import type {
  CategoryPricing,
  Listing,
  ListingContact,
  ListingDetail,
  MarketplaceOfferStatus,
  Quote,
} from '../api/market/types';
import type { MessageRow } from '../chat/chatModel';
import type { HandoffSecret } from '../handover/totpFromSecret';
import type { MarketplaceFieldDef } from '../market/listingModel';
import type { Reply } from './reply';

type Decision = Reply<{ status: MarketplaceOfferStatus }>;
type EnquiryMessage = Pick<MessageRow, 'id' | 'sender_id' | 'message_type' | 'message_text' | 'created_at'> & {
  is_mine: boolean;
};
type EnquiryThread = {
  id: string;
  listing_id: string;
  buyer_id: string;
  i_am_seller: boolean;
  other_id: string | null;
  other_name: string | null;
  other_avatar: string | null;
  listing_title: string;
  listing_image: string | null;
  price_inr: number | null;
  last_message: string | null;
  last_at: string;
  unread: number;
  /** The offer in whose chat the two go on talking. */
  offer_id: string | null;
  /** Their newest offer, also after its end. Its chat leads to wherever they talk. */
  last_offer_id: string | null;
  /** The reader has to unlock the listing before they write. */
  is_locked: boolean;
};

export interface MarketReplies {
  marketplace_accept_offer: Decision;
  marketplace_add_comment: string;
  marketplace_counter_offer: Reply;
  marketplace_create_listing: string;
  marketplace_decline_offer: Decision;
  marketplace_dispute_respond: Reply;
  marketplace_edit_listing: Reply;
  marketplace_file_dispute: string;
  marketplace_get_category_schema: {
    fields: MarketplaceFieldDef[];
    category_label: string | null;
    pricing: CategoryPricing | null;
  };
  marketplace_get_listing_contact: ListingContact;
  marketplace_get_listing_detail: ListingDetail | null;
  marketplace_get_listing_thread: Pick<EnquiryThread, 'offer_id' | 'last_offer_id' | 'is_locked'> & {
    id: string | null;
    is_seller: boolean;
    is_closed: boolean | null;
    messages: EnquiryMessage[];
  };
  marketplace_handover_issue_secret: HandoffSecret;
  marketplace_handover_verify_code: Reply;
  marketplace_list_listing_threads: { threads: EnquiryThread[] };
  marketplace_my_counts: Record<
    'sent' | 'incoming' | 'active' | 'completed' | 'disputes' | 'to_answer' | 'saved' | 'enquiries',
    number
  >;
  marketplace_offer_cancel: Reply;
  marketplace_offer_cancel_cost: number | null;
  marketplace_offer_complete: Reply<{ both_done: boolean }>;
  marketplace_offer_create: string;
  marketplace_offer_decide: Decision;
  marketplace_offer_deny: Reply;
  marketplace_offer_from_chat: string;
  marketplace_offer_set_meetup: Reply;
  marketplace_quote: Quote;
  marketplace_quote_city: Quote;
  marketplace_quote_relist: Reply<{ fee_nc: number; balance_nc: number; affordable: boolean }>;
  marketplace_rate_user: Reply;
  marketplace_record_sale: Reply<{ quantity_sold: number }> | null;
  marketplace_relist: Reply<{ fee_charged: number }>;
  marketplace_report_listing: Reply<{ already_reported: boolean; report_id: string }>;
  marketplace_search_listings: { items: Listing[]; total: number; has_more: boolean; limit: number; offset: number };
  marketplace_send_listing_message: MessageRow;
  marketplace_send_message: MessageRow;
  marketplace_set_listing_contact: Reply;
  marketplace_unlist: Reply<{ offers_cancelled: number }>;
  marketplace_unlock_chat: Reply<{
    unlocked: boolean;
    already_unlocked: boolean;
    already_owner: boolean;
    fee_paid?: number;
    dispute_deadline?: string | null;
  }>;
  marketplace_update_quantity: Reply<{ available: number; extra_fee_charged: number }>;
}
