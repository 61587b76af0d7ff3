/** What moves on Android without a script may go on out of view. */
export const useIsInView = (_of: unknown): boolean => true;
