import { type ComponentProps, useEffect } from 'react';
import { useText } from '@/design/texts/market';
import { loadListingMessages, sendListingMessage } from '@/lib/api/market/enquiries';
import { holdInView } from '@/lib/chat/threadInView';
import { Strip } from '@/shared/chat/Strip';
import { ThreadFrame } from '@/shared/chat/ThreadFrame';
import { useOpenThread } from '@/shared/chat/useOpenThread';
import { useIsSeen } from '@/shared/navigation/useIsSeen';
import { drawCard } from './chat/DealEventCard';
import { talkName } from './deals/dealFacts';

type Frame = Omit<ComponentProps<typeof ThreadFrame>, 'thread'>;
type Props = Frame & {
  id: string;
  listingId: string;
  buyerId: string;
  myId: string;
  partnerId: string | null;
  jumpToMessageId?: string;
  /** The buyer's time is over: they read, and write again after another unlock. */
  isLocked?: boolean;
};

const NEWEST = 100;

/** The sheet around it, whose header is the thread's own. */
export const THREAD_SHEET = { noScroll: true, showCloseButton: false, contentStyle: { flexGrow: 1 } } as const;

/** A buyer's and a seller's conversation about a listing, with all that they have said about offers. */
export function EnquiryThread({ id, listingId, buyerId, myId, partnerId, jumpToMessageId, isLocked, ...frame }: Props) {
  const t = useText();
  const thread = useOpenThread({
    ...{ module: 'enquiry', threadId: id, myId, partnerId, jumpToMessageId },
    read: () => loadListingMessages({ listingId, buyerId, limit: NEWEST }),
    readSince: (since) => loadListingMessages({ listingId, buyerId, since }),
    send: ({ messageId, content }) => sendListingMessage({ listingId, buyerId, text: content, messageId }),
  });
  // While an offer is open, the notices of what arrives here name that.
  const offerId = thread.messages.rows.findLast((row) => row.offer_id)?.offer_id;
  const isSeen = useIsSeen();
  useEffect(() => {
    if (isSeen && offerId) return holdInView({ module: 'marketplace', threadId: offerId });
  }, [isSeen, offerId]);
  const composer = {
    talk: talkName(listingId, buyerId),
    maxLength: 2000,
    safety: t('mcx_nuvato_never_holds_money_pay'),
    quickReplies: { visible: false },
  };
  const strips = thread.messages.rows.length === 0 && <Strip icon="lock-closed" text={t('md_private_desc')} />;
  const closed = frame.closed || (isLocked && { text: t('mcx_unlock_over') });
  return <ThreadFrame {...{ thread, drawCard, composer, strips }} {...frame} closed={closed} />;
}
