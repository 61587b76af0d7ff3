import { type MarketplaceFieldDef, validateSchemaFields } from '@/lib/market/fieldDefs';

/** A draft carries what the editor has no box for too (limits, voice input, the options' Hindi), so a save keeps it. */
export type FieldDraft = MarketplaceFieldDef & {
  /** Follows the row through moves and changes of its id. It is not stored. */
  rowKey: number;
};

export const toDrafts = (fields: MarketplaceFieldDef[]): FieldDraft[] =>
  fields.map((field, rowKey) => ({ ...field, rowKey }));

export const hasOptions = ({ type }: FieldDraft) => type === 'select' || type === 'multiselect';

export const asFieldId = (typed: string) => typed.toLowerCase().replace(/[^a-z0-9_]/g, '_');

export function makeBlankField(drafts: FieldDraft[]): FieldDraft {
  let number = 1;
  while (drafts.some(({ id }) => id === `new_field_${number}`)) number += 1;
  const rowKey = Math.max(-1, ...drafts.map((draft) => draft.rowKey)) + 1;
  return { id: `new_field_${number}`, type: 'text', label: 'New field', rowKey };
}

export function moveField(drafts: FieldDraft[], index: number, step: -1 | 1): FieldDraft[] {
  const moved = [...drafts];
  moved.splice(index + step, 0, ...moved.splice(index, 1));
  return moved;
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
export const withoutKeys = (drafts: FieldDraft[]): MarketplaceFieldDef[] => drafts.map(({ rowKey, ...field }) => field);

/** The edited list, with what another admin has saved since it was loaded: only a field that both have changed is ours. */
export function mergedFields(
  loaded: MarketplaceFieldDef[],
  edited: MarketplaceFieldDef[],
  stored: MarketplaceFieldDef[],
) {
  const find = (fields: MarketplaceFieldDef[], id: string) => fields.find((field) => field.id === id);
  return [
    ...edited.flatMap((field) => (isSame(field, find(loaded, field.id)) ? (find(stored, field.id) ?? []) : field)),
    ...stored.filter(({ id }) => !find(loaded, id) && !find(edited, id)),
  ];
}

/** Why the list can't be saved, word for word: the app's error wording would take these sentences for technical ones. */
export function faultOf(drafts: FieldDraft[]): string | null {
  try {
    validateSchemaFields(drafts);
    return null;
  } catch (error) {
    return (error as Error).message;
  }
}
