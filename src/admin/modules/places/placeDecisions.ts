/*
 * Builds the buttons with which an admin decides on places, reports and corrections. Each decision
 * carries a run function that writes through the API, lets orThrow turn a failed reply into an
 * error, and otherwise returns the title and, in some cases, the text to show. Those that approve,
 * reject or remove a place ask for confirmation first.
 */
import { adminModeratePlace, type PlaceAction } from '@/lib/api/admin/places';
import {
  adminResolveCorrection,
  adminResolveDiscoverReport,
  type PlaceReportRow,
} from '@/lib/api/discover/placeModeration';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { orThrow } from '@/lib/api/result';
import { stageOf } from '../frame/listings/votedListings';
import type { Decision } from '../frame/moderation/Queue';

/**
 * All of a decision but its label, so that callers can spread it next to their own label and
 * question.
 */
export const moderate = (place: DiscoverPlace, action: PlaceAction, reason?: string): Omit<Decision, 'label'> => ({
  failed: `${action.toUpperCase()} failed`,
  async run() {
    // Sends the stage of the place as it was loaded, so the request states what the admin was
    // looking at when deciding.
    const { new_status } = orThrow(
      await adminModeratePlace({ placeId: place.id, action, reason, seenStage: stageOf(place) }),
    );
    return ['Done', `Action: ${action} · new status: ${new_status}`];
  },
});

/**
 * Both entries share moderate and differ in wording and action. Only the rejection sends a reason,
 * a fixed text.
 */
export const reviewDecisions = (place: DiscoverPlace): Decision[] => [
  {
    label: 'Approve & Go Live',
    kind: 'primary',
    confirm: {
      title: 'Approve place?',
      message: `Approve "${place.placeName}" instantly? The place will go live immediately, bypassing community voting.`,
      yes: 'Approve',
    },
    ...moderate(place, 'approve'),
  },
  {
    label: 'Reject Now',
    kind: 'danger',
    confirm: {
      title: 'Reject place?',
      message: `Reject "${place.placeName}" instantly? This bypasses community voting.`,
      yes: 'Reject',
      isDestructive: true,
    },
    ...moderate(place, 'reject', 'Admin rejected'),
  },
];

/** Both decide all waiting reports of the place, also those beyond the page that was read. */
export const reportDecisions = (report: PlaceReportRow): Decision[] => [
  {
    label: 'Dismiss All',
    async run() {
      // Goes by the place and not by the report, so one report is enough to dismiss them all. No
      // stage is sent here, unlike in moderate.
      orThrow(
        await adminModeratePlace({ placeId: report.place_id, action: 'dismiss_reports', reason: 'Dismissed by admin' }),
      );
      return ['Dismissed'];
    },
  },
  {
    label: 'Remove Place',
    kind: 'danger',
    confirm: {
      title: 'Remove Place?',
      message: 'Remove this place?\n\nPoster: -15 rep\nReporters: +2 rep each',
      yes: 'Remove',
      isDestructive: true,
    },
    async run() {
      // Removal goes through the report's own id, with a different call from the dismissal above.
      orThrow(
        await adminResolveDiscoverReport({
          reportId: report.id,
          action: 'remove_place',
          adminNote: 'Removed by admin',
        }),
      );
      return ['Place Removed'];
    },
  },
];

export const correctionDecisions = (correctionId: string): Decision[] => [
  {
    label: 'Approve',
    kind: 'primary',
    // The award is taken from the reply, and 5 is shown only if the reply names none; an award of
    // 0 would read "+0 CP".
    async run() {
      const reply = orThrow(
        await adminResolveCorrection({ correctionId, action: 'approve', adminNote: 'Approved by admin' }),
      );
      return ['Approved', `Correction applied. Contributor earns +${reply.cp_awarded ?? 5} CP.`];
    },
  },
  {
    label: 'Reject',
    kind: 'danger',
    async run() {
      orThrow(await adminResolveCorrection({ correctionId, action: 'reject', adminNote: 'Rejected by admin' }));
      return ['Rejected'];
    },
  },
];
