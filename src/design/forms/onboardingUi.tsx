import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button } from '../basics/Button';
import { Field as BasicField, type FieldProps } from '../basics/Field';
import { Icon } from '../basics/Icon';
import { Row, Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { roundTo, useAccessibility } from '../theme/accessibility';
import { besideLine, type Glyph } from '../theme/icons';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE, TYPE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

export const C = {
  accent: COLOR.brand,
  accentDark: COLOR.brandDark,
  accentSoft: COLOR.brandTint,
  accentLine: COLOR.brandBorder,
  bg: COLOR.surface,
  bgSubtle: COLOR.bg,
  surface: COLOR.surface,
  border: COLOR.line,
  borderStrong: COLOR.lineStrong,
  text: COLOR.ink,
  textMuted: COLOR.body,
  textFaint: COLOR.muted,
  ok: COLOR.success,
  okSoft: COLOR.successTint,
  err: COLOR.danger,
  errSoft: COLOR.dangerTint,
  info: MODULE.news.accent,
  infoSoft: MODULE.news.tint,
};

export const SHADOW = { elevation: 2 };
export const SHADOW_BTN = { elevation: 3 };

const BANNER_ICON = 16;
const BUTTON_ICON = 19;

/** A field below another one. */
export function Field({ style, ...field }: FieldProps) {
  return <BasicField boxStyle={{ borderColor: C.border }} {...field} style={[useUiStyles().field, style]} />;
}

type ButtonProps = { label: string; onPress: () => void; style?: StyleProp<ViewStyle> };

type PrimaryButtonProps = ButtonProps & {
  icon?: Glyph;
  iconRight?: Glyph;
  color?: string;
  busy?: boolean;
  disabled?: boolean;
  ready?: boolean;
};

export function PrimaryButton({ color = C.accent, style, ...button }: PrimaryButtonProps) {
  const isFlat = button.busy || button.disabled || button.ready === false;
  return (
    <Button
      {...button}
      size="large"
      color={color}
      iconSize={BUTTON_ICON}
      text={{ weight: 700 }}
      style={[!isFlat && SHADOW_BTN, style]}
    />
  );
}

export function SecondaryButton({ style, ...button }: ButtonProps & { icon?: Glyph; disabled?: boolean }) {
  return (
    <Button
      {...button}
      look="outlined"
      size="large"
      color={C.text}
      iconSize={BUTTON_ICON}
      text={{ weight: 600 }}
      style={[{ borderWidth: 1.5 }, style]}
    />
  );
}

export function GhostButton({ textStyle, ...button }: ButtonProps & { textStyle?: StyleProp<TextStyle> }) {
  return (
    <Button
      {...button}
      look="text"
      size="large"
      color={C.textMuted}
      padX={0}
      hitSlop={8}
      text={{ size: 'title', weight: 600, style: textStyle }}
    />
  );
}

const BANNER: Record<'info' | 'ok' | 'err', { icon: Glyph; color: string; backgroundColor: string }> = {
  info: { icon: 'information-circle', color: C.info, backgroundColor: C.infoSoft },
  ok: { icon: 'checkmark-circle', color: C.ok, backgroundColor: C.okSoft },
  err: { icon: 'alert-circle', color: C.err, backgroundColor: C.errSoft },
};

export function Banner({ type = 'info', text, icon }: { type?: keyof typeof BANNER; text?: string; icon?: Glyph }) {
  const { font } = useAccessibility();
  if (!text) return null;
  const { color, backgroundColor, icon: usual } = BANNER[type];
  return (
    <Row
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      align="flex-start"
      gap={8}
      padX={12}
      padY={10}
      radius={RADIUS.sm}
      background={backgroundColor}
      style={{ marginTop: 14 }}
    >
      <Icon
        name={icon ?? usual}
        size={BANNER_ICON}
        color={color}
        style={{ marginTop: besideLine(font.body * 1.4, BANNER_ICON) }}
      />
      <Text grow weight={600} leading={1.4} color={color}>
        {text}
      </Text>
    </Row>
  );
}

export function StepHeading({ title, subtitle }: { title: string; subtitle?: string }) {
  return (
    <Stack gap={6}>
      <Text heading size="h1" weight={700} leading={1.2} style={{ letterSpacing: TYPE.trackTighter }}>
        {title}
      </Text>
      {subtitle ? (
        <Text size="title" leading={1.4} tone="body">
          {subtitle}
        </Text>
      ) : null}
    </Stack>
  );
}

type SelectedRowProps = {
  icon?: Glyph;
  title: string;
  subtitle?: string;
  actionLabel?: string;
  onAction?: () => void;
};

/** What somebody has chosen, and the way to choose again. */
export function SelectedRow({ icon = 'checkmark-circle', title, subtitle, actionLabel, onAction }: SelectedRowProps) {
  const minHeight = Math.max(56, useAccessibility().tap);
  return (
    <Row
      gap={10}
      radius={RADIUS.sm}
      background={C.okSoft}
      border={`${C.ok}33`}
      style={{ minHeight, paddingLeft: 14, paddingRight: actionLabel ? 0 : 14 }}
    >
      <Icon name={icon} size={18} color={C.ok} />
      <Stack grow padY={8}>
        <Text size="title" weight={700} lines={1}>
          {title}
        </Text>
        {subtitle ? (
          <Text size="meta" tone="body" lines={1}>
            {subtitle}
          </Text>
        ) : null}
      </Stack>
      {actionLabel ? (
        <Button
          look="text"
          size="large"
          label={actionLabel}
          color={C.accentDark}
          padX={14}
          text={{ size: 'body', weight: 700 }}
          onPress={onAction}
          style={{ marginLeft: -10, marginVertical: -1 }}
        />
      ) : null}
    </Row>
  );
}

/** `step` counts from 0. */
export function ProgressBar({ step, total }: { step: number; total: number }) {
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={`${step + 1}/${total}`}
      aria-valuemin={0}
      aria-valuemax={total}
      aria-valuenow={step + 1}
      style={{ flexDirection: 'row', gap: SPACE.xs }}
    >
      {Array.from({ length: total }, (_, segment) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place
          key={segment}
          style={{ flex: 1, height: 3, borderRadius: 2, backgroundColor: segment <= step ? C.accent : COLOR.line }}
        />
      ))}
    </View>
  );
}

/** The kit's own styles, for screens that lay out parts of theirs in the same look. */
export const useUiStyles = () => useFontStyles(uiStyles);

function uiStyles(font: FontTable) {
  return StyleSheet.create({
    field: { marginTop: 16 },
    label: { fontSize: font.body, fontWeight: '700', color: C.text, marginBottom: 6 },
    hint: { fontSize: font.meta, lineHeight: roundTo(1, font.meta * 1.4), color: C.textMuted, marginTop: 6 },
  });
}
