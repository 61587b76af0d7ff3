import { useFormState } from '@/design/forms/useFormState';
import { emptyForm, type Mode, type PlacePostForm } from './placeForm';

export type PlaceFormState = {
  form: PlacePostForm;
  change: (fields: Partial<PlacePostForm>) => void;
  /** Answers one of the category's own questions. */
  answer: (key: string, value: unknown) => void;
};

export function usePlaceForm(mode: Mode | null): PlaceFormState {
  const [form, setForm] = useFormState('form', () => emptyForm(mode));
  return {
    form,
    change: (fields) => setForm((last) => ({ ...last, ...fields })),
    answer: (key, value) => setForm((last) => ({ ...last, fieldValues: { ...last.fieldValues, [key]: value } })),
  };
}
