import Ionicons from '@expo/vector-icons/Ionicons';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSlide } from '@/platform/slide';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS, SHADOW, SPACE } from '../theme/theme';

type Props = {
  visible: boolean;
  onPress: () => void;
  icon?: Glyph;
  text?: string;
  accessibilityLabel?: string;
  top?: number;
};

/** Floats over a list and brings its band back. */
export function QuickReturnPill({
  visible,
  onPress,
  icon = 'search',
  text,
  accessibilityLabel = text,
  top = SPACE.sm,
}: Props) {
  const { font, tap, isEasy } = useAccessibility();
  const slide = useSlide({ shown: visible, away: -12, fades: true, inMs: 220, outMs: 160 });
  const minHeight = isEasy ? 48 : 40;
  const reach = Math.max(0, (tap - minHeight) / 2);
  return (
    <Animated.View aria-hidden={!visible} style={[styles.overlay, visible ? styles.here : styles.away, { top }, slide]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        hitSlop={{ top: reach, bottom: reach, left: 6, right: 6 }}
        onPress={onPress}
        style={[styles.pill, { minHeight }]}
      >
        <Ionicons name={icon} size={isEasy ? 18 : 16} color={COLOR.ink} />
        {text ? <Text style={[styles.text, { fontSize: font.meta }]}>{text}</Text> : null}
        <View style={styles.circle}>
          <Ionicons name="chevron-down" size={isEasy ? 16 : 14} color={COLOR.onDark} />
        </View>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', left: SPACE.lg, right: SPACE.lg, alignItems: 'center', zIndex: 1 },
  here: { pointerEvents: 'box-none' },
  away: { pointerEvents: 'none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingLeft: SPACE.lg,
    paddingRight: 5,
    paddingVertical: SPACE.xs,
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderColor: COLOR.lineStrong,
    borderRadius: RADIUS.cardLg,
    ...SHADOW.lift,
  },
  text: { flexShrink: 1, fontWeight: '800', color: COLOR.ink },
  circle: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.brand,
    borderRadius: 15,
  },
});
