import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { C, useUiStyles } from '@/design/forms/onboardingUi';
import { type Lang, useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { type FontTable, RADIUS } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { birthDateChoices, dateParts, dateText, formatDob, monthName } from './birthDate';
import { IDENTITY } from './onboardingTexts';

const QUESTIONS = ['year', 'month', 'day'] as const;

type Props = { date: string; error?: string; onPress(): void; onPick(date: string): void };

export function BirthDateField({ date, error, onPress, onPick }: Props) {
  const { lang } = useLanguage();
  const [open, setOpen] = useState(false);
  const ui = useUiStyles();
  const styles = useFontStyles(dateStyles);
  const label = IDENTITY.dob[lang];
  const shown = date ? formatDob(date, lang) : IDENTITY.dobPh[lang];
  return (
    <View style={ui.field}>
      <Text style={ui.label}>
        {label}
        <Text style={styles.faint}> *</Text>
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${label}: ${shown}`}
        accessibilityHint={error}
        onPress={() => {
          onPress();
          setOpen(true);
        }}
        style={[ui.box, error ? ui.boxInError : null]}
      >
        <Ionicons name="calendar-outline" size={19} color={date ? C.accent : C.textFaint} />
        <Text style={[styles.date, !date && styles.faint]}>{shown}</Text>
        <Ionicons name="chevron-down" size={18} color={C.textFaint} />
      </Pressable>
      {error ? (
        <View accessibilityRole="alert" accessibilityLiveRegion="polite" style={ui.messageRow}>
          <Ionicons name="alert-circle" size={13} color={C.err} style={ui.messageIcon} />
          <Text style={[ui.message, styles.error]}>{error}</Text>
        </View>
      ) : (
        <Text style={[ui.message, styles.hint]}>{IDENTITY.dobHint[lang]}</Text>
      )}
      <DateSheet visible={open} date={date} onPick={onPick} onClose={() => setOpen(false)} />
    </View>
  );
}

type SheetProps = { visible: boolean; date: string; onPick(date: string): void; onClose(): void };

/** Asks for year, month and day, one press each: a calendar would take a person of fifty through six hundred pages. */
function DateSheet({ visible, date, onPick, onClose }: SheetProps) {
  const { lang } = useLanguage();
  const [chosen, setChosen] = useState<number[]>([]);
  const styles = useFontStyles(dateStyles);
  const question = QUESTIONS[chosen.length] ?? 'day';
  const before = dateParts(date)[chosen.length];

  function choose(part: number) {
    const parts = [...chosen, part];
    if (parts.length < QUESTIONS.length) return setChosen(parts);
    onPick(dateText(parts));
    close();
  }
  function close() {
    setChosen([]);
    onClose();
  }

  return (
    <SafeBottomSheet visible={visible} onClose={close} title={IDENTITY[question][lang]} noScroll>
      {/* A new one for each question, so that each begins at its top. */}
      <ScrollView key={question} style={styles.scroll}>
        {chosen.length > 0 && (
          <View style={styles.choices}>
            {chosen.map((part, place) => (
              <View key={QUESTIONS[place]} style={styles.half}>
                <Choice label={nameOf(part, place, lang)} chosen onPress={() => setChosen(chosen.slice(0, place))} />
              </View>
            ))}
          </View>
        )}
        <View style={styles.choices}>
          {birthDateChoices(chosen).map((part) => (
            <View key={part} style={question === 'month' ? styles.month : styles.number}>
              <Choice label={nameOf(part, chosen.length, lang)} chosen={part === before} onPress={() => choose(part)} />
            </View>
          ))}
        </View>
      </ScrollView>
    </SafeBottomSheet>
  );
}

const nameOf = (part: number, place: number, lang: Lang) => (place === 1 ? monthName(part, lang) : String(part));

type ChoiceProps = { label: string; chosen: boolean; onPress(): void };

function Choice({ label, chosen, onPress }: ChoiceProps) {
  const styles = useFontStyles(dateStyles);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ selected: chosen }}
      onPress={onPress}
      style={[styles.choice, chosen && styles.chosen]}
    >
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

const dateStyles = (font: FontTable) => {
  const isLarge = font.title > 22;
  return StyleSheet.create({
    date: { flex: 1, fontSize: font.action ?? font.title, fontWeight: '500', color: C.text },
    faint: { color: C.textFaint },
    hint: { color: C.textMuted },
    error: { flex: 1, color: C.err },

    scroll: { flexGrow: 0 },
    choices: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4, marginBottom: 10 },
    half: { width: '50%', padding: 4 },
    month: { width: isLarge ? '50%' : '33.33%', padding: 4 },
    number: { width: isLarge ? '33.33%' : '20%', padding: 4 },
    choice: {
      minHeight: Math.max(48, font.minTap),
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: RADIUS.sm,
      borderWidth: 1,
      borderColor: C.borderStrong,
      backgroundColor: C.surface,
    },
    chosen: { borderColor: C.accent, backgroundColor: C.accentSoft },
    label: { fontSize: Math.min(font.title, 28), fontWeight: '700', color: C.text },
  });
};
