import { Pill } from '@/design/basics/Pill';
import { trustTone } from '@/lib/news/trustTiers';

/** An author's trust rank in the colours of its tier; nothing for those who have none yet. */
export function TrustPill({ rank }: { rank: number }) {
  const { text, tint } = trustTone(rank);
  return rank > 0 ? <Pill label={`TR ${rank}`} color={text} background={tint} style={{ alignSelf: 'center' }} /> : null;
}
