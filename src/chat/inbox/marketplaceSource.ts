import { modLang } from '@/design/language/language';
import { tl } from '@/design/texts/chat';
import { tl as dealText, findText } from '@/design/texts/deals';
import { findOfferOfEnquiry, type ListingEnquiryThread, listListingThreads } from '@/lib/api/market/enquiries';
import { listMyIncomingOffers, listMySentOffers } from '@/lib/api/market/offerLists';
import { loadNewestOfferMessages } from '@/lib/api/market/offerMessages';
import type { Offer } from '@/lib/api/market/types';
import type { MessageRow } from '@/lib/chat/chatModel';
import { priceLabel } from '@/lib/market/listingLabels';
import { hasEnded } from '@/lib/market/offerEnds';
import type { InboxSource, InboxThread } from './inboxThread';
import { summariseMessages } from './summariseMessages';

const LIVE = ['pending', 'accepted', 'meetup_set'];

/** A step of the deal: what somebody has added to it, else its name. */
const stepOf = (row: MessageRow | undefined) => row && (row.message_text || findText(`mc_event_${row.kind}`, modLang));

export const QUESTIONS = 'questions';

/** What buyers ask without an offer has a list of its own, to which one row leads. */
function questionsRow(asked: ListingEnquiryThread[]): InboxThread[] {
  const [newest] = asked;
  if (!newest) return [];
  return [
    {
      _module: 'marketplace',
      _id: QUESTIONS,
      _name: tl('cix_questions'),
      _context: newest.listing_title,
      _preview: newest.last_message ?? '',
      _time: newest.last_at,
      _unread: asked.reduce((sum, { unread }) => sum + unread, 0),
      _raw: { id: QUESTIONS },
    },
  ];
}

export const marketplaceSource: InboxSource = {
  isSlow: true,
  load,
  statusLabel: (status, lang) => findText(`mm_st_${status}`, lang) ?? '',
  routeOf: ({ _raw }) =>
    _raw.id === QUESTIONS
      ? { name: 'MarketplaceManagement', params: { initialTab: 'enquiries' } }
      : { name: 'MarketplaceChat', params: { offerId: _raw.id } },
  routeOfHit: (hit) => ({ name: 'MarketplaceChat', params: { offerId: hit.thread_id } }),
};

/** What was said outside of a running offer. Its rows are those of the marketplace. */
export const enquirySource: InboxSource = {
  ...marketplaceSource,
  load: async () => [],
  async routeOfHit({ thread_id: openEnquiry }) {
    // Without an answer, "My deals" leads there too, and can be asked again.
    const offerId = await findOfferOfEnquiry(openEnquiry).catch(() => null);
    if (offerId) return { name: 'MarketplaceChat', params: { offerId } };
    return { name: 'MarketplaceManagement', params: { initialTab: 'enquiries', openEnquiry } };
  },
};

type Pair = Pick<Offer, 'listing_id' | 'buyer_id'>;
const isSamePair = (one: Pair) => (other: Pair) =>
  one.listing_id === other.listing_id && one.buyer_id === other.buyer_id;

/** A buyer and a seller have one row about a listing, however often they deal: that of what runs, else of their newest offer. */
async function load({ userId }: { userId: string }): Promise<InboxThread[]> {
  const [sent, incoming, asked] = await Promise.all([listMySentOffers(), listMyIncomingOffers(), listListingThreads()]);
  const offers = [...sent, ...incoming].sort((one, other) => Number(hasEnded(one)) - Number(hasEnded(other)));
  const messages = await loadNewestOfferMessages(offers.map(({ id }) => id));
  const summaries = summariseMessages(messages, 'offer_id', userId);
  const rows = offers
    .filter((offer) => offers.find(isSamePair(offer)) === offer)
    .filter((offer) => summaries.has(offer.id) || LIVE.includes(offer.status))
    .map((offer) => {
      const summary = summaries.get(offer.id);
      const enquiry = hasEnded(offer) ? asked.find(isSamePair(offer)) : undefined;
      const isSeller = offer.seller_id === userId;
      const other = isSeller ? offer.buyer_profile : offer.seller_profile;
      return {
        _module: 'marketplace' as const,
        _id: `marketplace_${offer.id}`,
        _name: other?.full_name?.trim() || dealText(isSeller ? 'mm_buyer' : 'mm_seller'),
        _role: isSeller ? ('selling' as const) : ('buying' as const),
        _avatar: other?.avatar_url,
        _context: offer.marketplace_listings?.title,
        _preview:
          enquiry?.last_message ||
          summary?.lastMessage ||
          stepOf(messages.find((row) => row.offer_id === offer.id)) ||
          priceLabel(offer.offered_price_inr),
        _time: enquiry?.last_at ?? summary?.lastMessageAt ?? offer.updated_at,
        _unread: enquiry?.unread ?? summary?.unread ?? 0,
        _status: offer.status,
        _raw: offer,
      };
    });
  const isListed = (thread: ListingEnquiryThread) => rows.some(({ _raw }) => isSamePair(thread)(_raw));
  return [...rows, ...questionsRow(asked.filter((thread) => !thread.offer_id && !isListed(thread)))];
}
