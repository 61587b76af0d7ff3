import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Input, type InputHandle } from '@/design/basics/Input';
import { digitsOnly } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { useText } from '@/design/texts/deals';
import { COLOR, RADIUS } from '@/design/theme/theme';

const PLACES = [0, 1, 2, 3, 4, 5];
export const NO_DIGITS = PLACES.map(() => '');

type Props = {
  digits: string[];
  onChange: (digits: string[]) => void;
  hasError?: boolean;
  disabled?: boolean;
  color?: string;
};

/** Six boxes for the code that the other person shows. */
export function CodeBoxes({ digits, onChange, hasError, disabled, color = COLOR.brand }: Props) {
  const t = useText();
  const boxes = useRef<(InputHandle | null)[]>([]);
  const put = (place: number, digit: string) => onChange(digits.map((old, index) => (index === place ? digit : old)));

  function onTyped(place: number, text: string) {
    const digit = digitsOnly(text).slice(-1);
    put(place, digit);
    if (digit) boxes.current[place + 1]?.focus();
  }

  // A box that holds a digit is emptied by its own change of text.
  function onBackspace(place: number) {
    if (digits[place] || place === 0) return;
    put(place - 1, '');
    boxes.current[place - 1]?.focus();
  }

  return (
    <Row gap={6} style={{ alignSelf: 'stretch' }}>
      {PLACES.map((place) => (
        <Input
          key={place}
          ref={(box) => {
            boxes.current[place] = box;
          }}
          size="h2"
          accessibilityLabel={t('handoff_digit', { n: place + 1 })}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          autoFocus={place === 0}
          selectTextOnFocus
          editable={!disabled}
          value={digits[place]}
          onChangeText={(text) => onTyped(place, text)}
          onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Backspace' && onBackspace(place)}
          style={[styles.box, { borderColor: hasError ? COLOR.danger : digits[place] ? color : COLOR.faint }]}
        />
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    minHeight: 56,
    padding: 0,
    borderWidth: 1.5,
    borderRadius: RADIUS.sm,
    backgroundColor: COLOR.bg,
    textAlign: 'center',
    fontWeight: '800',
  },
});
