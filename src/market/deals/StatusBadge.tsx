import { Pill } from '@/design/basics/Pill';
import { useText } from '@/design/texts/market';
import { MARKET_STATUS_META } from './dealFacts';

/** The status of an offer or of a dispute. */
export function StatusBadge({ status }: { status: string }) {
  const t = useText();
  const meta = MARKET_STATUS_META[status];
  return meta ? <Pill {...meta} label={t(meta.label)} /> : <Pill icon="ellipse-outline" label={status} />;
}
