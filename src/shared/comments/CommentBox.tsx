import { Button } from '@/design/basics/Button';
import { CloseButton } from '@/design/basics/CloseButton';
import type { FieldProps } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/common';
import { useHasLargeLetters } from '@/design/theme/textScale';
import { type ModuleKey, moduleTheme, RADIUS } from '@/design/theme/theme';
import { useAuth } from '@/state/AuthProvider';
import { SendBox } from './SendBox';
import type { Comments } from './useComments';

export type CommentBoxProps = Pick<FieldProps, 'multiline' | 'maxLength' | 'onFocus'> & {
  comments: Comments;
  moduleKey?: ModuleKey;
  /** What it asks for; with the name of whoever is answered. */
  placeholder(name?: string): string;
  /** The sentence for a failure that has none of its own. */
  failed?: string;
};

/** Writes a comment or a reply. A guest is asked to sign in before writing one, not after: it would be lost on the way. */
export function CommentBox({ comments, moduleKey, placeholder, ...box }: CommentBoxProps) {
  const t = useText();
  const { dark, tint } = moduleTheme(moduleKey);
  const { replyTo } = comments;
  const name = replyTo && (replyTo.author.name || t('user'));
  // In large letters the field would cut a name off. The line above it has it, too.
  const nameInField = useHasLargeLetters() ? undefined : name;
  const { isGuest } = useAuth();
  if (isGuest)
    return (
      <Button
        look="tinted"
        icon="log-in-outline"
        color={dark}
        label={t('nd_sign_in_to_join')}
        onPress={comments.requireSignIn}
      />
    );
  return (
    <Stack>
      {name !== undefined && (
        <Row gap="sm" radius={RADIUS.sm} background={tint} style={{ paddingLeft: 12, marginBottom: 6 }}>
          <Icon name="return-down-forward" size={16} color={dark} />
          <Text grow size="meta" weight={700} color={dark} lines={1}>
            {t('x_orv_comments_sheet_replying_to', { name })}
          </Text>
          <CloseButton size={18} onPress={comments.endReply} />
        </Row>
      )}
      <SendBox
        {...box}
        ref={comments.box}
        draft={comments.draft}
        placeholder={placeholder(nameInField)}
        color={dark}
        onSend={comments.send}
      />
    </Stack>
  );
}
