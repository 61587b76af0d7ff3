import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { C, Field, SelectedRow, useUiStyles } from '@/design/forms/onboardingUi';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useAccessibility } from '@/design/theme/accessibility';
import { type FontTable, RADIUS } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { type CityRecord, cityName, type NeighborhoodRecord, stateName } from '@/lib/api/city';
import { fetchNeighborhoodsByCity } from '@/lib/api/onboarding';
import CitySwitchModal from '@/shared/city/CitySwitchModal';

const MOST_SHOWN = 20;
const TEXTS = {
  cityLabel: { en: 'Home city', hi: 'होम सिटी' },
  pick: { en: 'Choose your city', hi: 'अपना शहर चुनें' },
  change: { en: 'Change', hi: 'बदलें' },
  hoodLabel: { en: 'Neighbourhood', hi: 'मोहल्ला / इलाका' },
  hoodSearch: { en: 'Search your area', hi: 'अपना इलाका खोजें' },
  hoodNone: {
    en: 'No neighbourhoods listed for this city yet.',
    hi: 'इस शहर के लिए अभी कोई इलाका सूचीबद्ध नहीं है।',
  },
  hoodNoMatch: { en: 'No match. Try a different spelling.', hi: 'कोई मेल नहीं मिला। दूसरी वर्तनी आज़माएँ।' },
};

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
  const neighborhoods = useNeighborhoods(city?.id);
  const ui = useUiStyles();
  const styles = useFontStyles(placeStyles);
  const t = (key: keyof typeof TEXTS) => TEXTS[key][lang];
  return (
    <>
      <View style={ui.field}>
        <Text style={ui.label}>
          {t('cityLabel')}
          {required && <Text style={{ color: C.textFaint }}> *</Text>}
        </Text>
        {city ? (
          <SelectedRow
            icon="location"
            title={cityName(city, lang)}
            subtitle={stateName(city, lang)}
            actionLabel={t('change')}
            onAction={() => setPicking(true)}
          />
        ) : (
          <Pressable accessibilityRole="button" onPress={() => setPicking(true)} style={styles.pick}>
            <Ionicons name="search" size={19} color={C.accentDark} />
            <Text style={styles.pickLabel}>{t('pick')}</Text>
            <Ionicons name="chevron-forward" size={18} color={C.accentDark} />
          </Pressable>
        )}
      </View>
      {city && (
        <View style={ui.field}>
          <Text style={[ui.label, styles.tight]}>{t('hoodLabel')}</Text>
          <Text style={[ui.message, styles.hint]}>{hoodHint}</Text>
          {neighborhood ? (
            <SelectedRow
              icon="map"
              title={neighborhood.name ?? ''}
              actionLabel={t('change')}
              onAction={() => onPick(city, null)}
            />
          ) : (
            <Neighborhoods key={city.id} all={neighborhoods} onPick={(picked) => onPick(city, picked)} />
          )}
        </View>
      )}
      <CitySwitchModal
        visible={isPicking}
        onClose={() => setPicking(false)}
        onPick={(picked) => {
          onPick(picked, null);
          setPicking(false);
        }}
        selectedCityId={city?.id}
      />
    </>
  );
}

type Neighborhood = Awaited<ReturnType<typeof fetchNeighborhoodsByCity>>[number];

/** None while they are on their way. */
function useNeighborhoods(cityId: string | undefined): Neighborhood[] | null {
  const [found, setFound] = useState<{ cityId: string; list: Neighborhood[] }>();
  useEffect(() => {
    if (!cityId) return;
    let here = true;
    fetchNeighborhoodsByCity(cityId).then((list) => here && setFound({ cityId, list }));
    return () => {
      here = false;
    };
  }, [cityId]);
  return found && found.cityId === cityId ? found.list : null;
}

type NeighborhoodsProps = { all: Neighborhood[] | null; onPick(neighborhood: Neighborhood): void };

function Neighborhoods({ all, onPick }: NeighborhoodsProps) {
  const { lang } = useLanguage();
  const { tap } = useAccessibility();
  const [search, setSearch] = useState('');
  const styles = useFontStyles(placeStyles);
  const wanted = search.trim().toLowerCase();
  const matching = all?.filter(({ name }) => name.toLowerCase().includes(wanted)).slice(0, MOST_SHOWN);
  return (
    <>
      <Field
        icon="search"
        accessibilityLabel={TEXTS.hoodSearch[lang]}
        placeholder={TEXTS.hoodSearch[lang]}
        value={search}
        onChangeText={setSearch}
        autoCapitalize="words"
        autoCorrect={false}
        style={styles.search}
        trailing={
          search !== '' && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={a11yLabel('a11y_close')}
              hitSlop={10}
              onPress={() => setSearch('')}
              style={[styles.clear, { minWidth: tap, minHeight: tap }]}
            >
              <Ionicons name="close-circle" size={20} color={C.textFaint} />
            </Pressable>
          )
        }
      />
      {!matching ? (
        <ActivityIndicator color={C.accent} style={styles.none} />
      ) : matching.length === 0 ? (
        <Text accessibilityLiveRegion="polite" style={[styles.none, styles.noneText]}>
          {TEXTS[all?.length ? 'hoodNoMatch' : 'hoodNone'][lang]}
        </Text>
      ) : (
        matching.map((neighborhood) => (
          <Pressable
            key={neighborhood.id}
            accessibilityRole="button"
            onPress={() => onPick(neighborhood)}
            style={styles.row}
          >
            <Ionicons name="location-outline" size={18} color={C.accentDark} />
            <Text style={styles.name}>{neighborhood.name}</Text>
          </Pressable>
        ))
      )}
    </>
  );
}

const placeStyles = (font: FontTable) => {
  const minHeight = Math.max(56, font.minTap);
  return StyleSheet.create({
    pick: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight,
      paddingHorizontal: 14,
      paddingVertical: 8,
      borderRadius: RADIUS.sm,
      borderWidth: 1,
      borderColor: C.accentLine,
      backgroundColor: C.accentSoft,
    },
    pickLabel: { flex: 1, fontSize: font.title, fontWeight: '700', color: C.accentDark },
    tight: { marginBottom: 0 },
    hint: { marginTop: 2, marginBottom: 8, color: C.textMuted },
    search: { marginTop: 0 },
    clear: { alignItems: 'center', justifyContent: 'center', marginRight: -10 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight,
      paddingHorizontal: 14,
      paddingVertical: 8,
      borderBottomWidth: 1,
      borderBottomColor: C.border,
    },
    name: { flex: 1, fontSize: font.title, color: C.text },
    none: { marginTop: 14 },
    noneText: { fontSize: font.body, color: C.textMuted },
  });
};
