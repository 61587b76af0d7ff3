import { at, atf } from '@/design/texts/wallet';
import type { Glyph } from '@/design/theme/icons';
import { GATE_COLORS } from '@/design/theme/wallet';
import type { WithdrawQuota } from '@/lib/api/inrWithdraw';
import { formatRupees } from '@/lib/values/numbers';

export const GATE = {
  NONE: 'none',
  BLOCKED: 'account_blocked',
  LEVEL2: 'level2',
  PAN: 'pan',
  PAN_PENDING: 'pan_pending',
  PAN_REJECTED: 'pan_rejected',
  PROFILE: 'profile',
} as const;
export type Gate = (typeof GATE)[keyof typeof GATE];

export type WithdrawGateResult = {
  gate: Gate;
  title: string;
  body: string;
  cta: string | null;
  screen: 'VerifyAccount' | 'PanVerification' | 'Profile' | null;
  params: { focusLevel: number } | null;
  blocking: boolean;
};

export type Payee = {
  is_banned?: boolean | null;
  is_deleted?: boolean | null;
  full_name?: string | null;
  home_city_id?: string | null;
  home_neighborhood_id?: string | null;
  phone_verified?: boolean | null;
};

const OPEN: WithdrawGateResult = {
  gate: GATE.NONE,
  title: '',
  body: '',
  cta: null,
  screen: null,
  params: null,
  blocking: false,
};

/** The first thing that is wrong with a profile. The operators can switch each of the four details off. */
export function profileProblem(profile: Payee | null, quota: WithdrawQuota | null) {
  if (!profile) return null;
  if (profile.is_banned || profile.is_deleted || quota?.is_frozen) return 'account_blocked';
  if (quota?.require_full_name !== false && !profile.full_name?.trim()) return 'missing_name';
  if (quota?.require_home_city !== false && !profile.home_city_id?.trim()) return 'missing_city';
  if (quota?.require_home_neighborhood !== false && !profile.home_neighborhood_id?.trim())
    return 'missing_neighborhood';
  if (quota?.require_phone !== false && !profile.phone_verified) return 'missing_phone';
  return null;
}

/**
 * What stands between a person and a withdrawal. A quota that failed to load stops nobody here: the backend checks as
 * well.
 */
export function evaluateWithdrawGate(
  quota: WithdrawQuota | null,
  profile: Payee | null = null,
  lang = 'en',
): WithdrawGateResult {
  if (!quota || quota.ok === false) return OPEN;
  const leadTo = (
    gate: Exclude<Gate, 'none' | 'account_blocked'>,
    screen: WithdrawGateResult['screen'],
    more?: Partial<WithdrawGateResult>,
  ) => ({
    gate,
    title: at(`wg_${gate}_title`, lang),
    body: at(`wg_${gate}_body`, lang),
    cta: at(`wg_${gate}_cta`, lang),
    screen,
    params: null,
    blocking: true,
    ...more,
  });

  /** Nobody should send their papers only to hear of the minimum. */
  const { balance_inr: balance = 0, min_inr: min = 0 } = quota;
  const leadToPapers: typeof leadTo = (gate, screen, more) => {
    const result = leadTo(gate, screen, more);
    const minimum = atf('wg_min', lang, { min: formatRupees(min), balance: formatRupees(balance) });
    return balance < min ? { ...result, body: `${minimum} ${result.body}` } : result;
  };

  const problem = profileProblem(profile, quota);
  if (problem === 'account_blocked')
    return {
      ...OPEN,
      gate: GATE.BLOCKED,
      title: at('wg_blocked_title', lang),
      body: at('wg_blocked_body', lang),
      blocking: true,
    };
  if (quota.level2 === false) return leadToPapers(GATE.LEVEL2, 'VerifyAccount', { params: { focusLevel: 2 } });
  if (quota.pan_required !== false && quota.pan_status !== 'APPROVED') {
    if (quota.pan_status === 'PENDING') return leadTo(GATE.PAN_PENDING, 'PanVerification');
    if (quota.pan_status === 'REJECTED')
      return leadTo(GATE.PAN_REJECTED, 'PanVerification', quota.pan_note ? { body: quota.pan_note } : {});
    return leadToPapers(GATE.PAN, 'PanVerification');
  }
  if (problem)
    return leadTo(GATE.PROFILE, 'Profile', {
      body: atf('wg_profile_body', lang, { detail: at(`wg_${problem}`, lang) }),
    });
  return OPEN;
}

export const canWithdraw = (quota: WithdrawQuota | null, profile: Payee | null = null) =>
  evaluateWithdrawGate(quota, profile).gate === GATE.NONE;

type Visuals = { icon: Glyph; tint: string; bg: string };

const VISUALS: Partial<Record<string, Visuals>> = {
  [GATE.LEVEL2]: { icon: 'shield-checkmark', ...GATE_COLORS.action },
  [GATE.PAN]: { icon: 'card-outline', ...GATE_COLORS.action },
  [GATE.PAN_PENDING]: { icon: 'time-outline', ...GATE_COLORS.waiting },
  [GATE.PAN_REJECTED]: { icon: 'alert-circle', ...GATE_COLORS.refused },
  [GATE.BLOCKED]: { icon: 'lock-closed', ...GATE_COLORS.refused },
  [GATE.PROFILE]: { icon: 'person-outline', ...GATE_COLORS.profile },
};

export const gateVisuals = (gate: string): Visuals => VISUALS[gate] ?? { icon: 'cash-outline', ...GATE_COLORS.clear };
