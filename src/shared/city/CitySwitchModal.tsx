import { useEffect, useMemo, useState } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { SafeModal } from '@/design/overlays/SafeModal';
import { useText } from '@/design/texts/common';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { type CityRecord, cityName, fetchAllCities, stateName } from '@/lib/api/city';
import { formatNumber } from '@/lib/values/numbers';
import { citySections, type SearchableCity, searchable } from './citySearch';

const MOST_CITIES = 800;

type ListProps = { selectedCityId?: string | null; onPick?: (city: CityRecord) => void };
type Props = ListProps & { visible: boolean; onClose: () => void };

/** Picks one city. What that means, and closing the sheet, is up to the caller. */
export default function CitySwitchModal({ visible, onClose, ...list }: Props) {
  const t = useText();
  return (
    <SafeModal
      layout="sheet"
      visible={visible}
      onClose={onClose}
      title={t('x_city_switch_modal_choose_your_city')}
      contentStyle={styles.sheet}
      noScroll
    >
      <CityList {...list} />
    </SafeModal>
  );
}

function CityList({ selectedCityId, onPick }: ListProps) {
  const t = useText();
  const { lang } = useLanguage();
  const [cities, setCities] = useState<SearchableCity[] | null>(null);
  const [search, setSearch] = useState('');
  const sections = useMemo(() => citySections(cities ?? [], search, lang), [cities, search, lang]);
  const found = sections.reduce((sum, { data }) => sum + data.length, 0);
  const current = cities?.find(({ city }) => city.id === selectedCityId)?.city;

  useEffect(() => {
    if (cities) return;
    let here = true;
    fetchAllCities({ limit: MOST_CITIES }).then((all) => here && setCities(all.map(searchable)));
    return () => {
      here = false;
    };
  }, [cities]);

  return (
    <>
      <Row gap={6} padY={6}>
        <Icon name="location" size={16} tone="brand" />
        <Text {...SMALL}>
          {cities ? t('cities_found', { found: formatNumber(found), all: formatNumber(cities.length) }) : t('loading')}
        </Text>
      </Row>
      {current && (
        <Row gap={10} pad={10} radius={RADIUS.sm} background={COLOR.brandTint}>
          <Icon name="checkmark-circle" tone="brandDeep" />
          <Stack grow>
            <Text {...SMALL}>{t('x_city_switch_modal_current_city')}</Text>
            <Text size={15} weight={700}>
              {cityName(current, lang)}
              <Text {...SMALL}>{`  ·  ${stateName(current, lang)}`}</Text>
            </Text>
          </Stack>
        </Row>
      )}
      <Field
        icon="search"
        placeholder={t('x_city_switch_modal_search_city_or_state')}
        value={search}
        onChangeText={setSearch}
        autoCorrect={false}
        autoCapitalize="none"
        style={styles.search}
        trailing={
          search !== '' && (
            <Tap center label={a11yLabel('a11y_close')} onPress={() => setSearch('')} style={styles.clear}>
              <Icon name="close-circle" tone="muted" />
            </Tap>
          )
        }
      />
      <LoadState
        // The list of cities is never empty: none means that it didn't arrive.
        status={!cities ? 'loading' : cities.length === 0 ? 'failed' : 'ready'}
        onRetry={() => setCities(null)}
        failed={{ icon: 'cloud-offline-outline', title: t('no_connection_title'), body: t('no_connection_body') }}
        skeleton={<Spinner label={t('x_city_switch_modal_loading_cities')} />}
      >
        <SectionList
          sections={sections}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="handled"
          stickySectionHeadersEnabled={false}
          style={styles.list}
          renderSectionHeader={({ section }) => (
            <Row gap={6} padY={6}>
              <Text heading size={12.5} weight={800} tone="body">
                {section.title.toUpperCase()}
              </Text>
              <Pill label={formatNumber(section.data.length)} color={COLOR.muted} padY={0} style={styles.count} />
            </Row>
          )}
          renderItem={({ item }) => (
            <CityRow city={item} isCurrent={item.id === selectedCityId} onPress={() => onPick?.(item)} />
          )}
          ListEmptyComponent={
            <StatePanel
              icon="search"
              iconColor={COLOR.muted}
              title={t('x_city_switch_modal_no_cities_found')}
              body={t('x_city_switch_modal_try_a_different_spelling_or')}
            />
          }
        />
      </LoadState>
    </>
  );
}

type RowProps = { city: CityRecord; isCurrent: boolean; onPress: () => void };

function CityRow({ city, isCurrent, onPress }: RowProps) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <Tap row gap={10} pad={8} radius={RADIUS.sm} background={isCurrent ? COLOR.brandTint : undefined} onPress={onPress}>
      <Icon name={isCurrent ? 'location' : 'location-outline'} tone="brand" />
      <Stack grow>
        <Text size={15} weight={700}>
          {cityName(city, lang)}
        </Text>
        <Text {...SMALL}>{stateName(city, lang)}</Text>
      </Stack>
      {isCurrent ? (
        <>
          <Icon name="checkmark" size={16} tone="brandDeep" />
          <Text size={11.5} weight={700} tone="brandDeep">
            {t('x_city_switch_modal_current')}
          </Text>
        </>
      ) : (
        <Icon name="chevron-forward" size={18} tone="faint" />
      )}
    </Tap>
  );
}

const SMALL = { size: 12.5, weight: 400, tone: 'muted' } as const;

const styles = StyleSheet.create({
  // The same height whatever a search finds.
  sheet: { height: '100%' },
  search: { marginTop: 10 },
  clear: { marginRight: -10 },
  list: { flex: 1 },
  count: { alignSelf: 'center' },
});
