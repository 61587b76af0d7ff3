import { Button } from '@/design/basics/Button';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/discover';
import { getSortLabel, type PlaceBrowse } from './discoverFilters';

type Props = { browse: PlaceBrowse; list: { items: unknown[]; hasMore: boolean }; onSort: () => void };

/** How many places are listed, and in which order. */
export function ResultsRow({ browse, list: { items, hasMore }, onSort }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const n = items.length;
  if (n === 0) return null;
  const found = byCount(browse.isSearching ? 'disc_results_many' : 'disc_places_many', n);
  return (
    <Row wrap justify="space-between" padX={16}>
      <Text shrink size="meta" weight={800} tone="body">
        {t(found, { count: `${n}${hasMore ? '+' : ''}`, query: browse.words })}
      </Text>
      <Button
        look="text"
        padX={0}
        icon="swap-vertical"
        label={getSortLabel(browse.sort, lang)}
        text={{ size: 'meta' }}
        onPress={onSort}
        // The row is lower than a finger.
        style={{ marginVertical: -6 }}
      />
    </Row>
  );
}
