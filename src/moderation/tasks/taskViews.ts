/*
 * Defines the views of the task centre as data: their texts, how each reads its cards and how it
 * carries out a choice made on one. A load fetches rows and hands them to the card builders. A
 * decide sends the choice to the server and returns an outcome telling the caller whether the card
 * stays, whether to read again and what to say. Errors are mostly left to the caller, so a decide
 * that returns has gone through.
 */
import { moduleTable, type TaskAudience, type TaskEnrollmentRow } from '@/lib/api/moderation/campaignRecords';
import {
  enrollInCampaign,
  leaveCampaign,
  listOpenCampaigns,
  listOpenReports,
  missedCampaigns,
  myEnrollments,
  mySubmissions,
  submitTaskUnit,
  voteOnReport,
} from '@/lib/api/moderation/taskCampaigns';
import type { QueueOutcome } from '../queues/cardModel';
import { withCity } from '../queues/withCity';
import { finishedCard, missedCard, openCard, reportCard, runningCard, type TaskCard } from './taskCards';

export const TASK_VIEW_ORDER = ['available', 'mine', 'history', 'reports', 'scorecard'] as const;
/**
 * Derived from the list, so adding an id there makes the compiler ask for its entry in TASK_VIEWS.
 */
export type TaskViewId = (typeof TASK_VIEW_ORDER)[number];

export type TaskView = {
  label: string;
  sub: string;
  /** Stands above the list, and is the rule in a confirmation. */
  note?: string;
  /** Whether the note is true of these cards. */
  isNoteFor?(cards: TaskCard[]): boolean;
  emptyTitle?: string;
  emptyBody?: string;
  modOnly?: boolean;
  /** Offers "Report a bad post". */
  composer?: boolean;
  /** The scorecard has none: it is a page of its own, and its figures head every view. */
  load?(
    audience: TaskAudience,
    limit: number,
  ): Promise<{ cards: TaskCard[]; hasMore?: boolean; linkable?: TaskEnrollmentRow[] }>;
  /**
   * The vote is the id of the chosen action, and the reason is whatever was typed with it, empty
   * if nothing was.
   */
  decide?(choice: { item: TaskCard; vote: string; reason: string }): Promise<QueueOutcome>;
};

/**
 * One request goes out per task for its entries, so this bounds how many run at once.
 */
const TASKS_WITH_ENTRIES = 10;

export const TASK_VIEWS: Record<TaskViewId, TaskView> = {
  available: {
    label: 'Available',
    sub: 'Join a task to start earning',
    note: 'New tasks arrive in your notification bell the moment an admin publishes them for your city.',
    emptyTitle: 'No open tasks',
    emptyBody: "Nothing is open for your city right now. You'll get a notification when an admin publishes one.",
    // A full page is taken as a sign of more: 50 rows at a limit of 50 set hasMore, 49 do not. The
    // city has to be attached before the cards are built, as the card names it.
    async load(audience, limit) {
      const tasks = await withCity(await listOpenCampaigns({ audience, limit }));
      return { cards: tasks.map(openCard), hasMore: tasks.length >= limit };
    },
    // Joining is the only action on an open card, so the vote is not looked at. The card leaves
    // this list because the task now belongs under My tasks.
    async decide({ item }) {
      await enrollInCampaign(item.id);
      const message = item.countsByItself
        ? 'Joined · your matching posts are tracked automatically from now on'
        : 'Joined · see My tasks for what to do next';
      return { keep: false, message };
    },
  },

  mine: {
    label: 'My tasks',
    sub: 'Live progress and projected payout',
    note: 'Entries you post in the matching module are counted automatically. If one is missed, claim it with its entry ID.',
    // The note promises automatic counting, so it holds only if at least one card has it.
    isNoteFor: (cards) => cards.some((card) => card.countsByItself),
    emptyTitle: 'No ongoing tasks',
    emptyBody: 'Join one from Available. Finished tasks move to History.',
    async load(audience) {
      const tasks = await myEnrollments('ACTIVE', audience);
      // A failed reading of one task's entries becomes undefined, which its card reports. Without
      // the catch, one failure would reject the whole view.
      const entries = await Promise.all(
        tasks.slice(0, TASKS_WITH_ENTRIES).map((task) => mySubmissions(task.campaign_id).catch(() => undefined)),
      );
      // Matching by index works because Promise.all keeps the order of the tasks, whichever answer
      // comes first.
      return { cards: tasks.map((task, index) => runningCard({ ...task, submissions: entries[index] })) };
    },
    async decide({ item: { campaignId = '', moduleKey }, vote, reason }) {
      // Leaving and proof are tested by name and anything else is treated as a claim, so a new
      // action on running cards needs its own branch above the last one.
      if (vote === 'leave') {
        await leaveCampaign(campaignId);
        return { keep: false, message: 'Left the task · re-join before it ends to be paid' };
      }
      if (vote === 'prove') {
        await submitTaskUnit({ campaignId, note: reason });
        return { keep: true, refresh: true, message: 'Proof sent · waiting for admin verification' };
      }
      // The typed reason serves as the entry id here, and the module key decides which table it is
      // looked for in.
      await submitTaskUnit({ campaignId, entryTable: moduleTable(moduleKey), entryId: reason });
      return { keep: true, refresh: true, message: 'Entry submitted · waiting for admin verification' };
    },
  },

  history: {
    label: 'History',
    sub: 'Finished tasks and the ones you missed',
    emptyTitle: 'Nothing here yet',
    emptyBody: 'Finished and missed tasks will collect here.',
    async load(audience) {
      // Both readings are needed: if either fails, the view fails as a whole. Finished tasks are
      // then listed ahead of missed ones, with no sorting across the two.
      const [finished, missed] = await Promise.all([
        myEnrollments('DONE', audience),
        missedCampaigns({ audience, limit: 30 }),
      ]);
      return { cards: [...finished.map(finishedCard), ...missed.map(missedCard)] };
    },
  },

  reports: {
    label: 'Reports',
    sub: 'Vote on reports from your city',
    note: 'Three net votes decide a report. False or careless reports can be dismissed by your peers and may carry a penalty.',
    emptyTitle: 'No open reports',
    emptyBody: 'Nothing from your city is waiting on a vote.',
    modOnly: true,
    composer: true,
    // The moderator's own running tasks are read alongside, because a new report can be linked to
    // one. Only tasks that ask for bad post reports qualify.
    async load(_, limit) {
      const [reports, tasks] = await Promise.all([listOpenReports({ limit }), myEnrollments('ACTIVE', 'MODERATOR')]);
      return {
        cards: reports.map(reportCard),
        hasMore: reports.length >= limit,
        linkable: tasks.filter((task) => task.task_type === 'REPORT_BAD_POSTS'),
      };
    },
    // The card goes away after either vote, and the vote is also handed back as the thanks.
    async decide({ item, vote }) {
      await voteOnReport(item.id, vote);
      const message =
        vote === 'UPHOLD' ? 'Recorded · you agreed this post is bad' : 'Recorded · you dismissed this report';
      return { keep: false, thanks: vote, message };
    },
  },

  scorecard: { label: 'Scorecard', sub: 'Your contribution, earnings and penalties' },
};
