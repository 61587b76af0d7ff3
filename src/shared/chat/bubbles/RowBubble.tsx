import { useMemo } from 'react';
import { type ChatKind, type MessageRow, toCanonical } from '@/lib/chat/chatModel';
import { MessageBubble, type MessageBubbleProps } from './MessageBubble';

type Props = Omit<MessageBubbleProps, 'msg' | 'replyTo'> & {
  row: MessageRow;
  module: ChatKind;
  /** The loaded rows, among which the quoted one is looked up. */
  byId: ReadonlyMap<string, MessageRow>;
};

/** The bubble of a raw row. It is redrawn when its row or the quoted one changes, not with every other. */
export function RowBubble({ row, module, byId, ...bubble }: Props) {
  const { myUid } = bubble;
  const msg = useMemo(() => toCanonical(row, module, myUid), [row, module, myUid]);
  const quoted = msg.replyToId ? byId.get(msg.replyToId) : undefined;
  const replyTo = useMemo(() => toCanonical(quoted, module, myUid), [quoted, module, myUid]);
  return <MessageBubble msg={msg} replyTo={replyTo} {...bubble} />;
}
