import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useLanguage } from '@/design/language/language';
import { ActionButton } from '@/design/listings/listingKit';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { at, atf, type TextKey } from '@/design/texts/common';
import { useScaledStyles } from '@/design/theme/textScale';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import {
  acknowledgeRewardProgram,
  getRewardProgramStatus,
  type RewardProgramStatus,
  rewardTerms,
} from '@/lib/api/rewardProgram';
import { appVersion } from '@/platform/appInfo';

export type RewardGate = ReturnType<typeof useRewardGate>;

/**
 * Points are earned only by people who know how rewards work. `ensure` answers whether this one does; who doesn't reads
 * it first, in a `RewardProgramGate` on the same screen. `source` names what they were about to do.
 */
export function useRewardGate(source: string | null = null) {
  const [status, setStatus] = useState<RewardProgramStatus | null>(null);
  const [visible, setVisible] = useState(false);
  const [checking, setChecking] = useState(false);
  const waiting = useRef<(agreed: boolean) => void>(undefined);

  async function ensure(): Promise<boolean> {
    setChecking(true);
    const found = await getRewardProgramStatus().finally(() => setChecking(false));
    if (found.acknowledged || !found.ok) return true;
    setStatus(found);
    setVisible(true);
    return new Promise((answer) => {
      waiting.current?.(false);
      waiting.current = answer;
    });
  }

  function settle(agreed: boolean) {
    setVisible(false);
    waiting.current?.(agreed);
    waiting.current = undefined;
  }

  return { visible, status, checking, ensure, settle, source };
}

const CLEAR: TextKey[] = [
  'x_reward_program_gat_a_reward_is_nuvato_s',
  'x_reward_program_gat_rewards_depend_on_the_pool',
  'x_reward_program_gat_the_rate_you_see_when',
  'x_withdraw_request_anything_you_receive_is_your',
  'x_reward_program_gat_points_earned_through_fake_duplicate',
];

type Props = { gate: RewardGate; onDecline?: () => void };

export function RewardProgramGate({ gate, onDecline }: Props) {
  const { lang } = useLanguage();
  const text = useScaledStyles(texts);
  const [sending, setSending] = useState(false);
  const { visible, status, source, settle } = gate;
  if (!status) return null;
  const terms = rewardTerms(status);

  async function accept() {
    setSending(true);
    const device = { platform: Platform.OS, os: String(Platform.Version ?? '') };
    const { ok } = await acknowledgeRewardProgram({
      version: status?.current_version,
      source,
      appVersion: appVersion || null,
      deviceMeta: device,
    }).catch(() => ({ ok: false }));
    setSending(false);
    settle(ok);
  }

  function decline() {
    if (sending) return;
    settle(false);
    onDecline?.();
  }

  return (
    <SafeBottomSheet
      visible={visible}
      onClose={decline}
      label={at('x_reward_program_gat_how_earning_works_in_your', lang)}
      closeOnBackdrop={false}
      showCloseButton={false}
      noScroll
    >
      <View style={styles.head}>
        <View style={styles.disc}>
          <Ionicons name="people" size={22} color={COLOR.successDark} />
        </View>
        <View style={styles.words}>
          <Text accessibilityRole="header" style={text.title}>
            {at('x_reward_program_gat_how_earning_works_in_your', lang)}
          </Text>
          <Text style={text.note}>{at('x_reward_program_gat_one_read_once_then_you', lang)}</Text>
        </View>
      </View>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Text style={text.body}>{at('x_reward_program_gat_every_month_nuvato_sets_aside', lang)}</Text>
        <Step
          n={1}
          title={at('x_reward_program_gat_you_earn_contribution_points', lang)}
          body={at('x_reward_program_gat_posting_a_place_or_event', lang)}
        />
        <Step
          n={2}
          title={at('x_reward_program_gat_the_city_pool_is_shared', lang)}
          body={at('x2_reward_program_gat_at_month_end_your_city', lang)}
        />
        <Step
          n={3}
          tone="green"
          title={at('x_reward_program_gat_your_reward_is_calculated_at', lang)}
          body={atf('x2_reward_program_gat_rewards_are_calculated_at_the', lang, terms)}
        />
        <Step
          n={4}
          title={at('x_reward_program_gat_you_take_it_out_when', lang)}
          body={atf('x2_reward_program_gat_minimum_per_request_paid_to', lang, terms)}
        />
        <View style={styles.box}>
          <Text style={text.stepTitle}>{at('x_reward_program_gat_worth_being_clear_about', lang)}</Text>
          {CLEAR.map((key) => (
            <Text key={key} style={text.body}>
              {at(key, lang)}
            </Text>
          ))}
        </View>
        <Text style={text.note}>{at('x_reward_program_gat_the_full_terms_are_in', lang)}</Text>
      </ScrollView>
      <View style={styles.buttons}>
        <ActionButton
          a={{ key: 'decline', label: at('ls_not_now', lang), disabled: sending, onPress: decline }}
          style={styles.decline}
        />
        <ActionButton
          a={{
            key: 'accept',
            tone: 'primary',
            label: at('x_reward_program_gat_i_understand_let_s_go', lang),
            busy: sending,
            onPress: accept,
          }}
          style={styles.accept}
        />
      </View>
    </SafeBottomSheet>
  );
}
export default RewardProgramGate;

type StepProps = { n: number; title: string; body: string; tone?: 'green' };

function Step({ n, title, body, tone }: StepProps) {
  const text = useScaledStyles(texts);
  return (
    <View style={[styles.step, tone && styles.greenStep]}>
      <View style={[styles.number, tone && { backgroundColor: COLOR.successDark }]}>
        <Text style={text.number}>{n}</Text>
      </View>
      <View style={styles.words}>
        <Text style={text.stepTitle}>{title}</Text>
        <Text style={text.body}>{body}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, paddingVertical: SPACE.md },
  disc: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.successTint,
    borderRadius: 22,
  },
  words: { flex: 1, gap: 2 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: SPACE.lg, paddingBottom: SPACE.lg },
  step: { flexDirection: 'row', gap: SPACE.md },
  greenStep: { padding: SPACE.md, backgroundColor: COLOR.successTint, borderRadius: RADIUS.sm },
  number: {
    minWidth: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.brandDeep,
    borderRadius: 14,
  },
  box: { gap: SPACE.sm, padding: SPACE.lg, backgroundColor: COLOR.bg, borderRadius: RADIUS.md },
  buttons: { flexDirection: 'row', gap: SPACE.md, paddingTop: SPACE.md },
  decline: { flex: 1 },
  accept: { flex: 1.8 },
});
const texts = StyleSheet.create({
  title: { fontSize: 18, fontWeight: '900', color: COLOR.ink },
  stepTitle: { fontSize: 14, fontWeight: '800', color: COLOR.ink },
  body: { fontSize: 13, lineHeight: 20, color: COLOR.body },
  note: { fontSize: 12, lineHeight: 18, color: COLOR.muted },
  number: { fontSize: 13, fontWeight: '900', color: COLOR.onDark },
});
