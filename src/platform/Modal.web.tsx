import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type ModalProps, Modal as ToolkitModal } from 'react-native';
import { onDismiss } from './back.web';
import { useCountedModal } from './openModals';
import { ScreenHeadings } from './screenHeadings';
import { useEffectEvent } from './useEffectEvent';

type Props = Omit<ModalProps, 'onRequestClose'> & { onRequestClose?: () => void };

export function Modal({ visible = true, onRequestClose, ...rest }: Props) {
  useCountedModal(visible);
  const close = useEffectEvent(() => onRequestClose?.());
  useEffect(() => (visible ? onDismiss(() => close()) : undefined), [visible]);

  // The toolkit stacks modals in the order in which they were first drawn, open or not. A new one each time it opens
  // lies on top, as on a phone.
  const [last, setLast] = useState({ visible, openings: Number(visible) });
  if (visible !== last.visible) setLast({ visible, openings: last.openings + Number(visible) });
  return last.openings > 0 && <Frame key={last.openings} visible={visible} {...rest} />;
}

/**
 * When a modal opens, the toolkit gives the keyboard's focus to the first element that takes it. That should be the
 * dialog itself: a button would look as if somebody had chosen it. Once the focus has moved on, the Tab key skips the
 * dialog.
 */
function Frame({ children, ...props }: ModalProps) {
  const [isNew, setNew] = useState(true);
  const dialog = useRef<ToolkitModal>(null);
  useLayoutEffect(() => {
    if (props.visible) return whileOpen(dialog.current as unknown as HTMLElement);
  }, [props.visible]);
  return (
    <ToolkitModal ref={dialog} {...props} tabIndex={isNew ? -1 : undefined} onBlur={() => setNew(false)}>
      <FocusReturn />
      <ScreenHeadings value={null}>{children}</ScreenHeadings>
    </ToolkitModal>
  );
}

/**
 * The toolkit returns the focus only once a modal has slid away, and scrolls there: a tap made meanwhile would miss,
 * and a field focused meanwhile would lose the keyboard. So the toolkit finds no focus to remember, and this returns it
 * at once, unless something else has it.
 */
function FocusReturn() {
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useLayoutEffect(() => opener?.blur(), [opener]);
  useEffect(
    () => () => {
      if (document.activeElement === document.body) opener?.focus({ preventScroll: true });
    },
    [opener],
  );
  return null;
}

/**
 * The toolkit keeps the focus inside a modal until it has slid away: it would take people out of a field behind it, to the
 * modal's first button, and "Enter" would press that. So a modal that closes is out of reach at once.
 */
function whileOpen(dialog: HTMLElement) {
  const frame = dialog.parentElement ?? dialog;
  dialog.style.outline = 'none';
  frame.inert = false;
  return () => {
    frame.inert = true;
  };
}
