import { type FraudCaseRow, fraudCaseList } from '@/lib/api/moderation/fraudApi';
import { filled, waiting } from './cardFacts';
import type { ModQueue } from './queueModel';
import { type InCity, withCity } from './withCity';

export const fraud: ModQueue<FraudCaseRow & InCity> = {
  mark: 'X',
  label: 'Fraud centre',
  labelHi: 'धोखाधड़ी केंद्र',
  title: 'Fraud centre',
  sub: 'Ring cases · uphold ≥3',
  note: 'Moderator actions need three net mod votes before they execute; admins execute instantly. Withdrawals stay admin-only.',
  pageSize: 100,
  async load({ cityId, offset, limit }) {
    const reply = await fraudCaseList({ status: 'open', cityId, offset, limit });
    if (!reply.ok) throw new Error(reply.error);
    return { rows: await withCity(reply.items) };
  },
  adapt({ id, status, city, trigger_module, trigger_reason, members, created_at, summary, ...more }) {
    const frozen = summary?.frozen ?? more.frozen ?? 0;
    return {
      id,
      kicker: `open case · ${trigger_module || 'ring'}`,
      title: `Ring case · ${trigger_module || '—'} · ${city || '—'}`,
      sub: `${members} members · ${frozen} frozen · ${summary?.listings_pulled ?? 0} listings pulled`,
      ...waiting(created_at, { reports: members, isFlagged: frozen > 0 }),
      riskLabel: frozen > 0 ? `${frozen} frozen` : '',
      stats: [
        { k: 'CP involved', v: summary?.cp_involved ?? 0 },
        { k: 'Money', v: `₹${Math.round((summary?.money_involved_paise ?? 0) / 100)}` },
        { k: 'Members', v: members },
        { k: 'Status', v: status.replace('resolved_', '') || 'open' },
      ],
      blocks: filled([{ k: 'Trigger', v: trigger_reason }]),
      actions: [{ id: 'open', label: 'Open case', kind: 'primary', icon: 'open-outline', opensDetail: true }],
    };
  },
};
