/*
 * Lets an admin change the global settings for places, each in a row with its own form and Save
 * button. readConfig supplies the stored texts, and a save checks the number before it writes.
 * Fees take one more step: since saving one reaches all categories, confirmForAll first shows how
 * many are affected and where a rule sets another price. Declining there ends the save before
 * anything is written.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminListDiscoverCategories, adminSetDiscoverConfig } from '@/lib/api/admin/places';
import { orThrow } from '@/lib/api/result';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirmReach } from '../../kit/confirmReach';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { ruleFee, ruleWords } from '../../kit/feeRules';
import { Loaded } from '../../kit/Loaded';
import { useCases } from '../../kit/useCases';
import { useForm } from '../../kit/useForm';
import { usePageWrite } from '../frame/ModulePage';
import { wholeNumber } from '../frame/wording';
import { type ConfigKey, DISCOVER_CONFIG_KEYS, readPlaceConfig } from './placeConfigKeys';

type Fee = NonNullable<ConfigKey['fee']>;

/** A fee that isn't the same in all categories is empty: there is no one price to show. */
async function readConfig() {
  // The categories are read along with the settings because a fee is only shown if they agree on
  // it.
  const [config, categories] = await Promise.all([readPlaceConfig(), adminListDiscoverCategories()]);
  for (const { key, fee } of DISCOVER_CONFIG_KEYS) {
    // A category without a fee of its own counts as agreeing. With a setting of '1', a null column
    // compares as '1' and fits, while a column of 0 compares as '0' and empties the field. Both
    // sides are text, as the settings are.
    if (fee && categories.some((row) => String(row[fee.column] ?? config[key]) !== config[key])) config[key] = '';
  }
  return config;
}

/**
 * Reads the categories anew, so the question is based on their state at the time of saving and not
 * on what the card loaded.
 */
async function confirmForAll({ name, column, side }: Fee, amount: number) {
  const categories = await adminListDiscoverCategories();
  // Only a stored 0 counts as free; null means that the category has no fee of its own.
  const free = categories.filter((row) => row[column] === 0).length;
  const scope = { module: 'discover', side } as const;
  const found = await Promise.all(categories.map(({ id }) => ruleFee({ ...scope, category: id })));
  // null stands for a category that no rule covers. A rule of 0 is a real price and has to stay,
  // hence the comparison with null.
  const rules = found.filter((fee) => fee !== null);
  // Rules of 3, 3 and 5 are worded as "3 or 5" and "in 3 of them": amounts are named once,
  // categories are all counted. Free categories are mentioned only if the new amount isn't 0, as
  // otherwise they stay free.
  return confirmReach(`${name}: NC ${amount}`, scope, {
    changes: [
      `In all ${categories.length} categories${free && amount ? `, ${free} of them free now` : ''}?`,
      rules.length > 0 ? ruleWords(scope, [...new Set(rules)].join(' or '), ` in ${rules.length} of them`) : null,
    ],
  });
}

export function PlaceConfig() {
  const config = useCases('place config', readConfig);
  return (
    <Card title="Discover Config (global)">
      <AdminText look="meta">
        Global thresholds and fallback fees. To set a fee per category (the recommended path), tap the NC pills in the
        Categories section above — those are the values RPCs read first.
      </AdminText>
      <Loaded of={config}>
        {(stored) =>
          DISCOVER_CONFIG_KEYS.map((setting) => (
            <ConfigRow key={setting.key} setting={setting} stored={stored[setting.key] ?? ''} />
          ))
        }
      </Loaded>
    </Card>
  );
}

/**
 * An empty stored text on a fee means that the categories differ, and the placeholder says so.
 * Save stays disabled until the text is changed, so the empty field can't be saved by a mere
 * press.
 */
function ConfigRow({ setting: { key, label, fee }, stored }: { setting: ConfigKey; stored: string }) {
  const { form, isChanged, field } = useForm({ value: stored });
  const save = usePageWrite(
    async () => {
      const value = wholeNumber(form.value);
      // Compared with null because 0 is a valid value. Returning instead of throwing shows this
      // text and not the general failure message.
      if (value === null) return tell('Save failed', 'Enter a whole number of 0 or more.');
      if (fee && !(await confirmForAll(fee, value))) return;
      // One call serves both kinds of setting. For a fee, the message after it tells that the
      // categories were changed too.
      orThrow(await adminSetDiscoverConfig({ key, value }));
      if (!fee) return tell('Saved', `${label}\n→ ${value}\n\nApplies to the next user action.`);
      tell(
        'Saved',
        `${label}\n→ NC ${value}\n\nApplied to every category. Refresh the Discover screen on a user device to see the new fee on place cards.`,
      );
    },
    { title: 'Save failed', failed: 'Unknown error' },
  );
  return (
    <Stack gap={S.xs}>
      <AdminText look="bodyStrong">{label}</AdminText>
      <AdminText look="meta" size={11}>
        {key}
      </AdminText>
      <Row gap={S.sm}>
        <FormField
          accessibilityLabel={label}
          keyboardType="number-pad"
          placeholder={fee && 'differs by category'}
          editable={!save.busy}
          {...field('value')}
          style={{ flex: 1 }}
        />
        <Button
          size="md"
          label="Save"
          accessibilityLabel={`Save: ${label}`}
          disabled={save.busy || !isChanged}
          onPress={() => save.run()}
        />
      </Row>
    </Stack>
  );
}
