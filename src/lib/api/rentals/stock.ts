/*
 * Reads and changes what an owner has to rent out, its availability, units and counts, and puts
 * people on or off its waiting list. Arguments are checked or put into shape before the call, and
 * `dataOf` turns a failure into a thrown error. The units can be read in two ways, which differ in
 * what a failure gives.
 */
import type { Json } from '../../database';
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { type Id, required, warnAndGive, wholeNumber } from './calls';
import type { RentalUnitRow } from './records';

type OfItem = { itemId: Id };

/**
 * Capitals don't matter, but spaces do: "Available" is sent as "available", while " available"
 * throws before anything is sent.
 */
export async function setRentalAvailability(asked: OfItem & { state: string; reason?: Id; expectedFreeOn?: Id }) {
  const itemId = required(asked.itemId, 'itemId');
  const state = asked.state.toLowerCase();
  if (state !== 'available' && state !== 'unavailable') throw new Error('State must be available or unavailable');
  return dataOf(
    rpc('rentals_set_availability', {
      p_item_id: itemId,
      p_state: state,
      p_reason: asked.reason || null,
      p_expected_free_on: asked.expectedFreeOn || null,
    }),
    "Couldn't change availability",
  );
}

/** For a screen that saves the list again, and so must not take a failed read for an empty list. */
export const getRentalUnitsOrThrow = async ({ itemId }: OfItem) =>
  itemId ? dataOf(rpc('rentals_get_units', { p_item_id: itemId }), 'Failed to load the units') : [];

/**
 * For a screen that can go on without the units: a failure is handed to `warnAndGive` with an
 * empty list to give instead.
 */
export const getRentalUnits = (asked: OfItem) =>
  getRentalUnitsOrThrow(asked).catch(warnAndGive<RentalUnitRow[]>('[getRentalUnits]', []));

/**
 * A missing list is sent as an empty one, so leaving `units` out still asks for a replacement.
 */
export const saveRentalUnits = async ({ itemId, units }: OfItem & { units?: object[] | null }) =>
  dataOf(
    rpc('rentals_units_replace', { p_item_id: required(itemId, 'itemId'), p_units: (units ?? []) as Json }),
    "Couldn't save your unit list",
  );

export const setUnitOccupied = async ({ unitId, occupied }: { unitId: Id; occupied: number }) =>
  dataOf(
    rpc('rentals_unit_set_occupied', { p_unit_id: required(unitId, 'unitId'), p_occupied: wholeNumber(occupied, 0) }),
    "Couldn't update that",
  );

/**
 * An `occupied` of null skips `wholeNumber` and is sent as null, which keeps "not given" apart
 * from a count of 0.
 */
export const setItemUnits = async ({
  itemId,
  total,
  occupied = null,
}: OfItem & { total: number; occupied?: number | null }) =>
  dataOf(
    rpc('rentals_item_set_units', {
      p_item_id: required(itemId, 'itemId'),
      p_total: wholeNumber(total, 1),
      p_occupied: occupied === null ? null : wholeNumber(occupied, 0),
    }),
    "Couldn't update the count",
  );

export const joinRentalWaitlist = async ({ itemId, unitId, note }: OfItem & { unitId?: Id; note?: Id }) =>
  dataOf(
    rpc('rentals_waitlist_join', {
      p_item_id: required(itemId, 'itemId'),
      p_unit_id: unitId ?? null,
      p_note: note || null,
    }),
    "Couldn't add you to the list",
  );

export const leaveRentalWaitlist = async ({ itemId }: OfItem) =>
  dataOf(rpc('rentals_waitlist_leave', { p_item_id: required(itemId, 'itemId') }), "Couldn't remove you from the list");
