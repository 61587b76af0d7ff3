/*
 * Turns an employer's stored answers into labelled lines of text for readers of the job. The
 * schema sets the order and the fields, so an answer whose field has left the form is ignored.
 * Each remaining answer is worded according to the widget its field would be asked with.
 */
import type { FieldSchema, Hints } from '@/constants/jobs/formSchema';
import type { Lang } from '@/design/language/language';
import { at } from '@/design/texts/jobs';
import type { GivenAnswers } from '@/lib/api/jobs/cardTypes';
import { formatPay } from '@/lib/jobs/payRange';
import { isShown, optionsOf, widgetOf, wordsOf } from './formSchema';
import type { PayAnswer } from './PaySlider';

type Areas = { labelOf(id: string): string | null | undefined };

function textOf(answer: unknown, field: FieldSchema | null, hints: Hints, lang: Lang, areas: Areas): string {
  // A list is worded item by item with the same field and hints, so ['sun', 'mon'] becomes two
  // labels joined by a comma.
  if (Array.isArray(answer)) return answer.map((one) => textOf(one, field, hints, lang, areas)).join(', ');
  if (typeof answer === 'boolean') return at(answer ? 'yes' : 'no', lang);
  const widget = widgetOf(field, hints);
  if (widget === 'PaySlider') {
    const { min, max, unit } = answer as PayAnswer;
    // The answer is multiplied by 100 for formatPay: 500 is passed as 50000 and printed as ₹500.
    return formatPay((min ?? 0) * 100, (max ?? 0) * 100, unit, lang);
  }
  const typed = String(answer);
  if (widget === 'NeighborhoodPicker') return areas.labelOf(typed) ?? '';
  const own = hints['ui:options']?.find(({ value }) => String(value) === typed)?.label;
  return own ?? (widget === 'VoiceField' ? typed : (optionsOf([typed], hints, lang)[0]?.label ?? typed));
}

/** What an employer has answered to the operators' questions, as readers of the job see it. */
export const givenAnswers = ({ schema_json: schema, ui_json: ui, answers }: GivenAnswers, lang: Lang, areas: Areas) =>
  Object.entries(schema.properties ?? {}).flatMap(([key, field]) => {
    const hints = ui[key] ?? {};
    const answer = answers[key];
    // Tested against null and undefined, not for truth, so a plain false still reaches the reader
    // as "no".
    if (answer === undefined || answer === null || !isShown(hints, answers)) return [];
    const value = textOf(answer, field, hints, lang, areas);
    // An answer with no wording, such as an area without a label, loses its whole line.
    return value ? [{ key, label: wordsOf(key, schema, hints, lang).label, value }] : [];
  });
