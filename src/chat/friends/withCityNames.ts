import { modLang } from '@/design/language/language';
import { fetchCityNames } from '@/lib/api/city';

/** Adds the name of each row's home city, or its id where it has none. */
export async function withCityNames<Row>(rows: Row[], personOf: (row: Row) => { home_city_id?: string | null }) {
  const ids = rows.map((row) => personOf(row).home_city_id);
  const names = await fetchCityNames(ids, modLang);
  return rows.map((row) => {
    const cityId = personOf(row).home_city_id;
    return { ...row, cityName: cityId ? (names.get(cityId) ?? cityId) : null };
  });
}
