/*
 * Shows where a PAN submission stands. The status picks one of three cards: approved leads on to
 * the withdrawal, rejected shows the reviewer's note, and pending shows the review progress with a
 * button to refresh. The record and the refresh come from the parent; the card itself loads
 * nothing.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { Button } from '@/design/basics/Button';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/verification';
import { COLOR } from '@/design/theme/theme';
import type { PanStatus } from '@/lib/api/verification/panVerification';
import { formatDate } from '@/lib/values/dates';
import { ReviewerNote, StatusCard, StatusText } from '../kit/StatusCard';

export function PanStatusCard({
  record,
  refreshing,
  onRefresh,
}: {
  record: PanStatus;
  refreshing: boolean;
  onRefresh(): void;
}) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  // `||` also catches an empty string, so the sentences below show dots where the last four
  // characters are not known.
  const ending = record.pan_last4 || '••••';

  // `popTo` returns to a withdrawal screen already in the stack, so a second copy is not pushed on
  // top of it.
  if (record.status === 'APPROVED')
    return (
      <StatusCard status="APPROVED" title={t('x_pan_verification_pan_verified')}>
        <StatusText>{`${t('x_pan_verification_pan_ending')} ${ending} ${t('x_pan_verification_is_on_record_you_can')}`}</StatusText>
        <Button
          color={COLOR.successDark}
          iconRight="arrow-forward"
          label={t('x_pan_verification_continue_to_withdraw')}
          onPress={() => navigation.dispatch(StackActions.popTo('WithdrawRequest'))}
        />
      </StatusCard>
    );
  // This card has no button, because the parent shows the form again below it for this status.
  if (record.status === 'REJECTED')
    return (
      <StatusCard status="REJECTED">
        <ReviewerNote note={record.review_note} />
        <StatusText>{t('x_pan_verification_fix_the_issue_above_and')}</StatusText>
      </StatusCard>
    );
  // Any status other than the three handled here, such as NONE, draws nothing. Below this line the
  // request is pending.
  if (record.status !== 'PENDING') return null;

  // The defaults stand in for undefined counts. A quorum of 0 hides the progress bar, which also
  // keeps the percentage from dividing by zero.
  const { approve_votes = 0, reject_votes = 0, quorum_required = 0 } = record;
  // Approvals and rejections both count as reviews: 2 and 1 with a quorum of 5 give 3 cast and a
  // bar at 60 percent.
  const cast = approve_votes + reject_votes;
  const progress = t('x_pan_verification_of_reviews_complete', { v: cast, quorum_required });
  // In English a full stop follows the date, in Hindi a word.
  const date = formatDate(record.submitted_at, lang) + (lang === 'hi' ? ' ' : '');
  return (
    <StatusCard status="PENDING">
      <StatusText>
        {`${t('x_pan_verification_your_pan_ending')} ${ending} ${t('x_pan_verification_was_submitted_on')} ${date}${t('x_pan_verification_moderators_in_your_city_are')}`}
      </StatusText>
      {quorum_required > 0 && (
        <>
          <ProgressBar
            label={progress}
            percent={(cast / quorum_required) * 100}
            color={COLOR.warn}
            track={COLOR.brandBorder}
          />
          <Text size="meta" weight={800} tone="warn">
            {progress}
          </Text>
        </>
      )}
      <StatusText>{t('x_pan_verification_we_ll_send_you_a')}</StatusText>
      <Button
        look="outlined"
        icon="refresh"
        label={t('x_pan_verification_refresh_status')}
        busy={refreshing}
        onPress={onRefresh}
      />
    </StatusCard>
  );
}
