import Ionicons from '@expo/vector-icons/Ionicons';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { type ComponentProps, useCallback, useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { NO_AUTOFILL, PHONE_AUTOFILL } from '@/design/basics/inputPresets';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { Field } from '@/design/forms/onboardingUi';
import { PostedSheet } from '@/design/forms/PostedSheet';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { at, type TextKey } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { type DiscoverPlace, fetchPlaceDetail, submitCorrection, uploadDiscoverPhoto } from '@/lib/api/discover';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import AppHeader from '@/shared/header/AppHeader';
import { PostingFrame } from '@/shared/posting/PostingFrame';
import { useSubmission } from '@/shared/posting/useSubmission';
import { useMyProfile } from '@/state/useMyProfile';
import { FormHeading } from '../posting/FormHeading';
import {
  type Correction,
  type CorrectionType,
  correctionOf,
  isDirty,
  isReady,
  refusalText,
  updatedFields,
} from './correction';

const MOST_PHOTOS = 5;

/** Lets people say how a place should be listed; its owner, too. */
export function SubmitCorrectionScreen() {
  const { placeId } = useRoute<RouteProp<{ SubmitCorrection: { placeId: string } }>>().params;
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { item: place, status } = useItem(useCallback(() => fetchPlaceDetail({ placeId }), [placeId]));
  const turnBack = useEffectEvent((title: TextKey, message: TextKey) => {
    showAlert(at(title, lang), at(message, lang));
    if (navigation.canGoBack()) navigation.goBack();
  });
  // Told at the end, it would cost people what they have written.
  const isClosed = place !== null && place.status !== 'live';
  useEffect(() => {
    if (isClosed) turnBack('sc_title', 'sc_err_not_live');
    else if (status === 'missing' || status === 'failed') turnBack('error', 'sc_error');
  }, [status, isClosed]);
  if (place && !isClosed) return <CorrectionForm place={place} />;
  return (
    <View style={{ flex: 1 }}>
      <AppHeader />
      <DetailSkeleton hero={false} />
    </View>
  );
}

function CorrectionForm({ place }: { place: DiscoverPlace }) {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const profile = useMyProfile();
  const [type, setType] = useState<CorrectionType>();
  const [form, setForm] = useState(() => correctionOf(place));
  const [photos, setPhotos] = useState<string[]>([]);
  const [isRefused, setIsRefused] = useState(false);
  const isBlocked = isRefused || (profile !== null && profile.verification_level < 1);
  const verify = () => navigation.navigate('VerifyAccount', { focusLevel: 1 });

  const { submitting, posted, start } = useSubmission(
    async ({ upload }) => {
      if (!type) return undefined;
      const sent = await Promise.all(photos.map((uri) => upload(uri, () => uploadDiscoverPhoto({ uri }))));
      const { ok, error } = await submitCorrection({
        placeId: place.id,
        correctionType: type,
        note: form.explanation,
        newPhotos: sent.filter((url) => url !== null),
        updatedFields: updatedFields(type, form, place),
      });
      if (ok !== false) {
        guard.allow();
        return true;
      }
      if (error !== 'verification_level_required') {
        showAlert(at('sc_title', lang), at(refusalText(error), lang));
        return undefined;
      }
      setIsRefused(true);
      showAlert(at('sc_verify_title', lang), at('sc_verify_body', lang), [
        { text: at('cancel', lang), style: 'cancel' },
        { text: at('sc_verify_btn', lang), onPress: verify },
      ]);
    },
    at('sc_error', lang),
  );
  const guard = useUnsavedGuard(isDirty(form, photos, place), { lang, kind: 'changes' });
  const canSend = isReady(type, form, photos, place);
  const missing: TextKey | undefined = isBlocked ? 'sc_verify_title' : type && !canSend ? 'sc_incomplete' : undefined;

  return (
    <>
      <PostingFrame
        moduleKey="discover"
        title={at('sc_title', lang)}
        banner={<Corrected place={place} />}
        blocker={missing && at(missing, lang)}
        next={{
          label: at('sc_submit', lang),
          busy: submitting,
          disabled: isBlocked || !canSend,
          onPress: () => void start(),
        }}
      >
        {isBlocked && <VerifyFirst onPress={verify} />}
        <FormHeading text={at('sc_type', lang)} />
        <Types
          type={type}
          onPick={(picked) => {
            setType(picked);
            setPhotos([]);
          }}
        />
        {type && (
          <>
            <FormHeading text={at('sc_step2', lang)} />
            {type === 'photo_add' ? (
              <PhotoPicker
                photos={photos}
                onChange={setPhotos}
                most={MOST_PHOTOS}
                label={at('sc_add_photo', lang)}
                color={MODULE.discover.dark}
              />
            ) : (
              <Texts type={type} form={form} onChange={(change) => setForm({ ...form, ...change })} />
            )}
            <FormHeading text={at('sc_explanation', lang)} />
            <Field
              {...NO_AUTOFILL}
              label={at('sc_explanation_hint', lang)}
              placeholder={at('sc_explanation_placeholder', lang)}
              multiline
              numberOfLines={4}
              value={form.explanation}
              onChangeText={(explanation) => setForm({ ...form, explanation })}
              {...counted(form.explanation, 500)}
            />
          </>
        )}
        <Note icon="star" tone="coin" text={at('sc_cp_note', lang)} />
      </PostingFrame>
      <PostedSheet
        visible={posted === true}
        moduleKey="discover"
        live={false}
        title={at('sc_success', lang)}
        body={at('sc_success_msg', lang)}
        onDone={guard.leave}
      />
    </>
  );
}

const counted = (text: string, maxLength: number) => ({ maxLength, hint: `${text.length}/${maxLength}` });

function Corrected({ place }: { place: DiscoverPlace }) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  return (
    <View style={styles.place}>
      <Text style={styles.small}>{at('sc_editing', lang)}</Text>
      <Text style={styles.name}>{place.placeName}</Text>
      <View style={styles.row}>
        <Ionicons name="location-outline" size={15} color={MODULE.discover.dark} />
        <Text style={styles.small}>
          {[getDiscoverCategoryLabel(place.categoryId, lang), place.address].filter(Boolean).join(' · ')}
        </Text>
      </View>
    </View>
  );
}

function VerifyFirst({ onPress }: { onPress(): void }) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.verify}>
      <Ionicons name="shield-checkmark" size={24} color={COLOR.warn} />
      <View style={styles.words}>
        <Text style={styles.name}>{at('sc_verify_title', lang)}</Text>
        <Text style={styles.small}>{at('sc_verify_body', lang)}</Text>
        <Text style={styles.go}>{at('sc_verify_btn', lang)}</Text>
      </View>
    </Pressable>
  );
}

const TYPES: [type: CorrectionType, icon: Glyph, label: TextKey, description: TextKey][] = [
  ['info_update', 'create-outline', 'sc_info_update', 'sc_desc_info_update'],
  ['photo_add', 'camera-outline', 'sc_photo_add', 'sc_desc_photo_add'],
  ['error_fix', 'alert-circle-outline', 'sc_error_fix', 'sc_desc_error_fix'],
  ['detail_add', 'add-circle-outline', 'sc_detail_add', 'sc_desc_detail_add'],
];

function Types({ type, onPick }: { type?: CorrectionType; onPick(type: CorrectionType): void }) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={at('sc_type', lang)} style={styles.types}>
      {TYPES.map(([key, icon, label, description]) => (
        <Pressable
          key={key}
          accessibilityRole="radio"
          aria-checked={key === type}
          onPress={() => onPick(key)}
          style={[styles.type, key === type && styles.chosen]}
        >
          <Ionicons name={icon} size={24} color={MODULE.discover.dark} />
          <View style={styles.words}>
            <Text style={styles.name}>{at(label, lang)}</Text>
            <Text style={styles.small}>{at(description, lang)}</Text>
          </View>
        </Pressable>
      ))}
    </View>
  );
}

type TextsProps = { type: CorrectionType; form: Correction; onChange(change: Partial<Correction>): void };

function Texts({ type, form, onChange }: TextsProps) {
  const { lang } = useLanguage();
  const field = (
    name: keyof Correction,
    label: TextKey,
    placeholder: TextKey,
    more: Partial<ComponentProps<typeof Field>>,
  ) => (
    <Field
      {...NO_AUTOFILL}
      label={at(label, lang)}
      placeholder={at(placeholder, lang)}
      value={form[name]}
      onChangeText={(text) => onChange({ [name]: text })}
      {...more}
    />
  );
  if (type === 'detail_add')
    return (
      <>
        {field('additionalDetails', 'sc_additional_details', 'sc_ph_details', {
          multiline: true,
          numberOfLines: 4,
          ...counted(form.additionalDetails, 1000),
        })}
        {field('phone', 'sc_phone_contact', 'sc_ph_phone', { ...PHONE_AUTOFILL, maxLength: 16 })}
        {field('website', 'sc_website', 'sc_ph_website', {
          maxLength: 200,
          keyboardType: 'url',
          autoCapitalize: 'none',
        })}
      </>
    );
  return (
    <>
      {field('placeName', 'sc_place_name', 'sc_ph_place_name', { maxLength: 150 })}
      {field('address', 'sc_address', 'sc_ph_address', { maxLength: 300 })}
      {field('shortDescription', 'sc_short_desc', 'sc_ph_desc', { maxLength: 500, multiline: true, numberOfLines: 3 })}
      {field('hoursNote', 'sc_hours_note', 'sc_ph_hours', { maxLength: 200 })}
    </>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    place: {
      gap: SPACE.xs,
      margin: SPACE.lg,
      marginBottom: 0,
      padding: SPACE.lg,
      backgroundColor: MODULE.discover.tint,
      borderLeftWidth: 4,
      borderLeftColor: MODULE.discover.dark,
      borderRadius: RADIUS.sm,
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
    name: { fontSize: font.title, fontWeight: '800', color: COLOR.ink },
    small: { flexShrink: 1, fontSize: font.meta, color: COLOR.body },
    verify: {
      flexDirection: 'row',
      gap: SPACE.md,
      padding: SPACE.lg,
      backgroundColor: COLOR.warnTint,
      borderRadius: RADIUS.md,
    },
    words: { flex: 1, gap: SPACE.xs },
    go: { fontSize: font.body, fontWeight: '900', color: COLOR.warn, textDecorationLine: 'underline' },
    types: { gap: SPACE.md },
    type: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.md,
      minHeight: font.minTap,
      padding: SPACE.md,
      backgroundColor: COLOR.surface,
      borderWidth: 2,
      borderColor: COLOR.line,
      borderRadius: RADIUS.md,
    },
    chosen: { borderColor: MODULE.discover.dark },
  });
