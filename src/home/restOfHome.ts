/** Home's one lazy entry. */
export const loadRestOfHome = () => import('./screens');
export type RestOfHome = Awaited<ReturnType<typeof loadRestOfHome>>;
