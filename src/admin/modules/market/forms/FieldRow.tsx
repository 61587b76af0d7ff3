import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { plural } from '@/lib/values/numbers';
import { AdminText } from '../../../kit/AdminText';
import { Chip } from '../../../kit/Chip';
import { dotted } from '../../../kit/formats';
import { Press } from '../../../kit/Press';
import { FieldEditor } from './FieldEditor';
import { type FieldDraft, hasOptions } from './fieldDrafts';

const FLAGS = [
  { flag: 'card', label: 'On card' },
  { flag: 'highlight', label: 'Key spec' },
  { flag: 'locked', label: 'Locked (paid)' },
  { flag: 'required', label: 'Required' },
] as const;

type Props = {
  field: FieldDraft;
  isOpen: boolean;
  onToggle(): void;
  patch(changes: Partial<FieldDraft>): void;
  /** Left out on the first row. */
  onUp?(): void;
  /** Left out on the last row. */
  onDown?(): void;
  onDelete(): void;
};

export function FieldRow({ field, isOpen, onToggle, patch, onUp, onDown, onDelete }: Props) {
  const name = field.label || '(no label)';
  const options = hasOptions(field) ? plural(field.options?.length ?? 0, 'option') : null;
  return (
    <Stack role="group" aria-label={name} gap={S.sm} pad={S.md} radius={R.md} border={C.border}>
      <Press row gap={S.sm} expanded={isOpen} onPress={onToggle}>
        <Stack grow gap={3}>
          <AdminText look="rowTitle">
            {name}
            {field.required ? <AdminText color={C.badText}> *</AdminText> : null}
          </AdminText>
          <AdminText look="meta">{dotted(field.id || '(no id)', field.type, options)}</AdminText>
        </Stack>
        {field.locked ? <Icon name="lock-closed" size={14} color={C.accent} /> : null}
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={C.muted} />
      </Press>
      <Row wrap gap={S.sm}>
        {FLAGS.map(({ flag, label }) => (
          <Chip key={flag} label={label} active={field[flag]} onPress={() => patch({ [flag]: !field[flag] })} />
        ))}
      </Row>
      {isOpen && <FieldEditor field={field} patch={patch} />}
      <Row gap={S.sm} justify="flex-end">
        <Tool icon="arrow-up" label="Move up" onPress={onUp} />
        <Tool icon="arrow-down" label="Move down" onPress={onDown} />
        <Tool icon="trash-outline" label="Delete field" onPress={onDelete} />
      </Row>
    </Stack>
  );
}

const Tool = ({ icon, label, onPress }: { icon: Glyph; label: string; onPress?(): void }) => (
  <Press center pad={S.md} radius={R.md} label={label} disabled={!onPress} onPress={onPress}>
    <Icon name={icon} size={18} color={onPress ? C.ink : C.disabledText} />
  </Press>
);
