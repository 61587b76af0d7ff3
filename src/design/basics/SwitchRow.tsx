import { Switch } from 'react-native';
import { COLOR, SPACE } from '../theme/theme';
import { Pill } from './Pill';
import { Row } from './Stack';
import { Tap } from './Tap';
import { Text } from './Text';

type Props = {
  title: string;
  /** A word beside the title, such as "required". */
  tag?: string;
  body?: string;
  value: boolean;
  disabled?: boolean;
  onChange: (value: boolean) => void;
};

/** Something to turn on or off, and what it does. */
export function SwitchRow({ title, tag, body, value, disabled, onChange }: Props) {
  // The toolkit's browser form has a colour of its own for a thumb that is on.
  const inBrowsers = { activeThumbColor: COLOR.surface };
  return (
    <Row gap="md">
      {/* Easier to hit than the switch, which is what screen readers know. */}
      <Tap role="none" grow justify="center" gap={2} disabled={disabled} onPress={() => onChange(!value)}>
        <Text aria-hidden size="title" weight={800}>
          {title}
        </Text>
        {tag ? (
          <Pill
            label={tag}
            tone="brand"
            background={COLOR.brandBorder}
            padX="md"
            padY={0}
            text={{ weight: 700 }}
            style={{ marginVertical: SPACE.xs }}
          />
        ) : null}
        {body ? (
          <Text size="label" leading={1.4} tone="muted">
            {body}
          </Text>
        ) : null}
      </Tap>
      <Switch
        accessibilityLabel={title}
        value={value}
        disabled={disabled}
        onValueChange={onChange}
        trackColor={{ true: COLOR.brand, false: COLOR.lineStrong }}
        thumbColor={COLOR.surface}
        {...inBrowsers}
      />
    </Row>
  );
}
