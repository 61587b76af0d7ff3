import { Button } from '@/design/basics/Button';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';

type Props = { list: { items: unknown[]; hasMore: boolean; loading: unknown; loadMore(): unknown } };

/** The way to the earlier questions or notes of a page. */
export function MoreNotes({ list }: Props) {
  const t = useText();
  if (!list.hasMore || list.items.length === 0) return null;
  return (
    <Button
      look="outlined"
      color={C.primaryDark}
      icon="chevron-down"
      label={t('jcd_earlier')}
      busy={list.loading === 'more'}
      onPress={() => list.loadMore()}
    />
  );
}
