/*
 * Holds what the screen shows of a listing's stock beside what the backend stores, and sends
 * changes between the two. State and counts follow the listing through useShown, while units are
 * read once wanted and can be covered by unsaved edits. Changes pass through `save`, which tracks
 * running calls, notes the time, refreshes the host and runs an undo on failure. setAvailability
 * and setCounts show the new value before sending, whereas freeAll sends first and then shows.
 */
import { useEffect, useState } from 'react';
import { showFailure } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/listingForms';
import { getCategorySchemaOrThrow } from '@/lib/api/rentals/categories';
import type { RentalInventory } from '@/lib/api/rentals/records';
import {
  getRentalUnitsOrThrow,
  saveRentalUnits,
  setItemUnits,
  setRentalAvailability,
  setUnitOccupied,
} from '@/lib/api/rentals/stock';
import { useItem } from '@/lib/loading/useItem';
import { type EditedUnit, hydrateUnits, serialiseUnits } from '@/lib/rentals/unitTypes';
import { showAlert } from '@/platform/alert';
import type { AvailabilityNote, AvailabilityState } from '../AvailabilityToggle';

export type StockedListing = Partial<RentalInventory> & {
  id: string;
  category: string;
  subcategory?: string | null;
  pricing_unit?: string | null;
};

/** Shows a change at once, and takes the host's value again whenever that changes. */
function useShown<Value>(itemId: string, stored: Value) {
  // Starts from the stored value and may then run ahead of it; the effect below brings it back
  // when the listing or the stored value changes.
  const [shown, setShown] = useState(stored);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another listing may have the same value
  useEffect(() => setShown(stored), [itemId, stored]);
  return [shown, setShown] as const;
}

/** A live listing's stock, and the ways to change it. */
export function useInventory(item: StockedListing, onRefresh?: () => unknown, loadsAtOnce = false) {
  const t = useText();
  const { lang } = useLanguage();
  const { id: itemId, category, subcategory } = item;
  const [state, setState] = useShown(itemId, item.availability_state ?? 'available');
  const [count, setCount] = useShown(itemId, item.units_total ?? 1);
  const [occupied, setOccupied] = useShown(itemId, item.units_occupied ?? 0);
  // Null means no unsaved edits, while an empty array is an edit that removed all units. The
  // stored side is constantly null, so edits are dropped when the listing changes, not when the
  // same one is refreshed.
  const [edited, setEdited] = useShown<EditedUnit[] | null>(itemId, null);
  const [isWanted, setWanted] = useState(loadsAtOnce);
  // A count and not a flag, because saves can overlap: when one of two ends, 1 is left and `busy`
  // stays true.
  const [running, setRunning] = useState(0);
  const [savedAt, setSavedAt] = useState<number>();

  async function read() {
    // Both requests run side by side, and if either fails the whole read fails.
    const [schema, rows] = await Promise.all([
      getCategorySchemaOrThrow({ category, subcategory, lang }),
      getRentalUnitsOrThrow({ itemId }),
    ]);
    return { schema, units: hydrateUnits(rows) };
  }
  // With null in place of a reader there is nothing to fetch, so the units wait until someone
  // calls `load`.
  const loaded = useItem([itemId, lang], isWanted ? read : null);
  const units = edited ?? loaded.item?.units ?? [];
  const isMulti = item.listing_scope === 'multi';

  // A single listing uses the shown counts, and a multi listing uses its own row until the units
  // are loaded. After that free places are clamped per unit: 3 taken of 2 and 1 taken of 4 leave 0
  // + 3 = 3, where subtracting the sums would give 2.
  function counts() {
    if (!isMulti) return { total: count, free: Math.max(count - occupied, 0) };
    if (!loaded.item) return { total: item.units_total ?? 1, free: item.units_available ?? 0 };
    return {
      total: units.reduce((sum, unit) => sum + unit.units_total, 0),
      free: units.reduce((sum, unit) => sum + Math.max(unit.units_total - unit.units_occupied, 0), 0),
    };
  }

  async function showStored() {
    // Reloads before dropping the edits, so the old stored units don't show in between.
    await loaded.reload();
    setEdited(null);
  }

  // A failure of `send` is shown to the user here and not passed on, which lets callers start a
  // save without awaiting it. The undo finishes before the host is asked to refresh.
  async function save(send: () => Promise<unknown>, undo?: () => unknown) {
    setRunning((calls) => calls + 1);
    try {
      await send();
      setSavedAt(Date.now());
      onRefresh?.();
    } catch (error) {
      showFailure(t('err_title_generic'), error, lang);
      await undo?.();
      // A booking may have taken what was to be changed.
      onRefresh?.();
    }
    setRunning((calls) => calls - 1);
  }

  // The undo goes back to `state` as it was when this function was created, before the new value
  // was shown.
  function setAvailability(wanted: AvailabilityState, note: AvailabilityNote) {
    setState(wanted);
    void save(
      () => setRentalAvailability({ itemId, state: wanted, ...note }),
      () => setState(state),
    );
  }

  function setCounts(total: number, out: number) {
    // Sets the two counts as a pair, for the new values as well as for the undo.
    const show = (all: number, taken: number) => {
      setCount(all);
      setOccupied(taken);
    };
    show(total, out);
    void save(
      () => setItemUnits({ itemId, total, occupied: out }),
      () => show(count, occupied),
    );
  }

  function saveUnits() {
    const { units: stored, problems } = serialiseUnits(units, loaded.item?.schema?.unitTemplate, lang);
    // Only the first problem is shown, and nothing is sent; the edits stay for the user to
    // correct.
    if (problems.length > 0) return showAlert(t('err_title_generic'), problems[0]);
    // Reading the units back is part of the work sent, so `busy` lasts until the stored list has
    // replaced the edits.
    void save(() => saveRentalUnits({ itemId, units: stored }).then(showStored));
  }

  async function freeAll() {
    if (!isMulti || units.length === 0)
      return setItemUnits({ itemId, total: count, occupied: 0 }).then(() => setOccupied(0));
    // One request at a time, skipping units without an id and those already free. If one fails,
    // the earlier ones stay freed, so the undo reads the stored units instead of restoring a
    // remembered list.
    for (const unit of units)
      if (unit.id && unit.units_occupied > 0) await setUnitOccupied({ unitId: unit.id, occupied: 0 });
    const freed = units.map((unit) => ({ ...unit, units_occupied: 0 }));
    // Unsaved edits stay edits, now with nobody in them. Without any, the loaded list is changed
    // instead, which keeps hasEdits false.
    if (edited) setEdited(freed);
    else loaded.change((held) => ({ ...held, units: freed }));
  }

  return {
    ...counts(),
    ...{ state, occupied, units, isMulti, loaded, savedAt, setAvailability, setCounts, saveUnits },
    busy: running > 0,
    hasEdits: edited !== null,
    // After a failed read isWanted is already true and setting it again would do nothing, so a
    // retry has to reload.
    load: () => (loaded.status === 'failed' ? void loaded.reload() : setWanted(true)),
    editUnits: setEdited,
    // Leaves the list alone on success. On failure showStored reads the units again, which also
    // ends any unsaved edits.
    setUnitTaken: (unitId: string, taken: number) =>
      void save(() => setUnitOccupied({ unitId, occupied: taken }), showStored),
    freeAll: () => void save(freeAll, showStored),
  };
}
