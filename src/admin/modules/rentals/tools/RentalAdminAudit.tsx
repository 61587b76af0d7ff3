/*
 * Shows the log of admin actions, narrowed by one action chosen from chips. The chosen action is
 * both the load key and the loader's argument, so picking a chip fetches that list, and the
 * header's refresh repeats the current one.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { loadAudit } from '@/lib/api/admin/rentalTools';
import { AdminText } from '../../../kit/AdminText';
import { ChoiceChips } from '../../../kit/Chip';
import { dotted, safeDateLabel } from '../../../kit/formats';
import { LoadedList } from '../../../kit/Loaded';
import { useReport } from '../../../kit/useReport';
import { asOptions } from '../formValues';
import { JsonLine, Panel, ToolHeader } from '../toolParts';

/**
 * The strings serve as chip label and as the value given to loadAudit. 'all' is passed on like the
 * others, not turned into an empty filter.
 */
const AUDIT_ACTION_FILTERS = asOptions([
  'all',
  'pricing_set',
  'offer_create',
  'offer_update',
  'signal_resolve',
  'dispute_resolve',
]);

export function RentalAdminAudit() {
  const [action, setAction] = useState('all');
  const entries = useReport([action], () => loadAudit(action));
  // An entry without an actor is credited to 'system'. Actor and entity ids are cut to their first
  // 8 characters to fit one line, so they help recognition but are not complete ids.
  return (
    <>
      <ToolHeader title="Admin audit log" onRefresh={entries.reload} />
      <ChoiceChips bleed value={action} options={AUDIT_ACTION_FILTERS} onChange={setAction} />
      <LoadedList of={entries} empty="No audit entries yet for this filter.">
        {(entry) => (
          <Panel key={entry.id}>
            <Row gap={S.md}>
              <AdminText grow look="rowTitle">
                {entry.action}
              </AdminText>
              <AdminText look="meta">{safeDateLabel(entry.ts)}</AdminText>
            </Row>
            <AdminText look="meta" numberOfLines={1}>
              {dotted(`actor: ${entry.actor_id?.slice(0, 8) ?? 'system'}`, entry.entity_type)}
              {entry.entity_id ? ` (${entry.entity_id.slice(0, 8)})` : ''}
            </AdminText>
            <JsonLine of={entry.meta} />
          </Panel>
        )}
      </LoadedList>
    </>
  );
}
