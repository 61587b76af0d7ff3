import { expect, test } from 'vitest';
import * as weights from './voteWeights';

test.each([
  ['a newcomer', weights.computeEventVP(), 3.8],
  ['level 2 next door', weights.computeEventVP({ verificationLevel: 2, isLocalNeighborhood: true }), 7.3],
  ['no standing', weights.computeEventVP({ reputation: 0, vedavOvod: -5 }), 0.5],
  ['no level', weights.computeEventVP({ verificationLevel: 0 }), 0],
  ['trust above 100', weights.weightCityNews({ verificationLevel: 2, vedavOvod: 250 }), 6],
  ['a level between two', weights.weightGeneric({ verificationLevel: 1.5, reputation: 50 }), 0.75],
  ['mixed tallies', weights.integrityScore({ vHelp: 10, vOut: 2, vBad: 2, vReport: 1 }), 4],
  ['the threshold of 100 users', weights.thresholdFromLAU(100), 21],
  ['the threshold of none', weights.thresholdFromLAU(null), 10],
  ['just below a band', weights.vpLabel(1.99), 'Newcomer'],
  ['the top band', weights.vpLabel(8), 'Expert'],
  [
    'a moderator elsewhere',
    weights.getUserCityType({ is_moderator: true, moderator_city_id: 'b', home_city_id: 'a' }, 'a'),
    'home',
  ],
])('vote weights: %s', (_, result, expected) => expect(result).toBe(expected));
