import { useLanguage } from '@/design/language/language';
import { loadListingMessages, markListingMessagesRead } from '@/lib/api/market/enquiries';
import type { Offer } from '@/lib/api/market/types';
import { useItem } from '@/lib/loading/useItem';
import { RowBubble } from '@/shared/chat/bubbles/RowBubble';
import { drawCard } from './DealEventCard';

const NEWEST = 100;
const NONE = new Map();

type Props = { offer: Pick<Offer, 'id' | 'listing_id' | 'buyer_id'>; myId: string };

/** What the two have said about earlier offers stays in the chats of those, and is read above this one's. */
export function EarlierTalk({ offer: { id, listing_id: listingId, buyer_id: buyerId }, myId }: Props) {
  const { lang } = useLanguage();
  const { item } = useItem([id], async () => {
    const rows = buyerId ? await loadListingMessages({ listingId, buyerId, limit: NEWEST }) : [];
    const earlier = rows.filter((row) => row.offer_id !== id).reverse();
    if (earlier.some((row) => !row.is_read)) void markListingMessagesRead({ listingId, buyerId });
    return earlier;
  });
  return item?.map(
    (row) => drawCard(row) ?? <RowBubble key={row.id} {...{ row, lang }} module="enquiry" byId={NONE} myUid={myId} />,
  );
}
