/*
 * Draws a pill of two parts, a wide press area that opens the search and the microphone button,
 * with the spoken reply beneath. Both parts and the reply read the same `voice` object, which the
 * caller owns. While it is busy, the pill changes colour and words, and the press area is disabled
 * so that only the microphone responds.
 */
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { withVisible } from '@/design/language/labels';
import { useText } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { MicButton } from './MicButton';
import { VoiceReply } from './VoiceReply';
import type { VoiceSearch } from './voiceSearch';

type Props = { voice: VoiceSearch; onOpenExplore: () => void };

/** The way into the search from the home feed: press it to type, or hold its microphone and speak. */
export function SearchPill({ voice, onOpenExplore }: Props) {
  const t = useText();
  const { tap, isEasy } = useAccessibility();
  const { busy } = voice;
  // Follows the person's tap size but keeps a floor: a `tap` of 44 gives 46 normally and 56 in
  // easy mode, while 60 gives 58 and 60.
  const height = isEasy ? Math.max(56, tap) : Math.max(46, tap - 2);
  // Busy means either listening or thinking, so the last case can only be thinking.
  const words = t(!busy ? 'srch_pill' : voice.state === 'listening' ? 'srch_listening' : 'srch_thinking');
  return (
    <>
      <Row
        radius={RADIUS.chip}
        background={busy ? COLOR.brandDeep : COLOR.surface}
        border={busy ? COLOR.brandDeep : COLOR.lineStrong}
        style={{ height, marginHorizontal: FEED_GUTTER, paddingRight: 4 }}
      >
        <Tap
          row
          grow
          gap="sm"
          padX="lg"
          least={height}
          label={withVisible(words, t('search'))}
          disabled={busy}
          onPress={onOpenExplore}
        >
          <Icon name={busy ? 'radio' : 'search'} size={isEasy ? 20 : 18} tone={busy ? 'onDark' : 'muted'} />
          <Text grow numberOfLines={1} weight={busy ? 800 : 500} tone={busy ? 'onDark' : 'muted'}>
            {words}
          </Text>
        </Tap>
        <MicButton voice={voice} size={height - 10} label={isEasy ? t('srch_hold') : undefined} />
      </Row>
      <VoiceReply voice={voice} />
    </>
  );
}
