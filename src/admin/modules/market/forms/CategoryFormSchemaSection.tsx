import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import {
  type AdminCategory,
  adminListCategories,
  adminSaveCategoryFields,
  adminSaveSubcategoryFields,
} from '@/lib/api/admin/marketSettings';
import type { MarketplaceFieldDef } from '@/lib/market/fieldDefs';
import { plural } from '@/lib/values/numbers';
import { AdminText, EmptyLine } from '../../../kit/AdminText';
import { Button, IconButton } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { ChoiceChips } from '../../../kit/Chip';
import { confirm, tell } from '../../../kit/dialogs';
import { Loaded } from '../../../kit/Loaded';
import { useReport } from '../../../kit/useReport';
import { useWrite } from '../../../kit/useWrite';
import { Caption } from '../../frame/Tiles';
import { FieldList } from './FieldList';
import { type FieldDraft, faultOf, mergedFields, toDrafts, withoutKeys } from './fieldDrafts';

const NOT_SAVED = "Couldn't save the form";
const asChips = (rows: { id: string; label: string }[]) => rows.map(({ id, label }) => ({ value: id, label }));

function fieldsOf(categories: AdminCategory[], categoryId: string, subcategoryId: string) {
  const category = categories.find(({ id }) => id === categoryId);
  return (category?.subcategories.find(({ id }) => id === subcategoryId) ?? category)?.fields ?? [];
}

export function CategoryFormSchemaSection() {
  const stored = useReport('forms', adminListCategories);
  const refresh = <IconButton icon="refresh" size={32} accessibilityLabel="Refresh forms" onPress={stored.reload} />;
  return (
    <Card title="Category Form Schema" right={refresh}>
      <AdminText color={C.muted}>
        Build the smart form each category asks sellers to fill in. "On card" shows the answer as a chip while browsing,
        "Key spec" puts it in the detail key-specs strip, and "Locked (paid)" hides it until the buyer pays the NC
        unlock. Subcategory fields are merged over the category ones by field ID.
      </AdminText>
      <Loaded of={stored} failed="Couldn't load categories">
        {(categories) => <Forms categories={categories} reload={stored.reload} />}
      </Loaded>
    </Card>
  );
}

function Forms({ categories, reload }: { categories: AdminCategory[]; reload(): Promise<unknown> }) {
  const [{ categoryId, subcategoryId }, setTarget] = useState({ categoryId: '', subcategoryId: '' });
  const [loaded, setLoaded] = useState<MarketplaceFieldDef[]>([]);
  const [drafts, setDrafts] = useState<FieldDraft[]>([]);
  const isEdited = JSON.stringify(withoutKeys(drafts)) !== JSON.stringify(loaded);
  const category = categories.find(({ id }) => id === categoryId);
  const subcategory = category?.subcategories.find(({ id }) => id === subcategoryId);
  const targetName = [category?.label, subcategory?.label].filter(Boolean).join(' → ');
  const counted = (flag: 'card' | 'highlight' | 'locked') => drafts.filter((field) => field[flag]).length;
  const fields = plural(drafts.length, 'field');

  function show(stored: MarketplaceFieldDef[]) {
    setLoaded(stored);
    setDrafts(toDrafts(stored));
  }
  function applySelection(toCategory: string, toSubcategory: string) {
    setTarget({ categoryId: toCategory, subcategoryId: toSubcategory });
    show(fieldsOf(categories, toCategory, toSubcategory));
  }

  async function selectTarget(toCategory: string, toSubcategory = '') {
    if (save.busy || (toCategory === categoryId && toSubcategory === subcategoryId)) return;
    const message = `You have unsaved edits to ${targetName}. Switching now will throw them away.`;
    const question = { title: 'Discard unsaved changes?', message, no: 'Keep editing', yes: 'Discard' };
    if (!isEdited || (await confirm({ ...question, isDestructive: true }))) applySelection(toCategory, toSubcategory);
  }

  const save = useWrite(
    async () => {
      const fault = faultOf(drafts);
      if (fault) return tell(NOT_SAVED, fault);
      const stored = fieldsOf(await adminListCategories(), categoryId, subcategoryId);
      const merged = mergedFields(loaded, withoutKeys(drafts), stored);
      const saved = subcategory
        ? await adminSaveSubcategoryFields({ subcategoryId, categoryId, fields: merged })
        : await adminSaveCategoryFields({ categoryId, fields: merged });
      show(saved.fields);
      const locked = saved.fields.filter((field) => field.locked).length;
      const count = plural(saved.fields.length, 'field');
      tell('Form saved', `${targetName} now has ${count}, ${locked} of them locked behind the NC unlock.`);
      await reload();
    },
    { title: NOT_SAVED },
  );

  async function confirmSave() {
    const message = [
      `${fields} will be saved for ${targetName}.`,
      `• ${counted('card')} shown on browse cards`,
      `• ${counted('highlight')} in the key-specs strip`,
      `• ${counted('locked')} locked behind the NC unlock`,
      '',
      'This changes the posting form for everyone immediately.',
    ].join('\n');
    if (await confirm({ title: 'Save form fields?', message, yes: 'Save' })) await save.run();
  }

  return (
    <>
      <Caption>{`CATEGORY (${categories.length})`}</Caption>
      <ChoiceChips bleed value={categoryId} options={asChips(categories)} onChange={selectTarget} />
      {category ? (
        <>
          <Caption>EDITING</Caption>
          <ChoiceChips
            bleed
            value={subcategoryId}
            options={[{ value: '', label: 'Category fields' }, ...asChips(category.subcategories)]}
            onChange={(id) => selectTarget(categoryId, id)}
          />
          {subcategory && (
            <AdminText color={C.muted}>
              These are overrides/extras for "{subcategory.label}". A field with the same ID as a category field
              replaces it; a new ID is added on top.
            </AdminText>
          )}
          <FieldList key={targetName} targetName={targetName} drafts={drafts} onChange={setDrafts} />
          <Row gap={S.md}>
            <Button
              flex={1}
              label="Revert"
              disabled={save.busy || !isEdited}
              onPress={() => applySelection(categoryId, subcategoryId)}
            />
            <Button
              flex={2}
              kind="primary"
              label={save.busy ? 'Saving…' : isEdited ? 'Save changes' : 'Save'}
              disabled={save.busy || !isEdited}
              onPress={confirmSave}
            />
          </Row>
        </>
      ) : (
        <EmptyLine>Pick a category to edit its form</EmptyLine>
      )}
    </>
  );
}
