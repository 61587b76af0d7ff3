import type { RootRoutes, TabOnlyRoutes, TabRoutes } from '@/shared/navigation/routes';

/** A part of a text, or a pattern for it. The app is in Hindi. */
export type Words = string | RegExp;

/** Runs a query on the seeded database, past all access rules, and answers the first value of its first row. */
export type Find = (sql: string) => Promise<string>;

/** One opening of a route in the Android app. */
export type Visit<Params = object | undefined> = {
  /** Who is signed in: one of the seed's people by email, or "guest". The README's resident, unless said otherwise. */
  as?: string;
  params?: Params | ((find: Find) => Promise<Params>);
  /** Opens it in this tab of the main screen, not above it. */
  tab?: keyof TabRoutes;
  /** Where it ends, if the route only leads on to another. */
  leadsTo?: string;
  /** Words that show only when the screen has what it came for: those of its data are best. */
  shows: Words;
  /** What is then tapped, one after the other, by its label or its words, and what shows after each tap. */
  taps?: {
    on: Words;
    shows: Words;
    /** Far down a long list, of which a browser draws only what is near: there the visit ends before it. */
    isFarDown?: boolean;
  }[];
};

type OneOrMore<Item> = Item | Item[];
type NeededParams<Params> = undefined extends Params ? unknown : { params: unknown };

/** What a file in routes/ exports as `visits`. */
export type Visits = {
  [Name in keyof RootRoutes]?: OneOrMore<Visit<RootRoutes[Name]> & NeededParams<RootRoutes[Name]>>;
} & {
  [Name in keyof TabOnlyRoutes]?: OneOrMore<Visit<TabOnlyRoutes[Name]> & { tab: keyof TabRoutes }>;
};
