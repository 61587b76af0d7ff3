import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { MARKETPLACE_FIELD_TYPES } from '@/lib/market/fieldDefs';
import { Button, IconButton } from '../../../kit/Button';
import { FormField } from '../../../kit/FormField';
import { Caption } from '../../frame/Tiles';
import { asFieldId, type FieldDraft, hasOptions } from './fieldDrafts';

const TEXTS = [
  { key: 'unit', label: 'UNIT', hint: 'km, kg, ₹…' },
  { key: 'label', label: 'LABEL', hint: 'Fuel type' },
  { key: 'hindi_label', label: 'HINDI LABEL', hint: 'ईंधन' },
  { key: 'placeholder', label: 'PLACEHOLDER', hint: 'e.g. Petrol' },
] as const;
const TYPES = MARKETPLACE_FIELD_TYPES.map((value) => ({ value, label: value }));

export function FieldEditor({ field, patch }: { field: FieldDraft; patch(changes: Partial<FieldDraft>): void }) {
  const options = field.options ?? [];
  return (
    <>
      <FormField
        label="FIELD ID (snake_case)"
        placeholder="fuel_type"
        autoCapitalize="none"
        autoCorrect={false}
        value={field.id}
        onChange={(typed: string) => patch({ id: asFieldId(typed) })}
      />
      {TEXTS.map(({ key, label, hint }) => (
        <FormField
          key={key}
          label={label}
          placeholder={hint}
          autoCorrect={false}
          value={field[key]}
          onChange={(typed: string) => patch({ [key]: typed })}
        />
      ))}
      <FormField
        kind="pick"
        label="TYPE"
        options={TYPES}
        value={field.type}
        onChange={(type: FieldDraft['type']) => patch({ type })}
      />
      {hasOptions(field) && (
        <>
          <Caption>{`OPTIONS (${options.length}) — required for ${field.type}`}</Caption>
          {[...options.entries()].map(([place, option]) => (
            <Row key={place} gap={S.sm}>
              <FormField
                placeholder={`Option ${place + 1}`}
                autoCorrect={false}
                value={option}
                onChange={(typed: string) => patch({ options: options.map((one, at) => (at === place ? typed : one)) })}
                style={{ flex: 1 }}
              />
              <IconButton
                icon="close"
                accessibilityLabel={`Remove option ${place + 1}`}
                onPress={() => patch({ options: options.filter((_, at) => at !== place) })}
              />
            </Row>
          ))}
          <Button size="sm" icon="add" label="Add option" onPress={() => patch({ options: [...options, ''] })} />
        </>
      )}
    </>
  );
}
