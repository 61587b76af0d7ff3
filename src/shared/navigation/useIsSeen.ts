import { useIsFocused } from '@react-navigation/native';
import { useIsInFront } from '@/platform/foreground';

/** Whether somebody can look at the screen: it has the focus, and the app is in front. */
export function useIsSeen(): boolean {
  const isFocused = useIsFocused();
  return useIsInFront() && isFocused;
}
