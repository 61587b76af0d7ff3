import type { ReactNode } from 'react';
import { Button } from '@/design/basics/Button';
import { Pill } from '@/design/basics/Pill';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { RADIUS } from '@/design/theme/theme';
import type { HireConversationView } from '@/lib/api/jobs/hireChat';
import type { HireDeal, HiredWork } from '@/lib/api/jobs/hireDeals';
import { formatDate } from '@/lib/values/dates';
import { useAreaName } from '@/shared/city/useAreaName';
import type { useWork } from '../engagement/useWork';
import { WorkAnswers } from '../engagement/WorkAnswers';
import { proposalSteps, workStanding, workSteps } from '../engagement/workSteps';
import { DayAndPlace } from '../kit/DayAndPlace';
import { DEAL_STATUSES, findDealStatus } from '../public/dealStatuses';
import { HIRE_COLORS } from './hireChatProfiles';
import { answerLines, formatPay, labelIn } from './hireWords';
import type { DealSteps } from './useDeal';

const isOnTheTable = ({ status }: HireDeal) => status === 'proposed' || status === 'countered';
const isUnderWay = (deal: HireDeal | null) => deal?.is_open === true && !isOnTheTable(deal);

type Props = {
  view: HireConversationView;
  cityId: string | null;
  myUserId: string;
  steps: DealSteps;
  work: ReturnType<typeof useWork>;
};

/** The work that both have agreed on, and the proposal that waits for an answer. */
export function ActiveDealCard({ view, cityId, myUserId, steps, work: actions }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { active_deal: deal, my_role: side } = view;
  // What asks this side about an earlier time stands lowest, where the chat opens.
  const asks = (work: HiredWork) => workStanding(work, side) !== 'waiting' && workSteps(work, side).length > 0;
  const all = [
    ...view.earlier_work.filter((work) => !asks(work)),
    ...(view.work ? [view.work] : []),
    ...view.earlier_work.filter(asks),
  ];
  return (
    <>
      {all.map((work) => (
        <DealFrame key={work.engagement_id} title={t('hdcx_complete_work')} deal={work}>
          {work === view.work && deal && isUnderWay(deal) ? (
            <Terms {...{ deal, cityId }} place={work.work_place} />
          ) : (
            <DayAndPlace day={work.start_date} place={work.work_place} cityId={cityId} />
          )}
          <WorkAnswers
            {...{ work, side, actions }}
            engagementId={work.engagement_id}
            of={all.length > 1 ? formatDate(work.start_date, lang, 'dayMonth') : undefined}
          />
        </DealFrame>
      ))}
      {deal && isOnTheTable(deal) && <DealViewCard {...{ deal, cityId, myUserId, steps }} />}
    </>
  );
}

function DealStatusBadge({ status }: { status: string }) {
  const look = findDealStatus(status) ?? DEAL_STATUSES.proposed;
  const label = labelIn(look, useLanguage().lang);
  return <Pill label={label} icon={look.icon} iconSize={14} color={look.color} background={`${look.color}10`} />;
}

function DealFrame({
  title,
  deal,
  children,
}: {
  title: string;
  deal: Pick<HiredWork, 'status' | 'agreed_pay_paise' | 'pay_unit'>;
  children: ReactNode;
}) {
  const { lang } = useLanguage();
  return (
    <Stack gap={8} pad={12} radius={RADIUS.md} background={HIRE_COLORS.card} border={HIRE_COLORS.primary}>
      <Row wrap gap={6} justify="space-between">
        <Text heading size="title" weight={800}>
          {title}
        </Text>
        {/* Who has ended it, or that nobody has, stands below. */}
        {deal.status !== 'cancelled' && <DealStatusBadge status={deal.status} />}
      </Row>
      {deal.agreed_pay_paise !== null && (
        <Text size="h2" weight={900} color={HIRE_COLORS.primary}>
          {formatPay(deal.agreed_pay_paise, deal.pay_unit, lang)}
        </Text>
      )}
      {children}
    </Stack>
  );
}

type TermsProps = { deal: HireDeal; cityId: string | null; place?: string | null };

/** All that a deal says beside its pay. One that names no place is for where the job is. */
function Terms({ deal, cityId, place }: TermsProps) {
  const { lang } = useLanguage();
  const areaName = useAreaName(cityId);
  const terms = answerLines(deal.deal_fields, lang);
  return (
    <>
      <DayAndPlace day={deal.start_date} place={deal.work_address ?? place} cityId={cityId} />
      {terms.length > 0 && (
        <Row wrap gap={6}>
          {terms.map(({ key, label, value }) => (
            <Pill
              key={key}
              label={`${label.replace(/\?$/, '')}: ${areaName(value)}`}
              text={{ size: 'meta', weight: 600 }}
            />
          ))}
        </Row>
      )}
    </>
  );
}

/** A proposal. The side that didn't make it answers; the one that did can take it back. */
function DealViewCard({ deal, cityId, myUserId, steps }: Omit<Props, 'view' | 'work'> & { deal: HireDeal }) {
  const t = useText();
  const isMine = deal.proposed_by === myUserId;
  const answer = { padX: 8, gap: 4, iconSize: 16, style: { flexGrow: 1 } };
  const buttons = {
    accept: { icon: 'checkmark-circle', color: HIRE_COLORS.success, label: t('hdcx_accept'), act: steps.accept },
    counter: {
      icon: 'swap-horizontal',
      color: HIRE_COLORS.purple,
      label: t('hdcx_counter'),
      act: () => steps.openForm(deal),
    },
    decline: { icon: 'close-circle', color: HIRE_COLORS.danger, label: t('hdcx_decline'), act: steps.reject },
    withdraw: { icon: 'arrow-undo', color: HIRE_COLORS.danger, label: t('hdcx_withdraw'), act: steps.withdraw },
  } as const;
  return (
    <DealFrame title={t(isMine ? 'hdcx_your_proposal' : 'hdcx_incoming_proposal')} deal={deal}>
      <Terms {...{ deal, cityId }} />
      {steps.busy && <Spinner color={HIRE_COLORS.primary} />}
      {!steps.busy && (
        <Row wrap gap={6}>
          {proposalSteps(deal, myUserId).map((step) => {
            const { act, ...look } = buttons[step];
            return (
              <Button
                key={step}
                {...answer}
                {...look}
                look={step === 'withdraw' ? 'outlined' : 'filled'}
                onPress={() => act(deal.id)}
              />
            );
          })}
        </Row>
      )}
    </DealFrame>
  );
}
