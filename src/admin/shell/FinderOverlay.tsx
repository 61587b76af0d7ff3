/*
 * Searches people, settings and the console's pages from one box laid over the console. The typed
 * text goes two ways: one hook looks up people and tells while it is busy, and findPlaces returns
 * settings and screens at once. All three groups of results are drawn by the same component, and
 * whatever is chosen is opened and the overlay closed.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { AdminText, EmptyLine } from '../kit/AdminText';
import { Bubble } from '../kit/adminStatus';
import { IconButton } from '../kit/Button';
import { Card } from '../kit/Card';
import { dotted } from '../kit/formats';
import { Layer } from '../kit/Layer';
import { Page } from '../kit/Page';
import { RuledList } from '../kit/RuledList';
import { SearchBox } from '../kit/SearchBox';
import { useFocusOnOpen } from '../kit/useFocusOnOpen';
import { findPlaces } from './finderIndex';
import type { Go } from './routeTarget';
import { type FoundPerson, usePeopleSearch } from './usePeopleSearch';

type Props = { visible: boolean; onClose(): void; onNavigate: Go; onOpenPerson(person: FoundPerson): void };

/** One search box for people, settings and the console's pages. */
export const FinderOverlay = (props: Props) => (
  <Layer visible={props.visible} label="Search everything" onClose={props.onClose}>
    <Finder {...props} />
  </Layer>
);

function Finder({ onClose, onNavigate, onOpenPerson }: Props) {
  const { top } = useSafeAreaInsets();
  const field = useFocusOnOpen();
  const [typed, setTyped] = useState('');
  const { people, searching } = usePeopleSearch(typed);
  const { settings, screens } = findPlaces(typed);

  // Every choice goes through here, so none can open something and leave the overlay standing. The
  // keyboard is put away first, as its field is about to disappear.
  function choose(open: () => void) {
    Keyboard.dismiss();
    open();
    onClose();
  }

  // "Nothing matches" below waits for the search for people to end; otherwise it would show while
  // their results are still on the way.
  return (
    <Stack grow background={C.bg}>
      <Row gap={S.md} padX={S.lg} padY={S.md} background={C.surface} style={{ paddingTop: top + S.md }}>
        <IconButton icon="arrow-back" accessibilityLabel="Close search" onPress={onClose} />
        <SearchBox
          ref={field}
          placeholder="People, tickets, payouts, screens, settings"
          value={typed}
          onChange={setTyped}
          busy={searching}
          style={{ flex: 1 }}
        />
      </Row>
      <Page keyboardDismissMode="on-drag" contentContainerStyle={{ gap: S.lg }}>
        <Group
          title="People"
          results={people.map(resultOf)}
          onChoose={({ person }) => choose(() => onOpenPerson(person))}
        />
        <Group title="Settings" results={settings} onChoose={({ target }) => choose(() => onNavigate(target))} />
        <Group
          always
          title={typed.trim() ? 'Screens' : 'Go to'}
          results={screens}
          onChoose={({ target }) => choose(() => onNavigate(target))}
        />
        {!searching && people.length + settings.length + screens.length === 0 && (
          <EmptyLine>{`Nothing matches “${typed}”.`}</EmptyLine>
        )}
      </Page>
    </Stack>
  );
}

/**
 * The least that a group needs to draw a row. Results carry more than this, such as the person or
 * the target to open.
 */
type Result = { id: string; tag: string; label: string; path: string };

function resultOf(person: FoundPerson) {
  const { id, handle, full_name, city_name, is_banned } = person;
  return {
    person,
    id,
    tag: (handle || full_name || '?').slice(0, 2),
    label: handle ? `@${handle}` : full_name || id,
    path: dotted(full_name, city_name, is_banned && 'Banned') || 'Person record',
  };
}

type GroupProps<Found> = {
  title: string;
  results: Found[];
  /** Drawn without results too. */
  always?: boolean;
  onChoose(result: Found): void;
};

/**
 * Generic, so that onChoose gets back the very type that came in, with its `person` or `target`,
 * and needs no cast.
 */
function Group<Found extends Result>({ title, results, always, onChoose }: GroupProps<Found>) {
  // People and settings vanish when they have no results, whereas the group marked `always` keeps
  // its heading.
  if (results.length === 0 && !always) return null;
  // Puts the results in the form that RuledList draws. The tag is only here turned into capitals,
  // so "sa" shows as "SA".
  const rows = results.map((result) => ({
    id: result.id,
    title: result.label,
    meta: result.path,
    left: <Bubble label={result.tag.toUpperCase()} color={C.muted} fill={C.fill} height={34} radius={R.md} size={11} />,
    right: <Icon name="arrow-forward" size={15} color={C.chevron} />,
    chevron: false,
    onPress: () => onChoose(result),
  }));
  return (
    <Stack gap={S.sm}>
      <AdminText heading look="meta" size={12} weight={600}>
        {title}
      </AdminText>
      <Card padded={false}>
        <RuledList rows={rows} />
      </Card>
    </Stack>
  );
}
