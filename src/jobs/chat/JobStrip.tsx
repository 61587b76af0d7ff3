import { useNavigation } from '@react-navigation/native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { useWordWidth } from '@/design/theme/textScale';
import { MODULE } from '@/design/theme/theme';
import type { HireConversationView } from '@/lib/api/jobs/hireChat';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import { HIRE_COLORS } from './hireChatProfiles';
import { formatPay } from './hireWords';

const LINK = { look: 'text', color: HIRE_COLORS.primary, padX: 6, gap: 3, text: { size: 'meta' } } as const;

type Props = { view: HireConversationView; onRing?(): void; onDeal?(): void };

/** What the conversation is about, and what can be done about it. In the header these buttons would hide the name. */
export function JobStrip({ view, onRing, onDeal }: Props) {
  const t = useText();
  const navigation = useNavigation();
  const room = useWordWidth('meta', 1.6); // with very large letters the buttons go below
  const { job, my_role } = view;
  // Once the chat is closed, the worker's own card is where another one begins.
  const applicationId = view.is_closed ? null : view.application_id;
  const { employer_id: employerUserId, worker_profile_id: workerProfileId } = view.conversation;
  return (
    <Row wrap padX={6} background={MODULE.jobs.tint}>
      <Stack grow style={{ flexBasis: room }}>
        {job ? (
          <Tap row onPress={() => navigation.navigate('JobCardDetail', { cardId: job.id })}>
            <Subject view={view} />
          </Tap>
        ) : (
          <Subject view={view} />
        )}
      </Stack>
      {my_role === 'employer' && applicationId && (
        <Button
          {...LINK}
          label={t('hcx_card')}
          onPress={() => navigation.navigate('ApplicantCard', { applicationId })}
        />
      )}
      {/* Where the number of whoever is hired stands. */}
      {my_role === 'employer' && !applicationId && workerProfileId && (
        <Button
          {...LINK}
          label={t('hcx_card')}
          onPress={() => navigation.navigate('WorkerDetail', { workerProfileId })}
        />
      )}
      {my_role === 'worker' && employerUserId && (
        <Button
          {...LINK}
          label={t('hcx_employer')}
          onPress={() => navigation.navigate('EmployerDetail', { employerUserId })}
        />
      )}
      {onRing && (
        <Tap center label={t('hcx_send_urgent_hire_alert')} onPress={onRing}>
          <Icon name="notifications" size={20} color={HIRE_COLORS.danger} />
        </Tap>
      )}
      {onDeal && <Button {...LINK} icon="document-text" label={t('hcx_deal')} onPress={onDeal} />}
    </Row>
  );
}

function Subject({ view: { job, context, is_closed } }: { view: HireConversationView }) {
  const t = useText();
  const { lang } = useLanguage();
  const label = job?.title ?? roleShort(context.label, lang);
  const facts = job && [
    roleShort(job.role, lang),
    job.pay_min_paise && formatPay(job.pay_min_paise, job.pay_unit, lang),
    job.status !== 'active' && t('hcx_closed_2'),
  ];
  return (
    <Row grow gap={8} pad={6}>
      <Icon name={is_closed ? 'lock-closed' : 'briefcase'} size={15} color={HIRE_COLORS.primary} />
      <Stack grow>
        <Text size="meta" weight={800} numberOfLines={1}>
          {is_closed ? t('hcx_closed', { label }) : label}
        </Text>
        {facts && (
          <Text size="label" tone="body" numberOfLines={1}>
            {facts.filter(Boolean).join(' · ')}
          </Text>
        )}
      </Stack>
    </Row>
  );
}
