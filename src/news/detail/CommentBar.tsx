import { StyleSheet } from 'react-native';
import { AppFooter } from '@/design/basics/AppFooter';
import { useText } from '@/design/texts/news';
import { CommentBox } from '@/shared/comments/CommentBox';
import { Banner } from '../Banner';
import type { NewsComments } from './useNewsComments';
import type { NewsPage } from './useNewsPage';

/** The bar below the page: the comment box, or why there is none. */
export function CommentBar({ page, thread }: { page: NewsPage; thread: NewsComments }) {
  const t = useText();
  return (
    <AppFooter base={8} style={styles.bar}>
      {!page.userId || thread.mayWrite ? (
        <CommentBox
          multiline
          moduleKey="news"
          comments={thread.comments}
          maxLength={500}
          placeholder={(name) => (name ? t('nd_reply_to_ph', { name }) : t('nd_add_comment'))}
          onFocus={thread.open}
        />
      ) : (
        <Banner tone="quiet" text={t('nd_comment_locked')} />
      )}
    </AppFooter>
  );
}

const styles = StyleSheet.create({ bar: { flexDirection: 'column', gap: 0, paddingTop: 8 } });
