import type { ReactNode } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { RADIUS } from '@/design/theme/theme';
import type { HireConversationView, HireRole } from '@/lib/api/jobs/hireChat';
import type { HireDeal, HiredWork } from '@/lib/api/jobs/hireDeals';
import { useAreaName } from '@/shared/city/useAreaName';
import { DayAndPlace } from '../kit/DayAndPlace';
import { DEAL_STATUSES, findDealStatus } from '../public/dealStatuses';
import { HIRE_COLORS } from './hireChatProfiles';
import { answerLines, formatPay, labelIn } from './hireWords';
import type { DealSteps } from './useDeal';

const isOnTheTable = ({ status }: HireDeal) => status === 'proposed' || status === 'countered';
export const isUnderWay = (deal: HireDeal | null) => deal?.is_open === true && !isOnTheTable(deal);

type Props = { view: HireConversationView; cityId: string | null; myUserId: string; steps: DealSteps };

/** The proposal that waits for an answer, and the work that waits for its two confirmations. */
export function ActiveDealCard({ view: { active_deal: deal, work, my_role: myRole }, cityId, myUserId, steps }: Props) {
  if (deal && isUnderWay(deal))
    return (
      <CompletionCard work={deal} {...{ myRole, steps }} onConfirm={() => steps.confirm({ dealId: deal.id })}>
        <Terms {...{ deal, cityId }} place={work?.work_place} />
      </CompletionCard>
    );
  return (
    <>
      {work && (
        <CompletionCard
          {...{ work, myRole, steps }}
          onConfirm={() => steps.confirm({ engagementId: work.engagement_id })}
        >
          <DayAndPlace day={work.start_date} place={work.work_place} cityId={cityId} />
        </CompletionCard>
      )}
      {deal && isOnTheTable(deal) && <DealViewCard {...{ deal, cityId, myUserId, steps }} />}
    </>
  );
}

function DealStatusBadge({ status }: { status: string }) {
  const look = findDealStatus(status) ?? DEAL_STATUSES.proposed;
  const label = labelIn(look, useLanguage().lang);
  return <Pill label={label} icon={look.icon} iconSize={14} color={look.color} background={`${look.color}10`} />;
}

function DealFrame({ title, deal, children }: { title: string; deal: HiredWork; children: ReactNode }) {
  const { lang } = useLanguage();
  return (
    <Stack gap={8} pad={12} radius={RADIUS.md} background={HIRE_COLORS.card} border={HIRE_COLORS.primary}>
      <Row wrap gap={6} justify="space-between">
        <Text heading size="title" weight={800}>
          {title}
        </Text>
        <DealStatusBadge status={deal.status} />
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

function Detail({ icon, color = HIRE_COLORS.muted, text }: { icon: Glyph; color?: string; text: string }) {
  return (
    <Row gap={6}>
      <Icon name={icon} size={17} color={color} />
      <Text grow lines={2}>
        {text}
      </Text>
    </Row>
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

/** A proposal. The side that didn't make it answers. */
function DealViewCard({ deal, cityId, myUserId, steps }: Omit<Props, 'view'> & { deal: HireDeal }) {
  const t = useText();
  const isMine = deal.proposed_by === myUserId;
  const answer = { padX: 8, gap: 4, iconSize: 16, style: { flexGrow: 1 } };
  return (
    <DealFrame title={t(isMine ? 'hdcx_your_proposal' : 'hdcx_incoming_proposal')} deal={deal}>
      <Terms {...{ deal, cityId }} />
      {steps.busy && <Spinner color={HIRE_COLORS.primary} />}
      {!steps.busy && !isMine && (
        <Row wrap gap={6}>
          <Button
            {...answer}
            icon="checkmark-circle"
            color={HIRE_COLORS.success}
            label={t('hdcx_accept')}
            onPress={() => steps.accept(deal.id)}
          />
          <Button
            {...answer}
            icon="swap-horizontal"
            color={HIRE_COLORS.purple}
            label={t('hdcx_counter')}
            onPress={() => steps.openForm(deal)}
          />
          <Button
            {...answer}
            icon="close-circle"
            color={HIRE_COLORS.danger}
            label={t('hdcx_decline')}
            onPress={() => steps.reject(deal.id)}
          />
        </Row>
      )}
    </DealFrame>
  );
}

type WorkProps = { work: HiredWork; myRole: HireRole; steps: DealSteps; onConfirm(): void; children: ReactNode };

/** Work under way: what was agreed, and each side's confirmation. */
function CompletionCard({ work, myRole, steps, onConfirm, children }: WorkProps) {
  const t = useText();
  return (
    <DealFrame title={t('hdcx_complete_work')} deal={work}>
      {children}
      {(['employer', 'worker'] as const).map((side) => (
        <Detail
          key={side}
          icon={work[`${side}_confirmed`] ? 'checkmark-circle' : 'ellipse-outline'}
          color={work[`${side}_confirmed`] ? HIRE_COLORS.success : undefined}
          text={t(`hdcx_${side}_confirmed`)}
        />
      ))}
      {work[`${myRole}_confirmed`] ? (
        <Text weight={700} align="center" color={HIRE_COLORS.teal}>
          {t('hdcx_waiting_for_other_party_to')}
        </Text>
      ) : (
        <>
          {(work.employer_confirmed || work.worker_confirmed) && <Text>{t('hdcx_other_side_confirmed')}</Text>}
          <Button
            icon="checkmark-done"
            color={HIRE_COLORS.success}
            label={t('hdcx_work_done_confirm')}
            busy={steps.busy}
            onPress={onConfirm}
          />
        </>
      )}
    </DealFrame>
  );
}
