/*
 * Decides by a row's `kind` and `message_type` whether it belongs here, and draws it. `isListRow`
 * is the gate; `ListBubble` doesn't look at deletion or hiding itself, so a caller has to ask the
 * gate first. It then picks one of three forms: a voice player, a centred system line, or a bubble
 * with `Content` above and the age and read tick below.
 */
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/chat';
import { CHAT } from '@/design/theme/chat';
import { COLOR } from '@/design/theme/theme';
import type { MessageRow } from '@/lib/chat/chatModel';
import { textOfRow } from '@/lib/chat/mergeRows';
import { textIn } from '@/lib/chat/messageContent';
import { formatAge } from '@/lib/values/ages';
import { BubblePicture } from './bubbleParts';
import { bubbleShape, ITALIC, onSendersSide } from './bubbleShape';
import { VoiceMessageBubble } from './VoiceMessageBubble';

/**
 * Matched against a row's `kind`, while the two sets below are matched against `message_type`.
 * 'system' is known in both fields, so either one is enough to claim a row.
 */
const CARD_KINDS = new Set([
  ...['system', 'offer_opened', 'counter', 'accept', 'decline', 'meetup_set', 'deposit_promised', 'handoff'],
  ...['complete', 'cancel', 'refund', 'admin_note', 'advance_committed', 'advance_acked', 'advance_returned'],
  ...['deposit_prompt', 'deposit_acked', 'return_initiated', 'return_ack', 'rent_release_pending'],
  ...['rent_release_acked', 'rent_settled_cash'],
]);
const DEAL_TYPES = new Set([
  ...['deal_proposal', 'deal_counter', 'deal_accepted', 'deal_rejected', 'completion_request', 'rating_prompt'],
  ...['offer_update', 'milestone_update'],
]);
const LOCAL_TYPES = new Set(['system', 'location', 'document', 'voice_note', ...DEAL_TYPES]);
const AGE = { now: 'now', upTo: { m: 60, h: 24 } };

/** Whether a row is a `ListBubble`'s. A deleted or hidden one gets the placeholder of any message. */
export const isListRow = ({ kind, message_type, deleted_at, is_hidden }: MessageRow) =>
  !deleted_at && !is_hidden && (kind === 'voice' || CARD_KINDS.has(kind ?? '') || LOCAL_TYPES.has(message_type ?? ''));

/**
 * Looks at the type alone, so unlike `isListRow` it is also true of a deleted or hidden step.
 */
export const isDealStep = (row: MessageRow) => DEAL_TYPES.has(row.message_type ?? '');

export type ListBubbleProps = {
  row: MessageRow;
  isMine: boolean;
  /** In place of its age. */
  time?: string;
  /** A picture or a file was tapped. */
  onImagePress?(url: string): void;
};

/** A row that is no plain text or picture, and no card of its chat's own: a voice note, a system line, a place, a file. */
export function ListBubble({ row, isMine, time, onImagePress }: ListBubbleProps) {
  // A voice row without an `audio_url` falls through to the forms below, which can still show its
  // text.
  if (row.kind === 'voice' && row.payload?.audio_url) return <VoiceMessageBubble message={row} isMine={isMine} />;
  if (row.message_type === 'system') return <SystemLine text={textOfRow(row)} hasIcon />;
  return (
    <Stack
      gap={3}
      background={isMine ? COLOR.brand : COLOR.surface}
      border={isMine ? COLOR.brand : COLOR.lineStrong}
      style={[bubbleShape(isMine), onSendersSide(isMine, '80%'), { marginTop: 8 }]}
    >
      <Content {...{ row, isMine, onImagePress }} />
      <Row gap="xs" justify="flex-end">
        <Text size={10.5} tone={isMine ? 'onDark' : 'muted'}>
          {time ?? formatAge(row.created_at, 'en', AGE)}
        </Text>
        {isMine && (
          <Icon
            name={row.is_read ? 'checkmark-done' : 'checkmark'}
            size={14}
            color={row.is_read ? CHAT.listRead : CHAT.faintTick}
          />
        )}
      </Row>
    </Stack>
  );
}

function Content({ row, isMine, onImagePress }: ListBubbleProps) {
  const t = useText();
  const type = row.message_type;
  const text = textOfRow(row);
  // One url serves photo, document and voice note alike. The attachment counts only where
  // `media_url` is null or undefined.
  const media = row.media_url ?? row.attachment_url;
  // Without a url or a handler a press does nothing.
  const open = () => media && onImagePress?.(media);
  const words = { shrink: true, size: 15, tone: isMine ? 'onDark' : 'ink800' } as const;

  // The address wins over the row's text, and the text over the fixed phrase. With `||` an empty
  // string counts as missing too.
  if (type === 'location')
    return (
      <Row gap={6}>
        <Icon name="location" tone={isMine ? 'onDark' : 'danger'} />
        <Text {...words} lines={2}>
          {textIn((row.metadata ?? row.meta)?.address) || text || t('x2_chat_message_list_location_shared')}
        </Text>
      </Row>
    );
  // 'voice_note' is a message type, apart from the kind 'voice' that gets a player. Here it is one
  // line that hands its url to `onImagePress`, just as a document does.
  if (type === 'document' || type === 'voice_note')
    return (
      <Tap row gap={6} onPress={open}>
        <Icon name={type === 'document' ? 'document-text' : 'mic'} tone={isMine ? 'onDark' : 'brand'} />
        <Text {...words} numberOfLines={1}>
          {text || t(type === 'document' ? 'x_verify_account_document' : 'x2_chat_message_list_voice_note')}
        </Text>
      </Tap>
    );
  // All other types end here, deal steps included. Picture and text are independent: a photo with
  // a caption shows both, and a row with neither leaves only the age line. 'photo' isn't among
  // `LOCAL_TYPES`, so such a row passes `isListRow` only by its `kind`.
  return (
    <>
      {type === 'photo' && media ? <BubblePicture uri={media} height={160} onPress={open} /> : null}
      {text ? <Text {...words}>{text}</Text> : null}
    </>
  );
}

export function SystemLine({ text, hasIcon = false }: { text: string; hasIcon?: boolean }) {
  return (
    <Row center gap="xs" padX="xl" padY={8}>
      {hasIcon && <Icon name="information-circle-outline" size={14} tone="muted" />}
      <Text shrink size="meta" tone="muted" align="center" style={ITALIC}>
        {text}
      </Text>
    </Row>
  );
}
