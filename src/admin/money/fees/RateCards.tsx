import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { getAppConfig, type RedemptionRate } from '@/lib/api/admin/appConfig';
import { adminChangeConfig } from '@/lib/api/admin/config';
import type { CityRecord } from '@/lib/api/city';
import { AdminText } from '../../kit/AdminText';
import { Button, IconButton } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { CitySheet } from '../../kit/CitySheet';
import { confirmReach, withoutCities } from '../../kit/confirmReach';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { useForm } from '../../kit/useForm';
import { useWrite } from '../../kit/useWrite';
import { digitsOf, stop } from '../moneyWords';
import { rateOf } from './redemptionRules';

const SETTING = 'payout_redemption_rate';
const KEPT_RATE = 'to the next request any user makes. Requests already submitted keep the rate they were created with';
const PERCENT = { keyboardType: 'numeric', maxLength: 3 } as const;

const useSave = () =>
  useWrite((work: () => Promise<void>) => work(), { title: 'Save failed', failed: 'Could not save.' });

/** The share of a withdrawal that is paid out: one rate for all, and the cities that differ. */
export function RateCards({ stored }: { stored: RedemptionRate }) {
  const rate = stored.payable_percent ?? 95;
  return (
    <>
      <GlobalRate stored={rate} />
      <CityRates rate={rate} stored={stored.by_city ?? {}} />
    </>
  );
}

function GlobalRate({ stored }: { stored: number }) {
  const { form, isChanged, field } = useForm({ rate: String(stored) });
  const save = useSave();
  const rate = rateOf(form.rate);

  async function saveRate() {
    const saved = rate ?? stop('Redemption rate must be between 1 and 100.');
    const others = Object.keys((await getAppConfig([SETTING])).payout_redemption_rate?.by_city ?? {}).length;
    if (!(await confirmReach(`Redemption rate: ${saved}%`, {}, withoutCities(others)))) return;
    await adminChangeConfig(SETTING, { payable_percent: saved });
    const effect = `A ₹1,000 request pays out ₹${10 * saved}; ₹${1000 - 10 * saved} returns to the city reward pool.`;
    tell('Saved', `Redemption rate is now ${saved}%. ${effect}\n\nThis applies ${KEPT_RATE}.`);
  }

  return (
    <Card title="Redemption rate %">
      <AdminText look="meta">
        The share of a user's reward balance that is PAID OUT. This is not a fee — Nuvato keeps nothing. Whatever is not
        paid out returns to that city's reward pool and funds future rewards.
      </AdminText>
      <Row gap={S.sm}>
        <FormField
          {...PERCENT}
          accessibilityLabel="Redemption rate"
          placeholder="95"
          {...field('rate', digitsOf)}
          style={{ flex: 1 }}
        />
        <AdminText>%</AdminText>
        <Button kind="primary" label="Save" disabled={save.busy || !isChanged} onPress={() => save.run(saveRate)} />
      </Row>
      <AdminText look="bodyStrong">
        {rate
          ? `At ${rate}%: a ₹1,000 request pays the user ₹${10 * rate} and returns ₹${1000 - 10 * rate} to the city pool.`
          : 'Enter a rate between 1 and 100.'}
      </AdminText>
      <AdminText look="meta">{`Applies ${KEPT_RATE}, so nothing in flight ever changes.`}</AdminText>
    </Card>
  );
}

function CityRates({ rate, stored }: { rate: number; stored: Record<string, number> }) {
  const [isPicking, setPicking] = useState(false);
  const [city, setCity] = useState<CityRecord | null>(null);
  const [typed, setTyped] = useState('');
  const save = useSave();

  async function add() {
    const { id, name } = city ?? stop('Pick a city first.');
    const percent = rateOf(typed) ?? stop('Rate must be between 1 and 100.');
    if (!(await confirmReach(`${name}: ${percent}%`, { cityId: id }))) return;
    await adminChangeConfig(SETTING, { by_city: { [id]: percent } });
    setCity(null);
    setTyped('');
    tell('Saved', `${id} now redeems at ${percent}%. Every other city uses the global rate.`);
  }

  async function remove(id: string) {
    const message = `${id} will go back to the global redemption rate.`;
    if (await confirm({ title: 'Remove override?', message, yes: 'Remove', isDestructive: true }))
      await adminChangeConfig(SETTING, { by_city: { [id]: null } });
  }

  return (
    <Card title="Per-city redemption rate">
      <AdminText look="meta">
        Optional. Leave this empty and one rate applies to every city. Add a city only when its pool economics genuinely
        differ — users see the rate that applies to them before they confirm, so it must be a real difference you can
        explain.
      </AdminText>
      {Object.keys(stored).length === 0 && <AdminText>{`No overrides. Every city redeems at ${rate}%.`}</AdminText>}
      {Object.entries(stored).map(([id, percent]) => (
        <Row key={id} gap={S.md}>
          <AdminText grow>{id}</AdminText>
          <AdminText look="bodyStrong">{`${percent}%`}</AdminText>
          <IconButton icon="close" accessibilityLabel={`Remove ${id}`} onPress={() => save.run(() => remove(id))} />
        </Row>
      ))}
      <Button icon="location-outline" label={city?.name ?? 'Pick a city'} onPress={() => setPicking(true)} />
      <Row gap={S.sm}>
        <FormField
          {...PERCENT}
          accessibilityLabel="City rate"
          placeholder="%"
          value={typed}
          onChange={(text: string) => setTyped(digitsOf(text))}
          style={{ flex: 1 }}
        />
        <Button kind="dark" label="Add" disabled={save.busy || !city || !typed} onPress={() => save.run(add)} />
      </Row>
      <CitySheet
        visible={isPicking}
        title="Pick a city"
        chosen={city?.id}
        onPick={setCity}
        onClose={() => setPicking(false)}
      />
    </Card>
  );
}
