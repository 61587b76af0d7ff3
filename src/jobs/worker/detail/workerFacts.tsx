import { useState } from 'react';
import { AVAILABLE_FOR_OPTIONS, WORK_HOURS_OPTIONS } from '@/constants/jobs/skillVocabulary';
import { metasForRole } from '@/constants/jobs/workerMetaCategories';
import { LANGUAGE_OPTIONS } from '@/constants/jobs/workerOptions';
import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import type { WorkerCardV3 } from '@/lib/api/jobs/workerCards';
import type { WorkerSkill } from '@/lib/api/jobs/workerSkills';
import { rightNow } from '@/lib/clock';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import { getOptionLabel, getQualificationLabel } from '../../catalogue/jobConstants';
import { Avatar } from '../../kit/Avatar';
import { Fact, Muted, Section } from '../../people/cardParts';
import { WorkAnswers } from '../../people/WorkAnswers';
import { ScoreDial, ScoreExplainer, TrustRow } from '../card/scoreWidgets';
import { labelOf, languageNames } from '../skill/skillLabels';

type Props = { worker: WorkerCardV3['worker'] };

const DAY_MS = 86_400_000;

export function WorkerHero({ worker, role }: Props & { role?: string }) {
  const t = useText();
  const { lang } = useLanguage();
  const [isExplaining, setExplaining] = useState(false);
  const daysAway = worker.last_active_at
    ? Math.floor((rightNow() - Date.parse(worker.last_active_at)) / DAY_MS)
    : Infinity;
  const months = Math.floor(worker.days_on_platform / 30);
  return (
    <Card>
      <Row gap="md">
        <Avatar name={worker.name} uri={worker.avatar_url} size={60} />
        <Stack grow>
          <Text size="h3" weight={900} lines={1}>
            {worker.name}
          </Text>
          <Text weight={700} color={C.primaryDark} lines={1}>
            {roleShort(role, lang) || t('wkd_worker')}
          </Text>
        </Stack>
      </Row>
      <Row gap={6} wrap>
        {worker.verification_level >= 2 && <Pill tone="success" icon="shield-checkmark" label={t('wkd_id_verified')} />}
        {!worker.is_active && <Pill tone="warn" icon="pause-circle-outline" label={t('wkd_not_looking')} />}
        {worker.available_now && <Pill tone="success" icon="ellipse" iconSize={8} label={t('wkd_free_now')} />}
        {daysAway <= 30 && (
          <Pill icon="time-outline" label={t(daysAway < 1 ? 'wkd_active_today' : 'wkd_active_days', { n: daysAway })} />
        )}
        {months >= 1 && <Pill icon="calendar-outline" label={t('wkd_months', { n: months })} />}
      </Row>
      <ScoreDial score={worker.skill_score} onWhy={() => setExplaining(!isExplaining)} />
      {isExplaining && <ScoreExplainer worker={worker} />}
      <TrustRow worker={worker} />
    </Card>
  );
}

export function HowTheyWork({ worker, skills }: Props & { skills: WorkerSkill[] }) {
  const t = useText();
  const { lang } = useLanguage();
  const { max_travel_km: km, highest_qualification: qualification } = worker;
  const facts = [
    {
      icon: 'language-outline',
      label: t('wkd_languages'),
      // The card's own list has a language that the filters' list lacks.
      value: languageNames(worker.languages.map((code) => getOptionLabel(LANGUAGE_OPTIONS, code, lang))).join(', '),
    },
    { icon: 'time-outline', label: t('wkd_hours'), value: labelOf(WORK_HOURS_OPTIONS, worker.work_hours, lang) },
    {
      icon: 'briefcase-outline',
      label: t('wkd_available_for'),
      value: worker.available_for.flatMap((kind) => labelOf(AVAILABLE_FOR_OPTIONS, kind, lang) || []).join(', '),
    },
    {
      icon: 'navigate-outline',
      label: t('wkd_travel'),
      value: [km && t('wkd_travels', { km }), worker.open_to_relocate && t('wkd_relocate')].filter(Boolean).join(' · '),
    },
    {
      icon: 'school-outline',
      label: t('wkd_education'),
      value: qualification === 'not_specified' ? '' : getQualificationLabel(qualification, lang),
    },
  ] as const;
  return (
    <Section icon="time" title={t('wkd_how')}>
      {facts.map((fact) => (
        <Fact key={fact.icon} {...fact} />
      ))}
      <WorkAnswers
        traits={worker.traits_json}
        kinds={skills.flatMap(({ category_group, role }) => metasForRole(category_group, role))}
      />
      {facts.every(({ value }) => !value) && <Muted text={t('wkd_nothing')} />}
    </Section>
  );
}
