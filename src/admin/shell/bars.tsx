/*
 * Draws the console's navigation: a scrolling row of section chips, a scrolling row of tabs, and a
 * button shaped like a search field. The two rows hold no choice of their own: the parent passes
 * `active` and hears of a press through `onChange`. What they do keep is where each child lies,
 * which `onLayout` reports and `useInView` turns into a scroll position.
 */
import { useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, type ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { C, LAYOUT, R, S } from '@/design/theme/admin';
import { AdminText } from '../kit/AdminText';
import { Bubble } from '../kit/adminStatus';
import { Chip, ChipRow } from '../kit/Chip';
import { Press } from '../kit/Press';
import { ADMIN_SECTIONS, type SectionKey, type SubTab } from './sections';

/** How much of its left neighbour shows beside the chosen one. */
const LEAD = 60;

/** Scrolls a row to its chosen child, also when that was chosen from elsewhere. */
function useInView(active?: string) {
  const row = useRef<ScrollView>(null);
  const [lefts, setLefts] = useState<Record<string, number>>({});
  // Undefined until the active child has been laid out, so nothing scrolls on the first render;
  // its first measurement then sets off the effect.
  const left = lefts[active ?? ''];
  useEffect(() => {
    // With the child at 200 the row scrolls to 140; at 40 the difference is negative and the row
    // goes to 0. The effect depends on the position alone, so a layout event that reports the same
    // x doesn't pull the row back from where the admin scrolled it.
    if (left !== undefined) row.current?.scrollTo({ x: Math.max(0, left - LEAD), animated: true });
  }, [left]);
  // Makes one handler for each child. The key must be the one that `active` will hold, or the
  // position is never found and the row stays still.
  const measure = (key: string) => (event: LayoutChangeEvent) => {
    const { x } = event.nativeEvent.layout;
    // Children report one after another, often before the next render, so each adds to the latest
    // record; spreading `lefts` itself could drop what a sibling has just stored.
    setLefts((known) => ({ ...known, [key]: x }));
  };
  return { row, measure };
}

type PillsProps = { active: SectionKey; onChange(key: SectionKey): void; badges?: Partial<Record<SectionKey, string>> };

export function SectionPills({ active, onChange, badges = {} }: PillsProps) {
  const { row, measure } = useInView(active);
  return (
    <View role="navigation" aria-label="Sections">
      <ChipRow ref={row}>
        {ADMIN_SECTIONS.map(({ key, label }) => (
          <Chip
            key={key}
            isUrgent
            label={label}
            count={badges[key]}
            active={key === active}
            onLayout={measure(key)}
            onPress={() => onChange(key)}
          />
        ))}
      </ChipRow>
    </View>
  );
}

type TabsProps = { tabs: SubTab[]; active?: string; onChange(key: string): void; counts?: Record<string, number> };

export function SubTabsBar({ tabs, active, onChange, counts = {} }: TabsProps) {
  const { row, measure } = useInView(active);
  return (
    <ChipRow ref={row} contentStyle={styles.strip}>
      <Row role="tablist" aria-label="Pages">
        {tabs.map(({ key, label }) => {
          const isActive = key === active;
          // Zero and a missing count both draw no bubble. The ternary below matters: `count &&`
          // would leave a bare 0 among the children.
          const count = counts[key];
          return (
            <Press
              key={key}
              row
              variant="none"
              role="tab"
              gap={S.sm}
              padX={S.md}
              selected={isActive}
              onLayout={measure(key)}
              onPress={() => onChange(key)}
              style={styles.tab}
            >
              <AdminText
                look="bodyStrong"
                weight={isActive ? 700 : 500}
                color={isActive ? C.ink : C.faint}
                numberOfLines={1}
              >
                {label}
              </AdminText>
              {count ? (
                <Bubble
                  label={count}
                  height={17}
                  size={10}
                  color={isActive ? C.accentText : C.faint}
                  fill={isActive ? C.accentSoft : C.fill}
                />
              ) : null}
              {isActive && <View style={styles.underline} />}
            </Press>
          );
        })}
      </Row>
    </ChipRow>
  );
}

const PLACEHOLDER = 'Search people, tickets, payouts, screens';
/**
 * Spoken in place of the visible text, and it repeats that text so that both name the same things
 * to search for.
 */
export const FINDER_LABEL = `Search everything. ${PLACEHOLDER}`;

/** It only looks like a field: the typing is done in the finder. */
export function FinderBar({ onPress }: { onPress(): void }) {
  return (
    <Press
      row
      gap={S.md}
      padX={S.lg}
      radius={R.lg}
      background={C.fill}
      label={FINDER_LABEL}
      onPress={onPress}
      style={styles.finder}
    >
      <Icon name="search" size={15} color={C.faint} />
      <AdminText grow look="meta" size={12.5} numberOfLines={1}>
        {PLACEHOLDER}
      </AdminText>
    </Press>
  );
}

/**
 * The underline is placed absolutely, so choosing another tab doesn't change any tab's size or
 * move its label.
 */
const styles = StyleSheet.create({
  strip: { minHeight: LAYOUT.subTabs, paddingHorizontal: S.lg },
  tab: { minHeight: LAYOUT.subTabs },
  underline: {
    position: 'absolute',
    left: S.md,
    right: S.md,
    bottom: 0,
    height: 2.5,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: C.accent,
  },
  finder: { minHeight: LAYOUT.searchRow, marginHorizontal: S.xl, marginBottom: S.xs },
});
