import { useLanguage } from '@/design/language/language';
import { cityName } from '@/lib/api/city';
import { useCity } from '@/state/CityProvider';
import { asWords } from '../queues/cardFacts';

/** The selected and the home city by their names in the reader's language; any other by its id, written as words. */
export function useCityWords(cityId?: string | null) {
  const { selectedCity, homeCity } = useCity();
  const { lang } = useLanguage();
  const known = [selectedCity, homeCity].find((city) => city?.id === cityId);
  if (known) return cityName(known, lang);
  return asWords(cityId).replace(/\b\w/g, (letter) => letter.toUpperCase());
}
