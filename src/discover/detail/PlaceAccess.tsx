import { useEffect, useReducer } from 'react';
import { ContactBlock } from '@/design/detail/ContactBlock';
import { Section, Standing } from '@/design/detail/detailKit';
import { UnlockPanel } from '@/design/detail/UnlockPanel';
import { useLanguage } from '@/design/language/language';
import { ActionButton, Note } from '@/design/listings/listingKit';
import { at, atf } from '@/design/texts/discover';
import type { DiscoverPlace } from '@/lib/api/discover';
import { formatUnlockCountdown } from './unlockCountdown';
import type { PlaceUnlock } from './usePlaceUnlock';

/** In place of a contact that hasn't been paid for. */
export function LockedContacts({ place, unlock }: { place: DiscoverPlace; unlock: PlaceUnlock }) {
  const { lang } = useLanguage();
  if (unlock.isOwed)
    return (
      <Section>
        <Note tone="warn" icon="alert-circle" text={at('dd_unlock_not_loaded', lang)} />
        <ActionButton
          a={{ key: 'load', icon: 'refresh', label: at('try_again_short', lang), onPress: unlock.collect }}
        />
      </Section>
    );
  return (
    <Section>
      <UnlockPanel
        title={at('dd_unlock_title', lang)}
        costNc={place.unlockFeeNc}
        balanceNc={unlock.balance}
        bullets={[at('dd_lock_contact', lang), at('dd_lock_address', lang)]}
        keepNote={at('ddsx_one_time_open_for_30', lang)}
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

/** How long what has been paid for stays open. */
export function UnlockedUntil({ until }: { until: string }) {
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
      title={atf('dd_unlocked_left', lang, { time: text })}
      body={atf('dd_relocks', lang, { date: expiresOn })}
    />
  );
}
