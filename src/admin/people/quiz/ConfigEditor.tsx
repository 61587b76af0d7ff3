/*
 * Lets an admin edit the quiz's frequency caps, one number field per cap. A fixed table of config
 * keys drives the fields, and the same key binds a field to the form and looks its value up when
 * saving. The caller hears of a save only after the write has gone through.
 */
import { type QuizConfig, updateQuizConfig } from '@/lib/api/admin/quizInsights';
import { AdminText } from '../../kit/AdminText';
import { FormField } from '../../kit/FormField';
import { useForm } from '../../kit/useForm';
import { useWrite } from '../../kit/useWrite';
import { FormSheet } from './FormSheet';
import { leadingNumber } from './quizRules';

/**
 * The keys must be those of QuizConfig, since each one is passed to the form's field(). The order
 * here is the order on screen.
 */
const CAPS = [
  ['daily_cap', 'Questions per day (1–3, engagement = answer or skip)'],
  ['weekly_cap', 'Questions per week (1–6)'],
  ['min_gap_minutes', 'Minimum gap between prompts (minutes)'],
  ['skip_cooldown_days', 'Skip cooldown before re-ask (days)'],
  ['max_skips', 'Skips before a question is retired for the user'],
] as const;

/** How often a person may be asked. An empty field or a 0 keeps the stored cap. */
export function ConfigEditor({ config, onClose, onSaved }: { config: QuizConfig; onClose(): void; onSaved(): void }) {
  const { changed, isChanged, field } = useForm<Record<keyof QuizConfig, string | number>>(config);
  const save = useWrite(
    async () => {
      // A cap that was not edited is missing from changed and becomes '' here. The || turns a
      // typed 0 into null as well.
      await updateQuizConfig((cap) => leadingNumber(String(changed[cap] ?? '')) || null);
      onSaved();
    },
    { failed: 'Check bounds: 1-3/day, 1-6/week.' },
  );
  return (
    <FormSheet title="Frequency caps" save={save} isChanged={isChanged} onClose={onClose}>
      {CAPS.map(([cap, label]) => (
        <FormField key={cap} label={label} keyboardType="number-pad" maxLength={9} {...field(cap)} />
      ))}
      <AdminText look="small">
        Caps are enforced in the database (quiz_next_questions), so no client build or update can exceed them.
      </AdminText>
    </FormSheet>
  );
}
