import { Animated } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { withVisible } from '@/design/language/labels';
import { useText } from '@/design/texts/common';
import { glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { VoiceSearch } from './voiceSearch';

type Props = {
  voice?: VoiceSearch | null;
  size: number;
  /** Words beside the picture, while it is at rest. */
  label?: string;
};

/** The microphone in a search pill, which is held while speaking. */
export function MicButton({ voice, size, label }: Props) {
  const t = useText();
  if (!voice?.available) return null;
  const words = voice.busy ? undefined : label;
  const scale = voice.pulse.interpolate({ inputRange: [0, 1], outputRange: [1, 1.12] });
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Tap
        row
        center
        gap="xs"
        padX={words ? 'md' : 0}
        least={size}
        hitSlop={6}
        // The button shrinks when its words go, and must not slip from under the finger.
        pressRetentionOffset={200}
        radius={RADIUS.chip}
        background={voice.busy ? COLOR.surface : COLOR.brandTint}
        pressedStyle={null}
        label={withVisible(words ?? '', t('srch_speak_a11y'))}
        hint={`${t('srch_speak_hint')}. ${t('srch_or_press_twice')}`}
        selected={voice.state === 'listening'}
        {...voice.held}
      >
        <Icon name={glyph('mic', voice.busy)} size={Math.round(size * 0.56)} tone="brandDeep" />
        {words ? (
          <Text size="label" weight={800} tone="brandDeep">
            {words}
          </Text>
        ) : null}
      </Tap>
    </Animated.View>
  );
}
