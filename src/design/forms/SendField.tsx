import { ActivityIndicator } from 'react-native';
import { Field, type FieldProps } from '../basics/Field';
import { Icon } from '../basics/Icon';
import { NO_AUTOFILL } from '../basics/inputPresets';
import { Row } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { a11yLabel } from '../language/labels';
import { COLOR, RADIUS } from '../theme/theme';

type Props = FieldProps & { value: string; color: string; busy: boolean; onSend(text: string): void };

const SENT_BY_ENTER = { returnKeyType: 'send', submitBehavior: 'submit' } as const;

/** A line to write and the button that sends it; with several lines, Enter starts the next one. Blanks alone are never sent. */
export function SendField({ color, busy, onSend, ...field }: Props) {
  const text = field.value.trim();
  const send = () => text && onSend(text);
  return (
    <Row gap="sm">
      <Field
        {...NO_AUTOFILL}
        size="body"
        {...(!field.multiline && SENT_BY_ENTER)}
        onSubmitEditing={send}
        style={{ flex: 1 }}
        {...field}
      />
      <Tap
        center
        radius={RADIUS.chip}
        background={text ? color : COLOR.fill}
        label={a11yLabel('a11y_send')}
        busy={busy}
        disabled={!text}
        onPress={send}
      >
        {busy ? (
          <ActivityIndicator aria-hidden color={COLOR.onDark} />
        ) : (
          <Icon name="send" size={18} tone={text ? 'onDark' : 'faint'} />
        )}
      </Tap>
    </Row>
  );
}
