/*
 * Shows the console's building blocks with fixed sample values, spread over three tabs.
 * `KitSamples` keeps the name of the chosen tab and draws the matching component from `VIEWS`,
 * handing it the picture, which `Controls` alone reads. The handlers given to the blocks change
 * local state or do nothing. The sample data are constants of the module, some derived from
 * others, so their order matters.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { Accordion } from '../kit/Accordion';
import { AdminCityPicker } from '../kit/AdminCityPicker';
import { AdminText } from '../kit/AdminText';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { ConfirmSheet } from '../kit/ConfirmSheet';
import { BarList } from '../kit/charts/BarList';
import { Funnel } from '../kit/charts/Funnel';
import { Heatmap } from '../kit/charts/Heatmap';
import { KpiCard, KpiGrid } from '../kit/charts/KpiCard';
import { MiniTable } from '../kit/charts/MiniTable';
import { PieByCity, SegmentedBar } from '../kit/charts/ShareBars';
import { StatGrid } from '../kit/charts/StatGrid';
import { DetailOverlay } from '../kit/DetailOverlay';
import { EmptyState, Skeleton } from '../kit/EmptyState';
import { FormField } from '../kit/FormField';
import { PictureViewer } from '../kit/PictureViewer';
import { RuledList } from '../kit/RuledList';
import { SectionHeader } from '../kit/SectionHeader';
import { SelectionBar } from '../kit/SelectionBar';
import { SubTabs } from '../kit/SubTabs';
import { SwitchRow } from '../kit/SwitchRow';
import { WindowChips } from '../kit/WindowChips';
import type { WindowKey } from '../kit/windows';

/**
 * The three components are function declarations and therefore hoisted, so they can be named here
 * before they appear. As `const` arrow functions they would not exist yet when this line runs.
 */
const VIEWS = { Figures, Charts, Controls };
/**
 * Written out with `as const`, because `Object.keys(VIEWS)` would give plain strings. The keys
 * must be those of `VIEWS`, since a press hands one to `setView`.
 */
const TABS = (['Figures', 'Charts', 'Controls'] as const).map((key) => ({ key, label: key }));

/** The console's blocks with made-up figures, for the gallery. */
export function KitSamples({ picture }: { picture: string }) {
  // The state holds the name and not the component. React calls a function passed to a state
  // setter as an updater, so a component stored here would be run instead of kept.
  const [view, setView] = useState<keyof typeof VIEWS>('Figures');
  // The capital letter matters: JSX takes a lowercase tag for a built-in element. Each tab is
  // another component type, so switching unmounts the old one, and its choices start afresh on
  // return.
  const Samples = VIEWS[view];
  return (
    <Stack background={C.bg}>
      <SectionHeader title="Console kit" subtitle="What its pages are made of" healthScore={86} />
      <SubTabs tabs={TABS} active={view} onChange={(key) => setView(key)} />
      <Stack gap={S.md} pad={S.xl}>
        <Samples picture={picture} />
      </Stack>
    </Stack>
  );
}

/**
 * Eight values. The sparklines take them all, while `HOURS` leaves out the first to get seven
 * rows.
 */
const WEEK = [4, 7, 5, 9, 12, 8, 14, 18];
/**
 * `MiniTable` finds its cells by these field names, as its columns have the keys `name` and
 * `count`. A renamed field must be renamed there too.
 */
const CITIES = [
  { name: 'Prayagraj', count: 1240 },
  { name: 'Lucknow', count: 610 },
  { name: 'Varanasi', count: 95 },
];
/**
 * The same cities in the shape that `BarList` and `Funnel` take: Prayagraj becomes label
 * 'Prayagraj' with value 1240. The counts fall from 1240 over 610 to 95, so they can also serve as
 * the steps of a funnel.
 */
const BY_CITY = CITIES.map(({ name, count }) => ({ label: name, value: count }));
/**
 * Shared by the samples whose press has no effect. Being created once, it stays the same function
 * from render to render.
 */
const nothing = () => {};

function Figures() {
  // Hides the global `window` inside this component. The choice moves the chips alone, as the
  // figures below are fixed.
  const [window, setWindow] = useState<WindowKey>('week');
  return (
    <>
      <WindowChips bleed value={window} onChange={setWindow} />
      <StatGrid
        stats={[
          { label: 'Signups today', value: 18, delta: '+29%', deltaTone: 'ok', spark: WEEK, onPress: nothing },
          { label: 'NC minted', value: '1.2K', hint: 'Without purchases', helpKey: 'nc_minted_window' },
        ]}
      />
      <KpiGrid>
        <KpiCard label="Delivered" value="9,412" delta={-12.34} spark={WEEK} icon="send-outline" />
        <KpiCard label="Circulated" value="2.5L NC" hint="Last 7 days" accent={C.info} helpKey="nc_circulated_window" />
      </KpiGrid>
      <Card title="Needs you" sub="Oldest first" note="SLA breached" noteTone="bad" padded={false}>
        <RuledList
          rows={[
            { tone: 'bad', title: 'Places', meta: 'Oldest 2d', right: 12, rightSub: 'waiting', onPress: nothing },
            { icon: 'person-outline', title: 'Identity', tag: 'Over 24h', tagTone: 'warn', right: 0 },
          ]}
        />
      </Card>
      <Card padded={false}>
        <MiniTable
          cols={[
            { key: 'name', label: 'City' },
            { key: 'count', label: 'People', align: 'right' },
          ]}
          rows={CITIES}
        />
      </Card>
      <EmptyState
        kind="error"
        title="Could not load"
        body="No connection."
        actionLabel="Try again"
        onAction={nothing}
      />
      <Skeleton rows={1} />
    </>
  );
}

/**
 * Seven rows of 24 hours, worked out once when the module loads, so `WEEK` must stand above. The
 * weight peaks at hour 16 with 9 and loses 1 for each hour away, but never goes below 0. The first
 * row, with 7, has 63 at hour 16, 7 at hour 8, 0 at hour 7 and 14 at hour 23.
 */
const HOURS = WEEK.slice(1).map((busy) =>
  [...Array(24).keys()].map((hour) => busy * Math.max(0, 9 - Math.abs(hour - 16))),
);

function Charts() {
  // `initialKey` has to match the `key` of an item in the list. The second segment sets its own
  // colour, while the first leaves it to the bar.
  return (
    <>
      <Card title="Shares">
        <PieByCity slices={CITIES} onSlicePress={nothing} />
        <SegmentedBar
          segments={[
            { label: 'Hindi', value: 70 },
            { label: 'English', value: 30, color: C.info },
          ]}
        />
      </Card>
      <Card title="Bars and steps">
        <BarList bars={BY_CITY} />
        <Funnel steps={BY_CITY} />
      </Card>
      <Card>
        <Heatmap title="By the hour" matrix={HOURS} />
      </Card>
      <Accordion
        initialKey="push"
        items={[
          { key: 'push', label: 'Push queue', icon: 'send', badge: 0, content: <AdminText>Nothing waits.</AdminText> },
        ]}
      />
    </>
  );
}

function Controls({ picture }: { picture: string }) {
  // One value for three overlays, so no two can be open together. Undefined means that none is.
  const [open, setOpen] = useState<'record' | 'question' | 'picture'>();
  // Drives both the switch and the selection bar: on gives a count of 3, off gives 0. Clearing the
  // selection therefore also turns the switch off.
  const [isOn, setOn] = useState(true);
  const [version, setVersion] = useState('');
  // Just the id is kept. A pick without a city sets it back to undefined, which is no choice.
  const [cityId, setCityId] = useState<string>();
  // Closing, cancelling, approving and confirming all end here, so an answer in a sample has no
  // other effect.
  const close = () => setOpen(undefined);
  // The overlays stay in the tree and are shown through `visible`, or for the picture through a
  // `uri` that isn't null. The record holds a null note and a file without a `uri`, so the empty
  // cases are drawn too.
  return (
    <>
      <Row gap={S.md}>
        <Button flex={1} kind="primary" label="Record" onPress={() => setOpen('record')} />
        <Button flex={1} kind="danger" label="Reject" onPress={() => setOpen('question')} />
        <Button flex={1} kind="dark" label="Picture" onPress={() => setOpen('picture')} />
      </Row>
      <AdminCityPicker label="City" selectedCityId={cityId} onPick={(city) => setCityId(city?.id)} />
      <FormField
        label="Minimum version"
        placeholder="1.0.0"
        help="Older apps must update."
        value={version}
        onChange={setVersion}
      />
      <Card padded={false}>
        <SwitchRow first label="Select rows" meta="Shows the selection bar" value={isOn} onChange={setOn} />
      </Card>
      <Stack style={{ height: 100, marginHorizontal: -S.xl }}>
        <SelectionBar
          count={isOn ? 3 : 0}
          onClear={() => setOn(false)}
          actions={[
            { label: 'Reject', kind: 'danger' },
            { label: 'Approve', kind: 'primary' },
          ]}
        />
      </Stack>
      <DetailOverlay
        visible={open === 'record'}
        kicker="Discover"
        title="Sangam Chai Point"
        badge="Over 24h"
        badgeTone="warn"
        blocks={[
          {
            title: 'Facts',
            rows: [
              ['City', 'Prayagraj'],
              ['Reports', 2, 'bad'],
              ['Note', null],
            ],
          },
          { kind: 'media', title: 'Files', items: [{ uri: picture, label: 'Front' }, { label: 'Back' }] },
          { kind: 'note', title: 'What this is', text: 'A place awaiting go-live approval.' },
        ]}
        actions={[
          { label: 'Reject', kind: 'danger', onPress: close },
          { label: 'Approve', kind: 'primary', flex: 1.3, onPress: close },
        ]}
        onClose={close}
      />
      <ConfirmSheet
        visible={open === 'question'}
        title="Reject Sangam Chai Point?"
        consequences={['The poster is told why.', 'Its voters are settled.']}
        onCancel={close}
        onConfirm={close}
      />
      <PictureViewer uri={open === 'picture' ? picture : null} label="Front" onClose={close} />
    </>
  );
}
