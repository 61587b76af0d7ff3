import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { counted, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { PostedSheet } from '@/design/forms/PostedSheet';
import { useFormState } from '@/design/forms/useFormState';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { deedError } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { ask } from '@/design/overlays/ask';
import { type TextKey, useText } from '@/design/texts/discover';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { fetchPlaceDetail } from '@/lib/api/discover';
import { uploadDiscoverPhoto } from '@/lib/api/discover/placePosting';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { submitCorrection, waitingCorrections } from '@/lib/api/discover/placeReviews';
import { getRewardProgramStatus } from '@/lib/api/rewardProgram';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { sendEach } from '@/platform/sending';
import { useEffectEvent } from '@/platform/useEffectEvent';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { PostingFrame } from '@/shared/posting/PostingFrame';
import { useSubmission } from '@/shared/posting/useSubmission';
import { useAuth } from '@/state/AuthProvider';
import { useMyProfile } from '@/state/useMyProfile';
import {
  type CorrectionType,
  correctionOf,
  hasBrokenNumber,
  isDirty,
  isExplained,
  isReady,
  refusalText,
  updatedFields,
  withHoursOf,
} from './correction';
import { CorrectionTexts, CorrectionTypes } from './correctionFields';

const MOST_PHOTOS = 5;

/** Lets people, the owner too, say how a place should be listed. */
export function SubmitCorrectionScreen() {
  const { placeId } = useRoute<RouteProp<RootRoutes, 'SubmitCorrection'>>().params;
  const navigation = useNavigation();
  const t = useText();
  const { user } = useAuth();
  // Together: what has been sent already, known later, would be undone by the form.
  const { item, status } = useItem(placeId, async () => {
    const [place, waiting] = await Promise.all([fetchPlaceDetail({ placeId }), waitingCorrections(placeId)]);
    return place && { place, waiting };
  });
  const { place, waiting } = item ?? { place: null, waiting: [] };
  const turnBack = useEffectEvent((title: TextKey, message: TextKey) => {
    showAlert(t(title), t(message));
    if (navigation.canGoBack()) navigation.goBack();
  });
  // If told only at the end, people would have written for nothing.
  const isClosed = place !== null && !(place.status === 'live' || place.status === 'unlisted' || place.isAutoRemoved);
  const isOwner = place !== null && place.posterType === 'owner' && place.pioneerId === user?.id;
  const mustWait = waiting.length > 0 && !isOwner;
  useEffect(() => {
    if (isClosed) turnBack('sc_title', 'sc_err_not_live');
    else if (mustWait) turnBack('sc_title', 'sc_err_already_pending');
    else if (status === 'missing' || status === 'failed') turnBack('error', 'sc_error');
  }, [status, isClosed, mustWait]);
  if (place && !isClosed && !mustWait) return <CorrectionForm place={withHoursOf(place, waiting)} isOwner={isOwner} />;
  return (
    <Screen header={<AppHeader />} scroll={false}>
      <DetailSkeleton hero={false} />
    </Screen>
  );
}

function CorrectionForm({ place, isOwner }: { place: DiscoverPlace; isOwner: boolean }) {
  const navigation = useNavigation();
  const t = useText();
  const { lang } = useLanguage();
  const profile = useMyProfile();
  const { item: rewards } = useItem(profile?.id, getRewardProgramStatus);
  const [type, setType] = useFormState<CorrectionType | undefined>('type', undefined);
  const [form, setForm] = useFormState('form', () => correctionOf(place));
  const [photos, setPhotos] = useFormState<string[]>('photos', []);
  const [isRefused, setIsRefused] = useState(false);
  const isBlocked = isRefused || (profile !== null && profile.verification_level < 1);
  const verify = () => navigation.navigate('VerifyAccount', { focusLevel: 1 });

  const { submitting, posted, start } = useSubmission(async () => {
    if (!type) return undefined;
    const fields = updatedFields(type, form, place);
    const hasMoved =
      'address' in fields && (await ask({ title: t('sc_moved'), message: t('sc_moved_msg'), yes: t('sc_moved_yes') }));
    const newPhotos = await sendEach(photos, (uri) => uploadDiscoverPhoto({ uri }));
    const reply = await submitCorrection({
      placeId: place.id,
      correctionType: type,
      note: form.explanation,
      newPhotos,
      updatedFields: { ...fields, ...(hasMoved && { has_moved: true }) },
    });
    if (reply.ok) {
      guard.allow();
      return true;
    }
    if (reply.error !== 'verification_level_required') {
      const said = refusalText(reply.error);
      showAlert(t('sc_title'), said ? t(said) : deedError(reply, lang, t('sc_error')));
      return undefined;
    }
    setIsRefused(true);
    showAlert(t('sc_verify_title'), t('sc_verify_body'), [
      { text: t('cancel'), style: 'cancel' },
      { text: t('sc_verify_btn'), onPress: verify },
    ]);
  }, t('sc_error'));
  const guard = useUnsavedGuard(isDirty(form, photos, place), { lang, kind: 'changes' });
  const canSend = isReady(type, form, photos, place);
  const incomplete = hasBrokenNumber(type, form, place) ? 'phone_broken' : 'sc_incomplete';
  const missing: TextKey | undefined = isBlocked ? 'sc_verify_title' : type && !canSend ? incomplete : undefined;

  return (
    <>
      <PostingFrame
        moduleKey="discover"
        title={t('sc_title')}
        banner={<Corrected place={place} />}
        missing={
          missing && { text: t(missing), field: isBlocked ? 'level' : isExplained(form) ? 'correction' : 'explanation' }
        }
        next={{
          label: t('sc_submit'),
          busy: submitting,
          disabled: isBlocked || !canSend,
          onPress: () => void start(),
        }}
      >
        {isBlocked && <VerifyFirst onPress={verify} />}
        <FormHeading text={t('sc_type')} />
        <CorrectionTypes
          type={type}
          onPick={(picked) => {
            setType(picked);
            setPhotos([]);
          }}
        />
        {type && (
          <>
            <FormHeading text={t('sc_step2')} />
            <Asked name="correction">
              {type === 'photo_add' ? (
                <PhotoPicker
                  photos={photos}
                  onChange={setPhotos}
                  most={MOST_PHOTOS}
                  label={t('sc_add_photo')}
                  color={MODULE.discover.dark}
                />
              ) : (
                <CorrectionTexts type={type} form={form} place={place} isOwner={isOwner} onChange={setForm} />
              )}
            </Asked>
            <FormHeading text={t('sc_explanation')} />
            <Asked name="explanation">
              <Field
                {...NO_AUTOFILL}
                label={t('sc_explanation_hint')}
                placeholder={t('sc_explanation_placeholder')}
                multiline
                numberOfLines={4}
                value={form.explanation}
                onChangeText={(explanation) => setForm({ ...form, explanation })}
                {...counted(form.explanation, 500)}
              />
            </Asked>
          </>
        )}
        {rewards?.acknowledged && <Note icon="star" tone="coin" text={t('sc_cp_note')} />}
      </PostingFrame>
      <PostedSheet
        visible={posted === true}
        moduleKey="discover"
        live={false}
        title={t('sc_success')}
        body={t('sc_success_msg')}
        onDone={guard.leave}
      />
    </>
  );
}

function Corrected({ place }: { place: DiscoverPlace }) {
  const t = useText();
  const { lang } = useLanguage();
  const { dark, tint } = MODULE.discover;
  return (
    <Stack
      gap="xs"
      pad="lg"
      radius={RADIUS.sm}
      background={tint}
      style={{ margin: SPACE.lg, marginBottom: 0, borderLeftWidth: 4, borderLeftColor: dark }}
    >
      <Text size="meta" tone="body">
        {t('sc_editing')}
      </Text>
      <Text size="title" weight={800}>
        {place.placeName}
      </Text>
      <Row gap="xs">
        <Icon name="location-outline" size={15} color={dark} />
        <Text shrink size="meta" tone="body">
          {[getDiscoverCategoryLabel(place.categoryId, lang, place.categoryName), place.address]
            .filter(Boolean)
            .join(' · ')}
        </Text>
      </Row>
    </Stack>
  );
}

function VerifyFirst({ onPress }: { onPress(): void }) {
  const t = useText();
  return (
    <Tap row align="flex-start" gap="md" pad="lg" radius={RADIUS.md} background={COLOR.warnTint} onPress={onPress}>
      <Icon name="shield-checkmark" size={24} tone="warn" />
      <Stack grow gap="xs">
        <Text size="title" weight={800}>
          {t('sc_verify_title')}
        </Text>
        <Text size="meta" tone="body">
          {t('sc_verify_body')}
        </Text>
        <Text weight={900} tone="warn" style={{ textDecorationLine: 'underline' }}>
          {t('sc_verify_btn')}
        </Text>
      </Stack>
    </Tap>
  );
}
