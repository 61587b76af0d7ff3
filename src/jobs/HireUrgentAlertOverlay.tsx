/*
 * Covers the screen with an employer's urgent request and rings while the app is in front and the
 * alert is still ringing. Accepting, pausing and rejecting all go through onRespond, which starts
 * the answer and hands its promise to the parent at once, so the overlay needn't wait for the
 * network. Pausing takes a second step in which a time is chosen. Closing with the last button
 * sends no answer.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/design/basics/Button';
import { IconTile } from '@/design/basics/IconTile';
import { Scroll } from '@/design/basics/Scroll';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/jobs';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { URGENT_CALL_COLOR } from '@/design/theme/urgentCall';
import { type HireUrgentAlert, hireMarkUrgentSeen, type UrgentAnswer } from '@/lib/api/hireAlerts';
import { useIsInFront } from '@/platform/foreground';
import { Modal } from '@/platform/Modal';
import { signals } from '@/platform/signals';
import { answerUrgentCall } from './answerUrgentCall';
import { buildPauseOptions } from './pauseOptions';

/**
 * The alert comes from the parent, and a change of its status to paused stops the ringing and
 * swaps the texts, while the buttons stay the same.
 */
type Props = {
  alert: HireUrgentAlert;
  /** Takes the overlay away, so that there is one answer, which is then on its way. */
  onAnswered: (arrived: Promise<void>) => void;
  /**
   * Called by the "later" button alone, which leaves the request unanswered.
   */
  onClose: () => void;
};

/** Rings like a call, over everything, until the worker answers the employer. */
export function HireUrgentAlertOverlay({ alert, onAnswered, onClose }: Props) {
  const t = useText();
  const { top, bottom } = useSafeAreaInsets();
  // Swaps the single pause button for the list of times; the other buttons stay usable meanwhile.
  const [choosesTime, setChoosesTime] = useState(false);
  const { navigate } = useNavigation();
  const isPaused = alert.status === 'paused';
  // The answer begins before onAnswered is called, and its promise is passed on instead of
  // awaited. The parent can therefore remove the overlay while the request is still running, and
  // nothing here may rely on being mounted afterwards. `callbackAt` is an ISO time in UTC, and is
  // left out for a pause without a time.
  const onRespond = (action: UrgentAnswer, callbackAt?: string) =>
    onAnswered(
      answerUrgentCall(alert.id, action, callbackAt, () =>
        navigate('HireChat', { conversationId: alert.conversation_id }),
      ),
    );
  // The hook has to stand left of `&&`: on the right it would be skipped whenever the status isn't
  // ringing, and React needs the same hooks at every render.
  const rings = useIsInFront() && alert.status === 'ringing';

  // What signals.ring() returns becomes the effect's cleanup, so the ringing ends when the app
  // leaves the front, the status changes or the overlay goes away. Coming back to the front starts
  // it again.
  useEffect(() => (rings ? signals.ring() : undefined), [rings]);
  // Runs once for each alert, ringing or paused. `void` drops the call's result, since an effect
  // may return nothing but a cleanup function.
  useEffect(() => void hireMarkUrgentSeen(alert.id), [alert.id]);

  // Serves as the heading and as the modal's name for screen readers. Android's back button, which
  // arrives as onRequestClose, counts as a pause without a time and so does send an answer, unlike
  // the "later" button. The line with the attempt is left out for number 0.
  const title = t(isPaused ? 'huaox_paused_request' : 'huaox_urgent_hire_request');
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      accessibilityLabel={title}
      onRequestClose={() => onRespond('pause')}
    >
      <Stack
        grow
        center
        padX="lg"
        background={URGENT_CALL_COLOR.backdrop}
        style={{ paddingTop: top + SPACE.lg, paddingBottom: bottom + SPACE.lg }}
      >
        <Scroll style={styles.card} contentContainerStyle={styles.content}>
          <Stack center gap="md">
            <IconTile name="notifications" size={72} color={COLOR.onDark} background={MODULE.jobs.dark} />
            <Text heading size="h3" weight={800} align="center">
              {title}
            </Text>
            <Text size="h2" weight={800} align="center">
              {alert.employer_name || t('huaox_employer')}
            </Text>
            <Text size="title" tone="body" align="center">
              {t(isPaused ? 'huaox_you_can_still_respond' : 'huaox_an_employer_urgently_wants_to')}
            </Text>
            {alert.attempt_no > 0 && (
              <Text tone="body" align="center">
                {t('huaox_attempt_of_3', { attempt_no: alert.attempt_no })}
              </Text>
            )}
          </Stack>
          <Button
            size="large"
            label={t('huaox_accept')}
            icon="checkmark"
            color={COLOR.successDark}
            onPress={() => onRespond('accept')}
          />
          {choosesTime ? (
            <Stack gap="sm">
              <Text heading size="title" weight={800} align="center">
                {t('huaox_when_will_you_be_available')}
              </Text>
              {buildPauseOptions().map(({ label, at: time }) => (
                <Button
                  key={label}
                  label={t(label)}
                  icon={time ? 'time-outline' : 'pause-circle-outline'}
                  color={COLOR.warn}
                  look="outlined"
                  onPress={() => onRespond('pause', time?.toISOString())}
                />
              ))}
              <Button label={t('huaox_back')} color={COLOR.body} look="text" onPress={() => setChoosesTime(false)} />
            </Stack>
          ) : (
            <Button
              label={t('huaox_pause_call_me_later')}
              icon="pause-circle"
              color={COLOR.warn}
              iconColor={URGENT_CALL_COLOR.pause}
              border={URGENT_CALL_COLOR.pause}
              look="outlined"
              onPress={() => setChoosesTime(true)}
            />
          )}
          <Button label={t('huaox_reject')} icon="close" color={COLOR.danger} onPress={() => onRespond('reject')} />
          <Button label={t('huaox_later')} color={COLOR.body} look="text" onPress={onClose} />
        </Scroll>
      </Stack>
    </Modal>
  );
}

/**
 * The card is as high as its content and shrinks to scroll once that exceeds the padded screen, as
 * it may when the times unfold. It fills the width up to 420, so on a tablet 800 wide it stays at
 * 420 in the middle.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 0,
    flexShrink: 1,
    width: '100%',
    maxWidth: 420,
    borderRadius: RADIUS.cardLg,
    backgroundColor: COLOR.surface,
  },
  content: { gap: SPACE.md, padding: SPACE.xxl },
});
