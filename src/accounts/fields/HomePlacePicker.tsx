/*
 * Lets somebody pick a city and then, if they like, a neighbourhood in it. Neither choice is kept
 * here: both come in as props, and every change goes out through `onPick` as a pair. The only
 * local state is whether the city modal is open and what is typed into the search. The outer
 * component loads the neighbourhoods of the current city and hands them to `Neighborhoods`, which
 * filters them and reports a press.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Spinner } from '@/design/basics/Spinner';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Field, SelectedRow } from '@/design/forms/onboardingUi';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/accounts';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { byShownName, type CityRecord, cityName, type NeighborhoodRecord, placeName, stateName } from '@/lib/api/city';
import { fetchNeighborhoodsByCity } from '@/lib/api/onboarding';
import { useItem } from '@/lib/loading/useItem';
import CitySwitchModal from '@/shared/city/CitySwitchModal';
import { isNamed } from '@/shared/city/citySearch';
import { Labeled } from './Labeled';

/**
 * Limits the rows drawn, not the search: a neighbourhood beyond it turns up once enough of its
 * name is typed.
 */
const MOST_SHOWN = 20;

type Props = {
  required?: boolean;
  city: CityRecord | null;
  neighborhood: NeighborhoodRecord | null;
  /** Says why it is worth naming the neighbourhood, too. */
  hoodHint: string;
  /** Another city has no neighbourhood yet. */
  onPick(city: CityRecord, neighborhood: NeighborhoodRecord | null): void;
};

/** Where somebody lives: the city and, for whoever wants to say it, the neighbourhood. */
export function HomePlacePicker({ required, city, neighborhood, hoodHint, onPick }: Props) {
  const { lang } = useLanguage();
  const [isPicking, setPicking] = useState(false);
  const t = useText();
  const { tap } = useAccessibility();
  // Keyed by the city's id, so the list belongs to the city shown. Before a city is picked there
  // is neither a key nor a function to load with.
  const neighborhoods = useItem(city?.id, city && (() => fetchNeighborhoodsByCity(city.id)));
  return (
    <>
      <Labeled label={t('hp_city_label')} required={required}>
        {city ? (
          <SelectedRow
            icon="location"
            title={cityName(city, lang)}
            subtitle={stateName(city, lang)}
            actionLabel={t('hp_change')}
            onAction={() => setPicking(true)}
          />
        ) : (
          <Tap
            row
            gap={10}
            padX={14}
            padY={8}
            least={Math.max(56, tap)}
            radius={RADIUS.sm}
            background={COLOR.brandTint}
            border={COLOR.brandBorder}
            onPress={() => setPicking(true)}
          >
            <Icon name="search" size={19} tone="brandDark" />
            <Text grow size="title" weight={700} tone="brandDark">
              {t('hp_pick')}
            </Text>
            <Icon name="chevron-forward" size={18} tone="brandDark" />
          </Tap>
        )}
      </Labeled>
      {city && (
        <Labeled label={t('hp_hood_label')}>
          <Text size="meta" leading={1.4} tone="body">
            {hoodHint}
          </Text>
          {neighborhood ? (
            <SelectedRow
              icon="map"
              title={placeName(neighborhood, lang)}
              actionLabel={t('hp_change')}
              onAction={() => onPick(city, null)}
            />
          ) : (
            <Neighborhoods key={city.id} all={neighborhoods.item} onPick={(picked) => onPick(city, picked)} />
          )}
        </Labeled>
      )}
      <CitySwitchModal
        visible={isPicking}
        onClose={() => setPicking(false)}
        onPick={(picked) => {
          // The neighbourhood goes with the old city, so it is dropped in the same call; a parent
          // never gets a new city paired with an old neighbourhood. Picking the same city again
          // clears it, too.
          onPick(picked, null);
          setPicking(false);
        }}
        selectedCityId={city?.id}
      />
    </>
  );
}

/**
 * Derived from the request itself, so it follows whatever that returns.
 */
type Neighborhood = Awaited<ReturnType<typeof fetchNeighborhoodsByCity>>[number];

/**
 * `all` is null until there is a list to show, which differs from an empty list: that one says the
 * city has no neighbourhoods.
 */
type NeighborhoodsProps = { all: Neighborhood[] | null; onPick(neighborhood: Neighborhood): void };

function Neighborhoods({ all, onPick }: NeighborhoodsProps) {
  const t = useText();
  const { lang } = useLanguage();
  const { tap } = useAccessibility();
  // Starts empty for each city, as the parent uses the city's id as `key` and so mounts this anew.
  // It is also lost once a neighbourhood is picked, since `SelectedRow` then takes this
  // component's place.
  const [search, setSearch] = useState('');
  // Null passes through and keeps the spinner. The cut has to come last: of 35 matches the 20
  // shown are the first in the order of `byShownName`, not the first that were loaded.
  const matching =
    all &&
    byShownName(
      all.filter((neighborhood) => isNamed(neighborhood, search)),
      lang,
    ).slice(0, MOST_SHOWN);
  // Of spinner, message and rows just one appears under the search field. With 12 neighbourhoods
  // loaded and none matching, the message is `hp_hood_no_match`; with none loaded to begin with,
  // it is `hp_hood_none`.
  return (
    <Stack>
      <Field
        icon="search"
        accessibilityLabel={t('hp_hood_search')}
        placeholder={t('hp_hood_search')}
        value={search}
        onChangeText={setSearch}
        autoCapitalize="words"
        autoCorrect={false}
        style={styles.search}
        trailing={
          search !== '' && (
            <Tap center label={a11yLabel('a11y_close')} style={styles.clear} onPress={() => setSearch('')}>
              <Icon name="close-circle" tone="muted" />
            </Tap>
          )
        }
      />
      {!matching && <Spinner />}
      {matching?.length === 0 && (
        <Text accessibilityLiveRegion="polite" tone="body" style={styles.none}>
          {t(all?.length ? 'hp_hood_no_match' : 'hp_hood_none')}
        </Text>
      )}
      {matching?.map((neighborhood) => (
        <ListRow
          key={neighborhood.id}
          divider
          left={<Icon name="location-outline" size={18} tone="brandDark" />}
          title={placeName(neighborhood, lang)}
          text={{ size: 'title', weight: 400 }}
          right={null}
          padX={14}
          least={Math.max(56, tap)}
          onPress={() => onPick(neighborhood)}
        />
      ))}
    </Stack>
  );
}

/**
 * The negative margin moves the clear button outwards, towards the end of the field.
 */
const styles = StyleSheet.create({
  search: { marginTop: 0 },
  clear: { marginRight: -10 },
  none: { marginTop: 14 },
});
