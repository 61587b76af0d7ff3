import { listEventCategories } from '@/lib/api/events/eventLists';
import {
  adminListEventReports,
  adminListPendingEnrichments,
  modVoteEnrichment,
  modVoteEventReport,
} from '@/lib/api/events/eventModeration';
import { contactsInWords } from '@/lib/api/events/eventReviews';
import { categoryLabel } from '@/lib/events/labels';
import { formatScheduleLine } from '@/lib/events/scheduleTexts';
import { computeEventVP } from '@/lib/items/voteWeights';
import { plural } from '@/lib/values/numbers';
import { asWords, coded, dotted, filled, numbered, pct, standingOf, tenths, waiting } from './cardFacts';
import type { CardBlock } from './cardModel';
import type { ModQueue } from './queueModel';

type Report = Awaited<ReturnType<typeof adminListEventReports>>[number];
type Correction = Awaited<ReturnType<typeof adminListPendingEnrichments>>[number];
type ReportedEvent = Pick<Report, 'posterProfile' | 'modVotes'> & {
  id: string;
  event: Report['events'];
  reports: Report[];
};

const REMOVED_AT_VP = 10;
const FLAGGED_AT_VP = 6;

const sum = (powers: (number | null)[]) => powers.reduce<number>((total, power) => total + Number(power), 0);

/** The cards show the categories' names, which are read beside the rows; without them the queue still loads. */
const named = async <Rows>(rows: Promise<Rows>) =>
  (await Promise.all([rows, listEventCategories().catch(() => [])]))[0];

const powerOf = (person: Correction['enricherProfile']) =>
  person
    ? tenths(
        computeEventVP({
          reputation: person.reputation,
          vedavOvod: person.trust_rank,
          verificationLevel: person.verification_level || 1,
        }),
      )
    : '—';

function groupByEvent(reports: Report[]): ReportedEvent[] {
  const groups = new Map<string | null, ReportedEvent>();
  for (const report of reports) {
    const { event_id, events, posterProfile, modVotes } = report;
    const group = groups.get(event_id) ?? { id: String(event_id), event: events, posterProfile, modVotes, reports: [] };
    group.reports.push(report);
    groups.set(event_id, group);
  }
  return [...groups.values()];
}

const reportBlock = ({ reason, details, reporterProfile, reporter_vp }: Report, place: number): CardBlock => ({
  k: `Report ${place + 1} · ${asWords(reason)}`,
  v: [
    details || 'No detail given.',
    reporterProfile?.full_name && `— ${reporterProfile.full_name}`,
    reporter_vp != null && `(reporter VP ${tenths(reporter_vp)})`,
  ]
    .filter(Boolean)
    .join(' '),
  tone: 'danger',
});

export const events: ModQueue<ReportedEvent> = {
  mark: 'E',
  label: 'Event reports',
  labelHi: 'इवेंट रिपोर्ट',
  title: 'Event reports',
  sub: 'Reported events · VP-weighted',
  note: 'Votes are weighted by VP. Remove wins at 10 VP and the event leaves the city feed immediately.',
  yes: 'Keep event',
  no: 'Remove event',
  selectable: true,
  needsCity: true,
  load: async ({ cityId }) => ({
    rows: groupByEvent(await named(adminListEventReports({ cityId, status: 'pending' }))),
  }),
  adapt({ id, event, reports, posterProfile, modVotes }, { profile }) {
    const powerFor = (side: string) =>
      sum(modVotes.filter(({ vote }) => vote === side).map(({ voter_vp }) => voter_vp));
    const [keep, remove] = [powerFor('keep'), powerFor('remove')];
    const mine = modVotes.find(({ voter_id }) => voter_id === profile?.id);
    const hasReported = reports.some(({ reporter_id }) => reporter_id && reporter_id === profile?.id);
    const voted = mine ? `You voted to ${mine.vote} this event. Waiting on the rest of the city.` : '';
    const oldest = Math.min(...reports.map(({ created_at }) => Date.parse(String(created_at))));
    const where = dotted(event.venue_name, event.neighborhood_name);
    return {
      id,
      kicker: dotted(plural(reports.length, 'report'), coded(event.category_id, categoryLabel) || 'event'),
      title: event.title || 'Event',
      sub: dotted(where, posterProfile?.full_name && `posted by ${posterProfile.full_name}`),
      ...waiting(oldest, { reports: reports.length, isFlagged: remove >= FLAGGED_AT_VP }),
      riskLabel: remove > 0 ? `${reports.length} reports · ${tenths(remove)} VP` : '',
      stats: [
        { k: 'Poster', v: standingOf(posterProfile) },
        { k: 'Poster VP', v: powerOf(posterProfile) },
        { k: 'Reports', v: `${reports.length} · ${tenths(sum(reports.map(({ reporter_vp }) => reporter_vp)))} VP` },
        { k: 'Threshold', v: `${REMOVED_AT_VP} VP to remove` },
        {
          k: 'Event date',
          v: formatScheduleLine({ occurrences: event.event_occurrences, calledOffAt: event.called_off_at }),
        },
        { k: 'Type', v: event.poster_type },
      ],
      blocks: filled([
        ...reports.slice(0, 4).map(reportBlock),
        { k: 'Where', v: where },
        { k: 'Event description', v: event.description },
      ]),
      evidence: numbered('Event photo', event.photos, 6),
      consensus: `Keep ${tenths(keep)} · Remove ${tenths(remove)} of ${REMOVED_AT_VP} VP`,
      forPct: pct(keep, REMOVED_AT_VP),
      againstPct: pct(remove, REMOVED_AT_VP),
      status: hasReported ? 'You have reported this, so other moderators decide it.' : voted,
      statusTone: mine?.vote === 'remove' ? 'danger' : 'success',
    };
  },
  async decide({ item, vote, reason }) {
    const reply = await modVoteEventReport({
      eventId: item.id,
      ...(vote === 'yes' ? { vote: 'keep', reason: 'Mod: keep' } : { vote: 'remove', reason: reason || 'Mod: remove' }),
    });
    return reply.auto_decided
      ? { keep: false, message: `Decided: ${reply.decision} · final` }
      : { keep: true, message: `Vote recorded · keep ${reply.keep_score} vs remove ${reply.remove_score}` };
  },
};

const PAGE = 20;

export const corrections: ModQueue<Correction> = {
  mark: 'C',
  label: 'Event corrections',
  labelHi: 'इवेंट सुधार',
  title: 'Corrections',
  sub: 'Suggested edits · approve to merge',
  note: 'Approving merges the suggested text into the live event and pays the contributor. Old and new are shown side by side.',
  yes: 'Approve merge',
  no: 'Reject edit',
  selectable: true,
  needsCity: true,
  pageSize: PAGE,
  load: async ({ cityId, offset }) => ({
    rows: await named(adminListPendingEnrichments({ cityId, limit: PAGE, offset })),
  }),
  adapt(
    {
      id,
      events: event,
      updated_info: suggested,
      enricher_id,
      enricherProfile: person,
      note,
      photos,
      video_url,
      created_at,
    },
    { profile },
  ) {
    const isOwn = profile && [enricher_id, event.pioneer_id].includes(profile.id);
    const description = suggested.description !== event.description && suggested.description;
    const venue = suggested.venue_name !== event.venue_name && suggested.venue_name;
    const { contacts } = suggested;
    const fields = [description && 'description', venue && 'venue', contacts && 'details'].filter(Boolean);
    return {
      id,
      kicker: fields.join(' + ') || 'Correction',
      // A new name shows at once: it can make another event of this one.
      title: `Correction for “${[event.title || 'Event', contacts?.title].filter(Boolean).join(' → ')}”`,
      sub: person
        ? `By ${person.full_name || 'User'} · ${standingOf(person)}`
        : coded(event.category_id, categoryLabel) || '',
      ...waiting(created_at),
      stats: [
        { k: 'Fields', v: fields.join(', ') },
        { k: 'Photos added', v: photos.length },
        { k: 'Contributor', v: standingOf(person) },
        { k: 'Contributor VP', v: powerOf(person) },
      ],
      blocks: filled<CardBlock>([
        { k: "Contributor's note", v: note },
        { k: 'Current description', v: description ? event.description || '—' : '', tone: 'danger' },
        { k: 'Suggested description', v: description || '', tone: 'success' },
        { k: 'Venue · current → suggested', v: venue ? `${event.venue_name || '—'} → ${venue}` : '' },
        { k: 'It has moved', v: suggested.has_moved ? 'The old address and pin go' : '' },
        { k: 'Suggested details', v: contacts ? contactsInWords(contacts) : '' },
      ]),
      evidence: [...numbered('New photo', photos, 6), ...numbered('New video', [video_url])],
      status: isOwn ? 'This concerns you, so other moderators decide it.' : '',
    };
  },
  async decide({ item, vote, reason }) {
    const isApproved = vote === 'yes';
    const reply = await modVoteEnrichment({
      enrichmentId: item.id,
      ...(isApproved ? { vote: 'approve', reason: 'Mod approve' } : { vote: 'reject', reason: reason || 'Mod reject' }),
    });
    return reply.auto_decided
      ? { keep: false, message: dotted(`Decided: ${reply.decision}`, isApproved && 'merged') }
      : { keep: true, message: `Vote recorded · approve ${reply.approve_score} vs reject ${reply.reject_score}` };
  },
};
