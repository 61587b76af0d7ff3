import { listOpenDisputes, type OpenDispute, voteOnDispute } from '@/lib/api/moderation/deskReads';
import { ageMs, asWords, DAY, fmtDateTime, numbered, standingOf, waiting } from './cardFacts';
import type { QueueAction } from './cardModel';
import type { ModQueue } from './queueModel';

const ANSWERS: QueueAction[] = [
  { id: 'favour_filer', label: 'Filer wins', kind: 'primary' },
  { id: 'favour_accused', label: 'Accused wins', kind: 'secondary' },
  { id: 'split', label: 'Split', kind: 'secondary' },
  { id: 'dismiss', label: 'Dismiss', kind: 'destructive', needsReason: true },
];
const BATCH_VOTES: Record<string, string> = { yes: 'favour_filer', no: 'favour_accused' };
const KICKERS: Record<string, string> = { responded: 'Responded · both sides in', under_review: 'Under review' };

const nameOf = (person: OpenDispute['filer_profile'], id: string | null) =>
  person?.full_name || (id ? `User (${id.slice(0, 8)}…)` : 'User');

const photosAt = ({ handover_photos }: OpenDispute, stage: string) =>
  handover_photos.filter(({ handover_stage }) => handover_stage === stage).map(({ photo_url }) => photo_url);

export const disputes: ModQueue<OpenDispute> = {
  mark: 'D',
  label: 'Rental disputes',
  labelHi: 'किराया विवाद',
  title: 'Disputes',
  sub: 'Rental disputes · 4-way vote',
  note: 'Pick who the evidence favours. One vote per moderator and it is final.',
  yes: 'Filer wins',
  no: 'Accused wins',
  extra: 'Split',
  selectable: true,
  pageSize: 50,
  load: ({ offset, limit }) => listOpenDisputes({ offset, limit }),
  adapt(dispute) {
    const { status, response_text, filer_profile, accused_profile, my_vote } = dispute;
    const days = Math.floor(ageMs(dispute.created_at) / DAY);
    // One whose reply window has closed is under review, and as unanswered as before.
    const isUnanswered = status !== 'responded' && !response_text && days >= 3;
    return {
      id: dispute.id,
      kicker: KICKERS[status] ?? 'Open · awaiting response',
      title: dispute.rental_item?.title || 'Unknown Item',
      sub: `${nameOf(filer_profile, dispute.filed_by)} vs ${nameOf(accused_profile, dispute.filed_against)} · ${asWords(dispute.reason)}`,
      ...waiting(dispute.created_at, { isFlagged: isUnanswered }),
      reports: response_text ? 1 : 0,
      riskLabel: isUnanswered ? `No response ${days}d` : '',
      stats: [
        { k: 'Filed', v: fmtDateTime(dispute.created_at) },
        { k: 'Responded', v: dispute.response_at ? fmtDateTime(dispute.response_at) : 'None yet' },
        { k: 'Filer', v: standingOf(filer_profile) },
        { k: 'Accused', v: standingOf(accused_profile) },
      ],
      blocks: [
        { k: "Filer's complaint", v: dispute.description || '—', tone: 'danger' },
        { k: "Accused's response", v: response_text || "Awaiting the accused's response." },
      ],
      evidence: [
        ...numbered("Filer's photo", dispute.evidence_urls),
        ...numbered("Accused's photo", dispute.response_evidence_urls),
        ...numbered('Pickup photo', photosAt(dispute, 'pickup')),
        ...numbered('Return photo', photosAt(dispute, 'return')),
      ],
      status: my_vote ? `Vote cast — final. Your vote: ${asWords(my_vote)} · cannot be changed.` : '',
      actions: my_vote ? [] : ANSWERS,
      footnote: my_vote ? '' : 'Your vote is permanent once submitted.',
    };
  },
  async decide({ item, vote: answer, reason }) {
    const vote = BATCH_VOTES[answer] ?? answer;
    await voteOnDispute(item.id, vote, (vote === 'dismiss' && reason) || null);
    return { keep: false, message: `Vote recorded · ${asWords(vote)} · final` };
  },
};
