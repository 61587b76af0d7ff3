/** The part of Home that is loaded after the start. */
export const loadRestOfHome = () => import('./screens');
export type RestOfHome = Awaited<ReturnType<typeof loadRestOfHome>>;
