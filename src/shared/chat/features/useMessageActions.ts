import { useMemo, useRef, useState } from 'react';
import { ask } from '@/design/overlays/ask';
import { tl } from '@/design/texts/chat';
import { deleteMessage, editMessage, reactToMessage, setReply } from '@/lib/api/chat/chatActions';
import { type ChatMessage, isCanonical, type MessageRow, toCanonical } from '@/lib/chat/chatModel';
import { canDelete, toggleReaction } from '@/lib/chat/messageContent';
import { rightDate } from '@/lib/clock';
import { useSteadyActions } from '../useSteadyActions';
import { type ChatOptions, tellFailure } from './chatOptions';

type AnyMessage = ChatMessage | MessageRow;
type Patch = Partial<MessageRow>;

const wordsOf = ({ _raw }: ChatMessage) => ({ content: _raw.content, message_text: _raw.message_text });

/** What is done to one message: the sheet, reactions, replies, edits and deleting for everyone. */
export function useMessageActions({ module, myId, lang, updateMessage }: ChatOptions) {
  const [sheetMsg, setSheetMsg] = useState<ChatMessage | null>(null);
  const [replyTo, showReply] = useState<ChatMessage | null>(null);
  const [editing, setEditing] = useState<ChatMessage | null>(null);
  // A send can follow `startReply` before the screen has been drawn again.
  const pendingReply = useRef<ChatMessage | null>(null);
  function holdReply(message: ChatMessage | null) {
    pendingReply.current = message;
    showReply(message);
  }

  /** Null for a deleted message and for a placeholder, whose id the backend doesn't know. */
  function stored(given: AnyMessage): ChatMessage | null {
    const message = isCanonical(given) ? given : toCanonical(given, module, myId);
    return message.deletedAt || message._optimistic ? null : message;
  }

  /** Shows a change at once, and takes it back if it is refused. */
  async function change(id: string, patch: Patch, before: Patch, send: () => Promise<unknown>) {
    updateMessage?.(id, patch);
    try {
      await send();
      return true;
    } catch (error) {
      updateMessage?.(id, before);
      tellFailure(error, lang);
      return false;
    }
  }

  const actions = useSteadyActions({
    openSheet: (given: AnyMessage) => setSheetMsg(stored(given)),
    closeSheet: () => setSheetMsg(null),

    async handleReact(given: AnyMessage, emoji: string) {
      const message = stored(given);
      if (!message || !myId) return;
      const { id, reactions } = message;
      const wanted = toggleReaction(reactions, emoji, myId);
      const isOn = Boolean(wanted[emoji]?.includes(myId));
      await change(id, { reactions: wanted }, { reactions }, async () => {
        const answer = await reactToMessage({ module, messageId: id, emoji, isOn });
        if (answer.reactions) updateMessage?.(id, { reactions: answer.reactions });
      });
    },

    startReply(given: AnyMessage) {
      const message = stored(given);
      if (!message) return;
      holdReply(message);
      setEditing(null);
    },
    clearReply: () => holdReply(null),

    /** Links a sent message to what it answers. Name `answered` where another reply may have been begun meanwhile. */
    async afterSend(messageId: string | null | undefined, answered: ChatMessage | null = pendingReply.current) {
      if (pendingReply.current === answered) holdReply(null);
      if (!answered || !messageId) return null;
      const isLinked = await change(messageId, { reply_to_id: answered.id }, { reply_to_id: null }, () =>
        setReply({ module, messageId, replyToId: answered.id }),
      );
      return isLinked ? answered.id : null;
    },

    startEdit(given: AnyMessage) {
      const message = stored(given);
      if (!message?.isMine) return;
      setEditing(message);
      holdReply(null);
    },
    cancelEdit: () => setEditing(null),

    async submitEdit(typed: string) {
      const newText = typed.trim();
      if (!editing || !newText) return false;
      setEditing(null);
      const edited = { content: newText, message_text: newText, edited_at: rightDate().toISOString() };
      const before = { ...wordsOf(editing), edited_at: editing.editedAt };
      const isSaved = await change(editing.id, edited, before, () =>
        editMessage({ module, messageId: editing.id, newText }),
      );
      // The edit is open again, with what was typed.
      if (!isSaved) setEditing((begun) => begun ?? { ...editing, text: newText });
      return isSaved;
    },

    async handleDelete(given: AnyMessage) {
      const message = stored(given);
      if (!message || !canDelete(message)) return;
      const question = { title: tl('cfx_delete_message'), message: tl('cfx_for_everyone') };
      if (!(await ask({ ...question, yes: tl('masx_delete'), no: tl('cix_cancel'), isDestructive: true }))) return;
      const deleted = { deleted_at: rightDate().toISOString(), content: null, message_text: null };
      await change(message.id, deleted, { ...wordsOf(message), deleted_at: null }, () =>
        deleteMessage({ module, messageId: message.id }),
      );
    },
  });
  return useMemo(() => ({ sheetMsg, replyTo, editing, ...actions }), [sheetMsg, replyTo, editing, actions]);
}
