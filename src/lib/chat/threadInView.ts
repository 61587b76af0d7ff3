import { createListeners } from '../listeners';
import type { ThreadRef } from './chatModel';

const links = new Set<unknown>();

/** Notes that the person has a thread before them, until the function that it answers is called. */
export function holdInView({ module, threadId }: ThreadRef): () => void {
  const link = `/chat/${module}/${threadId}`;
  links.add(link);
  return () => void links.delete(link);
}

/** Whether a notification's link leads to the thread that the person is looking at. */
export const leadsToThreadInView = (link: unknown) => links.has(link);

/** Reading a thread also marks its notification as read, which the bell has to hear of. */
export const { subscribe: onThreadRead, tell: tellThreadRead } = createListeners();
