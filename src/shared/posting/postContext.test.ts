/*
 * Builds small navigation states by hand and checks which module the focused screen gives, then
 * which side a jobs screen is on. `state` turns nested screen names into routes, and the first
 * table feeds its results to `postContextFrom`.
 */
import type { NavigationState } from '@react-navigation/native';
import { expect, it } from 'vitest';
import { jobsModeOf, postContextFrom } from './postContext';

type Screen = string | { name: string; index?: number; inside?: Screen[] };

/** A navigation state with the last screen of each level on top, unless it says otherwise. */
function state(screens: Screen[], index?: number): NavigationState {
  const routes = screens.map((screen) => {
    if (typeof screen === 'string') return { key: `${screen}-1`, name: screen };
    return { name: screen.name, state: screen.inside && state(screen.inside, screen.index) };
  });
  return { index, routes } as unknown as NavigationState;
}

/**
 * Home is the first of two tabs, so index 0 is needed to keep Wallet from being taken as the
 * focused one.
 */
const inHome = (...inside: Screen[]) => [{ name: 'Main', inside: [{ name: 'Home', inside }, 'Wallet'], index: 0 }];
/**
 * The levels count down from the top: with 13, the first eleven are Main, the twelfth is Events,
 * the thirteenth Main again and the fourteenth Jobs. A walk that went on too far would therefore
 * end in 'jobs'.
 */
const deep = (levels: number): Screen[] =>
  levels === 0 ? ['Jobs'] : [{ name: levels === 2 ? 'Events' : 'Main', inside: deep(levels - 1) }];

it.each([
  ['the screen on top, inside its tab', state(inHome('HomeScreen', 'Rentals')), 'rentals'],
  ['a screen above the main screen', state([...inHome('Rentals'), 'MarketplaceDetail']), 'market'],
  ['no module', state(inHome('Rentals', 'HireChat')), undefined],
  ['the last one where the place is unknown or too high', state(['Jobs', 'CityNews'], 7), 'news'],
  ['the first one where it is too low', state(['Jobs', 'CityNews'], -1), 'jobs'],
  ['what stands at the twelfth level, however deep it goes on', state(deep(13)), 'events'],
  ['nothing before there is anything', undefined, undefined],
])('posts into %s', (_, state, key) => {
  expect(postContextFrom(state)?.key).toBe(key);
});

it.each([
  ['Jobs', { mode: 'hire' }, 'hire'],
  ['WorkerDetail', { mode: 'WORK' }, 'work'],
  ['WorkerDetail', {}, 'hire'],
  ['JobInvites', {}, 'work'],
  ['Jobs', {}, undefined],
])('%s with %j is on the side %s', (route, params, side) => {
  expect(jobsModeOf({ key: 'jobs', route, params })).toBe(side);
});
