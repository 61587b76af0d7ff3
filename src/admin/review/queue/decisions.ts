/*
 * Turns a verdict on one or many items into the words of a confirm sheet, and later into calls to
 * the server. The builders make a Confirmation without sending anything; `runDecisions` takes that
 * same object together with the typed reason. Failures come back as text and are not thrown, so an
 * empty text means that all went through, and `doneText` then words the success.
 */
import type { Tone } from '@/design/theme/admin';
import type { ModQueueItem } from '@/lib/api/admin/modQueue';
import { orThrow } from '@/lib/api/result';
import { plural } from '@/lib/values/numbers';
import { errorText } from '../../kit/dialogs';
import { isDecidable, metaFor } from '../queueKinds';

export type Verdict = 'approve' | 'reject';

/** A decision that waits for its reason, with the words of the sheet that asks for it. */
export type Confirmation = {
  action: Verdict;
  /**
   * What will be sent. A bulk confirmation has already dropped the kinds that cannot be decided
   * here.
   */
  items: ModQueueItem[];
  /**
   * Spread as props into ConfirmSheet, so the names must match that component's.
   */
  words: { kicker: string; kickerTone: Tone; title: string; body: string; consequences: string[]; ctaLabel: string };
};

/**
 * The kind is part of the key, so that events:7 and discover:7 stay two different items in a
 * selection.
 */
export const keyOf = ({ kind, id }: ModQueueItem) => `${kind}:${id}`;

const AUDITED = 'Your reason is written to the audit log and to their record.';

/** Both decisions can be taken back in Modules, so the sheet's own "irreversible" would be wrong. */
const kickerOf = (isApproval: boolean) => ({ kicker: 'Confirm', kickerTone: isApproval ? 'ok' : 'bad' }) as const;

export function confirmSingle(item: ModQueueItem, action: Verdict): Confirmation {
  const { decide } = metaFor(item.kind);
  const isApproval = action === 'approve';
  // The kind's own word is used for a single item, so an event says "Remove". `confirmBulk` says
  // "Reject", since its items can be of several kinds.
  const verb = isApproval ? 'Approve' : (decide?.rejectLabel ?? 'Reject');
  const words: Confirmation['words'] = {
    ...kickerOf(isApproval),
    title: `${verb} “${item.title}”?`,
    body: `It ${isApproval ? 'goes live immediately' : 'is taken down'} and leaves this queue.`,
    consequences: isApproval
      ? ['The item becomes visible to everyone in its city.', 'The person who posted it is notified.', AUDITED]
      : [
          'The item stops being visible immediately. It can be brought back in Modules.',
          'The person who posted it is notified, with your reason.',
          AUDITED,
        ],
    ctaLabel: verb,
  };
  return { action, items: [item], words };
}

/** To reject these is more than to keep something new off the list. */
const liveWords = (live: number, all: number) =>
  `${live} of ${all} ${live === 1 ? 'is live, and was' : 'are live, and were'} only reported or flagged.`;

export function confirmBulk(selected: ModQueueItem[], action: Verdict, poster?: string | null): Confirmation {
  // With 3 events and 2 marketplace listings selected, 3 items are kept and 2 counted as skipped.
  // The button then reads "Approve 3", and the sheet mentions the 2.
  const items = selected.filter(({ kind }) => isDecidable(kind));
  const skipped = selected.length - items.length;
  const isApproval = action === 'approve';
  const verb = isApproval ? 'Approve' : 'Reject';
  // Counted for a rejection only, where it adds a line about items that are already visible.
  const live = isApproval ? 0 : items.filter((item) => item.is_live).length;
  const words: Confirmation['words'] = {
    ...kickerOf(isApproval),
    title: `${verb} ${plural(items.length, 'item')}${poster ? ` by @${poster}` : ''}?`,
    body: `Each item is ${isApproval ? 'approved' : 'taken down'} one at a time with the reason below.`,
    consequences: [
      ...(live > 0 ? [liveWords(live, items.length)] : []),
      `${plural(items.length, 'item')} will be actioned; the same reason is recorded on each.`,
      skipped
        ? `${plural(skipped, 'selected item')} cannot be decided here and will be skipped — open them in their own screen.`
        : 'Everyone affected is notified.',
      'Anything that fails is reported back; nothing is silently skipped.',
    ],
    ctaLabel: `${verb} ${items.length}`,
  };
  return { action, items, words };
}

/** Why the decision failed, or null. */
async function runOne({ kind, id, stage }: ModQueueItem, action: Verdict, reason: string) {
  // `confirmSingle` doesn't filter by kind, so the check is repeated here. It returns a text like
  // any other failure, which lets the loop go on.
  const { label, decide } = metaFor(kind);
  if (!decide) return `${label} decisions live in its own screen.`;
  try {
    // A result that reports failure is turned into an exception, so that it ends in the same catch
    // as a failed call.
    orThrow(await decide.run({ id, stage, action, reason }));
    return null;
  } catch (error) {
    return errorText(error, 'Rejected by the server.');
  }
}

/** What a run that went through has done, and to which items. */
export function doneText({ items, action }: Confirmation) {
  // Compares the label text, so rewording "Remove" in queueKinds changes this too. Events alone
  // read "Removed"; events mixed with places read "Rejected".
  const isRemoval = items.every(({ kind }) => metaFor(kind).decide?.rejectLabel === 'Remove');
  const verb = action === 'approve' ? 'Approved' : isRemoval ? 'Removed' : 'Rejected';
  const titles = items.map(({ title }) => `“${title}”`).join(', ');
  return items.length === 1 ? `${verb} ${titles}` : `${verb} ${items.length} items: ${titles}`;
}

/** Decides one item after the other; a failure doesn't stop the rest. Returns what went wrong, or an empty text. */
export async function runDecisions({ items, action }: Confirmation, reason: string) {
  // Each item is awaited before the next starts, so failures are gathered in the order of the
  // items.
  const failures: string[] = [];
  for (const item of items) {
    const failure = await runOne(item, action, reason);
    if (failure) failures.push(`${item.title}: ${failure}`);
  }
  // The default makes a run without failures return an empty text, which the caller tests for.
  const [first = ''] = failures;
  // Of 5 items with 2 failures the text begins "3 done, 2 failed" and adds the first failure. If
  // nothing went through, just the first failure is given, without counts.
  const done = items.length - failures.length;
  return first && done ? `${done} done, ${failures.length} failed. First failure — ${first}` : first;
}
