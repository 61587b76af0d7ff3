import { useState } from 'react';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { ConfirmSheet } from '../kit/ConfirmSheet';
import { ReasonSheet } from '../kit/ReasonSheet';
import { useKeyboardUp } from '../kit/useKeyboardUp';
import { ReportBadPostSheet, SHORTEST_ENTRY_ID } from './ReportBadPostSheet';
import type { TaskCenter } from './useTaskCenter';

const COUNTED = 'Your matching posts are tracked automatically from the moment you join.';
const RULES: Record<string, string> = {
  join: 'After joining, My tasks shows what to do next.',
  leave: 'Your verified work stays recorded, but you are not paid for this task unless you re-join before it ends.',
};

/** Whichever sheet is open. */
export function TaskSheets({ center }: { center: TaskCenter }) {
  const { sheet, busy, closeSheet: onCancel } = center;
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
  if (action.id === 'prove')
    return <ProofSheet key={card.id} busy={busy} onCancel={onCancel} onSend={(note) => center.confirm(sheet, note)} />;
  if (action.needsNote)
    return (
      <ClaimSheet key={card.id} busy={busy} onCancel={onCancel} onClaim={(entry) => center.confirm(sheet, entry)} />
    );
  return (
    <ConfirmSheet
      voteLabel={action.label}
      rule={card.countsByItself ? COUNTED : (RULES[action.id] ?? view.note)}
      isVote={action.isVote}
      destructive={action.kind === 'destructive'}
      busy={busy}
      onCancel={onCancel}
      onConfirm={() => center.confirm(sheet)}
    />
  );
}

function ProofSheet({ onSend, ...sheet }: { busy: boolean; onCancel(): void; onSend(note: string): void }) {
  const [note, setNote] = useState('');
  return (
    <ReasonSheet
      {...sheet}
      title="Send proof"
      titleHi="सबूत भेजें"
      helper="Write what you have done, where and when. An admin reads it and decides."
      placeholder="e.g. Put up 20 posters at Civil Lines on Sunday"
      ctaLabel="Send proof"
      ctaKind="primary"
      quickReasons={[]}
      keyboardUp={useKeyboardUp()}
      value={note}
      onChangeValue={setNote}
      onConfirm={() => onSend(note)}
    />
  );
}

function ClaimSheet({ onClaim, ...sheet }: { busy: boolean; onCancel(): void; onClaim(entry: string): void }) {
  const [entry, setEntry] = useState('');
  return (
    <ReasonSheet
      {...sheet}
      title="Claim an entry"
      titleHi="प्रविष्टि जोड़ें"
      helper="Open the entry you posted, copy its ID, and paste it here. New posts are usually counted automatically. Its share link works too."
      placeholder="Paste the entry ID"
      ctaLabel="Claim entry"
      ctaKind="primary"
      quickReasons={[]}
      minLength={SHORTEST_ENTRY_ID}
      keyboardUp={useKeyboardUp()}
      value={entry}
      onChangeValue={setEntry}
      onConfirm={() => onClaim(entry)}
    />
  );
}
