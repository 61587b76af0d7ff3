import { Alert, type AlertButton, type AlertOptions } from 'react-native';
import { tl } from '@/design/language/text';

/** The system's own alert. Without buttons it has one that closes it. */
export function showAlert(title: string, message?: string, buttons: AlertButton[] = [], options?: AlertOptions) {
  Alert.alert(title, message, buttons.length > 0 ? buttons : [{ text: tl('ok') }], options);
}
