import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModuleButton } from '@/design/basics/ModuleButton';
import { useLanguage } from '@/design/language/language';
import { at, atf } from '@/design/texts/jobs';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { type HireUrgentAlert, hireMarkUrgentSeen, type UrgentAnswer } from '@/lib/api/hireAlerts';
import { useIsInFront } from '@/platform/foreground';
import { Modal } from '@/platform/Modal';
import { signals } from '@/platform/signals';
import { buildPauseOptions } from './pauseOptions';

const AMBER = '#F59E0B';

type Props = {
  alert: HireUrgentAlert;
  /** Takes the overlay away, so that there is one answer. */
  onRespond: (action: UrgentAnswer, callbackAt?: string) => void;
  onClose: () => void;
};

/** Rings like a call, over everything, until the worker answers the employer. */
export function HireUrgentAlertOverlay({ alert, onRespond, onClose }: Props) {
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  const { top, bottom } = useSafeAreaInsets();
  const [choosesTime, setChoosesTime] = useState(false);
  const isPaused = alert.status === 'paused';
  const rings = useIsInFront() && alert.status === 'ringing';

  useEffect(() => (rings ? signals.ring() : undefined), [rings]);
  useEffect(() => void hireMarkUrgentSeen(alert.id), [alert.id]);

  const title = at(isPaused ? 'huaox_paused_request' : 'huaox_urgent_hire_request', lang);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      accessibilityLabel={title}
      onRequestClose={() => onRespond('pause')}
    >
      <View style={[styles.backdrop, { paddingTop: top + SPACE.lg, paddingBottom: bottom + SPACE.lg }]}>
        <ScrollView style={styles.card} contentContainerStyle={styles.content}>
          <View style={styles.bell}>
            <Ionicons name="notifications" size={36} color={COLOR.onDark} />
          </View>
          <Text accessibilityRole="header" style={[styles.title, { fontSize: font.h3 }]}>
            {title}
          </Text>
          <Text style={[styles.title, { fontSize: font.h2 }]}>{alert.employer_name || at('huaox_employer', lang)}</Text>
          <Text style={[styles.line, { fontSize: font.title }]}>
            {at(isPaused ? 'huaox_you_can_still_respond' : 'huaox_an_employer_urgently_wants_to', lang)}
          </Text>
          {alert.attempt_no > 0 && (
            <Text style={[styles.line, { fontSize: font.body }]}>
              {atf('huaox_attempt_of_3', lang, { attempt_no: alert.attempt_no })}
            </Text>
          )}
          <ModuleButton
            label={at('huaox_accept', lang)}
            icon="checkmark"
            color={COLOR.successDark}
            onPress={() => onRespond('accept')}
          />
          {choosesTime ? (
            <View style={styles.times}>
              <Text accessibilityRole="header" style={[styles.title, { fontSize: font.title }]}>
                {at('huaox_when_will_you_be_available', lang)}
              </Text>
              {buildPauseOptions().map(({ label, at: time }) => (
                <ModuleButton
                  key={label}
                  label={at(label, lang)}
                  icon={time ? 'time-outline' : 'pause-circle-outline'}
                  color={COLOR.warn}
                  look="outlined"
                  onPress={() => onRespond('pause', time?.toISOString())}
                />
              ))}
              <ModuleButton
                label={at('huaox_back', lang)}
                color={COLOR.body}
                look="text"
                onPress={() => setChoosesTime(false)}
              />
            </View>
          ) : (
            <ModuleButton
              label={at('huaox_pause_call_me_later', lang)}
              icon="pause-circle"
              color={AMBER}
              look="outlined"
              onPress={() => setChoosesTime(true)}
            />
          )}
          <ModuleButton
            label={at('huaox_reject', lang)}
            icon="close"
            color={COLOR.danger}
            onPress={() => onRespond('reject')}
          />
          <ModuleButton label={at('huaox_later', lang)} color={COLOR.body} look="text" onPress={onClose} />
        </ScrollView>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: SPACE.lg,
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  card: {
    flexGrow: 0,
    flexShrink: 1,
    width: '100%',
    maxWidth: 420,
    borderRadius: RADIUS.cardLg,
    backgroundColor: COLOR.surface,
  },
  content: { gap: SPACE.md, padding: SPACE.xxl },
  bell: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 72,
    height: 72,
    borderRadius: 36,
    backgroundColor: MODULE.jobs.dark,
  },
  title: { fontWeight: '800', textAlign: 'center', color: COLOR.ink },
  line: { textAlign: 'center', color: COLOR.body },
  times: { gap: SPACE.sm },
});
