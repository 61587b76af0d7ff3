/** `place` counts from 1. */
export const rankMedal = (place: number): string | undefined => ['🥇', '🥈', '🥉'][place - 1];
