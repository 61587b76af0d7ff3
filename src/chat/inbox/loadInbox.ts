import { fetchThreadMarks } from '@/lib/api/chat/chatThreads';
import { getMyProfile } from '@/lib/api/myProfile';
import { safeErr } from '@/lib/api/result';
import { arrangeThreads } from './arrangeThreads';
import type { InboxThread } from './inboxThread';
import { INBOX_SOURCES } from './sources';

/** `error` is why a kind is missing: with it, an empty inbox is not "no chats". */
export type Inbox = { threads: InboxThread[]; level: number; error?: unknown };

/**
 * Reads all kinds at once. One that fails doesn't stop the others, and keeps the threads that were `known`. `showEarly`
 * gets the quick kinds before the rest. Without the marks it fails, as chats that were deleted would be back.
 */
export async function loadInbox(
  userId: string,
  known: InboxThread[],
  showEarly: (threads: InboxThread[]) => void,
): Promise<Inbox> {
  const level = getMyProfile().then(
    (profile) => Number(profile?.verification_level) || 0,
    () => 0,
  );
  let error: unknown;
  const reads = Object.entries(INBOX_SOURCES).map(([kind, source]) => ({
    isSlow: source.isSlow,
    threads: source.load({ userId, level }).catch((failure) => {
      console.warn(`[ChatInbox] ${kind} load:`, safeErr(failure));
      error = failure;
      return known.filter(({ _module }) => _module === kind);
    }),
  }));
  const marks = await fetchThreadMarks(userId);
  const arranged = async (some: typeof reads) =>
    arrangeThreads((await Promise.all(some.map(({ threads }) => threads))).flat(), marks);

  const early = await arranged(reads.filter(({ isSlow }) => !isSlow));
  if (early.length > 0) showEarly(early);
  return { threads: await arranged(reads), level: await level, error };
}
