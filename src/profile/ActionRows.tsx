import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';
import { SectionHead } from './SectionHead';

type Action = { icon: Glyph; iconColor?: string; label: string; detail?: string; badge?: number; onPress(): void };

/** A titled card of rows that each lead somewhere. */
export function ActionRows({ title, color, rows }: { title: string; color?: string; rows: Action[] }) {
  return (
    <>
      <SectionHead title={title} color={color} />
      <Card pad={0} gap={0}>
        {rows.map((row, place) => (
          <ActionRow key={row.label} {...row} isLast={place === rows.length - 1} />
        ))}
      </Card>
    </>
  );
}

function ActionRow({
  icon,
  iconColor = COLOR.brand,
  label,
  detail,
  badge,
  isLast,
  onPress,
}: Action & { isLast: boolean }) {
  const count = badge ? (
    <Row gap="xs">
      <Pill tone="brand" label={badge} />
      <Icon name="chevron-forward" size={18} tone="muted" />
    </Row>
  ) : undefined;
  return (
    <ListRow
      title={label}
      subtitle={detail}
      icon={icon}
      color={iconColor}
      tint={`${iconColor}18`}
      right={count}
      padX="md"
      divider={!isLast}
      onPress={onPress}
    />
  );
}
