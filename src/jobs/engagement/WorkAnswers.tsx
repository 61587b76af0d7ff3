import { Button } from '@/design/basics/Button';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';
import type { HireRole } from '@/lib/api/jobs/hireChat';
import { formatDate } from '@/lib/values/dates';
import type { useWork } from './useWork';
import { type AgreedWork, hasRun, type WorkStanding, type WorkStep, workStanding, workSteps } from './workSteps';

const WORDS: Record<WorkStanding, TextKey | null> = {
  open: null,
  quiet: 'hdcx_does_it_go_on',
  waiting: 'hdcx_waiting_for_other_party_to',
  owing: 'hdcx_waiting_for_wage',
  asked: 'hdcx_other_side_confirmed',
  contradicted: 'hdcx_they_disagree',
  contradicting: 'hdcx_you_disagree',
  objecting: 'hdcx_called_off_but_done',
  objectedTo: 'hdcx_done_but_called_off',
  calledOff: 'hdcx_they_called_off',
  lapsed: 'hdcx_clock_called_off',
  unsettled: 'hdcx_settled_after_all',
  assumed: 'hdcx_counted_as_paid',
  over: null,
};

const BUTTONS: Record<WorkStep, { label: TextKey; icon: Glyph; isNo?: boolean }> = {
  done: { label: 'hdcx_work_done_confirm', icon: 'checkmark-done' },
  yes: { label: 'hcx_yes_done', icon: 'checkmark-done' },
  goesOn: { label: 'hdcx_goes_on', icon: 'construct-outline' },
  wasDone: { label: 'hdcx_was_done', icon: 'checkmark-done' },
  no: { label: 'hcx_no', icon: 'close', isNo: true },
  callOff: { label: 'hdcx_call_off', icon: 'close-circle-outline', isNo: true },
  giveIn: { label: 'hdcx_give_in', icon: 'close', isNo: true },
};

function buttonOf(step: WorkStep, work: AgreedWork, side: HireRole): (typeof BUTTONS)[WorkStep] {
  // Whoever waits for an answer needn't press anything.
  if (step === 'goesOn' && work[`${side}_confirmed`]) return { ...BUTTONS.goesOn, isNo: true };
  // By the month a tap ends the job, not a month of it. So on payday no green button invites to it.
  if (work.pay_unit === 'per_month') {
    if (step === 'done') return { label: 'hdcx_has_ended', icon: 'exit-outline', isNo: true };
    // A worker who has left without the last month's money must not say that it has come.
    if (step === 'yes') return { ...BUTTONS.yes, label: side === 'worker' ? 'hcx_yes_ended_paid' : 'hcx_yes_ended' };
  }
  if (step === 'done' && hasRun(work)) return { ...BUTTONS.done, label: 'hdcx_is_over' };
  return BUTTONS[step];
}

type Props = {
  work: AgreedWork;
  engagementId: string;
  side: HireRole;
  actions: ReturnType<typeof useWork>;
  /** Whose work it is, where several stand on one screen. */
  of?: string;
};

/** Where agreed work stands for this side, and what they can say to it. */
export function WorkAnswers({ work, engagementId, side, actions, of }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const standing = workStanding(work, side);
  const isMonthly = work.pay_unit === 'per_month';
  // The employer knows whether the work is done, and the worker whether the money has come.
  const asked = isMonthly ? 'hdcx_has_it_ended' : side === 'worker' ? 'hdcx_have_you_your_money' : WORDS.asked;
  const words = standing === 'asked' ? asked : WORDS[standing];
  const steps = workSteps(work, side);
  return (
    <>
      {words && <Text>{t(words, { day: formatDate(work.may_object_until, lang, 'dayMonth') })}</Text>}
      {steps.length > 0 && (
        <Row wrap gap={8}>
          {steps.map((step) => {
            const { label, icon, isNo } = buttonOf(step, work, side);
            const name = t(label);
            return (
              <Button
                key={step}
                look={isNo ? 'outlined' : 'filled'}
                icon={icon}
                color={isNo ? COLOR.dangerDark : COLOR.successDark}
                label={name}
                a11y={of && `${name}: ${of}`}
                busy={actions.busy}
                onPress={() => actions.take(step, engagementId, work)}
                style={{ flexGrow: 1 }}
              />
            );
          })}
        </Row>
      )}
    </>
  );
}
