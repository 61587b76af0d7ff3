/*
 * Lets an admin set or remove fee overrides for one side of a module, in a picked city or in all
 * cities. Categories and stored fees are loaded together, and `feeAtScope` works out for each row
 * which fee applies at the chosen scope. A row hands its new amount to `setFee`, which confirms,
 * writes, reloads and then reports. Errors aren't caught here: they travel back to the row, which
 * shows them.
 */
import { useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { adminListModuleFees, adminSetModuleFee, type FeeSide, moduleOfFee } from '@/lib/api/admin/moduleFees';
import { plural } from '@/lib/values/numbers';
import { AdminCityPicker } from '../../../kit/AdminCityPicker';
import { AdminText, EmptyLine } from '../../../kit/AdminText';
import { Card } from '../../../kit/Card';
import { confirmReach, withoutCities } from '../../../kit/confirmReach';
import { tell } from '../../../kit/dialogs';
import { Loaded } from '../../../kit/Loaded';
import { useCases } from '../../../kit/useCases';
import { type FeeCategory, FeeRow } from './FeeRow';
import { feeAtScope } from './feeAtScope';

type Props = {
  module: string;
  side?: FeeSide;
  moduleLabel?: string;
  loadCategories(): Promise<FeeCategory[]>;
  /** Where the normal price comes from. */
  baseFeeNote?: string;
  levelNote?: string;
  title?: string;
  actionText?: string;
  verb?: string;
};

/**
 * Drawn as the first row, above the real categories. Its id is the category id under which
 * `feeAtScope` looks up defaults, and with a null `baseFee` the row says that the normal price is
 * unknown.
 */
const MODULE_DEFAULT: FeeCategory = { id: 'default', label: 'Every category (module default)', baseFee: null };

/** One side of a module's fees by category, for one city or for every city at once. */
export function CityFeeOverrides({ module, side = 'unlock', loadCategories, ...texts }: Props) {
  const { title = 'Unlock Fee by City', actionText = 'unlock a card', verb = 'unlock', moduleLabel = module } = texts;
  const { baseFeeNote, levelNote = "the module's verification level is still required" } = texts;
  const [city, setCity] = useState<{ id: string; name: string } | null>(null);
  // Null stands for all cities here and in the write, while the stored fees mark that scope with
  // the city id "all".
  const cityId = city?.id ?? null;
  const scope = city ? city.name || city.id : 'all cities';
  const stored = useCases([module, side], async () => {
    const [categories, fees] = await Promise.all([loadCategories(), adminListModuleFees(module)]);
    // `feeAtScope` doesn't look at the side, so fees of the other side must be gone before it
    // searches, or they could be taken for this one's.
    return { categories, fees: fees.filter((fee) => fee.side === side && fee.active) };
  });

  /** A city with a price of its own keeps it, so a change for all cities doesn't reach it. */
  async function confirmFee({ id, label }: FeeCategory, feeNc: number) {
    const isDefault = id === MODULE_DEFAULT.id;
    // A city's default counts as well as its fee for this category, because both go before the fee
    // for all cities. With 20 NC set everywhere and a city default of 5, that city still pays 5.
    const own = stored.item?.fees.filter(
      (fee) => fee.city_id !== 'all' && [id, MODULE_DEFAULT.id].includes(fee.category_id),
    );
    // The set counts a city once even if it has both kinds of fee. Before the fees are loaded
    // `own` is undefined, which gives 0.
    const others = new Set(own?.map((fee) => fee.city_id)).size;
    return confirmReach(
      `${label || id}: ${feeNc === 0 ? 'free' : `${feeNc} NC`} to ${verb}`,
      { cityId, module: isDefault ? undefined : moduleOfFee(module), category: id },
      cityId ? {} : withoutCities(others),
    );
  }

  async function setFee(category: FeeCategory, feeNc: number | null) {
    const { id, label } = category;
    // Null removes the override and skips this question, since the row has already asked its own.
    // A no ends here with nothing written.
    if (feeNc !== null && !(await confirmFee(category, feeNc))) return;
    const notes = feeNc === null ? null : `set from ${moduleLabel} admin`;
    await adminSetModuleFee({ module, side, categoryId: id, cityId, feeNc, notes });
    // Reloads before the alert, so the rows and the override count are read again after the write.
    await stored.reload();
    // Tests for 0 first, because 0 is falsy and would miss the next branch. A removal, with null,
    // matches neither and shows no alert.
    if (feeNc === 0)
      tell('Saved', `${label || id} is now free to ${verb} in ${scope}. Verification is still required.`);
    else if (feeNc) tell('Saved', `${label || id} now costs ${feeNc} NC to ${verb} in ${scope}.`);
  }

  // The level note loses its own full stop because the sentence around it adds one.
  return (
    <Card title={title}>
      <AdminText look="meta">
        {`Pick a city, then set what it costs to ${actionText} in each category there. Leave a box empty and the category keeps its normal price${baseFeeNote ? ` (${baseFeeNote})` : ''}. Saving 0 makes it free — ${levelNote.replace(/\.$/, '')}.`}
      </AdminText>
      <AdminCityPicker label="City" selectedCityId={cityId} onPick={setCity} />
      <Loaded of={stored} failed="Couldn't load fees">
        {({ categories, fees }) => {
          const overrides = plural(fees.filter((fee) => fee.city_id === (cityId ?? 'all')).length, 'override');
          // The city is part of each row's key, so picking another city builds the rows anew and
          // an amount typed for the previous city can't be saved to the next.
          return (
            <>
              <Stack pad={S.md} radius={R.md} background={city ? C.accentSoft : C.fill}>
                <AdminText>
                  {city
                    ? `Editing ${scope} only. ${overrides} set here — every other city is untouched.`
                    : `Editing every city at once. ${overrides} set — a city with its own number still wins over these.`}
                </AdminText>
              </Stack>
              {[MODULE_DEFAULT, ...categories].map((category) => (
                <FeeRow
                  key={`${cityId}/${category.id}`}
                  category={category}
                  scope={scope}
                  applying={feeAtScope(fees, cityId, category.id)}
                  setFee={(feeNc) => setFee(category, feeNc)}
                />
              ))}
              {categories.length === 0 && <EmptyLine>No categories to price yet.</EmptyLine>}
            </>
          );
        }}
      </Loaded>
    </Card>
  );
}
