/*
 * Wraps the toolkit's modal: `useCountedModal` gets its visibility, true where none is given, and
 * its children get null from `ScreenHeadings`.
 */
import { type ModalProps, Modal as ToolkitModal } from 'react-native';
import { useCountedModal } from './openModals';
import { ScreenHeadings } from './screenHeadings';

export function Modal({ children, ...props }: ModalProps) {
  useCountedModal(props.visible ?? true);
  return (
    <ToolkitModal {...props}>
      <ScreenHeadings value={null}>{children}</ScreenHeadings>
    </ToolkitModal>
  );
}
