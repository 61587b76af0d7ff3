/*
 * Turns a drill, which is plain data, into its screen, and turns what is tapped there into the
 * next drill. `Drill` picks the screen by `kind`, fills gaps in the record with defaults and hands
 * down callbacks that push a record or pop the current one. The stack itself belongs to the
 * caller, through `push`, `pop` and `go`.
 */
import type { Go } from '../shell/routeTarget';
import { type AdminDrill, type PersonRow, recordOf } from './drillRecords';
import { DRILL_SCREENS as Screens } from './drillScreens';

type Props = { drill?: AdminDrill; push(drill: AdminDrill): void; pop(): void; go?: Go; defaultCityId?: string | null };

/** Draws a drill and wires it to the others. Each record opens afresh, also above one of its own kind. */
export const DrillHost = ({ drill, ...host }: Props) =>
  drill ? <Drill key={JSON.stringify(drill)} drill={drill} {...host} /> : null;

/**
 * Serves as the base of the user lists opened from a city and as the fallback for a `userlist`
 * without mode or help key.
 */
const SIGN_UPS = { kind: 'userlist', mode: 'signups', helpKey: 'signups_today' } as const;

function Drill({ drill, push, pop, go, defaultCityId = null }: Props & { drill: AdminDrill }) {
  const openUser = (row: PersonRow) => push(recordOf(row));
  function openModule(moduleKind: string) {
    // Closes this drill before the shell moves to the module. Without `go`, closing is all that
    // happens.
    pop();
    go?.({ section: 'MODULES', moduleKind });
  }

  switch (drill.kind) {
    case 'userlist':
      return (
        <Screens.userlist
          mode={drill.mode ?? SIGN_UPS.mode}
          initialWindow={drill.window ?? 'day'}
          cityId={drill.cityId ?? defaultCityId}
          neighborhoodId={drill.neighborhoodId ?? null}
          tier={drill.tier ?? null}
          level={drill.level ?? null}
          helpKey={drill.helpKey ?? SIGN_UPS.helpKey}
          title={drill.title}
          onOpenUser={openUser}
          onBack={pop}
        />
      );
    case 'txlist':
      return (
        <Screens.txlist
          direction={drill.direction ?? 'mints'}
          initialWindow={drill.window ?? 'day'}
          initialCityId={drill.cityId ?? defaultCityId}
          helpKey={drill.helpKey}
          onOpenUser={openUser}
          onOpenCity={(cityId, cityName) => push({ kind: 'cityfin', cityId, cityName, window: drill.window })}
          onBack={pop}
        />
      );
    // Unlike the lists above, this one ignores `defaultCityId` and starts with no city unless the
    // record names one.
    case 'citypie':
      return (
        <Screens.citypie
          initialCityId={drill.cityId ?? null}
          onOpenCityUsers={(cityId, window) => push({ ...SIGN_UPS, cityId, window, title: 'City users' })}
          onBack={pop}
        />
      );
    case 'cityfin':
      return (
        <Screens.cityfin
          cityId={drill.cityId}
          cityName={drill.cityName}
          initialWindow={drill.window ?? 'month'}
          onOpenUser={openUser}
          onOpenModule={openModule}
          onOpenNeighborhood={(neighborhoodId, name) => {
            // "Centre" in "Pune" gives "Centre · Pune". An empty city name gives way to the id,
            // and without a neighborhood name the general title stands.
            const title = name ? `${name} · ${drill.cityName || drill.cityId}` : 'Neighborhood users';
            push({ ...SIGN_UPS, window: 'all', cityId: drill.cityId, neighborhoodId, title });
          }}
          onBack={pop}
        />
      );
    case 'modulecat':
      return <Screens.modulecat moduleKind={drill.module} onOpenModule={openModule} onBack={pop} />;
    case 'userprofile': {
      // The log takes a user object, but a profile drill knows just id and handle, so the handle
      // fills in as the full name.
      const user = { user_id: drill.userId, handle: drill.handle, full_name: drill.handle };
      return (
        <Screens.userprofile userId={drill.userId} onOpenNcLog={() => push({ kind: 'nclog', user })} onBack={pop} />
      );
    }
    case 'nclog':
      return <Screens.nclog user={drill.user} onBack={pop} />;
  }
}
