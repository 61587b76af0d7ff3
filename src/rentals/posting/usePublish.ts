import { useNavigation } from '@react-navigation/native';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/rentals';
import { checkRentalPhotos, createRentalItemV2 } from '@/lib/api/rentals/posting';
import { uploadPhoto } from '@/lib/api/uploads';
import { validateMagicForm } from '@/lib/items/formFields';
import { getPostGates } from '@/lib/items/postGates';
import { showAlert } from '@/platform/alert';
import { sendEach } from '@/platform/sending';
import { type Submission, useSubmission } from '@/shared/posting/useSubmission';
import { useAuth } from '@/state/AuthProvider';
import { listingOf, problemAt, STEP } from './rentalForm';
import type { Wizard } from './useRentalForm';
/** Checks everything once more, uploads the photos and creates the listing. Its result is the owner's level. */
export function usePublish(
  { typed, draft, change, cityId, fee }: Wizard,
  goTo: (step: number) => void,
  allowLeaving: () => void,
) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const userId = useAuth().user?.id;

  // The stepper lets the owner skip past a step that an edit has undone.
  function isComplete() {
    const step = Object.values(STEP).find((each) => problemAt(each, draft, lang));
    if (!step) return true;
    change({ errors: validateMagicForm(draft.schema?.fields, draft.values, lang) });
    goTo(step);
    showAlert(t('ar_missing_info'), problemAt(step, draft, lang)?.text);
    return false;
  }

  async function offerVerification(level: number) {
    const message = level === 1 ? t('ar_level_1_needed') : t('ar_level_needed', { n: level });
    if (await ask({ title: t('verification_required'), message, yes: t('get_verified') }))
      navigation.navigate('VerifyAccount', { focusLevel: level === 1 ? 1 : 2 });
  }

  const uploadPhotos = () =>
    sendEach(draft.photos, (uri, place) => {
      const name = `${userId}/${Date.now()}_${Math.floor(Math.random() * 1_000_000)}`;
      return uploadPhoto({ bucket: 'rental-photos', name, uri, thumbnail: place === 0 });
    });

  async function publish(submission: Submission) {
    if (!isComplete() || !cityId) return;
    if (!userId) return void showAlert(t('x_add_rental_sign_in_required'), t('ar_sign_in_post'));

    // Read again, as the owner may be back from verifying. A level that can't be read is left to the backend.
    const { levels, myLevel } = await getPostGates({ force: true });
    if (myLevel !== null && myLevel < levels.rentals) return void offerVerification(levels.rentals);

    const photos = await uploadPhotos().catch((error) =>
      showAlert(t('ar_photo_failed'), friendlyError(error, lang, t('ar_check_internet'))),
    );
    if (!photos) return;

    const listing = listingOf(draft, cityId, photos);
    const created = await fee.pay((maxFeeNc) =>
      submission.post((formKey) => createRentalItemV2({ ...listing, formKey, maxFeeNc })),
    );
    if (!created) return;
    void checkRentalPhotos(created.item_id, photos);
    return { myLevel: myLevel ?? 0 };
  }

  return useSubmission(publish, t('ar_create_failed'), { module: 'rentals', typed, allowLeaving });
}
