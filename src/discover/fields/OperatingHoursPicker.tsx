/*
 * Edits a place's opening hours in a sheet, on a draft that reaches the parent when it is saved.
 * The outer component counts the changes of visibility and uses the count as a key, so the editor
 * is mounted afresh and takes its draft from the stored value. The editor holds the week, the
 * round-the-clock flag and the slot whose time is being set. Its rows report taps, and while a
 * slot is set the time sheet covers the week. Closing without saving drops the draft.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { tDay, tDayShort } from '@/constants/discover/discoverI18n';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/discover';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import type { DayHours, OperatingHours } from '@/lib/api/discover/placeRecords';
import { formatTime12h } from '@/lib/discover/openingHours';
import { ConfirmRow } from './ConfirmRow';
import { DAYS, type Day, likeMonday, weekOf } from './openingWeek';
import { TimeSheet } from './TimeSheet';

/**
 * The one time that is being edited. The end doubles as a key of the day's hours, so the same word
 * reads the old time and writes the new one.
 */
type Slot = { day: Day; end: 'open' | 'close' };

type Props = {
  visible?: boolean;
  onClose?: () => void;
  value?: OperatingHours;
  onConfirm?: (hours: OperatingHours) => void;
  /** Counts where the value itself doesn't say. */
  is24_7?: boolean;
};

const nothing = () => {};

/** A place's week. What is changed counts once it is saved. */
export function OperatingHoursPicker({ visible = false, onClose = nothing, ...editor }: Props) {
  const [opened, setOpened] = useState({ visible: false, times: 0 });
  // State is set while rendering, so React starts this component over before it renders the
  // editor, and no old draft flashes up. The comparison keeps this from going round for ever. The
  // count rises on closing too: the first opening makes it 1, closing 2, the next opening 3.
  if (visible !== opened.visible) {
    setOpened({ visible, times: opened.times + 1 });
    if (visible) Keyboard.dismiss();
  }
  // Each opening begins with what is stored.
  return <Editor key={opened.times} {...editor} visible={visible} onClose={onClose} />;
}
export default OperatingHoursPicker;

type EditorProps = Props & { visible: boolean; onClose: () => void };

function Editor({ visible, onClose, value = {}, onConfirm = nothing, is24_7 = false }: EditorProps) {
  const t = useText();
  // The value's own flag wins even when it is false, as ?? passes on to the property for null and
  // undefined alone. Both are read on mounting; a later change of the properties doesn't touch the
  // draft.
  const [always, setAlways] = useState(Boolean(value.is24_7 ?? is24_7));
  // After weekOf no day is missing, so the code below can read week[day] without checking.
  const [week, setWeek] = useState(() => weekOf(value));
  // Null while the week itself is shown.
  const [slot, setSlot] = useState<Slot | null>(null);
  const closeTime = () => setSlot(null);
  const openDays = DAYS.filter(([day]) => !week[day].closed).length;
  // Merges into the day, so what isn't named stays: 09:00 to 18:00 with a new close of 20:00
  // becomes 09:00 to 20:00. A day marked as closed keeps its times as well, and they are back when
  // it is opened again.
  const change = (day: Day, hours: DayHours) => setWeek({ ...week, [day]: { ...week[day], ...hours } });

  // The round-the-clock flag comes first, as the days have no say while it is on, even if all of
  // them are closed.
  const summary = always
    ? t('oh_open24_daily')
    : openDays === 0
      ? t('oh_closed_all')
      : t(byCount('oh_days_open_many', openDays), { count: openDays });

  function save() {
    // The days go along even when the place is open round the clock, so times that were set before
    // aren't lost with the switch. The flag is written out either way, as true or false.
    onConfirm({ ...week, is24_7: always });
    onClose();
  }

  // While a time is being set, closing the sheet leads back to the week, and the next close leaves
  // the editor. Without that distinction, one step back from the time would throw away the whole
  // draft.
  return (
    <Sheet
      visible={visible}
      onClose={slot ? closeTime : onClose}
      cover={
        slot && (
          <TimeSheet
            title={t(slot.end === 'close' ? 'oh_close_time' : 'oh_open_time')}
            value={week[slot.day][slot.end]}
            onSelect={(chosen) => {
              change(slot.day, { [slot.end]: chosen });
              closeTime();
            }}
            onClose={closeTime}
          />
        )
      }
      title={t('oh_title')}
      subtitle={summary}
      footer={<ConfirmRow label={t('oh_save')} onConfirm={save} onCancel={onClose} />}
    >
      <ListRow
        padX="md"
        padY="md"
        radius={RADIUS.sm}
        border={always ? COLOR.success : COLOR.lineStrong}
        left={
          <Icon name={always ? 'checkmark-circle' : 'ellipse-outline'} size={24} tone={always ? 'success' : 'muted'} />
        }
        title={t('oh_open24')}
        subtitle={t('oh_open24_sub')}
        right={null}
        role="switch"
        selected={always}
        onPress={() => setAlways(!always)}
      />
      {!always && (
        <>
          <Button
            look="outlined"
            color={COLOR.ink}
            icon="copy-outline"
            label={t('oh_copy_monday')}
            onPress={() => setWeek(likeMonday(week))}
            style={{ marginVertical: SPACE.md }}
          />
          {DAYS.map(([day, code]) => (
            <DayRow
              key={day}
              code={code}
              hours={week[day]}
              onEdit={(end) => setSlot({ day, end })}
              onToggle={() => change(day, { closed: !week[day].closed })}
            />
          ))}
        </>
      )}
    </Sheet>
  );
}

type DayProps = { code: string; hours: DayHours; onEdit: (end: Slot['end']) => void; onToggle: () => void };

/**
 * One day of the week, without state of its own. A closed day shows a word in place of its two
 * times, though these are still in the hours it was given.
 */
function DayRow({ code, hours, onEdit, onToggle }: DayProps) {
  const t = useText();
  const { lang } = useLanguage();
  const day = tDay(code, lang);
  const { closed } = hours;
  // A time alone would sound alike on several rows, so the spoken label adds the day and says
  // whether it is the opening or the closing time.
  const timeOf = (end: Slot['end']) => {
    const time = formatTime12h(hours[end]);
    const a11y = t(end === 'open' ? 'oh_a11y_open_time' : 'oh_a11y_close_time', { day, time });
    return (
      <Button
        look="text"
        background={COLOR.fill}
        color={COLOR.ink}
        label={time}
        a11y={a11y}
        onPress={() => onEdit(end)}
      />
    );
  };
  // The lock shows how the day is now, while its spoken label names what a tap will make of it: a
  // closed day has the closed lock and the word for open.
  return (
    <Row
      gap="sm"
      padY="xs"
      background={closed ? COLOR.dangerTint : undefined}
      style={{ paddingLeft: SPACE.sm, borderTopWidth: 1, borderTopColor: COLOR.line }}
    >
      <Text weight={800}>{tDayShort(code, lang)}</Text>
      <Row grow wrap gap="xs" justify="flex-end">
        {closed ? (
          <Text weight={700} tone="dangerDark">
            {t('oh_closed')}
          </Text>
        ) : (
          <>
            {timeOf('open')}
            <Text weight={800}>–</Text>
            {timeOf('close')}
          </>
        )}
      </Row>
      <Tap
        center
        label={t('oh_a11y_mark', { day, state: t(closed ? 'oh_word_open' : 'oh_word_closed') })}
        onPress={onToggle}
      >
        <Icon name={closed ? 'lock-closed' : 'lock-open-outline'} tone={closed ? 'danger' : 'muted'} />
      </Tap>
    </Row>
  );
}
