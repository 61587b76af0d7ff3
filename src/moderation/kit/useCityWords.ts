import { useLanguage } from '@/design/language/language';
import { cityName } from '@/lib/api/city';
import { useCity } from '@/state/CityProvider';
import { asWords } from '../queues/cardFacts';

/** The selected city by its name in the reader's language; any other by its id, written as words. */
export function useCityWords(cityId?: string | null) {
  const { selectedCity } = useCity();
  const { lang } = useLanguage();
  if (selectedCity && selectedCity.id === cityId) return cityName(selectedCity, lang);
  return asWords(cityId).replace(/\b\w/g, (letter) => letter.toUpperCase());
}
