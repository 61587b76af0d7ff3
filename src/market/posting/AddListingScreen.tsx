import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { getMarketplaceVerificationConfig } from '@/lib/api/market/fees';
import { useItem } from '@/lib/loading/useItem';
import { DisclaimerGate, useDisclaimerGate } from '@/shared/gates/DisclaimerGate';
import { useMyLevel } from '@/shared/gates/useLevels';
import { VerificationGateSheet } from '@/shared/gates/VerificationGateSheet';
import type { RootRoutes } from '@/shared/navigation/routes';
import { PostingFrame } from '@/shared/posting/PostingFrame';
import { useCity } from '@/state/CityProvider';
import { ItemFields } from './ItemFields';
import { isUnsaved, type ListingPrefill } from './listingForm';
import { SaleFields } from './SaleFields';
import { useListingForm } from './useListingForm';

/** Puts a thing or a service up for sale, all on one page. */
export function AddListingScreen() {
  useScreenTrack('marketplace_post', 'marketplace');
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { selectedCity } = useCity();
  const { prefill } = useRoute<RouteProp<RootRoutes, 'AddListing'>>().params ?? {};
  const draft = useListingForm(prefill as ListingPrefill, () => guard.allow());
  const { submitting, posted, start } = draft.submission;
  const gate = useDisclaimerGate();
  const myLevel = useMyLevel();
  const chatLevel = useItem('marketplace levels', getMarketplaceVerificationConfig).item?.chatOpen ?? 1;
  const [hasTried, setTried] = useState(false);
  const guard = useUnsavedGuard(!posted && isUnsaved(draft.form), { lang });

  const showListing = () => navigation.dispatch(StackActions.replace('MarketplaceDetail', { id: posted }));
  const { fee } = draft;

  function post() {
    if (posted) return showListing();
    setTried(true);
    if (draft.unmet) draft.retry();
    else gate.require({ module: 'marketplace', step: 'create_listing', role: 'seller', onAccepted: start });
  }

  return (
    <>
      <PostingFrame
        moduleKey="market"
        title={[t('al_new_listing'), selectedCity && cityName(selectedCity, lang)].filter(Boolean).join(' · ')}
        post={{ module: 'market', cost: fee }}
        missing={draft.unmet}
        back={{ label: t('cancel'), disabled: submitting, onPress: navigation.goBack }}
        next={{ label: t('al_post_listing') + (fee > 0 ? ` (${fee} NC)` : ''), busy: submitting, onPress: post }}
      >
        <ItemFields draft={draft} showsErrors={hasTried} />
        <SaleFields draft={draft} />
      </PostingFrame>
      <DisclaimerGate ref={gate.ref} />
      <VerificationGateSheet
        visible={Boolean(posted)}
        variant="forSale"
        lang={lang}
        myLevel={myLevel ?? 0}
        requiredLevel={chatLevel}
        onClose={showListing}
        onVerify={() => {
          // Coming back from verifying shows the listing, not a form that has been posted.
          showListing();
          navigation.navigate('VerifyAccount', { focusLevel: chatLevel });
        }}
      />
    </>
  );
}
