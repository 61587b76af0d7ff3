/*
 * Shows one queue's cards and carries a decision from the tap to the recorded result. A tap on a
 * card or the batch bar goes to `start`, which opens a case or sets `pending`; `pending` shows the
 * decision sheet, and its confirmation runs `record`. The cards belong to the parent, which is
 * told of each outcome and asked to refresh, while sorting, selection and open sheets are local
 * state.
 */
import { useRef, useState } from 'react';
import { FlatList, Keyboard, RefreshControl, ScrollView } from 'react-native';
import { KeyboardSafe } from '@/design/basics/KeyboardSafe';
import { Row, Stack } from '@/design/basics/Stack';
import { C, CARD_GAP, LIST_PAD_BOTTOM, LIST_PAD_BOTTOM_BATCH, S, SCREEN_PAD, T, TAP } from '@/design/theme/moderation';
import { RewardProgramGate, useRewardGate } from '@/shared/gates/RewardProgramGate';
import { FraudCaseSheet } from '../fraud/FraudCaseSheet';
import { BatchBar } from '../kit/BatchBar';
import { InfoBanner } from '../kit/blocks';
import { ActionButton, IconButton } from '../kit/buttons';
import { SelectChip } from '../kit/chips';
import { ImagePreview } from '../kit/ImagePreview';
import { ItemCard } from '../kit/ItemCard';
import { ModText } from '../kit/ModText';
import { Press } from '../kit/Press';
import { EmptyState, ErrorState, LoadingState } from '../kit/states';
import { Toast, useToast } from '../kit/Toast';
import { isOpen, type QueueAction, type QueueOutcome } from '../queues/cardModel';
import { QUEUES, type QueueId } from '../queues/moderatorQueues';
import type { QueueState } from './consoleStore';
import { DecisionSheet } from './DecisionSheet';
import { type SortMode, sortCards } from './hubSummary';
import { recordDecision } from './recordDecision';

/**
 * Offered only for queues without filters of their own. A queue with filters shows those instead
 * and stays sorted by 'age'.
 */
const SORTS: { id: SortMode; label: string }[] = [
  { id: 'age', label: 'Oldest first' },
  { id: 'reports', label: 'Most reported' },
  { id: 'risk', label: 'Highest risk' },
];

type Props = {
  queueId: QueueId;
  queueState: QueueState;
  taskFilter?: string;
  isAdmin: boolean;
  onBack(): void;
  onRefresh(): void;
  onLoadMore(queueId: QueueId): void;
  onDecided(queueId: QueueId, cardId: string, outcome: QueueOutcome): void;
  onTaskFilter(filter: string): void;
};

/** One queue's cards, decided one by one or in a batch. */
export function QueueScreen({ queueId, queueState, taskFilter, isAdmin, ...on }: Props) {
  const queue = QUEUES[queueId];
  const { rows, loading, loaded, error, hasMore, meta } = queueState;
  const [isFull, setIsFull] = useState(false);
  const [sort, setSort] = useState<SortMode>('age');
  // At most one card is expanded by itself; `isFull` expands them all regardless of this.
  const [expanded, setExpanded] = useState<string>();
  const [selection, setSelection] = useState<string[]>([]);
  // The answer that waits for confirmation. The ids are kept with it, so the sheet and `record`
  // work on the same cards whatever is selected afterwards.
  const [pending, setPending] = useState<{ action: QueueAction; ids: string[] }>();
  const [isRecording, setIsRecording] = useState(false);
  const [preview, setPreview] = useState<string>();
  const [caseId, setCaseId] = useState<string>();
  // A ref and not state, because it changes at once. A second tap before the next render would
  // still see `isRecording` as false and send the decision twice.
  const isSending = useRef(false);
  const { toast, show } = useToast();
  const gate = useRewardGate('vote_discover');

  const cards = sortCards(rows, sort);
  // Only open cards of a selectable queue can be ticked. In other queues the list is empty, which
  // also hides 'Select all'.
  const openIds = queue.selectable ? cards.filter(isOpen).map(({ id }) => id) : [];
  // True for an empty list as well, but the button that reads it is drawn only when there are open
  // cards.
  const isAllSelected = openIds.every((id) => selection.includes(id));
  const hasBatchBar = selection.length > 0 && !pending;

  // An action that opens a detail uses just the first id and shows the case sheet, so no decision
  // is pending. Any other action waits for the sheet, and none can replace the pending one while
  // it is being sent.
  function start(action: QueueAction, ids: string[]) {
    if (action.opensDetail) setCaseId(ids[0]);
    else if (!isSending.current) setPending({ action, ids });
  }

  // Keeps the selection, so cancelling a batch brings the batch bar back with the same cards
  // ticked.
  function closeSheet() {
    Keyboard.dismiss();
    setPending(undefined);
  }

  // Sends the pending decision and then tidies up. The lock is taken before the first `await`,
  // since everything after it leaves room for another tap.
  async function record(reason: string) {
    if (!pending || isSending.current) return;
    isSending.current = true;
    setIsRecording(true);
    // Queues that earn points first pass the reward gate. If it answers no, nothing is sent and
    // the sheet stays open, while the lock is still released below.
    if (!queue.earnsPoints || (await gate.ensure())) {
      // Set when a card is refused. The refresh waits until the whole batch is through, so the
      // list isn't reloaded in the middle of it.
      let isOutdated = false;
      const { message, tone, isUnsent } = await recordDecision({
        ...pending,
        queue,
        cards,
        reason,
        // Reported card by card, so the parent's list can change while the rest of a batch is
        // still running; `cards` stays the list of the render in which the sheet was confirmed.
        onDecided: (id, outcome) => on.onDecided(queueId, id, outcome),
        onRefused: () => (isOutdated = true),
      });
      // When nothing was sent, sheet and selection stay. The sheet's key hasn't changed either, so
      // the typed reason is still there for another try.
      if (!isUnsent) {
        closeSheet();
        setSelection([]);
      }
      show(message, tone);
      if (isOutdated) on.onRefresh();
    }
    isSending.current = false;
    setIsRecording(false);
  }

  // The spinner of the list is for reloading; a first load shows the loading text in the empty
  // list instead. An error is told in the list's header, so the empty list then says nothing, to
  // avoid claiming that no cards wait. The decision sheet's key is made of action and ids, which
  // gives every other decision an empty reason.
  return (
    <KeyboardSafe>
      <Row gap={S.sm} padX={SCREEN_PAD} padY={S.s}>
        <IconButton icon="arrow-back" label="Back to your desk" onPress={on.onBack} />
        <Stack grow>
          <ModText heading numberOfLines={1} style={T.screenTitle}>
            {queue.title}
          </ModText>
          <ModText numberOfLines={1} style={T.rowMeta}>
            {queue.sub}
          </ModText>
        </Stack>
        <Press
          center
          least={TAP}
          hint={isFull ? 'Switch to compact cards' : 'Switch to full cards'}
          onPress={() => {
            setIsFull(!isFull);
            // Forgets the card opened by hand, so going back to compact starts with all cards
            // closed.
            setExpanded(undefined);
          }}
        >
          <ModText style={[T.chip, { color: C.accentInk }]}>{isFull ? 'Full' : 'Compact'}</ModText>
        </Press>
      </Row>
      {/* On a small phone the sheet needs this row's room. */}
      {!pending && (
        <Row gap={S.sm} padX={SCREEN_PAD} style={{ minHeight: TAP }}>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: S.s }}>
            {queue.filters?.map(({ id, label }) => (
              <SelectChip key={id} label={label} active={id === taskFilter} onPress={() => on.onTaskFilter(id)} />
            )) ??
              SORTS.map(({ id, label }) => (
                <SelectChip key={id} label={label} active={id === sort} onPress={() => setSort(id)} />
              ))}
          </ScrollView>
          {openIds.length > 0 && (
            <Press center least={TAP} onPress={() => setSelection(isAllSelected ? [] : openIds)}>
              <ModText style={[T.chip, { color: C.accentInk }]}>{isAllSelected ? 'Clear all' : 'Select all'}</ModText>
            </Press>
          )}
        </Row>
      )}
      <Stack grow>
        <FlatList
          data={cards}
          tabIndex={0}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          removeClippedSubviews={false}
          refreshControl={
            <RefreshControl refreshing={loading && loaded} colors={[C.accent]} onRefresh={on.onRefresh} />
          }
          contentContainerStyle={{
            gap: CARD_GAP,
            paddingHorizontal: SCREEN_PAD,
            paddingTop: S.xs,
            paddingBottom: hasBatchBar ? LIST_PAD_BOTTOM_BATCH : LIST_PAD_BOTTOM,
          }}
          ListHeaderComponent={
            <Stack gap={CARD_GAP}>
              <ErrorState message={error} onRetry={on.onRefresh} />
              <InfoBanner text={meta && queue.noteFor ? queue.noteFor(meta) : queue.note} />
            </Stack>
          }
          ListEmptyComponent={
            loading ? (
              <LoadingState label={`Loading ${queue.title.toLowerCase()}…`} />
            ) : error ? null : (
              <EmptyState body={`Nothing in ${queue.title} is waiting on your city right now.`} />
            )
          }
          ListFooterComponent={
            hasMore ? (
              <ActionButton
                kind="secondary"
                flex={0}
                label={loading ? 'Loading…' : error ? 'Try again' : 'Load more'}
                disabled={loading}
                onPress={() => on.onLoadMore(queueId)}
              />
            ) : null
          }
          renderItem={({ item }) => {
            // Read for this row once; the toggle below removes the id if it was ticked and appends
            // it if not.
            const selected = selection.includes(item.id);
            return (
              <ItemCard
                item={item}
                defaults={queue}
                expanded={isFull || item.id === expanded}
                selectable={openIds.includes(item.id)}
                selected={selected}
                busy={isRecording && pending?.ids.includes(item.id)}
                onToggleSelect={() =>
                  setSelection(selected ? selection.filter((id) => id !== item.id) : [...selection, item.id])
                }
                onToggleExpand={() => setExpanded(item.id === expanded ? undefined : item.id)}
                onAction={(action) => start(action, [item.id])}
                onOpenImage={setPreview}
              />
            );
          }}
        />
        {hasBatchBar && (
          <BatchBar
            count={selection.length}
            yesLabel={`${queue.yes} all`}
            noLabel={`${queue.no} all`}
            onYes={() => start({ id: 'yes', label: queue.yes ?? '', kind: 'primary' }, selection)}
            onNo={() => start({ id: 'no', label: queue.no ?? '', kind: 'destructive' }, selection)}
            onClear={() => setSelection([])}
          />
        )}
      </Stack>
      {pending && (
        <DecisionSheet
          key={pending.action.id + pending.ids}
          action={pending.action}
          count={pending.ids.length}
          rule={queue.note}
          busy={isRecording}
          onCancel={closeSheet}
          onConfirm={record}
        />
      )}
      <Toast {...toast} />
      <ImagePreview uri={preview} onClose={() => setPreview(undefined)} />
      {caseId && (
        <FraudCaseSheet
          caseId={caseId}
          isAdmin={isAdmin}
          onClose={() => setCaseId(undefined)}
          onChanged={on.onRefresh}
        />
      )}
      <RewardProgramGate gate={gate} />
    </KeyboardSafe>
  );
}
