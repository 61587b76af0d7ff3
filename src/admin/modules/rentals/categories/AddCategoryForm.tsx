/*
 * Offers a row that opens into a form for creating a rental category. Typed values stay strings in
 * the form until submission, when they are checked, converted and sent, and then the parent is
 * told to reload. Prices are not asked here, as they belong to the card of the finished category.
 */
import { useState } from 'react';
import { LONGEST } from '@/constants/longest';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { addRentalCategory, categoryIdOf } from '@/lib/api/admin/rentalCategories';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { RuledRow } from '../../../kit/RuledList';
import { useForm } from '../../../kit/useForm';
import { usePageWrite } from '../../frame/ModulePage';
import { Panel } from '../toolParts';
import { CategoryFields, detailsOf } from './CategoryFields';

export function AddCategoryForm({ onSaved }: { onSaved(): unknown }) {
  const [isOpen, setOpen] = useState(false);
  // The form holds text throughout, hence the sort order "100" as a string; detailsOf turns it
  // into a number on submission.
  const { form, field, reset } = useForm({ id: '', label: '', rent_type: 'daily', fields: '', sort_order: '100' });
  const add = usePageWrite(
    async () => {
      // Both checks come before the request. Returning here ends the write with the panel open and
      // the typed text intact.
      if (!categoryIdOf(form.id)) return tell('Error', 'Category ID is required (e.g. bikes, gym_gear).');
      if (!form.label.trim()) return tell('Error', 'Label is required.');
      // The spread order matters: detailsOf comes last, so its parsed spec fields and numeric sort
      // order replace the raw strings of the form. The returned id is the one shown in the
      // message, not the text as typed.
      const id = await addRentalCategory({ ...form, ...detailsOf(form) });
      tell('Created', `Category "${id}" added. Set its pricing in the expanded card below.`);
      // This component stays mounted while closed, so without the reset the next opening would
      // show the category just created. If the request throws, neither line runs and the input
      // survives for another try.
      reset();
      setOpen(false);
      await onSaved();
    },
    { title: 'Error', failed: 'Failed to create category.' },
  );
  if (!isOpen) {
    return (
      <Card padded={false}>
        <RuledRow
          first
          row={{
            id: 'add',
            icon: 'add',
            title: 'Add New Category',
            meta: 'Create a new rental category for users',
            onPress: () => setOpen(true),
          }}
        />
      </Card>
    );
  }
  // Close hides the panel without a reset, so a half-typed category is still there on reopening.
  return (
    <Panel title="New Category">
      <FormField
        label="ID (unique key, lowercase, no spaces)"
        placeholder="e.g. bikes, gym_gear"
        autoCapitalize="none"
        {...field('id')}
      />
      <FormField
        maxLength={LONGEST['rental_categories.label']}
        label="Display Label"
        placeholder="e.g. Bikes & Scooters"
        {...field('label')}
      />
      <CategoryFields field={field} />
      <AdminText look="meta">Pricing is set per-fee-kind inside each category card after creation.</AdminText>
      <Row gap={S.md}>
        <Button kind="outline" label="Close" onPress={() => setOpen(false)} />
        <Button
          flex={1}
          kind="primary"
          label="Create Category"
          busy={add.isRunning}
          disabled={add.busy}
          onPress={() => add.run()}
        />
      </Row>
    </Panel>
  );
}
