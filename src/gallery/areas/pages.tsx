/*
 * Lays out page titles, the states of a detail page and the loading skeletons, all from fixed
 * props. No state is held, so the samples don't influence one another. The wide ones are marked
 * bare, and a spacer closes the page.
 */
import { View } from 'react-native';
import { PageTitle } from '@/design/basics/PageTitle';
import { ChatSkeleton, DetailSkeleton, DetailState, RowSkeleton } from '@/design/basics/skeletons';
import { SecondaryButton } from '@/design/forms/onboardingUi';
import { Sample } from '../Sample';

/**
 * The failed DetailState appears twice, with onRetry and without, so both forms can be compared.
 * The third title is long on purpose of layout: it has no button at its right, unlike the second.
 */
export default function Pages() {
  // Shared by the buttons here: a press is accepted and changes nothing.
  const nothing = () => {};
  return (
    <>
      <Sample name="PageTitle" bare>
        <PageTitle title="स्क्रीन और पढ़ना" />
        <PageTitle
          title="नौकरियाँ"
          subtitle="प्रयागराज, उत्तर प्रदेश"
          right={<SecondaryButton label="छाँटें" onPress={nothing} />}
        />
        <PageTitle title="विश्वविद्यालय के पास दो कमरों का हवादार अपार्टमेंट" subtitle="अंतरराष्ट्रीय सांस्कृतिक कार्यक्रम" />
      </Sample>
      <Sample name="DetailState" bare>
        <DetailState moduleKey="rentals" onBack={nothing} onRetry={nothing} />
        <DetailState kind="failed" moduleKey="jobs" onBack={nothing} onRetry={nothing} />
        <DetailState kind="failed" moduleKey="wallet" onBack={nothing} />
      </Sample>
      <Sample name="DetailSkeleton" bare>
        <DetailSkeleton />
      </Sample>
      <Sample name="ChatSkeleton" bare>
        <ChatSkeleton rows={8} />
      </Sample>
      <Sample name="RowSkeleton" bare>
        <RowSkeleton />
      </Sample>
      <View style={{ height: 40 }} />
    </>
  );
}
