import { useLanguage } from '@/design/language/language';
import { cityName } from '@/lib/api/city';
import { useCity } from '@/state/CityProvider';

/** The city whose feed is shown, with its name in the reader's language. */
export function useFeedCity() {
  const { lang } = useLanguage();
  const { selectedCity } = useCity();
  return { cityId: selectedCity?.id, cityName: selectedCity ? cityName(selectedCity, lang) : '' };
}
