import { generateUuid } from '@/lib/analytics';

/**
 * Gives each message the id under which it is stored. One that seems to have failed may have arrived, and only its answer
 * got lost: the same words sent again bear the same id, so that the other side reads them once.
 */
export function createMessageIds() {
  let unanswered: { text: string; id: string } | undefined;
  return {
    of(text: string): string {
      if (unanswered?.text !== text) unanswered = { text, id: generateUuid() };
      return unanswered.id;
    },
    answered() {
      unanswered = undefined;
    },
  };
}
