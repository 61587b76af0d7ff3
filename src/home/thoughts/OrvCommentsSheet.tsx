import { useMemo, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { CloseButton } from '@/design/basics/CloseButton';
import type { InputHandle } from '@/design/basics/Input';
import { LoadState } from '@/design/basics/LoadState';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { SendField } from '@/design/forms/SendField';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { SheetHead } from '@/design/overlays/SheetHead';
import { useText } from '@/design/texts/homeWidgets';
import { COLOR, RADIUS } from '@/design/theme/theme';
import {
  addSocialComment,
  getSocialComments,
  SOCIAL_BODY_MAX,
  type SocialComment,
  toggleSocialCommentLike,
} from '@/lib/api/home/socialApi';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { LongList } from '@/platform/LongList';
import { useAuth } from '@/state/AuthProvider';
import { CommentLine } from './CommentLine';
import { type CommentRow, threadComments } from './thoughtRules';
import { useOpenings } from './useOpenings';

type Props = {
  visible: boolean;
  post: { id: string } | null;
  onClose(): void;
  onCommentAdded?(postId: string): void;
};

const flipLike = (comment: SocialComment): SocialComment => ({
  ...comment,
  liked_by_me: !comment.liked_by_me,
  like_count: comment.like_count + (comment.liked_by_me ? -1 : 1),
});

/** The comments of a thought, and the field to write one. Every opening begins afresh. */
export function OrvCommentsSheet(props: Props) {
  return <Comments key={useOpenings(props.visible && props.post ? props.post.id : null)} {...props} />;
}

function Comments({ visible, post, onClose, onCommentAdded }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { height } = useWindowDimensions();
  const { isAuthed, requireAuth } = useAuth();
  // The feed lets go of the post while the sheet is still sliding away.
  const [postId] = useState(visible ? post?.id : undefined);
  const [text, setText] = useState('');
  const [replyTo, setReplyTo] = useState<{ id: string; name: string }>();
  const [likeFailure, setLikeFailure] = useState<string>();
  const field = useRef<InputHandle>(null);
  const comments = useItem(
    postId,
    postId ? async () => orThrow(await getSocialComments({ postId, limit: 100 })).comments : null,
  );
  const rows = useMemo(() => threadComments(comments.item ?? []), [comments.item]);

  /** Guests read along. The sign-in sheet would open behind this one. */
  function signInFirst() {
    if (!isAuthed) onClose();
    return requireAuth();
  }

  const send = useAction(
    async (body: string) => {
      if (!postId || !signInFirst()) return;
      setLikeFailure(undefined);
      orThrow(await addSocialComment({ postId, body, parentId: replyTo?.id }));
      setText('');
      setReplyTo(undefined);
      onCommentAdded?.(postId);
      await comments.reload();
    },
    { inline: true },
  );

  async function like({ id }: CommentRow) {
    if (!signInFirst()) return;
    const flip = () =>
      comments.change((all) => all.map((comment) => (comment.id === id ? flipLike(comment) : comment)));
    flip();
    const liked = await toggleSocialCommentLike(id);
    if (!liked.ok) flip();
    setLikeFailure(liked.ok ? undefined : friendlyError(liked.error, lang));
  }

  function reply(comment: CommentRow) {
    setReplyTo({ id: comment.parent_id ?? comment.id, name: comment.author_name });
    field.current?.focus();
  }

  const title = t('nd_comments_header');
  const failure = likeFailure ?? send.failure;
  return (
    <SafeBottomSheet
      visible={visible}
      label={title}
      showCloseButton={false}
      noScroll
      contentStyle={{ height: height * 0.8 }}
      onClose={onClose}
    >
      <SheetHead title={title} onClose={onClose} />
      <Stack grow style={{ overflow: 'hidden' }}>
        <LoadState
          status={comments.item?.length === 0 ? 'empty' : comments.status}
          error={comments.error}
          onRetry={comments.reload}
          empty={{ icon: 'chatbubble-outline', title: t('nd_first_comment') }}
        >
          <LongList
            data={rows}
            keyExtractor={({ id }) => id}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => (
              <CommentLine comment={item} onLike={() => like(item)} onReply={() => reply(item)} />
            )}
          />
        </LoadState>
      </Stack>
      <Stack gap="sm" padY="xs">
        {failure && (
          <Text role="alert" size="meta" weight={600} tone="dangerDark">
            {failure}
          </Text>
        )}
        {replyTo && (
          <Row radius={RADIUS.sm} background={COLOR.brandTint} style={{ paddingLeft: 12 }}>
            <Text grow size="meta" weight={700} tone="brandDeep" numberOfLines={1}>
              {t('x_orv_comments_sheet_replying_to', { name: replyTo.name })}
            </Text>
            <CloseButton size={16} onPress={() => setReplyTo(undefined)} />
          </Row>
        )}
        <SendField
          ref={field}
          multiline
          inputStyle={{ maxHeight: 100 }}
          maxLength={SOCIAL_BODY_MAX}
          color={COLOR.brandDeep}
          placeholder={replyTo ? t('x2_orv_comments_sheet_reply_to', { name: replyTo.name }) : t('ed_add_comment')}
          value={text}
          busy={send.busy}
          onChangeText={setText}
          onSend={send.run}
        />
      </Stack>
    </SafeBottomSheet>
  );
}
