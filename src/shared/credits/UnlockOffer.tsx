import type { ComponentProps } from 'react';
import { ContactBlock } from '@/design/detail/ContactBlock';
import { Section } from '@/design/detail/detailKit';
import { PaidNotLoaded } from '@/design/detail/PaidNotLoaded';
import { UnlockPanel } from '@/design/detail/UnlockPanel';
import type { Unlock } from './useUnlock';

type Props = Pick<ComponentProps<typeof UnlockPanel>, 'title' | 'subtitle' | 'bullets' | 'keepNote' | 'conditions'> & {
  unlock: Unlock;
  /** Also draws the phone number that it opens, without its digits. */
  withContact?: boolean;
};

/** Stands where a contact will: the offer to open it or, where it is paid for but did not arrive, another try. */
export function UnlockOffer({ unlock, withContact, ...words }: Props) {
  const { start, costNc, balance, busy, closedBecause } = unlock;
  if (unlock.isOwed) return <PaidNotLoaded onRetry={start} />;
  return (
    <Section>
      <UnlockPanel
        {...words}
        costNc={costNc}
        balanceNc={balance}
        busy={busy}
        disabledReason={closedBecause}
        onPress={start}
        onGetNc={unlock.getCredits}
      />
      {withContact && !closedBecause && <ContactBlock onLockedPress={start} />}
    </Section>
  );
}
