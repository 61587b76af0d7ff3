import { useFormState } from '@/design/forms/useFormState';
import { useCity } from '@/state/CityProvider';
import { type EventFormState, emptyForm } from './eventForm';

/** At home the person's own neighbourhood is filled in. Another city empties it. */
export function useEventForm(): EventFormState {
  const { selectedCity, homeCity, homeNeighborhood: home } = useCity();
  const isAtHome = selectedCity && selectedCity.id === homeCity?.id;
  const usual = isAtHome && home ? { id: home.id, name: home.name ?? '' } : null;
  const [form, setForm] = useFormState('form', () => emptyForm(usual));
  const change: EventFormState['change'] = (fields) => setForm((last) => ({ ...last, ...fields }));

  const whereabouts = JSON.stringify([selectedCity?.id, usual]);
  const [known, setKnown] = useFormState('whereabouts', whereabouts);
  if (selectedCity && known !== whereabouts) {
    setKnown(whereabouts);
    change({ neighborhood: usual });
  }
  return { form, change };
}
