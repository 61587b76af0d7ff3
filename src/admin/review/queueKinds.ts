import type { ModuleTopic } from '@/constants/modules';
import { SLA_WORDS, type Tone } from '@/design/theme/admin';
import { adminModerateEvent } from '@/lib/api/admin/events';
import { hasLeftQueue } from '@/lib/api/admin/modQueue';
import { adminModeratePlace } from '@/lib/api/admin/places';
import type { AdminRouteTarget } from '../shell/routeTarget';

type Decision = { id: string; action: 'approve' | 'reject'; reason?: string | null };

/** A kind of item in the review queue. It is either decided there, or handed off to the page that decides it. */
export type KindMeta = {
  label: string;
  facet: 'CONTENT' | 'IDENTITY' | 'PAYOUTS' | 'SUPPORT';
  tone: Tone;
  what: string;
  decide?: { approveLabel: string; rejectLabel: string; run(decision: Decision): Promise<unknown> };
  handoff?: { label: string; target: AdminRouteTarget };
};

const toModule = (name: string, moduleKind: string): KindMeta['handoff'] => ({
  label: `Open in ${name}`,
  target: { section: 'MODULES', moduleKind },
});
const toReview = (label: string, sub: string): KindMeta['handoff'] => ({ label, target: { section: 'REVIEW', sub } });
const TO_MODULES: KindMeta['handoff'] = { label: 'Open Modules', target: { section: 'MODULES' } };

export const KIND_META: Record<string, KindMeta> = {
  discover: {
    label: 'Discover',
    facet: 'CONTENT',
    tone: 'accent',
    what: 'A place awaiting go-live approval.',
    decide: {
      approveLabel: 'Approve',
      rejectLabel: 'Reject',
      run: ({ id, action, reason }) => adminModeratePlace({ placeId: id, action, reason }),
    },
  },
  events: {
    label: 'Events',
    facet: 'CONTENT',
    tone: 'identity',
    what: 'An event that is pending, flagged or reported.',
    decide: {
      approveLabel: 'Approve',
      rejectLabel: 'Remove',
      async run({ id, action, reason }) {
        // The backend removes any live event, with a strike for its poster: also one that another admin has just approved.
        if (action === 'reject' && (await hasLeftQueue('events', id)))
          throw new Error('event_case_decided: This event has been decided already.');
        return adminModerateEvent({ eventId: id, action: action === 'approve' ? 'approve' : 'remove', reason });
      },
    },
  },
  marketplace: {
    label: 'Marketplace',
    facet: 'CONTENT',
    tone: 'neutral',
    what: 'A listing that is pending or flagged.',
    handoff: toModule('Marketplace', 'marketplace'),
  },
  rentals: {
    label: 'Rentals',
    facet: 'CONTENT',
    tone: 'warn',
    what: 'A rental listing that is flagged or disputed.',
    handoff: toModule('Rentals', 'rentals'),
  },
  jobs: {
    label: 'Worker document',
    facet: 'IDENTITY',
    tone: 'identity',
    what: "A worker's document awaiting verification. This is identity work, not a job card.",
    handoff: toModule('Jobs', 'jobs'),
  },
  contests: {
    label: 'Contests',
    facet: 'CONTENT',
    tone: 'neutral',
    what: 'A contest entry pending or flagged.',
    handoff: TO_MODULES,
  },
  city_news: {
    label: 'City News',
    facet: 'CONTENT',
    tone: 'neutral',
    what: 'A report filed against a news post.',
    handoff: toModule('City News', 'city_news'),
  },
  disputes: {
    label: 'Dispute',
    facet: 'PAYOUTS',
    tone: 'bad',
    what: 'An open dispute waiting to be resolved.',
    handoff: toReview('Open disputes', 'PAYOUTS'),
  },
  identity: {
    label: 'Identity',
    facet: 'IDENTITY',
    tone: 'identity',
    what: 'A level-2 or PAN request awaiting a decision.',
    handoff: toReview('Open identity review', 'IDENTITY'),
  },
  support: {
    label: 'Support',
    facet: 'SUPPORT',
    tone: 'accent',
    what: 'A new support ticket.',
    handoff: toReview('Open support', 'SUPPORT'),
  },
} satisfies Record<string, KindMeta> & Record<ModuleTopic, KindMeta>;

export const metaFor = (kind: string): KindMeta =>
  KIND_META[kind] ?? {
    label: kind || 'Item',
    facet: 'CONTENT',
    tone: 'neutral',
    what: 'Pending review.',
    handoff: TO_MODULES,
  };

/** Null for "ALL", which filters nothing. */
export const kindsForFacet = (facet: string): string[] | null =>
  facet === 'ALL' ? null : Object.keys(KIND_META).filter((kind) => metaFor(kind).facet === facet);

export const isDecidable = (kind: string) => Boolean(metaFor(kind).decide);

export const SLA = SLA_WORDS;

/** A state that the app doesn't know reads as on time. */
export const slaFor = (state?: string | null) => (state === 'warn' || state === 'breach' ? SLA[state] : SLA.ok);
