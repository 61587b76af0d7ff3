import { ListEnd, type NextPage } from '@/design/basics/ListEnd';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';

type Props = { list: NextPage & { items: unknown[]; hasMore: boolean } };

/** The way to the earlier questions or notes of a page. */
export function MoreNotes({ list }: Props) {
  const t = useText();
  if (!list.hasMore || list.items.length === 0) return null;
  const more = { look: 'outlined', icon: 'chevron-down', label: t('jcd_earlier') } as const;
  return <ListEnd list={list} color={C.primaryDark} more={more} />;
}
