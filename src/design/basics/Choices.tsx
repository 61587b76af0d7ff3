import { COLOR, RADIUS } from '../theme/theme';
import { Row } from './Stack';
import { Tap } from './Tap';
import { Text } from './Text';

type Props<Value> = {
  /** For screen readers. */
  label: string;
  values: readonly Value[];
  /** Null where nothing is chosen yet. */
  chosen: Value | null;
  labelOf(value: Value): string;
  onPick(value: Value): void;
};

/** One of several buttons of equal width, at most six in a row. */
export function Choices<Value extends string | number>({ label, values, chosen, labelOf, onPick }: Props<Value>) {
  return (
    <Row wrap gap="xs" align="stretch" accessibilityRole="radiogroup" accessibilityLabel={label}>
      {values.map((value) => (
        <Tap
          key={value}
          center
          role="radio"
          selected={value === chosen}
          radius={RADIUS.sm}
          background={value === chosen ? COLOR.brandDeep : COLOR.fill}
          style={{ flexGrow: 1, flexBasis: '14.5%' }}
          onPress={() => value !== chosen && onPick(value)}
        >
          <Text weight={800} align="center" tone={value === chosen ? 'onDark' : 'ink'}>
            {labelOf(value)}
          </Text>
        </Tap>
      ))}
    </Row>
  );
}
