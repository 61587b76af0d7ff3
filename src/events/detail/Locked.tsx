import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { ContactBlock } from '@/design/detail/ContactBlock';
import { Section } from '@/design/detail/detailKit';
import { PaidNotLoaded } from '@/design/detail/PaidNotLoaded';
import { UnlockPanel } from '@/design/detail/UnlockPanel';
import { useText } from '@/design/texts/events';
import { MODULE, RADIUS } from '@/design/theme/theme';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { lockedItems } from './standing';
import type { EventUnlock } from './useEventUnlock';

/** In place of one thing that hasn't been paid for. */
export function LockedRow({ title, unlock }: { title: string; unlock: EventUnlock }) {
  const { dark, tint } = MODULE.events;
  return (
    <ListRow
      padX="lg"
      radius={RADIUS.md}
      background={tint}
      left={<Icon name="lock-closed" size={18} color={dark} />}
      title={title}
      text={{ color: dark }}
      disabled={unlock.busy}
      onPress={unlock.promptUnlock}
    />
  );
}

export function UnlockOffer({ event, unlock }: { event: CityEvent; unlock: EventUnlock }) {
  const t = useText();
  const items = lockedItems(event);
  if (unlock.isOwed) return <PaidNotLoaded onRetry={unlock.start} />;
  return (
    <Section>
      <UnlockPanel
        title={t('ed_unlock_event')}
        subtitle={t('ed_locked_n', { n: items.length })}
        costNc={unlock.fee}
        balanceNc={unlock.balance}
        bullets={items.map((key) => t(key))}
        keepNote={t('ed_unlock_once')}
        busy={unlock.busy}
        onPress={unlock.promptUnlock}
        onGetNc={unlock.getCredits}
      />
      <ContactBlock onLockedPress={unlock.promptUnlock} />
    </Section>
  );
}
