import { findText, tl } from '@/design/texts/chat';
import { tl as dealText } from '@/design/texts/deals';
import { getRentalLevels } from '@/lib/api/rentals/fees';
import { loadLatestRentalMessages } from '@/lib/api/rentals/messages';
import type { RentalRequest } from '@/lib/api/rentals/records';
import {
  getPartyProfiles,
  listMyActiveRentals,
  listMyIncomingRequests,
  listMyRentalRequestsAsRenter,
} from '@/lib/api/rentals/requestLists';
import { shownStatus } from '@/lib/rentals/shownStatus';
import type { InboxSource } from './inboxThread';
import { summariseMessages } from './summariseMessages';

const LISTED_WITHOUT_MESSAGES = ['pending', 'approved', 'deposit_paid', 'active', 'return_initiated'];

/** A request is listed also without its last words or the other's name. */
const orNone = <Row>(rows: Promise<Row[]>) => rows.catch((): Row[] => []);

export const rentalSource: InboxSource<RentalRequest> = {
  isSlow: true,
  async load({ userId, level }) {
    // What a renter has asked for is a chat from the start, and stays one after its end, as it does for the owner.
    const lists = await Promise.all([listMyActiveRentals(), listMyIncomingRequests(), listMyRentalRequestsAsRenter()]);
    const requests = [...new Map(lists.flat().map((request) => [request.id, request])).values()];
    if (requests.length === 0) return [];
    const otherOf = (request: RentalRequest) => (request.owner_id === userId ? request.renter_id : request.owner_id);
    const [messages, people, myLevel, { chatOpen }] = await Promise.all([
      orNone(loadLatestRentalMessages(requests.map(({ id }) => id))),
      orNone(getPartyProfiles(requests.map(otherOf))),
      level,
      getRentalLevels(),
    ]);
    const summaries = summariseMessages(messages, 'request_id', userId);

    return requests
      .filter(({ id, status }) => summaries.has(id) || LISTED_WITHOUT_MESSAGES.includes(status))
      .map((request) => {
        const isOwner = request.owner_id === userId;
        const isLocked = isOwner && myLevel < chatOpen;
        const summary = summaries.get(request.id);
        const other = people.find(({ id }) => id === otherOf(request));
        return {
          _module: 'rental',
          _id: `rnt_${request.id}`,
          _name: isLocked
            ? dealText('mm_new_enquiry')
            : other?.full_name?.trim() || tl(isOwner ? 'cix_renter' : 'cix_owner'),
          _role: isOwner ? 'owner' : 'renter',
          _avatar: isLocked ? null : other?.avatar_url,
          _context: request.rental_items?.title,
          _preview: isLocked ? tl('cix_verify_to_level_2_to', { n: chatOpen }) : (summary?.lastMessage ?? ''),
          _time: summary?.lastMessageAt ?? request.updated_at,
          _unread: summary?.unread ?? 0,
          _status: shownStatus(request),
          _recipientLocked: isLocked,
          _levelToOpen: chatOpen,
          _raw: request,
        };
      });
  },
  statusLabel: (status, lang) => findText(`rsb_${status}`, lang) ?? '',
  routeOf: ({ _raw: { id, status } }) => ({
    name: 'RentalManagement',
    params: {
      initialTab: status === 'active' || status === 'return_initiated' ? 'active' : 'requests',
      openChatRequestId: id,
    },
  }),
  routeOfHit: (hit) => ({
    name: 'RentalManagement',
    params: { initialTab: 'requests', openChatRequestId: hit.thread_id },
  }),
};
