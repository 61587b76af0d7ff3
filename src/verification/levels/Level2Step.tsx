/*
 * Shows where a level 2 request stands and, when a new one may be sent, the form for it. The
 * request is loaded through the verification object, while the level itself comes from the
 * profile; the two are weighed together to choose between card, form or both. The list of benefits
 * sits outside the loading state, so it stays visible while the request is fetched.
 */
import { ActivityIndicator } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/verification';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { Level2Row } from '@/lib/api/verification/level2';
import { indiaDay } from '@/lib/values/dates';
import { ReviewerNote, StatusCard, StatusText } from '../kit/StatusCard';
import { Level2Form } from './Level2Form';
import type { StepProps } from './useVerification';

/**
 * Below level 2, no request gives the form alone, PENDING the card alone, and REJECTED the card
 * with the form under it. An APPROVED request at level 1 is dropped, which again leaves the form
 * alone. From level 2 on, the form is gone and the card appears if there is a request.
 */
export function Level2Step({ account, verification }: StepProps) {
  const t = useText();
  const { item, status, refreshing, error, refresh } = verification.request;
  // Taken from the profile, not from the request's status, so an approval by itself does not hide
  // the form.
  const isDone = account.profile.verification_level >= 2;
  // An approval that was taken back counts for nothing: the papers are sent again.
  const latest = isDone || item?.status !== 'APPROVED' ? item : null;
  // Passed as the skeleton, so it stands in for both card and form during the first load and
  // during later refreshes. Refreshing is tested before the error, so a retry shows this row and
  // not the old failure.
  const checking = (
    <Row gap="sm">
      <ActivityIndicator aria-hidden size="small" color={COLOR.brand} />
      <StatusText>{t('x_verify_account_checking_your_request')}</StatusText>
    </Row>
  );
  return (
    <>
      {!isDone && <UnlockList />}
      {/* Until it is known whether a request waits, the form would invite a second one. */}
      <LoadState
        status={refreshing || status === 'loading' ? 'loading' : error ? 'failed' : 'ready'}
        error={error}
        onRetry={refresh}
        skeleton={checking}
      >
        {latest && <RequestCard request={latest} />}
        {!isDone && (!latest || latest.status === 'REJECTED') && <Level2Form verification={verification} />}
      </LoadState>
    </>
  );
}

function UnlockList() {
  const t = useText();
  return (
    <Stack gap="sm" pad="md" radius={RADIUS.md} background={COLOR.bg}>
      <Text heading weight={800}>
        {t('x_verify_account_what_level_2_unlocks')}
      </Text>
      {(['va_unlocks_contacts', 'va_unlocks_chats', 'va_unlocks_money'] as const).map((key) => (
        <Row key={key} gap="sm" align="flex-start">
          <Icon name="checkmark-circle" size={17} tone="success" />
          <Text grow size="meta" leading={1.4} tone="body">
            {t(key)}
          </Text>
        </Row>
      ))}
      <Row gap="sm" align="flex-start">
        <Icon name="lock-closed" size={17} tone="successDark" />
        <Text grow size="label" leading={1.5} tone="successDark">
          {t('x_verify_account_every_verified_member_is_id')}
        </Text>
      </Row>
    </Stack>
  );
}

/**
 * Every status needs an entry, since RequestCard looks up its closing sentence here. The REJECTED
 * one refers to an issue above, so it has to follow the reviewer's note.
 */
const FOOT = {
  APPROVED: 'x2_verify_account_you_have_full_access_across',
  REJECTED: 'x2_verify_account_fix_the_issue_above_and',
  PENDING: 'x2_verify_account_typically_reviewed_within_48_72',
} as const;

/**
 * Shows only the end of the document number: 1234567890 becomes ····7890. A number of four
 * characters or fewer would appear whole, since slice(-4) then returns all of it.
 */
function RequestCard({ request }: { request: Level2Row }) {
  const t = useText();
  return (
    <StatusCard status={request.status}>
      <SummaryRow
        label={t('x_verify_account_document')}
        value={`${request.doc1_type} ····${request.doc1_number.slice(-4)}`}
      />
      <SummaryRow label={t('x_verify_account_submitted')} value={indiaDay(new Date(request.submitted_at))} />
      {request.status === 'REJECTED' && <ReviewerNote note={request.review_note} />}
      <StatusText>{t(FOOT[request.status])}</StatusText>
    </StatusCard>
  );
}

/**
 * The value gets the remaining width and one line, aligned right, so the values of several rows
 * end at the same edge.
 */
function SummaryRow({ label, value }: { label: string; value: string }) {
  return (
    <Row gap="md">
      <StatusText>{label}</StatusText>
      <Text grow size="meta" weight={800} align="right" lines={1}>
        {value}
      </Text>
    </Row>
  );
}
