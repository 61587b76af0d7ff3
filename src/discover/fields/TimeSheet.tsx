import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { ActionButton } from '@/design/listings/listingKit';
import { SheetHead } from '@/design/overlays/SheetHead';
import { at } from '@/design/texts/discover';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { formatTime12h } from '@/lib/discover/openingHours';
import { partsOf } from './openingWeek';

const HOURS = Array.from({ length: 24 }, (_, hour) => String(hour).padStart(2, '0'));
const MINUTES = ['00', '15', '30', '45'];

type Props = {
  title: string;
  value: string;
  onSelect: (time: string) => void;
  onClose: () => void;
  lang?: string;
};

/** One time of the day, to the quarter of an hour. It covers the sheet that it belongs to. */
export function TimeSheet({ title, value, onSelect, onClose, lang = 'en' }: Props) {
  const styles = useFontStyles(makeStyles);
  const [[hour, minutes], setTime] = useState(() => partsOf(value));
  const time = `${hour}:${minutes}`;

  const hours = useRef<ScrollView>(null);
  const showHour = useEffectEvent(() =>
    hours.current?.scrollTo({ x: (Number(hour) - 1.5) * styles.step, animated: false }),
  );
  useEffect(() => showHour(), []);

  const choice = (label: string, chosen: boolean, onPress: () => void) => (
    <Pressable
      key={label}
      accessibilityRole="radio"
      aria-checked={chosen}
      onPress={onPress}
      style={[styles.choice, chosen && styles.chosen]}
    >
      <Text style={[styles.choiceText, chosen && styles.onDark]}>{label}</Text>
    </Pressable>
  );

  return (
    <>
      <SheetHead title={title} onClose={onClose} />
      <ScrollView style={styles.body}>
        <Text accessibilityLiveRegion="polite" style={styles.preview}>
          {formatTime12h(time)}
        </Text>
        <Text style={styles.label}>{at('oh_hour', lang)}</Text>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          accessibilityRole="radiogroup"
          accessibilityLabel={at('oh_hour', lang)}
          ref={hours}
          contentContainerStyle={styles.row}
        >
          {HOURS.map((label) => choice(label, label === hour, () => setTime([label, minutes])))}
        </ScrollView>
        <Text style={styles.label}>{at('oh_minutes', lang)}</Text>
        <View accessibilityRole="radiogroup" accessibilityLabel={at('oh_minutes', lang)} style={styles.row}>
          {MINUTES.map((label) => choice(label, label === minutes, () => setTime([hour, label])))}
        </View>
      </ScrollView>
      <View style={[styles.row, styles.footer]}>
        <ActionButton a={{ key: 'cancel', label: at('cancel', lang), onPress: onClose }} style={styles.button} />
        <ActionButton
          a={{ key: 'set', tone: 'primary', label: at('oh_set_time', lang), onPress: () => onSelect(time) }}
          style={[styles.button, styles.primary]}
        />
      </View>
    </>
  );
}

const makeStyles = (font: FontTable) => ({
  /** From one hour to the next. */
  step: font.minTap + 8 + SPACE.sm,
  ...StyleSheet.create({
    body: { flexGrow: 0, flexShrink: 1 },
    footer: { paddingTop: SPACE.xl },
    preview: { fontSize: font.h1, fontWeight: '900', textAlign: 'center', color: MODULE.discover.dark },
    label: { marginTop: SPACE.lg, marginBottom: SPACE.sm, fontSize: font.body, fontWeight: '800', color: COLOR.muted },
    row: { flexDirection: 'row', gap: SPACE.sm },
    choice: {
      width: font.minTap + 8,
      minHeight: font.minTap,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: COLOR.fill,
      borderRadius: RADIUS.sm,
    },
    chosen: { backgroundColor: MODULE.discover.dark },
    choiceText: { fontSize: font.title, fontWeight: '700', color: COLOR.ink },
    onDark: { color: COLOR.onDark },
    button: { flex: 1 },
    primary: { flex: 1.5, backgroundColor: MODULE.discover.dark, borderColor: MODULE.discover.dark },
  }),
});
