/*
 * Pairs each kind of drill with the component that draws it, so that a record's `kind` is enough
 * to find its screen.
 */
import type { ComponentType } from 'react';
import { UserProfileDrill } from '../people/record/UserProfileDrill';
import { CityFinancialsDrill } from './credits/CityFinancialsDrill';
import { NcLogDrill } from './credits/NcLogDrill';
import { TxListDrill } from './credits/TxListDrill';
import type { DrillProps } from './drillProps';
import { ModuleCategoryDrill } from './ModuleCategoryDrill';
import { CityPieDrill } from './people/CityPieDrill';
import { UserListDrill } from './people/UserListDrill';

/**
 * The mapped type ties each component to the props of its own key, so a kind in `DrillProps`
 * without a screen does not compile.
 */
export const DRILL_SCREENS: { [Kind in keyof DrillProps]: ComponentType<DrillProps[Kind]> } = {
  userlist: UserListDrill,
  txlist: TxListDrill,
  citypie: CityPieDrill,
  cityfin: CityFinancialsDrill,
  modulecat: ModuleCategoryDrill,
  userprofile: UserProfileDrill,
  nclog: NcLogDrill,
};
