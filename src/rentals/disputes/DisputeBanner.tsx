/*
 * Draws a tinted strip for one dispute in one of two moods, depending on whether this person still
 * owes a reply. That question is asked once per render, and the answer picks the colours, the
 * title, the body text and whether there is a button. No state is kept here: a press goes straight
 * to onRespond, and the parent decides what follows.
 */
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/rentals';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { RentalDispute } from '@/lib/api/rentals/records';
import { DisputeCountdownChip } from '@/shared/deals/DisputeCountdownChip';
import { disputeAwaitsMyReply } from '@/shared/deals/disputes';
import { dspReasonWord, dspStatusWord } from './disputeWords';

type Props = { dispute: RentalDispute; uid: string; onRespond: () => void };

/** A live dispute, on top of its request's card. */
export function DisputeBanner({ dispute, uid, onRespond }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  // When true, the body is a fixed text and the button shows. When false, the body names the
  // status and the reason instead, and nothing here calls onRespond.
  const awaitsMe = disputeAwaitsMyReply(dispute, uid);
  const tone = awaitsMe ? 'dangerDark' : 'escalated';
  return (
    <Stack gap="sm" pad="md" radius={RADIUS.sm} background={awaitsMe ? COLOR.dangerTint : COLOR.escalatedTint}>
      <Row gap="sm">
        <Icon name="alert-circle" size={18} tone={tone} />
        <Text grow weight={800} tone={tone}>
          {t(awaitsMe ? 'rm_dispute_against_you' : 'rm_dispute_in_progress')}
        </Text>
      </Row>
      <Text size="meta" leading={1.4} tone="body">
        {awaitsMe
          ? t('rm_dispute_named_you')
          : t('rm_dispute_status_line', {
              status: dspStatusWord(dispute.status, lang),
              reason: dspReasonWord(dispute.reason, lang),
            })}
      </Text>
      <DisputeCountdownChip {...{ dispute, uid, lang }} />
      {awaitsMe && <Button color={COLOR.dangerDark} label={t('rm_respond')} onPress={onRespond} />}
    </Stack>
  );
}
