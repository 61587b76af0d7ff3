import { Note } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/common';

/** Why somebody's place or event isn't shown any more. Staff who give no reason leave the way to support. */
export function ReasonNote({ reason }: { reason: string | null | undefined }) {
  const t = useText();
  return <Note tone="danger" icon="close-circle" text={reason || t('taken_down_support')} />;
}
