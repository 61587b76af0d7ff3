import type { Json } from '../database';
import { rpc } from '../rpc';
import { resultOf } from './result';

export type RewardProgramStatus = {
  /** Whether the person has agreed to the terms in force. */
  acknowledged: boolean;
  current_version: number;
  redemption_percent: number | null;
  min_inr: number;
  hold_days: number;
};
type Acknowledgement = {
  version?: number | null;
  source?: string | null;
  appVersion?: string | null;
  deviceMeta?: Json;
};

export const REWARD_ACK_REQUIRED = 'reward_terms_required';

export const getRewardProgramStatus = async () => ({
  acknowledged: false,
  ...(await resultOf(rpc('reward_program_status'))),
});

export const acknowledgeRewardProgram = ({
  version,
  source = null,
  appVersion = null,
  deviceMeta,
}: Acknowledgement = {}) =>
  resultOf(
    rpc('reward_program_acknowledge', {
      // Without a version the backend refuses.
      p_version: version || null,
      p_source: source,
      p_app_version: appVersion,
      p_device_meta: deviceMeta ?? {},
    }),
  );

/** Whether the backend refused because the person hasn't agreed yet. */
export function isRewardAckError(refusal: unknown): boolean {
  const { message, error } = (refusal ?? {}) as { message?: unknown; error?: unknown };
  return String(message || error || refusal || '').includes(REWARD_ACK_REQUIRED);
}

/** What the terms come to in numbers: percent, rupees and days. */
export function rewardTerms({ redemption_percent, min_inr = 100, hold_days = 30 }: Partial<RewardProgramStatus>) {
  const percent = redemption_percent === undefined ? Number.NaN : Number(redemption_percent);
  const rate = Number.isFinite(percent) ? percent : 95;
  return { rate, perThousand: Math.floor(rate * 10), minInr: min_inr, holdDays: hold_days };
}
