import { ScrollView, StyleSheet } from 'react-native';
import { DEFAULT_QUICK_REPLIES, LOCKED_QUICK_REPLIES } from '@/constants/chat/quickReplies';
import { Button } from '@/design/basics/Button';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { ChatKind } from '@/lib/chat/chatModel';

type Props = {
  module?: ChatKind;
  lang?: string;
  /** In place of the kind's own replies. */
  suggestions?: string[];
  onPick(text: string): void;
  visible?: boolean;
  /** The thread's deal is agreed. */
  stage?: 'locked';
};

export function QuickReplies({ module = 'friend', lang, suggestions, onPick, visible = true, stage }: Props) {
  const own = (stage && LOCKED_QUICK_REPLIES[module]) ?? DEFAULT_QUICK_REPLIES[module] ?? DEFAULT_QUICK_REPLIES.friend;
  const replies = suggestions ?? own?.[lang === 'hi' ? 'hi' : 'en'];
  if (!visible || !replies?.length) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.chips}
    >
      {replies.map((reply) => (
        <Button
          key={reply}
          look="outlined"
          label={reply}
          least={36}
          hitSlop={{ top: 8, bottom: 8 }}
          padX="lg"
          padY={0}
          radius={RADIUS.chip}
          border={COLOR.brandBorder}
          text={{ weight: 700, numberOfLines: 1 }}
          onPress={() => onPick(reply)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  chips: { minHeight: 52, alignItems: 'center', gap: 8, paddingHorizontal: 12 },
});
