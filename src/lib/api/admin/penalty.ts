import { safeNum } from '../rowValues';

/** The key makes a penalty count once, however often it is sent. */
export type Penalty = { ncAmount?: unknown; reputationAmount?: unknown; reason?: string | null; key?: string };

/** What was really taken: at most what the person had. */
export type PenaltyResult = { nc_deducted: number; reputation_deducted: number };

/** The parameters that every module's penalty procedure has. */
export const penaltyParams = ({ ncAmount, reputationAmount, reason, key }: Penalty) => ({
  p_nc_amount: Math.max(0, safeNum(ncAmount)),
  p_reputation_amount: Math.max(0, safeNum(reputationAmount)),
  p_reason: reason || null,
  p_key: key ?? null,
});
