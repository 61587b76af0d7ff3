/*
 * Finds a city by postal code, as a hook that holds the code and its result and a section that
 * draws them. The caller runs the hook and passes its result in as `lookup`, so the code and match
 * outlast the section when it is taken off the screen. A lookup starts from the button, from the
 * keyboard's submit key or once by itself; the city it finds goes out through `onCity`, and the
 * match feeds the note below the field.
 */
import { useEffect, useRef, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { InfoNote } from '@/design/basics/InfoNote';
import { digitsOnly, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { COLOR } from '@/design/theme/theme';
import { placeName } from '@/lib/api/city';
import { type CityRow, isValidPincode, matchPincodeToCity, type PincodeMatch } from '@/lib/api/pincodeLookup';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { useEffectEvent } from '@/platform/useEffectEvent';

type Options = { pincode?: string | null; isShown: boolean; onCity(city: CityRow): void };

/** Looks a postal code up when asked, and by itself, silently, the first time that a whole one shows. */
export function usePincodeLookup({ pincode, isShown, onCity }: Options) {
  const t = useText();
  const [code, setCode] = useState(pincode ?? '');
  const [match, setMatch] = useState<PincodeMatch & { ok: true }>();
  // Takes over a saved code that arrives or changes after the first render, replacing whatever was
  // typed.
  useEffect(() => setCode(pincode ?? ''), [pincode]);

  // `isAsked` tells a press from the automatic run. It decides whether a failed lookup raises an
  // alert.
  const { run, busy } = useAction(async (isAsked: boolean) => {
    if (!isValidPincode(code)) return showAlert(t('error'), t('hcp_pin_invalid'));
    // Cleared before the wait, so that the note about an earlier code doesn't stand beside the new
    // one while it loads or after it fails.
    setMatch(undefined);
    const found = await matchPincodeToCity(code);
    if (found.ok) setMatch(found);
    else if (isAsked) showAlert(t('error'), t('hcp_pin_failed'));
    // A code can be found although its city isn't among the listed ones. Then `match` is set
    // without a `cityRow`, `onCity` isn't called, and the section shows the warning note with the
    // district and state.
    if (found.cityRow) onCity(found.cityRow);
  });

  // A ref, as changing it needs no redraw. It stays set for as long as the hook is mounted, so
  // hiding and showing the section again doesn't repeat the lookup, not even after a failure.
  const hasRunByItself = useRef(false);
  // Runs with the code of the latest render without making it a dependency, so the effect below
  // fires on `isReady` alone and not on each keystroke.
  const runSilently = useEffectEvent(() => run(false));
  // Turns true for a saved code once the section shows, and equally when the last digit of a typed
  // one makes it valid.
  const isReady = isShown && isValidPincode(code);
  useEffect(() => {
    if (!isReady || hasRunByItself.current) return;
    // Set before the lookup starts, so that deleting and retyping a digit meanwhile can't start a
    // second silent one.
    hasRunByItself.current = true;
    runSilently();
  }, [isReady]);

  return { code, setCode, match, busy, ask: () => run(true) };
}

/**
 * One line on each side of the words between them; `flex: 1` shares the remaining width equally.
 */
const RULE = { flex: 1, height: 1, backgroundColor: COLOR.lineStrong };

export function PincodeSection({
  lookup,
  disabled,
}: {
  lookup: ReturnType<typeof usePincodeLookup>;
  disabled: boolean;
}) {
  const t = useText();
  const { lang } = useLanguage();
  const { match, busy } = lookup;
  // `||` rather than `??`, so that an empty name also becomes a dash in the sentence.
  const place = { district: match?.pincodeData.district || '—', state: match?.pincodeData.state || '—' };
  return (
    <Stack gap="sm">
      <Text weight={800}>{t('hcp_pin_title')}</Text>
      <Text size="meta" leading={1.4} tone="muted">
        {t('hcp_pin_sub')}
      </Text>
      <Row gap="sm" align="stretch">
        <Field
          {...NUMERIC_INPUT}
          placeholder={t('hcp_pin_ph')}
          value={lookup.code}
          onChangeText={(typed) => lookup.setCode(digitsOnly(typed, { maxLength: 6 }))}
          maxLength={6}
          returnKeyType="search"
          onSubmitEditing={lookup.ask}
          editable={!busy && !disabled}
          style={{ flex: 1 }}
        />
        <Button
          icon="search"
          padX="md"
          label={t('hcp_lookup')}
          busy={busy}
          disabled={disabled}
          style={busy && { opacity: 0.6 }}
          onPress={lookup.ask}
        />
      </Row>
      {match?.cityRow && <InfoNote tone="good" text={t('hcp_pin_matched', { city: placeName(match.cityRow, lang) })} />}
      {match && !match.cityRow && (
        <InfoNote tone="warn" text={`${t('hcp_pin_found_not_listed', place)}\n${t('hcp_pin_not_listed_body')}`} />
      )}
      <Row gap="sm" padY="xs">
        <Stack style={RULE} />
        <Text size="label" tone="muted">
          {t('hcp_or_manual')}
        </Text>
        <Stack style={RULE} />
      </Row>
    </Stack>
  );
}
