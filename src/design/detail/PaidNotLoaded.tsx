import { Button } from '../basics/Button';
import { Note } from '../listings/listingKit';
import { useText } from '../texts/common';
import { Section } from './detailKit';

/** Takes the unlock panel's place where the payment went through and the network failed right after it. */
export function PaidNotLoaded({ onRetry }: { onRetry(): void }) {
  const t = useText();
  return (
    <Section>
      <Note tone="warn" icon="alert-circle" text={t('upx_paid_not_loaded')} />
      <Button look="outlined" icon="refresh" label={t('try_again_short')} onPress={onRetry} />
    </Section>
  );
}
