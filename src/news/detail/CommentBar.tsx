import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { AppFooter } from '@/design/basics/AppFooter';
import { Button } from '@/design/basics/Button';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { Input } from '@/design/basics/Input';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/news';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useAction } from '@/lib/loading/useAction';
import { Banner } from '../Banner';
import { type CommentThread, MAX_COMMENT_LENGTH } from './useCommentThread';

const { dark } = MODULE.news;

/** The bar below the page: the comment box, or why there is none. */
export function CommentBar({ thread, onSignIn }: { thread: CommentThread; onSignIn(): void }) {
  const t = useText();
  return (
    <AppFooter base={8} style={styles.bar}>
      {!thread.userId ? (
        <Button look="tinted" icon="log-in-outline" color={dark} label={t('nd_sign_in_to_join')} onPress={onSignIn} />
      ) : thread.mayWrite ? (
        <CommentBox thread={thread} />
      ) : (
        <Banner tone="quiet" text={t('nd_comment_locked')} />
      )}
    </AppFooter>
  );
}

/** It keeps the typed text to itself, so that typing doesn't draw the post anew. */
function CommentBox({ thread }: { thread: CommentThread }) {
  const t = useText();
  const [text, setText] = useState('');
  const body = text.trim();
  const send = useAction(() => thread.onAddComment(body, () => setText('')));
  const name = thread.replyTarget?.authorName;
  return (
    <>
      {name !== undefined && (
        <Row gap="sm" style={styles.strip}>
          <Icon name="return-down-forward" size={16} color={dark} />
          <Text grow size="meta" weight={700} color={dark} numberOfLines={1}>
            {t('nd_replying_to', { name })}
          </Text>
          <CloseButton size={18} onPress={thread.cancelCommentReply} />
        </Row>
      )}
      <Row gap="sm" align="flex-end">
        <Input
          ref={thread.box}
          multiline
          maxLength={MAX_COMMENT_LENGTH}
          placeholder={name === undefined ? t('nd_add_comment') : t('nd_reply_to_ph', { name })}
          value={text}
          onChangeText={setText}
          onFocus={thread.openCommentThread}
          style={styles.box}
        />
        {body ? (
          <Tap
            center
            radius={RADIUS.chip}
            background={dark}
            label={a11yLabel('a11y_send')}
            busy={send.busy}
            onPress={() => send.run()}
            style={send.busy && styles.dim}
          >
            {send.busy ? (
              <ActivityIndicator aria-hidden color={COLOR.onDark} />
            ) : (
              <Icon name="send" size={18} tone="onDark" />
            )}
          </Tap>
        ) : null}
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'column', gap: 0, paddingTop: 8 },
  strip: { marginTop: -8 },
  box: {
    flex: 1,
    minHeight: 38,
    maxHeight: 110,
    paddingHorizontal: SPACE.lg,
    paddingVertical: 8,
    borderRadius: RADIUS.card,
    borderWidth: 1,
    borderColor: COLOR.lineStrong,
    backgroundColor: COLOR.bg,
  },
  dim: { opacity: 0.6 },
});
