import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, type ReactNode, type Ref, useId, useState } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useLines } from '../basics/useLines';
import { roundTo } from '../theme/accessibility';
import { besideLine, type Glyph } from '../theme/icons';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '../theme/theme';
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

const MESSAGE_ICON = 13;
const BANNER_ICON = 16;

type FieldProps = ComponentProps<typeof TextInput> & {
  ref?: Ref<TextInput>;
  label?: string;
  required?: boolean;
  hint?: string;
  error?: string;
  success?: string;
  icon?: Glyph;
  trailing?: ReactNode;
  suffix?: string;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

/** One line to type into, with what there is to say about it below. */
export function Field({
  label,
  required,
  hint,
  error,
  success,
  icon,
  trailing,
  suffix,
  style,
  inputStyle,
  onFocus,
  onBlur,
  ...input
}: FieldProps) {
  const ui = useUiStyles();
  const [focused, setFocused] = useState(false);
  const messageId = useId();
  // Browsers know neither the hint that phones read out nor `submitBehavior`.
  const inBrowsers = {
    'aria-describedby': messageId,
    'aria-invalid': Boolean(error),
    blurOnSubmit: input.submitBehavior === 'submit' ? false : undefined,
  };
  return (
    <View style={[ui.field, style]}>
      {label ? (
        <Text style={ui.label}>
          {label}
          {required && <Text style={{ color: C.textFaint }}> *</Text>}
        </Text>
      ) : null}
      <View style={[ui.box, focused && !error && ui.boxFocused, error ? ui.boxInError : null]}>
        {icon && <Ionicons name={icon} size={19} color={focused ? C.accent : C.textFaint} />}
        <TextInput
          accessibilityLabel={label}
          accessibilityHint={error || success || hint}
          placeholderTextColor={C.textFaint}
          {...inBrowsers}
          {...input}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[ui.input, input.multiline && ui.lines, inputStyle]}
        />
        {suffix ? <Text style={ui.suffix}>{suffix}</Text> : null}
        {trailing}
      </View>
      <View nativeID={messageId}>
        {error ? (
          <Message icon="alert-circle" color={C.err} text={error} />
        ) : success ? (
          <Message icon="checkmark-circle" color={C.ok} text={success} />
        ) : hint ? (
          <Text style={[ui.message, { color: C.textMuted }]}>{hint}</Text>
        ) : null}
      </View>
    </View>
  );
}

function Message({ icon, color, text }: { icon: Glyph; color: string; text: string }) {
  const ui = useUiStyles();
  return (
    <View accessibilityRole="alert" accessibilityLiveRegion="polite" style={ui.messageRow}>
      <Ionicons name={icon} size={MESSAGE_ICON} color={color} style={ui.messageIcon} />
      <Text style={[ui.message, { color, flex: 1 }]}>{text}</Text>
    </View>
  );
}

type ButtonProps = { label: string; onPress: () => void; style?: StyleProp<ViewStyle> };

type PrimaryButtonProps = ButtonProps & { icon?: Glyph; iconRight?: Glyph; busy?: boolean; disabled?: boolean };

export function PrimaryButton({ label, icon, iconRight, busy, disabled, onPress, style }: PrimaryButtonProps) {
  const ui = useUiStyles();
  const inactive = Boolean(busy || disabled);
  const color = inactive ? COLOR.muted : COLOR.onDark;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled: inactive, busy: Boolean(busy) }}
      disabled={inactive}
      onPress={onPress}
      style={[ui.button, inactive ? ui.inactive : ui.primary, style]}
    >
      {busy ? (
        <ActivityIndicator color={color} />
      ) : (
        <>
          {icon && <Ionicons name={icon} size={19} color={color} />}
          <Text style={[ui.primaryLabel, { color }]}>{label}</Text>
          {iconRight && <Ionicons name={iconRight} size={19} color={color} />}
        </>
      )}
    </Pressable>
  );
}

type SecondaryButtonProps = ButtonProps & { icon?: Glyph; disabled?: boolean };

export function SecondaryButton({ label, icon, onPress, disabled, style }: SecondaryButtonProps) {
  const ui = useUiStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled: Boolean(disabled) }}
      disabled={disabled}
      onPress={onPress}
      style={[ui.button, ui.secondary, disabled && ui.dimmed, style]}
    >
      {icon && <Ionicons name={icon} size={19} color={C.text} />}
      <Text style={ui.secondaryLabel}>{label}</Text>
    </Pressable>
  );
}

export function GhostButton({ label, onPress, style, textStyle }: ButtonProps & { textStyle?: StyleProp<TextStyle> }) {
  const ui = useUiStyles();
  return (
    <Pressable accessibilityRole="button" hitSlop={8} onPress={onPress} style={[ui.ghost, style]}>
      <Text style={[ui.ghostLabel, textStyle]}>{label}</Text>
    </Pressable>
  );
}

const BANNER: Record<'info' | 'ok' | 'err', { icon: Glyph; color: string; backgroundColor: string }> = {
  info: { icon: 'information-circle', color: C.info, backgroundColor: C.infoSoft },
  ok: { icon: 'checkmark-circle', color: C.ok, backgroundColor: C.okSoft },
  err: { icon: 'alert-circle', color: C.err, backgroundColor: C.errSoft },
};

export function Banner({ type = 'info', text, icon }: { type?: keyof typeof BANNER; text?: string; icon?: Glyph }) {
  const ui = useUiStyles();
  if (!text) return null;
  const { color, backgroundColor, icon: usual } = BANNER[type];
  return (
    <View accessibilityRole="alert" accessibilityLiveRegion="polite" style={[ui.banner, { backgroundColor }]}>
      <Ionicons name={icon ?? usual} size={BANNER_ICON} color={color} style={ui.bannerIcon} />
      <Text style={[ui.bannerText, { color }]}>{text}</Text>
    </View>
  );
}

export function StepHeading({ title, subtitle }: { title: string; subtitle?: string }) {
  const ui = useUiStyles();
  return (
    <View>
      <Text accessibilityRole="header" style={ui.heading}>
        {title}
      </Text>
      {subtitle ? <Text style={ui.subtitle}>{subtitle}</Text> : null}
    </View>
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
  const ui = useUiStyles();
  const lines = useLines();
  return (
    <View style={ui.selected}>
      <Ionicons name={icon} size={18} color={C.ok} />
      <View style={ui.selectedTexts}>
        <Text numberOfLines={lines(1)} style={ui.selectedTitle}>
          {title}
        </Text>
        {subtitle ? (
          <Text numberOfLines={lines(1)} style={ui.selectedSubtitle}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {actionLabel ? (
        <Pressable accessibilityRole="button" onPress={onAction} style={ui.selectedButton}>
          <Text style={ui.selectedAction}>{actionLabel}</Text>
        </Pressable>
      ) : null}
    </View>
  );
}

/** `step` counts from 0. */
export function ProgressBar({ step, total }: { step: number; total: number }) {
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityValue={{ min: 0, max: total, now: step + 1 }}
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
  const minHeight = Math.max(56, font.minTap);
  const action = font.action ?? font.title;
  const text = (fontSize: number, fontWeight: TextStyle['fontWeight'], lines?: number): TextStyle => ({
    fontSize,
    fontWeight,
    ...(lines && { lineHeight: roundTo(1, fontSize * lines) }),
  });
  return StyleSheet.create({
    field: { marginTop: 16 },
    label: { ...text(font.body, '700'), color: C.text, marginBottom: 6 },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight,
      paddingHorizontal: 14,
      backgroundColor: C.bgSubtle,
      borderWidth: 1,
      borderColor: C.border,
      borderRadius: RADIUS.sm,
    },
    boxFocused: { backgroundColor: C.bg, borderWidth: 1.5, borderColor: C.accent },
    boxInError: { borderWidth: 1.5, borderColor: C.err },
    input: {
      ...text(action, '500'),
      flex: 1,
      minWidth: 0,
      minHeight: minHeight - 2,
      paddingVertical: 0,
      color: C.text,
      // The box shows the focus; a browser would frame the text once more.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    lines: { paddingVertical: 14, textAlignVertical: 'top' },
    suffix: {
      ...text(font.title, '700'),
      color: C.textMuted,
      paddingLeft: 10,
      borderLeftWidth: 1,
      borderLeftColor: C.border,
    },
    message: { ...text(font.meta, '400', 1.4), marginTop: 6 },
    messageRow: { flexDirection: 'row', gap: 5 },
    messageIcon: { marginTop: 6 + besideLine(font.meta * 1.4, MESSAGE_ICON) },

    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight,
      paddingHorizontal: 16,
      paddingVertical: 8,
      borderRadius: RADIUS.md,
    },
    primary: { backgroundColor: C.accent, ...SHADOW_BTN },
    inactive: { backgroundColor: COLOR.fill },
    primaryLabel: { ...text(action, '700'), flexShrink: 1, textAlign: 'center' },
    secondary: { backgroundColor: C.surface, borderWidth: 1.5, borderColor: C.borderStrong },
    secondaryLabel: { ...text(action, '600'), flexShrink: 1, textAlign: 'center', color: C.text },
    dimmed: { opacity: 0.5 },
    ghost: { minHeight, alignItems: 'center', justifyContent: 'center', paddingVertical: 8 },
    ghostLabel: { ...text(font.title, '600'), textAlign: 'center', color: C.textMuted },

    banner: {
      flexDirection: 'row',
      gap: 8,
      marginTop: 14,
      paddingHorizontal: 12,
      paddingVertical: 10,
      borderRadius: RADIUS.sm,
    },
    bannerIcon: { marginTop: besideLine(font.body * 1.4, BANNER_ICON) },
    bannerText: { ...text(font.body, '600', 1.4), flex: 1 },

    heading: { ...text(font.h1, '700', 1.2), letterSpacing: -0.6, color: C.text },
    subtitle: { ...text(font.title, '400', 1.4), color: C.textMuted, marginTop: 6 },

    selected: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight,
      paddingHorizontal: 14,
      paddingVertical: 8,
      backgroundColor: C.okSoft,
      borderWidth: 1,
      borderColor: `${C.ok}33`,
      borderRadius: RADIUS.sm,
    },
    selectedTexts: { flex: 1 },
    selectedTitle: { ...text(font.title, '700'), color: C.text },
    selectedSubtitle: { ...text(font.meta, '400'), color: C.textMuted },
    // Its touch area reaches to the row's edges; a browser knows no `hitSlop`.
    selectedButton: {
      minHeight,
      justifyContent: 'center',
      paddingHorizontal: 14,
      marginVertical: -9,
      marginLeft: -10,
      marginRight: -14,
    },
    selectedAction: { ...text(font.body, '700'), color: C.accentDark },
  });
}
