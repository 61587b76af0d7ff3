import type { FeeGridRow } from '@/lib/api/admin/jobPrices';
import type { FeeColumn } from '@/lib/api/admin/jobsPage';
import { plural } from '@/lib/values/numbers';
import { changeLines, confirmReach } from '../../kit/confirmReach';
import { wholeNumber } from '../frame/wording';

export type Fees = Record<FeeColumn, number | null>;
export type FeeTexts = Record<FeeColumn, string>;

/** What the pricing procedures take for "inherit again". */
export const CLEAR = -1;
export const NO_FEE = 'A fee is a whole number from 0 up. Leave it blank to inherit.';

export const FEES = [
  { column: 'gig_post_fee_nc', name: 'gig', cell: 'Gig post', bulk: 'Gig post' },
  { column: 'regular_post_fee_nc', name: 'regular', cell: 'Reg post', bulk: 'Regular post' },
  { column: 'worker_unlock_fee_nc', name: 'worker_unlock', cell: 'Seeker 🔓', bulk: 'Seeker unlock' },
  { column: 'employer_unlock_fee_nc', name: 'employer_unlock', cell: 'Hirer 🔓', bulk: 'Hirer unlock' },
] as const;

const eachFee = <Value>(value: (column: FeeColumn) => Value) =>
  Object.fromEntries(FEES.map(({ column }) => [column, value(column)])) as Record<FeeColumn, Value>;

export const feeTexts = (fees?: Fees): FeeTexts => eachFee((column) => String(fees?.[column] ?? ''));

/** A blank text is a fee of null. Returns null if any text is not a fee. */
export function readFees(texts: FeeTexts, { mayClear = false } = {}): Fees | null {
  const fees = eachFee((column) =>
    mayClear && texts[column].trim() === String(CLEAR) ? CLEAR : wholeNumber(texts[column]),
  );
  return FEES.some(({ column }) => fees[column] === null && texts[column].trim()) ? null : fees;
}

const LABELS = Object.fromEntries(FEES.map(({ column, bulk }) => [column, bulk]));

/** What people pay for it: a blank fee is the inherited one. */
const charged = (fees: Partial<Fees>, inherited: FeeGridRow | undefined) =>
  Object.fromEntries(
    FEES.filter(({ column }) => column in fees).map(({ column, name }) => [
      column,
      fees[column] ?? inherited?.[`global_${name}_nc`],
    ]),
  );

/** Asks before the prices of a category or of one of its roles are changed. `supply` counts its jobs and workers. */
export const confirmFees = (
  title: string,
  cityId: string | null,
  before: Fees,
  edited: Partial<Fees>,
  supply: FeeGridRow | undefined,
) =>
  confirmReach(
    `Change the prices of ${title}?`,
    { cityId },
    {
      changes: changeLines(LABELS, charged(before, supply), charged(edited, supply)),
      says:
        supply &&
        (({ city, cities }) =>
          `${supply.category_group}: ${plural(supply.live_jobs, 'live job')}, ${plural(supply.live_workers, 'worker')} in ${city ?? `all ${cities} cities`}.`),
    },
  );

export const areBlank = (fees: Fees) => FEES.every(({ column }) => fees[column] === null);

/** Two sections edit the same fees, each from its own read. Saving an untouched one would undo the other's change. */
export const editedFees = (fees: Fees, stored: Fees): Partial<Fees> =>
  Object.fromEntries(
    FEES.filter(({ column }) => fees[column] !== stored[column]).map(({ column }) => [column, fees[column]]),
  );

/** For the pricing procedures, to which null means "as it is". */
export function feeChanges(fees: Partial<Fees>, blank: typeof CLEAR | null) {
  const sent = eachFee((column) => (column in fees ? (fees[column] ?? blank) : null));
  return {
    gigPostNc: sent.gig_post_fee_nc,
    regularPostNc: sent.regular_post_fee_nc,
    workerUnlockNc: sent.worker_unlock_fee_nc,
    employerUnlockNc: sent.employer_unlock_fee_nc,
  };
}
