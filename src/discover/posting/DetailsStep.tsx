import type { TextInputProps } from 'react-native';
import { LONGEST, LONGEST_PHONE } from '@/constants/longest';
import { Field } from '@/design/basics/Field';
import { counted, EMAIL_AUTOFILL, NO_AUTOFILL, PHONE_AUTOFILL } from '@/design/basics/inputPresets';
import { LabeledInput } from '@/design/basics/LabeledInput';
import { Stack } from '@/design/basics/Stack';
import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { type TextKey, useText } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import TagInput from '@/shared/posting/TagInput';
import { HoursField } from '../fields/HoursField';
import { useAreaChoice } from '../fields/useAreaChoice';
import { renderFormFields } from './formFields';
import type { OwnerField } from './placeForm';
import type { PlaceFormState } from './usePlaceForm';

type Row = [OwnerField, label: TextKey, icon: Glyph, placeholder: TextKey, TextInputProps['keyboardType']?];

const CONTACTS: Row[] = [
  ['phone1', 'pd_phone1', 'call', 'pd_phone1_ph', 'phone-pad'],
  ['phone2', 'pd_phone2', 'call', 'pd_phone2_ph', 'phone-pad'],
  ['phone3', 'pd_phone3', 'call', 'pd_phone3_ph', 'phone-pad'],
  ['whatsapp', 'pd_whatsapp', 'logo-whatsapp', 'pd_whatsapp_ph', 'phone-pad'],
  ['email', 'pd_email', 'mail', 'pd_email_ph', 'email-address'],
  ['website', 'pd_website', 'globe', 'pd_website_ph'],
];
const SOCIALS: Row[] = [
  ['instagram', 'pd_instagram', 'logo-instagram', 'pd_handle_ph'],
  ['facebook', 'pd_facebook', 'logo-facebook', 'pd_page_url_ph'],
  ['youtube', 'pd_youtube', 'logo-youtube', 'pd_channel_url_ph'],
  ['twitter', 'pd_twitter', 'logo-twitter', 'pd_handle_ph'],
];
const AUTOFILL: Partial<Record<OwnerField, typeof PHONE_AUTOFILL | typeof EMAIL_AUTOFILL>> = {
  phone1: PHONE_AUTOFILL,
  email: EMAIL_AUTOFILL,
};

type Props = PlaceFormState & { cityId?: string };

export function DetailsStep({ cityId, ...state }: Props) {
  const { form, change } = state;
  const t = useText();
  const { lang } = useLanguage();
  const isOwner = form.mode === 'owner';
  const contactRow = ([field, label, icon, placeholder, kbType]: Row) => (
    <Asked key={field} name={field}>
      <LabeledInput
        label={t(label)}
        icon={icon}
        placeholder={t(placeholder)}
        value={form[field]}
        onChangeText={(text) => change({ [field]: text })}
        maxLength={kbType === 'phone-pad' ? LONGEST_PHONE : LONGEST['places.website']}
        kbType={kbType}
        autofill={AUTOFILL[field]}
        error={form.fieldErrors[field]}
      />
    </Asked>
  );
  return (
    <>
      <FormHeading text={t('pd_basic_info')} />
      <Asked name="placeName">
        <Field
          label={t('pd_place_name')}
          required
          placeholder={t('pd_place_name_hint')}
          value={form.placeName}
          onChangeText={(placeName) => change({ placeName })}
          error={form.fieldErrors.placeName}
          {...NO_AUTOFILL}
          {...counted(form.placeName, LONGEST['places.place_name'])}
        />
      </Asked>
      <Asked name="address">
        <Field
          label={t('pd_address')}
          required
          placeholder={t('pd_address_hint')}
          value={form.address}
          onChangeText={(address) => change({ address })}
          maxLength={LONGEST['places.address']}
          error={form.fieldErrors.address}
          {...NO_AUTOFILL}
        />
      </Asked>
      <Asked name="neighborhood">
        <Neighborhood cityId={cityId} {...state} />
      </Asked>
      <HoursField hours={state.form.hours} onChange={(hours) => state.change({ hours })} help={t('pd_hours_help')} />
      <Field
        label={t('pd_short_desc')}
        placeholder={t('pd_short_desc_hint')}
        value={form.shortDescription}
        onChangeText={(shortDescription) => change({ shortDescription })}
        multiline
        numberOfLines={2}
        {...NO_AUTOFILL}
        {...counted(form.shortDescription, LONGEST['places.short_description'])}
      />
      {isOwner && (
        <Field
          label={t('pd_long_desc')}
          placeholder={t('pd_long_desc_hint')}
          value={form.longDescription}
          onChangeText={(longDescription) => change({ longDescription })}
          multiline
          numberOfLines={4}
          {...NO_AUTOFILL}
          {...counted(form.longDescription, 2000)}
        />
      )}
      <Question label={t('pd_tags')}>
        <TagInput
          value={form.tags}
          onChange={(tags) => change({ tags })}
          module="discover"
          cityId={cityId}
          categoryId={form.categoryId}
          placeholder={t('pd_tags_hint')}
        />
      </Question>
      {isOwner && (
        <Stack gap="lg">
          <FormHeading text={t('pd_owner_information')} />
          <LabeledInput
            label={t('pd_owner_name')}
            placeholder={t('pd_owner_name_ph')}
            value={form.ownerName}
            onChangeText={(ownerName) => change({ ownerName })}
            maxLength={LONGEST['places.owner_name']}
            autoCapitalize="words"
          />
          <FormHeading text={t('pd_contact_details')} />
          {CONTACTS.map(contactRow)}
          <FormHeading text={t('pd_social_media')} />
          {SOCIALS.map(contactRow)}
        </Stack>
      )}
      {renderFormFields(state, lang)}
    </>
  );
}

function Neighborhood({ cityId, form, change }: Props) {
  const t = useText();
  const areas = useAreaChoice(cityId);
  const areaOf = (id: unknown) => areas.items.find((area) => area.id === id);
  const error = form.fieldErrors.neighborhood;
  function choose(area: string, neighborhoodId: string | null) {
    const { neighborhood: _, ...fieldErrors } = form.fieldErrors;
    change({ area, neighborhoodId, fieldErrors });
  }
  // Of many cities the neighbourhoods aren't listed yet.
  if (!cityId || (!areas.loading && areas.items.length === 0))
    return (
      <Field
        label={t('pd_neighborhood')}
        value={form.area}
        onChangeText={(typed) => choose(typed, null)}
        error={error}
        hint={t('pd_neighborhood_help')}
        maxLength={100}
        {...NO_AUTOFILL}
      />
    );
  return (
    <Question label={t('pd_neighborhood')} required error={error} help={t('pd_neighborhood_help')}>
      <SearchablePicker
        {...areas}
        value={form.neighborhoodId}
        onChange={(item) => choose(areaOf(item?.id)?.name ?? '', item && String(item.id))}
        triggerLabel={areaOf(form.neighborhoodId)?.label || form.area || t('pd_select_area')}
        triggerLeadingIcon="location-outline"
        isPlaceholder={!form.area}
        required
        hasError={Boolean(error)}
      />
    </Question>
  );
}
