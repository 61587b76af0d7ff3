import { type ReactNode, useState } from 'react';
import { FlatList } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { C, S } from '@/design/theme/admin';
import { listCitiesForForm } from '@/lib/api/admin/cityList';
import type { CityRecord } from '@/lib/api/city';
import { EmptyLine } from './AdminText';
import { EmptyState } from './EmptyState';
import { LoadError } from './Loaded';
import { type ListRow, RuledRow } from './RuledList';
import { SearchBox } from './SearchBox';
import { Sheet } from './Sheet';
import { useReport } from './useReport';

type Props<City> = {
  visible: boolean;
  title: string;
  sub?: string;
  /** The first row, which picks null. Without it a city must be picked. */
  allLabel?: string;
  placeholder?: string;
  emptyLabel?: string;
  /** With a list of ids several can be picked, and the sheet stays open. */
  chosen?: string | null | readonly string[];
  onPick(city: City | null): void;
  onClose(): void;
  /** Other rows than all cities by name: a ranking, a city's neighbourhoods. The key holds all that `read` uses. */
  source?: { key: unknown; read(): Promise<City[]> };
  /** What a row shows in place of the state's name. */
  describe?(city: City): ListRow;
  /** Above the search box. */
  header?: ReactNode;
};

/** The console's one way to choose a city. It reads its rows at every opening. */
export function CitySheet<City extends CityRecord = CityRecord>(props: Props<City>) {
  const { visible, title, sub, onClose } = props;
  return (
    <Sheet scroll={false} visible={visible} title={title} sub={sub} onClose={onClose}>
      {props.header}
      <Cities {...props} />
    </Sheet>
  );
}

function Cities<City extends CityRecord>({
  allLabel,
  chosen,
  source,
  describe,
  onPick,
  onClose,
  ...texts
}: Props<City>) {
  const { placeholder = 'Search city...', emptyLabel = 'No cities found' } = texts;
  const cities = useReport(source?.key, source?.read ?? (listCitiesForForm as () => Promise<City[]>));
  const [typed, setTyped] = useState('');
  const words = typed.trim().toLowerCase();
  const matches = cities.item?.filter((city) =>
    `${city.name} ${city.other_names ?? ''} ${city.state_name ?? ''}`.toLowerCase().includes(words),
  );
  // "agra" is Agra before it is Prayagraj.
  const begins = (city: City) => city.name.toLowerCase().startsWith(words);
  const found = matches && [...matches.filter(begins), ...matches.filter((city) => !begins(city))];
  const chosenIds = [chosen || []].flat();

  function rowOf(city: City | null): ListRow {
    const isChosen = city ? chosenIds.includes(city.id) : chosenIds.length === 0;
    return {
      title: city?.name ?? allLabel,
      meta: city?.state_name,
      chevron: false,
      right: isChosen ? <Icon name="checkmark" size={17} color={C.accent} /> : null,
      ...(city && describe?.(city)),
      selected: isChosen,
      onPress() {
        onPick(city);
        if (!Array.isArray(chosen)) onClose();
      },
    };
  }

  return (
    <>
      <SearchBox placeholder={placeholder} value={typed} onChange={setTyped} style={{ marginHorizontal: S.xxl }} />
      <FlatList
        data={found}
        extraData={chosen}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => <RuledRow row={rowOf(item)} first={index === 0 && !allLabel} />}
        ListHeaderComponent={allLabel ? <RuledRow first row={rowOf(null)} /> : null}
        ListEmptyComponent={found && <EmptyLine>{emptyLabel}</EmptyLine>}
        ListFooterComponent={
          cities.status === 'loading' ? (
            <EmptyState kind="loading" title="Loading cities…" />
          ) : (
            <LoadError of={cities} title="Could not load cities." />
          )
        }
        initialNumToRender={20}
        windowSize={5}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: S.xxl - S.xl }}
        // Always as high as it may be: a sheet that shrank while one types would move the rows from under the finger.
        style={{ height: 600, flexShrink: 1 }}
      />
    </>
  );
}
