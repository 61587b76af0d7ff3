/*
 * Lists users page by page, with a search box, filters and sorting above the rows. The raw filters
 * live in the component's state, so the controls answer at once, while useDirectory lets them
 * settle before it builds a search from them. That search, turned into a string, is the key both
 * for the paged list and for the totals, which ties the number in the pill to the rows below it.
 * Pressing a row stores it as the opened user, which mounts the detail modal; a change made there
 * reloads the list.
 */
import { useState } from 'react';
import { ActivityIndicator, FlatList } from 'react-native';
import { Face } from '@/design/basics/Face';
import { Row, Stack } from '@/design/basics/Stack';
import { useSettled } from '@/design/basics/useSettled';
import { C, LAYOUT, S } from '@/design/theme/admin';
import { type DirectoryUserRow, searchDirectory } from '@/lib/api/admin/people';
import { usePagedList } from '@/lib/loading/usePagedList';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { IconButton } from '../../kit/Button';
import { NotePill } from '../../kit/Card';
import { EmptyState } from '../../kit/EmptyState';
import { count, credits, dotted, orDash } from '../../kit/formats';
import { LoadError, LoadMore } from '../../kit/Loaded';
import { RuledRow } from '../../kit/RuledList';
import { SearchBox } from '../../kit/SearchBox';
import { DirectoryFilters, type Filters, NO_FILTERS, type Sort } from './DirectoryFilters';
import { PersonMarks } from './PersonMarks';
import { UserDetailModal } from './UserDetailModal';

/**
 * Serves as the list's page size, the request's limit and the step of the offset. The three have
 * to agree, or pages would overlap or leave gaps.
 */
const PAGE_SIZE = 20;
const PAUSE_MS = 350;

/** Everybody in one list, to search, filter and sort. A row opens the person's record with its actions. */
export function UserDirectory() {
  // Holds the text exactly as typed, spaces included. Trimming happens later in useDirectory, so a
  // space typed between two words isn't taken out of the box.
  const [filters, setFilters] = useState(NO_FILTERS);
  const [sort, setSort] = useState<Sort>({ sortBy: 'created_at', sortDir: 'desc' });
  // Keeps the row object that was pressed, not its id. A reload of the list therefore doesn't
  // replace what the modal was given; null means that no modal is mounted.
  const [opened, setOpened] = useState<DirectoryUserRow | null>(null);
  const { list, total } = useDirectory(filters, sort);

  return (
    <Stack grow>
      <Row gap={S.sm} padX={S.xl}>
        <SearchBox
          placeholder="Search name, handle, email, phone, code…"
          value={filters.query}
          onChange={(query) => setFilters({ ...filters, query })}
          onSubmitEditing={list.reload}
          style={{ flex: 1 }}
        />
        {filters.query ? (
          <IconButton
            icon="close"
            size={32}
            accessibilityLabel="Clear the search"
            onPress={() => setFilters({ ...filters, query: '' })}
          />
        ) : null}
        {total !== undefined && <NotePill label={count(total)} tone="accent" />}
      </Row>
      <DirectoryFilters filters={filters} onFilters={setFilters} sort={sort} onSort={setSort} />
      <FlatList
        data={list.items}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => <PersonRow user={item} first={index === 0} onPress={() => setOpened(item)} />}
        refreshing={list.refreshing}
        onRefresh={list.refresh}
        onEndReached={list.onEnd}
        onEndReachedThreshold={0.3}
        keyboardShouldPersistTaps="handled"
        style={{ backgroundColor: C.surface }}
        contentContainerStyle={{ paddingBottom: LAYOUT.scrollPad }}
        ListFooterComponent={<ListEnd list={list} />}
      />
      {opened && <UserDetailModal user={opened} onChanged={list.reload} onClose={() => setOpened(null)} />}
    </Stack>
  );
}

/**
 * Turns filters and sort into a paged list and its total. Only the filters go through the pause; a
 * new sort order enters the key on the same render.
 */
function useDirectory(filters: Filters, sort: Sort) {
  const { city, verificationLevel, isBanned, query } = useSettled(filters, PAUSE_MS);
  // The city is reduced to its id, so other details of the chosen city don't affect the key.
  // Trimming makes "ravi" and "ravi " the same search.
  const search = { query: query.trim(), cityId: city?.id, verificationLevel, isBanned, ...sort };
  // JSON.stringify leaves out undefined fields, so an unset filter adds nothing to the key. The
  // sort fields are part of it, since a different order puts different people on each page.
  const key = JSON.stringify(search);
  // By search, so that a late answer to an earlier one can't replace the present total.
  const [totals, setTotals] = useState<Record<string, number>>({});
  const list = usePagedList(key, {
    pageSize: PAGE_SIZE,
    // Pages count from 1 and the server takes an offset: page 1 asks from 0, page 2 from 20, page
    // 3 from 40. The function closes over the search and key of its own render, so an answer is
    // filed under the search that asked for it.
    async load(page) {
      const { total, users } = await searchDirectory({ ...search, limit: PAGE_SIZE, offset: (page - 1) * PAGE_SIZE });
      // Builds on the latest known totals instead of those of the render, so two answers arriving
      // close together both keep their entry.
      setTotals((known) => ({ ...known, [key]: total }));
      return users;
    },
  });
  // Undefined until a page of the present search has answered, which hides the pill. A total of 0
  // is a real answer and does show.
  return { list, total: totals[key] };
}

function PersonRow({ user, first, onPress }: { user: DirectoryUserRow; first: boolean; onPress(): void }) {
  // An empty full name falls through to the first name, just as a null one does. The same result
  // feeds both the face and the title.
  const name = user.full_name || user.first_name;
  const row = {
    left: <Face uri={user.avatar_url} name={name} size={36} />,
    title: orDash(name),
    meta: dotted(user.handle && `${user.handle}@nuvato`, user.home_city_id),
    right: (
      <>
        <AdminText tabular look="rowTitle">
          {credits(user.nc_balance)}
        </AdminText>
        <PersonMarks user={user} />
      </>
    ),
    onPress,
  };
  return <RuledRow first={first} row={row} />;
}

/**
 * Picks the one thing to show under the rows, and the order of the checks decides. A failed
 * further page comes first and offers its retry below the rows already there. Loading and empty
 * have to be ruled out before hasMore is read, or an empty search could be reported as the end of
 * results. What remains is a list with more to come, so the spinner is the last case.
 */
function ListEnd({ list }: { list: ReturnType<typeof useDirectory>['list'] }) {
  if (list.nextFailed)
    return (
      <Stack padX={S.xl}>
        <LoadMore of={list} />
      </Stack>
    );
  if (list.error) return <LoadError of={list} title="Error" failed="Could not load users." />;
  if (list.status === 'loading') return <EmptyState kind="loading" title="Loading..." />;
  if (list.status === 'empty') return <EmptyLine>No users found. Try a different search.</EmptyLine>;
  if (!list.hasMore) return <EmptyLine>End of results</EmptyLine>;
  return <ActivityIndicator accessibilityLabel="Loading more" color={C.accent} style={{ padding: S.xl }} />;
}
