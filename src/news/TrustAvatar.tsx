import { Face } from '@/design/basics/Face';
import { trustTone } from '@/lib/news/trustTiers';

type Props = { name: string | null; rank: number; url?: string | null; size: number };

/** A person's photo, or their initial in the colours of their trust tier. */
export function TrustAvatar({ name, rank, url, size }: Props) {
  const { text, tint } = trustTone(rank);
  return <Face uri={url} name={name} size={size} color={text} background={tint} />;
}
