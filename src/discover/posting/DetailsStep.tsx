import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, type TextInputProps, View } from 'react-native';
import { EMAIL_AUTOFILL, NO_AUTOFILL, PHONE_AUTOFILL } from '@/design/basics/inputPresets';
import { LabeledInput } from '@/design/basics/LabeledInput';
import { Field } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { PickerTrigger, SearchablePicker } from '@/design/overlays/SearchablePicker';
import { at, atf, type TextKey } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { SPACE } from '@/design/theme/theme';
import { type DiscoverNeighborhood, fetchDiscoverNeighborhoods } from '@/lib/api/discover';
import { summarizeOperatingHours } from '@/lib/discover/openingHours';
import TagInput from '@/shared/posting/TagInput';
import { areaItems } from '../browse/areaItems';
import { OperatingHoursPicker } from '../fields/OperatingHoursPicker';
import { FormHeading } from './FormHeading';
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
  const { lang } = useLanguage();
  const isOwner = form.mode === 'owner';
  const counted = (text: string, most: number) => ({ maxLength: most, hint: `${text.length}/${most}` });
  const contactRow = ([field, label, icon, placeholder, kbType]: Row) => (
    <LabeledInput
      key={field}
      label={at(label, lang)}
      icon={icon}
      placeholder={at(placeholder, lang)}
      value={form[field]}
      onChangeText={(text) => change({ [field]: text })}
      kbType={kbType}
      autofill={AUTOFILL[field]}
      style={styles.field}
    />
  );
  return (
    <>
      <FormHeading text={at('pd_basic_info', lang)} />
      <Field
        label={at('pd_place_name', lang)}
        required
        placeholder={at('pd_place_name_hint', lang)}
        value={form.placeName}
        onChangeText={(placeName) => change({ placeName })}
        error={form.fieldErrors.placeName}
        {...NO_AUTOFILL}
        {...counted(form.placeName, 150)}
        style={styles.field}
      />
      <Field
        label={at('pd_address', lang)}
        required
        placeholder={at('pd_address_hint', lang)}
        value={form.address}
        onChangeText={(address) => change({ address })}
        error={form.fieldErrors.address}
        {...NO_AUTOFILL}
        style={styles.field}
      />
      <Neighborhood cityId={cityId} {...state} />
      <Hours {...state} />
      <Field
        label={at('pd_short_desc', lang)}
        placeholder={at('pd_short_desc_hint', lang)}
        value={form.shortDescription}
        onChangeText={(shortDescription) => change({ shortDescription })}
        multiline
        numberOfLines={2}
        {...NO_AUTOFILL}
        {...counted(form.shortDescription, 500)}
        style={styles.field}
      />
      {isOwner && (
        <Field
          label={at('pd_long_desc', lang)}
          placeholder={at('pd_long_desc_hint', lang)}
          value={form.longDescription}
          onChangeText={(longDescription) => change({ longDescription })}
          multiline
          numberOfLines={4}
          {...NO_AUTOFILL}
          {...counted(form.longDescription, 2000)}
          style={styles.field}
        />
      )}
      <Question label={at('pd_tags', lang)}>
        <TagInput
          value={form.tags}
          onChange={(tags) => change({ tags })}
          module="discover"
          cityId={cityId}
          categoryId={form.categoryId}
          placeholder={at('pd_tags_hint', lang)}
        />
      </Question>
      {isOwner && (
        <View style={styles.group}>
          <FormHeading text={at('pd_owner_information', lang)} />
          <LabeledInput
            label={at('pd_owner_name', lang)}
            placeholder={at('pd_owner_name_ph', lang)}
            value={form.ownerName}
            onChangeText={(ownerName) => change({ ownerName })}
            autoCapitalize="words"
            style={styles.field}
          />
          <FormHeading text={at('pd_contact_details', lang)} />
          {CONTACTS.map(contactRow)}
          <FormHeading text={at('pd_social_media', lang)} />
          {SOCIALS.map(contactRow)}
        </View>
      )}
      {renderFormFields(state, lang)}
    </>
  );
}

function Neighborhood({ cityId, form, change }: Props) {
  const { lang } = useLanguage();
  const [neighborhoods, setNeighborhoods] = useState<DiscoverNeighborhood[] | null>(null);
  useEffect(() => {
    let here = true;
    setNeighborhoods(null);
    fetchDiscoverNeighborhoods({ cityId }).then((found) => here && setNeighborhoods(found));
    return () => {
      here = false;
    };
  }, [cityId]);

  const count = neighborhoods?.length ?? 0;
  const error = form.fieldErrors.neighborhood;
  function choose(area: string, neighborhoodId: string | null) {
    const { neighborhood: _, ...fieldErrors } = form.fieldErrors;
    change({ area, neighborhoodId, fieldErrors });
  }
  // Of many cities the neighbourhoods aren't listed yet.
  if (neighborhoods && count === 0)
    return (
      <Field
        label={at('pd_neighborhood', lang)}
        required
        value={form.area}
        onChangeText={(typed) => choose(typed, null)}
        error={error}
        hint={at('pd_neighborhood_help', lang)}
        maxLength={100}
        {...NO_AUTOFILL}
        style={styles.field}
      />
    );
  return (
    <Question label={at('pd_neighborhood', lang)} required error={error} help={at('pd_neighborhood_help', lang)}>
      <SearchablePicker
        items={neighborhoods ? areaItems(neighborhoods, lang) : []}
        value={form.neighborhoodId}
        onChange={(item) => choose(item?.label ?? '', item && String(item.id))}
        triggerLabel={form.area || at('pd_select_area', lang)}
        triggerLeadingIcon="location-outline"
        isPlaceholder={!form.area}
        required
        hasError={Boolean(error)}
        loading={!neighborhoods}
        lang={lang}
        title={at('nd_title', lang)}
        subtitle={atf(count === 1 ? 'nd_count_one' : 'nd_count_many', lang, { count })}
        searchPlaceholder={at('df_find_area', lang)}
        emptyText={at('df_no_areas', lang)}
        noMatchText={(query) => atf('df_no_area_match', lang, { query })}
        showCounts
        defaultSortLabel={at('pk_popular_first', lang)}
      />
    </Question>
  );
}

function Hours({ form: { hours }, change }: PlaceFormState) {
  const { lang } = useLanguage();
  const [open, setOpen] = useState(false);
  const summary = hours && summarizeOperatingHours(hours, lang);
  return (
    <Question label={at('pd_operating_hours', lang)} help={at('pd_hours_help', lang)}>
      <PickerTrigger
        label={summary || at('pd_set_hours', lang)}
        accessibilityLabel={at('pd_set_hours', lang)}
        leadingIcon="time-outline"
        isPlaceholder={!summary}
        onPress={() => {
          Keyboard.dismiss();
          setOpen(true);
        }}
      />
      <OperatingHoursPicker
        visible={open}
        value={hours ?? {}}
        is24_7={hours?.is24_7}
        onConfirm={(hours) => change({ hours })}
        onClose={() => setOpen(false)}
        lang={lang}
      />
    </Question>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 0 },
  group: { gap: SPACE.lg },
});
