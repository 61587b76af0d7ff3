import { createListeners } from '../listeners';

/** The bell has rung: somebody has done something that the person may be looking at. */
export const { subscribe: onArrival, tell: tellArrival } = createListeners();
