import Ionicons from '@expo/vector-icons/Ionicons';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { CloseButton } from '@/design/basics/CloseButton';
import { useLanguage } from '@/design/language/language';
import { ActionButton } from '@/design/listings/listingKit';
import { SafeModal } from '@/design/overlays/SafeModal';
import { type TextKey, tl } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import { useScaledStyles } from '@/design/theme/textScale';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import { rpc } from '@/lib/rpc';
import { DISCLAIMER_COPY, type DisclaimerEntry, type RiskyStep } from './disclaimers';

export type DisclaimerRequest = RiskyStep & {
  role?: 'owner' | 'renter' | 'seller' | 'buyer';
  onAccepted?: () => unknown;
  onCancelled?: () => unknown;
};
type Gate = { require(request: DisclaimerRequest): void };
type Asked = { request: DisclaimerRequest; notice: DisclaimerEntry };

const TICKS: TextKey[] = ['dgx_i_have_read_and_understood', 'dgx_i_take_full_responsibility_for'];
// On a weak network it's better to ask once too often than to let a press go unanswered.
const PATIENCE_MS = 5000;

async function run(callback?: () => unknown) {
  try {
    await callback?.();
  } catch (error) {
    console.warn('[DisclaimerGate]', error);
  }
}

/** Asks for a screen's risky steps: place the gate in it with this `ref`. */
export function useDisclaimerGate() {
  const ref = useRef<Gate>(null);
  const [gate] = useState(() => ({
    ref,
    require(request: DisclaimerRequest) {
      if (ref.current) return ref.current.require(request);
      console.warn('[useDisclaimerGate] no DisclaimerGate mounted in this tree');
      void run(request.onAccepted);
    },
  }));
  return gate;
}

/** Lets a step pass once the person has agreed to its notice, on whatever device. The newest request counts. */
export function DisclaimerGate({ ref }: { ref?: Ref<Gate> }) {
  const { lang } = useLanguage();
  const { tap } = useAccessibility();
  const text = useScaledStyles(texts);
  const [asked, setAsked] = useState<Asked>();
  const [open, setOpen] = useState(false);
  const [ticked, setTicked] = useState<TextKey[]>([]);
  const [submitting, setSubmitting] = useState(false);
  const turn = useRef(0);

  useEffect(
    () => () => {
      turn.current++;
    },
    [],
  );

  function close() {
    turn.current++;
    setOpen(false);
    setSubmitting(false);
  }

  async function require(request: DisclaimerRequest) {
    close();
    const own = turn.current;
    const key = `${request.module}.${request.step}` as keyof typeof DISCLAIMER_COPY;
    const notice = DISCLAIMER_COPY[key];
    if (!notice) {
      console.warn(`[DisclaimerGate] no copy for ${key}`);
      return run(request.onAccepted);
    }
    const hasAgreed = await Promise.race([
      rpc('user_has_acked_disclaimer', {
        p_module: request.module,
        p_step: request.step,
        p_version: notice.version,
      }).then(
        ({ data }) => data === true,
        () => false,
      ),
      new Promise<false>((resolve) => setTimeout(resolve, PATIENCE_MS, false)),
    ]);
    if (own !== turn.current) return;
    if (hasAgreed) return run(request.onAccepted);
    setAsked({ request, notice });
    setTicked([]);
    setOpen(true);
  }
  useImperativeHandle(ref, () => ({ require }));

  if (!asked) return null;
  const { request, notice } = asked;
  const { title, bullets } = (lang === 'hi' && notice.hi) || notice.en;

  function cancel() {
    close();
    void run(request.onCancelled);
  }

  async function agree() {
    const own = turn.current;
    setSubmitting(true);
    // What could not be recorded is asked again the next time.
    await rpc('user_ack_disclaimer', {
      p_module: request.module,
      p_step: request.step,
      p_version: notice.version,
      p_role: request.role ?? null,
      p_device: { platform: Platform.OS, ts: new Date().toISOString() },
    }).catch(() => {});
    if (own !== turn.current) return;
    close();
    void run(request.onAccepted);
  }

  return (
    <SafeModal visible={open} onClose={cancel} label={title} showCloseButton={false} noScroll>
      <View style={styles.head}>
        <Ionicons name="alert-circle" size={22} color={COLOR.danger} />
        <Text accessibilityRole="header" style={text.title}>
          {title}
        </Text>
        <CloseButton color={COLOR.dangerDark} onPress={cancel} />
      </View>
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        {bullets.map((bullet) => (
          <View key={bullet} style={styles.row}>
            <Text style={[text.bullet, { color: COLOR.danger }]}>•</Text>
            <Text style={[text.bullet, styles.words]}>{bullet}</Text>
          </View>
        ))}
        {TICKS.map((key) => {
          const checked = ticked.includes(key);
          return (
            <Pressable
              key={key}
              accessibilityRole="checkbox"
              aria-checked={checked}
              onPress={() => setTicked(checked ? ticked.filter((other) => other !== key) : [...ticked, key])}
              style={[styles.row, styles.tickRow, { minHeight: tap }]}
            >
              <View style={[styles.box, checked && styles.boxTicked]}>
                {checked && <Ionicons name="checkmark" size={16} color={COLOR.onDark} />}
              </View>
              <Text style={[text.tick, styles.words]}>{tl(key)}</Text>
            </Pressable>
          );
        })}
      </ScrollView>
      <View style={styles.buttons}>
        <ActionButton a={{ key: 'cancel', label: tl('dgx_cancel'), onPress: cancel }} style={styles.cancel} />
        <ActionButton
          a={{
            key: 'agree',
            label: tl('dgx_i_agree_proceed'),
            tone: 'primary',
            busy: submitting,
            disabled: ticked.length < TICKS.length,
            onPress: agree,
          }}
          style={styles.agree}
        />
      </View>
    </SafeModal>
  );
}
export default DisclaimerGate;

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingLeft: SPACE.lg,
    paddingVertical: SPACE.xs,
    backgroundColor: COLOR.dangerTint,
    borderRadius: RADIUS.sm,
  },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: SPACE.md, paddingVertical: SPACE.lg },
  row: { flexDirection: 'row', gap: SPACE.md },
  tickRow: { alignItems: 'center' },
  words: { flex: 1 },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.surface,
    borderWidth: 2,
    borderColor: COLOR.lineStrong,
    borderRadius: 6,
  },
  boxTicked: { backgroundColor: COLOR.success, borderColor: COLOR.success },
  buttons: { flexDirection: 'row', gap: SPACE.md, paddingTop: SPACE.xs },
  cancel: { flex: 1 },
  agree: { flex: 1.6, backgroundColor: COLOR.danger, borderColor: COLOR.danger },
});
const texts = StyleSheet.create({
  title: { flex: 1, fontSize: 15, fontWeight: '800', color: COLOR.dangerDark },
  bullet: { fontSize: 13, lineHeight: 19, color: COLOR.body },
  tick: { fontSize: 12, lineHeight: 17, fontWeight: '700', color: COLOR.ink },
});
