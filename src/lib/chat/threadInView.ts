import { createListeners } from '../listeners';
import type { ThreadRef } from './chatModel';

const links = new Set<unknown>();

/** Marks a thread as the one on screen, until the returned function is called. */
export function holdInView({ module, threadId }: ThreadRef): () => void {
  const link = `/chat/${module}/${threadId}`;
  links.add(link);
  return () => void links.delete(link);
}

/** Whether a notification's link leads to the thread that the person is looking at. */
export const leadsToThreadInView = (link: unknown) => links.has(link);

/** Reading a thread also marks its notification as read, which the bell has to hear of. */
export const { subscribe: onThreadRead, tell: tellThreadRead } = createListeners();
