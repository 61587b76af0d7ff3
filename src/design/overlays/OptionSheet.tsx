import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text } from 'react-native';
import { COLOR, type FontTable, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';
import { Sheet } from './Sheet';

export type Option = { value: string; label: string };
type Props = {
  visible: boolean;
  title: string;
  options: Option[];
  value?: unknown;
  color: string;
  onPick: (value: string) => void;
  onClose: () => void;
};

/** One of a few answers, such as those of a form's question. */
export function OptionSheet({ options, value, color, onPick, ...sheet }: Props) {
  const styles = useFontStyles(makeStyles);
  return (
    <Sheet {...sheet}>
      {options.map((option) => {
        const chosen = option.value === value;
        return (
          <Pressable
            key={option.value}
            accessibilityRole="radio"
            aria-checked={chosen}
            onPress={() => {
              onPick(option.value);
              sheet.onClose();
            }}
            style={[styles.row, chosen && styles.chosen]}
          >
            <Text style={[styles.label, chosen && { color, fontWeight: '800' }]}>{option.label}</Text>
            {chosen && <Ionicons name="checkmark" size={20} color={color} />}
          </Pressable>
        );
      })}
    </Sheet>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.md,
      minHeight: font.minTap + 4,
      paddingHorizontal: SPACE.md,
      paddingVertical: SPACE.sm,
    },
    chosen: { backgroundColor: COLOR.bg, borderRadius: RADIUS.sm },
    label: { flex: 1, fontSize: font.title, color: COLOR.ink },
  });
