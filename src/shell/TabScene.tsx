import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { IsAboveTabBar } from '@/design/theme/insets';
import { COLOR } from '@/design/theme/theme';
import { setInReach } from '@/platform/screenReader';
import { useHasTabBar } from '@/shared/navigation/useHasTabBar';
import { POST_BUTTON_REACH } from './PostFabButton';

/**
 * A tab's screens end where the raised Post button begins, so that it covers nothing of theirs. The strip beside the
 * button belongs to the tab bar, whose line runs along its top.
 */
export function TabScene({ children }: PropsWithChildren) {
  const hasTabBar = useHasTabBar();
  const isFocused = useIsFocused();
  const scene = useRef<View>(null);
  useLayoutEffect(() => {
    if (scene.current) setInReach(scene.current, isFocused);
  }, [isFocused]);
  return (
    <View ref={scene} style={styles.scene}>
      <IsAboveTabBar value={hasTabBar}>{children}</IsAboveTabBar>
      {hasTabBar && <View style={styles.strip} />}
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { flex: 1, backgroundColor: COLOR.surface },
  strip: { height: POST_BUTTON_REACH, borderTopWidth: 1, borderColor: COLOR.line },
});
