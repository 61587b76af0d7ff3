/*
 * Draws a request as a card, from the reader's side of it. RequestCard works out the role, the
 * live dispute, the days overdue and the wording of the chat button; Deadlines picks the time
 * notes for the current status, and Terms lists the money. One clock reading is passed down, so
 * the parts agree on what is due. The card changes nothing itself: presses go out through onChat
 * and onRespond.
 */
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { type TextKey, useText } from '@/design/texts/rentals';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { RentalDispute, RentalRequest, RentalRequestStatus } from '@/lib/api/rentals/records';
import { shownStatus } from '@/lib/rentals/shownStatus';
import { DangerStrip } from '@/shared/chat/DangerStrip';
import { disputeAwaitsMyReply, isLiveDispute } from '@/shared/deals/disputes';
import { useNow } from '@/shared/deals/useNow';
import { DisputeBanner } from '../disputes/DisputeBanner';
import { dspStatusWord } from '../disputes/disputeWords';
import { normalizePhotosArray } from '../public/photoList';
import { resolveUnit } from '../public/rentalPricing';
import { FactRow } from './FactRow';
import { ProfileChip } from './ProfileChip';
import { RentalStatusBadge } from './RentalStatusBadge';
import {
  daysLeft,
  hasDeposit,
  hoursUntil,
  isClosed,
  isOut,
  isOver,
  isToReturn,
  qtyWord,
  roleIn,
  shortDate,
  wholeRupees,
} from './requestFacts';

type Props = {
  request: RentalRequest;
  uid: string;
  onChat: (request: RentalRequest) => void;
  onRespond: (dispute: RentalDispute) => void;
};

/**
 * What the reader can do next in the chat. Statuses left out get the plain label, and so do those
 * listed here when it isn't the reader's turn.
 */
const CHAT_LABELS: Partial<Record<RentalRequestStatus, TextKey>> = {
  pending: 'rm_open_chat_approve',
  approved: 'rm_open_chat_deposit',
  deposit_paid: 'rm_open_chat_pickup',
  active: 'rm_open_chat_manage',
  return_initiated: 'rm_open_chat_return',
};

const INFO = { color: MODULE.news.dark, background: MODULE.news.tint };

/** One request: what, when, with whom, for how much. Its steps are taken in its chat. */
export function RequestCard({ request, uid, onChat, onRespond }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { status, rental_items: item } = request;
  const isOwner = roleIn(request, uid) === 'owner';
  // Renews every minute, so countdowns and the overdue strip move on without a reload.
  const now = useNow(60_000);
  // daysLeft goes below zero after the end date, so -2 becomes 2 days overdue. A request still in
  // time gives a negative number, and one with no readable date 0; neither passes the test for the
  // strip.
  const overdue = isToReturn(request) ? -(daysLeft(request.end_date, now) ?? 0) : 0;
  // Both sides may have filed one: the one that waits for the reader comes first.
  const disputes = isOut(request) ? (request.rental_disputes ?? []).filter(isLiveDispute) : [];
  // Without one that waits for the reader, the first live dispute is shown. With none at all this
  // is undefined, and both the banner and the pill at the bottom are left out.
  const liveDispute = disputes.find((dispute) => disputeAwaitsMyReply(dispute, uid)) ?? disputes[0];
  // Only the owner approves, and only the renter pays, before it is over.
  const isOthersTurn = status === 'approved' ? isOwner || isOver(request, now) : status === 'pending' && !isOwner;
  // The order matters. Closed wins over everything; then a waiting reader or a deposit that is due
  // gets the plain label. Only after that is the step named: a renter with an approved request
  // that has no deposit reads about the terms, where the table alone would speak of a deposit.
  const chatLabel = isClosed(request)
    ? 'rm_open_chat_history'
    : isOthersTurn || request.deposit_due_at
      ? 'rm_open_chat'
      : status === 'approved' && !hasDeposit(request)
        ? 'rm_open_chat_terms'
        : CHAT_LABELS[status] || 'rm_open_chat';

  return (
    <Card border={COLOR.lineStrong}>
      {liveDispute && <DisputeBanner dispute={liveDispute} uid={uid} onRespond={() => onRespond(liveDispute)} />}
      <Row gap="md" align="flex-start">
        <CachedImage
          small
          source={{ uri: normalizePhotosArray(item?.photos)[0] }}
          style={{ width: 76, height: 76, borderRadius: RADIUS.sm }}
        />
        <Stack grow gap="xs">
          <Text heading size="title" weight={800} lines={2}>
            {item?.title || t('rm_rental_item')}
          </Text>
          <RentalStatusBadge status={shownStatus(request)} size="sm" />
          <Text
            size="meta"
            weight={600}
            tone="body"
          >{`${shortDate(request.start_date, lang)} → ${shortDate(request.end_date, lang)}`}</Text>
          <Deadlines {...{ request, isOwner, now }} />
        </Stack>
      </Row>
      <ProfileChip
        profile={isOwner ? request.renter_profile : request.owner_profile}
        label={t(isOwner ? 'x2_rental_management_renter' : 'rd_owner')}
      />
      <Terms request={request} isOwner={isOwner} />
      {overdue > 0 && (
        <DangerStrip text={t('x_rental_management_overdue_by', { days: qtyWord('day', overdue, lang) })} />
      )}
      <Button
        look={isClosed(request) ? 'outlined' : 'filled'}
        icon="chatbubbles"
        label={t(chatLabel)}
        onPress={() => onChat(request)}
      />
      {liveDispute && (
        <Pill
          icon="alert-circle"
          color={COLOR.escalated}
          background={COLOR.escalatedTint}
          label={t('x_rental_management_dispute', { v: dspStatusWord(liveDispute.status, lang) })}
        />
      )}
    </Card>
  );
}

type DeadlineProps = { request: RentalRequest; isOwner: boolean; now: number };

/**
 * Returns at the first status that fits, so the countdown, the approval note and the pending notes
 * don't appear together.
 */
function Deadlines({ request, isOwner, now }: DeadlineProps) {
  const t = useText();
  const { status } = request;
  const days = daysLeft(request.end_date, now);
  // An unknown start counts as 0, which hides the line about the start just as a start today does.
  const startsIn = daysLeft(request.start_date, now) ?? 0;
  // The wait may be missing altogether; the empty object then leaves both fields undefined.
  const { step, ends_at: endsAt } = request.rental_wait ?? {};
  // Null means there is no deadline and 0 that it has run out, so the two have to be tested apart:
  // null draws nothing, 0 draws the overdue pill.
  const hrs = endsAt ? hoursUntil(endsAt, now) : null;

  // Two days or fewer turn the pill red, so 2 is red and 3 is not. The last day counts as 0 and is
  // still shown. Past the end, or with a deposit due, nothing is drawn here.
  if (status === 'active' && !request.deposit_due_at && days !== null && days >= 0)
    return (
      <Pill
        {...(days <= 2 ? { tone: 'danger' } : INFO)}
        icon="time-outline"
        label={t('x_rental_management_d_remaining', { days })}
      />
    );
  // Tells the renter what to do next: pay the deposit, or accept the terms when there is none. The
  // owner has nothing to do at this point and sees no note.
  if (status === 'approved' && !isOwner && !isOver(request, now))
    return (
      <Pill
        tone="success"
        radius={RADIUS.sm}
        label={t(
          hasDeposit(request) ? 'x_rental_management_approved_pay_deposit_to_confirm' : 'rm_approved_accept_terms',
        )}
      />
    );
  // The notes on the owner's check and on the time to approve are for the renter and may both
  // show. The pill warns at 12 hours or fewer: 10 is a warning, 20 plain information. Both sides
  // see when the rental starts.
  if (status !== 'pending') return null;
  return (
    <>
      {!isOwner && step === 'rental_papers' && <Pill {...INFO} icon="time-outline" label={t('rm_owner_in_check')} />}
      {!isOwner &&
        hrs !== null &&
        (hrs === 0 ? (
          <Pill tone="danger" label={t('rm_approval_overdue')} />
        ) : (
          <Pill
            {...(hrs <= 12 ? { tone: 'warn' } : INFO)}
            icon="time-outline"
            label={t('x2_rental_management_owner_has_h_to_approve', { hrs })}
          />
        ))}
      {startsIn > 0 && (
        <Text size="label" tone="muted">
          {t('rm_starts_in', { n: startsIn })}
        </Text>
      )}
    </>
  );
}

/** As they were when the request was sent, whatever the listing says now. */
function Terms({ request, isOwner }: { request: RentalRequest; isOwner: boolean }) {
  const t = useText();
  const { lang } = useLanguage();
  const { pricing_unit: pricingUnit, qty_units: quantity } = request;
  const unit = resolveUnit({ pricing_unit: pricingUnit });
  // The stored total is shown, not price times quantity, so the line stays true to what was
  // agreed.
  const total = wholeRupees(request.total_rent_paise);
  const deposit = wholeRupees(request.deposit_amount_paise);
  const price = wholeRupees(request.unit_price_paise);
  // Without a price of the owner's own, the unit price stands in, the two are equal and no note
  // appears. With 100 of their own against 120 charged, the owner sees a note naming 100; the
  // renter doesn't.
  const own = wholeRupees(request.own_price_paise ?? request.unit_price_paise);
  // Joined from up to three parts: 200 a day for 3 days gives ₹200 with its unit, then × and the
  // quantity, then = ₹600. A one-off price has no unit after it, and a quantity or total of 0
  // drops its part.
  const rent = [
    `₹${price}${unit === 'oneoff' ? '' : t(`r_per_${unit}`)}`,
    quantity > 0 ? ` × ${qtyWord(unit, quantity, lang)}` : '',
    total > 0 ? `  =  ₹${total}` : '',
  ];
  return (
    <Stack gap="xs">
      <FactRow label={t('rm_rent')} value={rent.join('')} />
      {isOwner && own !== price && (
        <Text size="label" tone="muted">
          {t('rm_surged', { own })}
        </Text>
      )}
      {deposit > 0 && <FactRow label={t('rm_deposit')} value={t('rm_deposit_settled_inline', { amount: deposit })} />}
      <FactRow label={t('rm_deposit_mode')} value={t(hasDeposit(request) ? 'rm_settled_directly' : 'rm_no_deposit')} />
      <FactRow label={t('rm_payment')} value={t('rm_paid_directly')} />
    </Stack>
  );
}
