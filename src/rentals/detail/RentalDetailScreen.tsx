import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { AppFooter } from '@/design/basics/AppFooter';
import { ListRow } from '@/design/basics/ListRow';
import { Scroll } from '@/design/basics/Scroll';
import { Later, Section } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/rentals';
import { COIN, RADIUS } from '@/design/theme/theme';
import { BridgeStrip } from '@/jobs/public/BridgeStrip';
import { useScreenTrack } from '@/lib/analytics';
import { getRentalDetail } from '@/lib/api/rentals/listings';
import type { RentalItem } from '@/lib/api/rentals/records';
import { rentSuffix } from '@/lib/feed/rentPrice';
import type { LoadedItem } from '@/lib/loading/useItem';
import { DetailScreen } from '@/shared/detail/DetailScreen';
import { useDetail } from '@/shared/detail/useDetail';
import { VerificationGateSheet } from '@/shared/gates/VerificationGateSheet';
import type { RootRoutes } from '@/shared/navigation/routes';
import { AvailabilityBanner } from '../public/AvailabilityBanner';
import { resolveUnit } from '../public/rentalPricing';
import { MoneyCard } from './MoneyCard';
import { OwnerCard } from './OwnerCard';
import { LockedDetails, PaidDetails } from './PaidDetails';
import { RentalFooter } from './RentalFooter';
import { RentalHead } from './RentalHead';
import { UnitPicker } from './UnitPicker';
import { useRentalPage } from './useRentalPage';
import { useRentalUnlock } from './useRentalUnlock';

export function RentalDetailScreen() {
  useScreenTrack('rentals_detail', 'rentals');
  const t = useText();
  const id = useRoute<RouteProp<RootRoutes, 'RentalDetail'>>().params?.id;
  const detail = useDetail(id, async () => (id ? getRentalDetail(id) : null));
  return (
    <DetailScreen moduleKey="rentals" detail={detail} missing={t('rd_not_found')}>
      {(item) => <Rental item={item} detail={detail} />}
    </DetailScreen>
  );
}

function Rental({ item, detail }: { item: RentalItem; detail: LoadedItem<RentalItem> }) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const page = useRentalPage(item, detail);
  const unlock = useRentalUnlock(page);
  const [isGateOpen, setGateOpen] = useState(false);
  const { levels, waitlist } = page;
  const openGate = () => setGateOpen(true);

  return (
    <>
      <Scroll contentContainerStyle={{ paddingBottom: 28 }}>
        <RentalHead page={page} />
        {page.isOwner && item.is_taken_down && (
          <Section>
            <Note tone="danger" icon="close-circle" text={t('rd_taken_down')} />
          </Section>
        )}
        <Later>
          {!page.isOwner && !item.has_deal && !page.availability.available && (
            <Section>
              <AvailabilityBanner
                availability={page.availability}
                contactMasked={page.contactMasked}
                onWaitlist={item.is_waiting}
                waitingCount={item.waiting_count}
                busy={waitlist.busy}
                onJoinWaitlist={() => waitlist.run(true)}
                onLeaveWaitlist={() => waitlist.run(false)}
              />
            </Section>
          )}
          <UnitPicker
            units={page.units.item}
            selectedId={page.unit?.id}
            suffix={rentSuffix(resolveUnit(item), lang)}
            lineOf={page.unitLine}
            locked={page.isOwner}
            onSelect={page.pickUnit}
          />
          <Section>
            <MoneyCard page={page} />
          </Section>
          <OwnerCard page={page} onVerify={openGate} />
          {page.hasAccess ? (
            <PaidDetails page={page} onVerify={openGate} />
          ) : (
            <LockedDetails page={page} unlock={unlock} />
          )}
          {page.request.item?.status === 'completed' && (
            <Section>
              <ListRow
                icon="star"
                color={COIN.ink}
                padX="md"
                radius={RADIUS.md}
                background={COIN.tint}
                border={COIN.border}
                title={t('rd_rate_how')}
                subtitle={t('rd_rate_sub')}
                onPress={() => navigation.navigate('RentalManagement', { initialTab: 'requests' })}
              />
            </Section>
          )}
          <BridgeStrip
            sourceModule="rentals"
            sourceKind={item.category}
            sourceId={item.id}
            cityId={item.city_id}
            neighborhoodId={item.neighborhood_id}
          />
        </Later>
      </Scroll>
      <AppFooter>
        <RentalFooter page={page} unlock={unlock} />
      </AppFooter>
      <VerificationGateSheet
        visible={isGateOpen}
        variant="contact"
        title={item.title}
        lang={lang}
        myLevel={levels.mine ?? 0}
        requiredLevel={levels.needed.contact}
        onClose={() => setGateOpen(false)}
        onVerify={() => {
          setGateOpen(false);
          navigation.navigate('VerifyAccount', { focusLevel: levels.needed.contact });
        }}
      />
    </>
  );
}
