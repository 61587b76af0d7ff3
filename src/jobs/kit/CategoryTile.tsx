import { type DimensionValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { onColor } from '@/design/theme/colours';
import type { Glyph } from '@/design/theme/icons';
import { C, gradientFor, R } from '@/design/theme/jobs';
import { compact } from '@/lib/values/numbers';
import { Gradient } from './buttons';
import { withTap } from './tap';

type MarkProps = { icon: string; color?: string; size?: number; style?: StyleProp<ViewStyle> };

/** The picture of a job group or role, on its colour. */
export function CategoryMark({ icon, color = C.primary, size = 58, style }: MarkProps) {
  return (
    <Gradient
      colors={gradientFor(color)}
      style={[styles.mark, { width: size, height: size, borderRadius: Math.round(size / 3) }, style]}
    >
      <Icon name={icon.replace(/-outline$/, '') as Glyph} size={Math.round(size * 0.4)} color={onColor(color)} />
    </Gradient>
  );
}

/** "Construction" would break in the middle on a small phone. Vowel signs take no room of their own. */
function labelSize(name: string) {
  const words = name.split(/[\s-]+/).map((word) => word.replace(/\p{M}/gu, '').length);
  return Math.min(11.5, 125 / Math.max(...words));
}

type Props = {
  label: string;
  labelHi?: string;
  icon: string;
  color?: string;
  count?: number;
  lang?: string;
  onPress?: () => void;
  width?: DimensionValue;
};

export function CategoryTile({ label, labelHi, icon, color, count, lang = 'en', onPress, width }: Props) {
  const name = (lang === 'hi' && labelHi) || label;
  return (
    <Tap
      align="center"
      gap={6}
      padX={2}
      label={count ? `${name}, ${compact(count)}` : name}
      onPress={withTap(onPress)}
      pressedStyle={styles.pressed}
      style={{ width }}
    >
      <Stack>
        <CategoryMark icon={icon} color={color} style={count ? { elevation: 4, shadowColor: color } : styles.dimmed} />
        {count ? (
          <Stack center padX={4} radius={R.pill} background={C.text} style={styles.count}>
            <Text fixed size={10} weight={900} color={C.onPrimary}>
              {compact(count)}
            </Text>
          </Stack>
        ) : null}
      </Stack>
      <Text
        size={labelSize(name)}
        weight={800}
        lineHeight={16}
        align="center"
        color={count ? C.text : C.text2}
        lines={2}
        style={styles.label}
      >
        {name}
      </Text>
    </Tap>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.42 },
  // Into the gaps beside the tile.
  label: { marginHorizontal: -4 },
  pressed: { transform: [{ scale: 0.94 }] },
  count: {
    position: 'absolute',
    top: -6,
    right: -8,
    minWidth: 24,
    minHeight: 24,
    borderWidth: 2.5,
    borderColor: C.bg,
    elevation: 5,
  },
});
