import { C } from '@/design/theme/jobs';
import type { Amount } from '@/lib/values/numbers';

const BANDS = [
  { from: 80, colour: C.success, label: 'wcpx_excellent' },
  { from: 60, colour: C.info, label: 'wcpx_strong' },
  { from: 40, colour: C.primary, label: 'wcpx_building' },
] as const;
const NEW = { colour: C.text3, label: 'wcpx_new' } as const;

export const scoreBand = (score: Amount) => BANDS.find(({ from }) => Number(score) >= from) ?? NEW;
