import { useState } from 'react';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { NO_AUTOFILL, PHONE_AUTOFILL } from '@/design/basics/inputPresets';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/profile';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { getListingContact } from '@/lib/api/market/listings';
import { uploadMarketplacePhoto } from '@/lib/api/market/posting';
import { editMarketplaceListing, setListingContact } from '@/lib/api/market/selling';
import type { Listing } from '@/lib/api/market/types';
import type { FormValues } from '@/lib/items/formFields';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { normalizeImages } from '@/lib/market/listingLabels';
import { normalisePhone } from '@/lib/market/listingModel';
import { isBrokenMobile } from '@/lib/values/validators';
import { ListingAnswers } from '@/market/public/ListingAnswers';
import { showAlert } from '@/platform/alert';
import { sendEach } from '@/platform/sending';
import { useAuth } from '@/state/AuthProvider';
import { EditSheet } from '../EditSheet';
import { RupeeField } from '../RupeeField';
import { useWhere, WhereFields } from '../WhereFields';

const MOST_PHOTOS = 10;
const CONDITIONS = ['new', 'like_new', 'used', 'well_used', 'for_parts'] as const;

type Props = { row: Listing; onClose(): void; onSaved(): unknown };

export function EditMarketSheet({ row, onClose, onSaved }: Props) {
  const t = useText();
  const userId = useAuth().user?.id;
  const [listed] = useState(() => normalizeImages(row.images));
  const [photos, setPhotos] = useState(listed);
  const [title, setTitle] = useState(row.title);
  const [description, setDescription] = useState(row.description ?? '');
  const [price, setPrice] = useState(String(row.price_inr ?? ''));
  const [condition, setCondition] = useState(row.condition ?? 'used');
  const [isNegotiable, setNegotiable] = useState(row.is_negotiable !== false);
  // Only what was touched is sent: a question that was added since holds up no new price.
  const [answers, setAnswers] = useState<FormValues>();
  const [problem, setProblem] = useState<string>();
  const where = useWhere(row, { lat: row.latitude, lng: row.longitude, address: row.location_label });
  // Buyers pay for these: a seller who has moved or has a new number corrects them here.
  const contact = useItem(row.id, () => getListingContact({ listingId: row.id }));
  const [typed, setTyped] = useState<{ phone?: string; whatsapp?: string }>({});
  const phone = typed.phone ?? contact.item?.phone ?? '';
  const whatsapp = typed.whatsapp ?? contact.item?.whatsapp ?? '';

  const save = useAction(
    async () => {
      if (!title.trim()) return showAlert(t('error'), t('ls_title_required'));
      if (problem) return showAlert(t('error'), problem);
      if (Object.values(typed).some((number) => isBrokenMobile(number) || normalisePhone(number).error))
        return showAlert(t('error'), t('phone_broken'));
      const { pin } = where.edit;
      const images = await sendEach(photos, async (uri, place) =>
        listed.includes(uri) ? uri : uploadMarketplacePhoto({ uri, userId, thumbnail: place === 0 }),
      );
      await editMarketplaceListing({
        listingId: row.id,
        images,
        title: title.trim(),
        description: description.trim(),
        priceInr: price === '' ? null : Number(price),
        fields: answers,
        condition,
        isNegotiable,
        ...where.edit,
        pin: pin && { ...pin, label: pin.address },
      });
      if (contact.item && (typed.phone !== undefined || typed.whatsapp !== undefined))
        await setListingContact({ listingId: row.id, phone, whatsapp });
      onClose();
      showAlert(t('av_saved'), t('ls_updated_ok'));
      onSaved();
    },
    { title: t('error') },
  );

  return (
    <EditSheet name={row.title} save={save} onClose={onClose}>
      <Question label={t('photos')}>
        <PhotoPicker
          photos={photos}
          most={MOST_PHOTOS}
          label={t('photos')}
          color={MARKETPLACE_COLORS.primary}
          onChange={setPhotos}
        />
      </Question>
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
      <RupeeField label={t('x_listings_price')} placeholder={t('price_unnamed')} value={price} onChange={setPrice} />
      {row.type !== 'service' && (
        <ChipChoice<string>
          label={t('ls_condition')}
          options={CONDITIONS.map((value) => ({ value, label: t(`r_cond_${value}`) }))}
          value={condition}
          onChange={setCondition}
        />
      )}
      <ChipChoice
        label={t('ls_negotiable')}
        options={[
          { value: true, label: t('ls_yes') },
          { value: false, label: t('no') },
        ]}
        value={isNegotiable}
        onChange={setNegotiable}
      />
      <ListingAnswers
        listing={row}
        answers={answers ?? (row.fields as FormValues)}
        onChange={(next, wrong) => {
          setAnswers(next);
          setProblem(wrong);
        }}
      />
      <WhereFields where={where} />
      {contact.item && (
        <>
          <Field
            {...PHONE_AUTOFILL}
            label={t('ls_phone')}
            value={phone}
            onChangeText={(text) => setTyped({ ...typed, phone: text })}
          />
          <Field
            {...PHONE_AUTOFILL}
            label="WhatsApp"
            value={whatsapp}
            onChangeText={(text) => setTyped({ ...typed, whatsapp: text })}
          />
        </>
      )}
    </EditSheet>
  );
}
