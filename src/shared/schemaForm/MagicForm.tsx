/*
 * Lays out the visible questions of a form in groups and rows, with a button for those that are
 * folded away. The fields go through `visibleFields`, with `progressive` also through
 * `unfoldedFields`, and then through `groupedRows`, before each gets its `MagicField`. Answers and
 * errors are looked up by field key, and a change goes to the host as a new `values` object. Only
 * the unfolding is remembered here.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/listingForms';
import { type FormErrors, type FormValues, type MagicFormField, visibleFields } from '@/lib/items/formFields';
import { groupedRows, unfoldedFields } from './formLayout';
import { MagicField } from './MagicField';
import { useFormColors } from './useFormColors';

type Props<Question> = {
  fields?: readonly Question[] | null;
  values?: FormValues;
  onChange?: (values: FormValues) => void;
  /** Without it no field shows a microphone. */
  onVoicePress?: (field: Question) => void;
  errors?: FormErrors;
  /** Leaves out the groups' titles and panels. */
  compact?: boolean;
  /** Folds away the optional questions that have no answer. */
  progressive?: boolean;
};

/** Asks the questions of a category. The host keeps the answers. */
export function MagicForm<Question extends MagicFormField>({
  fields,
  values = {},
  errors = {},
  onChange,
  onVoicePress,
  compact,
  progressive,
}: Props<Question>) {
  const t = useText();
  const { accent } = useFormColors();
  // There is no way back: once unfolded, the form stays so until it is unmounted.
  const [isUnfolded, setUnfolded] = useState(false);
  const visible = visibleFields(fields, values);
  // This is decided anew on each render, so an error on a folded question brings it into view.
  const shown = progressive && !isUnfolded ? unfoldedFields(visible, values, errors) : visible;
  // Eight visible questions with five shown leave 3 for the button. Unfolded, the difference is 0
  // and the button goes.
  const folded = visible.length - shown.length;
  // This has to stay below the hooks, which must run in the same order on each render.
  if (visible.length === 0) return null;

  return (
    <Stack gap="lg">
      {groupedRows(shown).map(({ name, rows }) => {
        // Fields without a group carry the name '' and stand in a plain stack, as all groups do
        // with `compact`.
        const hasPanel = name !== '' && !compact;
        const Group = hasPanel ? Card : Stack;
        // The first field's key tells the runs apart, since one group's name can come up again
        // after another group.
        return (
          <Group key={rows[0]?.[0]?.key} gap="lg">
            {hasPanel && (
              <Text heading size="label" weight={900} color={accent}>
                {name.toUpperCase()}
              </Text>
            )}
            {rows.map((row) => (
              <Row key={row[0]?.key} align="flex-start" gap={10}>
                {row.map((field) => (
                  <MagicField
                    key={field.key}
                    field={field}
                    answer={values[field.key]}
                    error={errors[field.key]}
                    onChange={(answer) => onChange?.({ ...values, [field.key]: answer })}
                    onVoicePress={field.voice_input && onVoicePress ? () => onVoicePress(field) : undefined}
                  />
                ))}
              </Row>
            ))}
          </Group>
        );
      })}
      {folded > 0 && (
        <Stack gap="xs">
          <Button
            look="outlined"
            icon="add-circle"
            color={accent}
            label={t(byCount('x_magic_form_more_detail', folded), { n: folded })}
            onPress={() => setUnfolded(true)}
          />
          <Text size="meta" tone="muted" align="center">
            {t('x_magic_form_optional_helps_you_get_more')}
          </Text>
        </Stack>
      )}
    </Stack>
  );
}
