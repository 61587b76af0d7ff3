/*
 * Draws a sideways scrolling row of chips, of which the one whose key equals `chosen` is active.
 */
import { ScrollView } from 'react-native';
import { S } from '@/design/theme/moderation';
import { SelectChip } from '../kit/chips';

type Props<Key> = {
  choices: readonly { key: Key; label: string }[];
  chosen: Key;
  inset?: number;
  onChoose(key: Key): void;
};

/**
 * It keeps no choice of its own: a press only calls `onChoose`, and the caller must pass the new
 * `chosen` back.
 */
export function ChipStrip<Key extends string>({ choices, chosen, inset = 0, onChoose }: Props<Key>) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0, flexShrink: 0 }}
      contentContainerStyle={{ gap: S.s, paddingHorizontal: inset, paddingVertical: S.s }}
    >
      {choices.map(({ key, label }) => (
        <SelectChip key={key} label={label} active={key === chosen} onPress={() => onChoose(key)} />
      ))}
    </ScrollView>
  );
}
