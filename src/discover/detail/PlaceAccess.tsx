import { useEffect, useReducer } from 'react';
import { ActivityIndicator } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { ContactBlock } from '@/design/detail/ContactBlock';
import { Section, Standing } from '@/design/detail/detailKit';
import { PaidNotLoaded } from '@/design/detail/PaidNotLoaded';
import { UnlockPanel } from '@/design/detail/UnlockPanel';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/discover';
import { MODULE, RADIUS } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { formatUnlockCountdown } from './unlockCountdown';
import type { PlaceUnlock } from './usePlaceUnlock';

type LockedProps = { place: DiscoverPlace; unlock: PlaceUnlock };

/** In place of an address that hasn't been paid for. */
export function LockedAddress({ place, unlock }: LockedProps) {
  const t = useText();
  const { dark, tint } = MODULE.discover;
  return (
    <ListRow
      padX="lg"
      radius={RADIUS.md}
      background={tint}
      left={<Icon name="lock-closed" size={18} color={dark} />}
      title={t('dd_locked_teaser', { fee: place.unlockFeeNc })}
      text={{ color: dark }}
      right={unlock.busy ? <ActivityIndicator aria-hidden size={18} color={dark} /> : undefined}
      disabled={unlock.busy}
      onPress={unlock.start}
    />
  );
}

/** In place of a contact that hasn't been paid for. */
export function LockedContacts({ place, unlock }: LockedProps) {
  const t = useText();
  if (unlock.isOwed) return <PaidNotLoaded onRetry={unlock.start} />;
  return (
    <Section>
      <UnlockPanel
        title={t('dd_unlock_title')}
        costNc={place.unlockFeeNc}
        balanceNc={unlock.balance}
        bullets={[t('dd_lock_contact'), t('dd_lock_address')]}
        keepNote={t('ddsx_one_time_open_for_30')}
        busy={unlock.busy}
        disabledReason={unlock.closedBecause}
        onPress={unlock.start}
        onGetNc={unlock.getCredits}
      />
      {!unlock.closedBecause && <ContactBlock onLockedPress={unlock.start} />}
    </Section>
  );
}

const MINUTE_MS = 60_000;

/** How long what has been paid for stays unlocked. */
export function UnlockedUntil({ until }: { until: string }) {
  const t = useText();
  const { lang } = useLanguage();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const clock = setInterval(redraw, MINUTE_MS);
    return () => clearInterval(clock);
  }, []);
  const { text, expiresOn, expired } = formatUnlockCountdown(until, lang);
  if (!text || expired) return null;
  return (
    <Standing
      icon="lock-open"
      tone="success"
      title={t('dd_unlocked_left', { time: text })}
      body={t('dd_relocks', { date: expiresOn })}
    />
  );
}
