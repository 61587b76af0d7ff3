/*
 * Draws the two ends of a comment thread: a heading that can be pressed and shows whether the
 * thread is open, and a foot that reflects the state of its paged list. Neither keeps state; the
 * foot reads everything from the thread it is given.
 */
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Spinner } from '@/design/basics/Spinner';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/news';
import { COLOR, MODULE } from '@/design/theme/theme';
import type { CommentThread } from './useCommentThread';

const { dark } = MODULE.news;

export function ThreadHead({ count, isOpen, onPress }: { count: number; isOpen: boolean; onPress(): void }) {
  const t = useText();
  // One text serves as both the visible title and the label for screen readers. The form with a
  // number is used from the first comment on.
  const label = t(count > 0 ? 'nd_comments_header_n' : 'nd_comments_header', { n: count });
  return (
    <Tap row gap="sm" padX={16} padY="lg" background={COLOR.surface} label={label} expanded={isOpen} onPress={onPress}>
      <Icon name="chatbubbles-outline" color={dark} />
      <Text grow size="title" weight={900}>
        {label}
      </Text>
      <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} tone="muted" />
    </Tap>
  );
}

/** What stands below the comments, or in their place: loading, failed, empty, or the way to more. */
export function ThreadFoot({ thread }: { thread: CommentThread }) {
  const t = useText();
  const { list, isOpen, mayWrite } = thread;
  // The order of these checks decides what is shown: loading hides an old error, and an error
  // hides the button for more.
  if (!isOpen) return null;
  if (list.loading) return <Spinner color={dark} />;
  // With more pages to come, trying again asks for the next page and keeps the comments already
  // held; otherwise it refreshes the list.
  if (list.error)
    return (
      <Stack center gap="sm" pad="xl">
        <Text tone="body">{t('nd_comments_failed')}</Text>
        <Button
          look="outlined"
          icon="refresh"
          color={dark}
          label={t('try_again_short')}
          onPress={list.hasMore ? list.loadMore : list.refresh}
        />
      </Stack>
    );
  if (list.hasMore)
    return (
      <Button
        look="text"
        size="large"
        iconRight="chevron-down"
        color={dark}
        label={t('nd_load_more')}
        onPress={list.loadMore}
      />
    );
  // Reached only when nothing is loading, failed or left to read, so an empty list here really has
  // no comments. Readers who may write get an invitation instead of a plain notice.
  if (list.items.length > 0) return null;
  return (
    <Stack center gap="sm" pad="xxl">
      <Icon name="chatbubble-ellipses-outline" size={30} tone="muted" />
      <Text tone="body">{t(mayWrite ? 'nd_first_comment' : 'nd_no_comments')}</Text>
    </Stack>
  );
}
