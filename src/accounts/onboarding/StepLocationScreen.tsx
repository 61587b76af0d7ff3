/*
 * Lets people pick their home city and neighbourhood during the sign-up. The choice lives in the
 * wizard's record, not here, which is how the page and its button, drawn in separate places, stay
 * in agreement: the picker writes through `setPatch`, and `LocationNext` reads `homeCityId` to
 * know whether going on is allowed.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import { PrimaryButton, StepHeading } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/accounts';
import { trackOnboarding } from '@/lib/analytics';
import { HomePlacePicker } from '../fields/HomePlacePicker';
import { LOCATION } from './onboardingTexts';
import { homeOf, inRecord, type StepProps } from './signupRecord';

export function StepLocationScreen({ state, setPatch }: StepProps) {
  const { lang } = useLanguage();
  const t = useText();
  // Reported once per mount, so picking a place doesn't count as another view.
  useEffect(() => trackOnboarding('step_location', 'view'), []);
  // The picker works with city and neighbourhood objects, the record with its own fields: `homeOf`
  // reads them out and `inRecord` turns a pick back into a patch. Both always travel together, so
  // a new city can't keep the old neighbourhood.
  const { city, neighborhood } = homeOf(state);
  return (
    <Stack>
      <StepHeading
        title={t('x2_step_location_where_do_you_live')}
        subtitle={t('x2_step_location_your_home_city_decides_the')}
      />
      <HomePlacePicker
        required
        city={city}
        neighborhood={neighborhood}
        hoodHint={LOCATION.hoodHint[lang]}
        onPick={(newCity, newNeighborhood) => setPatch(inRecord(newCity, newNeighborhood))}
      />
    </Stack>
  );
}

/** Below the page, where it is in sight however many neighbourhoods there are to scroll through. */
export function LocationNext({ state, next, saving }: StepProps) {
  const { lang } = useLanguage();
  // Only the city is needed to go on; the neighbourhood may stay empty.
  return (
    <PrimaryButton
      label={LOCATION.continue[lang]}
      iconRight="arrow-forward"
      busy={saving}
      disabled={!state.homeCityId}
      onPress={next}
      style={styles.next}
    />
  );
}

// As wide as the page's one column.
const styles = StyleSheet.create({ next: { flex: 1, maxWidth: 432, marginHorizontal: 'auto' } });
