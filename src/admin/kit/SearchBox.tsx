/*
 * Draws a search field in a tinted row, with a spinner at its end while `busy`. The text belongs
 * to the caller, who gets each change through `onChange`.
 */
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Input, type InputProps } from '@/design/basics/Input';
import { Row } from '@/design/basics/Stack';
import { C, LAYOUT, R, S } from '@/design/theme/admin';

type Props = Omit<InputProps, 'onChange' | 'style'> & {
  placeholder: string;
  onChange(text: string): void;
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function SearchBox({ onChange, busy, style, ...input }: Props) {
  // The spread comes after the defaults, so a caller can replace the size or the return key, but
  // not the inner style, which comes last.
  return (
    <Row gap={S.md} padX={S.lg} radius={R.lg} background={C.fill} style={style}>
      <Icon name="search" size={15} color={C.faint} />
      <Input
        size={13.5}
        autoCorrect={false}
        autoCapitalize="none"
        returnKeyType="search"
        placeholderTextColor={C.fainter}
        onChangeText={onChange}
        {...input}
        style={{ flex: 1, minHeight: LAYOUT.searchRow, padding: 0, color: C.ink }}
      />
      {busy && <ActivityIndicator accessibilityLabel="Searching" color={C.faint} />}
    </Row>
  );
}
