/*
 * Draws the part of the broadcast form that says who gets it. The parent owns the aim: each change
 * goes up as a whole new `Aim` and comes back through the props. The mode decides which fields
 * show, and local state holds just which sheet is open. Whether the aim can be sent is judged in
 * `broadcastForm`, not here.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { listTargetNeighborhoods } from '@/lib/api/admin/targetNeighborhoods';
import { CitySheet } from '../../kit/CitySheet';
import { FormField } from '../../kit/FormField';
import { PickButton } from '../PickButton';
import type { Aim } from './broadcastForm';

const MODES = [
  { value: 'all', label: 'All users' },
  { value: 'city', label: 'By city' },
  { value: 'neighborhood', label: 'Neighborhood' },
  { value: 'segment', label: 'Segment' },
] as const;
/**
 * Ages stay text. A number pad doesn't keep pasted letters out, so `problemOf` still checks for
 * digits.
 */
const AGE = { keyboardType: 'number-pad', maxLength: 3, style: { flex: 1 } } as const;

export function AudienceFields({ aim, onChange }: { aim: Aim; onChange(aim: Aim): void }) {
  // One value for both sheets, so they can't be open together.
  const [picking, setPicking] = useState<'city' | 'neighborhood'>();
  const { mode, city, neighborhood } = aim;
  // Builds on the aim of this render. Fields that change together must go in one call, since a
  // second call in the same handler would start from the old aim and undo the first.
  const change = (part: Partial<Aim>) => onChange({ ...aim, ...part });
  const close = () => setPicking(undefined);
  // Choosing all users drops both places, while other modes keep them: going from neighborhood to
  // city hides the neighborhood, and `targetOf` leaves it out. A newly picked city clears the
  // neighborhood, which belonged to the previous one. The neighborhood sheet needs a city, as its
  // list is read by the city's id, and it offers "Any" just for a segment, where the neighborhood
  // is optional.
  return (
    <>
      <FormField
        kind="pick"
        label="Target audience *"
        options={MODES}
        value={mode}
        onChange={(to: Aim['mode']) =>
          change(to === 'all' ? { mode: to, city: null, neighborhood: null } : { mode: to })
        }
      />
      {mode !== 'all' && (
        <PickButton
          icon="location-outline"
          name="City"
          value={city?.name}
          placeholder="Pick a city"
          onPress={() => setPicking('city')}
        />
      )}
      {city && (mode === 'neighborhood' || mode === 'segment') && (
        <PickButton
          icon="map-outline"
          name="Neighborhood"
          value={neighborhood?.name}
          placeholder={mode === 'segment' ? 'Optional: neighborhood' : 'Pick a neighborhood'}
          onPress={() => setPicking('neighborhood')}
        />
      )}
      {mode === 'segment' && (
        <Row gap={S.md}>
          <FormField
            {...AGE}
            label="Min age"
            placeholder="13"
            value={aim.minAge}
            onChange={(minAge: string) => change({ minAge })}
          />
          <FormField
            {...AGE}
            label="Max age"
            placeholder="65"
            value={aim.maxAge}
            onChange={(maxAge: string) => change({ maxAge })}
          />
        </Row>
      )}
      <CitySheet
        visible={picking === 'city'}
        title="Pick a city"
        chosen={city?.id}
        onPick={(picked) => change({ city: picked, neighborhood: null })}
        onClose={close}
      />
      {city && (
        <CitySheet
          visible={picking === 'neighborhood'}
          title="Pick a neighborhood"
          placeholder="Search neighborhoods"
          allLabel={mode === 'segment' ? 'Any (no neighborhood filter)' : undefined}
          emptyLabel="No neighborhoods seeded for this city."
          source={{ key: city.id, read: () => listTargetNeighborhoods(city.id) }}
          chosen={neighborhood?.id}
          onPick={(picked) => change({ neighborhood: picked })}
          onClose={close}
        />
      )}
    </>
  );
}
