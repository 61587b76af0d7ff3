/*
 * Draws one message: a short placeholder if it is deleted or hidden, otherwise a column of sender
 * name, bubble, reactions, payment warning and retry button, which may be wrapped in a swipe.
 * `MessageBubble` chooses the form and passes its props on to `Bubble`, which fills the box with
 * quote, picture, shared item or text, and the time. It is memoised with React's shallow
 * comparison, so a parent spares it a redraw only by passing the same `msg`, `theme`, `replyTo`
 * and handler references again.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/chat';
import { useAccessibility } from '@/design/theme/accessibility';
import { BUBBLE, type BubblePalette, CHAT } from '@/design/theme/chat';
import { COLOR } from '@/design/theme/theme';
import type { ChatMessage } from '@/lib/chat/chatModel';
import { pictureOf, sharedItemOf } from '@/lib/chat/messageContent';
import { detectUpiRisk, upiRiskWarning } from '@/lib/chat/scamWords';
import { DangerStrip } from '../DangerStrip';
import { BubblePicture, MetaRow, type Quoted, ReactionChips, ReplyPreview } from './bubbleParts';
import { bubbleShape, ITALIC, onSendersSide } from './bubbleShape';
import { LinkedText } from './LinkedText';
import { SharedItemCard } from './SharedItemCard';
import { SwipeToReply } from './SwipeToReply';

type OnMessage = (message: ChatMessage) => unknown;

export type MessageBubbleProps = {
  msg: ChatMessage;
  /**
   * Goes to the reaction chips. Which side the bubble is on comes from `msg.isMine`.
   */
  myUid?: string | null;
  lang?: string;
  theme?: Partial<BubblePalette>;
  replyTo?: Quoted | null;
  senderName?: string;
  highlighted?: boolean;
  /** It continues a run of one sender's messages. */
  grouped?: boolean;
  onLongPress?: OnMessage;
  onPressReaction?(message: ChatMessage, emoji: string): unknown;
  onPressMedia?: OnMessage;
  onRetry?: OnMessage;
  onSwipeReply?: OnMessage;
  /**
   * Is called with the quoted message, while the other handlers get the bubble's own.
   */
  onPressReplyPreview?: OnMessage;
};

/** One text or picture message of any kind of thread. */
export const MessageBubble = memo(function MessageBubble(props: MessageBubbleProps) {
  const { msg, myUid, lang, senderName, grouped, onSwipeReply } = props;
  const t = useText();
  // A theme may give just a few colours; the rest come from `BUBBLE`.
  const palette = { ...BUBBLE, ...props.theme };
  const side = [onSendersSide(msg.isMine, '82%'), { marginTop: grouped ? 2 : 8 }];

  // Reports from a rental's chat are decided by admins.
  const hidden = msg.module === 'rental' ? 'x_rental_management_message_hidden_by_admin' : 'mbx_hidden_by_moderation';
  // Deletion is asked before hiding for both the icon and the words, so a message that is both
  // reads as deleted. Returning here also leaves out the name, reactions, retry and swipe, so a
  // placeholder can't be answered.
  if (msg.deletedAt || msg.isHidden)
    return (
      <Row gap={6} background={COLOR.fill} border={palette.border} style={[side, bubbleShape(msg.isMine)]}>
        <Icon name={msg.deletedAt ? 'ban-outline' : 'eye-off-outline'} size={14} color={palette.muted} />
        <Text shrink color={palette.muted} style={ITALIC}>
          {t(msg.deletedAt ? 'mbx_this_message_was_deleted' : hidden)}
        </Text>
      </Row>
    );

  // The name and the payment warning are for other people's messages only; one's own text is never
  // checked. Chips, warning and retry stand outside the bubble's box, so they keep their own
  // colours and presses.
  const row = (
    <Stack gap={3} align={msg.isMine ? 'flex-end' : 'flex-start'} style={side}>
      {senderName && !msg.isMine ? (
        <Text size="label" weight={700} color={palette.mine} numberOfLines={1}>
          {senderName}
        </Text>
      ) : null}
      <Bubble {...props} palette={palette} />
      <ReactionChips {...{ msg, myUid, palette }} onPress={(emoji) => props.onPressReaction?.(msg, emoji)} />
      {!msg.isMine && detectUpiRisk(msg.text) && <DangerStrip text={upiRiskWarning(lang)} style={styles.within} />}
      {msg.status === 'failed' && (
        <Button
          look="text"
          icon="refresh"
          iconSize={14}
          color={COLOR.danger}
          label={t('mbx_tap_to_retry')}
          text={{ size: 'label' }}
          onPress={() => props.onRetry?.(msg)}
        />
      )}
    </Stack>
  );
  if (!onSwipeReply) return row;
  // While a message is optimistic the swipe is switched off but the wrapper stays. React therefore
  // sees the same tree once the flag clears, and doesn't mount the bubble anew.
  return (
    <SwipeToReply enabled={!msg._optimistic} onReply={() => onSwipeReply(msg)}>
      {row}
    </SwipeToReply>
  );
});

/**
 * `on` gathers the props that aren't named, the handlers among them.
 */
function Bubble({ msg, palette, replyTo, highlighted, lang, ...on }: MessageBubbleProps & { palette: BubblePalette }) {
  const { isEasy } = useAccessibility();
  const { isMine } = msg;
  const picture = pictureOf(msg);
  // A shared item takes the place of the message text. The card is followed by the item's `rest`,
  // if there is any, and `msg.text` is drawn only where there is no item; otherwise the same words
  // could appear twice.
  const item = sharedItemOf(msg);
  const size = isEasy ? ({ size: 'title', leading: 1.4 } as const) : { size: 15, lineHeight: 21 };
  const words = { ...size, color: isMine ? palette.mineText : palette.otherText, selectable: true };
  // Stays undefined without a handler. `MetaRow` relies on that: it then names no options in its
  // label and has nothing to press.
  const openOptions = on.onLongPress && (() => on.onLongPress?.(msg));
  // What can be pressed inside takes the touch, so it must know the long press too.
  const hold = { onLongPress: openOptions, delayLongPress: 250 };
  // Needs both a quote and a handler. Otherwise `ReplyPreview` gets no `onPress` and shows no
  // pressed look, though a long press on it still works.
  const toQuoted = replyTo && on.onPressReplyPreview && (() => on.onPressReplyPreview?.(replyTo));

  // The box has a long press but no press of its own, hence no role and no pressed look.
  return (
    <Tap
      role="none"
      least={0}
      gap={3}
      pressedStyle={null}
      background={isMine ? palette.mine : palette.other}
      border={isMine ? palette.mine : palette.border}
      style={[bubbleShape(isMine), styles.within, highlighted && styles.highlighted]}
      {...hold}
    >
      {replyTo && <ReplyPreview quoted={replyTo} {...{ isMine, palette }} {...hold} onPress={toQuoted ?? undefined} />}
      {picture && <BubblePicture uri={picture} height={165} {...hold} onPress={() => on.onPressMedia?.(msg)} />}
      {item && <SharedItemCard {...item} {...hold} />}
      {item?.rest ? <Text {...words}>{item.rest}</Text> : null}
      {!item && msg.text ? <LinkedText text={msg.text} allowExternal={msg.module === 'friend'} {...words} /> : null}
      <MetaRow {...{ msg, palette, lang, openOptions }} />
    </Tap>
  );
}

const styles = StyleSheet.create({
  within: { maxWidth: '100%' },
  // Drawn outside the box, so that the rows don't move.
  highlighted: { borderColor: CHAT.highlight, boxShadow: `0 0 0 2px ${CHAT.highlight}, 0 0 12px ${CHAT.highlight}` },
});
