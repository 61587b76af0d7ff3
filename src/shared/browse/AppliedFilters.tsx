import { ScrollView } from 'react-native';
import { ActiveChip } from '@/design/basics/ActiveChip';
import { Button } from '@/design/basics/Button';
import { useText } from '@/design/texts/common';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, SPACE } from '@/design/theme/theme';

export type AppliedFilter = { isOn: boolean; icon: Glyph; label: string; color: string; onRemove: () => void };

const ROW = { alignItems: 'center', gap: SPACE.sm, paddingHorizontal: 16, paddingBottom: SPACE.md } as const;

/** The filters that are on, each to be taken off with a press. It draws nothing while there are none. */
export function AppliedFilters({ filters, onClear }: { filters: AppliedFilter[]; onClear: () => void }) {
  const t = useText();
  const applied = filters.filter(({ isOn }) => isOn);
  if (applied.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={ROW}
    >
      {applied.map(({ isOn, ...chip }) => (
        <ActiveChip
          key={chip.label}
          {...chip}
          accessibilityLabel={t('disc_a11y_remove_filter', { label: chip.label })}
        />
      ))}
      <Button
        look="text"
        color={COLOR.body}
        label={t('disc_clear_all')}
        text={{ size: 'meta', style: { textDecorationLine: 'underline' } }}
        onPress={onClear}
      />
    </ScrollView>
  );
}
