/*
 * Holds back a risky step until its notice has been agreed to, then runs the step's `onAccepted`.
 * A screen calls `require` on the object from `useDisclaimerGate`, which passes the request
 * through the ref to the mounted `DisclaimerGate`. That asks the backend whether this version of
 * the notice was already accepted, and opens the modal if no yes arrives in time. The counter
 * `turn` ties these asynchronous parts together: closing, a newer request and unmounting each
 * raise it, and work that finds it changed after waiting stops.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ActionButton } from '@/design/listings/listingKit';
import { SafeModal } from '@/design/overlays/SafeModal';
import { type TextKey, useText } from '@/design/texts/common';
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

/**
 * Awaiting inside the `try` catches a callback that throws as well as one that rejects, so callers
 * can drop the promise with `void` without an unhandled rejection.
 */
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
  // Kept in state so that the screen gets the same object on each render. `ref.current` is read at
  // the time of the call, because the gate mounts after this hook has run.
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
  const t = useText();
  const { lang } = useLanguage();
  const [asked, setAsked] = useState<Asked>();
  const [open, setOpen] = useState(false);
  const [ticked, setTicked] = useState<TextKey[]>([]);
  const [submitting, setSubmitting] = useState(false);
  const turn = useRef(0);

  useEffect(
    () => () => {
      // An answer that arrives after unmounting finds another number and neither opens the notice
      // nor runs a callback.
      turn.current++;
    },
    [],
  );

  // Raising `turn` makes a pending check or agreement void. `asked` stays set, so the modal is
  // hidden through `visible` and keeps its text meanwhile.
  function close() {
    turn.current++;
    setOpen(false);
    setSubmitting(false);
  }

  async function require(request: DisclaimerRequest) {
    close();
    // Read after `close()`, which has just raised it. If a first request holds 1 and a second one
    // raises `turn` to 2, the first finds 1 !== 2 when its answer comes and ends without calling
    // `onAccepted` or `onCancelled`.
    const own = turn.current;
    const key = `${request.module}.${request.step}` as keyof typeof DISCLAIMER_COPY;
    const notice = DISCLAIMER_COPY[key];
    if (!notice) {
      console.warn(`[DisclaimerGate] no copy for ${key}`);
      return run(request.onAccepted);
    }
    // Whichever settles first decides. A failed call and any `data` other than `true` count as not
    // agreed; a yes after 6 seconds is too late, because the timer has already answered `false` at
    // 5.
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
    // Ticks from an earlier notice must not count for this one.
    setTicked([]);
    setOpen(true);
  }
  useImperativeHandle(ref, () => ({ require }));

  if (!asked) return null;
  const { request, notice } = asked;
  // Hindi readers get the English notice where no Hindi one exists.
  const { title, bullets } = (lang === 'hi' && notice.hi) || notice.en;

  function cancel() {
    close();
    void run(request.onCancelled);
  }

  async function agree() {
    // Cancelling while the agreement is being sent raises `turn`, so the step doesn't go ahead
    // after `onCancelled` has run, even if the backend has recorded the agreement.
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
      <Row gap="md" padY="xs" radius={RADIUS.sm} background={COLOR.dangerTint} style={styles.head}>
        <Icon name="alert-circle" size={22} tone="danger" />
        <Text heading grow size={15} weight={800} tone="dangerDark">
          {title}
        </Text>
        <CloseButton color={COLOR.dangerDark} onPress={cancel} />
      </Row>
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        {bullets.map((bullet) => (
          <Row key={bullet} align="flex-start" gap="md">
            <Text size={13} lineHeight={19} tone="danger">
              •
            </Text>
            <Text grow size={13} lineHeight={19} tone="body">
              {bullet}
            </Text>
          </Row>
        ))}
      </ScrollView>
      {/* Below the text that scrolls: with large letters they would be out of sight, and the button grey for no reason. */}
      {TICKS.map((key) => {
        // A ticked key is filtered out and an unticked one added, so no key is in the list twice.
        // The button can therefore compare lengths: with one of two ticked, 1 < 2 keeps it
        // disabled.
        const checked = ticked.includes(key);
        return (
          <Tap
            key={key}
            role="checkbox"
            selected={checked}
            row
            gap="md"
            onPress={() => setTicked(checked ? ticked.filter((other) => other !== key) : [...ticked, key])}
          >
            <Stack center radius={6} style={[styles.box, checked && styles.boxTicked]}>
              {checked && <Icon name="checkmark" size={16} tone="onDark" />}
            </Stack>
            <Text grow size={12} lineHeight={17} weight={700}>
              {t(key)}
            </Text>
          </Tap>
        );
      })}
      <Row align="stretch" gap="md" style={styles.buttons}>
        <ActionButton a={{ key: 'cancel', label: t('dgx_cancel'), onPress: cancel }} style={styles.cancel} />
        <Button
          color={COLOR.danger}
          label={t('dgx_i_agree_proceed')}
          padX="md"
          radius={RADIUS.sm}
          busy={submitting}
          disabled={ticked.length < TICKS.length}
          onPress={agree}
          style={styles.agree}
        />
      </Row>
    </SafeModal>
  );
}
export default DisclaimerGate;

/**
 * `body` takes the height of its text and shrinks when space is short, which leaves room for the
 * ticks and buttons below it.
 */
const styles = StyleSheet.create({
  head: { paddingLeft: SPACE.lg },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: SPACE.md, paddingVertical: SPACE.lg },
  box: { width: 24, height: 24, borderWidth: 2, borderColor: COLOR.lineStrong },
  boxTicked: { backgroundColor: COLOR.success, borderColor: COLOR.success },
  buttons: { paddingTop: SPACE.xs },
  cancel: { flex: 1 },
  agree: { flex: 1.6 },
});
