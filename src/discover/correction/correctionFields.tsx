import type { ComponentProps } from 'react';
import { LONGEST, LONGEST_PHONE } from '@/constants/longest';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { counted, NO_AUTOFILL, PHONE_AUTOFILL } from '@/design/basics/inputPresets';
import { ListRow } from '@/design/basics/ListRow';
import { Stack } from '@/design/basics/Stack';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { type TextKey, useText } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import type { Json } from '@/lib/database';
import TagInput from '@/shared/posting/TagInput';
import { GATED_FIELD_KEYS } from '../detail/placeDetails';
import { HoursField } from '../fields/HoursField';
import { SchemaField } from '../posting/formFields';
import { shownFields } from '../posting/placeForm';
import { type Correction, type CorrectionType, correctionOf, phoneFields, withPhone } from './correction';

const TYPES: [type: CorrectionType, icon: Glyph, label: TextKey, description: TextKey][] = [
  ['info_update', 'create-outline', 'sc_info_update', 'sc_desc_info_update'],
  ['photo_add', 'camera-outline', 'sc_photo_add', 'sc_desc_photo_add'],
  ['error_fix', 'alert-circle-outline', 'sc_error_fix', 'sc_desc_error_fix'],
  ['detail_add', 'add-circle-outline', 'sc_detail_add', 'sc_desc_detail_add'],
];

const PHONE_TEXTS: Record<ReturnType<typeof phoneFields>[number], [label: TextKey, placeholder: TextKey]> = {
  phone: ['sc_phone_contact', 'sc_ph_phone'],
  phone2: ['pd_phone2', 'pd_phone2_ph'],
  phone3: ['pd_phone3', 'pd_phone3_ph'],
};

type TextField = Exclude<keyof Correction, 'hours' | 'answers' | 'tags'>;

const PAGES: [name: TextField, label: TextKey, placeholder: TextKey][] = [
  ['instagram', 'pd_instagram', 'pd_handle_ph'],
  ['facebook', 'pd_facebook', 'pd_page_url_ph'],
  ['youtube', 'pd_youtube', 'pd_channel_url_ph'],
  ['twitter', 'pd_twitter', 'pd_handle_ph'],
];

export function CorrectionTypes({ type, onPick }: { type?: CorrectionType; onPick(type: CorrectionType): void }) {
  const t = useText();
  const { dark } = MODULE.discover;
  return (
    <Stack gap="md" accessibilityRole="radiogroup" accessibilityLabel={t('sc_type')}>
      {TYPES.map(([key, icon, label, description]) => (
        <ListRow
          key={key}
          padX="md"
          padY="md"
          radius={RADIUS.md}
          background={COLOR.surface}
          border={key === type ? dark : COLOR.line}
          style={{ borderWidth: 2 }}
          left={<Icon name={icon} size={24} color={dark} />}
          title={t(label)}
          subtitle={t(description)}
          text={{ size: 'title' }}
          right={key === type ? <Icon name="checkmark-circle" color={dark} /> : null}
          role="radio"
          selected={key === type}
          onPress={() => onPick(key)}
        />
      ))}
    </Stack>
  );
}

type TextsProps = {
  type: CorrectionType;
  form: Correction;
  place: DiscoverPlace;
  isOwner: boolean;
  onChange(form: Correction): void;
};

export function CorrectionTexts({ type, form, place, isOwner, onChange }: TextsProps) {
  const t = useText();
  const now = correctionOf(place);
  // What only an owner is asked, others can correct where it stands.
  const isAsked = (name: TextField) => isOwner || now[name] !== '';
  const field = (
    name: TextField,
    label: TextKey,
    placeholder: TextKey,
    more: Partial<ComponentProps<typeof Field>>,
  ) => (
    <Field
      key={name}
      {...NO_AUTOFILL}
      label={t(label)}
      placeholder={t(placeholder)}
      value={form[name]}
      onChangeText={(text) => onChange({ ...form, [name]: text })}
      {...more}
    />
  );
  return (
    <Stack gap="lg">
      {type === 'detail_add' ? (
        field('additionalDetails', 'sc_additional_details', 'sc_ph_details', {
          multiline: true,
          numberOfLines: 4,
          ...counted(form.additionalDetails, 1000),
        })
      ) : (
        <>
          {field('placeName', 'sc_place_name', 'sc_ph_place_name', { maxLength: 150 })}
          {field('address', 'sc_address', 'sc_ph_address', { maxLength: 300 })}
          {field('shortDescription', 'sc_short_desc', 'sc_ph_desc', {
            maxLength: 500,
            multiline: true,
            numberOfLines: 3,
          })}
          {isAsked('longDescription') &&
            field('longDescription', 'pd_long_desc', 'pd_long_desc_hint', {
              maxLength: 4000,
              multiline: true,
              numberOfLines: 4,
            })}
        </>
      )}
      {phoneFields(place).map((name) =>
        field(name, ...PHONE_TEXTS[name], {
          ...PHONE_AUTOFILL,
          maxLength: LONGEST_PHONE,
          onChangeText: (typed) => onChange(withPhone(form, name, typed, place)),
        }),
      )}
      {field('whatsapp', 'pd_whatsapp', 'pd_whatsapp_ph', { keyboardType: 'phone-pad', maxLength: LONGEST_PHONE })}
      {isAsked('email') &&
        field('email', 'pd_email', 'pd_email_ph', {
          maxLength: 200,
          keyboardType: 'email-address',
          autoCapitalize: 'none',
        })}
      {field('website', 'sc_website', 'sc_ph_website', {
        maxLength: 200,
        keyboardType: 'url',
        autoCapitalize: 'none',
      })}
      {isAsked('ownerName') &&
        field('ownerName', 'pd_owner_name', 'pd_owner_name_ph', { maxLength: 500, autoCapitalize: 'words' })}
      {PAGES.filter(([name]) => isAsked(name)).map((row) =>
        field(...row, { maxLength: LONGEST['places.website'], autoCapitalize: 'none' }),
      )}
      <Question label={t('pd_tags')}>
        <TagInput
          value={form.tags}
          onChange={(tags) => onChange({ ...form, tags })}
          module="discover"
          cityId={place.cityId}
          categoryId={place.categoryId}
          placeholder={t('pd_tags_hint')}
        />
      </Question>
      <HoursField hours={form.hours ?? place.operatingHours} onChange={(hours) => onChange({ ...form, hours })} />
      <Answers form={form} place={place} onChange={onChange} />
    </Stack>
  );
}

const ASKED_ELSEWHERE = ['hours', 'photos', 'doctors'];

/** The questions of the form by which the place was posted. A number that the reader doesn't see isn't asked for. */
function Answers({ form, place, onChange }: Omit<TextsProps, 'type' | 'isOwner'>) {
  const { lang } = useLanguage();
  const fieldValues = { ...place.categoryData, ...form.answers };
  const mode = place.posterType === 'owner' ? 'owner' : 'general';
  return shownFields({ categoryId: place.categoryId, mode }, lang)
    .filter(
      ({ key, type }) =>
        key !== 'phone' && !ASKED_ELSEWHERE.includes(type) && (place.seesContacts || !GATED_FIELD_KEYS.has(key)),
    )
    .map((field) => (
      <SchemaField
        key={field.key}
        field={{ ...field, required: false }}
        form={{ fieldValues, fieldErrors: {} }}
        answer={(key, value) => onChange({ ...form, answers: { ...form.answers, [key]: value as Json } })}
      />
    ));
}
