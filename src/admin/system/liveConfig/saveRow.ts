import { errorText, tell } from '../../kit/dialogs';

/**
 * Sends the change of one cell and tells why it failed. It has no latch as `useWrite` has: leaving a field by pressing a
 * switch is two changes at once, and both count.
 */
export const saveRow = (
  write: Promise<unknown>,
  onSaved: () => unknown,
  title = 'Save failed',
  failed = 'Could not save.',
) => write.then(onSaved, (error) => tell(title, errorText(error, failed)));
