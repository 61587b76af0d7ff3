import { useEffect, useState } from 'react';
import { useLanguage } from '@/design/language/language';
import type { ChatKind, MessageRow, Metadata } from '@/lib/chat/chatModel';
import type { uploadAndSendVoice } from '@/lib/voice/voiceMessages';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useIsSeen } from '@/shared/navigation/useIsSeen';
import type { Attachment } from './composer/pickAttachment';
import { usePartnerPresence } from './features/presence';
import { useChatFeatures } from './features/useChatFeatures';
import { useThreadRows } from './list/useThreadRows';
import { usePoll } from './usePoll';

export type OpenThread = ReturnType<typeof useOpenThread>;

/** Sent again under the same id, a message is stored once. */
type Draft = { messageId: string; messageType: 'text'; content: string; metadata: Metadata };

/** Where a kind of chat keeps its messages, and what it can send. */
type Options = {
  module: ChatKind;
  myId: string;
  threadId: string | null;
  partnerId: string | null;
  jumpToMessageId?: string;
  /** The newest rows, newest first. It must throw when it fails. */
  read(threadId: string): Promise<MessageRow[]>;
  /** The rows after this time, read every few seconds beside realtime. */
  readSince?(time: string): Promise<MessageRow[]>;
  /** Returns the stored row, or throws. */
  send(draft: Draft, threadId: string): Promise<MessageRow>;
  /** The same for a photo or a document. A chat without it takes none. */
  sendFile?(file: Attachment, messageId: string): Promise<MessageRow>;
  /** Where voice notes go. A chat without it takes none. */
  voiceModule?: Parameters<typeof uploadAndSendVoice>[0]['module'];
  /** A new row of either side. */
  onArrived?(row: MessageRow): void;
};

/** For the list to be laid out. */
const OPENING_JUMP_MS = 350;

/** An open conversation, as `ThreadFrame` shows it: its rows, its partner, and the features that every chat has. */
export function useOpenThread(options: Options) {
  const { module, myId, threadId, partnerId, read, readSince, send, sendFile, voiceModule } = options;
  const { lang } = useLanguage();
  const presence = usePartnerPresence(partnerId);
  const messages = useThreadRows({ module, threadId, read, readSince, onArrived });
  const { rows } = messages;
  const isReady = messages.status === 'ready';
  // Not before the rows show: a thread that failed to load must not count as read.
  const features = useChatFeatures({
    module,
    threadId,
    myId,
    partnerId,
    lang,
    updateMessage: messages.update,
    enabled: isReady,
  });
  const { computeUnreadDivider } = features;
  useEffect(() => {
    if (isReady) computeUnreadDivider(rows);
  }, [isReady, rows, computeUnreadDivider]);

  function onArrived(row: MessageRow): void {
    options.onArrived?.(row);
    if (row.sender_id !== myId) features.onIncoming(row);
  }

  usePoll(messages.readNew, useIsSeen() && isReady && readSince !== undefined);

  const [jumpToId, setJumpToId] = useState<string | null>(null);
  const jumpOnOpening = useEffectEvent(() => options.jumpToMessageId && setJumpToId(options.jumpToMessageId));
  useEffect(() => {
    if (!isReady) return;
    const wait = setTimeout(() => jumpOnOpening(), OPENING_JUMP_MS);
    return () => clearTimeout(wait);
  }, [isReady]);

  return {
    ...{ module, myId, threadId, partnerId, lang, presence, messages, features, send, sendFile, voiceModule },
    jumpToId,
    /** Brings a message into view. */
    jumpTo: setJumpToId,
  };
}
