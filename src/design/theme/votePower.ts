/**
 * One colour for each vote power level, keyed by its capitalised name.
 */
export const VOTE_POWER_COLOR = { Newcomer: '#EF4444', Active: '#F59E0B', Trusted: '#16A34A', Expert: '#2563EB' };
