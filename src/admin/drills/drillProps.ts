/*
 * Types the contract between the host and the drill screens: one entry for each kind of drill, put
 * together from small shared sets of callbacks. The screens look up their props by the entry's
 * key, so renaming a key breaks the screens that use it.
 */
import type { WindowKey } from '../kit/windows';
import type { DrillUser, PersonRow, TxDirection, UserListMode } from './drillRecords';

type Back = { onBack(): void };
type OpensUsers = { onOpenUser(row: PersonRow): void };
type OpensModules = { onOpenModule(kind: string): void };

/** What the host hands to the screen of each kind of drill. */
export type DrillProps = {
  userlist: Back &
    OpensUsers & {
      mode: UserListMode;
      initialWindow: WindowKey;
      cityId: string | null;
      neighborhoodId: string | null;
      tier: string | null;
      level: number | null;
      helpKey: string;
      title?: string;
    };
  /**
   * The screen starts from the city given but leaves it out for the "every" direction. Without a
   * help key it uses that of its direction.
   */
  txlist: Back &
    OpensUsers & {
      direction: TxDirection;
      initialWindow: WindowKey;
      initialCityId: string | null;
      helpKey?: string;
      onOpenCity(cityId: string, cityName?: string | null): void;
    };
  citypie: Back & { initialCityId: string | null; onOpenCityUsers(cityId: string | null, window: WindowKey): void };
  /**
   * The name is a stopgap for the title until the report brings its own, and the window is a
   * starting value that the screen then keeps itself.
   */
  cityfin: Back &
    OpensUsers &
    OpensModules & {
      cityId: string;
      cityName?: string | null;
      initialWindow: WindowKey;
      onOpenNeighborhood(neighborhoodId: string, name?: string | null): void;
    };
  modulecat: Back & OpensModules & { moduleKind: string };
  userprofile: Back & { userId: string; onOpenNcLog(): void };
  nclog: Back & { user: DrillUser };
};
