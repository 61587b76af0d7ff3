import { useState } from 'react';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { useText } from '@/design/texts/profile';
import { editMarketplaceListing } from '@/lib/api/market/selling';
import type { Listing } from '@/lib/api/market/types';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { EditSheet } from '../EditSheet';
import { RupeeField } from '../RupeeField';

const CONDITIONS = ['new', 'like_new', 'used', 'well_used', 'for_parts'] as const;

type Props = { row: Listing; onClose(): void; onSaved(): unknown };

export function EditMarketSheet({ row, onClose, onSaved }: Props) {
  const t = useText();
  const [title, setTitle] = useState(row.title);
  const [description, setDescription] = useState(row.description ?? '');
  const [price, setPrice] = useState(String(row.price_inr || ''));
  const [condition, setCondition] = useState(row.condition ?? 'used');
  const [isNegotiable, setNegotiable] = useState(row.is_negotiable !== false);
  const [pickup, setPickup] = useState(row.pickup_location ?? '');

  const save = useAction(
    async () => {
      if (!title.trim()) return showAlert(t('error'), t('ls_title_required'));
      await editMarketplaceListing({
        listingId: row.id,
        title: title.trim(),
        description: description.trim(),
        priceInr: Number(price),
        condition,
        isNegotiable,
        pickupLocation: pickup.trim(),
      });
      onClose();
      showAlert(t('av_saved'), t('ls_updated_ok'));
      onSaved();
    },
    { title: t('error') },
  );

  return (
    <EditSheet name={row.title} save={save} onClose={onClose}>
      <Field
        {...NO_AUTOFILL}
        label={t('ls_title')}
        placeholder={t('ls_title_ph')}
        maxLength={200}
        value={title}
        onChangeText={setTitle}
      />
      <Field
        {...NO_AUTOFILL}
        multiline
        label={t('ls_description')}
        placeholder={t('ls_description_ph')}
        maxLength={2000}
        value={description}
        onChangeText={setDescription}
      />
      <RupeeField label={t('x_listings_price')} value={price} onChange={setPrice} />
      <ChipChoice<string>
        label={t('ls_condition')}
        options={CONDITIONS.map((value) => ({ value, label: t(`r_cond_${value}`) }))}
        value={condition}
        onChange={setCondition}
      />
      <ChipChoice
        label={t('ls_negotiable')}
        options={[
          { value: true, label: t('ls_yes') },
          { value: false, label: t('no') },
        ]}
        value={isNegotiable}
        onChange={setNegotiable}
      />
      <Field
        {...NO_AUTOFILL}
        label={t('ls_pickup_location')}
        placeholder={t('ls_pickup_ph')}
        maxLength={200}
        value={pickup}
        onChangeText={setPickup}
      />
    </EditSheet>
  );
}
