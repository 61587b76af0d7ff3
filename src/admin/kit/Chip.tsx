/*
 * Builds rows of chips in three layers: a single pill with an optional count, a strip that scrolls
 * sideways, and a choice that fills the strip from a list of options. None of them remembers what
 * is chosen. The caller passes that in and changes it when a press is reported, and the chips are
 * then drawn anew.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { C, LAYOUT, R, S, VEIL } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { Bubble } from './adminStatus';
import { Press, type PressProps } from './Press';

type ChipProps = Pick<PressProps, 'onPress' | 'onLayout' | 'style' | 'disabled'> & {
  label: string;
  /**
   * The number 0 and an empty string are neither shown nor spoken; the string '0' would be.
   */
  count?: number | string;
  active?: boolean;
  /** The colour of its ground while it is active. */
  tone?: string;
  /** The count asks for attention. */
  isUrgent?: boolean;
};

export function Chip({ label, count, active = false, tone = C.ink, isUrgent, style, ...press }: ChipProps) {
  const activeCount = isUrgent ? { color: C.onAccent, fill: C.accent } : { color: C.onInk, fill: VEIL.onChip };
  // A chip is at least 34 high, and `hitSlop` adds 5 above and 5 below, which gives the finger 44.
  // `style` is taken out of `press`, so it joins the chip's own style instead of replacing it.
  return (
    <Press
      row
      gap={S.sm}
      padX={S.lg}
      radius={R.chip}
      background={active ? tone : C.fill}
      hitSlop={{ top: 5, bottom: 5 }}
      label={count ? `${label} ${count}` : label}
      selected={active}
      style={[styles.chip, style]}
      {...press}
    >
      <AdminText look="bodyStrong" weight={active ? 700 : 600} color={active ? C.onInk : C.inkSoft} numberOfLines={1}>
        {label}
      </AdminText>
      {count ? <Bubble label={count} {...(active ? activeCount : { color: C.muted, fill: C.surface })} /> : null}
    </Press>
  );
}

type RowProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** For a row inside a page that has margins: it scrolls from one edge of the screen to the other all the same. */
  bleed?: boolean;
  /**
   * Reaches the scroll view itself, so a caller can scroll to a chip whose place it knows from
   * `onLayout`.
   */
  ref?: Ref<ScrollView>;
};

/**
 * `bleed` cancels a page margin of `S.xl` with a negative one. The content keeps its own padding
 * of `S.xl`, so the first chip still lines up with the page. Taps reach the chips even while the
 * keyboard is open.
 */
export function ChipRow({ children, style, contentStyle, bleed, ref }: RowProps) {
  return (
    <ScrollView
      ref={ref}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      style={[styles.row, bleed && { marginHorizontal: -S.xl }, style]}
      contentContainerStyle={[styles.chips, contentStyle]}
    >
      {children}
    </ScrollView>
  );
}

/**
 * Best a string, number or null: values are compared with `===` and turned into strings for React
 * keys, so two plain objects would share one key.
 */
export type Option<Value> = { value: Value; label: string; count?: number | string };
export type ChoiceProps<Value> = { value: Value; options: readonly Option<Value>[]; onChange(value: Value): void };

/** A row of chips of which one is chosen. */
export function ChoiceChips<Value>({ value, options, onChange, bleed }: ChoiceProps<Value> & { bleed?: boolean }) {
  return (
    <ChipRow bleed={bleed}>
      {options.map((option) => (
        <Chip
          key={String(option.value)}
          label={option.label}
          count={option.count}
          active={option.value === value}
          onPress={() => onChange(option.value)}
        />
      ))}
    </ChipRow>
  );
}

/**
 * Without `flexGrow: 0` the scroll view would take up the free height of a column.
 */
const styles = StyleSheet.create({
  chip: { minHeight: 34 },
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { alignItems: 'center', gap: S.sm, minHeight: LAYOUT.pillRow, paddingHorizontal: S.xl },
});
