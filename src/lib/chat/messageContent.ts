import { rightNow } from '../clock';
import { moduleForShareKind } from '../items/itemLinks';
import { toDate } from '../values/dates';
import { type ChatMessage, isCanonical, type MessageRow, type Reactions } from './chatModel';

const LINK = /((?:https?|nuvato):\/\/\S+)/i;
const PICTURE_TYPES = ['photo', 'photo_url', 'image'];
const EDIT_WINDOW_MS = 86_400_000;

/** A text in stretches: those at odd places are links. */
export const splitAtLinks = (text: string) => text.split(LINK);

export const pictureOf = ({ mediaUrl, type }: Pick<ChatMessage, 'mediaUrl' | 'type'>) =>
  mediaUrl && (PICTURE_TYPES.includes(type) || /\.(jpe?g|png|webp|gif)(\?|$)/i.test(mediaUrl)) ? mediaUrl : null;

// The sender's phone writes the metadata, so it may hold anything.
export const textIn = (value: unknown) => (typeof value === 'string' ? value : '');

/** The item that a message shares. `rest` is what its text says beyond the card. */
export function sharedItemOf({ metadata, text }: Pick<ChatMessage, 'metadata' | 'text'>) {
  const module = metadata.share ? moduleForShareKind(textIn(metadata.kind)) : null;
  const id = textIn(metadata.id);
  if (!module || !id) return null;
  const name = textIn(metadata.name);
  const lines = (text ?? '').split('\n').map((line) => line.trim());
  const rest = lines.filter((line) => line && !LINK.test(line) && line !== name.trim()).join('\n');
  return { module, id, name, thumb: textIn(metadata.thumb), rest };
}

/** One line of a message: the name of the item that it shares, else its words, else `attachment` where it has a file. */
export function snippetOf(message: ChatMessage | MessageRow, attachment: string): string {
  const row = isCanonical(message) ? message._raw : message;
  const shared = row.metadata?.share ? textIn(row.metadata.name) : '';
  return shared || row.content || row.message_text || (row.media_url || row.attachment_url ? attachment : '');
}

export const canDelete = (message: ChatMessage) => message.isMine && !message.deletedAt;

export const canEdit = (message: ChatMessage, now = rightNow()) =>
  canDelete(message) && Boolean(message.text) && now - (toDate(message.createdAt)?.getTime() ?? 0) < EDIT_WINDOW_MS;

export function toggleReaction(reactions: Reactions, emoji: string, userId: string): Reactions {
  const before = reactions[emoji] ?? [];
  const people = before.includes(userId) ? before.filter((id) => id !== userId) : [...before, userId];
  const toggled = { ...reactions, [emoji]: people };
  if (people.length === 0) delete toggled[emoji];
  return toggled;
}
