import type { ComponentType } from 'react';
import { NotYet } from '../kit/NotYet';
import type { DrillProps } from './drillProps';

export const DRILL_SCREENS: { [Kind in keyof DrillProps]: ComponentType<DrillProps[Kind]> } = {
  userlist: NotYet,
  txlist: NotYet,
  citypie: NotYet,
  cityfin: NotYet,
  modulecat: NotYet,
  userprofile: NotYet,
  nclog: NotYet,
};
