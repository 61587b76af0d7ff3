/*
 * Draws the round Post button that stands out above the tab bar, with its label below. Pressing
 * shrinks the circle through a spring and letting go brings it back, while the label keeps its
 * size. When a module is given, a small badge in its accent colour sits on the corner; while busy,
 * a spinner replaces the plus sign.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { glyph } from '@/design/theme/icons';
import { COLOR, CTA, type ModuleKey, moduleTheme, SHADOW } from '@/design/theme/theme';
import { TabLabel } from './TabLabel';

type Props = {
  label: string;
  /** What a screen reader says in place of the label. */
  a11y: string;
  /** The module that a press posts into; its picture stands on the button. */
  moduleKey?: ModuleKey;
  busy: boolean;
  onPress(): void;
};

/** The raised Post button of the tab bar. */
export function PostFabButton({ label, a11y, moduleKey, busy, onPress }: Props) {
  // Kept in a ref so that a new drawing, such as when busy changes, doesn't reset a running
  // animation.
  const scale = useRef(new Animated.Value(1)).current;
  // A new spring on the same value takes over from the running one, so a quick tap turns back from
  // wherever the scale has got to.
  const to = (toValue: number) =>
    Animated.spring(scale, { toValue, speed: 20, bounciness: 6, useNativeDriver: true }).start();
  const { accent } = moduleTheme(moduleKey);
  return (
    <Tap
      label={a11y}
      busy={busy}
      pressedStyle={null}
      onPressIn={() => to(CTA.press.scale)}
      onPressOut={() => to(1)}
      onPress={onPress}
      style={styles.button}
    >
      <Animated.View style={[styles.circle, { transform: [{ scale }] }]}>
        <LinearGradient
          colors={CTA.gradient.brand}
          start={{ x: 0.15, y: 0 }}
          end={{ x: 0.85, y: 1 }}
          style={styles.fill}
        >
          <View style={styles.highlight} />
          {busy ? <ActivityIndicator aria-hidden color={COLOR.onDark} /> : <Icon name="add" size={30} tone="onDark" />}
        </LinearGradient>
        {moduleKey && (
          <View style={[styles.badge, { borderColor: accent }]}>
            <Icon name={glyph(moduleKey, true)} size={11} color={accent} />
          </View>
        )}
      </Animated.View>
      <TabLabel color={COLOR.brandDeep}>{label}</TabLabel>
    </Tap>
  );
}

const SIDE = 58;
/**
 * Both the negative top margin and the exported reach come from this number, here 22 + 2 = 24, so
 * they change together.
 */
const RAISED = 22;
/** How far the button stands out of the tab bar, with its badge. */
export const POST_BUTTON_REACH = RAISED + 2;

/**
 * The fill clips its content to the circle, which trims the highlight line at the rounded edge.
 * The badge lies outside the fill, in the unclipped circle, and so can stick out 3 past its
 * corner.
 */
const styles = StyleSheet.create({
  button: { flex: 1, alignItems: 'center', marginTop: -RAISED },
  circle: { width: SIDE, height: SIDE, marginBottom: -2, borderRadius: SIDE / 2, ...SHADOW.brand },
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: SIDE / 2, overflow: 'hidden' },
  highlight: { position: 'absolute', top: 0, left: 0, right: 0, height: 1, backgroundColor: CTA.innerHighlight },
  badge: {
    position: 'absolute',
    top: -3,
    right: -3,
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.surface,
  },
});
