/*
 * Holds what the review queue knows about each kind of item: its words, its tab, its tone, and
 * whether it is decided in the queue or on another page. The rest of the queue asks `metaFor` and
 * doesn't branch on kinds itself, so a new kind is mostly a new entry in the table. An entry with
 * `decide` gets verdict buttons and a call to the server; one with `handoff` gets a button that
 * leads to a route target. Kinds and SLA states that the table doesn't know fall back to defaults,
 * so the queue can still draw them.
 */
import type { ModuleTopic } from '@/constants/modules';
import { SLA_WORDS, type Tone } from '@/design/theme/admin';
import { adminModerateEvent } from '@/lib/api/admin/events';
import type { ModQueueItem } from '@/lib/api/admin/modQueue';
import { adminModeratePlace } from '@/lib/api/admin/places';
import type { AdminRouteTarget } from '../shell/routeTarget';

/**
 * `id` and `stage` come from the item as it was loaded. The stage goes along to the server as
 * `seenStage`, so it must not be replaced by a newer value on the way.
 */
type Decision = Pick<ModQueueItem, 'id' | 'stage'> & { action: 'approve' | 'reject'; reason?: string | null };

/** A kind of item in the review queue. It is either decided there, or handed off to the page that decides it. */
export type KindMeta = {
  /**
   * Shown on chips, tags and in the detail overlay. Where `place` is missing, it also stands in
   * sentences such as "Decided in Marketplace", so it has to read well there.
   */
  label: string;
  /** Where it is decided, if the label doesn't say so. */
  place?: string;
  /** The tab of Review that lists it; "All" lists every kind. */
  facet: 'CONTENT' | 'IDENTITY' | 'PAYOUTS' | 'SUPPORT' | 'RECOVERY' | 'ALL';
  /**
   * Colours the tag of the kind. The stripe, the age and the status pill take their tone from the
   * SLA state instead.
   */
  tone: Tone;
  /**
   * A full sentence, shown as "What it is" in the detail overlay.
   */
  what: string;
  /**
   * Its presence alone makes a kind decidable: `isDecidable`, the buttons and the bulk filter all
   * go by it. `run` may reject, or resolve to a result that reports failure; the caller passes
   * what it resolves to through `orThrow`. If an entry had both this and `handoff`, `itemActions`
   * would offer the decision.
   */
  decide?: { approveLabel: string; rejectLabel: string; run(decision: Decision): Promise<unknown> };
  /**
   * The target names just the page. `itemActions` adds the item's id and city when the button is
   * pressed, so these shared objects are not changed.
   */
  handoff?: { label: string; target: AdminRouteTarget };
};

/**
 * Builds the label from the name: "Jobs" with "jobs" and "reports" gives "Open in Jobs" and a
 * target in MODULES with that tool. Without a third argument `tool` is undefined.
 */
const toModule = (name: string, moduleKind: string, tool?: string): KindMeta['handoff'] => ({
  label: `Open in ${name}`,
  target: { section: 'MODULES', moduleKind, tool },
});
/**
 * Takes the whole label, unlike `toModule`. Disputes and withdrawals both lead to the sub-page
 * PAYOUTS and differ by their tool, DISPUTES or HOLDS.
 */
const toReview = (label: string, sub: string, tool?: string): KindMeta['handoff'] => ({
  label,
  target: { section: 'REVIEW', sub, tool },
});
/**
 * Same shape as `toReview`, but for the PEOPLE section; the several task kinds share the sub-page
 * TASKS and are told apart by tool.
 */
const toPeople = (label: string, sub: string, tool?: string): KindMeta['handoff'] => ({
  label,
  target: { section: 'PEOPLE', sub, tool },
});
/**
 * Names no module, so it leads to the section as a whole. Contests use it, and so does any kind
 * that is missing from the table.
 */
const TO_MODULES: KindMeta['handoff'] = { label: 'Open Modules', target: { section: 'MODULES' } };

/**
 * The keys are matched against `item.kind`, so they have to be spelled as the server sends them.
 * The annotation allows a lookup by any string, while `satisfies` at the end makes the compiler
 * demand an entry for every ModuleTopic. Because the annotation hides that a key may be missing,
 * read entries through `metaFor`.
 */
export const KIND_META: Record<string, KindMeta> = {
  discover: {
    label: 'Discover',
    facet: 'CONTENT',
    tone: 'accent',
    what: 'A place awaiting go-live approval.',
    decide: {
      approveLabel: 'Approve',
      rejectLabel: 'Reject',
      // The place call takes "approve" and "reject" as they are, so the action is passed on
      // unchanged.
      run: ({ id, stage, action, reason }) => adminModeratePlace({ placeId: id, action, reason, seenStage: stage }),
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
      // The event call is given "remove" where the queue says "reject", so the verdict is
      // translated here. The rest of the queue keeps to its two verdicts and need not know this.
      run: ({ id, stage, action, reason }) =>
        adminModerateEvent({
          eventId: id,
          action: action === 'approve' ? 'approve' : 'remove',
          reason,
          seenStage: stage,
        }),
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
    handoff: toReview('Open disputes', 'PAYOUTS', 'DISPUTES'),
  },
  identity: {
    label: 'Identity',
    facet: 'IDENTITY',
    tone: 'identity',
    what: 'A level-2 request awaiting a decision.',
    handoff: toReview('Open identity review', 'IDENTITY', 'L2'),
  },
  pan: {
    label: 'PAN',
    facet: 'IDENTITY',
    tone: 'identity',
    what: 'A PAN request awaiting a decision. Its sender can withdraw nothing until then.',
    handoff: toReview('Open PAN review', 'IDENTITY', 'PAN'),
  },
  support: {
    label: 'Support',
    facet: 'SUPPORT',
    tone: 'accent',
    what: 'A new support ticket.',
    handoff: toReview('Open support', 'SUPPORT'),
  },
  withdrawals: {
    label: 'Withdrawal',
    place: 'Payouts',
    facet: 'PAYOUTS',
    tone: 'warn',
    what: 'A withdrawal whose hold is over. It waits to be approved or paid.',
    handoff: toReview('Open withdrawals', 'PAYOUTS', 'HOLDS'),
  },
  recoveries: {
    label: 'Account recovery',
    facet: 'RECOVERY',
    tone: 'identity',
    what: 'Somebody who cannot sign in any more.',
    handoff: toReview('Open recovery', 'RECOVERY'),
  },
  place_corrections: {
    label: 'Place correction',
    place: 'Discover',
    facet: 'CONTENT',
    tone: 'accent',
    what: 'What somebody says should be different about a place.',
    handoff: toModule('Discover', 'discover', 'Corrections'),
  },
  event_corrections: {
    label: 'Event correction',
    place: 'Events',
    facet: 'CONTENT',
    tone: 'identity',
    what: 'What somebody says should be different about an event.',
    handoff: toModule('Events', 'events', 'Corrections'),
  },
  job_cards: {
    label: 'Job card',
    place: 'Jobs',
    facet: 'CONTENT',
    tone: 'neutral',
    what: 'A job that the scan has flagged, or whose role is not in the catalogue.',
    handoff: toModule('Jobs', 'jobs', 'review'),
  },
  job_reports: {
    label: 'Job report',
    place: 'Jobs',
    facet: 'CONTENT',
    tone: 'bad',
    what: 'A paid report about a job, a worker, an employer or a comment.',
    handoff: toModule('Jobs', 'jobs', 'reports'),
  },
  job_roles: {
    label: 'Job role',
    place: 'Jobs',
    facet: 'ALL',
    tone: 'neutral',
    what: 'A role that somebody misses in the catalogue, or wants out of it.',
    handoff: toModule('Jobs', 'jobs', 'requests'),
  },
  rental_signals: {
    label: 'Rental signal',
    place: 'Rentals',
    facet: 'ALL',
    tone: 'warn',
    what: 'Something in rentals that looks like fraud.',
    handoff: toModule('Rentals', 'rentals', 'fraud'),
  },
  chat_reports: {
    label: 'Chat report',
    place: 'Rentals',
    facet: 'CONTENT',
    tone: 'bad',
    what: 'A chat that one of its two people has reported.',
    handoff: toModule('Rentals', 'rentals', 'moderation'),
  },
  thoughts: {
    label: 'Reported thought',
    place: 'Social',
    facet: 'CONTENT',
    tone: 'bad',
    what: 'A thought or question on the home feed that people have reported.',
    handoff: toReview('Open social posts', 'SOCIAL'),
  },
  post_reports: {
    label: 'Bad post',
    place: 'Tasks',
    facet: 'CONTENT',
    tone: 'bad',
    what: 'A post that a moderator finds bad.',
    handoff: toPeople('Open post reports', 'TASKS', 'REPORTS'),
  },
  fraud_cases: {
    label: 'Fraud case',
    place: 'Fraud',
    facet: 'ALL',
    tone: 'bad',
    what: 'Accounts that are on hold until their case is closed.',
    handoff: { label: 'Open fraud cases', target: { section: 'MONEY', sub: 'FRAUD' } },
  },
  moderators: {
    label: 'Moderator application',
    place: 'Moderators',
    facet: 'ALL',
    tone: 'identity',
    what: 'Somebody who wants to moderate their city.',
    handoff: toPeople('Open moderators', 'MODERATORS'),
  },
  task_entries: {
    label: 'Task entry',
    place: 'Tasks',
    facet: 'ALL',
    tone: 'neutral',
    what: 'Work on a task that counts once it is checked.',
    handoff: toPeople('Open task entries', 'TASKS', 'VERIFY'),
  },
  campaigns: {
    label: 'Ended task',
    place: 'Tasks',
    facet: 'ALL',
    tone: 'warn',
    what: 'A task whose time is over. Its rewards stay in escrow until it is settled.',
    handoff: toPeople('Open tasks', 'TASKS', 'CAMPAIGNS'),
  },
  pools: {
    label: 'Unpaid month',
    place: 'Money',
    facet: 'PAYOUTS',
    tone: 'warn',
    what: "A city's reward pool of a month that is over. Its people are paid as soon as ADMIN_MONEY covers it.",
    handoff: { label: 'Open earnings pools', target: { section: 'MONEY', sub: 'POOL' } },
  },
  moderator_tasks: {
    label: "Moderator's task",
    place: 'Tasks',
    facet: 'ALL',
    tone: 'warn',
    what: 'A one-off task that moderators have done. They are paid once it is checked.',
    handoff: toPeople('Open one-off tasks', 'TASKS', 'LEGACY'),
  },
} satisfies Record<string, KindMeta> & Record<ModuleTopic, KindMeta>;

/**
 * An unknown kind such as "polls" is labelled with its own key, and an empty one "Item". It has no
 * `decide`, so it cannot be approved or rejected in the queue and offers "Open Modules".
 * `kindsForFacet` lists the keys of the table alone, so such an item is found under "ALL".
 */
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

/**
 * Goes through `metaFor`, so an unknown kind gives false here and is skipped in a bulk decision.
 */
export const isDecidable = (kind: string) => Boolean(metaFor(kind).decide);

/**
 * Looked up by `slaFor`, which gives "warn" and "breach" their own entry and everything else, null
 * included, the one for "ok".
 */
export const SLA = SLA_WORDS;

/** A state that the app doesn't know reads as on time. */
export const slaFor = (state?: string | null) => (state === 'warn' || state === 'breach' ? SLA[state] : SLA.ok);
