/** The whole days that a balance lasts at the window's rate of minting. Null where nothing was minted. */
export const runwayDays = (balance: number, minted: number, days: number) =>
  minted > 0 ? Math.floor((balance * days) / minted) : null;

export function runwayHealth(runway: number | null) {
  if (runway === null || runway > 90) return 90;
  return runway > 30 ? 60 : 30;
}

/** Null while there is nothing to worry about. */
export function runwayWarning(runway: number | null) {
  if (runway === null || runway >= 90) return null;
  return runway < 30 ? 'bad' : 'warn';
}
