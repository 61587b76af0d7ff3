import { useText } from '@/design/texts/chat';
import { Strip } from './Strip';

/** Tells who writes to a seller or an owner of a low level that nobody reads it yet. */
export function LockedPartnerStrip({ partnerName }: { partnerName: string }) {
  const t = useText();
  return <Strip icon="lock-closed-outline" text={t('fcx_partner_must_verify', { name: partnerName })} />;
}
