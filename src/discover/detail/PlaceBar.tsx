import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { AppFooter } from '@/design/basics/AppFooter';
import { BarButton } from '@/design/detail/detailKit';
import { showFailure } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/discover';
import { COLOR } from '@/design/theme/theme';
import { type DiscoverPlace, REPORT_REASONS } from '@/lib/api/discover/placeRecords';
import { reportPlace } from '@/lib/api/discover/placeReviews';
import { useSaved } from '@/lib/items/savedItems';
import { openLink } from '@/platform/openLink';
import type { Unlock } from '@/shared/credits/useUnlock';
import { ReportSheet } from '@/shared/items/ReportSheet';
import { directionsTo } from './PlaceLocation';

type Props = { place: DiscoverPlace; unlock: Unlock; onShare(): void };

/** What somebody can do with a place, below its page. */
export function PlaceBar({ place, unlock, onShare }: Props) {
  const t = useText();
  const navigation = useNavigation();
  const [isReporting, setReporting] = useState(false);
  const directions = directionsTo(place);
  const { id } = place;
  return (
    <AppFooter style={{ gap: 0, paddingHorizontal: 4 }}>
      <SaveButton id={id} />
      <BarButton icon="share-social" label={t('disc_share')} a11y={t('dd_a11y_share')} onPress={onShare} />
      {(directions || (!place.seesContacts && place.has.location)) && (
        <BarButton
          icon="navigate"
          label={t('disc_directions')}
          a11y={t('dd_a11y_directions')}
          busy={unlock.busy}
          onPress={() => (directions ? void openLink(directions) : unlock.start())}
        />
      )}
      <BarButton
        icon="create-outline"
        label={t('ddsx_fix_info')}
        a11y={t('ddsx_suggest_a_correction')}
        onPress={() => navigation.navigate('SubmitCorrection', { placeId: id })}
      />
      <BarButton
        icon="flag-outline"
        label={t('disc_report')}
        a11y={t('dd_a11y_report')}
        onPress={() => setReporting(true)}
      />
      <ReportSheet
        visible={isReporting}
        onClose={() => setReporting(false)}
        title={t('dd_report_place')}
        reasons={REPORT_REASONS}
        send={(reason, details) => reportPlace({ placeId: id, reason, details })}
      />
    </AppFooter>
  );
}

function SaveButton({ id }: { id: string }) {
  const t = useText();
  const { lang } = useLanguage();
  const saved = useSaved('discover');
  const isSaved = saved.has(id);

  // No `useAction`: the heart flips at once, and a second press must flip it back.
  async function toggle() {
    const result = await saved.toggle(id);
    if (!result.ok) showFailure(t('error'), result.error, lang, t('dd_err_save'));
  }

  return (
    <BarButton
      icon={isSaved ? 'heart' : 'heart-outline'}
      label={t(isSaved ? 'disc_saved' : 'disc_save')}
      a11y={t(isSaved ? 'dd_a11y_unsave' : 'dd_a11y_save')}
      color={isSaved ? COLOR.danger : undefined}
      selected={isSaved}
      onPress={toggle}
    />
  );
}
