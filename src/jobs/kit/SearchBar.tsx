/*
 * Draws a rounded search bar that is either a text field or, when it can't be edited, a single
 * button with the same look. The caller owns the text: it comes in through `value`, and changes go
 * out through the callbacks. The end of the editable bar depends on that text, with a clear button
 * while there is some and otherwise a microphone if `onVoice` is given.
 */
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Input } from '@/design/basics/Input';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { C, R, S } from '@/design/theme/jobs';
import { COLOR } from '@/design/theme/theme';

type Props = {
  value?: string;
  placeholder: string;
  onChangeText?: (text: string) => void;
  onSubmit?: () => void;
  onClear?: () => void;
  onVoice?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  autoFocus?: boolean;
  /** False makes the whole bar a button. */
  editable?: boolean;
  onPressWhenReadOnly?: () => void;
};

/**
 * Shared by the `Row` and the `Tap` below, so that the bar keeps its shape whichever of them draws
 * it.
 */
const BAR = {
  row: true,
  gap: S.sm,
  radius: R.pill,
  background: COLOR.fill,
  border: C.borderStrong,
  style: { minHeight: 46, paddingLeft: 14 },
};

export function SearchBar({
  value = '',
  onSubmit,
  onClear,
  onVoice,
  editable = true,
  onPressWhenReadOnly,
  ...input
}: Props) {
  const lens = <Icon name="search" size={17} color={C.text3} />;
  // This form shows the value, or the placeholder when it is empty, as plain text. The voice,
  // clear and typing callbacks are not used here.
  if (!editable)
    return (
      <Tap {...BAR} onPress={onPressWhenReadOnly}>
        {lens}
        <Text grow size={14.5} weight={600} color={value ? C.text : C.text2} lines={1}>
          {value || input.placeholder}
        </Text>
      </Tap>
    );
  return (
    <Row {...BAR}>
      {lens}
      <Input
        size={14.5}
        value={value}
        returnKeyType="search"
        autoCorrect={false}
        autoCapitalize="none"
        onSubmitEditing={onSubmit}
        style={{ flex: 1, minHeight: 44, fontWeight: '600' }}
        {...input}
      />
      {value ? (
        <Tap center least={44} hitSlop={12} label={a11yLabel('a11y_close')} onPress={onClear}>
          <Icon name="close-circle" size={17} color={C.text3} />
        </Tap>
      ) : (
        onVoice && (
          <Tap center least={44} hitSlop={12} label={a11yLabel('a11y_voice_input')} onPress={onVoice}>
            <IconTile name="mic" size={30} iconSize={16} color={C.primary} background={C.primarySoft} />
          </Tap>
        )
      )}
    </Row>
  );
}
