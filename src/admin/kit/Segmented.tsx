/*
 * Draws a strip of tabs of which one is chosen. A press passes the option's value to `onChange`,
 * even when it is the chosen one already, and the highlight moves once the caller hands the new
 * `value` back.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Row, Stack } from '@/design/basics/Stack';
import { C, E, R, S } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import type { ChoiceProps } from './Chip';
import { Press } from './Press';

/** From this many on, equal shares of a phone's width would cut the longer labels: they wrap instead. */
const CROWDED = 4;

export function Segmented<Value>({
  value,
  options,
  onChange,
  style,
}: ChoiceProps<Value> & { style?: StyleProp<ViewStyle> }) {
  // Three options share one line in equal parts through `flex: 1`. With four, each starts from the
  // width of its label, grows into the space left and may wrap.
  const isCrowded = options.length >= CROWDED;
  return (
    <Stack padX={S.xl} background={C.bg} style={[{ paddingTop: S.md, paddingBottom: S.sm }, style]}>
      <Row role="tablist" wrap={isCrowded} gap={3} pad={3} radius={R.md} background={C.fill}>
        {options.map((option) => {
          // Compared by identity, so an object must be the same instance. The keys use `String`,
          // so values must differ as text too.
          const isChosen = option.value === value;
          return (
            <Press
              key={String(option.value)}
              center
              role="tab"
              selected={isChosen}
              padX={isCrowded ? S.sm : S.md}
              radius={R.sm}
              hitSlop={{ top: 5, bottom: 5 }}
              onPress={() => onChange(option.value)}
              style={[
                { minHeight: 34, borderRadius: R.sm },
                isCrowded ? { flexGrow: 1 } : { flex: 1 },
                isChosen && { backgroundColor: C.surface, ...E.card },
              ]}
            >
              <AdminText weight={isChosen ? 700 : 600} color={isChosen ? C.ink : C.muted} numberOfLines={1}>
                {option.label}
              </AdminText>
            </Press>
          );
        })}
      </Row>
    </Stack>
  );
}
