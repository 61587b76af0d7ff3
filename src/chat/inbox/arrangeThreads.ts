import type { ThreadMarks } from '@/lib/api/chat/chatThreads';
import { toDate } from '@/lib/values/dates';
import type { InboxThread } from './inboxThread';

const millis = (time: string | null) => toDate(time)?.getTime() ?? 0;

/** A deleted thread comes back with the first message after the deletion. */
export const applyHideList = (threads: InboxThread[], deletions: ThreadMarks['deletions']) =>
  threads.filter(({ _module, _raw, _time }) => {
    const deletion = deletions.find(({ thread_kind, thread_id }) => thread_kind === _module && thread_id === _raw.id);
    return !deletion || millis(_time) > millis(deletion.deleted_at);
  });

function withState(thread: InboxThread, states: ThreadMarks['states']): InboxThread {
  const state = states.find(({ module, thread_id }) => module === thread._module && thread_id === thread._raw.id);
  if (!state) return thread;
  const isRead = thread._time && millis(thread._time) <= millis(state.last_read_at);
  return { ...thread, _muted: state.muted, _archived: state.archived, _unread: isRead ? 0 : thread._unread };
}

/** The threads as the inbox lists them, newest first. */
export const arrangeThreads = (threads: InboxThread[], { deletions, states }: ThreadMarks) =>
  applyHideList(threads, deletions)
    .map((thread) => withState(thread, states))
    .sort((one, other) => millis(other._time) - millis(one._time));
