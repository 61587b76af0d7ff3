import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

/** What an area opens on purpose, each with its reason: the default export of `tests/<area>/open.ts`. */
export type OpenOnPurpose = {
  /** Functions that a guest may call. */
  guestsCall?: Reasons;
  /** Views that read with the owner's rights. */
  ownersView?: Reasons;
  /** Tables and views that show rows of other people. */
  read?: Reasons;
  /** Tables, or single `table.column`s, whose rows change by what others do: counters, limits, logs. */
  changed?: Reasons;
  /** Tables that phones write themselves, and of whose new rows somebody is told. */
  tells?: Reasons;
  /** Functions that change what is not the caller's, or pay the caller. */
  call?: Reasons;
  /** Functions named `admin_…` or `mod_…` that are not for staff alone. */
  notForStaff?: Reasons;
  /** Tables to which a banned person still adds rows. */
  bannedAdd?: Reasons;
  /** What somebody whose account is on hold adds to besides. */
  onHoldAdd?: Reasons;
  /** The same where the row names somebody who has blocked them, or a thing of theirs. */
  blockedAdd?: Reasons;
  /** Tables that a call changes again when it is sent again after a lost answer. */
  again?: Reasons;
  /** What staff may do to what is their own, as `procedure: table`. */
  ownMatter?: Reasons;
  /** Tables, or single `table.column`s, that people fill and nothing reads. */
  unread?: Reasons;
  /** Settings, by `table.column` or key, that the console saves and that change nothing for a resident. */
  idle?: Reasons;
  /** Any `table.column` that is named like a phone number or an address, and is no secret. */
  noSecret?: Reasons;
};
type Reasons = Record<string, string>;
export type List = keyof OpenOnPurpose;

const TESTS = join(import.meta.dirname, '../..');

const areas: OpenOnPurpose[] = await Promise.all(
  readdirSync(TESTS)
    .map((area) => join(TESTS, area, 'open.ts'))
    .filter((file) => existsSync(file))
    .map(async (file) => (await import(file)).default),
);

export const namesIn = (list: List) => [...new Set(areas.flatMap((area) => Object.keys(area[list] ?? {})))].sort();
export const isMeant = (list: List, name: string): boolean =>
  areas.some((area) => area[list]?.[name]) || (list === 'onHoldAdd' && isMeant('bannedAdd', name));
