import { expect, it } from 'vitest';
import { choicesFor, missingLevel } from './postChoices';

const labels = (...context: Parameters<typeof choicesFor>) => choicesFor(...context).map(({ label }) => label);

it('offers everything, or what belongs to the screen, the side of the person first', () => {
  expect(labels()).toHaveLength(6);
  expect(labels({ key: 'news', route: 'CityNews', params: {} })).toEqual(['psox_report_news']);
  const hiring = ['psox_hire_gig', 'psox_hire_regular'];
  expect(labels({ key: 'jobs', route: 'Jobs', params: {} })).toEqual([...hiring, 'psox_offer_work']);
  expect(labels({ key: 'jobs', route: 'JobAlerts', params: {} })).toEqual(['psox_offer_work', ...hiring]);
});

it('asks for the higher of both levels, and of guests for none', () => {
  const levels = { rentals: 1, market: 1, jobs: 1, events: 1, discover: 1, news: 2 };
  const missing = (myLevel: number | null) =>
    choicesFor({ key: 'jobs', route: 'Jobs', params: {} }).map((choice) => missingLevel(choice, { levels, myLevel }));
  expect(missing(0)).toEqual([1, 2, undefined]);
  expect(missing(1)).toEqual([undefined, 2, undefined]);
  expect(missing(2)).toEqual([undefined, undefined, undefined]);
  expect(missing(null)).toEqual([undefined, undefined, undefined]);
});
