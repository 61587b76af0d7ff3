/*
 * Puts the form for a new city above a button that opens the existing ones, and lists the state
 * IDs the form needs. Two reports load independently, one for cities and one for states. Adding a
 * city reloads the first, which renews the count in the button.
 */
import { useState } from 'react';
import { C } from '@/design/theme/admin';
import { type AdminCity, adminListCities, listAllStates } from '@/lib/api/admin/cities';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { CitySheet } from '../../kit/CitySheet';
import { dotted } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import type { ListRow } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';
import { AddCityCard } from './AddCityCard';

/**
 * A city with a latitude gets a green pin and its coordinates, one without gets a red outline and
 * a notice.
 */
const describe = ({ id, state_id, center_lat, center_lng }: AdminCity): ListRow =>
  center_lat
    ? { icon: 'location', iconTint: C.success, meta: dotted(id, state_id, `${center_lat}, ${center_lng}`) }
    : { icon: 'location-outline', iconTint: C.danger, meta: dotted(id, state_id, '⚠️ No coordinates') };

/** Cities can be added here, not changed or removed. */
export function CitiesTab() {
  // The sheet is for looking only: its rows are disabled after describe has filled them, and
  // onPick does nothing.
  const [isListing, setListing] = useState(false);
  const cities = useReport([], adminListCities);
  const states = useReport([], listAllStates);
  // Used for both the button and the sheet, with an ellipsis in place of the number until the
  // cities arrive.
  const title = `Existing Cities (${cities.item?.length ?? '…'})`;
  return (
    <Page>
      <AddCityCard onAdded={cities.reload} />
      <Button label={title} iconRight="chevron-down" onPress={() => setListing(true)} />
      <Card title="Available State IDs:">
        <Loaded of={states}>
          {(all) => <AdminText selectable>{dotted(...all.map(({ id, name }) => `${id} (${name})`))}</AdminText>}
        </Loaded>
      </Card>
      <CitySheet
        visible={isListing}
        title={title}
        source={{ key: [], read: adminListCities }}
        describe={(city) => ({ ...describe(city), disabled: true })}
        onPick={() => {}}
        onClose={() => setListing(false)}
      />
    </Page>
  );
}
