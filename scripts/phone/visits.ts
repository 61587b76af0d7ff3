import { readdirSync } from 'node:fs';
import type { TestBackend } from '../../backend/local/testing';
import type { Find, Visit } from './visit';

export const RESIDENT = 'resident@nuvato.test';

/** Every visit of the files in routes/, and a title for its test. */
export const visits: { title: string; route: string; visit: Visit }[] = [];
for (const file of readdirSync(`${import.meta.dirname}/routes`)) {
  const area = file.replace(/\.ts$/, '');
  const ofArea: Record<string, Visit | Visit[]> = (await import(`./routes/${area}.ts`)).visits;
  for (const [route, oneOrMore] of Object.entries(ofArea))
    for (const visit of [oneOrMore].flat()) {
      const details = [visit.as, JSON.stringify(visit.params), visit.tab, visit.taps?.[0]?.on].filter(Boolean);
      visits.push({ title: [`${area}: ${route}`, ...details].join(' '), route, visit });
    }
}

const visitorOf = ({ visit }: (typeof visits)[number]) => visit.as ?? RESIDENT;
export const peopleOf = (some: typeof visits) => new Set(some.map(visitorOf));

/** What a visit taps may stay chosen on the phone, such as a city. Those that only look come first. */
export const visitsOf = (person: string, some: typeof visits) =>
  some
    .filter((one) => visitorOf(one) === person)
    .sort((one, other) => Number(!!one.visit.taps) - Number(!!other.visit.taps));

/** What the navigation takes to open the route as the visit says. */
export async function targetOf({ db }: Pick<TestBackend, 'db'>, route: string, { params, tab }: Visit) {
  const find: Find = async (sql) => {
    const [row] = (await db.query(sql)).rows;
    if (!row) throw new Error(`The seed has nothing for: ${sql}`);
    return Object.values(row)[0] as string;
  };
  const found = typeof params === 'function' ? await params(find) : params;
  return tab
    ? { name: 'Main', params: { screen: tab, params: { screen: route, params: found } } }
    : { name: route, params: found };
}
