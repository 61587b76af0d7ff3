import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { counted, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Note } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/profile';
import { editRentalItem } from '@/lib/api/rentals/posting';
import type { RentalItem } from '@/lib/api/rentals/records';
import type { FormValues } from '@/lib/items/formFields';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { RentalAnswers } from '@/rentals/public/RentalAnswers';
import { EditSheet } from '../EditSheet';
import { RupeeField } from '../RupeeField';
import { useWhere, WhereFields } from '../WhereFields';
import { rentOf, rupeesFromPaise, unitOf } from './rent';

type Props = { row: RentalItem; onClose(): void; onSaved(): unknown; onEditTypes(): void };

export function EditRentalSheet({ row, onClose, onSaved, onEditTypes }: Props) {
  const t = useText();
  const [price, setPrice] = useState(String(rentOf(row)));
  const [deposit, setDeposit] = useState(String(rupeesFromPaise(row.security_deposit_paise)));
  const [depositMode, setDepositMode] = useState(row.deposit_mode === 'none' ? 'none' : 'direct');
  const [terms, setTerms] = useState(row.terms_text ?? '');
  const where = useWhere(row, { lat: row.lat, lng: row.lng, address: null });
  const [answers, setAnswers] = useState(row.specifications as FormValues);
  const [problem, setProblem] = useState<string>();

  const hasTypes = row.listing_scope === 'multi';

  const save = useAction(
    async () => {
      if (!hasTypes && !Number(price)) return showAlert(t('error'), t('mlist_price_needed'));
      if (problem) return showAlert(t('error'), problem);
      await editRentalItem({
        itemId: row.id,
        ...(!hasTypes && {
          // Whatever its name, this is the price for one of the listing's own unit.
          pricePerDayPaise: Number(price) * 100,
          securityDepositPaise: Number(deposit) * 100,
          depositMode,
        }),
        paymentMode: 'direct',
        // Empty clears the terms; null would keep them.
        termsText: terms.trim(),
        ...where.edit,
        specifications: answers,
      });
      onClose();
      showAlert(t('mlist_saved'), t('mlist_listing_updated'));
      onSaved();
    },
    { title: t('error'), failed: t('something_went_wrong') },
  );

  return (
    <EditSheet name={row.title} save={save} onClose={onClose}>
      <Note tone="coin" text={t('ls_editable_note')} />
      {hasTypes ? (
        <>
          <Note icon="layers-outline" text={t('ls_types_have_prices')} />
          <Button look="outlined" icon="create-outline" label={t('ls_edit_types')} onPress={onEditTypes} />
        </>
      ) : (
        <>
          <RupeeField label={t(unitOf(row).label)} value={price} onChange={setPrice} />
          <RupeeField label={t('x_listings_security_deposit')} value={deposit} onChange={setDeposit} />
          <ChipChoice
            label={t('ls_deposit_mode')}
            options={[
              { value: 'direct', label: t('ls_settled_directly') },
              { value: 'none', label: t('ls_no_deposit') },
            ]}
            value={depositMode}
            onChange={setDepositMode}
          />
        </>
      )}
      <Note text={t('ls_direct_note')} />
      <WhereFields where={where} />
      <RentalAnswers
        item={row}
        answers={answers}
        onChange={(next, wrong) => {
          setAnswers(next);
          setProblem(wrong);
        }}
      />
      <Field
        {...NO_AUTOFILL}
        {...counted(terms, 500)}
        multiline
        numberOfLines={3}
        label={t('ls_your_terms')}
        placeholder={t('ls_terms_ph')}
        value={terms}
        onChangeText={setTerms}
      />
      <Note text={t('ls_changes_new_only')} />
    </EditSheet>
  );
}
