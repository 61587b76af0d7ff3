/*
 * Creates or edits a quiz question together with its targeting. One form holds both, but a save
 * writes them in two steps: first the question itself, then the targeting under its id. The id is
 * remembered between the steps, so a save that fails halfway can be repeated. That id also decides
 * the title, the answer types on offer and what closing the sheet does.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import {
  createQuizQuestion,
  type QuizQuestion,
  updateQuizQuestion,
  updateQuizTargeting,
} from '@/lib/api/admin/quizQuestions';
import { AdminText } from '../../kit/AdminText';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { SwitchRow } from '../../kit/SwitchRow';
import { ToggleChips } from '../../kit/ToggleChips';
import { useForm } from '../../kit/useForm';
import { useWrite } from '../../kit/useWrite';
import { FormSheet } from './FormSheet';
import { DEFAULT_ICON, leadingNumber } from './quizRules';

/**
 * The values are what is stored as the question's answer_type; the labels are for the picker
 * alone.
 */
const QUIZ_ANSWER_TYPES = [
  { value: 'single', label: 'Single choice' },
  { value: 'multi', label: 'Multi choice' },
  { value: 'bool', label: 'Yes / No' },
  { value: 'int', label: 'Number' },
] as const;
/**
 * Makes a choice whose label is the stored value itself, so 'rural' is shown as rural.
 */
const asOption = (value: string) => ({ value, label: value });
const QUIZ_GEO_TYPES = ['urban', 'semi_urban', 'rural'].map(asOption);
const QUIZ_LIFE_STAGES = ['student', 'early_career', 'family', 'established', 'senior'].map(asOption);
const LINES = { kind: 'area', inputStyle: { minHeight: 60 } } as const;
/**
 * Spread into the number fields before their own props, so a later prop wins. The sort order uses
 * that to drop the flex, which is meant for the fields that share a row.
 */
const NUMBER = { keyboardType: 'number-pad', maxLength: 9, style: { flex: 1 } } as const;

/**
 * Builds the form's starting values from a question, or the defaults for a new one. Numbers become
 * text because the fields edit text: a min_age of null gives '', a sort_order of 0 stays "0", and
 * a missing one gives "100". The icon uses || so that an empty string also falls back to the
 * default, where ?? would keep it.
 */
const formOf = (question?: QuizQuestion) => ({
  question_en: question?.question_en ?? '',
  question_hi: question?.question_hi ?? '',
  sub_en: question?.sub_en ?? '',
  sub_hi: question?.sub_hi ?? '',
  icon: question?.icon || DEFAULT_ICON,
  answer_type: question?.answer_type ?? 'single',
  sort_order: String(question?.sort_order ?? 100),
  category: question?.category ?? '',
  min_age: String(question?.min_age ?? ''),
  max_age: String(question?.max_age ?? ''),
  priority: String(question?.priority ?? 100),
  geo_types: question?.geo_types ?? [],
  life_stages: question?.life_stages ?? [],
  is_sensitive: question?.is_sensitive ?? false,
});

/**
 * Without a question the editor starts a new one. onSaved is also what closing calls once a
 * question was created here.
 */
type Props = { question?: QuizQuestion; onClose(): void; onSaved(): void };

export function QuestionEditor({ question, onClose, onSaved }: Props) {
  const { form, changedIn, isChanged, field } = useForm(formOf(question));
  // Kept from the create on: where the targeting fails after it, the next save must not make a second question.
  const [savedId, setSavedId] = useState(question?.id);

  // Runs in a fixed order: check, create or update, remember the id, then write the targeting. The
  // targeting needs an id, so it cannot come first. A failure in any step stops the run before
  // onSaved, which leaves the sheet open.
  const save = useWrite(async () => {
    if (!form.question_en.trim()) return tell('Required', 'Enter the English question text.');
    // The form with its number texts read as numbers. Priority alone has a fallback here: a 0 goes
    // out as null. The sort order and the ages are passed on just as leadingNumber gives them.
    const record = {
      ...form,
      sort_order: leadingNumber(form.sort_order),
      min_age: leadingNumber(form.min_age),
      max_age: leadingNumber(form.max_age),
      priority: leadingNumber(form.priority) || null,
    };
    // Worked out from the converted record, so the values in it are numbers, not the texts of the
    // fields.
    const changed = changedIn(record);
    if (savedId) await updateQuizQuestion(savedId, changed);
    // The ?? skips the create when an id is known. A new question is sent as the whole record, an
    // existing one as its changes only.
    const id = savedId ?? (await createQuizQuestion(record, form.answer_type));
    // Set before the targeting is written, so the id survives a failure there. The state itself
    // changes with the next render, which is why the rest of this run uses id and not savedId.
    setSavedId(id);
    // The two ages are one choice.
    const hasAge = 'min_age' in changed || 'max_age' in changed;
    // Both ages go out as soon as one of them changed. With 18 to 40 stored and the upper one set
    // to 50, changed holds max_age 50 and the spread adds min_age 18. When neither was touched,
    // the spread adds nothing and no age is sent.
    await updateQuizTargeting(id, { ...changed, ...(hasAge && { min_age: record.min_age, max_age: record.max_age }) });
    onSaved();
  });

  // When savedId differs from the id passed in, a question was created here though its save did
  // not finish. Closing then calls onSaved, so that the caller learns of the new question. The
  // same id narrows the answer type picker to the type already chosen.
  return (
    <FormSheet
      title={savedId ? 'Edit question' : 'New question'}
      save={save}
      isChanged={isChanged}
      onClose={savedId === question?.id ? onClose : onSaved}
    >
      <FormField
        {...LINES}
        label="Question (English) *"
        placeholder="e.g. What's your favourite cuisine?"
        {...field('question_en')}
      />
      <FormField {...LINES} label="Question (Hindi)" placeholder="वैकल्पिक" {...field('question_hi')} />
      <FormField {...LINES} label="Subtitle (English)" placeholder="Optional helper text" {...field('sub_en')} />
      <FormField {...LINES} label="Subtitle (Hindi)" placeholder="वैकल्पिक" {...field('sub_hi')} />
      <FormField label="Icon (Ionicons name)" placeholder={DEFAULT_ICON} autoCapitalize="none" {...field('icon')} />
      <FormField
        kind="pick"
        label={savedId ? 'Answer type (cannot change after creation)' : 'Answer type'}
        options={QUIZ_ANSWER_TYPES.filter(({ value }) => !savedId || value === form.answer_type)}
        {...field('answer_type')}
      />
      <FormField {...NUMBER} style={null} label="Sort order (lower = shown first)" {...field('sort_order')} />
      <AdminText heading look="bodyStrong" color={C.accentText}>
        TARGETING
      </AdminText>
      <AdminText look="small">
        Leave everything empty to ask ALL users. Set any of these to only ask matching users (age from DOB or the
        AGE_BAND answer; geo from the GEO_TYPE answer).
      </AdminText>
      <FormField
        label="Category (key, e.g. money / entertainment)"
        placeholder="uncategorized"
        autoCapitalize="none"
        {...field('category')}
      />
      <Row gap={S.md}>
        <FormField {...NUMBER} label="Min age" placeholder="—" {...field('min_age')} />
        <FormField {...NUMBER} label="Max age" placeholder="—" {...field('max_age')} />
        <FormField {...NUMBER} label="Priority" placeholder="100" {...field('priority')} />
      </Row>
      <ToggleChips label="Geo type (none selected = all)" options={QUIZ_GEO_TYPES} {...field('geo_types')} />
      <ToggleChips label="Life stage (none selected = all)" options={QUIZ_LIFE_STAGES} {...field('life_stages')} />
      <SwitchRow
        label="Sensitive (DPDP consent-gated)"
        meta="Only asked to users who granted profession/income or analytics consent."
        style={{ marginHorizontal: -S.xl }}
        {...field('is_sensitive')}
      />
      {savedId && (
        <AdminText look="small">
          After saving, tap "Options" on the question card to add or edit the choices users can pick from.
        </AdminText>
      )}
    </FormSheet>
  );
}
