import { type RefObject, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { InputHandle } from '@/design/basics/Input';
import { orThrow } from '@/lib/api/result';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useReloadOnArrival } from '../navigation/useReloadOnArrival';
import type { Comment } from './comment';
import type { Sent } from './SendBox';

const HIGHLIGHT_MS = 3000;

type Backend = {
  /** Where the thread is loaded. It is read again when a notification comes, which may tell of a new comment. */
  list: { reload(): unknown };
  /** Asks a guest to sign in, and says whether somebody is. */
  requireSignIn(): boolean;
  /** Sends it. The answer `unsent` means that the person has been told why not. */
  add(body: string, parentId: string | null): Promise<unknown>;
  /** Reloads the thread. */
  onAdded(): Promise<unknown>;
  like?(id: string, liked: boolean): Promise<{ ok?: boolean }>;
  /** Changes a comment on the phone only. */
  change?(id: string, changed: (comment: Comment) => Comment): void;
  /** Brings the box into view, where it can be far away. */
  showBox?(): void;
  /** Keeps what was typed for longer than this thread is on the screen. */
  draft?: RefObject<string>;
};

/** Where a reply to it belongs. */
const topOf = ({ id, parentId }: Comment) => parentId ?? id;

export type Comments = ReturnType<typeof useComments>;

/**
 * What people do in a thread of comments: write, answer and like. The caller loads the thread, and says how it is
 * stored.
 */
export function useComments({ list, requireSignIn, add, onAdded, like, change, showBox, ...kept }: Backend) {
  useReloadOnArrival(list);
  const box = useRef<InputHandle>(null);
  /** What was typed, while a closed sheet has taken the box away. */
  const ownDraft = useRef('');
  const draft = kept.draft ?? ownDraft;
  const [replyTo, setReplyTo] = useState<Comment>();
  const [highlightedId, setHighlightedId] = useState<string>();
  /** Grows once a new comment, not a reply, is in the list. */
  const [added, setAdded] = useState(0);
  // Kept here, as a long list uses its rows again for other comments.
  const [opened, setOpened] = useState<Record<string, boolean>>({});

  const bringUpBox = useEffectEvent(() => {
    box.current?.focus();
    showBox?.();
  });
  useEffect(() => {
    if (!replyTo) return;
    // Only now does the box say whom it answers, and has its full height.
    bringUpBox();
    setHighlightedId(topOf(replyTo));
    const endHighlight = () => setHighlightedId(undefined);
    const timer = setTimeout(endHighlight, HIGHLIGHT_MS);
    return () => {
      clearTimeout(timer);
      endHighlight();
    };
  }, [replyTo]);

  const showReplies = (id: string, shown: boolean) => setOpened((now) => ({ ...now, [id]: shown }));
  const endReply = () => setReplyTo(undefined);

  async function send(body: string): Promise<Sent> {
    if (!requireSignIn()) return 'unsent';
    const parentId = replyTo ? topOf(replyTo) : null;
    if (orThrow(await add(body, parentId)) === 'unsent') return 'unsent';
    Keyboard.dismiss();
    endReply();
    if (parentId) showReplies(parentId, true);
    void onAdded().then(() => parentId === null && setAdded((count) => count + 1));
  }

  /** Shows at once, and is taken back if it doesn't arrive. */
  async function toggleLike({ id, myLike, likeCount }: Comment) {
    if (!like || !requireSignIn()) return;
    const show = (likes: Pick<Comment, 'myLike' | 'likeCount'>) => change?.(id, (now) => ({ ...now, ...likes }));
    show({ myLike: !myLike, likeCount: Math.max(0, likeCount + (myLike ? -1 : 1)) });
    const { ok } = await like(id, !myLike).catch(() => ({ ok: false }));
    if (!ok) show({ myLike, likeCount });
  }

  return {
    requireSignIn,
    box,
    draft,
    replyTo,
    added,
    highlightedId,
    opened,
    showReplies,
    // A copy each time, so that a second press brings up the box again.
    reply: (comment: Comment) => void (requireSignIn() && setReplyTo({ ...comment })),
    endReply,
    send,
    toggleLike: like && toggleLike,
  };
}
