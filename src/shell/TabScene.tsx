import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { IsAboveTabBar } from '@/design/theme/insets';
import { COLOR } from '@/design/theme/theme';
import { setInReach } from '@/platform/screenReader';
import { useHasTabBar } from '@/shared/navigation/useHasTabBar';
import { POST_BUTTON_REACH } from './PostFabButton';

/** A tab's screens end where the raised Post button begins, so that it covers nothing of theirs. */
export function TabScene({ children }: PropsWithChildren) {
  const hasTabBar = useHasTabBar();
  const isFocused = useIsFocused();
  const scene = useRef<View>(null);
  useLayoutEffect(() => {
    if (scene.current) setInReach(scene.current, isFocused);
  }, [isFocused]);
  return (
    <View
      ref={scene}
      style={{ flex: 1, paddingBottom: hasTabBar ? POST_BUTTON_REACH : 0, backgroundColor: COLOR.surface }}
    >
      <IsAboveTabBar value={hasTabBar}>{children}</IsAboveTabBar>
    </View>
  );
}
