/*
 * Provides the filled and the outlined button of the jobs screens, and the diagonal gradient
 * behind the filled one. Both buttons pass their press handler through `withTap` and show a busy
 * state while `loading`. The filled one draws its own content on a gradient chosen by `variant`,
 * while the outlined one leaves that to the shared `Button`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Busy } from '@/design/basics/Busy';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { C, GRAD, type JobSide, R, S, TONES, type Tone } from '@/design/theme/jobs';
import { COLOR } from '@/design/theme/theme';
import { withTap } from './tap';

type GradientProps = { colors: readonly [string, string]; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** A box filled from its top left to its bottom right. */
export const Gradient = (props: GradientProps) => (
  <LinearGradient start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} {...props} />
);

type Props = {
  label: string;
  onPress?: () => unknown;
  icon?: Glyph;
  loading?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * The same colour twice, since a gradient needs two: the disabled button stays the same component
 * and looks flat.
 */
const GREY = [COLOR.fill, COLOR.fill] as const;

export function PrimaryButton({
  label,
  onPress,
  icon,
  loading,
  disabled,
  variant = 'work',
  style,
  compact,
}: Props & { variant?: JobSide; compact?: boolean }) {
  // The user's tap size can only raise the height: a compact button is 42 high with a tap size of
  // 40, but 48 with one of 48.
  const minHeight = Math.max(compact ? 42 : 50, useAccessibility().tap);
  // A loading button keeps its gradient even when it is disabled too, because the spinner is drawn
  // in `C.onPrimary`, the ink meant for that background.
  const isGrey = disabled && !loading;
  const ink = isGrey ? COLOR.muted : C.onPrimary;
  return (
    <Tap
      label={label}
      busy={loading}
      disabled={disabled}
      onPress={withTap(onPress)}
      pressedStyle={{ opacity: 0.9 }}
      style={style}
    >
      <Gradient
        colors={isGrey ? GREY : GRAD[variant]}
        style={[styles.fill, { minHeight, borderRadius: compact ? R.md : R.lg }]}
      >
        {loading ? (
          <Busy color={C.onPrimary} />
        ) : (
          <>
            {icon && <Icon name={icon} size={17} color={ink} />}
            <Text shrink size={15} weight={900} align="center" color={ink}>
              {label}
            </Text>
          </>
        )}
      </Gradient>
    </Tap>
  );
}

/**
 * `onPress` and `loading` are taken out of the rest on purpose. `button` is spread last, so a raw
 * `onPress` left in it would replace the wrapped one.
 */
export function GhostButton({ onPress, tone = 'neutral', loading, ...button }: Props & { tone?: Tone }) {
  return (
    <Button
      look="outlined"
      color={TONES[tone].fg}
      radius={R.md}
      padX={S.md}
      iconSize={16}
      busy={loading}
      onPress={withTap(onPress)}
      {...button}
    />
  );
}

const styles = StyleSheet.create({
  fill: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: S.sm,
    paddingHorizontal: S.lg,
    paddingVertical: 6,
  },
});
