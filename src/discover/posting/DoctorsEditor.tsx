import Ionicons from '@expo/vector-icons/Ionicons';
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import { useLanguage } from '@/design/language/language';
import { ActionButton } from '@/design/listings/listingKit';
import { Question } from '@/design/overlays/Question';
import { at, atf } from '@/design/texts/discover';
import { COLOR, type FontTable, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { showAlert } from '@/platform/alert';
import { DoctorFields } from '../fields/DoctorFields';
import { NO_DOCTOR } from '../fields/doctorEntry';
import type { PlaceFormState } from './usePlaceForm';

/** Who practises at a place. They are saved together with it. */
export function DoctorsEditor({ form: { doctors, newDoctor }, change }: PlaceFormState) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);

  function add() {
    const name = newDoctor.name.trim();
    if (!name) return showAlert(at('error', lang), at('pd_doctor_name_required', lang));
    change({ doctors: [...doctors, { ...newDoctor, name }], newDoctor: NO_DOCTOR });
    Keyboard.dismiss();
  }

  return (
    <Question label={at('pd_doctors_title', lang)} help={at('pd_doctors_help', lang)}>
      {doctors.map((doctor, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two doctors may have one name
        <View key={place} style={styles.doctor}>
          <View style={styles.words}>
            <Text style={styles.name}>{doctor.name}</Text>
            <Text numberOfLines={1} style={styles.note}>
              {[doctor.specialty, doctor.qualification].filter(Boolean).join(' · ')}
            </Text>
          </View>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={at('pd_remove', lang)}
            onPress={() => change({ doctors: doctors.filter((_, other) => other !== place) })}
            style={styles.remove}
          >
            <Ionicons name="trash-outline" size={20} color={COLOR.dangerDark} />
          </Pressable>
        </View>
      ))}
      <DoctorFields doctor={newDoctor} onChange={(newDoctor) => change({ newDoctor })} />
      <ActionButton a={{ key: 'add', icon: 'add', label: at('pd_doctor_add', lang), onPress: add }} />
      {doctors.length > 0 && (
        <Text style={styles.note}>
          {[
            atf(doctors.length === 1 ? 'pd_doctors_count_one' : 'pd_doctors_count_many', lang, {
              count: doctors.length,
            }),
            at('pd_doctor_saved_after', lang),
          ].join(' · ')}
        </Text>
      )}
    </Question>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    doctor: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: SPACE.md,
      backgroundColor: COLOR.bg,
      borderRadius: RADIUS.sm,
    },
    words: { flex: 1, paddingVertical: SPACE.sm },
    name: { fontSize: font.title, fontWeight: '800', color: COLOR.ink },
    note: { fontSize: font.meta, color: COLOR.muted },
    remove: { width: font.minTap, height: font.minTap, alignItems: 'center', justifyContent: 'center' },
  });
