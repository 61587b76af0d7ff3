import { deedError } from '@/design/language/deedFailure';
import { isOffline } from '@/design/language/friendlyError';
import { modLang } from '@/design/language/language';
import type { ToastNote } from '../kit/Toast';
import type { ModQueueCard, QueueAction, QueueOutcome } from '../queues/cardModel';
import type { ModQueue } from '../queues/queueModel';

type Decision = {
  queue: ModQueue;
  cards: ModQueueCard<object>[];
  action: QueueAction;
  ids: string[];
  reason: string;
  onDecided(cardId: string, outcome: QueueOutcome): void;
  /** Somebody else may have decided the card meanwhile. */
  onRefused?(): void;
};

/**
 * Sends one answer for some cards, one after the other, and says how it went. One that fails doesn't stop the rest. Where
 * nothing got through, `isUnsent` keeps the question open, with the reason that was typed.
 */
export async function recordDecision({
  queue,
  cards,
  action,
  ids,
  reason,
  onDecided,
  onRefused,
}: Decision): Promise<Required<ToastNote> & { isUnsent?: boolean }> {
  const failures: string[] = [];
  let offline = 0;
  let message: string | undefined;
  const settled = new Set<string>();
  for (const id of ids) {
    if (settled.has(id)) continue;
    const item = cards.find((card) => card.id === id);
    try {
      if (!item || !queue.decide) throw new Error('This item is no longer in the queue.');
      const outcome = await queue.decide({ item, vote: action.vote ?? action.id, reason: reason.trim() });
      message = outcome.message;
      const together = outcome.settlesAll ? cards.filter(({ about }) => about === item.about) : [item];
      for (const card of together) {
        settled.add(card.id);
        onDecided(card.id, outcome);
      }
    } catch (error) {
      failures.push(deedError(error, modLang));
      if (isOffline(error)) offline++;
      else onRefused?.();
    }
  }

  const recorded = ids.length - failures.length;
  if (recorded === 0) return { tone: 'warn', message: failures[0] ?? '', isUnsent: offline === ids.length };
  if (failures.length > 0)
    return {
      tone: 'warn',
      message: `${recorded} of ${ids.length} recorded — ${failures.length} failed, pull to refresh`,
    };
  if (recorded > 1) return { tone: 'success', message: `${action.label} recorded on ${recorded} items · final` };
  return {
    tone: 'success',
    message: message ?? `${action.label} recorded · final, added to your review count`,
  };
}
