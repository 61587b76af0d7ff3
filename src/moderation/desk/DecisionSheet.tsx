/*
 * Chooses between two sheets for a pending action and hands the typed reason back on confirming.
 * Title, count, busy flag and cancel handler pass straight through to whichever sheet is shown.
 */
import { useState } from 'react';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { ConfirmSheet } from '../kit/ConfirmSheet';
import { ReasonSheet } from '../kit/ReasonSheet';
import { useKeyboardUp } from '../kit/useKeyboardUp';
import { type QueueAction, voteNeedsReason } from '../queues/cardModel';

const WORK_NOTE = {
  title: 'Add your work note',
  titleHi: 'कार्य टिप्पणी',
  helper: 'An admin reads this before releasing the payout — say what you actually did.',
  quickReasons: null,
  minLength: 1,
  ctaLabel: 'Submit work',
  ctaKind: 'primary',
  placeholder: 'e.g. Walked the pending Discover list and voted on all 22 entries older than 48h.',
} as const;

type Props = {
  action: QueueAction;
  count: number;
  rule: string;
  busy: boolean;
  onCancel(): void;
  onConfirm(reason: string): void;
};

/** Asks for what an answer needs before it is sent: a confirmation, a reason or a work note. */
export function DecisionSheet({ action, rule, onConfirm, ...sheet }: Props) {
  // Lives as long as this component is mounted, so the parent must give another `key` for another
  // decision, or the old text would stay.
  const [reason, setReason] = useState('');
  const keyboardUp = useKeyboardUp();
  // While busy, the back button must not cancel an answer that is being sent.
  useHardwareBack(() => sheet.busy || sheet.onCancel());
  const shared = { ...sheet, voteLabel: action.label, onConfirm: () => onConfirm(reason) };
  // `confirm` wins over a needed reason. On this path nothing can be typed, so `onConfirm`
  // receives ''.
  if (action.confirm || !voteNeedsReason(action))
    return <ConfirmSheet {...shared} rule={rule} isVote={action.isVote} destructive={action.kind === 'destructive'} />;
  return (
    <ReasonSheet
      {...shared}
      {...(action.needsNote && WORK_NOTE)}
      value={reason}
      onChangeValue={setReason}
      keyboardUp={keyboardUp}
    />
  );
}
