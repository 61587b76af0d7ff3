import { inSentence, rentalCatLabel } from '@/constants/categoryLabelsHi';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Asked } from '@/design/forms/Asked';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { useText } from '@/design/texts/rentals';
import { magicFormProgress } from '@/lib/items/formFields';
import { MagicForm } from '@/shared/schemaForm/MagicForm';
import { VoiceField } from '@/shared/speech/VoiceField';
import { StepHeading } from './StepHeading';
import type { Wizard } from './useRentalForm';

const LONGEST_TITLE = 100;

export function DetailsStep({ draft, change, schema, neighborhoods, neighborhood, cityLabel }: Wizard) {
  const t = useText();
  const { lang } = useLanguage();
  const spoken = lang === 'hi' ? 'hi-en' : 'en';
  return (
    <>
      <StepHeading title={t('ar_listing_details')}>{t('ar_help_renters')}</StepHeading>
      <Asked name="title">
        <Question required label={t('ar_f_title')}>
          <VoiceField
            append
            lang={spoken}
            label={t('ar_f_title')}
            placeholder={t('ar_f_title_ph')}
            helpText={t('ar_f_speak_tip')}
            maxLength={LONGEST_TITLE}
            value={draft.title}
            onChange={(title) => change({ title })}
          />
          <Text size="label" tone="muted" align="right">
            {draft.title.length}/{LONGEST_TITLE}
          </Text>
        </Question>
      </Asked>
      <Question label={t('ar_f_desc')}>
        <VoiceField
          append
          multiline
          lang={spoken}
          label={t('ar_f_desc')}
          placeholder={t('ar_f_desc_ph')}
          maxLength={1000}
          value={draft.descriptionText}
          onChange={(descriptionText) => change({ descriptionText })}
        />
      </Question>
      {!neighborhoods.isNone && (
        <Asked name="neighborhood">
          <Question required label={`${t('ar_f_location')} (${cityLabel})`}>
            <SearchablePicker
              required
              lang={lang}
              title={t('ar_f_pick_area')}
              searchPlaceholder={t('df_find_area')}
              items={neighborhoods.options}
              loading={neighborhoods.loading}
              value={neighborhood?.id}
              onChange={(item) => change({ neighborhoodId: item && String(item.id) })}
              triggerLabel={neighborhood?.label ?? t('ar_f_pick_area')}
              triggerLeadingIcon="location-outline"
              isPlaceholder={!neighborhood}
            />
          </Question>
        </Asked>
      )}
      {schema.status !== 'missing' && (
        <LoadState status={schema.status} error={schema.error} onRetry={schema.reload}>
          <CategoryQuestions {...{ draft, change }} />
        </LoadState>
      )}
    </>
  );
}

function CategoryQuestions({ draft: { schema, values, errors }, change }: Pick<Wizard, 'draft' | 'change'>) {
  const t = useText();
  const { lang } = useLanguage();
  if (!schema?.fields.length) return null;
  const noun = rentalCatLabel(schema.id, inSentence(schema.label), lang) || t('ar_listing_noun');
  return (
    <>
      <Row gap="sm" align="flex-start">
        <Stack grow>
          <StepHeading title={t('x_add_rental_about_your', { v: noun })}>
            {t('x_add_rental_only_what_applies_to_this')}
          </StepHeading>
        </Stack>
        <Pill
          tone="brand"
          label={t('x_add_rental_done', { v: Math.round(magicFormProgress(schema.fields, values) * 100) })}
        />
      </Row>
      <MagicForm
        progressive
        fields={schema.fields}
        {...{ values, errors }}
        onChange={(answers) => change({ values: answers, errors: {} })}
      />
    </>
  );
}
