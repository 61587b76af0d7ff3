import { ListEnd, type NextPage } from '@/design/basics/ListEnd';
import { LoadState, type LoadStateProps } from '@/design/basics/LoadState';
import { useText } from '@/design/texts/common';
import { type ModuleKey, moduleTheme } from '@/design/theme/theme';

type Props = Pick<LoadStateProps, 'status' | 'error'> & {
  moduleKey: ModuleKey;
  /** Says that nobody has written yet. */
  empty: string;
  onRetry(): unknown;
  /** Where there are more comments to read. */
  next?: NextPage | false;
};

/** What stands below the comments of a page, or in their place: loading, failed, empty, or the way to more. */
export function CommentsFoot({ moduleKey, status, error, empty, onRetry, next }: Props) {
  const t = useText();
  const { dark } = moduleTheme(moduleKey);
  return (
    <LoadState
      {...{ status, error, onRetry }}
      color={dark}
      empty={{ icon: 'chatbubble-ellipses-outline', title: empty }}
      failed={{ title: t('ed_comments_failed') }}
    >
      {next && (
        <ListEnd list={next} color={dark} more={{ look: 'outlined', icon: 'chevron-down', label: t('nd_load_more') }} />
      )}
    </LoadState>
  );
}
