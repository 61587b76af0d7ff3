/*
 * Shows one dispute in full: who filed it, where it stands, the complaint, the dates, the reply
 * and the decision. The viewer's uid matters three times over: it picks the title by comparing
 * with filed_by, it decides whether a reply is due, and it goes into the wording of the decision.
 * A due reply adds the strip at the top, the red border and the button, which passes the whole
 * dispute back to the parent.
 */
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/rentals';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { RentalDispute } from '@/lib/api/rentals/records';
import { DangerStrip } from '@/shared/chat/DangerStrip';
import { DisputeCountdownChip } from '@/shared/deals/DisputeCountdownChip';
import { disputeAwaitsMyReply } from '@/shared/deals/disputes';
import { shortDate } from '../manage/requestFacts';
import { decisionText, dspReasonWord, dspStatusWord } from './disputeWords';

/**
 * Props for Pill by dispute status, spread as they are: some entries name a ready-made tone,
 * others a pair of colours. The const assertion keeps each tone a literal type instead of a plain
 * string. A new status needs an entry here as well as a word for its label.
 */
const STATUS_LOOKS = {
  open: { tone: 'warn' },
  responded: { color: MODULE.news.dark, background: MODULE.news.tint },
  under_review: { color: COLOR.escalated, background: COLOR.escalatedTint },
  resolved: { tone: 'success' },
  dismissed: { tone: 'neutral' },
} as const;

type Props = { dispute: RentalDispute; uid: string; onRespond: (dispute: RentalDispute) => void };

export function DisputeCard({ dispute, uid, onRespond }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const awaitsMe = disputeAwaitsMyReply(dispute, uid);
  // Empty while there is no resolved_at. It is joined directly onto the filing date below with
  // nothing put between them, so any space or separator has to come from the text itself.
  const resolved = dispute.resolved_at ? t('rm_resolved_on', { date: shortDate(dispute.resolved_at, lang) }) : '';
  return (
    <Card gap="sm" border={awaitsMe ? COLOR.danger : COLOR.lineStrong}>
      {awaitsMe && <DangerStrip text={t('dsp_action_required')} />}
      <Row gap="sm">
        <Text heading grow size="title" weight={800}>
          {t(dispute.filed_by === uid ? 'rm_dispute_by_you' : 'rm_dispute_against_you')}
        </Text>
        <Pill {...STATUS_LOOKS[dispute.status]} label={dspStatusWord(dispute.status, lang)} />
      </Row>
      <Text weight={700} tone="body">
        {t('dsp_reason', { reason: dspReasonWord(dispute.reason, lang) })}
      </Text>
      <Text leading={1.4} tone="body">
        {dispute.description}
      </Text>
      <DisputeCountdownChip {...{ dispute, uid, lang }} />
      <Text size="label" tone="muted">
        {t('rm_filed_on', { date: shortDate(dispute.created_at, lang) }) + resolved}
      </Text>
      <Quoted title={t('rm_response_submitted')} text={dispute.response_text} />
      <Quoted title={t('rm_resolution')} text={decisionText(dispute, uid, lang)} />
      {awaitsMe && (
        <Button color={COLOR.dangerDark} label={t('rm_submit_your_response')} onPress={() => onRespond(dispute)} />
      )}
    </Card>
  );
}

function Quoted({ title, text }: { title: string; text: string | null }) {
  // Null and an empty string both draw nothing, so the card can place both quotes without checking
  // first whether a reply or a decision exists.
  if (!text) return null;
  return (
    <Stack gap={2} pad="md" radius={RADIUS.sm} background={COLOR.bg}>
      <Text size="label" weight={800} tone="body">
        {title}
      </Text>
      <Text size="meta" leading={1.4} tone="body">
        {text}
      </Text>
    </Stack>
  );
}
