import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/chat';
import { BUBBLE, CHAT } from '@/design/theme/chat';
import { COLOR } from '@/design/theme/theme';

type Look = { size: number; color: string; rise: number; ms: number; restOpacity: number };

const IN_BUBBLE: Look = { size: 6, color: CHAT.typingDot, rise: 4, ms: 350, restOpacity: 0.35 };
const IN_LINE: Look = { size: 8, color: COLOR.muted, rise: 6, ms: 300, restOpacity: 1 };

/** Stands between a list and its composer. */
export function TypingIndicator({ visible, name }: { visible: boolean; name?: string }) {
  const t = useText();
  if (!visible) return null;
  return (
    <Row gap={8} padX={12} padY="xs">
      <Row
        pad={10}
        radius={14}
        background={COLOR.surface}
        border={COLOR.lineStrong}
        style={{ borderBottomLeftRadius: 4 }}
      >
        <TypingDots {...IN_BUBBLE} />
      </Row>
      {name ? (
        <Text shrink size="label" color={BUBBLE.muted} numberOfLines={1}>
          {`${name} ${t('tix_is_typing')}`}
        </Text>
      ) : null}
    </Row>
  );
}

/** Stands inside a list, below its newest row. */
export function TypingLine({ name }: { name?: string }) {
  const t = useText();
  return (
    <Row gap={8} padY={8}>
      <TypingDots {...IN_LINE} />
      <Text shrink size="label" tone="muted" style={{ fontStyle: 'italic' }}>
        {`${name || t('x2_chat_message_list_someone')} ${t('x_chat_message_list_is_typing')}`}
      </Text>
    </Row>
  );
}

function TypingDots(look: Look) {
  return (
    <Row gap="xs">
      {[0, 150, 300].map((delay) => (
        <Dot key={delay} delay={delay} {...look} />
      ))}
    </Row>
  );
}

function Dot({ delay, size, color, rise, ms, restOpacity }: Look & { delay: number }) {
  const [lift] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // As an interaction, an endless loop would keep the list from drawing more rows.
    const how = { duration: ms, easing: Easing.inOut(Easing.ease), isInteraction: false };
    const move = (toValue: number, delay: number) =>
      Animated.timing(lift, { ...how, toValue, delay, useNativeDriver: Platform.OS !== 'web' });
    const loop = Animated.loop(Animated.sequence([move(1, delay), move(0, 0)]));
    loop.start();
    return () => loop.stop();
  }, [lift, delay, ms]);
  const between = (rest: number, top: number) => lift.interpolate({ inputRange: [0, 1], outputRange: [rest, top] });
  const dot = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  return (
    <Animated.View
      style={[dot, { opacity: between(restOpacity, 1), transform: [{ translateY: between(0, -rise) }] }]}
    />
  );
}
