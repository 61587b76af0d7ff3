import { BackHandler } from 'react-native';

export type OnPress = () => boolean | null | undefined;

export type Navigation = {
  isReady(): boolean;
  canGoBack(): boolean;
  goBack(): void;
  addListener(event: 'state', listener: () => void): () => void;
};

/**
 * Listens to the phone's back button. The newest listener is asked first; one that returns true has handled the press.
 */
export function onBack(onPress: OnPress): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', onPress);
  return () => subscription.remove();
}

/** Goes back one screen when no listener has handled the press. On a phone the navigation does that by itself. */
export function followNavigation(_: Navigation, _path: () => string): () => void {
  return () => {};
}
