import { modLang } from '@/design/language/language';
import { at, findText, tl } from '@/design/texts/chat';
import { tl as dealText, findText as findDealText } from '@/design/texts/deals';
import { findDealStatus } from '@/jobs/public/dealStatuses';
import { findOfferOfEnquiry } from '@/lib/api/market/enquiries';
import type { ChatKind } from '@/lib/chat/chatModel';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import { priceLabel } from '@/lib/market/listingLabels';
import { shownStatus } from '@/lib/rentals/shownStatus';
import type { InboxSource } from './inboxThread';

const hire: InboxSource = {
  roles: { a: 'hiring', b: 'working' },
  nameless: () => at('user', modLang),
  contextOf: ({ topic, facts }) => (facts.role ? roleShort(facts.role, modLang) : topic),
  statusLabel: (status, lang) =>
    findDealStatus(status)?.[lang === 'hi' ? 'label_hi' : 'label_en'] ?? at('ci_talking', lang),
  routeOf: ({ _raw }) => ({ name: 'HireChat', params: { conversationId: _raw.id } }),
  routeOfHit: (hit) => ({ name: 'HireChat', params: { conversationId: hit.thread_id } }),
};

const friend: InboxSource = {
  nameless: () => tl('fcx_friend'),
  statusLabel: (status, lang) => at(status === 'closed' ? 'fcx_closed' : 'ci_friends', lang),
  routeOf: ({ _raw, _name }) => ({
    name: 'FriendChat',
    params: { userId: _raw.partner_id, conversationId: _raw.id, friendName: _name },
  }),
  routeOfHit: (hit) => ({ name: 'FriendChat', params: { conversationId: hit.thread_id } }),
};

const marketplace: InboxSource = {
  roles: { a: 'buying', b: 'selling' },
  nameless: ({ side }) => dealText(side === 'a' ? 'mm_seller' : 'mm_buyer'),
  // An offer that ran out ends by a mere "Update".
  stepOf: ({ words, said_as, facts: { status, price_inr } }) =>
    words ||
    findDealText(`mc_ended_${status}`, modLang) ||
    findDealText(`mc_event_${said_as}`, modLang) ||
    priceLabel(price_inr),
  statusLabel: (status, lang) => findDealText(`mm_st_${status}`, lang) ?? '',
  // Questions that have led to no offer have a list of their own.
  routeOf: ({ _raw: { id } }) =>
    id
      ? { name: 'MarketplaceChat', params: { offerId: id } }
      : { name: 'MarketplaceManagement', params: { initialTab: 'enquiries' } },
  routeOfHit: (hit) => ({ name: 'MarketplaceChat', params: { offerId: hit.thread_id } }),
};

/** What was said outside of a running offer. The inbox lists it as the marketplace's. */
const enquiry: InboxSource = {
  ...marketplace,
  async routeOfHit({ thread_id: openEnquiry }) {
    // Without an answer, "My deals" leads there too, and can be asked again.
    const offerId = await findOfferOfEnquiry(openEnquiry).catch(() => null);
    if (offerId) return { name: 'MarketplaceChat', params: { offerId } };
    return { name: 'MarketplaceManagement', params: { initialTab: 'enquiries', openEnquiry } };
  },
};

const rental: InboxSource = {
  roles: { a: 'renter', b: 'owner' },
  nameless: ({ side }) => tl(side === 'a' ? 'cix_owner' : 'cix_renter'),
  stepOf: () => '',
  statusOf: ({ facts }) => shownStatus(facts),
  statusLabel: (status, lang) => findText(`rsb_${status}`, lang) ?? '',
  routeOf: ({ _raw: { id, facts } }) => ({
    name: 'RentalManagement',
    params: {
      initialTab: facts.status === 'active' || facts.status === 'return_initiated' ? 'active' : 'requests',
      openChatRequestId: id,
    },
  }),
  routeOfHit: (hit) => ({
    name: 'RentalManagement',
    params: { initialTab: 'requests', openChatRequestId: hit.thread_id },
  }),
};

export const INBOX_SOURCES: Record<ChatKind, InboxSource> = { hire, friend, marketplace, enquiry, rental };
