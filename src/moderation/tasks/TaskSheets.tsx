/*
 * Draws the one sheet that `center.sheet` asks for, or nothing. The word 'report' opens the report
 * form; otherwise the sheet holds a card and an action, and the action decides between a sheet
 * with a text field and a plain confirmation. Both of these end in `center.confirm`, the first
 * with the note.
 */
import { type ComponentProps, useState } from 'react';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { ConfirmSheet } from '../kit/ConfirmSheet';
import { ReasonSheet } from '../kit/ReasonSheet';
import { useKeyboardUp } from '../kit/useKeyboardUp';
import { ReportBadPostSheet, SHORTEST_ENTRY_ID } from './ReportBadPostSheet';
import type { TaskCenter } from './useTaskCenter';

/**
 * Keyed by the action's id, except `joinCounted`, which is picked below for tasks that count by
 * themselves.
 */
const RULES: Record<string, string> = {
  join: 'After joining, My tasks shows what to do next.',
  joinCounted: 'Your matching posts are tracked automatically from the moment you join.',
  leave: 'Your verified work stays recorded, but you are not paid for this task unless you re-join before it ends.',
};

/** What a task asks for by a sheet of its own. */
const NOTES: Record<string, Partial<ComponentProps<typeof ReasonSheet>>> = {
  prove: {
    title: 'Send proof',
    titleHi: 'सबूत भेजें',
    helper: 'Write what you have done, where and when. An admin reads it and decides.',
    placeholder: 'e.g. Put up 20 posters at Civil Lines on Sunday',
    ctaLabel: 'Send proof',
  },
  claim: {
    title: 'Claim an entry',
    titleHi: 'प्रविष्टि जोड़ें',
    helper:
      'Open the entry you posted, copy its ID, and paste it here. New posts are usually counted automatically. Its share link works too.',
    placeholder: 'Paste the entry ID',
    ctaLabel: 'Claim entry',
    minLength: SHORTEST_ENTRY_ID,
  },
};

/** Whichever sheet is open. */
export function TaskSheets({ center }: { center: TaskCenter }) {
  const { sheet, busy, closeSheet: onCancel } = center;
  // Stands before the early return because hooks must run on every render; the second argument
  // tells it whether a sheet is open. While busy, `onCancel` is not reached and the sheet stays.
  useHardwareBack(() => busy || onCancel(), Boolean(sheet));
  if (!sheet) return null;
  if (sheet === 'report')
    return (
      <ReportBadPostSheet
        linkable={center.list.item?.linkable}
        busy={busy}
        onCancel={onCancel}
        onSubmit={center.fileReport}
      />
    );
  const { action, card, view } = sheet;
  // The card's id as key gives each card an empty note, so text typed for one can't be sent for
  // another.
  if (action.needsNote)
    return (
      <NoteSheet
        key={card.id}
        {...{ busy, onCancel, words: NOTES[action.id] }}
        onSend={(note) => center.confirm(sheet, note)}
      />
    );
  // Joining such a task looks up `joinCounted`, and joining another looks up `join`. An action
  // without a rule, whatever its id, falls back to the view's note.
  const isCounted = action.id === 'join' && card.countsByItself;
  return (
    <ConfirmSheet
      voteLabel={action.label}
      rule={RULES[isCounted ? 'joinCounted' : action.id] ?? view.note}
      isVote={action.isVote}
      destructive={action.kind === 'destructive'}
      busy={busy}
      onCancel={onCancel}
      onConfirm={() => center.confirm(sheet)}
    />
  );
}

type NoteProps = { words?: (typeof NOTES)[string]; busy: boolean; onCancel(): void; onSend(note: string): void };

/**
 * The order of the spreads matters: `words` may override the sheet's props, and the props written
 * after it override both. An action without an entry in `NOTES` has undefined `words`, which
 * spreads to nothing.
 */
function NoteSheet({ words, onSend, ...sheet }: NoteProps) {
  const [note, setNote] = useState('');
  return (
    <ReasonSheet
      {...sheet}
      {...words}
      ctaKind="primary"
      quickReasons={[]}
      keyboardUp={useKeyboardUp()}
      value={note}
      onChangeValue={setNote}
      onConfirm={() => onSend(note)}
    />
  );
}
