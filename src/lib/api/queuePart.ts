/** Which rows of a queue are wanted: those of a page, or only the one with this id. */
export type QueuePart = { limit?: number; offset?: number; id?: string };
