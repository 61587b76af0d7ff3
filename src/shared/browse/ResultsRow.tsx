import { Button } from '@/design/basics/Button';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/common';
import type { Browse } from './useBrowse';

type Props = {
  browse: Browse;
  list: { items: unknown[]; hasMore: boolean };
  /** Words the number of rows. `count` is how it is shown: "15+" while more pages wait. */
  counted: (n: number, count: string) => string;
  sort: string;
  onSort: () => void;
};

/** How many rows a list has, and in which order. */
export function ResultsRow({ browse, list: { items, hasMore }, counted, sort, onSort }: Props) {
  const t = useText();
  if (items.length === 0) return null;
  const count = `${items.length}${hasMore ? '+' : ''}`;
  return (
    <Row wrap justify="space-between" padX={16}>
      <Text shrink size="meta" weight={800} tone="body">
        {browse.isSearching
          ? t(byCount('disc_results_many', items.length), { count, query: browse.words })
          : counted(items.length, count)}
      </Text>
      <Button look="text" padX={0} icon="swap-vertical" label={sort} text={{ size: 'meta' }} onPress={onSort} />
    </Row>
  );
}
