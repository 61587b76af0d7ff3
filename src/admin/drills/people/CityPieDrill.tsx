/*
 * Shows how a count of users divides, over all cities at first and over the neighbourhoods of one
 * city once it is chosen. City and window are local state and together form the key of one report,
 * so changing either asks for new figures. Pressing a city's slice goes a level down, and the
 * button under the neighbourhoods hands city and window on to a list of users.
 */
import { useState } from 'react';
import { C } from '@/design/theme/admin';
import { adminUsersByCity } from '@/lib/api/admin/peopleLists';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { PieByCity } from '../../kit/charts/ShareBars';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { WindowChips } from '../../kit/WindowChips';
import type { WindowKey } from '../../kit/windows';
import { DrillScreen } from '../DrillScreen';
import type { DrillProps } from '../drillProps';

const WINDOWS = { month: '30d', '6m': '6mo', '1y': '1y', all: 'All' };

/** How people divide over the cities, and over the neighbourhoods of one. */
export function CityPieDrill({ initialCityId, onOpenCityUsers, onBack }: DrillProps['citypie']) {
  // Read at mount only: a later change of `initialCityId` does not move a screen that is already
  // open.
  const [cityId, setCityId] = useState(initialCityId);
  const [window, setWindow] = useState<WindowKey>('all');
  const users = useReport([cityId, window], () => adminUsersByCity(cityId, window));
  // The name comes out of the report itself, so the title says 'City' until that has loaded, or if
  // it has no row for this id.
  const cityName = users.item?.by_city.find((city) => city.city_id === cityId)?.name ?? 'City';

  // Back first clears the city and only then leaves through `onBack`, so a drill opened on a city
  // takes two presses to leave.
  return (
    <DrillScreen
      title={cityId ? `${cityName} · neighborhoods` : 'Users by city'}
      subtitle={users.item ? `${users.item.total} users · ${window}` : undefined}
      accent={C.purple}
      helpKey="completeness_tiers"
      onBack={cityId ? () => setCityId(null) : onBack}
      onRefresh={users.reload}
    >
      <WindowChips bleed labels={WINDOWS} value={window} onChange={setWindow} />
      <Loaded of={users}>
        {({ total, by_city, by_neighborhood }) =>
          cityId ? (
            <Card title="Neighborhoods">
              <PieByCity slices={by_neighborhood.map(({ name, count }) => ({ name: name ?? 'Unknown', count }))} />
              <Button label={`See ${total} users in this city`} onPress={() => onOpenCityUsers(cityId, window)} />
            </Card>
          ) : (
            <Card title="Cities">
              <PieByCity
                slices={by_city.map((city) => ({ ...city, id: city.city_id }))}
                onSlicePress={(city) => setCityId(city.id)}
              />
            </Card>
          )
        }
      </Loaded>
    </DrillScreen>
  );
}
