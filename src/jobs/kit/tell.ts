import { tl } from '@/design/language/text';
import { showAlert } from '@/platform/alert';

/** Says that something is done, and waits until that has been read. A form stays busy meanwhile, so it isn't sent again. */
export const tell = (title: string, message: string, button = tl('ok')): Promise<void> =>
  new Promise((read) =>
    showAlert(title, message, [{ text: button, onPress: () => read() }], { onDismiss: () => read() }),
  );
