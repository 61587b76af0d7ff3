/*
 * Renders the buttons that answer one review item, and swaps them for a short form once a
 * rejection is begun. The swap hangs on `reason` alone: undefined shows the buttons, while a
 * string, even an empty one, shows the form. Approving and being unsure reach `onVote` straight
 * away; a rejection gets there only through the form, with its trimmed text. A timer started on
 * mount keeps the buttons shut at first, and `isVoting` shuts the vote buttons again while a vote
 * is under way.
 */
import { useContext, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/moderation';
import { useAccessibility } from '@/design/theme/accessibility';
import { IsAboveTabBar, useFooterPadding } from '@/design/theme/insets';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { ReviewVote } from '@/lib/api/discover/placeRecords';

/** Nobody votes on what they haven't had time to look at. */
const DWELL_MS = 3000;
/**
 * Counted after trimming, so "  no " has 2 characters and leaves the submit button disabled, while
 * "bad" has 3 and enables it.
 */
const LEAST_REASON = 3;

/**
 * `vote` is also the end of the text key, so 'approve' reads `rvq_approve`: another vote needs its
 * text as well as its entry here.
 */
const VOTES = [
  { vote: 'approve', icon: 'checkmark-circle', color: COLOR.successDark },
  { vote: 'reject', icon: 'close-circle', color: COLOR.danger },
  { vote: 'unsure', icon: 'help-circle', color: COLOR.muted },
] as const;

type Props = { isVoting: boolean; onVote(vote: ReviewVote, reason?: string): void; onSkip(): void };

/** The answers on one item; a rejection first asks why. Give it the item's key, so that each item starts afresh. */
export function VoteBar({ isVoting, onVote, onSkip }: Props) {
  const t = useText();
  const { tap } = useAccessibility();
  const wordWidth = useWordWidth(12.5, 1.2);
  const footerPadding = useFooterPadding(12);
  // Both hooks run on every render, as hooks must; only afterwards is one of the two paddings
  // picked.
  const paddingBottom = useContext(IsAboveTabBar) ? 12 : footerPadding;
  const [hasDwelt, setHasDwelt] = useState(false);
  // Cancelling sets this back to undefined, which drops what was typed, so a second rejection
  // starts with an empty field.
  const [reason, setReason] = useState<string>();
  // The empty dependency list starts the wait once per mount, so a bar kept mounted for the next
  // item would already be open. The cleanup stops the timer when the bar goes away before the wait
  // is over.
  useEffect(() => {
    const timer = setTimeout(() => setHasDwelt(true), DWELL_MS);
    return () => clearTimeout(timer);
  }, []);

  const isShut = !hasDwelt || isVoting;
  return (
    <Stack gap="sm" padX="lg" background={COLOR.surface} style={[styles.bar, { paddingBottom }]}>
      {reason === undefined ? (
        <Row wrap align="stretch" gap="sm">
          {VOTES.map(({ vote, icon, color }) => (
            <Tap
              key={vote}
              grow
              center
              radius={RADIUS.sm}
              background={color}
              disabled={isShut}
              style={{ flexBasis: wordWidth, minHeight: tap + 8, opacity: isShut ? 0.45 : 1 }}
              onPress={() => (vote === 'reject' ? setReason('') : onVote(vote))}
            >
              <Icon name={icon} tone="onDark" />
              <Text size={12.5} weight={800} tone="onDark" align="center">
                {t(`rvq_${vote}`)}
              </Text>
            </Tap>
          ))}
          <Tap center padX="xs" disabled={!hasDwelt} onPress={onSkip}>
            <Icon name="play-skip-forward" size={17} tone="muted" />
            <Text size={12} weight={700} tone="muted">
              {t('rvq_skip')}
            </Text>
          </Tap>
          {!hasDwelt && (
            <Row center gap="sm" background={`${COLOR.surface}EE`} style={StyleSheet.absoluteFill}>
              <ActivityIndicator aria-hidden color={COLOR.brand} />
              <Text shrink size="meta" weight={700} tone="body">
                {t('rvq_dwell')}
              </Text>
            </Row>
          )}
        </Row>
      ) : (
        <>
          <Field
            {...NO_AUTOFILL}
            multiline
            autoFocus
            maxLength={300}
            label={t('rvq_reject_label')}
            placeholder={t('rvq_reject_ph')}
            value={reason}
            onChangeText={setReason}
          />
          <Row gap="sm">
            <Button look="outlined" label={t('rvq_reject_cancel')} onPress={() => setReason(undefined)} />
            <Button
              grow
              color={COLOR.danger}
              label={t('rvq_reject_submit')}
              busy={isVoting}
              disabled={reason.trim().length < LEAST_REASON}
              onPress={() => onVote('reject', reason.trim())}
            />
          </Row>
        </>
      )}
    </Stack>
  );
}

const styles = StyleSheet.create({ bar: { paddingTop: 8, borderTopWidth: 1, borderTopColor: COLOR.line } });
