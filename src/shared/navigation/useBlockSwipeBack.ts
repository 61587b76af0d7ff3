import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Keeps a swipe from closing the screen, such as a form past its first step. */
export function useBlockSwipeBack(block: boolean) {
  const navigation = useNavigation();
  useEffect(() => navigation.setOptions({ gestureEnabled: !block }), [navigation, block]);
}
