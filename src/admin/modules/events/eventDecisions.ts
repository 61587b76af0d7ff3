import { adminModerateEvent } from '@/lib/api/admin/events';
import { adminResolveReport, modVoteEnrichment } from '@/lib/api/events/eventModeration';
import { flagDecisions } from '../frame/moderation/flagDecisions';
import type { Decision } from '../frame/moderation/Queue';

export const flaggedEventDecisions = (eventId: string, seenStage: string | null) =>
  flagDecisions((action, reason) => ({
    async run() {
      await adminModerateEvent({ eventId, action, reason, seenStage });
      return ['Done', `Action: ${action}`];
    },
  }));

/** As the backend's `is_accusation`: who approved an event has done nothing wrong where only its date has changed since. */
export const isAccusation = ({ reason }: { reason: string | null }) =>
  !/^(wrong|outdated|closed|duplicate)/.test(reason ?? '');

/** Both decide all waiting reports of the event. `isAccused`: they say that it is a fake, a scam or the like. */
export const reportDecisions = (reportId: string | null, title: string, isAccused: boolean): Decision[] => [
  {
    label: 'Dismiss All',
    async run() {
      await adminResolveReport({ reportId, action: 'dismiss', adminNote: 'Dismissed' });
      return ['Dismissed'];
    },
  },
  {
    label: 'Remove Event',
    kind: 'danger',
    confirm: {
      title: 'Remove Event?',
      message: [
        `Remove "${title}"?\n`,
        'Poster: -15 rep',
        'Reporters: +2 rep each',
        ...(isAccused ? ['Approver reviewers: -5 rep each'] : []),
      ].join('\n'),
      yes: 'Remove',
      isDestructive: true,
    },
    async run() {
      await adminResolveReport({ reportId, action: 'remove_event', adminNote: 'Removed by admin' });
      return ['Event Removed'];
    },
  },
];

const VOTES = [
  { vote: 'approve', label: '✅ Vote Approve', told: 'Voted: Approve' },
  { vote: 'reject', label: '❌ Vote Reject', told: 'Voted: Reject' },
] as const;

/** A correction is decided by the moderators' votes, of which the admin's is one. */
export const correctionVotes = (enrichmentId: string): Decision[] =>
  VOTES.map(({ vote, label, told }) => ({
    label,
    async run() {
      const reply = await modVoteEnrichment({ enrichmentId, vote, reason: `Admin/mod ${vote}` });
      if (!reply.auto_decided) return [told, `Approve: ${reply.approve_score} vs Reject: ${reply.reject_score}`];
      return [told, `Decision: ${reply.decision}${reply.decision === 'approved' ? '. Merged!' : ''}`];
    },
  }));
