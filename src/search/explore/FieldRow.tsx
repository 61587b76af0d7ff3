/*
 * Draws the back arrow and the search field with its clear and microphone buttons. The text
 * belongs to explore, so each letter goes out through its type function and comes back as the
 * value. While the voice input is busy, the field turns dark, can't be edited and shows a hint in
 * place of the text, which is kept and returns afterwards unless it has changed.
 */
import { useRef } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Input, type InputHandle } from '@/design/basics/Input';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/search';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { MicButton } from '../public/MicButton';
import type { Explore } from './useExplore';

/**
 * The caller decides what going back means; it may clear a filter instead of closing the search.
 */
type Props = { explore: Explore; autoFocus: boolean; onBack?: () => void };

export function FieldRow({ explore, autoFocus, onBack }: Props) {
  const t = useText();
  const { tap, isEasy } = useAccessibility();
  const field = useRef<InputHandle>(null);
  const { text, voice } = explore;
  // The larger of the two sizes wins. With a tap size of 48 the field is 48 high, or 56 in easy
  // mode; with 60 it is 60 in both.
  const height = Math.max(isEasy ? 56 : 44, tap);
  // Used just while the voice is busy, so any busy state other than listening reads as thinking.
  const busyHint = voice.state === 'listening' ? 'srch_listening' : 'srch_thinking';

  // Clearing the text alone would leave a chosen module in force, and the list would go on showing
  // that module instead of the start panel. The focus returns to the field so that typing can go
  // on at once.
  function clear() {
    explore.type('');
    explore.clearFilters();
    field.current?.focus();
  }

  return (
    <Row gap="xs" padX={FEED_GUTTER} padY="xs">
      <Tap
        center
        least={Math.max(40, tap - 4)}
        label={a11yLabel('a11y_back')}
        onPress={onBack}
        style={{ marginLeft: -8 }}
      >
        <Icon name="arrow-back" size={24} tone="ink" />
      </Tap>
      <Row
        grow
        gap={6}
        radius={RADIUS.chip}
        background={voice.busy ? COLOR.brandDeep : COLOR.fill}
        style={{ height, paddingLeft: 12, paddingRight: 5 }}
      >
        <Icon name={voice.busy ? 'radio' : 'search'} size={18} tone={voice.busy ? 'onDark' : 'muted'} />
        <Input
          ref={field}
          // The hint that it is listening would hide behind the earlier query.
          value={voice.busy ? '' : text}
          onChangeText={explore.type}
          onSubmitEditing={explore.settle}
          autoFocus={autoFocus}
          autoCorrect={false}
          editable={!voice.busy}
          // Android would cut a longer transcript.
          maxLength={Math.max(100, text.length)}
          returnKeyType="search"
          accessibilityLabel={t('search')}
          placeholder={t(voice.busy ? busyHint : 'srch_placeholder')}
          placeholderTextColor={voice.busy ? COLOR.onDark : COLOR.muted}
          style={{ flex: 1, height, paddingVertical: 0 }}
        />
        {text !== '' && !voice.busy && (
          <Tap center least={32} hitSlop={6} label={a11yLabel('a11y_clear')} onPress={clear}>
            <Icon name="close-circle" tone="muted" />
          </Tap>
        )}
        <MicButton voice={voice} size={height - 10} />
      </Row>
    </Row>
  );
}
