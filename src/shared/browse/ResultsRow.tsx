import { Button } from '@/design/basics/Button';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/common';
import type { Browse } from './useBrowse';

type Props = {
  browse: Browse;
  list: { items: unknown[]; hasMore: boolean };
  /** Words the number of rows, such as "15+" while more pages wait. */
  counted: (count: string, isOne: boolean) => string;
  sort: string;
  onSort: () => void;
};

/** How many rows a list has, and in which order. */
export function ResultsRow({ browse, list: { items, hasMore }, counted, sort, onSort }: Props) {
  const t = useText();
  if (items.length === 0) return null;
  const isOne = items.length === 1;
  const count = `${items.length}${hasMore ? '+' : ''}`;
  return (
    <Row wrap justify="space-between" padX={16}>
      <Text shrink size="meta" weight={800} tone="body">
        {browse.isSearching
          ? t(isOne ? 'disc_results_one' : 'disc_results_many', { count, query: browse.words })
          : counted(count, isOne)}
      </Text>
      <Button look="text" padX={0} icon="swap-vertical" label={sort} text={{ size: 'meta' }} onPress={onSort} />
    </Row>
  );
}
