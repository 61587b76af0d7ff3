/*
 * Lists PAN requests, narrowed by status, city and search text, and opens one in PanDetail. The
 * three filters are state here and form the key of the queue, whose loader passes them to the
 * server. The rows that come back also supply the city chips and the counts in the header, so
 * those describe what was loaded. After a decision PanDetail calls the queue's reload.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminListPanRequests, type PanRequestRow } from '@/lib/api/verification/panVerification';
import { plural } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { IconButton } from '../../kit/Button';
import { ChoiceChips } from '../../kit/Chip';
import { EmptyState } from '../../kit/EmptyState';
import { dotted } from '../../kit/formats';
import { countOf, useQueue } from '../../kit/useQueue';
import { useOpenRow } from '../../shell/sentCase';
import { SearchField } from '../filters';
import { ReviewList } from '../ReviewList';
import { fmtDateOnly } from '../wording';
import { nameOnPan, PanDetail } from './PanDetail';
import { RequestRow, STATUS_CHIPS, type StatusFilter } from './requestParts';

/** The cities to choose from are those of the rows that were read. */
const MOST_AT_ONCE = 200;

/** PAN requests of all cities. An admin's decision holds over the moderators' votes. */
export function PanVerificationTab() {
  // Starts with the requests that still need a decision. The chip for "All" sets null.
  const [status, setStatus] = useState<StatusFilter>('PENDING');
  // Null stands for all cities.
  const [cityId, setCityId] = useState<string | null>(null);
  // Changes when SearchField reports a search, not at each key, since asTyped is not set.
  const [search, setSearch] = useState('');
  // The loader finds a request by its id through the ordinary search, with no status or city, so
  // the filters on screen cannot hide it. It gives undefined if nothing matches.
  const [opened, setOpened] = useOpenRow<PanRequestRow>(
    async (id) => (await adminListPanRequests({ search: id, limit: 1 })).rows[0],
  );
  const list = useQueue(
    [status, cityId, search],
    async (part) => {
      // The part is spread last, so its fields win over filters of the same name.
      const { rows, total } = await adminListPanRequests({ status, cityId, search, ...part });
      // With the rows, as the answer for an earlier filter can come late.
      return rows.map((row) => ({ ...row, total }));
    },
    MOST_AT_ONCE,
  );
  // Before the first answer there is no item, and an empty list lets the lines below run without
  // checks.
  const rows = list.item ?? [];
  // With a city chosen, the rows come from that city alone and could not name the others, so the
  // choice itself is used. Otherwise rows from b, a and b give the chips a and b.
  const cities = cityId ? [cityId] : [...new Set(rows.map((row) => row.city_id))].sort();
  // Counts among the loaded rows, which under "All" can be a mix of statuses.
  const waiting = rows.filter((row) => row.status === 'PENDING');
  // The city chips show with a single city too if it is the chosen one, or there would be no way
  // back to all cities. Pressing the chosen city again also clears it. The total is read from the
  // first row, and is 0 when there is none.
  const header = (
    <>
      <SearchField placeholder="Search handle, name or PAN" onSearch={setSearch} />
      <ChoiceChips<StatusFilter> bleed value={status} options={STATUS_CHIPS} onChange={setStatus} />
      {(cities.length > 1 || cityId) && (
        <ChoiceChips
          bleed
          value={cityId}
          options={[{ value: null, label: 'All cities' }, ...cities.map((id) => ({ value: id, label: id }))]}
          onChange={(id) => setCityId(id === cityId ? null : id)}
        />
      )}
      {list.item && (
        <Row>
          <AdminText grow look="meta">
            {dotted(
              plural(rows[0]?.total ?? 0, 'request'),
              waiting.length > 0 && `${countOf(list, waiting)} awaiting review`,
            )}
          </AdminText>
          <IconButton icon="refresh" size={32} accessibilityLabel="Refresh" onPress={list.reload} />
        </Row>
      )}
    </>
  );
  const nothing = status === 'PENDING' ? 'Nothing awaiting review.' : 'No requests match these filters.';
  return (
    <>
      <ReviewList
        of={list}
        items={rows}
        header={header}
        failed="Could not load the PAN queue."
        empty={<EmptyState icon="card-outline" title={nothing} />}
        draw={(row) => (
          <RequestRow
            handle={row.handle}
            avatar={row.avatar_url}
            status={row.status}
            meta={dotted(
              nameOnPan(row),
              row.city_id,
              fmtDateOnly(row.submitted_at),
              row.source === 'migrated_l2' && 'Carried over from Level 2',
            )}
            onPress={() => setOpened(row)}
          >
            {row.status === 'PENDING' && <VoteLine row={row} />}
          </RequestRow>
        )}
      />
      {opened && <PanDetail row={opened} onClose={() => setOpened(null)} onDecided={list.reload} />}
    </>
  );
}

/**
 * With 2 approvals, 1 rejection and a quorum of 5 it reads "3/5 moderator votes · 2 approve, 1
 * reject". A quorum of 0 means that no vote can settle the request, so the line turns to the
 * stronger colour and asks for an admin.
 */
function VoteLine({ row: { approve_votes, reject_votes, quorum_required } }: { row: PanRequestRow }) {
  return (
    <Stack padX={S.xl} style={{ paddingBottom: S.md }}>
      <AdminText look="meta" color={quorum_required ? C.warn : C.badText}>
        {quorum_required
          ? `${approve_votes + reject_votes}/${quorum_required} moderator votes · ${approve_votes} approve, ${reject_votes} reject`
          : 'No moderators in this city — needs an admin decision'}
      </AdminText>
    </Stack>
  );
}
