/*
 * Turns a two-button alert into a promise that callers can await: pressing yes resolves it to true
 * and pressing no to false, so neither answer is a rejection.
 */
import { showAlert } from '@/platform/alert';
import { tl } from '../language/text';

type Question = { title: string; message?: string; yes: string; no?: string; isDestructive?: boolean };

/** Asks whether to go on. Closing the question means no. */
export const ask = ({ title, message, yes, no = tl('ask_no'), isDestructive }: Question): Promise<boolean> =>
  new Promise((answer) =>
    showAlert(title, message, [
      { text: no, style: 'cancel', onPress: () => answer(false) },
      { text: yes, style: isDestructive ? 'destructive' : 'default', onPress: () => answer(true) },
    ]),
  );
