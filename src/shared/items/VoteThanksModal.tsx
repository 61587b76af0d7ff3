/*
 * Shows a thank-you window that names the vote in its colour and, where there are any, the points.
 * It holds no state: the parent sets `visible`, and a timer, a tap on the content or the button
 * each call `onClose`, after which the parent has to hide it. The sentence about the vote gives
 * way to `message`, or to a plain one if the vote isn't known.
 */
import { useEffect } from 'react';
import { Button } from '@/design/basics/Button';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { SafeModal } from '@/design/overlays/SafeModal';
import { useText } from '@/design/texts/common';
import { COLOR, MODULE } from '@/design/theme/theme';

/**
 * Each key also needs a text named `x_vote_thanks_` plus that key, because the sentence builds its
 * text key from the vote.
 */
const VOTE_COLOR = {
  approve: COLOR.success,
  keep: COLOR.success,
  reject: COLOR.danger,
  remove: COLOR.danger,
  unsure: MODULE.offers.accent,
};
/**
 * Looks at own keys only. With `in`, a word such as "constructor" would pass as a vote.
 */
const isKnown = (vote: string): vote is keyof typeof VOTE_COLOR => Object.hasOwn(VOTE_COLOR, vote);

type Props = {
  visible?: boolean;
  vote?: string | null;
  /** The points that the vote can earn. */
  cp?: number | string | null;
  /** Those that it has earned, once the item is decided. */
  earned?: number | null;
  title?: string;
  /** Takes the place of the sentence about the vote. */
  message?: string;
  /**
   * Without it no timer is set, and the window stays until the parent hides it.
   */
  onClose?: () => void;
  autoDismissMs?: number;
};

/** Thanks for a vote, and asks to be closed after a moment. */
export function VoteThanksModal({ visible = false, vote, cp, earned, title, message, onClose, autoDismissMs }: Props) {
  const t = useText();
  useEffect(() => {
    if (!visible || !onClose) return;
    // Being async, it turns an error thrown by `onClose` into a rejection, which the timer's
    // `catch` then swallows.
    const closeQuietly = async () => onClose();
    // Never shorter than 600 ms: 200 becomes 600. Both 0 and a missing value become 1700.
    const timer = setTimeout(() => closeQuietly().catch(() => {}), Math.max(600, autoDismissMs || 1700));
    // Also runs when `onClose` changes, so a parent that passes a new function in each render
    // starts the wait over each time.
    return () => clearTimeout(timer);
  }, [visible, onClose, autoDismissMs]);

  const heading = title || t('x_vote_thanks_received');
  // "APPROVE" is read as "approve". A missing vote becomes empty text, which isn't known and gets
  // the plain sentence.
  const word = vote?.toLowerCase() ?? '';
  // "5" counts as 5. Null gives 0 and undefined gives NaN, and both fall through to `earned`.
  // Points still to be won go before those earned, and with neither, `points` is false and no pill
  // is drawn.
  const cpNum = Number(cp);
  const points =
    Number.isFinite(cpNum) && cpNum > 0
      ? t('x_vote_thanks_modal_cp_if_it_matches_the', { cpNum })
      : Number(earned) > 0 && t('x_vote_thanks_earned', { cp: Number(earned) });
  return (
    <SafeModal
      visible={visible}
      onClose={onClose}
      label={heading}
      showCloseButton={false}
      contentStyle={{ maxWidth: 340 }}
    >
      <Tap role="none" align="center" gap="md" padY="lg" onPress={onClose}>
        <IconTile name="checkmark-done" size={64} radius={32} color={COLOR.success} background={`${COLOR.success}22`} />
        <Text heading size="h3" weight={900} align="center">
          {heading}
        </Text>
        {message || !isKnown(word) ? (
          <Text tone="muted" align="center">
            {message || t('x_vote_thanks_recorded_plain')}
          </Text>
        ) : (
          <Text tone="muted" align="center">
            {t('x_vote_thanks_your')}{' '}
            <Text weight={800} color={VOTE_COLOR[word]}>
              {t(`x_vote_thanks_${word}`)}
            </Text>{' '}
            {t('x_vote_thanks_vote_recorded_tail')}
          </Text>
        )}
        {points && <Pill tone="success" icon="ribbon" label={points} style={{ alignSelf: 'center' }} />}
      </Tap>
      <Button radius={999} label={t('x_vote_thanks_done')} onPress={onClose} />
    </SafeModal>
  );
}
