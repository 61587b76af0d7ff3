/*
 * Shows `voice.line` in a row with a close button that silences the speech and empties the line.
 */
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useText } from '@/design/texts/common';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { VoiceSearch } from './voiceSearch';

/** What the voice search has just said aloud. */
export function VoiceReply({ voice }: { voice?: VoiceSearch | null }) {
  const t = useText();
  // The line is empty except after `report` in the voice search. A sentence spoken through `say`
  // alone, such as the number of results, leaves it empty and draws nothing here.
  if (!voice?.line) return null;
  return (
    <Row
      gap="md"
      pad="md"
      radius={RADIUS.md}
      background={COLOR.brandTint}
      style={{ marginHorizontal: FEED_GUTTER, marginVertical: 4 }}
    >
      <Icon name="volume-high" tone="brandDeep" />
      <Text grow weight={700} lines={3}>
        {voice.line}
      </Text>
      <Tap center least={28} hitSlop={10} label={t('uvsx_close')} onPress={voice.clear}>
        <Icon name="close" />
      </Tap>
    </Row>
  );
}
