/*
 * Turns a postal code into a place, then the place into a row of the app's `cities` table.
 * `lookupPincode` asks the outside service and reduces its post offices to one flat record;
 * `matchCity` compares that record with the rows and needs no network. Expected failures come back
 * as values with `ok: false`, so callers branch on `ok`. A place without a city row is still a
 * success, with `cityRow` null.
 */
import { PINCODE_URL } from '../settings';
import { supabase } from '../supabase';

type PostOffice = Partial<
  Record<'Name' | 'Block' | 'Division' | 'Region' | 'District' | 'State' | 'Country', string | null>
>;
export type PincodeData = ReturnType<typeof placeOf>;
export type CityRow = { id: string; name: string; name_hi?: string | null; state_id: string; country_id: string };
type MatchedBy = 'city_name' | 'district_name' | 'partial_city' | 'partial_district';
type Match = { cityRow: CityRow | null; matchedBy: MatchedBy | null };
export type PincodeMatch = Match &
  ({ ok: true; pincodeData: PincodeData } | { ok: false; error: string; pincodeData: null });

/**
 * One object shared by the calls that find nothing, so a result must not be changed in place.
 */
const NO_MATCH: Match = { cityRow: null, matchedBy: null };
/**
 * Null and undefined become '', which lets the `||` chains below treat a blank field like an
 * absent one.
 */
const trimmed = (value: unknown) => String(value ?? '').trim();
const failure = (error: string) => ({ ok: false, error }) as const;

export const isValidPincode = (value: unknown) => /^[0-9]{6}$/.test(trimmed(value));

function placeOf(pincode: string, offices: PostOffice[]) {
  // The first office speaks for the whole code; the others appear only in `allPostOffices`.
  const [first = {}] = offices;
  return {
    ok: true as const,
    pincode,
    city: trimmed(first.Block) || trimmed(first.Division) || trimmed(first.Region),
    district: trimmed(first.District),
    state: trimmed(first.State),
    country: trimmed(first.Country) || 'India',
    postOfficeName: trimmed(first.Name),
    allPostOffices: offices.map(({ Name, Block, District, State }) => ({
      name: trimmed(Name),
      block: trimmed(Block),
      district: trimmed(District),
      state: trimmed(State),
    })),
  };
}

/** Where a postal code lies, as the outside service has it. It never throws. */
export async function lookupPincode(code?: unknown) {
  const pincode = trimmed(code);
  if (!isValidPincode(pincode)) return failure('Pincode must be 6 digits');
  try {
    const reply = await fetch(`${PINCODE_URL}/pincode/${pincode}`, { headers: { Accept: 'application/json' } });
    if (!reply.ok) return failure(`API returned ${reply.status}`);
    // Wrapping and flattening takes a bare object as well as an array. An empty array or null
    // leaves `entry` empty, and that ends as no results.
    const [entry] = [await reply.json()].flat() as ({ Status?: string; PostOffice?: unknown } | null)[];
    const offices = entry?.Status === 'Success' && Array.isArray(entry.PostOffice) ? entry.PostOffice : [];
    return offices.length > 0 ? placeOf(pincode, offices) : failure('No results found for this pincode');
  } catch (error) {
    return failure((error as Error).message || 'Network error');
  }
}

const equals = (one: string, other: string) => one === other;
const overlaps = (one: string, other: string) => one.includes(other) || other.includes(one);

/** Whole names go before parts of names. An empty name, which every text contains, takes no part. */
export function matchCity({ city, district }: Pick<PincodeData, 'city' | 'district'>, cities: CityRow[]): Match {
  const passes = [
    ['city_name', city, equals],
    ['district_name', district, equals],
    ['partial_city', city, overlaps],
    ['partial_district', district, overlaps],
  ] as const;
  // Each pass tries the whole list before the next begins, so an exact district beats a partial
  // city. 'New Delhi' finds the row 'Delhi' only in a partial pass.
  for (const [matchedBy, sought, fits] of passes) {
    const cityRow = cities.find(
      ({ name }) => sought && trimmed(name) && fits(trimmed(name).toLowerCase(), sought.toLowerCase()),
    );
    if (cityRow) return { cityRow, matchedBy };
  }
  return NO_MATCH;
}

/** The app's city for a postal code, if it has one. It never throws. */
export async function matchPincodeToCity(code?: unknown): Promise<PincodeMatch> {
  const pincodeData = await lookupPincode(code);
  if (!pincodeData.ok) return { ...pincodeData, pincodeData: null, ...NO_MATCH };
  // `matchCity` takes the first row that fits, so the order by name decides between several
  // partial matches.
  const cities = supabase.from('cities').select('id, name, name_hi, state_id, country_id').order('name');
  const { data, error } = await cities;
  // Without them it would look as if the app had no city there.
  if (error) return { ...failure(error.message), pincodeData: null, ...NO_MATCH };
  return { ok: true, pincodeData, ...matchCity(pincodeData, data) };
}
