import { memo, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { FORM_NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { COLOR } from '@/design/theme/theme';
import { fetchCityNames, placeName } from '@/lib/api/city';
import type { CityRow } from '@/lib/api/pincodeLookup';
import { safeErr } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { PINCODE_URL } from '@/lib/settings';
import { showAlert } from '@/platform/alert';
import { useCity } from '@/state/CityProvider';
import { CityLists } from './homeCity/CityLists';
import { PincodeSection, usePincodeLookup } from './homeCity/PincodeSection';
import { useCityChoice } from './homeCity/useCityChoice';

type Props = {
  currentCityId?: string | null;
  /** Fetched where it isn't given. */
  currentCityName?: string | null;
  /** The postal code to start from. */
  pincode?: string | null;
  /** Told whenever a city is chosen, and once more when it is saved. */
  onCitySelected?(city: CityRow): void;
  onSaved?(): void;
  /** False locks a city that is set. */
  editable?: boolean;
  showPincodeLookup?: boolean;
};

/** Shows the home city, and turns into a panel in which it is found by postal code or picked from lists. */
export const HomeCityPicker = memo(function HomeCityPicker(props: Props) {
  const { currentCityName, pincode, onCitySelected, onSaved, editable = true } = props;
  // Without a postal service a code can't be looked up.
  const showPincodeLookup = (props.showPincodeLookup ?? true) && PINCODE_URL !== '';
  const t = useText();
  const { lang } = useLanguage();
  const { setHomeCity } = useCity();
  const [isOpen, setOpen] = useState(false);
  const choice = useCityChoice(isOpen, onCitySelected);
  const lookup = usePincodeLookup({ pincode, isShown: isOpen && showPincodeLookup, onCity: choice.pickCity });
  const currentId = props.currentCityId?.trim();

  const save = useAction(async (city: CityRow) => {
    const saved = await setHomeCity(city).catch((error) => ({ ok: false, reason: 'EXCEPTION', error }) as const);
    if (!saved.ok) {
      console.warn('[HomeCityPicker] save', saved.reason, safeErr(saved.error, ''));
      return showAlert(t('error'), t(saved.reason === 'NO_SESSION' ? 'hcp_not_signed_in' : 'hcp_save_failed'));
    }
    showAlert(t('hcp_saved'), t('hcp_saved_body', { city: placeName(city, lang) }));
    setOpen(false);
    onCitySelected?.(city);
    onSaved?.();
  });

  const open = () => setOpen(true);
  if (!isOpen && currentId)
    return <CurrentCity id={currentId} name={currentCityName} onChange={editable ? open : undefined} />;
  if (!isOpen) return <CityPrompt onPress={open} />;

  const { city } = choice;
  return (
    <Card {...FORM_NO_AUTOFILL} pad="md" border={COLOR.brandBorder}>
      <Row>
        <Text grow heading size="title" weight={800}>
          {t(currentId ? 'hcp_title_change' : 'hcp_title_set')}
        </Text>
        <Tap center label={t('hcp_close')} onPress={() => setOpen(false)}>
          <Icon name="close" tone="muted" />
        </Tap>
      </Row>
      {showPincodeLookup && <PincodeSection lookup={lookup} disabled={save.busy} />}
      <CityLists choice={choice} disabled={save.busy} />
      {city && (
        <Button
          icon="checkmark"
          label={t('hcp_save', { city: placeName(city, lang) })}
          text={{ numberOfLines: 1 }}
          busy={save.busy}
          style={save.busy && { opacity: 0.6 }}
          onPress={() => save.run(city)}
        />
      )}
      <Text size="micro" leading={1.45} tone="muted" align="center">
        {t('hcp_note')}
      </Text>
    </Card>
  );
});

function CurrentCity({ id, name, onChange }: { id: string; name?: string | null; onChange?(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  const fetched = useItem([id, lang], name ? null : async () => (await fetchCityNames([id], lang)).get(id) ?? null);
  return (
    <Card row pad="md">
      <Icon name="location" tone="brand" />
      <Stack grow>
        <Text size="label" tone="muted">
          {t('hcp_home_city')}
        </Text>
        <Text weight={800} numberOfLines={1}>
          {name || fetched.item || id}
        </Text>
      </Stack>
      {onChange ? (
        <Button look="tinted" label={t('hcp_change')} onPress={onChange} />
      ) : (
        <Pill tone="success" icon="lock-closed" label={t('hcp_set')} style={{ alignSelf: 'center' }} />
      )}
    </Card>
  );
}

function CityPrompt({ onPress }: { onPress(): void }) {
  const t = useText();
  return (
    <Card gap="sm" background={COLOR.warnTint} border={COLOR.brandBorder}>
      <Row gap="sm">
        <Icon name="alert-circle" tone="warn" />
        <Text grow weight={800} tone="warn">
          {t('hcp_required')}
        </Text>
      </Row>
      <Text size="meta" leading={1.4} tone="body">
        {t('hcp_required_body')}
      </Text>
      <Button icon="location" label={t('hcp_set_city')} onPress={onPress} />
    </Card>
  );
}
export default HomeCityPicker;
