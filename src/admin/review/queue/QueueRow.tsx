import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S, tone } from '@/design/theme/admin';
import type { ModQueueItem } from '@/lib/api/admin/modQueue';
import { AdminText } from '../../kit/AdminText';
import { KindTag, SlaStripe, StatusPill } from '../../kit/adminStatus';
import { Card } from '../../kit/Card';
import { ageLabel } from '../../kit/formats';
import { Press } from '../../kit/Press';
import { metaFor, slaFor } from '../queueKinds';

type Props = { item: ModQueueItem; isSelected: boolean; isSelecting: boolean; onToggle(): void; onOpen(): void };

export function QueueRow({ item, isSelected, isSelecting, onToggle, onOpen }: Props) {
  const meta = metaFor(item.kind);
  const sla = slaFor(item.sla_state);
  return (
    <Card padded={false}>
      <Row align="stretch">
        <SlaStripe tone={sla.tone} />
        <Press
          center
          role="checkbox"
          selected={isSelected}
          label={`${isSelected ? 'Deselect' : 'Select'} ${item.title}`}
          onPress={onToggle}
          style={{ width: 48 }}
        >
          <Icon name={isSelected ? 'checkbox' : 'square-outline'} size={22} color={isSelected ? C.ink : C.muted} />
        </Press>
        <Stack grow>
          <Press variant="row" onPress={isSelecting ? onToggle : onOpen}>
            <Stack gap={S.sm} padY={S.lg} style={{ paddingRight: S.xl }}>
              <Row gap={S.sm}>
                <KindTag tone={meta.tone} label={meta.label} />
                <AdminText grow look="meta" numberOfLines={1}>
                  {item.city_name ?? 'All cities'}
                </AdminText>
                <AdminText look="bodyStrong" color={tone(sla.tone).fg}>
                  {ageLabel(item.age_hours)}
                </AdminText>
              </Row>
              <AdminText look="rowTitle" lines={2}>
                {item.title}
              </AdminText>
              {item.subtitle ? <AdminText lines={2}>{item.subtitle}</AdminText> : null}
              <Row wrap gap={S.sm}>
                <StatusPill compact tone={sla.tone} label={sla.label} />
                {!meta.decide && <AdminText look="meta">{`Decided in ${meta.label}`}</AdminText>}
              </Row>
            </Stack>
          </Press>
        </Stack>
      </Row>
    </Card>
  );
}
