/*
 * Shows a birth date as a pressable field and lets people pick it in a sheet, part by part. The
 * sheet collects the parts in `chosen`, whose length says which question is being asked. Only the
 * third press turns them into a date and hands it to `onPick`; closing earlier throws them away
 * and leaves the date as it was. The date itself belongs to the parent and comes back in through
 * `date`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { type Lang, useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { Labeled } from '../fields/Labeled';
import { birthDateChoices, dateParts, dateText, formatDob, monthName } from './birthDate';
import { IDENTITY } from './onboardingTexts';

/**
 * The order matters beyond the titles: a part's place here is also its place in `chosen`, in the
 * result of `dateParts` and in the input of `dateText`, and `nameOf` counts on the month being at
 * 1.
 */
const QUESTIONS = ['year', 'month', 'day'] as const;

/**
 * An empty `date` means none has been given. `onPress` tells the parent that the field is being
 * opened, before anything is picked.
 */
type Props = { date: string; error?: string; onPress(): void; onPick(date: string): void };

export function BirthDateField({ date, error, onPress, onPick }: Props) {
  const { lang } = useLanguage();
  const [open, setOpen] = useState(false);
  const { tap } = useAccessibility();
  const label = IDENTITY.dob[lang];
  // Also read out as part of the field's label, so a screen reader hears the date or the
  // placeholder along with the name.
  const shown = date ? formatDob(date, lang) : IDENTITY.dobPh[lang];
  return (
    <Labeled label={label} required>
      <Tap
        row
        gap={10}
        padX={14}
        least={Math.max(56, tap)}
        radius={RADIUS.sm}
        background={COLOR.bg}
        border={error ? COLOR.danger : COLOR.line}
        label={`${label}: ${shown}`}
        hint={error}
        onPress={() => {
          // The parent is told first, then the sheet opens; nothing is picked yet.
          onPress();
          setOpen(true);
        }}
      >
        <Icon name="calendar-outline" size={19} tone={date ? 'brand' : 'muted'} />
        <Text grow size="action" weight={500} tone={date ? 'ink' : 'muted'}>
          {shown}
        </Text>
        <Icon name="chevron-down" size={18} tone="muted" />
      </Tap>
      {error ? (
        <Row accessibilityRole="alert" accessibilityLiveRegion="polite" gap={5}>
          <Icon name="alert-circle" size={13} tone="danger" />
          <Text grow size="meta" leading={1.4} tone="danger">
            {error}
          </Text>
        </Row>
      ) : (
        <Text size="meta" leading={1.4} tone="body">
          {IDENTITY.dobHint[lang]}
        </Text>
      )}
      <DateSheet visible={open} date={date} onPick={onPick} onClose={() => setOpen(false)} />
    </Labeled>
  );
}

type SheetProps = { visible: boolean; date: string; onPick(date: string): void; onClose(): void };

/** Asks for year, month and day, one press each: a calendar would take a person of fifty through six hundred pages. */
function DateSheet({ visible, date, onPick, onClose }: SheetProps) {
  const { lang } = useLanguage();
  // Holds no more than two parts: empty asks for the year, [1974] for the month, [1974, 5] for the
  // day.
  const [chosen, setChosen] = useState<number[]>([]);
  const isLarge = useAccessibility().font.title > 22;
  // The third part is never stored, so the fallback is there for the type rather than for a real
  // case.
  const question = QUESTIONS[chosen.length] ?? 'day';
  // Month names are wider than numbers and get fewer columns: 3, or 2 with large text. Years and
  // days get 5, or 3 with large text.
  const perRow = question === 'month' ? (isLarge ? 2 : 3) : isLarge ? 3 : 5;
  // The part of the current date that answers the present question, marked among the choices as a
  // reminder. It is compared by its own value, so a 12th stays marked as the day even after
  // another year was picked.
  const before = dateParts(date)[chosen.length];

  // With [1974, 5] chosen, pressing 12 makes three parts, so `dateText([1974, 5, 12])` goes to
  // `onPick` and the sheet closes. With fewer parts it only moves on to the next question.
  function choose(part: number) {
    const parts = [...chosen, part];
    if (parts.length < QUESTIONS.length) return setChosen(parts);
    onPick(dateText(parts));
    close();
  }
  // Clears the parts on every way out, so the next opening begins with the year again.
  function close() {
    setChosen([]);
    onClose();
  }

  // Parts already chosen stand on top as a way back. Pressing one keeps only what came before it:
  // from [1974, 5], the month at place 1 leaves [1974] and asks for the month again, and the year
  // at place 0 leaves nothing.
  return (
    <SafeBottomSheet visible={visible} onClose={close} title={IDENTITY[question][lang]} noScroll>
      {/* A new one for each question, so that each begins at its top. */}
      <Scroll key={question} style={styles.scroll}>
        {chosen.length > 0 && (
          <Row wrap style={styles.choices}>
            {chosen.map((part, place) => (
              <Choice
                key={QUESTIONS[place]}
                perRow={2}
                label={nameOf(part, place, lang)}
                chosen
                onPress={() => setChosen(chosen.slice(0, place))}
              />
            ))}
          </Row>
        )}
        <Row wrap style={styles.choices}>
          {birthDateChoices(chosen).map((part) => (
            <Choice
              key={part}
              perRow={perRow}
              label={nameOf(part, chosen.length, lang)}
              chosen={part === before}
              onPress={() => choose(part)}
            />
          ))}
        </Row>
      </Scroll>
    </SafeBottomSheet>
  );
}

/**
 * Only place 1 is a month and gets a name; years and days are shown as plain numbers.
 */
const nameOf = (part: number, place: number, lang: Lang) => (place === 1 ? monthName(part, lang) : String(part));

type ChoiceProps = { label: string; chosen: boolean; perRow: number; onPress(): void };

/**
 * The width is cut down to one decimal, never rounded up: three in a row get 33.3% each, 99.9%
 * together. At 33.4% they would exceed the row and the third would wrap.
 */
function Choice({ label, chosen, perRow, onPress }: ChoiceProps) {
  const { font, tap } = useAccessibility();
  return (
    <Stack pad={4} style={{ width: `${Math.floor(1000 / perRow) / 10}%` }}>
      <Tap
        center
        least={Math.max(48, tap)}
        radius={RADIUS.sm}
        background={chosen ? COLOR.brandTint : COLOR.surface}
        border={chosen ? COLOR.brand : COLOR.lineStrong}
        selected={chosen}
        style={styles.choice}
        onPress={onPress}
      >
        <Text fixed size={Math.min(font.title, 28)} weight={700}>
          {label}
        </Text>
      </Tap>
    </Stack>
  );
}

/**
 * The negative margin of `choices` cancels the padding of 4 around each choice, so the outer ones
 * line up with the edge of the sheet.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  choices: { marginHorizontal: -4, marginBottom: 10 },
  choice: { minWidth: 0 },
});
