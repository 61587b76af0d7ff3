import { listEventCategories } from '@/lib/api/events/eventLists';
import { modVoteEnrichment, modVoteEventReport } from '@/lib/api/events/eventModeration';
import { contactsInWords } from '@/lib/api/events/eventReviews';
import { correctionsToVoteOn, reportedEvents } from '@/lib/api/moderation/deskReads';
import { categoryLabel } from '@/lib/events/labels';
import { formatScheduleLine } from '@/lib/events/scheduleTexts';
import { computeEventVP } from '@/lib/items/voteWeights';
import { plural } from '@/lib/values/numbers';
import { asWords, coded, dotted, filled, numbered, pct, standingOf, tenths, waiting } from './cardFacts';
import type { CardBlock } from './cardModel';
import type { ModQueue } from './queueModel';

/** `myVote` is one that was cast since the row was read. */
type Voted = { myVote?: string };
type ReportedEvent = Awaited<ReturnType<typeof reportedEvents>>['rows'][number] & Voted;
type Correction = Awaited<ReturnType<typeof correctionsToVoteOn>>['rows'][number] & Voted;
type Report = ReportedEvent['reports'][number];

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
  pageSize: 20,
  load: ({ cityId, offset, limit }) => named(reportedEvents({ cityId, offset, limit })),
  adapt({ id, event, reports, posterProfile, modVotes, myVote }, { profile }) {
    const powerFor = (side: string) =>
      sum(modVotes.filter(({ vote }) => vote === side).map(({ voter_vp }) => voter_vp));
    const [keep, remove] = [powerFor('keep'), powerFor('remove')];
    const mine = myVote ?? modVotes.find(({ voter_id }) => voter_id === profile?.id)?.vote;
    const hasReported = reports.some(({ reporter_id }) => reporter_id && reporter_id === profile?.id);
    const voted = mine ? `You voted to ${mine} this event. Waiting on the rest of the city.` : '';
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
      statusTone: mine === 'remove' ? 'danger' : 'success',
    };
  },
  async decide({ item, vote, reason }) {
    const myVote = vote === 'yes' ? 'keep' : 'remove';
    const reply = await modVoteEventReport({
      eventId: item.id,
      vote: myVote,
      reason: myVote === 'keep' ? 'Mod: keep' : reason || 'Mod: remove',
    });
    return reply.auto_decided
      ? { keep: false, message: `Decided: ${reply.decision} · final` }
      : {
          keep: true,
          patch: { myVote },
          message: `Vote recorded · keep ${reply.keep_score} vs remove ${reply.remove_score}`,
        };
  },
};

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
  pageSize: 20,
  load: ({ cityId, offset, limit }) => named(correctionsToVoteOn({ cityId, offset, limit })),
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
      modVotes,
      myVote,
    },
    { profile },
  ) {
    const mine = myVote ?? modVotes.find(({ voter_id }) => voter_id === profile?.id)?.vote;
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
      status: isOwn
        ? 'This concerns you, so other moderators decide it.'
        : mine
          ? `You voted to ${mine}. Waiting for other moderators.`
          : '',
      statusTone: mine === 'reject' ? 'danger' : 'success',
    };
  },
  async decide({ item, vote, reason }) {
    const isApproved = vote === 'yes';
    const myVote = isApproved ? 'approve' : 'reject';
    const reply = await modVoteEnrichment({
      enrichmentId: item.id,
      vote: myVote,
      reason: isApproved ? 'Mod approve' : reason || 'Mod reject',
    });
    return reply.auto_decided
      ? { keep: false, message: dotted(`Decided: ${reply.decision}`, isApproved && 'merged') }
      : {
          keep: true,
          patch: { myVote },
          message: `Vote recorded · approve ${reply.approve_score} vs reject ${reply.reject_score}`,
        };
  },
};
