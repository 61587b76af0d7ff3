import { type FormErrors, type FormValues, isAnswered, type MagicFormField } from '@/lib/items/formFields';

/** What a folded form shows: what is required, answered or wrong. */
export const unfoldedFields = <Question extends MagicFormField>(
  visible: Question[],
  values: FormValues,
  errors: FormErrors,
) => visible.filter((field) => field.required || isAnswered(field, values) || errors[field.key]);

/** Runs of fields of the same group, each cut into rows of one field or of two halves. */
export function groupedRows<Question extends MagicFormField>(fields: Question[]) {
  const groups: { name: string; rows: Question[][] }[] = [];
  for (const field of fields) {
    const name = field.group ?? '';
    const previous = groups.at(-1);
    const rows = previous?.name === name ? previous.rows : [];
    if (rows.length === 0) groups.push({ name, rows });
    const last = rows.at(-1);
    if (last?.length === 1 && last[0]?.width === 'half' && field.width === 'half') last.push(field);
    else rows.push([field]);
  }
  return groups;
}
