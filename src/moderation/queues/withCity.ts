import { modLang } from '@/design/language/language';
import { fetchCityNames } from '@/lib/api/city';

export type InCity = { city?: string | null };

/** Adds the name of each row's city in the reader's language: a card's texts are made before anything is drawn. */
export async function withCity<Row extends { city_id?: string | null }>(rows: Row[]): Promise<(Row & InCity)[]> {
  const names = await fetchCityNames(
    rows.map(({ city_id }) => city_id),
    modLang,
  );
  return rows.map((row) => ({ ...row, city: names.get(row.city_id ?? '') ?? row.city_id }));
}
