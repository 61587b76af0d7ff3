/*
 * Builds a question as a `dialog` element outside React and opens it as a modal one. Buttons,
 * Back, Escape and, with `cancelable`, a click beside the box can all end in `close`. For those
 * that are not buttons, `dismiss` picks the handler to call, or leaves the alert open.
 */
import type { AlertButton, AlertOptions } from 'react-native';
import { tl } from '@/design/language/text';
import { accessibilityNow } from '@/design/theme/accessibility';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import { onDismiss } from './back.web';

/**
 * Filled in anew for each alert, with the text and tap sizes read at that moment. The sheet lies
 * inside the dialog and leaves the page with it.
 */
const css = ({ font, tap }: typeof accessibilityNow) => `
  [role=alertdialog] {
    display: flex;
    flex-direction: column;
    box-sizing: border-box;
    width: 400px;
    max-width: calc(100% - 28px);
    max-height: calc(100% - 28px);
    padding: 0;
    border: 0;
    border-radius: ${RADIUS.cardLg}px;
    background: ${COLOR.surface};
    color: ${COLOR.body};
    font: ${font.title}px/1.5 -apple-system, BlinkMacSystemFont, 'Segoe UI', Roboto, Helvetica, Arial, sans-serif;
    animation: settle 400ms;
  }
  /* The second tap of a double one belongs to what has opened the question, and must not answer it. */
  @keyframes settle { from, to { pointer-events: none; } }
  [role=alertdialog]::backdrop { background: ${COLOR.scrim}; }
  [role=alertdialog] section { flex: 0 1 auto; min-height: 2.5em; overflow: auto; padding: ${SPACE.xl}px ${SPACE.xl}px 0; }
  [role=alertdialog] h2 { margin: 0; color: ${COLOR.ink}; font-size: ${font.h3}px; }
  [role=alertdialog] p:empty { display: none; }
  [role=alertdialog] p { margin: ${SPACE.sm}px 0 0; white-space: pre-wrap; }
  [role=alertdialog] footer { display: flex; flex-wrap: wrap; gap: ${SPACE.md}px; padding: ${SPACE.xl}px; }
  [role=alertdialog] button {
    flex: 1 1 auto;
    min-width: 40%;
    min-height: ${tap}px;
    padding: ${SPACE.sm}px ${SPACE.lg}px;
    border: 0;
    border-radius: ${RADIUS.sm}px;
    background: ${COLOR.brandDeep};
    color: ${COLOR.onDark};
    font: inherit;
    font-weight: 700;
    cursor: pointer;
  }
  [role=alertdialog] button.cancel { background: ${COLOR.fill}; color: ${COLOR.body}; }
  [role=alertdialog] button.destructive { background: ${COLOR.danger}; }
`;

/**
 * Strings become text nodes, so markup in a title or a message is shown as it was written.
 */
function make<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, ...content: (Node | string)[]) {
  const element = document.createElement(tag);
  element.append(...content);
  return element;
}

/**
 * Counts up for each alert, so that two open at once don't share the id by which ARIA finds the
 * message.
 */
let shown = 0;

/** The toolkit's alert does nothing in a browser. This one belongs to no screen and lies above all of them. */
export function showAlert(title: string, message = '', given: AlertButton[] = [], options: AlertOptions = {}) {
  const choices = given.length > 0 ? given : [{ text: tl('ok') }];
  const buttons = choices.map(({ text, style, onPress }) => {
    const button = make('button', text ?? '');
    button.className = style ?? 'default';
    button.onclick = () => close(onPress);
    return button;
  });
  const text = make('p', message);
  text.id = `alert${++shown}`;
  const dialog = make(
    'dialog',
    make('style', css(accessibilityNow)),
    make('section', ...(title ? [make('h2', title)] : []), text),
    make('footer', ...buttons),
  );
  dialog.setAttribute('role', 'alertdialog');
  if (title) dialog.setAttribute('aria-label', title);
  // Under a title the message is the description. Without one it has to serve as the dialog's
  // name.
  dialog.setAttribute(title ? 'aria-describedby' : 'aria-labelledby', text.id);

  // The handler comes last, so it may open another alert. The browser sends the close event later,
  // when the dialog is already out of the page, and `onclose` then doesn't open it again.
  function close(then?: (() => void) | null) {
    stopListening();
    dialog.close();
    dialog.remove();
    then?.();
  }

  /** Dismissing the alert gives the harmless answer. Without one, the alert stays open. */
  function dismiss() {
    if (options.cancelable) return close(options.onDismiss);
    // A single button counts as harmless whatever its style. Of several, only one styled `cancel`
    // does: with two default buttons nothing is found, and the alert stays.
    const harmless = choices.length === 1 ? choices[0] : choices.find(({ style }) => style === 'cancel');
    if (harmless) close(harmless.onPress);
  }

  const stopListening = onDismiss(dismiss);
  dialog.onclick = ({ target }) => {
    // A click on the backdrop has the dialog itself as its target, one on the text or a button an
    // element inside.
    if (target === dialog && options.cancelable) dismiss();
  };
  // Android's back gesture reaches the dialog before any other listener, and the second one closes even a dialog that
  // should stay open.
  dialog.oncancel = (event) => {
    event.preventDefault();
    dismiss();
  };
  // Nor must a key that is still held.
  dialog.onkeydown = (event) => {
    if (event.repeat && event.key === 'Enter') event.preventDefault();
  };
  dialog.onclose = () => {
    if (dialog.isConnected) dialog.showModal();
  };
  document.body.append(dialog);
  dialog.showModal();
  // Enter presses the button that has the focus, so the last one that isn't destructive gets it:
  // of "Cancel" and "Delete", "Cancel".
  buttons.findLast(({ className }) => className !== 'destructive')?.focus();
}
