import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { Chip } from '../../kit/Chip';
import { CitySheet } from '../../kit/CitySheet';
import { RuledList } from '../../kit/RuledList';
import { Sheet } from '../../kit/Sheet';

export type Filters = {
  query: string;
  city: { id: string; name: string } | null;
  verificationLevel: number | null;
  isBanned: boolean | null;
};
export const NO_FILTERS: Filters = { query: '', city: null, verificationLevel: null, isBanned: null };

const SORTS = [
  { key: 'created_at', chip: 'Newest', title: 'Newest first', icon: 'calendar-outline' },
  { key: 'trust_rank', chip: 'Trust', title: 'Trust rank', icon: 'shield-outline' },
  { key: 'reputation', chip: 'Rep', title: 'Reputation', icon: 'star-outline' },
  { key: 'nc_balance', chip: 'NC', title: 'NC balance', icon: 'sparkles-outline' },
] as const;
export type Sort = { sortBy: (typeof SORTS)[number]['key']; sortDir: 'asc' | 'desc' };

const LEVELS = [null, 0, 1, 2, 3];
const BANNED = [null, true, false];
const after = <Value,>(value: Value | null, cycle: (Value | null)[]) => cycle[cycle.indexOf(value) + 1] ?? null;

type Props = { filters: Filters; onFilters(filters: Filters): void; sort: Sort; onSort(sort: Sort): void };

export function DirectoryFilters({ filters, onFilters, sort, onSort }: Props) {
  const [sheet, setSheet] = useState<'city' | 'sort' | null>(null);
  const { query, city, verificationLevel: level, isBanned } = filters;
  const change = (changed: Partial<Filters>) => onFilters({ ...filters, ...changed });
  const close = () => setSheet(null);
  const arrow = sort.sortDir === 'desc' ? '↓' : '↑';
  const status = isBanned ? 'Banned' : 'Active';

  function sortBy(key: Sort['sortBy']) {
    onSort({ sortBy: key, sortDir: key === sort.sortBy && sort.sortDir === 'desc' ? 'asc' : 'desc' });
    close();
  }

  return (
    <Row wrap gap={S.sm} padX={S.xl} padY={S.sm}>
      <Chip label={city?.name ?? 'City'} active={!!city} onPress={() => setSheet('city')} />
      <Chip
        label={level === null ? 'Level' : `L${level}`}
        active={level !== null}
        onPress={() => change({ verificationLevel: after(level, LEVELS) })}
      />
      <Chip
        label={isBanned === null ? 'Status' : status}
        active={isBanned !== null}
        tone={isBanned ? C.bad : C.good}
        onPress={() => change({ isBanned: after(isBanned, BANNED) })}
      />
      <Chip
        label={`${SORTS.find(({ key }) => key === sort.sortBy)?.chip} ${arrow}`}
        active={sort.sortBy !== 'created_at'}
        onPress={() => setSheet('sort')}
      />
      {query || city || level !== null || isBanned !== null ? (
        <Chip label="Clear" onPress={() => onFilters(NO_FILTERS)} />
      ) : null}

      <CitySheet
        visible={sheet === 'city'}
        title="Filter by city"
        allLabel="All cities"
        chosen={city?.id}
        onPick={(picked) => change({ city: picked })}
        onClose={close}
      />
      <Sheet scroll={false} visible={sheet === 'sort'} title="Sort by" onClose={close}>
        <RuledList
          rows={SORTS.map(({ key, title, icon }) => ({
            key,
            title,
            icon,
            chevron: false,
            selected: key === sort.sortBy,
            right: key === sort.sortBy ? arrow : null,
            onPress: () => sortBy(key),
          }))}
        />
      </Sheet>
    </Row>
  );
}
