import { Row } from '@/design/basics/Stack';
import { S, type Tone } from '@/design/theme/admin';
import { EmptyLine } from '../kit/AdminText';
import { StatusPill } from '../kit/adminStatus';

type Tag = { label: string; tone?: Tone };

/** Pills that wrap. */
export function Tags({ tags, emptyLabel }: { tags: readonly Tag[]; emptyLabel?: string }) {
  if (tags.length === 0 && emptyLabel) return <EmptyLine>{emptyLabel}</EmptyLine>;
  return (
    <Row wrap gap={S.sm}>
      {[...tags.entries()].map(([place, { label, tone }]) => (
        <StatusPill key={place} label={label} tone={tone} style={{ maxWidth: '100%' }} />
      ))}
    </Row>
  );
}

/** A tick says it too, for who can't tell the colours apart. */
export const onOffTag = (label: string, isOn: boolean): Tag => (isOn ? { label: `✓ ${label}`, tone: 'ok' } : { label });
