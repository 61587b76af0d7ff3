import { useMemo, useState } from 'react';
import { type AdminRouteTarget, translateTarget } from './routeTarget';
import { ADMIN_SUBS, type SectionKey } from './sections';

type Route = {
  section: SectionKey;
  /** The tab last chosen in each section. */
  subs: Partial<Record<SectionKey, string>>;
  moduleKind: string | null;
  tool: string | null;
};

function moved(route: Route, target: AdminRouteTarget): Route {
  const { section, sub } = translateTarget(target);
  const subs = sub ? { ...route.subs, [section]: sub } : route.subs;
  return { section, subs, moduleKind: target.moduleKind || null, tool: target.tool || null };
}

/** Where the admin is. Moving about in the console never touches the app's stack of screens. */
export function useAdminRoute(initial: SectionKey = 'TODAY') {
  const [route, setRoute] = useState<Route>({ section: initial, subs: {}, moduleKind: null, tool: null });
  const moves = useMemo(
    () => ({
      go: (target?: AdminRouteTarget) => setRoute((now) => (target?.section ? moved(now, target) : now)),
      goSection: (section: SectionKey) => setRoute((now) => moved(now, { section })),
      setSub: (sub: string) => setRoute((now) => ({ ...now, subs: { ...now.subs, [now.section]: sub } })),
      setModuleKind: (moduleKind: string | null) => setRoute((now) => ({ ...now, moduleKind })),
      setTool: (tool: string | null) => setRoute((now) => ({ ...now, tool })),
    }),
    [],
  );
  const first = ADMIN_SUBS[route.section]?.[0]?.key;
  return { ...route, ...moves, sub: first && (route.subs[route.section] ?? first) };
}
