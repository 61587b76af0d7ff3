import type { ComponentType } from 'react';
import { onDemand } from './onDemand';
import type { RootRoutes, TabOnlyRoutes } from './routes';

type Entry<Params> = { screen: ComponentType; initialParams?: Partial<Params> };
export type Entries<Routes> = { [Name in keyof Routes]: Entry<Routes[Name]> };

/** What an area's `routes.ts` gives to the shell. Several routes may share a screen and differ in what it opens with. */
export type AreaRoutes = Partial<Entries<RootRoutes & TabOnlyRoutes>>;

/** Makes route entries of the screens in an area's `screens.ts`, which is loaded when the first of them opens. */
export function areaScreens<Screens>(load: () => Promise<Screens>) {
  return (name: keyof Screens) => ({ screen: onDemand(async () => (await load())[name] as ComponentType) });
}
