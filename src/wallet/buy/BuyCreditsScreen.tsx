/*
 * Offers credit packs where Play billing is available, and otherwise a notice with a way to redeem
 * a code. Both paths end in the same `close`, which leaves the screen once credits have arrived.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Card } from '@/design/basics/Card';
import { Screen } from '@/design/basics/Screen';
import { StatePanel } from '@/design/basics/StatePanel';
import { useText } from '@/design/texts/wallet';
import AppHeader from '@/shared/header/AppHeader';
import { CouponDialog } from '../home/CouponDialog';
import { Heading } from '../walletParts';
import { BuyNcPacks } from './BuyNcPacks';
import { isPlayBillingAvailable } from './storeBilling';

export function BuyCreditsScreen() {
  const navigation = useNavigation();
  const t = useText();
  // Set by the notice's action alone, so the coupon dialog is not reachable while packs are on
  // offer.
  const [isRedeeming, setRedeeming] = useState(false);
  // A purchase that the store delivers twice must not close the screen below as well.
  const close = () => navigation.isFocused() && navigation.goBack();
  // `close` also serves the header's back button. Dismissing the dialog just hides it and stays
  // here, whereas a redeemed code leaves the screen.
  return (
    <Screen header={<AppHeader />} title={t('br_buy_nc')} onBack={close}>
      {isPlayBillingAvailable() ? (
        <Card gap="lg">
          <Heading>{t('br_choose_pack')}</Heading>
          <BuyNcPacks onCredited={close} />
        </Card>
      ) : (
        <Card pad={0}>
          <StatePanel
            icon="time-outline"
            title={t('br_coming_soon')}
            body={t('br_coming_soon_body')}
            action={{ icon: 'ticket', label: t('w_redeem_code'), onPress: () => setRedeeming(true) }}
          />
        </Card>
      )}
      {isRedeeming && <CouponDialog onClose={() => setRedeeming(false)} onRedeemed={close} />}
    </Screen>
  );
}
