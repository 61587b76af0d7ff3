import { type ModalProps, Modal as ToolkitModal } from 'react-native';
import { useCountedModal } from './openModals';

export function Modal(props: ModalProps) {
  useCountedModal(props.visible ?? true);
  return <ToolkitModal {...props} />;
}
