/*
 * Runs the review queue: it loads what waits, narrows it by facet and kind, and shows it as a list
 * or one item at a time. Two sources feed it: one read of the whole queue, which also carries the
 * counts, and a paged read of a single kind once one is chosen. A decision first becomes a pending
 * confirmation, then is sent from the sheet with a reason, after which the sources are read again
 * and the outcome is shown. Filter, position and selection share one state object so that they can
 * be reset together.
 */
import { useEffect, useState } from 'react';
import { adminModQueue, type ModQueueItem } from '@/lib/api/admin/modQueue';
import { AdminText } from '../../kit/AdminText';
import { ConfirmSheet } from '../../kit/ConfirmSheet';
import { EmptyState } from '../../kit/EmptyState';
import { LoadMore } from '../../kit/Loaded';
import { SelectionBar } from '../../kit/SelectionBar';
import { useQueue } from '../../kit/useQueue';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import type { PageProps } from '../../shell/pageProps';
import { isDecidable, KIND_META, kindsForFacet } from '../queueKinds';
import { ReviewList } from '../ReviewList';
import { type Confirmation, confirmBulk, confirmSingle, doneText, keyOf, runDecisions } from './decisions';
import { FocusView } from './FocusView';
import type { ItemHandlers } from './itemActions';
import { QueueDetail } from './QueueDetail';
import { QueueHeader, ResultBar, waitingIn } from './QueueHeader';
import { QueueRow } from './QueueRow';

/**
 * Limit of the read of the whole queue, and also handed to `useQueue` for the rows of one kind.
 */
const MOST_ITEMS = 200;
/** By one person. */
const MOST_BY_ONE = 1000;

/** All that waits for a decision, oldest first. Places and events are decided here, the rest is handed off. */
export function ReviewQueue({ facet = 'ALL', tool, cityId, go, onCounts }: PageProps) {
  // The facet is not part of this request. Rows and counts arrive for every kind and are narrowed
  // below, so switching tabs needs no new read.
  const queue = useReport([cityId], () => adminModQueue(cityId, MOST_ITEMS));
  const [view, setView] = useState('list');
  const start = { facet, kind: 'ALL', position: 0, keys: [] as string[] };
  // `tool` preselects a kind only if it is a known one: "events" starts on that chip, an unknown
  // word on "ALL". As an initial state it is read on the first render alone.
  const [choice, setChoice] = useState({ ...start, kind: tool && KIND_META[tool] ? tool : 'ALL' });
  // Setting state while rendering makes React render again before it draws the children, so the
  // old facet's kind and selection don't flash up under the new tab. `start` carries the new
  // facet, which makes this condition false on the next pass; without that it would loop.
  if (choice.facet !== facet) setChoice(start);
  // Merges into the latest state, so a change made after an await doesn't overwrite what was
  // changed meanwhile.
  const choose = (change: Partial<typeof choice>) => setChoice((before) => ({ ...before, ...change }));
  // The rows of one kind are read on to its end. Badge, chips and totals stay those of the whole queue.
  const { kind } = choice;
  // With "ALL" there is no loader, because the rows then come from `queue`.
  const ofKind = useQueue<ModQueueItem>(
    [cityId, kind],
    kind === 'ALL'
      ? null
      : async ({ limit = 0, offset }) => (await adminModQueue(cityId, limit, { kind, offset })).rows,
    MOST_ITEMS,
  );
  // Item shown in the detail overlay. It is kept as an object, so it stays open even if a reload
  // drops it from the rows.
  const [opened, setOpened] = useState<ModQueueItem | null>(null);
  // Decision waiting in the confirm sheet. Nothing has been sent while this is merely set.
  const [pending, setPending] = useState<Confirmation | null>(null);
  const [result, setResult] = useState<{ text: string; isFailure: boolean } | null>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the badge is set once for each answer
  useEffect(() => {
    // Passes the counts to the shell once an answer is there, and again for each new one.
    if (queue.item) onCounts(queue.item);
  }, [queue.item]);

  // The order matters: the items are decided first, then the rows are read again. After a success
  // the sheet stays until the reload is through, so the decided items don't reappear behind it.
  const decide = useWrite(async (confirmation: Confirmation, reason: string) => {
    const failures = await runDecisions(confirmation, reason);
    // Started in either case, but awaited only without failures. The rows of one kind are read
    // again only while a kind is chosen.
    const reloading = Promise.all([queue.reload(), kind !== 'ALL' && ofKind.reload()]);
    // Without a connection that takes long, and what has failed is told at once.
    if (!failures) await reloading;
    // Sheet, overlay and selection are cleared after a failure too, so items that failed have to
    // be picked again.
    setPending(null);
    setOpened(null);
    choose({ keys: [] });
    setResult({ text: failures || doneText(confirmation), isFailure: failures !== '' });
  });

  /** Whoever posts spam posts much of it, also beyond the rows that were read. */
  const allBy = useWrite(async ({ posted_by, poster_handle }: ModQueueItem) => {
    // Asks by the poster's id instead of using the loaded rows. A chosen kind narrows the answer,
    // and `confirmBulk` then leaves out what cannot be decided here.
    const { rows } = await adminModQueue(cityId, MOST_BY_ONE, {
      kind: kind === 'ALL' ? null : kind,
      posterId: posted_by,
    });
    // None is left where another admin was faster.
    if (rows.length === 0) await queue.reload();
    else setPending(confirmBulk(rows, 'reject', poster_handle));
  });

  // Null stands for no filter, hence the `!ofFacet` in the next line.
  const ofFacet = kindsForFacet(facet);
  const isOfFacet = (kind: string) => !ofFacet || ofFacet.includes(kind);
  const items = (queue.item?.rows ?? []).filter((item) => isOfFacet(item.kind));
  // Also those of which no item is among the rows that were loaded.
  const counted = Object.keys(queue.item?.counts_by_kind ?? {}).filter(isOfFacet);
  // The set removes duplicates and keeps the first appearance: rows of events, events, discover
  // with counts for discover and jobs give events, discover, jobs.
  const kinds = [...new Set([...items.map((item) => item.kind), ...counted])];
  const list = kind === 'ALL' ? queue : ofKind;
  const shown = kind === 'ALL' ? items : ofKind.items;
  // Taken from the counts, so it can exceed the rows. With 350 waiting and 200 shown, the footer
  // speaks of the other 150.
  const waiting = queue.item ? waitingIn(queue.item, kind === 'ALL' ? kinds : [kind]) : 0;
  const isSelected = (item: ModQueueItem) => choice.keys.includes(keyOf(item));
  // Derived from the rows on show, so a key whose item has gone no longer counts, though it stays
  // in `choice.keys` until that is cleared.
  const selected = shown.filter(isSelected);
  // The offer to take everything by one poster needs exactly one selected item, and one that has a
  // handle.
  const poster = selected.length === 1 ? selected.find(({ poster_handle }) => poster_handle) : undefined;
  const toggle = (item: ModQueueItem) =>
    choose({
      keys: isSelected(item) ? choice.keys.filter((key) => key !== keyOf(item)) : [...choice.keys, keyOf(item)],
    });
  const unselect = () => choose({ keys: [] });
  // Keeps the position within the rows after items leave: position 4 of 5 becomes 3 when one is
  // decided. With no rows it is -1, which finds no item, so the list with its empty state is drawn
  // instead.
  const position = Math.min(choice.position, shown.length - 1);
  // An error hands over to ReviewList, which gets the same source. If it was a further page that
  // failed, the focus view stays and its header offers LoadMore.
  const focused = view === 'focus' && (!list.error || ofKind.nextFailed) ? shown[position] : undefined;

  // Shared by the focus view and the detail overlay. `onDecide` just opens the sheet; `onHandOff`
  // closes the overlay before it navigates.
  const handlers: ItemHandlers = {
    onDecide: (item, action) => setPending(confirmSingle(item, action)),
    onHandOff(target) {
      setOpened(null);
      go(target);
    },
  };
  const header = queue.item && (
    <QueueHeader
      queue={queue.item}
      kinds={kinds}
      kind={kind}
      view={view}
      onKind={(kind) => choose({ kind, keys: [] })}
      onView={(chosen) => {
        // Items are ticked in the list's rows, so a selection is dropped on the way to the focus
        // view.
        setView(chosen);
        if (chosen === 'focus') unselect();
      }}
    />
  );

  return (
    <>
      {result && <ResultBar {...result} onDismiss={() => setResult(null)} />}
      {focused ? (
        <FocusView
          item={focused}
          position={position}
          total={shown.length}
          waiting={waiting}
          header={
            <>
              {header}
              {ofKind.nextFailed && <LoadMore of={ofKind} />}
            </>
          }
          onMove={(to) => {
            // Arriving at the last loaded item of a kind asks for more: with 200 rows that is
            // position 199.
            choose({ position: to });
            if (kind !== 'ALL' && to === shown.length - 1) ofKind.onEnd();
          }}
          onOpen={() => setOpened(focused)}
          {...handlers}
        />
      ) : (
        <ReviewList
          of={list}
          items={shown}
          keyOf={keyOf}
          header={header}
          failed="Queue unavailable"
          footer={
            kind === 'ALL' && waiting > shown.length && shown.length > 0 ? (
              <AdminText look="meta" align="center">
                {`${shown.length} are shown. The other ${waiting - shown.length} come up as you decide.`}
              </AdminText>
            ) : null
          }
          empty={<EmptyState title="Inbox zero" body="Nothing is waiting in this filter." />}
          draw={(item) => (
            <QueueRow
              item={item}
              isSelected={isSelected(item)}
              isSelecting={selected.length > 0}
              onToggle={() => toggle(item)}
              onOpen={() => setOpened(item)}
            />
          )}
        />
      )}
      <SelectionBar
        count={selected.length}
        onClear={unselect}
        more={poster && { label: `All by @${poster.poster_handle}`, onPress: () => allBy.run(poster) }}
        actions={
          selected.some((item) => isDecidable(item.kind))
            ? [
                { label: 'Reject', kind: 'danger', onPress: () => setPending(confirmBulk(selected, 'reject')) },
                { label: 'Approve', kind: 'primary', onPress: () => setPending(confirmBulk(selected, 'approve')) },
              ]
            : [{ label: 'Open individually', onPress: unselect }]
        }
      />
      {opened && <QueueDetail item={opened} onClose={() => setOpened(null)} {...handlers} />}
      {pending && (
        <ConfirmSheet
          visible
          {...pending.words}
          busy={decide.busy}
          onCancel={() => !decide.busy && setPending(null)}
          onConfirm={(reason) => decide.run(pending, reason)}
        />
      )}
    </>
  );
}
