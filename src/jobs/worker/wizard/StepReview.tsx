/*
 * Shows the worker a preview of their card from the wizard's form, before it is saved. The basics
 * come first, then the answers that belong to the chosen kind of work, each turned from a stored
 * value into words in the current language. It only reads the form and the kind it is given. The
 * verified phone badge is the one part that comes from elsewhere, the worker's own profile.
 */
import { AVAILABLE_FOR_OPTIONS, TRAVEL_OPTIONS, WORK_HOURS_OPTIONS } from '@/constants/jobs/skillVocabulary';
import type { MetaCategory, MetaKey } from '@/constants/jobs/workerMetaCategories';
import { Card } from '@/design/basics/Card';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import { useMyProfile } from '@/state/useMyProfile';
import { Fact } from '../../people/cardParts';
import { ANSWERS, WorkAnswers } from '../../people/WorkAnswers';
import { labelOf, languageNames } from '../skill/skillLabels';
import { StepHeading } from './questionSteps';
import { fieldIcon, roleIcon } from './wizardIcons';
import { isAnswered, type WorkerForm } from './workerForm';

const SIGNS: Record<MetaKey, string> = { TRADE: '🛠️', CARE: '🏠', DRIVE: '🛵', SKILL: '🎓' };
/**
 * Shorter labels for rows whose question would be too long on a card. Keys that aren't listed use
 * the field's own label, so the type admits undefined to make the fallback necessary.
 */
const ROW_LABELS: Record<string, TextKey | undefined> = {
  years_experience: 'wpc_row_years',
  highest_qualification: 'wpc_row_qualification',
};

/** The card as it will be. */
export function StepReview({ form, meta }: { form: WorkerForm; meta: MetaCategory }) {
  const t = useText();
  const { lang } = useLanguage();
  // Undefined while there is no profile, and then the badge is left out.
  const hasVerifiedPhone = useMyProfile()?.phone_verified;
  // Fields with a key in ANSWERS are skipped in the rows, because WorkAnswers receives the whole
  // set of answers under this kind's key. Drawing them in both places would show them twice. The
  // remaining fields need an answer to get a row. A single answer and a list are flattened to one
  // shape, and an answer that its options don't know is shown as stored. Until a role is chosen,
  // the kind's label stands as the title.
  return (
    <>
      <StepHeading title={`${SIGNS[meta.key]} ${t('wpc_employers_see_you')}`} lead={t('wpc_looks_good')} />
      <Card border={COLOR.lineStrong} style={{ borderTopWidth: 4, borderTopColor: meta.color }}>
        <Row gap="md">
          <IconTile name={roleIcon(form.role)} size={52} color={meta.color} />
          <Stack grow gap={2}>
            <Text size="title" weight={900}>
              {roleLabel(form.role, lang) || meta.label[lang]}
            </Text>
            <Pill icon={meta.icon} label={meta.label[lang]} color={meta.color} background={COLOR.bg} />
          </Stack>
          <Pill tone="success" label={t('wpc_new')} />
        </Row>
        <Said icon="language-outline" label={t('wpc_speaks')} words={languageNames(form.languages)} />
        <Said icon="time-outline" label={t('wpc_when')} words={[labelOf(WORK_HOURS_OPTIONS, form.workHours, lang)]} />
        <Said icon="navigate-outline" label={t('wpc_travel')} words={[labelOf(TRAVEL_OPTIONS, form.travel, lang)]} />
        <Said
          icon="briefcase-outline"
          label={t('wpc_looking_for')}
          words={form.availableFor.map((kind) => labelOf(AVAILABLE_FOR_OPTIONS, kind, lang))}
        />
        {meta.fields
          .filter(({ key }) => !(key in ANSWERS) && isAnswered(form.answers[key]))
          .map(({ key, label, options }) => (
            <Said
              key={key}
              icon={fieldIcon(key)}
              label={ROW_LABELS[key] ? t(ROW_LABELS[key]) : label[lang]}
              words={[form.answers[key] ?? []].flat().map((answer) => labelOf(options, answer, lang) || answer)}
            />
          ))}
        <WorkAnswers traits={{ preferences: { [meta.key]: form.answers } }} kinds={[meta.key]} />
        <Row gap="sm" wrap>
          {hasVerifiedPhone && <Pill tone="success" icon="shield-checkmark" label={t('wpc_verified_phone')} />}
          <Pill tone="success" icon="checkmark-circle" label={t('wpc_profile_complete')} />
        </Row>
      </Card>
      <Text size="meta" leading={1.45} tone="muted">
        {t('wpc_edit_later_pre')}
        <Text weight={800}>{t('wpc_edit_later_bold')}</Text>.
      </Text>
    </>
  );
}

/**
 * Joins the words into the one value that Fact takes. No words give an empty string, and the dash
 * goes along as the text for an unset fact.
 */
const Said = ({ words, ...fact }: { icon: Glyph; label: string; words: string[] }) => (
  <Fact {...fact} value={words.join(', ')} unset="—" />
);
