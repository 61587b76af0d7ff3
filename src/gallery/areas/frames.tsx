/*
 * Opens the modal, the bottom sheet and the system alert from buttons, and shows the footer and
 * the notice in place. The two overlays share one state value and one `close`.
 */
import { useState } from 'react';
import { AppFooter } from '@/design/basics/AppFooter';
import { Notice } from '@/design/basics/Notice';
import { Text } from '@/design/basics/Text';
import { PrimaryButton, SecondaryButton } from '@/design/forms/onboardingUi';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { SafeModal } from '@/design/overlays/SafeModal';
import { showAlert } from '@/platform/alert';
import { Sample } from '../Sample';

/**
 * Twelve copies of a sentence give both overlays a long body. The space at its end keeps the
 * copies apart.
 */
const TEXT = 'अंतरराष्ट्रीय सांस्कृतिक कार्यक्रम की पूरी जानकारी यहाँ पढ़ें। '.repeat(12);

export default function Frames() {
  // Names the overlay that is open, so the modal and the sheet can't both be visible; `undefined`
  // means neither.
  const [open, setOpen] = useState<'modal' | 'sheet'>();
  // Also serves the footer and notice buttons, where it changes nothing as long as no overlay is
  // open. The alert's buttons carry no handlers, so choosing delete removes nothing.
  const close = () => setOpen(undefined);
  return (
    <>
      <Sample name="SafeModal, SafeBottomSheet, showAlert">
        <SecondaryButton label="SafeModal" onPress={() => setOpen('modal')} />
        <SecondaryButton label="SafeBottomSheet" onPress={() => setOpen('sheet')} />
        <SecondaryButton
          label="showAlert"
          onPress={() =>
            showAlert('पोस्ट मिटाएँ?', 'इसे वापस नहीं लाया जा सकेगा।', [
              { text: 'रद्द करें', style: 'cancel' },
              { text: 'मिटाएँ', style: 'destructive' },
            ])
          }
        />
        <SafeModal visible={open === 'modal'} title="कार्यक्रम की जानकारी" onClose={close}>
          <Text>{TEXT}</Text>
        </SafeModal>
        <SafeBottomSheet visible={open === 'sheet'} title="कार्यक्रम की जानकारी" onClose={close}>
          <Text>{TEXT}</Text>
        </SafeBottomSheet>
      </Sample>
      <Sample name="AppFooter" bare>
        <AppFooter>
          <PrimaryButton label="आगे बढ़ें" onPress={close} style={{ flex: 1 }} />
        </AppFooter>
      </Sample>
      <Sample name="Notice" bare>
        <Notice
          title="इंटरनेट नहीं मिल रहा"
          body="no_connection_body"
          action={{ label: 'try_again_short', onPress: close }}
        />
      </Sample>
    </>
  );
}
