import { createListeners } from '../listeners';

/**
 * The bell has rung: somebody has done something that the person may be looking at. Told is the notification's category; none
 * where the line was down, and something may have come.
 */
export const { subscribe: onArrival, tell: tellArrival } = createListeners<[category?: string]>();
