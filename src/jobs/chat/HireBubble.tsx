import { useNavigation } from '@react-navigation/native';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { JobPay } from '@/lib/api/jobs/cardTypes';
import type { HireMessage } from '@/lib/api/jobs/hireChat';
import type { Metadata } from '@/lib/chat/chatModel';
import { payRange } from '@/lib/jobs/payRange';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import { formatDate } from '@/lib/values/dates';
import { ListBubble, SystemLine } from '@/shared/chat/bubbles/ListBubble';
import { startOf } from '../detail/cardFacts';
import { DayAndPlace } from '../kit/DayAndPlace';
import { DEAL_STATUSES } from '../public/dealStatuses';
import { HIRE_COLORS, MESSAGE_TYPES } from './hireChatProfiles';
import { answerLines, formatPay, wordsOf } from './hireWords';

const DEAL_STEPS = new Map([
  ['deal_proposal', DEAL_STATUSES.proposed],
  ['deal_counter', DEAL_STATUSES.countered],
  ['deal_accepted', DEAL_STATUSES.accepted],
  ['deal_rejected', DEAL_STATUSES.rejected],
]);
type JobStart = Parameters<typeof startOf>[0];

const onSide = (isMine: boolean) =>
  ({ alignSelf: isMine ? 'flex-end' : 'flex-start', maxWidth: '85%', marginVertical: 5 }) as const;

/** A message that is no plain text or picture. */
export function HireBubble({ row, isMine }: { row: HireMessage; isMine: boolean }) {
  const t = useText();
  const { lang } = useLanguage();
  const words = wordsOf(row, lang);
  const facts = row.metadata ?? {};

  const step = DEAL_STEPS.get(row.message_type ?? '');
  if (step) {
    return (
      <Row
        gap={8}
        pad={10}
        radius={RADIUS.md}
        background={`${step.color}12`}
        border={`${step.color}55`}
        style={onSide(isMine)}
      >
        <Icon name={step.icon} size={18} color={step.color} />
        <Stack gap={2} style={{ flexShrink: 1 }}>
          <Text weight={700}>
            {facts.pay_paise ? `${words} — ${formatPay(facts.pay_paise, facts.pay_unit, lang)}` : words}
          </Text>
          <DayAndPlace {...dayAndPlaceOf(facts)} />
        </Stack>
      </Row>
    );
  }
  switch (row.message_type) {
    case 'job_context':
      return <JobContext facts={facts} />;
    case 'scoping_response':
      return <Requirements answers={facts} isMine={isMine} />;
    case 'system':
    case 'rating_prompt':
      return <SystemLine hasIcon text={words} />;
    case 'completion_request':
      return (
        <Pill
          label={words}
          tone={facts.both_confirmed ? 'success' : 'neutral'}
          icon={facts.both_confirmed ? MESSAGE_TYPES.completion_request.icon : 'checkmark'}
          style={{ alignSelf: 'center', marginTop: 8 }}
        />
      );
    default: {
      const content = words || (row.message_type === 'location' ? t('hcx_shared_location') : '');
      const time = formatDate(row.created_at, lang, 'chatTime');
      return <ListBubble row={{ ...row, content }} isMine={isMine} time={time} />;
    }
  }
}

function dayAndPlaceOf(facts: Metadata) {
  const { start_date: day, work_place: place, city_id: cityId } = facts as Record<string, string | undefined>;
  return { day, place, cityId };
}

function JobContext({ facts }: { facts: Metadata }) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { job_card_id: cardId, title, role, cover_note } = facts as Record<string, string | undefined>;
  const { pay_min_paise, pay_max_paise, pay_unit } = facts as Partial<JobPay>;
  const start = dayAndPlaceOf(facts);
  return (
    <Tap
      gap={3}
      pad={12}
      radius={RADIUS.md}
      background={MODULE.jobs.tint}
      style={{ marginVertical: 5 }}
      disabled={!cardId}
      onPress={() => cardId && navigation.navigate('JobCardDetail', { cardId })}
    >
      <Row gap={6}>
        <Icon name="briefcase" size={14} color={HIRE_COLORS.primary} />
        <Text grow size="label" weight={800} color={HIRE_COLORS.primary}>
          {t('hcx_about_this_job').toUpperCase()}
        </Text>
        {cardId && <Icon name="chevron-forward" size={16} color={HIRE_COLORS.primary} />}
      </Row>
      <Text weight={800} lines={2}>
        {title || roleShort(role, lang) || t('hcx_job')}
      </Text>
      <Text size="meta" tone="body">
        {[roleShort(role, lang), pay_min_paise && payRange(pay_min_paise, pay_max_paise, pay_unit, lang)]
          .filter(Boolean)
          .join(' · ')}
      </Text>
      {facts.urgency ? <DayAndPlace {...start} day={start.day ?? startOf(facts as JobStart, lang)} /> : null}
      {cover_note ? (
        <Stack gap={2} pad={8} radius={RADIUS.sm} background={COLOR.surface}>
          <Text size="label" tone="muted">
            {t('hcx_they_wrote')}
          </Text>
          <Text style={{ fontStyle: 'italic' }}>{cover_note}</Text>
        </Stack>
      ) : null}
    </Tap>
  );
}

function Requirements({ answers, isMine }: { answers: Metadata; isMine: boolean }) {
  const t = useText();
  const lines = answerLines(answers, useLanguage().lang);
  if (lines.length === 0) return null;
  return (
    <Stack gap={4} pad={12} radius={RADIUS.md} background={MODULE.news.tint} style={onSide(isMine)}>
      <Text size="label" weight={800} color={HIRE_COLORS.info}>
        {t('hcx_requirements')}
      </Text>
      {lines.map(({ key, label, value }) => (
        <Text key={key}>
          <Text weight={700}>{label}</Text>: {value}
        </Text>
      ))}
    </Stack>
  );
}
