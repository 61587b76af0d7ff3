import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';

export function FilterSection({ title, caption, children }: { title: string; caption?: string; children: ReactNode }) {
  return (
    <Stack gap="sm" style={{ paddingBottom: SPACE.xl }}>
      <Text heading size="meta" weight={900} tone="body">
        {title}
      </Text>
      {caption ? (
        <Text size="label" leading={1.4} tone="muted">
          {caption}
        </Text>
      ) : null}
      {children}
    </Stack>
  );
}

type ToggleProps = { icon: Glyph; label: string; on: boolean; color: string; tint: string; onPress: () => void };

/** Several share a wrapping `Row`. */
export function FilterToggle({ icon, label, on, color, tint, onPress }: ToggleProps) {
  const { font } = useAccessibility();
  return (
    <Tap
      row
      center
      gap="sm"
      padX="md"
      radius={RADIUS.md}
      border={on ? color : COLOR.lineStrong}
      background={on ? tint : undefined}
      role="switch"
      selected={on}
      onPress={onPress}
      style={{ flexGrow: 1, flexShrink: 1, flexBasis: 9 * font.body }}
    >
      <Icon name={on ? 'checkmark-circle' : icon} size={18} color={on ? color : COLOR.muted} />
      <Text shrink weight={800} leading={1.4} color={on ? color : COLOR.ink}>
        {label}
      </Text>
    </Tap>
  );
}

type SortProps<Sort> = {
  options: { key: Sort; icon: Glyph; label: string; hint?: string }[];
  value: Sort;
  onChange: (sort: Sort) => void;
};

export function SortOptions<Sort extends string>({ options, value, onChange }: SortProps<Sort>) {
  return options.map(({ key, icon, label, hint }) => {
    const isChosen = key === value;
    const tone = isChosen ? 'brandDeep' : 'muted';
    return (
      <ListRow
        key={key}
        padX="lg"
        radius={RADIUS.md}
        border={isChosen ? COLOR.brand : COLOR.line}
        background={isChosen ? COLOR.brandTintAlt : undefined}
        left={<Icon name={icon} tone={tone} />}
        title={label}
        subtitle={hint}
        right={<Icon name={isChosen ? 'radio-button-on' : 'radio-button-off'} tone={tone} />}
        role="radio"
        selected={isChosen}
        onPress={() => onChange(key)}
      />
    );
  });
}
