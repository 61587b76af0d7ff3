import { Button } from '@/design/basics/Button';
import { LoadState, type LoadStateProps } from '@/design/basics/LoadState';
import { useText } from '@/design/texts/common';
import { type ModuleKey, moduleTheme } from '@/design/theme/theme';

type Props = Pick<LoadStateProps, 'status' | 'error'> & {
  moduleKey: ModuleKey;
  /** Says that nobody has written yet. */
  empty: string;
  onRetry(): unknown;
  /** Reads the next comments, where there are any. */
  onMore?(): unknown;
  isReadingMore?: boolean;
};

/** What stands below the comments of a page, or in their place: loading, failed, empty, or the way to more. */
export function CommentsFoot({ moduleKey, status, error, empty, onRetry, onMore, isReadingMore }: Props) {
  const t = useText();
  const { dark } = moduleTheme(moduleKey);
  return (
    <LoadState
      {...{ status, error, onRetry }}
      color={dark}
      empty={{ icon: 'chatbubble-ellipses-outline', title: empty }}
      failed={{ title: t('ed_comments_failed') }}
    >
      {onMore && (
        <Button
          look="outlined"
          color={dark}
          icon={error ? 'refresh' : 'chevron-down'}
          label={t(error ? 'try_again_short' : 'nd_load_more')}
          busy={isReadingMore}
          onPress={() => onMore()}
        />
      )}
    </LoadState>
  );
}
