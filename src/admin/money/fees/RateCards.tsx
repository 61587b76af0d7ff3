import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { getAppConfig, type RedemptionRate } from '@/lib/api/admin/appConfig';
import { listCitiesForForm } from '@/lib/api/admin/cityList';
import { adminSetConfig } from '@/lib/api/admin/config';
import { AdminText } from '../../kit/AdminText';
import { Button, IconButton } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { useWrite } from '../../kit/useWrite';
import { digitsOf, stop } from '../moneyWords';
import { type Rates, rateOf, rateSetting, withoutCity } from './redemptionRules';

const KEPT_RATE = 'to the next request any user makes. Requests already submitted keep the rate they were created with';
const OUT_OF_RANGE = 'Redemption rate must be between 1 and 100.';

/** As stored now: both cards write one setting whole, and another admin may have changed a city since this page came. */
async function storedOverrides(): Promise<Rates> {
  const { payout_redemption_rate } = await getAppConfig(['payout_redemption_rate']);
  return payout_redemption_rate?.by_city ?? {};
}

/** The share of a withdrawal that is paid out: one rate for all, and the cities that differ. Both are one setting. */
export function RateCards({ stored }: { stored: RedemptionRate }) {
  const [typed, setTyped] = useState(String(stored.payable_percent ?? 95));
  const [overrides, setOverrides] = useState(stored.by_city ?? {});
  const [city, setCity] = useState('');
  const [cityPercent, setCityPercent] = useState('');
  const save = useWrite((work: () => Promise<void>) => work(), { title: 'Save failed', failed: 'Could not save.' });
  const rate = rateOf(typed);

  async function saveRate() {
    const saved = rate ?? stop(OUT_OF_RANGE);
    const kept = await storedOverrides();
    await adminSetConfig('payout_redemption_rate', rateSetting(saved, kept));
    setOverrides(kept);
    const effect = `A ₹1,000 request pays out ₹${10 * saved}; ₹${1000 - 10 * saved} returns to the city reward pool.`;
    tell('Saved', `Redemption rate is now ${saved}%. ${effect}\n\nThis applies ${KEPT_RATE}.`);
  }

  async function saveOverrides(change: (stored: Rates) => Rates) {
    const carried = Number(typed) ? (rate ?? stop(OUT_OF_RANGE)) : 95;
    const changed = change(await storedOverrides());
    await adminSetConfig('payout_redemption_rate', rateSetting(carried, changed));
    setOverrides(changed);
  }

  async function addOverride() {
    const asked = city.trim().toLowerCase() || stop('Enter the city id, exactly as it appears in System › Cities.');
    const percent = rateOf(cityPercent) ?? stop('Rate must be between 1 and 100.');
    const found = (await listCitiesForForm()).find(({ id }) => id.toLowerCase() === asked);
    const id = found?.id ?? stop(`There is no city with the id ${asked}.`);
    await saveOverrides((stored) => ({ ...withoutCity(stored, id), [id]: percent }));
    setCity('');
    setCityPercent('');
    tell('Saved', `${id} now redeems at ${percent}%. Every other city uses the global rate.`);
  }

  async function removeOverride(id: string) {
    const message = `${id} will go back to the global redemption rate.`;
    if (await confirm({ title: 'Remove override?', message, yes: 'Remove', isDestructive: true })) {
      await saveOverrides((stored) => withoutCity(stored, id));
    }
  }

  const percentField = { keyboardType: 'numeric', maxLength: 3 } as const;
  return (
    <>
      <Card title="Redemption rate %">
        <AdminText look="meta">
          The share of a user's reward balance that is PAID OUT. This is not a fee — Nuvato keeps nothing. Whatever is
          not paid out returns to that city's reward pool and funds future rewards.
        </AdminText>
        <Row gap={S.sm}>
          <FormField
            {...percentField}
            accessibilityLabel="Redemption rate"
            placeholder="95"
            value={typed}
            onChange={(text: string) => setTyped(digitsOf(text))}
            style={{ flex: 1 }}
          />
          <AdminText>%</AdminText>
          <Button kind="primary" label="Save" disabled={save.busy} onPress={() => save.run(saveRate)} />
        </Row>
        <AdminText look="bodyStrong">
          {rate
            ? `At ${rate}%: a ₹1,000 request pays the user ₹${10 * rate} and returns ₹${1000 - 10 * rate} to the city pool.`
            : 'Enter a rate between 1 and 100.'}
        </AdminText>
        <AdminText look="meta">{`Applies ${KEPT_RATE}, so nothing in flight ever changes.`}</AdminText>
      </Card>
      <Card title="Per-city redemption rate">
        <AdminText look="meta">
          Optional. Leave this empty and one rate applies to every city. Add a city only when its pool economics
          genuinely differ — users see the rate that applies to them before they confirm, so it must be a real
          difference you can explain.
        </AdminText>
        {Object.keys(overrides).length === 0 && (
          <AdminText>{`No overrides. Every city redeems at ${typed || 95}%.`}</AdminText>
        )}
        {Object.entries(overrides).map(([id, percent]) => (
          <Row key={id} gap={S.md}>
            <AdminText grow>{id}</AdminText>
            <AdminText look="bodyStrong">{`${percent}%`}</AdminText>
            <IconButton
              icon="close"
              accessibilityLabel={`Remove ${id}`}
              onPress={() => save.run(() => removeOverride(id))}
            />
          </Row>
        ))}
        <FormField placeholder="city id (e.g. prayagraj)" autoCapitalize="none" value={city} onChange={setCity} />
        <Row gap={S.sm}>
          <FormField
            {...percentField}
            accessibilityLabel="City rate"
            placeholder="%"
            value={cityPercent}
            onChange={(text: string) => setCityPercent(digitsOf(text))}
            style={{ flex: 1 }}
          />
          <Button kind="dark" label="Add" disabled={save.busy} onPress={() => save.run(addOverride)} />
        </Row>
      </Card>
    </>
  );
}
