/*
 * Shows an author's name between a dot in the colour of their trust tier and the matching pill,
 * both taken from the same rank. A long name is cut to one line.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { trustTone } from '@/lib/news/trustTiers';
import { TrustPill } from './TrustPill';

/** Who wrote a post, and how far they are trusted. */
export function AuthorName({ name, rank }: { name: string; rank: number }) {
  return (
    <Row gap="sm" style={{ flexShrink: 1 }}>
      <Stack radius={4} background={trustTone(rank).color} style={{ width: 8, height: 8 }} />
      <Text shrink size="meta" weight={700} numberOfLines={1}>
        {name}
      </Text>
      <TrustPill rank={rank} />
    </Row>
  );
}
