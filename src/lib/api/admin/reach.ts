import type { ItemModule } from '@/constants/modules';
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import type { FeeSide } from './moduleFees';

/** What is left out stands for all, and so do the "*" and "all" of the rules. */
export type Scope = {
  cityId?: string | null;
  module?: ItemModule;
  category?: string | null;
  subcategory?: string | null;
  /** What a category's own price is for. Posts where a rule goes before it are left out. */
  side?: FeeSide;
  /** Only people whose level is lower. */
  belowLevel?: number;
  /** Only people with an older build, as far as their phones get notifications. */
  belowVersion?: string;
};
export type Reach = {
  /** Its name; null for all cities. */
  city: string | null;
  cities: number;
  people: number;
  /** Those of the module that can be found now. */
  posts: number;
  /** Those for which a rule holds in place of the price that changes. */
  under_rules: number;
};

const oneOf = (id: string | null | undefined) => (id === '*' || id === 'all' ? null : (id ?? null));

/** Whom a change reaches. */
export const countReach = ({ cityId, module, category, subcategory, side, belowLevel, belowVersion }: Scope) =>
  dataOf(
    rpc('admin_reach', {
      p_city_id: oneOf(cityId),
      p_module: module ?? null,
      p_category: oneOf(category),
      p_subcategory: oneOf(subcategory),
      p_side: side ?? null,
      p_below_level: belowLevel ?? null,
      p_below_version: belowVersion ?? null,
    }),
  );
