import type { WindowKey } from '../kit/windows';

type Id = string | null;
export type UserListMode = 'signups' | 'active' | 'byTier' | 'byLevel';
/** 'all' is what went between people and the system; 'every' the whole ledger. */
export type TxDirection = 'mints' | 'spends' | 'all' | 'every';
export type DrillUser = { user_id: string; handle?: string | null; full_name?: string | null };

/** What to show behind a figure. The host fills in what a record leaves out. */
export type AdminDrill =
  | {
      kind: 'userlist';
      mode?: UserListMode;
      window?: WindowKey;
      cityId?: Id;
      neighborhoodId?: Id;
      tier?: string | null;
      level?: number | null;
      helpKey?: string;
      title?: string;
    }
  | { kind: 'txlist'; direction?: TxDirection; window?: WindowKey; cityId?: Id; helpKey?: string }
  | { kind: 'citypie'; cityId?: Id }
  | { kind: 'cityfin'; cityId: string; cityName?: string | null; window?: WindowKey }
  | { kind: 'modulecat'; module: string }
  | { kind: 'userprofile'; userId: string; handle?: string | null }
  | { kind: 'nclog'; user: DrillUser };

/** A row of any list of people. */
export type PersonRow = { handle?: string | null } & ({ user_id: string } | { id: string });

export const recordOf = (row: PersonRow): AdminDrill => ({
  kind: 'userprofile',
  userId: 'user_id' in row ? row.user_id : row.id,
  handle: row.handle,
});
