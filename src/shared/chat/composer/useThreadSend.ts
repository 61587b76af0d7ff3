import { useRef, useState } from 'react';
import { tl } from '@/design/texts/chat';
import { friendlySendError } from '@/lib/api/chat/chatActions';
import { createOptimisticMessage } from '@/lib/api/chat/chatService';
import type { MessageRow, Metadata } from '@/lib/chat/chatModel';
import { createWriteKey } from '@/lib/writeKey';
import { showAlert } from '@/platform/alert';
import type { OpenThread } from '../useOpenThread';

type Draft = { messageId: string; messageType: string; content: string; metadata: Metadata };
/** Answers the stored row, or throws. */
type Send = (draft: Draft, threadId: string) => Promise<MessageRow>;

/** The composer's text, and sending it: one message at a time, shown before the backend has it. */
export function useThreadSend(thread: OpenThread, send: Send, firstText = '') {
  const { myId, threadId, lang, messages, features, end } = thread;
  const { editing, replyTo } = features;
  const [text, setText] = useState(firstText);
  const [sending, setSending] = useState(false);
  // Two presses can come before `sending` has been drawn.
  const isSending = useRef(false);
  const [writeKey] = useState(createWriteKey);

  // An edit fills the composer, and its end empties it, however it ends.
  const [edited, setEdited] = useState(editing);
  if (edited !== editing) {
    setEdited(editing);
    setText(editing?.text ?? '');
  }

  /** Sends a quick reply, or without one the composer's text. */
  async function handleSend(quickReply?: string) {
    const content = (quickReply ?? text).trim();
    if (!content || isSending.current) return;
    if (editing && !quickReply) return void features.submitEdit(content);
    if (!threadId) return showAlert(tl('error'), tl('fcx_could_not_start_conversation'));

    if (!quickReply) setText('');
    isSending.current = true;
    setSending(true);
    features.stopTyping();
    end.toEnd();
    const metadata = replyTo ? { reply_to_id: replyTo.id } : {};
    const draft = { messageId: writeKey.of(content), messageType: 'text', content, metadata };
    const placeholder = createOptimisticMessage({ ...draft, senderId: myId });
    messages.add(placeholder);
    try {
      const message = await send(draft, threadId);
      writeKey.spend();
      messages.add(message);
      void features.afterSend(message.id, replyTo);
    } catch (error) {
      showAlert('', friendlySendError(error, lang));
      // The next message may have been begun meanwhile.
      if (!quickReply) setText((now) => (now ? `${content}\n${now}` : content));
    } finally {
      messages.remove(placeholder.id);
      isSending.current = false;
      setSending(false);
    }
  }

  return { text, setText, sending, handleSend };
}
