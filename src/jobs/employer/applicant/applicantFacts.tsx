import { WORK_HOURS_OPTIONS } from '@/constants/jobs/skillVocabulary';
import { metasForRole } from '@/constants/jobs/workerMetaCategories';
import { Card } from '@/design/basics/Card';
import { InfoNote } from '@/design/basics/InfoNote';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { ApplicantCardView } from '@/lib/api/jobs/workerCards';
import { payRange } from '@/lib/jobs/payRange';
import { groupColor, groupShort, roleShort } from '@/lib/jobs/taxonomyLookups';
import { timeAgo } from '@/lib/values/ages';
import { compact } from '@/lib/values/numbers';
import { getQualificationLabel, getSkillLevelLabel } from '../../catalogue/jobConstants';
import { Avatar } from '../../kit/Avatar';
import { Fact, Muted, Rating, Section, Stats } from '../../people/cardParts';
import { percentText } from '../../people/figures';
import { RoleMark } from '../../people/RoleMark';
import { WorkAnswers } from '../../people/WorkAnswers';
import { labelOf, languageNames } from '../../worker/skill/skillLabels';
import { StatusPill } from '../StatusPill';
import { inWords, joined, yearsLabel } from './applicantWords';

type Props = { card: ApplicantCardView };

const LEVELS = [
  { en: 'Not verified', hi: 'असत्यापित', tone: 'neutral', icon: 'help-circle-outline' },
  { en: 'Phone verified', hi: 'फ़ोन सत्यापित', tone: 'neutral', icon: 'call-outline' },
  { en: 'ID verified', hi: 'ID सत्यापित', tone: 'success', icon: 'shield-checkmark' },
  { en: 'Fully verified', hi: 'पूर्ण सत्यापित', tone: 'success', icon: 'ribbon' },
] as const;

export function ApplicantHero({ card: { worker, history_with_me } }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const level = LEVELS[Math.min(3, worker.verification_level)] ?? LEVELS[0];
  const together = history_with_me.completed;
  return (
    <Card>
      <Row gap="md">
        <Avatar name={worker.name} uri={worker.avatar_url} size={60} />
        <Stack grow gap="xs">
          <Text size="h3" weight={900} lines={1}>
            {worker.name}
          </Text>
          <Row gap={6} wrap>
            <Pill icon={level.icon} tone={level.tone} label={level[lang]} />
            {worker.available_now && <Pill tone="success" icon="ellipse" iconSize={8} label={t('acx_free_now')} />}
          </Row>
          {worker.rating_overall ? (
            <Rating value={worker.rating_overall} after={`(${compact(worker.total_ratings)} ${t('acx_rated')})`} />
          ) : (
            <Muted text={t('acx_no_ratings_yet')} />
          )}
        </Stack>
      </Row>
      <Stats
        stats={[
          { icon: 'briefcase-outline', value: compact(worker.total_jobs_completed), label: t('acx_jobs_done') },
          { icon: 'time-outline', value: yearsLabel(worker.total_experience_months, lang), label: t('acx_experience') },
          {
            icon: 'chatbubble-ellipses-outline',
            color: C.info,
            value: percentText(worker.response_rate),
            label: t('acx_replies'),
          },
          {
            icon: 'repeat-outline',
            color: COLOR.successDark,
            value: percentText(worker.repeat_hire_rate),
            label: t('acx_rehired'),
          },
        ]}
      />
      {together > 0 && <InfoNote tone="good" text={t(byCount('acx_completed_many', together), { n: together })} />}
    </Card>
  );
}

export function AppliedFor({ card: { job, application, other_applications: others } }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const role = roleShort(job.role, lang);
  const pay = job.pay_min_paise && payRange(job.pay_min_paise, job.pay_max_paise, job.pay_unit, lang);
  return (
    <Card gap="sm">
      <Row gap="sm">
        <Text grow size="label" weight={800} color={C.hire}>
          {t('acx_applied_for')}
        </Text>
        <StatusPill status={application.status} />
      </Row>
      <Text size="title" weight={900} lines={2}>
        {job.title || role}
      </Text>
      <Muted text={joined([role, pay, timeAgo(application.applied_at, lang)])} />
      {application.cover_note ? (
        <Stack pad="md" radius={RADIUS.sm} background={C.primarySoft}>
          <Text leading={1.45}>{application.cover_note}</Text>
        </Stack>
      ) : null}
      {others > 0 && <Muted text={t(byCount('acx_also_applied_many', others), { n: others })} />}
    </Card>
  );
}

export function ApplicantSkills({ card: { skills } }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <Section
      icon="construct"
      title={t('acx_what_they_do')}
      hint={skills.length ? undefined : t('acx_they_haven_t_listed_any')}
    >
      {skills.map(({ id, role, category_group: group, is_match, jobs_completed_for_skill: done, ...skill }) => (
        <Row key={id} gap="sm" pad="sm" radius={RADIUS.sm} border={is_match ? groupColor(group) : COLOR.line}>
          <RoleMark role={role} color={groupColor(group)} />
          <Stack grow>
            <Row gap="xs" wrap>
              <Text shrink weight={900}>
                {roleShort(role, lang)}
              </Text>
              {is_match && <Pill tone="success" icon="checkmark" label={t('acx_this_job')} />}
            </Row>
            <Muted
              text={joined([
                groupShort(group, lang),
                getSkillLevelLabel(skill.skill_level_self, lang),
                done && t(byCount('wcpx_jobs', done), { n: done }),
              ])}
            />
          </Stack>
          {skill.skill_rating_community ? <Rating value={skill.skill_rating_community} /> : null}
        </Row>
      ))}
    </Section>
  );
}

export function Background({ card: { worker, job } }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { highest_qualification: qualification, expected_pay_min_paise: leastPay, max_travel_km: km } = worker;
  const history = inWords(worker.work_experience);
  // Only workers' own expectations have this unit.
  const perTask = worker.expected_pay_unit === 'per_task' ? t('mfx_per_task') : '';
  return (
    <Section icon="school" title={t('acx_background')}>
      <Fact
        label={t('acx_education')}
        value={joined([
          qualification !== 'not_specified' && getQualificationLabel(qualification, lang),
          worker.education_stream,
        ])}
      />
      <Fact label={t('acx_institution')} value={joined([worker.school_college_name, worker.education_year])} />
      <Fact label={t('acx_languages')} value={languageNames(worker.languages).join(', ')} />
      <Fact
        label={t('acx_expected_pay')}
        value={
          leastPay ? payRange(leastPay, worker.expected_pay_max_paise, worker.expected_pay_unit, lang) + perTask : ''
        }
      />
      <Fact
        label={t('acx_work_hours')}
        value={labelOf(WORK_HOURS_OPTIONS, worker.work_hours, lang) || worker.work_hours}
      />
      <Fact label={t('acx_will_travel')} value={km ? t('mwp_km', { km }) : null} />
      <WorkAnswers hasIcons={false} traits={worker.traits_json} kinds={metasForRole(job.category_group, job.role)} />
      {worker.certifications.map(inWords).map((name) => (
        <Pill key={name} icon="ribbon-outline" color={C.info} background={C.infoSoft} label={name} />
      ))}
      {history ? (
        <Text size="meta" leading={1.5} tone="body">
          {history}
        </Text>
      ) : null}
    </Section>
  );
}
