import { useState } from 'react';
import { ActivityIndicator, Keyboard } from 'react-native';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { FORM_NO_AUTOFILL, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/events';
import { MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { addEventComment, type EventComment } from '@/lib/api/events/eventComments';
import { useAction } from '@/lib/loading/useAction';

type Props = { eventId: string; replyTo?: EventComment; endReply(): void; onSent(): unknown };

/** A new comment or a reply. What was typed stays until it has arrived. */
export function Composer({ eventId, replyTo, endReply, onSent }: Props) {
  const t = useText();
  const { dark, tint } = MODULE.events;
  const [body, setBody] = useState('');
  const isBlank = body.trim() === '';
  const name = replyTo?.author_name || t('user');
  const send = useAction(
    async () => {
      await addEventComment({ eventId, body, parentId: replyTo?.id });
      setBody('');
      endReply();
      Keyboard.dismiss();
      await onSent();
    },
    { failed: t('pe_something_wrong') },
  );
  return (
    <Stack {...FORM_NO_AUTOFILL} gap="sm">
      {replyTo && (
        <Row radius={RADIUS.sm} background={tint} style={{ paddingLeft: SPACE.lg }}>
          <Text grow size="meta">
            {`${t('ed_replying_to')} `}
            <Text weight={800}>{name}</Text>
          </Text>
          <Tap center label={a11yLabel('a11y_close')} onPress={endReply}>
            <Icon name="close" size={18} tone="body" />
          </Tap>
        </Row>
      )}
      <Field
        {...NO_AUTOFILL}
        multiline
        maxLength={500}
        placeholder={replyTo ? `${t('ed_reply_btn')} · ${name}` : t('ed_add_comment')}
        value={body}
        onChangeText={setBody}
        inputStyle={{ maxHeight: 110 }}
        trailing={
          <Tap
            center
            label={a11yLabel('a11y_send')}
            disabled={isBlank}
            busy={send.busy}
            style={isBlank && { opacity: 0.4 }}
            onPress={() => send.run()}
          >
            {send.busy ? <ActivityIndicator aria-hidden color={dark} /> : <Icon name="send" size={22} color={dark} />}
          </Tap>
        }
      />
    </Stack>
  );
}
