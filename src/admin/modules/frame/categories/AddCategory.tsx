/*
 * Draws the form for a new category and hands the checked values to the caller's `add`. The id and
 * the label come first, then the fields that the module asks for. State holds only what was typed,
 * by field name, and everything else falls back to the field's initial text. The checks run one
 * after the other, and the first that fails shows an alert and keeps what was typed.
 */
import icons from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import { useState } from 'react';
import { LONGEST } from '@/constants/longest';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { wholeNumber } from '../wording';
import type { AddField } from './categories';

const NAMES = [
  { name: 'id', label: 'ID (slug)', initial: '' },
  { name: 'label', label: 'Label', initial: '' },
] as const;

type Props<Field extends string> = {
  fields: readonly AddField<Field>[];
  busy: boolean;
  /** Returns whether it went through. */
  add(values: Record<Field | 'id' | 'label', string>): Promise<boolean>;
};

export function AddCategory<Field extends string>({ fields, busy, add }: Props<Field>) {
  type Name = Field | 'id' | 'label';
  const all: AddField<Name>[] = [...NAMES, ...fields];
  // A name is missing here until its field is edited, which differs from an empty text: a field
  // that was emptied stays empty on screen, since the input falls back with `??`.
  const [typed, setTyped] = useState<Partial<Record<Name, string>>>({});

  async function submit() {
    // Here `||` also replaces an empty or blank text. A field with the initial text "50" that was
    // emptied is therefore sent as "50".
    const entries = all.map(({ name, initial }) => [name, typed[name]?.trim() || initial]);
    const values = Object.fromEntries(entries) as Record<Name, string>;
    // Both have an empty initial text, so a blank one is still empty here.
    if (!values.id || !values.label) return tell('Error', 'ID and label required');
    const wrong = all.find(({ name, isNumber }) => isNumber && wholeNumber(values[name]) === null);
    if (wrong) return tell('Error', `${wrong.label}: enter a valid number (0 or more)`);
    // Only a field named `icon` is looked up, by its own key in the Ionicons glyph map. Its
    // initial text is what the alert suggests.
    const unknown = all.find(({ name }) => name === 'icon' && !Object.hasOwn(icons, values[name]));
    if (unknown) return tell('Error', `There is no icon "${values[unknown.name]}". Try "${unknown.initial}".`);
    // Stops without clearing the form when the write fails, so that it can be sent again.
    if (!(await add({ ...values, id: values.id.toLowerCase() }))) return;
    setTyped({});
    tell('Added', `Category "${values.label}" created`);
  }

  return (
    <Stack gap={S.md} pad={S.md} radius={R.md} border={C.border}>
      <AdminText look="bodyStrong">Add New Category</AdminText>
      <Row wrap gap={S.sm}>
        {all.map(({ name, label, initial, isNumber }) => (
          <FormField
            key={name}
            label={label}
            editable={!busy}
            // The shortest that a module keeps.
            maxLength={LONGEST['event_categories.label']}
            autoCapitalize={name === 'label' ? 'words' : 'none'}
            keyboardType={isNumber ? 'number-pad' : 'default'}
            value={typed[name] ?? initial}
            onChange={(text: string) => setTyped({ ...typed, [name]: text })}
            style={{ flexGrow: 1, width: '46%' }}
          />
        ))}
      </Row>
      <Button size="md" label="Add Category" disabled={busy} onPress={submit} />
    </Stack>
  );
}
