/*
 * Lets an action wait until the person has acknowledged the reward terms. `useRewardGate` holds
 * the state and `RewardProgramGate` draws it as a bottom sheet, with the hook's return value as
 * their link. `ensure` reads the status and either answers at once or opens the sheet and returns
 * a promise; the sheet's buttons end in `settle`, which closes it and resolves that promise. The
 * sheet must be mounted with the same `gate`, or nothing would answer the waiting caller.
 */
import { useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet } from 'react-native';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { showFailure } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { ActionButton } from '@/design/listings/listingKit';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { type TextKey, useText } from '@/design/texts/common';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import {
  acknowledgeRewardProgram,
  getRewardProgramStatus,
  type RewardProgramStatus,
  rewardTerms,
} from '@/lib/api/rewardProgram';
import { formatNumber } from '@/lib/values/numbers';
import { appVersion } from '@/platform/appInfo';

export type RewardGate = ReturnType<typeof useRewardGate>;

/**
 * Points are earned only by people who know how rewards work. `ensure` returns whether this person does; others read
 * about it first, in a `RewardProgramGate` on the same screen. `source` names what they were about to do.
 */
export function useRewardGate(source: string | null = null) {
  const [status, setStatus] = useState<RewardProgramStatus | null>(null);
  const [visible, setVisible] = useState(false);
  const [checking, setChecking] = useState(false);
  // The resolver of the promise that `ensure` handed out, kept while the sheet waits for a choice.
  // It is a ref because changing it needs no new render.
  const waiting = useRef<(agreed: boolean) => void>(undefined);

  async function ensure(): Promise<boolean> {
    setChecking(true);
    // `finally` ends `checking` even if the read rejects; the rejection then goes on to whoever
    // called `ensure`.
    const found = await getRewardProgramStatus().finally(() => setChecking(false));
    // A status that could not be read lets the person go on, just as an acknowledged one does, and
    // the sheet stays closed.
    if (!found.ok || found.acknowledged) return true;
    setStatus(found);
    setVisible(true);
    return new Promise((answer) => {
      // With a single slot for a resolver, an earlier caller still waiting is answered `false`
      // before its place is taken. Otherwise its promise would stay pending for good.
      waiting.current?.(false);
      waiting.current = answer;
    });
  }

  // Answers the waiting caller and empties the slot, so a second call finds nobody to answer.
  // Calling it with no one waiting merely hides the sheet.
  function settle(agreed: boolean) {
    setVisible(false);
    waiting.current?.(agreed);
    waiting.current = undefined;
  }

  return { visible, status, checking, ensure, settle, source };
}

/**
 * The texts appear in this order, and each key doubles as the React key, so none may occur twice.
 */
const CLEAR: TextKey[] = [
  'x_reward_program_gat_a_reward_is_nuvato_s',
  'x_reward_program_gat_rewards_depend_on_the_pool',
  'x_reward_program_gat_the_rate_you_see_when',
  'x_withdraw_request_anything_you_receive_is_your',
  'x_reward_program_gat_points_earned_through_fake_duplicate',
];

type Props = { gate: RewardGate; onDecline?: () => void };

export function RewardProgramGate({ gate, onDecline }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [sending, setSending] = useState(false);
  const { visible, status, source, settle } = gate;
  // `status` is set once `ensure` has found somebody who still has to acknowledge. It is kept
  // after closing, so from then on `visible` alone hides the sheet.
  if (!status) return null;
  const terms = rewardTerms(status);

  // Sends the acknowledgement with the version that was read, then answers the waiting `ensure`
  // with the outcome. A refused one closes the sheet too, resolves to `false` and shows the error.
  async function accept() {
    setSending(true);
    // `Platform.Version` is a number on Android and a string on iOS; `String` makes it one type.
    const device = { platform: Platform.OS, os: String(Platform.Version ?? '') };
    const answer = await acknowledgeRewardProgram({
      version: status?.current_version,
      source,
      appVersion: appVersion || null,
      deviceMeta: device,
    });
    setSending(false);
    // The sheet is told to close before the failure is shown, so that the message doesn't compete
    // with it.
    settle(answer.ok);
    if (!answer.ok) showFailure(t('err_title_generic'), answer.error, lang);
  }

  function decline() {
    // The sheet's own `onClose` ends here as well, where no disabled button holds it back.
    // Ignoring it while sending keeps the caller from getting `false` for an acknowledgement that
    // may yet succeed.
    if (sending) return;
    // The waiting caller is answered before `onDecline` runs, which may leave the screen.
    settle(false);
    onDecline?.();
  }

  return (
    <SafeBottomSheet
      visible={visible}
      onClose={decline}
      label={t('x_reward_program_gat_how_earning_works_in_your')}
      closeOnBackdrop={false}
      showCloseButton={false}
      noScroll
    >
      <Row gap="md" padY="md">
        <IconTile name="people" size={44} color={COLOR.successDark} background={COLOR.successTint} />
        <Stack grow gap={2}>
          <Text heading size={18} weight={900}>
            {t('x_reward_program_gat_how_earning_works_in_your')}
          </Text>
          <Text {...NOTE}>{t('x_reward_program_gat_one_read_once_then_you')}</Text>
        </Stack>
      </Row>
      <ScrollView tabIndex={0} style={styles.scroll} contentContainerStyle={styles.content}>
        <Text {...BODY}>{t('x_reward_program_gat_every_month_nuvato_sets_aside')}</Text>
        <Step
          n={1}
          title={t('x_reward_program_gat_you_earn_contribution_points')}
          body={t('x_reward_program_gat_posting_a_place_or_event')}
        />
        <Step
          n={2}
          title={t('x_reward_program_gat_the_city_pool_is_shared')}
          body={t('x2_reward_program_gat_at_month_end_your_city')}
        />
        <Step
          n={3}
          tone="green"
          title={t('x_reward_program_gat_your_reward_is_calculated_at')}
          body={t('x2_reward_program_gat_rewards_are_calculated_at_the', terms)}
        />
        <Step
          n={4}
          title={t('x_reward_program_gat_you_take_it_out_when')}
          body={t('x2_reward_program_gat_minimum_per_request_paid_to', {
            ...terms,
            minInr: formatNumber(terms.minInr),
          })}
        />
        <Stack gap="sm" pad="lg" radius={RADIUS.md} background={COLOR.bg}>
          <Text {...TITLE}>{t('x_reward_program_gat_worth_being_clear_about')}</Text>
          {CLEAR.map((key) => (
            <Text key={key} {...BODY}>
              {t(key)}
            </Text>
          ))}
        </Stack>
        <Text {...NOTE}>{t('x_reward_program_gat_the_full_terms_are_in')}</Text>
      </ScrollView>
      <Row align="stretch" gap="md" style={styles.buttons}>
        <ActionButton
          a={{ key: 'decline', label: t('ls_not_now'), disabled: sending, onPress: decline }}
          style={styles.decline}
        />
        <ActionButton
          a={{
            key: 'accept',
            tone: 'primary',
            label: t('x_reward_program_gat_i_understand_let_s_go'),
            busy: sending,
            onPress: accept,
          }}
          style={styles.accept}
        />
      </Row>
    </SafeBottomSheet>
  );
}
export default RewardProgramGate;

type StepProps = { n: number; title: string; body: string; tone?: 'green' };

/**
 * One numbered step. A `tone` adds padding and a green background to the row; without it the
 * spread of `undefined` adds no props.
 */
function Step({ n, title, body, tone }: StepProps) {
  return (
    <Row align="flex-start" gap="md" {...(tone && { pad: 'md', radius: RADIUS.sm, background: COLOR.successTint })}>
      <Stack center radius={14} background={tone ? COLOR.successDark : COLOR.brandDeep} style={styles.number}>
        <Text size={13} weight={900} tone="onDark">
          {n}
        </Text>
      </Stack>
      <Stack grow gap={2}>
        <Text {...TITLE}>{title}</Text>
        <Text {...BODY}>{body}</Text>
      </Stack>
    </Row>
  );
}

/**
 * These stand below the components that use them, which works because they are read while
 * rendering, after the whole module has run.
 */
const TITLE = { size: 14, weight: 800 } as const;
const BODY = { size: 13, lineHeight: 20, tone: 'body' } as const;
const NOTE = { size: 12, lineHeight: 18, tone: 'muted' } as const;

/**
 * The scrolling text gives way when the sheet is short, so the buttons stay in view. They share
 * their width 1 to 1.8: of 280 points, declining gets 100 and accepting 180.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: SPACE.lg, paddingBottom: SPACE.lg },
  number: { minWidth: 28, minHeight: 28 },
  buttons: { paddingTop: SPACE.md },
  decline: { flex: 1 },
  accept: { flex: 1.8 },
});
