/*
 * Draws the country, state and city pickers from a `choice` object that its caller holds. It keeps
 * no state of its own: picks and typed queries go back through `choice`, and the next render shows
 * what follows from them. The city list appears once there is a state, and both wait while the
 * country is being chosen.
 */
import { Button } from '@/design/basics/Button';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { placeName } from '@/lib/api/city';
import { PickList } from './PickList';
import type { CityChoice } from './useCityChoice';

export function CityLists({ choice, disabled }: { choice: CityChoice; disabled: boolean }) {
  const t = useText();
  const { lang } = useLanguage();
  const { country, state, city } = choice;
  // Props that the three lists share. They get the same `retry`, whose counter is part of the key
  // of all three loads.
  const level = (name: 'country' | 'state' | 'city') => ({
    label: t(`hcp_${name}`),
    placeholder: t(`hcp_search_${name}`),
    query: choice.queries[name],
    onQuery: (query: string) => choice.search(name, query),
    onRetry: choice.retry,
    disabled,
  });

  // While the country is being changed the old one is still set, so its row shows as selected.
  // Only a pick ends this mode, and picking the same country again also clears the state and city.
  if (!country || choice.isChangingCountry)
    return (
      <PickList
        {...level('country')}
        rows={choice.countries.item}
        selectedId={country?.id}
        onPick={choice.pickCountry}
        emptyText={t('hcp_load_failed')}
      />
    );
  return (
    <>
      <Row>
        <Stack grow>
          <Text size="label" weight={700} tone="muted">
            {t('hcp_country')}
          </Text>
          <Text weight={800}>{placeName(country, lang)}</Text>
        </Stack>
        <Button look="text" label={t('hcp_change')} disabled={disabled} onPress={choice.changeCountry} />
      </Row>
      <PickList
        {...level('state')}
        rows={choice.states.item}
        selectedId={state?.id}
        onPick={choice.pickState}
        emptyText={t('hcp_no_states', { country: placeName(country, lang) })}
      />
      {state && (
        <PickList
          {...level('city')}
          rows={choice.cities.item}
          selectedId={city?.id}
          onPick={choice.pickCity}
          emptyText={t('hcp_no_cities', { state: placeName(state, lang) })}
        />
      )}
    </>
  );
}
