/*
 * Supplies the pieces in and around a message's box: time and ticks, quote, picture and reaction
 * chips. They keep no state; what a press does is handed in by the bubble. The quote and the
 * picture spread the remaining tap props onto their `Tap`, which is how the bubble's long press
 * reaches them.
 */
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap, type TapProps } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/chat';
import { useAccessibility } from '@/design/theme/accessibility';
import { type BubblePalette, CHAT } from '@/design/theme/chat';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { type ChatMessage, type MessageStatus, summarizeReactions } from '@/lib/chat/chatModel';
import { snippetOf } from '@/lib/chat/messageContent';
import { formatDate } from '@/lib/values/dates';
import { ITALIC } from './bubbleShape';

/**
 * The name is optional, so a plain `ChatMessage` fits too; `ReplyPreview` then shows a general
 * label.
 */
export type Quoted = ChatMessage & { senderName?: string };
type Part = { msg: ChatMessage; palette: BubblePalette };

/**
 * 'received' has no mark. The others run from a clock while sending, or an alert on failure, to
 * one tick for 'sent' and two for whatever is left; only 'read' changes the colour.
 */
function Ticks({ status, readColor }: { status: MessageStatus; readColor: string }) {
  if (status === 'received') return null;
  if (status === 'sending') return <Icon name="time-outline" size={13} color={CHAT.tick} />;
  if (status === 'failed') return <Icon name="alert-circle" size={13} tone="danger" />;
  const name = status === 'sent' ? 'checkmark' : 'checkmark-done';
  return <Icon name={name} size={14} color={status === 'read' ? readColor : CHAT.tick} />;
}

/** The time and the ticks. It opens the message's options too: a screen reader or a keyboard can't hold the bubble. */
export function MetaRow({ msg, palette, lang, openOptions }: Part & { lang?: string; openOptions?(): void }) {
  const t = useText();
  const size = useAccessibility().isEasy ? 'label' : 10.5;
  const color = msg.isMine ? palette.mineText : palette.muted;
  const time = formatDate(msg.createdAt, lang ?? 'en', 'chatTime');
  const edited = msg.editedAt && t('mbx_edited');
  // The status becomes part of a text key, 'sent' giving `mbx_sent`, so a new `MessageStatus`
  // needs a text of that form.
  const status = msg.status !== 'received' && t(`mbx_${msg.status}`);
  // The label puts into words what the ticks show only as a picture. Missing parts are filtered
  // out before the join, so an unedited message doesn't begin with a stray comma.
  return (
    <Tap
      row
      gap="xs"
      least={24}
      pressedStyle={null}
      label={[edited, time, status, openOptions && t('mbx_options')].filter(Boolean).join(', ')}
      onPress={openOptions}
      // It reaches into the bubble's padding, so that the bubble stays low.
      style={{ alignSelf: 'flex-end', marginTop: -3, marginBottom: -6 }}
    >
      {edited ? (
        <Text size={size} color={color} style={ITALIC}>
          {edited}
        </Text>
      ) : null}
      <Text size={size} color={color}>
        {time}
      </Text>
      <Ticks status={msg.status} readColor={palette.read} />
    </Tap>
  );
}

type QuoteProps = TapProps & { quoted: Quoted; isMine: boolean; palette: BubblePalette };

/**
 * `tap` is spread last, so a caller's props win over the defaults here. Without an `onPress` the
 * pressed look is turned off with null; with one, undefined leaves it to `Tap`. A deleted quote
 * shows a notice in place of its words.
 */
export function ReplyPreview({ quoted, isMine, palette, ...tap }: QuoteProps) {
  const t = useText();
  return (
    <Tap
      least={0}
      padX={8}
      padY="xs"
      radius={6}
      pressedStyle={tap.onPress ? undefined : null}
      style={{ borderLeftWidth: 3, borderLeftColor: isMine ? CHAT.faintTick : palette.mine }}
      {...tap}
    >
      <Text size="label" weight={800} color={isMine ? palette.mineText : palette.mine} numberOfLines={1}>
        {quoted.senderName || t('md_reply')}
      </Text>
      <Text size="meta" color={isMine ? palette.mineText : palette.muted} numberOfLines={1}>
        {quoted.deletedAt ? t('x2_message_bubble_this_message_was_deleted') : snippetOf(quoted, t('mbx_attachment'))}
      </Text>
    </Tap>
  );
}

/**
 * The height is fixed by the caller, so the room is taken before the picture has loaded and the
 * rows below don't jump. A label among the tap props replaces the general one.
 */
export function BubblePicture({ uri, height, ...tap }: TapProps & { uri: string; height: number }) {
  const t = useText();
  return (
    <Tap label={t('mbx_photo')} {...tap}>
      <CachedImage source={{ uri }} style={{ width: 220, maxWidth: '100%', height, borderRadius: 10 }} />
    </Tap>
  );
}

type ChipsProps = Part & { myUid?: string | null; onPress(emoji: string): void };

/**
 * A press reports only the emoji, whether or not the person has already chosen it; adding or
 * removing is up to the caller.
 */
export function ReactionChips({ msg, myUid, palette, onPress }: ChipsProps) {
  // The emoji is the React key below, so the summary has to list each one once. The number appears
  // from 2 on: a count of 1 shows the bare emoji.
  const reactions = summarizeReactions(msg.reactions, myUid);
  // An empty `Row` would still take up a gap in the column around it.
  if (reactions.length === 0) return null;
  return (
    <Row wrap gap="xs" justify={msg.isMine ? 'flex-end' : 'flex-start'}>
      {reactions.map(({ emoji, count, mine }) => (
        <Tap
          key={emoji}
          center
          least={26}
          hitSlop={8}
          padX={8}
          radius={RADIUS.chip}
          background={mine ? COLOR.brandTint : COLOR.surface}
          border={mine ? palette.mine : COLOR.lineStrong}
          selected={mine}
          onPress={() => onPress(emoji)}
        >
          <Text size={13} weight={700}>
            {count > 1 ? `${emoji} ${count}` : emoji}
          </Text>
        </Tap>
      ))}
    </Row>
  );
}
