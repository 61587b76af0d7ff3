/*
 * Works out from the navigation state which module the person is in. `postContextFrom` walks down
 * to the focused route, looks its name up in a table of screens for each module, and hands on the
 * route with its params. `jobsModeOf` takes such a context and picks a side, from the params first
 * and from the route's name second.
 */
import type { NavigationState, PartialState } from '@react-navigation/native';
import type { ItemModule } from '@/constants/modules';

type State = NavigationState | PartialState<NavigationState>;

/** What the person is looking at when the Post button is pressed. */
export type PostContext = {
  key: ItemModule;
  route: string;
  routeKey?: string;
  params: { mode?: string; categoryGroup?: string | null; role?: string | null };
};

/**
 * Bounds the walk: of a state that is nested deeper, the route at the twelfth level counts.
 */
const DEEPEST = 12;

/**
 * A screen that isn't listed gives no context. A name should stand under one module, as the first
 * match in key order wins.
 */
const POST_CONTEXT_ROUTES: Record<ItemModule, string[]> = {
  rentals: ['Rentals', 'RentalDetail', 'RentalManagement', 'SavedRentals', 'MyRentals', 'ActiveRental'],
  market: ['Marketplace', 'MarketplaceDetail', 'MarketplaceManagement'],
  jobs: [
    ...['JobsIntent', 'Jobs', 'JobCategory', 'JobResults', 'MyApplications', 'JobInvites', 'JobAlerts'],
    ...['JobRequestBoard', 'JobCategoryRequest', 'JobCardDetail', 'WorkerDetail', 'EmployerDetail'],
    ...['MyWorkerProfile', 'EmployerApplications', 'ApplicantCard'],
  ],
  events: ['Events', 'EventDetail'],
  discover: ['Discover', 'DiscoverScreen', 'DiscoverDetail', 'OwnerDashboard'],
  news: ['CityNews', 'NewsDetail'],
};
const MODULES = Object.keys(POST_CONTEXT_ROUTES) as ItemModule[];

const HIRING = ['EmployerApplications', 'ApplicantCard', 'EmployerDetail', 'WorkerDetail'];
const WORKING = ['MyWorkerProfile', 'MyApplications', 'JobInvites', 'JobAlerts'];

/** The screen that is shown, however deep its navigator stands in others. */
function focusedLeaf(state: State | undefined) {
  let leaf: State['routes'][number] | undefined;
  for (let level = 0; level < DEEPEST && state?.routes.length; level++) {
    const last = state.routes.length - 1;
    // With two routes, index 7 becomes 1 and -1 becomes 0; without an index the last route counts.
    leaf = state.routes[Math.min(Math.max(state.index ?? last, 0), last)];
    state = leaf?.state;
  }
  return leaf;
}

export function postContextFrom(state: State | undefined): PostContext | undefined {
  const leaf = focusedLeaf(state);
  const key = leaf && MODULES.find((module) => POST_CONTEXT_ROUTES[module].includes(leaf.name));
  return key && { key, route: leaf.name, routeKey: leaf.key, params: leaf.params ?? {} };
}

/** The side of a jobs screen, where it has one. */
export function jobsModeOf({ route, params }: PostContext): 'hire' | 'work' | undefined {
  // An explicit mode beats the route: WorkerDetail is 'hire' by its name, but 'work' with mode
  // WORK.
  const mode = params.mode?.toUpperCase();
  if (mode === 'HIRE') return 'hire';
  if (mode === 'WORK') return 'work';
  if (HIRING.includes(route)) return 'hire';
  if (WORKING.includes(route)) return 'work';
}
