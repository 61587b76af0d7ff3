import { modLang } from '@/design/language/language';
import { tl } from '@/design/texts/chat';
import { tl as dealText, findText } from '@/design/texts/deals';
import { listListingThreads } from '@/lib/api/market/enquiries';
import { getMarketplaceVerificationConfig } from '@/lib/api/market/fees';
import { listMyIncomingOffers, listMySentOffers } from '@/lib/api/market/offerLists';
import { loadNewestOfferMessages } from '@/lib/api/market/offerMessages';
import type { MessageRow } from '@/lib/chat/chatModel';
import { priceLabel } from '@/lib/market/listingLabels';
import type { InboxSource, InboxThread } from './inboxThread';
import { summariseMessages } from './summariseMessages';

const LIVE = ['pending', 'accepted', 'meetup_set'];

/** A step of the deal: what somebody has added to it, else its name. */
const stepOf = (row: MessageRow | undefined) => row && (row.message_text || findText(`mc_event_${row.kind}`, modLang));

export const QUESTIONS = 'questions';

/** What buyers ask without an offer has a list of its own, to which one row leads. */
async function loadQuestions(): Promise<InboxThread[]> {
  const asked = (await listListingThreads()).filter(({ offer_id }) => !offer_id);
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
  load: async (reader) => (await Promise.all([loadOffers(reader), loadQuestions()])).flat(),
  statusLabel: (status, lang) => findText(`mm_st_${status}`, lang) ?? '',
  routeOf: ({ _raw }) =>
    _raw.id === QUESTIONS
      ? { name: 'MarketplaceManagement', params: { initialTab: 'enquiries' } }
      : { name: 'MarketplaceChat', params: { offerId: _raw.id } },
  routeOfHit: (hit) => ({ name: 'MarketplaceChat', params: { offerId: hit.thread_id } }),
};

async function loadOffers({ userId, level }: Parameters<InboxSource['load']>[0]): Promise<InboxThread[]> {
  const [sent, incoming, { chatOpen }, myLevel] = await Promise.all([
    listMySentOffers(),
    listMyIncomingOffers(),
    getMarketplaceVerificationConfig(),
    level,
  ]);
  const offers = [...sent, ...incoming];
  const messages = await loadNewestOfferMessages(offers.map(({ id }) => id));
  const summaries = summariseMessages(messages, 'offer_id', userId);
  return offers
    .filter((offer) => summaries.has(offer.id) || LIVE.includes(offer.status))
    .map((offer) => {
      const summary = summaries.get(offer.id);
      const isSeller = offer.seller_id === userId;
      const isLocked = isSeller && myLevel < chatOpen;
      const other = isSeller ? offer.buyer_profile : offer.seller_profile;
      return {
        _module: 'marketplace',
        _id: `marketplace_${offer.id}`,
        _name: isLocked
          ? dealText('mm_new_enquiry')
          : other?.full_name?.trim() || dealText(isSeller ? 'mm_buyer' : 'mm_seller'),
        _role: isSeller ? 'selling' : 'buying',
        _avatar: isLocked ? null : other?.avatar_url,
        _context: offer.marketplace_listings?.title,
        _preview: isLocked
          ? tl('cix_verify_to_level_2_to', { n: chatOpen })
          : summary?.lastMessage ||
            stepOf(messages.find((row) => row.offer_id === offer.id)) ||
            priceLabel(offer.offered_price_inr),
        _time: summary?.lastMessageAt ?? offer.updated_at,
        _unread: summary?.unread ?? 0,
        _status: offer.status,
        _recipientLocked: isLocked,
        _levelToOpen: chatOpen,
        _raw: offer,
      };
    });
}
