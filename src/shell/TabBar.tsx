import { BottomTabBar, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { NavigationContext } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PostButton } from './PostButton';

/** The tabs, and the Post button over the gap in their middle. It is no tab, so it stands outside the tab list. */
export function TabBar(props: BottomTabBarProps) {
  const { state, descriptors, insets } = props;
  // The tabs give up their room for the keyboard and in a chat; the button goes with them.
  const [isShown, setShown] = useState(true);
  const post = state.routes.find(({ name }) => name === 'Post');
  return (
    <View onLayout={({ nativeEvent }) => setShown(nativeEvent.layout.height > 0)}>
      <BottomTabBar {...props} />
      <View style={[styles.middle, { bottom: insets.bottom }, !isShown && styles.hidden]}>
        <NavigationContext value={post && descriptors[post.key]?.navigation}>
          <PostButton />
        </NavigationContext>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', top: 0, left: '40%', width: '20%' },
  hidden: { display: 'none' },
});
