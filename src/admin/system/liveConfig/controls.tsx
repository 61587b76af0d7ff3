/*
 * Small controls shared by the live config tabs: a switch, a trash button, a field that saves on
 * leaving and a large field for JSON. Only SavingField holds state, namely the text being typed.
 */
import type { ComponentProps } from 'react';
import { useState } from 'react';
import { C } from '@/design/theme/admin';
import { IconButton } from '../../kit/Button';
import { FormField } from '../../kit/FormField';
import { Press } from '../../kit/Press';
import { Knob } from '../../kit/SwitchRow';

type ToggleProps = { label: string; on: boolean; onChange(on: boolean): unknown };

/**
 * Keeps no state and only reports the opposite of what it was given, so the knob moves once the
 * parent passes a new value.
 */
export const Toggle = ({ label, on, onChange }: ToggleProps) => (
  <Press role="switch" label={label} selected={on} hitSlop={8} onPress={() => onChange(!on)}>
    <Knob on={on} />
  </Press>
);

/**
 * Asks nothing itself: whoever uses it has to confirm before deleting.
 */
export const TrashButton = ({ label, onPress }: { label: string; onPress(): unknown }) => (
  <IconButton
    icon="trash-outline"
    size={34}
    tint={C.badText}
    bg={C.badSoft}
    accessibilityLabel={label}
    onPress={onPress}
  />
);

type FieldProps = Pick<ComponentProps<typeof FormField>, 'label' | 'style' | 'editable'> & {
  stored: string;
  /** Its name for screen readers. */
  name: string;
  placeholder?: string;
  keyboardType?: 'number-pad';
  /** Called with a text other than the stored one. */
  onSave(text: string): unknown;
};

/** A field that saves when it is left. After that it shows what is stored, so that nothing looks saved that isn't. */
export function SavingField({ stored, name, onSave, ...field }: FieldProps) {
  // Undefined means that nothing is being typed and the stored text shows. An empty text is
  // different: it is an edit that clears the field.
  const [typed, setTyped] = useState<string>();
  async function leave() {
    if (typed !== undefined && typed !== stored) await onSave(typed);
    // Drops the typed text only if it is still the one just handled. If "12" is being saved and
    // the box meanwhile becomes "123", the newer text stays.
    setTyped((now) => (now === typed ? undefined : now));
  }
  return <FormField {...field} accessibilityLabel={name} value={typed ?? stored} onChange={setTyped} onBlur={leave} />;
}

/**
 * Correction and capitals are off because they would alter keys and quotes in the JSON.
 */
export const JsonField = (field: { label: string; value: string; onChange(text: string): void }) => (
  <FormField
    {...field}
    kind="area"
    autoCapitalize="none"
    autoCorrect={false}
    spellCheck={false}
    inputStyle={{ minHeight: 220, fontFamily: 'monospace' }}
  />
);

export const asJsonText = (document: unknown) => JSON.stringify(document, null, 2);
