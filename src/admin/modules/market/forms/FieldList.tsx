import { useState } from 'react';
import { plural } from '@/lib/values/numbers';
import { AdminText, EmptyLine } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { confirm } from '../../../kit/dialogs';
import { Box } from '../Box';
import { FieldRow } from './FieldRow';
import { type FieldDraft, makeBlankField, moveField } from './fieldDrafts';

type Props = { targetName: string; drafts: FieldDraft[]; onChange(drafts: FieldDraft[]): void };

export function FieldList({ targetName, drafts, onChange }: Props) {
  const [openRow, setOpenRow] = useState<number | null>(null);
  const locked = drafts.filter((field) => field.locked).length;

  function addField() {
    const field = makeBlankField(drafts);
    onChange([...drafts, field]);
    setOpenRow(field.rowKey);
  }

  async function deleteField(field: FieldDraft) {
    const message = `"${field.label || field.id || 'Field'}" will be dropped from the form for ${targetName}. Answers already saved on existing listings stay in the database but stop being shown.`;
    if (!(await confirm({ title: 'Remove this field?', message, yes: 'Remove', isDestructive: true }))) return;
    onChange(drafts.filter((other) => other !== field));
    setOpenRow(null);
  }

  return (
    <>
      <Box tone={locked > 0 ? 'accent' : 'neutral'}>
        <AdminText look="rowTitle">
          {locked} of {plural(drafts.length, 'field')} locked
        </AdminText>
        <AdminText>
          Locked fields are exactly what buyers pay NC to reveal. If none are locked, the unlock buys nothing but the
          chat.
        </AdminText>
      </Box>
      {drafts.length === 0 && <EmptyLine>No fields yet. Add one below.</EmptyLine>}
      {drafts.map((field, index) => (
        <FieldRow
          key={field.rowKey}
          field={field}
          isOpen={field.rowKey === openRow}
          onToggle={() => setOpenRow(field.rowKey === openRow ? null : field.rowKey)}
          patch={(changes) => onChange(drafts.map((other) => (other === field ? { ...field, ...changes } : other)))}
          onUp={index > 0 ? () => onChange(moveField(drafts, index, -1)) : undefined}
          onDown={index < drafts.length - 1 ? () => onChange(moveField(drafts, index, 1)) : undefined}
          onDelete={() => deleteField(field)}
        />
      ))}
      <Button size="md" icon="add" label="Add field" onPress={addField} />
    </>
  );
}
