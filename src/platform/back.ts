import { BackHandler } from 'react-native';

export type OnPress = () => boolean | null | undefined;

export type Navigation = {
  isReady(): boolean;
  canGoBack(): boolean;
  goBack(): void;
  addListener(event: 'state', listener: () => void): () => void;
};

/** Hears the phone's back button, the newest listener first. One that answers true has used the press. */
export function onBack(onPress: OnPress): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', onPress);
  return () => subscription.remove();
}

/** A press that nobody uses goes back one screen. On a phone the navigation sees to that by itself. */
export function followNavigation(_: Navigation): () => void {
  return () => {};
}
