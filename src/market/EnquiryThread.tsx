import type { ComponentProps } from 'react';
import { useText } from '@/design/texts/market';
import { loadListingMessages, sendListingMessage } from '@/lib/api/market/enquiries';
import { Strip } from '@/shared/chat/Strip';
import { ThreadFrame } from '@/shared/chat/ThreadFrame';
import { useOpenThread } from '@/shared/chat/useOpenThread';
import { drawCard } from './chat/DealEventCard';

type Frame = Omit<ComponentProps<typeof ThreadFrame>, 'thread'>;
type Props = Frame & { id: string; listingId: string; buyerId: string; myId: string; partnerId: string | null };

const NEWEST = 100;

/** The sheet around it, whose header is the thread's own. */
export const THREAD_SHEET = { noScroll: true, showCloseButton: false, contentStyle: { flexGrow: 1 } } as const;

/** A buyer's and a seller's conversation about a listing, while there is no offer in whose chat it goes on. */
export function EnquiryThread({ id, listingId, buyerId, myId, partnerId, ...frame }: Props) {
  const t = useText();
  const thread = useOpenThread({
    ...{ module: 'enquiry', threadId: id, myId, partnerId },
    read: () => loadListingMessages({ listingId, buyerId, limit: NEWEST }),
    send: ({ messageId, content }) => sendListingMessage({ listingId, buyerId, messageId, text: content }),
  });
  const composer = { maxLength: 2000, safety: t('mcx_nuvato_never_holds_money_pay'), quickReplies: { visible: false } };
  const strips = thread.messages.rows.length === 0 && <Strip icon="lock-closed" text={t('md_private_desc')} />;
  return <ThreadFrame {...{ thread, drawCard, composer, strips }} {...frame} />;
}
