import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import { tDay, tDayShort } from '@/constants/discover/discoverI18n';
import { ActionButton } from '@/design/listings/listingKit';
import { Sheet } from '@/design/overlays/Sheet';
import { at, atf } from '@/design/texts/discover';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import type { DayHours, OperatingHours } from '@/lib/api/discover';
import { formatTime12h } from '@/lib/discover/openingHours';
import { DAYS, type Day, likeMonday, weekOf } from './openingWeek';
import { TimeSheet } from './TimeSheet';

type Slot = { day: Day; end: 'open' | 'close' };

type Props = {
  visible?: boolean;
  onClose?: () => void;
  value?: OperatingHours;
  onConfirm?: (hours: OperatingHours) => void;
  /** Counts where the value itself doesn't say. */
  is24_7?: boolean;
  lang?: string;
};

const nothing = () => {};

/** A place's week. What is changed counts once it is saved. */
export function OperatingHoursPicker({ visible = false, onClose = nothing, lang = 'en', ...editor }: Props) {
  const [opened, setOpened] = useState({ visible: false, times: 0 });
  if (visible !== opened.visible) {
    setOpened({ visible, times: opened.times + 1 });
    if (visible) Keyboard.dismiss();
  }
  // Each opening begins with what is stored.
  return <Editor key={opened.times} {...editor} visible={visible} onClose={onClose} lang={lang} />;
}
export default OperatingHoursPicker;

type EditorProps = Props & { visible: boolean; onClose: () => void; lang: string };

function Editor({ visible, onClose, value = {}, onConfirm = nothing, is24_7 = false, lang }: EditorProps) {
  const styles = useFontStyles(makeStyles);
  const [always, setAlways] = useState(Boolean(value.is24_7 ?? is24_7));
  const [week, setWeek] = useState(() => weekOf(value));
  const [slot, setSlot] = useState<Slot | null>(null);
  const closeTime = () => setSlot(null);
  const openDays = DAYS.filter(([day]) => !week[day].closed).length;
  const change = (day: Day, hours: DayHours) => setWeek({ ...week, [day]: { ...week[day], ...hours } });

  const summary = always
    ? at('oh_open24_daily', lang)
    : openDays === 0
      ? at('oh_closed_all', lang)
      : atf(openDays === 1 ? 'oh_days_open_one' : 'oh_days_open_many', lang, { count: openDays });

  function save() {
    onConfirm({ ...week, is24_7: always });
    onClose();
  }

  const time = (day: Day, name: string, end: Slot['end']) => {
    const shown = formatTime12h(week[day][end]);
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={atf(end === 'open' ? 'oh_a11y_open_time' : 'oh_a11y_close_time', lang, {
          day: name,
          time: shown,
        })}
        onPress={() => setSlot({ day, end })}
        style={styles.time}
      >
        <Text style={styles.timeText}>{shown}</Text>
      </Pressable>
    );
  };

  return (
    <Sheet
      visible={visible}
      onClose={slot ? closeTime : onClose}
      cover={
        slot && (
          <TimeSheet
            title={at(slot.end === 'close' ? 'oh_close_time' : 'oh_open_time', lang)}
            value={week[slot.day][slot.end]}
            onSelect={(chosen) => {
              change(slot.day, { [slot.end]: chosen });
              closeTime();
            }}
            onClose={closeTime}
            lang={lang}
          />
        )
      }
      title={at('oh_title', lang)}
      subtitle={summary}
      footer={
        <View style={styles.buttons}>
          <ActionButton a={{ key: 'cancel', label: at('cancel', lang), onPress: onClose }} style={styles.button} />
          <ActionButton
            a={{ key: 'save', tone: 'primary', label: at('oh_save', lang), onPress: save }}
            style={[styles.button, styles.primary]}
          />
        </View>
      }
    >
      <Pressable
        accessibilityRole="switch"
        aria-checked={always}
        onPress={() => setAlways(!always)}
        style={[styles.always, always && { borderColor: COLOR.success }]}
      >
        <Ionicons
          name={always ? 'checkmark-circle' : 'ellipse-outline'}
          size={24}
          color={always ? COLOR.success : COLOR.muted}
        />
        <View style={styles.words}>
          <Text style={styles.name}>{at('oh_open24', lang)}</Text>
          <Text style={styles.note}>{at('oh_open24_sub', lang)}</Text>
        </View>
      </Pressable>
      {!always && (
        <>
          <ActionButton
            a={{
              key: 'copy',
              icon: 'copy-outline',
              label: at('oh_copy_monday', lang),
              onPress: () => setWeek(likeMonday(week)),
            }}
            style={styles.copy}
          />
          {DAYS.map(([day, code]) => {
            const name = tDay(code, lang);
            const { closed } = week[day];
            return (
              <View key={day} style={[styles.day, closed && { backgroundColor: COLOR.dangerTint }]}>
                <Text style={styles.name}>{tDayShort(code, lang)}</Text>
                <View style={styles.times}>
                  {closed ? (
                    <Text style={styles.closed}>{at('oh_closed', lang)}</Text>
                  ) : (
                    <>
                      {time(day, name, 'open')}
                      <Text style={styles.name}>–</Text>
                      {time(day, name, 'close')}
                    </>
                  )}
                </View>
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel={atf('oh_a11y_mark', lang, {
                    day: name,
                    state: at(closed ? 'oh_word_open' : 'oh_word_closed', lang),
                  })}
                  onPress={() => change(day, { closed: !closed })}
                  style={styles.lock}
                >
                  <Ionicons
                    name={closed ? 'lock-closed' : 'lock-open-outline'}
                    size={20}
                    color={closed ? COLOR.danger : COLOR.muted}
                  />
                </Pressable>
              </View>
            );
          })}
        </>
      )}
    </Sheet>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    buttons: { flexDirection: 'row', gap: SPACE.md },
    button: { flex: 1 },
    primary: { flex: 1.5, backgroundColor: MODULE.discover.dark, borderColor: MODULE.discover.dark },
    always: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.md,
      padding: SPACE.md,
      borderWidth: 1.5,
      borderColor: COLOR.lineStrong,
      borderRadius: RADIUS.sm,
    },
    words: { flex: 1, gap: 2 },
    note: { fontSize: font.meta, color: COLOR.muted },
    copy: { marginVertical: SPACE.md },
    day: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.sm,
      paddingLeft: SPACE.sm,
      paddingVertical: SPACE.xs,
      borderTopWidth: 1,
      borderTopColor: COLOR.line,
    },
    name: { fontSize: font.body, fontWeight: '800', color: COLOR.ink },
    times: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: SPACE.xs,
    },
    time: {
      minHeight: font.minTap,
      justifyContent: 'center',
      paddingHorizontal: SPACE.md,
      backgroundColor: COLOR.fill,
      borderRadius: RADIUS.sm,
    },
    timeText: { fontSize: font.body, fontWeight: '700', color: COLOR.ink },
    closed: { fontSize: font.body, fontWeight: '700', color: COLOR.dangerDark },
    lock: { width: font.minTap, height: font.minTap, alignItems: 'center', justifyContent: 'center' },
  });
