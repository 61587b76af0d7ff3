/*
 * Creates an option for a question, or edits one when an option is passed in. The form starts from
 * that option or from defaults, is checked on save, and goes to either the change or the add call.
 * The caller's onSaved follows a successful write and is skipped when the check fails.
 */
import { S } from '@/design/theme/admin';
import { addQuizOption, changeQuizOption, type QuizOption } from '@/lib/api/admin/quizQuestions';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { SwitchRow } from '../../kit/SwitchRow';
import { useForm } from '../../kit/useForm';
import { useWrite } from '../../kit/useWrite';
import { FormSheet } from './FormSheet';
import { leadingNumber } from './quizRules';

type Props = { questionId: string; option?: QuizOption; onClose(): void; onSaved(): void };

export function OptionEditor({ questionId, option, onClose, onSaved }: Props) {
  // A new option starts at sort order 100 and active. Its Active switch is not shown, so it is
  // created active.
  const { form, changedIn, isChanged, field } = useForm({
    value: option?.value_text ?? '',
    labelEn: option?.label_en ?? '',
    labelHi: option?.label_hi ?? '',
    sortOrder: String(option?.sort_order ?? 100),
    isActive: option?.is_active ?? true,
  });
  const save = useWrite(async () => {
    // Trimming makes a field of nothing but spaces count as empty. Returning here keeps the sheet
    // open with what was typed.
    if (!form.value.trim() || !form.labelEn.trim())
      return tell('Required', 'Both value and English label are required.');
    // The field holds text, so the number is read from it first. "20" goes out as 20, while a 0
    // goes out as null.
    const words = { ...form, sortOrder: leadingNumber(form.sortOrder) || null };
    // An existing option is sent just its changed fields, compared after the sort order was
    // converted; a new one is sent whole.
    if (option) await changeQuizOption(option.id, changedIn(words));
    else await addQuizOption(questionId, words);
    onSaved();
  });
  return (
    <FormSheet title={option ? 'Edit option' : 'New option'} save={save} isChanged={isChanged} onClose={onClose}>
      <FormField label="Value (stored — keep it stable, snake_case) *" autoCapitalize="none" {...field('value')} />
      <FormField label="Label (English) *" {...field('labelEn')} />
      <FormField label="Label (Hindi)" {...field('labelHi')} />
      <FormField label="Sort order" keyboardType="number-pad" maxLength={9} {...field('sortOrder')} />
      {option && <SwitchRow label="Active" style={{ marginHorizontal: -S.xl }} {...field('isActive')} />}
    </FormSheet>
  );
}
