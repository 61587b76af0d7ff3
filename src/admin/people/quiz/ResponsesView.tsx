/*
 * Searches for people by text and city, and opens a sheet with the answers of the one tapped. The
 * text being typed is kept apart from the text in force, so typing alone does not start a request.
 * The list is a report keyed by the city and the text in force, and a change in either makes it a
 * different report.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { listQuizUsers, type QuizUser } from '@/lib/api/admin/quizResponses';
import type { CityRecord } from '@/lib/api/city';
import { Button, IconButton } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { CitySheet } from '../../kit/CitySheet';
import { dotted, orDash } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { RuledList } from '../../kit/RuledList';
import { SearchBox } from '../../kit/SearchBox';
import { useReport } from '../../kit/useReport';
import { UserAnswersModal } from './UserAnswersModal';

/** Finds a person, to read all that they have answered. */
export function ResponsesView() {
  const [typed, setTyped] = useState('');
  // What is typed takes effect only with the search key, a pull, or the choice of a city.
  const [search, setSearch] = useState('');
  // Null stands for all cities, and is passed to listQuizUsers in that form.
  const [city, setCity] = useState<CityRecord | null>(null);
  const [isPicking, setPicking] = useState(false);
  const [opened, setOpened] = useState<QuizUser>();
  const users = useReport([city?.id, search], () => listQuizUsers(city?.id ?? null, search));
  // Setting the same text again would change no state and so fetch nothing, hence the explicit
  // reload. With "an" in force, submitting "an" reloads, while "ann" becomes the new search and
  // changes the key.
  const submit = () => (typed === search ? users.reload() : setSearch(typed));

  // Maps a person to a list row. The title falls back to the handle where the full name is null or
  // empty, and the newline puts the contact details on a second line.
  const rowOf = (user: QuizUser) => ({
    id: user.id,
    title: user.full_name || user.handle,
    meta: [
      dotted(orDash(user.home_city_name), `L${user.verification_level}`, `${user.answers_count} answers`),
      dotted(user.handle && `@${user.handle}`, user.email),
    ].join('\n'),
    onPress: () => setOpened(user),
  });

  return (
    <Page onRefresh={submit}>
      <Row gap={S.sm}>
        <SearchBox
          placeholder="Search by handle, code, email, name…"
          value={typed}
          onChange={setTyped}
          onSubmitEditing={submit}
          style={{ flex: 1 }}
        />
        {typed ? (
          <IconButton
            icon="close"
            accessibilityLabel="Clear search"
            onPress={() => {
              // Both are cleared, so the list drops the text filter at once without a submit. The
              // city stays as chosen.
              setTyped('');
              setSearch('');
            }}
          />
        ) : null}
      </Row>
      <Button
        kind="outline"
        size="sm"
        icon="location-outline"
        iconRight="chevron-down"
        label={city?.name ?? 'All cities'}
        onPress={() => setPicking(true)}
      />
      <Loaded of={users} title="Failed to load users">
        {(rows) => (
          <Card padded={false}>
            <RuledList rows={rows.map(rowOf)} emptyLabel="No users match the current filters." />
          </Card>
        )}
      </Loaded>
      <CitySheet
        visible={isPicking}
        title="Filter by city"
        allLabel="All cities"
        chosen={city?.id}
        onPick={(picked) => {
          // Text typed but not yet submitted is applied along with the city, so the list matches
          // what the search box shows.
          setCity(picked);
          setSearch(typed);
        }}
        onClose={() => setPicking(false)}
      />
      {opened && <UserAnswersModal user={opened} onClose={() => setOpened(undefined)} />}
    </Page>
  );
}
