/*
 * Lists moderators with their scores, narrowed by city on the server and by text on the client. A
 * pressed row unfolds its ModeratorDetail, which fines through the fine helper held here. After a
 * fine the detail folds and the board is fetched again, so the penalty total comes from fresh
 * data.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminModScoreboard } from '@/lib/api/admin/taskCampaigns';
import type { ModScoreRow } from '@/lib/api/moderation/campaignRecords';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { credits } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Press } from '../../kit/Press';
import { SearchBox } from '../../kit/SearchBox';
import { useReport } from '../../kit/useReport';
import { ModeratorDetail } from './ModeratorDetail';
import { colourOf, handleOf } from './taskFormats';
import { Heading } from './taskWidgets';
import { useFine } from './useFine';

export function ModsView() {
  const [cityId, setCityId] = useState<string>();
  const [search, setSearch] = useState('');
  const [openId, setOpenId] = useState<string>();
  // Keyed by the city alone, so typing in the search box makes no request. The search therefore
  // covers just the rows fetched, 300 requested at most.
  const board = useReport([cityId], () => adminModScoreboard({ cityId, limit: 300 }));
  const fine = useFine();
  // Trimmed and lowercased once for the comparisons below: " MOD " becomes "mod" and matches the
  // handle "City_Mod7". An empty query matches everybody, because includes('') is true.
  const query = search.trim().toLowerCase();
  // A null handle or name is read as an empty text, so a row lacking one can still be found by the
  // other.
  const isFound = ({ handle, name }: ModScoreRow) =>
    [handle, name].some((text) => (text ?? '').toLowerCase().includes(query));
  // Clearing the id unmounts the detail, whose record was loaded before the fine. Opening the row
  // again mounts a new one and asks for its record anew.
  function afterFine() {
    setOpenId(undefined);
    void board.reload();
  }
  // The empty line tests the filtered rows, so it appears both for an empty board and for a search
  // that matches nobody. Cards are keyed by user id, which keeps an open detail with its own
  // person while the search changes.
  return (
    <>
      <AdminCityPicker
        label="City (every moderator of this city)"
        selectedCityId={cityId}
        onPick={(city) => setCityId(city?.id)}
      />
      <SearchBox placeholder="Search handle / name…" value={search} onChange={setSearch} />
      <Loaded of={board}>
        {(people) => (
          <>
            {!people.some(isFound) && <EmptyLine>{`No moderators ${cityId ? 'in this city' : 'yet'}.`}</EmptyLine>}
            {people.filter(isFound).map((person) => (
              <Card key={person.user_id}>
                <Press gap={S.sm} onPress={() => setOpenId(openId === person.user_id ? undefined : person.user_id)}>
                  <Score person={person} />
                </Press>
                {openId === person.user_id && <ModeratorDetail person={person} fine={fine} onFined={afterFine} />}
              </Card>
            ))}
          </>
        )}
      </Loaded>
    </>
  );
}

/**
 * The folded row, and the press target for the detail. Penalties turn red above zero and otherwise
 * keep the default text colour. Reports read as upheld then dismissed, so 4 and 1 give "4✓/1✗".
 */
const Score = ({ person }: { person: ModScoreRow }) => (
  <>
    <Heading title={`${handleOf(person)} · ${person.city_id || 'no city'}`} meta={person.name}>
      <Stack align="flex-end" gap={3}>
        <AdminText look="rowTitle" color={C.accentText}>{`★ ${person.contribution_score}`}</AdminText>
        <AdminText look="meta">{`${person.active_enrollments} active tasks`}</AdminText>
      </Stack>
    </Heading>
    <Row wrap gap={S.md} style={{ rowGap: 0 }}>
      <AdminText color={C.good}>{`${person.verified_units} verified`}</AdminText>
      <AdminText color={colourOf('PENDING')}>{`${person.pending_units} pending`}</AdminText>
      <AdminText>{`earned ${credits(person.total_paid)}`}</AdminText>
      <AdminText
        color={person.total_penalties > 0 ? C.badText : undefined}
      >{`penalties ${credits(person.total_penalties)}`}</AdminText>
      <AdminText>{`reports ${person.reports_upheld}✓/${person.reports_dismissed}✗`}</AdminText>
    </Row>
  </>
);
