import { useMemo, useState } from 'react';
import { type AdminRouteTarget, type RouteItem, translateTarget } from './routeTarget';
import { ADMIN_SUBS, type SectionKey } from './sections';

type Route = {
  section: SectionKey;
  /** The tab last chosen in each section. */
  subs: Partial<Record<SectionKey, string>>;
  moduleKind: string | null;
  tool: string | null;
  item: RouteItem | null;
  /** Another number after each `go`, so that a page which is open already begins anew. */
  visit: number;
};

function moved(route: Route, target: AdminRouteTarget): Route {
  const { section, sub } = translateTarget(target);
  const subs = sub ? { ...route.subs, [section]: sub } : route.subs;
  const { moduleKind, tool, item } = target;
  return { ...route, section, subs, moduleKind: moduleKind || null, tool: tool || null, item: item ?? null };
}

/** Where the admin is. Moving about in the console never touches the app's stack of screens. */
export function useAdminRoute(initial: SectionKey = 'TODAY') {
  const start = { section: initial, subs: {}, moduleKind: null, tool: null, item: null, visit: 0 };
  const [route, setRoute] = useState<Route>(start);
  const moves = useMemo(
    () => ({
      go: (target?: AdminRouteTarget) =>
        setRoute((now) => (target?.section ? { ...moved(now, target), visit: now.visit + 1 } : now)),
      goSection: (section: SectionKey) => setRoute((now) => moved(now, { section })),
      setSub: (sub: string) => setRoute((now) => ({ ...now, subs: { ...now.subs, [now.section]: sub } })),
      setModuleKind: (moduleKind: string | null) => setRoute((now) => ({ ...now, moduleKind })),
      /** For an admin who goes on to something else in the same section. */
      leaveCase: () => setRoute((now) => ({ ...now, tool: null, item: null })),
      setTool: (tool: string | null) => setRoute((now) => ({ ...now, tool })),
    }),
    [],
  );
  const first = ADMIN_SUBS[route.section]?.[0]?.key;
  return { ...route, ...moves, sub: first && (route.subs[route.section] ?? first) };
}
