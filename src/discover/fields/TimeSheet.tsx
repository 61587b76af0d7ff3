/*
 * Lets the user put together one time of day from a strip of hours and a row of quarter hours. The
 * choice is kept here as two strings, taken from the given value on mounting, and leaves through
 * the confirm button; cancelling and the head's close button drop it. On mounting, the strip is
 * scrolled to the chosen hour.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { GroupLabel } from '@/design/basics/GroupLabel';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { SheetHead } from '@/design/overlays/SheetHead';
import { useText } from '@/design/texts/discover';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { formatTime12h } from '@/lib/discover/openingHours';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { ConfirmRow } from './ConfirmRow';
import { partsOf } from './openingWeek';

/**
 * Written with two digits, as partsOf returns them, since the chosen hour is found by comparing
 * strings: '9' would match nothing.
 */
const HOURS = Array.from({ length: 24 }, (_, hour) => String(hour).padStart(2, '0'));
/**
 * A stored time between the quarters, such as 09:10, marks none of these, and its minutes stay
 * until one is tapped.
 */
const MINUTES = ['00', '15', '30', '45'];

type Props = {
  title: string;
  value: string;
  onSelect: (time: string) => void;
  onClose: () => void;
};

/** One time of the day, to the quarter of an hour. It covers the sheet that it belongs to. */
export function TimeSheet({ title, value, onSelect, onClose }: Props) {
  const t = useText();
  // Each choice gets this width, which grows with the tap size of the accessibility settings. The
  // scroll position is worked out from it, so the two must stay the same.
  const width = useAccessibility().tap + 8;
  const [[hour, minutes], setTime] = useState(() => partsOf(value));
  // The 24-hour form is what goes to onSelect; the 12-hour form is for show.
  const time = `${hour}:${minutes}`;

  const hours = useRef<ScrollView>(null);
  // Leaves one and a half choices in view before the chosen hour, which hints that the strip goes
  // on to the left. For 09 that is 7.5 steps, so half of 07 and all of 08 come before it. A step
  // is the width plus the gap, and that gap must match the one in styles.hours.
  const showHour = useEffectEvent(() =>
    hours.current?.scrollTo({ x: (Number(hour) - 1.5) * (width + SPACE.sm), animated: false }),
  );
  // Runs once, after mounting, when the ref is set. Later taps don't move the strip, so it stays
  // put under the finger.
  useEffect(() => showHour(), []);

  // Serves both rows. The label is enough as a key: '00' occurs among the hours and the minutes,
  // but these are separate lists.
  const choice = (label: string, chosen: boolean, onPress: () => void) => (
    <Tap
      key={label}
      center
      radius={RADIUS.sm}
      background={chosen ? MODULE.discover.dark : COLOR.fill}
      role="radio"
      selected={chosen}
      onPress={onPress}
      style={{ width }}
    >
      <Text size="title" weight={700} tone={chosen ? 'onDark' : 'ink'}>
        {label}
      </Text>
    </Tap>
  );

  return (
    <>
      <SheetHead title={title} onClose={onClose} />
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        <Text accessibilityLiveRegion="polite" size="h1" weight={900} align="center" color={MODULE.discover.dark}>
          {formatTime12h(time)}
        </Text>
        <GroupLabel weight={800} tone="muted">
          {t('oh_hour')}
        </GroupLabel>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          accessibilityRole="radiogroup"
          accessibilityLabel={t('oh_hour')}
          ref={hours}
          contentContainerStyle={styles.hours}
        >
          {HOURS.map((label) => choice(label, label === hour, () => setTime([label, minutes])))}
        </ScrollView>
        <GroupLabel weight={800} tone="muted">
          {t('oh_minutes')}
        </GroupLabel>
        <Row gap="sm" accessibilityRole="radiogroup" accessibilityLabel={t('oh_minutes')}>
          {MINUTES.map((label) => choice(label, label === minutes, () => setTime([hour, label])))}
        </Row>
      </ScrollView>
      <ConfirmRow label={t('oh_set_time')} onConfirm={() => onSelect(time)} onCancel={onClose} />
    </>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: SPACE.md, paddingBottom: SPACE.xl },
  hours: { gap: SPACE.sm },
});
