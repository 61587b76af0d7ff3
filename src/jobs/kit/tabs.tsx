/*
 * Offers two ways to choose one of several values: a segmented control that shares out its width,
 * and a strip of tabs that scrolls sideways. Both are controlled: a press only calls `onChange`,
 * and the look changes when the new `value` comes back. The strip also keeps the chosen tab in
 * sight. For that it remembers the left edge of each tab as it is laid out, and scrolls when the
 * choice or the chosen tab's position changes.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { C, R, S, SHADOW } from '@/design/theme/jobs';
import { type Amount, compact } from '@/lib/values/numbers';
import { withTap } from './tap';

type Choice<Value> = { value: Value; label: string; icon?: Glyph };
type Props<Value> = { value: Value; onChange: (value: Value) => void; style?: StyleProp<ViewStyle> };

/**
 * The option values serve as keys and have to be distinct. Pressing the option that is already on
 * calls `onChange` again.
 */
export function Segmented<Value extends string>({
  options,
  value,
  onChange,
  style,
}: Props<Value> & { options: Choice<Value>[] }) {
  return (
    <Row role="tablist" pad={3} align="stretch" radius={R.md} background={C.cardAlt} border={C.border} style={style}>
      {options.map((option) => {
        const isOn = option.value === value;
        const color = isOn ? C.text : C.text2;
        return (
          <Tap
            key={option.value}
            role="tab"
            selected={isOn}
            row
            grow
            center
            gap={6}
            padX={6}
            radius={R.sm}
            background={isOn ? C.card : undefined}
            style={isOn && SHADOW}
            onPress={withTap(() => onChange(option.value))}
          >
            {option.icon && <Icon name={option.icon} size={14} color={color} />}
            <Text shrink size={12.5} weight={isOn ? 900 : 800} color={color} lines={1}>
              {option.label}
            </Text>
          </Tap>
        );
      })}
    </Row>
  );
}

/** Leaves the end of the tab before the chosen one in sight. */
const LEAD = 40;

export function JobTabs<Value extends string>({
  tabs,
  value,
  onChange,
  style,
}: Props<Value> & { tabs: (Choice<Value> & { count?: Amount })[] }) {
  const strip = useRef<ScrollView>(null);
  // Kept in a ref, because a new measurement should move the strip but not render it again.
  const lefts = useRef(new Map<Value, number>());
  useEffect(() => {
    // A tab that hasn't been measured yet has no entry; `measured` then does the scrolling once
    // its layout is known.
    const left = lefts.current.get(value);
    if (left !== undefined) strip.current?.scrollTo({ x: Math.max(0, left - LEAD) });
  }, [value]);

  // `left` counts from the start of the scrolled content, so the tabs must stay direct children of
  // the `ScrollView`. With `LEAD` a tab at 200 scrolls to 160, and one at 20 to 0, not to a
  // negative offset.
  function measured(tab: Value, left: number) {
    // A screen can open on a tab that lies beyond the edge, and a count that arrives makes it wider.
    if (tab === value) strip.current?.scrollTo({ x: Math.max(0, left - LEAD), animated: lefts.current.has(tab) });
    // Has to come after the scroll above, which asks whether the tab was known before: the first
    // measurement jumps into place, later ones glide. Stored first, even the opening position
    // would be animated.
    lefts.current.set(tab, left);
  }

  return (
    <ScrollView
      ref={strip}
      role="tablist"
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.strip, style]}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map(({ value: tab, label, icon, ...more }) => {
        const isOn = tab === value;
        // A missing or unreadable count becomes 0, which shows no badge and adds nothing to the
        // spoken label.
        const count = Number(more.count) || 0;
        // The spoken label includes the count, as in "Saved, 3". The chosen tab drops the
        // "-outline" ending of its icon, so "bookmark-outline" becomes the filled "bookmark".
        return (
          <Tap
            key={tab}
            role="tab"
            selected={isOn}
            label={count ? `${label}, ${compact(count)}` : label}
            least={48}
            padX={10}
            onLayout={({ nativeEvent }) => measured(tab, nativeEvent.layout.x)}
            onPress={withTap(() => onChange(tab))}
          >
            <Row gap={6} padY={S.sm} style={styles.words}>
              {icon && (
                <Icon
                  name={isOn ? (icon.replace(/-outline$/, '') as Glyph) : icon}
                  size={15}
                  color={isOn ? C.primary : C.text3}
                />
              )}
              <Text size={13.5} weight={isOn ? 900 : 800} color={isOn ? C.text : C.text2} numberOfLines={1}>
                {label}
              </Text>
              {count > 0 && (
                <Stack center padX={5} radius={R.pill} background={isOn ? C.primary : C.cardAlt} style={styles.count}>
                  <Text size={10.5} weight={900} color={isOn ? C.onPrimary : C.text2}>
                    {compact(count)}
                  </Text>
                </Stack>
              )}
            </Row>
            <Stack background={isOn ? C.primary : undefined} style={styles.underline} />
          </Tap>
        );
      })}
    </ScrollView>
  );
}

/**
 * `words` grows so that the underline sits at the bottom of the tab. The underline keeps its 3
 * points of height in every tab and only changes colour, so nothing moves when the choice does.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, backgroundColor: C.bg, borderBottomWidth: 1, borderBottomColor: C.border },
  tabs: { paddingHorizontal: 6 },
  words: { flexGrow: 1 },
  count: { minWidth: 20, minHeight: 19 },
  underline: { height: 3, borderTopLeftRadius: 3, borderTopRightRadius: 3 },
});
