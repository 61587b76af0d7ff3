import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import type { MarketDispute } from '@/lib/api/market/types';
import { formatDate } from '@/lib/values/dates';
import { DisputeCountdownChip } from '@/shared/deals/DisputeCountdownChip';
import { decisionWord, disputeAwaitsMyReply, isLiveDispute } from '@/shared/deals/disputes';
import { dspReasonWord, dspStatusWord } from '../deals/dealFacts';
import { StatusBadge } from '../deals/StatusBadge';
import { Box, Quote } from './cardParts';

type Props = { dispute: MarketDispute; uid: string; onRespond(dispute: MarketDispute): void };

export function DisputeCard({ dispute, uid, onRespond }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const isMine = dispute.filed_by === uid;
  const decision = decisionWord(dispute, uid, lang);
  const day = (moment: string) => ({ date: formatDate(moment, lang, 'dayMonth') });
  return (
    <Card pad="md" gap="sm">
      <Row gap="sm">
        <Icon name="alert-circle" size={20} tone={isMine ? 'escalated' : 'danger'} />
        <Text heading grow weight={800}>
          {t(isMine ? 'mm_dispute_by_you' : 'mm_dispute_against_you')}
        </Text>
        <StatusBadge status={dispute.status} />
      </Row>
      <Text weight={700}>{t('dsp_reason', { reason: dspReasonWord(dispute.reason, lang) })}</Text>
      <Text tone="body">{dispute.description}</Text>
      <DisputeCountdownChip {...{ dispute, uid, lang }} />
      <Text size="meta" tone="muted">
        {t('rm_filed_on', day(dispute.created_at))}
        {dispute.resolved_at && t('rm_resolved_on', day(dispute.resolved_at))}
      </Text>
      {dispute.response_text ? <Quote title={t('mm_response_submitted_t')} text={dispute.response_text} /> : null}
      {decision && (
        <Quote title={t('rm_resolution')} text={[decision, dispute.resolution_note].filter(Boolean).join('\n')} />
      )}
      {disputeAwaitsMyReply(dispute, uid) && (
        <Button color={COLOR.escalated} label={t('mm_submit_your_response')} onPress={() => onRespond(dispute)} />
      )}
    </Card>
  );
}

/** The dispute on top of its deal's card. */
export function DisputeBanner({ dispute, uid, onRespond }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const isMyTurn = disputeAwaitsMyReply(dispute, uid);
  const standing = { status: dspStatusWord(dispute.status, lang), reason: dspReasonWord(dispute.reason, lang) };
  return (
    <Box background={isMyTurn ? COLOR.dangerTint : COLOR.escalatedTint}>
      <Text weight={800} tone={isMyTurn ? 'dangerDark' : 'escalated'}>
        {t(
          isMyTurn ? 'mm_dispute_against_you_t' : isLiveDispute(dispute) ? 'mm_dispute_in_progress' : 'mm_dispute_over',
        )}
      </Text>
      <Text size="meta" tone="body">
        {isMyTurn ? t('mm_dispute_named_you') : t('rm_dispute_status_line', standing)}
      </Text>
      <DisputeCountdownChip {...{ dispute, uid, lang }} />
      {isMyTurn && <Button color={COLOR.dangerDark} label={t('mm_respond')} onPress={() => onRespond(dispute)} />}
    </Box>
  );
}
