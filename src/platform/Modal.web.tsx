import { useEffect, useEffectEvent, useState } from 'react';
import { type ModalProps, Modal as ToolkitModal } from 'react-native';
import { onDismiss } from './back.web';

type Props = Omit<ModalProps, 'onRequestClose'> & { onRequestClose?: () => void };

export function Modal({ visible = true, onRequestClose, ...rest }: Props) {
  const close = useEffectEvent(() => onRequestClose?.());
  useEffect(() => (visible ? onDismiss(() => close()) : undefined), [visible]);

  // The toolkit stacks modals in the order in which they were first drawn, open or not. A new one each time it opens
  // lies on top, as on a phone.
  const [last, setLast] = useState({ visible, openings: Number(visible) });
  if (visible !== last.visible) setLast({ visible, openings: last.openings + Number(visible) });
  return last.openings > 0 && <Frame key={last.openings} visible={visible} {...rest} />;
}

/**
 * When a modal opens, the toolkit gives the keyboard's focus to the first element that takes it. That is to be the
 * dialog itself: a button would be framed as if somebody had chosen it. Once left, the dialog is no stop on the way round.
 */
function Frame(props: ModalProps) {
  const [isNew, setNew] = useState(true);
  return <ToolkitModal ref={unframed} {...props} tabIndex={isNew ? -1 : undefined} onBlur={() => setNew(false)} />;
}

function unframed(dialog: unknown) {
  if (dialog) (dialog as HTMLElement).style.outline = 'none';
}
