/*
 * Holds the state of the task centre and ties the views to the screen. Picking an action opens a
 * sheet; confirming it runs the view's decide, and the outcome then removes the card, reloads the
 * list or both. The list is keyed by view, audience and language, so a change in one of them means
 * another list. Decisions and filed reports share one busy flag, which also blocks changing the
 * view or picking a further action while a step runs.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { deedError } from '@/design/language/deedFailure';
import { isOffline } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import type { TaskAudience } from '@/lib/api/moderation/campaignRecords';
import { type BadPostReport, myScorecard, reportBadPost } from '@/lib/api/moderation/taskCampaigns';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { useKeyed } from '@/lib/loading/useKeyed';
import { useItemOpener } from '@/shared/items/useItemOpener';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useToast } from '../kit/Toast';
import type { QueueAction } from '../queues/cardModel';
import type { TaskCard } from './taskCards';
import { TASK_VIEWS, type TaskView, type TaskViewId } from './taskViews';

const PAGE = 50;

/**
 * Keeps the view the card was picked in, so the decision goes to that view's decide.
 */
type Choice = { action: QueueAction; card: TaskCard; view: TaskView };

/** The task centre's state. A view is read whenever it is shown, so what was done in one shows in the next. */
export function useTaskCenter(audience: TaskAudience) {
  const { lang } = useLanguage();
  const [viewId, setViewId] = useState<TaskViewId>('available');
  // Undefined means closed, 'report' the form for a new report, and a choice the confirmation of
  // an action.
  const [sheet, setSheet] = useState<Choice | 'report'>();
  const [thanks, setThanks] = useState<string>();
  const { toast, show } = useToast();
  const openItem = useItemOpener();
  const view = TASK_VIEWS[viewId];
  const { load } = view;
  // A reload, as on the way back from a post, reads all that was shown.
  const shown = useKeyed([viewId, audience], () => ({ limit: PAGE }));
  // A view without a load, the scorecard, passes null and so has no list to read.
  const list = useItem([viewId, audience, lang], load ? () => load(audience, shown.limit) : null);
  const scorecard = useItem(audience, myScorecard);
  useReloadOnReturn(list, scorecard);
  useReloadOnArrival(list, scorecard);
  const work = useAction((step: () => Promise<void>) => step());

  const more = useAction(() => {
    // The limit grows and the list is read again from the start, not from an offset: 50 cards
    // shown ask for 100. Cards removed since then cause no gap.
    shown.limit = (list.item?.cards.length ?? 0) + PAGE;
    return list.reload();
  });

  function closeSheet() {
    Keyboard.dismiss();
    setSheet(undefined);
  }

  async function decide({ action, card, view: from }: Choice, reason: string) {
    try {
      const outcome = await from.decide?.({ item: card, vote: action.id, reason: reason.trim() });
      setThanks(outcome?.thanks);
      show(outcome?.message ?? `${action.label} done`);
      // Taken out of the held list at once, without waiting for a reload.
      if (outcome?.keep === false)
        list.change((held) => ({ ...held, cards: held.cards.filter(({ id }) => id !== card.id) }));
      // Others may wait behind the last.
      if (outcome?.refresh || (list.item?.hasMore && list.item.cards.length === 1)) void list.reload();
    } catch (error) {
      // On failure the sheet stays open if a note was typed or the device is offline. Otherwise
      // the list is reloaded and the sheet closes, as the card may be out of date.
      show(deedError(error, lang, "That didn't go through. Pull to refresh and try again."), 'warn');
      // What was typed stays, to be sent again or corrected.
      if (action.needsNote || isOffline(error)) return;
      // Others may have decided it meanwhile.
      void list.reload();
    }
    closeSheet();
  }

  async function file(report: BadPostReport) {
    try {
      await reportBadPost(report);
    } catch (error) {
      // Returns before the sheet is closed, so the report can be sent again.
      return show(deedError(error, lang, 'Could not file that report.'), 'warn');
    }
    closeSheet();
    show(
      report.campaignId
        ? 'Report filed · it counts toward your task once confirmed'
        : "Report filed · your city's moderators will vote on it",
    );
    void Promise.all([list.reload(), scorecard.reload()]);
  }

  return {
    viewId,
    view,
    list,
    scorecard,
    more,
    toast,
    thanks,
    sheet,
    busy: work.busy,
    closeSheet,
    closeThanks: () => setThanks(undefined),
    showView(id: TaskViewId) {
      // Changing the view closes the sheet, which would hide a step still in progress.
      if (work.busy) return;
      closeSheet();
      setViewId(id);
    },
    // With no list to load, only the scorecard is refreshed.
    refresh: () => Promise.all([load && list.refresh(), scorecard.refresh()]),
    pick(card: TaskCard, action: QueueAction) {
      // Opening a post needs no confirmation and is allowed even while a step runs. A card without
      // an entry opens nothing.
      if (action.opensDetail) openItem(card.entry ?? null)?.();
      else if (!work.busy) setSheet({ action, card, view });
    },
    compose: () => setSheet('report'),
    confirm: (choice: Choice, reason = '') => work.run(() => decide(choice, reason)),
    fileReport: (report: BadPostReport) => work.run(() => file(report)),
  };
}
export type TaskCenter = ReturnType<typeof useTaskCenter>;
