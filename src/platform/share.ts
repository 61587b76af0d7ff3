import { Share } from 'react-native';

/** Hands a text to another app. Returns whether it was sent on, or `undefined` where there is no such dialog. */
export async function shareText(message: string, title?: string): Promise<boolean | undefined> {
  const { action } = await Share.share({ message, title }, { dialogTitle: title });
  return action !== Share.dismissedAction;
}
