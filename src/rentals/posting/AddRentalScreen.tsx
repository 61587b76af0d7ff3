import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useFormState } from '@/design/forms/useFormState';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { type TextKey, useText } from '@/design/texts/rentals';
import type { Glyph } from '@/design/theme/icons';
import { useScreenTrack } from '@/lib/analytics';
import { useAction } from '@/lib/loading/useAction';
import { DisclaimerGate, useDisclaimerGate } from '@/shared/gates/DisclaimerGate';
import { VerificationGateSheet } from '@/shared/gates/VerificationGateSheet';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useBlockSwipeBack } from '@/shared/navigation/useBlockSwipeBack';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { PostingFrame } from '@/shared/posting/PostingFrame';
import { CategoryStep } from './CategoryStep';
import { DetailsStep } from './DetailsStep';
import { PhotosStep } from './PhotosStep';
import { PreviewStep } from './PreviewStep';
import { PricingStep } from './PricingStep';
import { problemAt, STEP } from './rentalForm';
import { usePublish } from './usePublish';
import { useRentalForm } from './useRentalForm';

const STEPS: [TextKey, Glyph][] = [
  ['type', 'albums-outline'],
  ['photos', 'camera-outline'],
  ['details', 'document-text-outline'],
  ['x2_add_rental_steps_pricing', 'cash-outline'],
  ['x2_add_rental_steps_review', 'checkmark-circle-outline'],
];

export function AddRentalScreen() {
  useScreenTrack('rentals_post', 'rentals');
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const wizard = useRentalForm(useRoute<RouteProp<RootRoutes, 'AddRental'>>().params?.prefill);
  const { draft } = wizard;
  const [{ step, reached }, setProgress] = useFormState('progress', { step: 1, reached: 1 });
  const goTo = (next: number) => setProgress((old) => ({ step: next, reached: Math.max(old.reached, next) }));

  const disclaimer = useDisclaimerGate();
  const { submitting, posted, start } = usePublish(wizard, goTo, () => guard.allow());
  const guard = useUnsavedGuard(!posted && (draft.photos.length > 0 || draft.title !== ''), { lang });
  const [isSheetClosed, setSheetClosed] = useState(false);

  const exit = useAction(async () => {
    if (await ask({ title: t('ar_exit_q'), message: t('ar_progress_lost'), yes: t('exit'), isDestructive: true }))
      guard.leave();
  });
  const back = () => (step === STEP.category ? void exit.run() : goTo(step - 1));
  useHardwareBack(() => submitting || back());
  useBlockSwipeBack(true);

  function next() {
    wizard.change({ errors: {} });
    goTo(step + 1);
  }

  const publish = () =>
    disclaimer.require({ module: 'rentals', step: 'create_listing', role: 'owner', onAccepted: start });

  function leave() {
    setSheetClosed(true);
    guard.leave();
  }

  const missing = problemAt(step, draft, lang);
  return (
    <>
      <PostingFrame
        moduleKey="rentals"
        title={t('ar_new_rental')}
        steps={STEPS.map(([label, icon]) => ({ label: t(label), icon }))}
        step={step - 1}
        jumps={{ last: submitting ? -1 : reached - 1, onStep: (place) => goTo(place + 1) }}
        post={{ module: 'rentals', cost: wizard.fee.fee }}
        missing={submitting ? { text: t('ar_publishing') } : missing}
        back={{ label: t(step === STEP.category ? 'cancel' : 'back'), disabled: submitting, onPress: back }}
        next={
          step === STEP.preview
            ? {
                label: t('x_add_rental_publish_listing') + (wizard.fee.fee ? ` (${wizard.fee.fee} NC)` : ''),
                icon: 'rocket',
                busy: submitting,
                disabled: Boolean(posted) || !wizard.fee.isKnown,
                onPress: publish,
              }
            : { label: t('continue_btn'), icon: 'arrow-forward', disabled: Boolean(missing), onPress: next }
        }
      >
        {step === STEP.category && <CategoryStep {...wizard} />}
        {step === STEP.photos && <PhotosStep {...wizard} />}
        {step === STEP.details && <DetailsStep {...wizard} />}
        {step === STEP.pricing && <PricingStep {...wizard} />}
        {step === STEP.preview && <PreviewStep {...wizard} onEdit={goTo} />}
      </PostingFrame>
      <DisclaimerGate ref={disclaimer.ref} />
      <VerificationGateSheet
        visible={Boolean(posted) && !isSheetClosed}
        variant="postLive"
        myLevel={posted?.myLevel}
        requiredLevel={2}
        lang={lang}
        onClose={leave}
        onVerify={() => {
          leave();
          navigation.navigate('VerifyAccount', { focusLevel: 2 });
        }}
      />
    </>
  );
}
