/*
 * Shows a question above a wrapping row of chips that act as radio buttons. The choice is the
 * parent's: a press only passes the option's value to `onChange`, and the chips change once a new
 * `value` comes back.
 */
import { questionAloud } from '../language/aloud';
import type { Glyph } from '../theme/icons';
import { Chip, type ChipProps } from './Chip';
import { GroupLabel } from './GroupLabel';
import { Row, Stack } from './Stack';

type Props<Value> = Pick<ChipProps, 'moduleKey' | 'activeColor' | 'style'> & {
  /**
   * Names the radio group for screen readers even when `isNamed` keeps it from being drawn.
   */
  label: string;
  /** The label is in view already, such as above a question. */
  isNamed?: boolean;
  /**
   * Labels must differ within the list, as they are the React keys.
   */
  options: readonly { value: Value; label: string; icon?: Glyph }[];
  /**
   * Compared by `===`, so an object must be the very one in `options`.
   */
  value?: Value | null;
  onChange(value: Value): void;
};

/** One of a few answers, all in view. */
export function ChipChoice<Value>({ label, isNamed, options, value, onChange, ...look }: Props<Value>) {
  return (
    <Stack gap="sm">
      {!isNamed && <GroupLabel>{label}</GroupLabel>}
      <Row wrap gap="sm" role="radiogroup" aria-label={questionAloud(label)}>
        {options.map((option) => (
          <Chip
            key={option.label}
            {...look}
            role="radio"
            icon={option.icon}
            label={option.label}
            active={option.value === value}
            onPress={() => onChange(option.value)}
          />
        ))}
      </Row>
    </Stack>
  );
}
