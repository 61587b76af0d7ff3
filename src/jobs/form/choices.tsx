import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useFormAccent } from '@/design/forms/formAccent';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { withTap } from '../kit/jobsKit';

type Value = string | number | boolean;
export type Option<Chosen extends Value = Value> = { value: Chosen; label: string; icon?: Glyph };

/** The rows of a bilingual table, as options in one language. */
export const optionsIn = (
  lang: string,
  rows: { value: string; en: string; hi: string; icon?: Glyph }[],
): Option<string>[] => rows.map(({ value, en, hi, icon }) => ({ value, icon, label: lang === 'hi' ? hi : en }));

// Operators write schemas by hand, so 1 and "1" are one answer.
const isSame = (a: unknown, b: unknown) => String(a) === String(b);

type Props<Chosen extends Value> = {
  options?: Option<Chosen>[];
  /** The question, for screen readers. */
  label?: string;
  disabled?: boolean;
};

/** One choice out of a few. */
export function BubblePicker<Chosen extends Value>({
  value,
  onChange,
  options = [],
  label,
  disabled,
  compact,
}: Props<Chosen> & { value: unknown; onChange(value: Chosen): void; compact?: boolean }) {
  return (
    <Row role="radiogroup" aria-label={label} wrap gap="sm" align="stretch">
      {options.map((option) => (
        <Bubble
          key={String(option.value)}
          role="radio"
          {...{ option, disabled }}
          isLarge={!compact}
          isOn={isSame(option.value, value)}
          onPress={() => onChange(option.value)}
        />
      ))}
    </Row>
  );
}

/** Any number of choices, kept in the order in which they were made. */
export function ChipMulti<Chosen extends Value>({
  value,
  onChange,
  options = [],
  label,
  disabled,
  max,
}: Props<Chosen> & { value: unknown; onChange(values: Chosen[]): void; max?: number | null }) {
  const chosen: Chosen[] = Array.isArray(value) ? value : [];
  function toggle(pressed: Chosen) {
    const others = chosen.filter((one) => !isSame(one, pressed));
    if (others.length < chosen.length) onChange(others);
    else if (!max || chosen.length < max) onChange([...chosen, pressed]);
  }
  return (
    <Row role="group" aria-label={label} wrap gap="sm" align="stretch">
      {options.map((option) => (
        <Bubble
          key={String(option.value)}
          role="checkbox"
          {...{ option, disabled }}
          isOn={chosen.some((one) => isSame(one, option.value))}
          onPress={() => toggle(option.value)}
        />
      ))}
    </Row>
  );
}

type BubbleProps = {
  option: Option;
  role: 'radio' | 'checkbox';
  isOn: boolean;
  isLarge?: boolean;
  disabled?: boolean;
  onPress(): void;
};

function Bubble({ option, role, isOn, isLarge, disabled, onPress }: BubbleProps) {
  const accent = useFormAccent().accent ?? COLOR.brandDeep;
  const ink = isOn ? COLOR.onDark : COLOR.ink800;
  return (
    <Tap
      row={!isLarge}
      center
      gap={isLarge ? 2 : 6}
      padX={isLarge ? 'lg' : 'md'}
      padY={isLarge ? 'md' : 'xs'}
      radius={role === 'radio' ? RADIUS.md : RADIUS.chip}
      background={isOn ? accent : COLOR.surface}
      border={isOn ? accent : COLOR.lineStrong}
      {...{ role, disabled }}
      selected={isOn}
      onPress={withTap(onPress)}
      style={{ maxWidth: '100%' }}
    >
      {option.icon && <Icon name={option.icon} size={isLarge ? 22 : 18} color={isOn ? ink : accent} />}
      <Text shrink size="meta" weight={700} align="center" color={ink}>
        {option.label || String(option.value)}
      </Text>
      {isOn && role === 'checkbox' && <Icon name="checkmark" size={16} color={ink} />}
    </Tap>
  );
}
