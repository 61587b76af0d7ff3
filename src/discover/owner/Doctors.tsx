import Ionicons from '@expo/vector-icons/Ionicons';
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DAY_SHORT, tDayShort } from '@/constants/discover/discoverI18n';
import { Chip } from '@/design/basics/Chip';
import { Section } from '@/design/detail/detailKit';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { ActionButton } from '@/design/listings/listingKit';
import { ask } from '@/design/overlays/ask';
import { Question } from '@/design/overlays/Question';
import { at, atf } from '@/design/texts/discover';
import { COLOR, type FontTable, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { addDoctor, fetchDoctorsForPlace, normalizeDoctors, type PlaceDoctor, removeDoctor } from '@/lib/api/discover';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { DoctorFields } from '../fields/DoctorFields';
import { doctorData, NO_DOCTOR } from '../fields/doctorEntry';
import { useOwnerAction } from './useOwnerAction';

/** Who practises at a place, to add to and to take from. */
export function Doctors({ placeId }: { placeId: string }) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const read = useCallback(async () => normalizeDoctors(await fetchDoctorsForPlace({ placeId })), [placeId]);
  const { item: doctors, reload } = useItem(read);
  const { busy, run } = useOwnerAction(reload);
  const [isAdding, setAdding] = useState(false);

  async function remove({ id: doctorId }: PlaceDoctor) {
    const isSure = await ask({
      title: at('od_remove_doctor', lang),
      message: at('od_remove_doctor_confirm', lang),
      yes: at('od_remove_btn', lang),
      isDestructive: true,
    });
    const send = () => removeDoctor({ placeId, doctorId });
    if (isSure) await run({ name: 'Remove doctor', send, done: 'od_doctor_removed', failed: 'od_error_doctor_remove' });
  }

  return (
    <Section
      title={at('od_doctors', lang)}
      right={
        !isAdding && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={a11yLabel('a11y_add')}
            onPress={() => setAdding(true)}
            style={styles.round}
          >
            <Ionicons name="add" size={22} color={COLOR.ink} />
          </Pressable>
        )
      }
    >
      {isAdding && <NewDoctor placeId={placeId} reload={reload} onClose={() => setAdding(false)} />}
      {doctors?.map((doctor) => (
        <View key={doctor.id} style={styles.doctor}>
          <View style={styles.words}>
            <Text style={styles.name}>{doctor.name}</Text>
            <Text style={styles.note}>{factsOf(doctor, lang)}</Text>
          </View>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${a11yLabel('a11y_remove')}: ${doctor.name}`}
            disabled={busy}
            onPress={() => remove(doctor)}
            style={styles.round}
          >
            <Ionicons name="close" size={20} color={COLOR.dangerDark} />
          </Pressable>
        </View>
      ))}
      {doctors?.length === 0 && !isAdding && <Text style={styles.note}>{at('od_no_doctors', lang)}</Text>}
    </Section>
  );
}

function factsOf({ specialty, experienceYears, consultationFee }: PlaceDoctor, lang: string): string {
  const facts = [
    specialty,
    experienceYears && atf('od_years', lang, { count: experienceYears }),
    consultationFee && `₹${consultationFee.toLocaleString('en-IN')}${at('od_per_consultation', lang)}`,
  ];
  return facts.filter(Boolean).join(' • ');
}

type NewDoctorProps = { placeId: string; reload: () => Promise<unknown>; onClose: () => void };

function NewDoctor({ placeId, reload, onClose }: NewDoctorProps) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const { busy, run } = useOwnerAction(reload);
  const [doctor, setDoctor] = useState(NO_DOCTOR);
  const [days, setDays] = useState<string[]>([]);

  async function add() {
    if (!doctor.name.trim()) return showAlert(at('error', lang), at('od_error_fill_fields', lang));
    const send = () => addDoctor({ placeId, doctorData: { ...doctorData(doctor), availableDays: days } });
    if (await run({ name: 'Add doctor', send, done: 'od_doctor_added', failed: 'od_error_doctor' })) onClose();
  }

  return (
    <View style={styles.form}>
      <DoctorFields doctor={doctor} onChange={setDoctor} />
      <Question label={at('od_available_days', lang)}>
        <View style={styles.days}>
          {Object.entries(DAY_SHORT.en ?? {}).map(([code, day]) => {
            const chosen = days.includes(day);
            return (
              <Chip
                key={code}
                moduleKey="discover"
                role="switch"
                label={tDayShort(code, lang)}
                active={chosen}
                onPress={() => setDays(chosen ? days.filter((other) => other !== day) : [...days, day])}
              />
            );
          })}
        </View>
      </Question>
      <View style={styles.buttons}>
        <ActionButton
          a={{ key: 'cancel', label: at('cancel', lang), disabled: busy, onPress: onClose }}
          style={styles.button}
        />
        <ActionButton
          a={{ key: 'add', tone: 'primary', label: at('od_add_doctor', lang), busy, onPress: add }}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    round: { width: font.minTap, height: font.minTap, alignItems: 'center', justifyContent: 'center' },
    form: { gap: SPACE.lg, padding: SPACE.lg, backgroundColor: COLOR.bg, borderRadius: RADIUS.md },
    days: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
    buttons: { flexDirection: 'row', gap: SPACE.md },
    button: { flex: 1 },
    doctor: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: SPACE.lg,
      backgroundColor: COLOR.bg,
      borderRadius: RADIUS.sm,
    },
    words: { flex: 1, gap: 2, paddingVertical: SPACE.sm },
    name: { fontSize: font.title, fontWeight: '800', color: COLOR.ink },
    note: { fontSize: font.meta, color: COLOR.muted },
  });
