import { deedError } from '@/design/language/deedFailure';
import { ask } from '@/design/overlays/ask';
import { safeErr } from '@/lib/api/result';
import { showAlert } from '@/platform/alert';

// The app's own dialogs word their buttons and errors in the reader's language. The console is English throughout.

export const tell = (title: string, message?: string) => showAlert(title, message, [{ text: 'OK' }]);

export const confirm = (question: Parameters<typeof ask>[0]) => ask({ no: 'Cancel', ...question });

/** Why something failed. A procedure's own sentence is shown as it stands: it was written for admins. */
export function errorText(error: unknown, fallback?: string): string {
  const sentence = /^[a-z][a-z0-9_]*: (.+)$/s.exec(safeErr(error, ''))?.[1];
  return sentence ?? deedError(error, 'en', fallback);
}
