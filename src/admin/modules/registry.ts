/*
 * Builds the list of admin modules by joining shared names with the icon, colour and Manage page
 * kept here. The list is computed once, when the module loads, and the lookup searches it by kind.
 */
import type { ComponentType } from 'react';
import { type ItemModule, MODULES as NAMES } from '@/constants/modules';
import { C } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { ITEM_MODULES } from '@/lib/items/itemLinks';
import type { Go } from '../shell/routeTarget';
import { TabEvents } from './events/TabEvents';
import { TabJobs } from './jobs/TabJobs';
import { TabMarketplace } from './market/TabMarketplace';
import { TabCityNews } from './news/TabCityNews';
import { TabDiscover } from './places/TabDiscover';
import { TabRentals } from './rentals/TabRentals';

export type ModuleEntry = {
  kind: string;
  label: string;
  icon: Glyph;
  color: string;
  /** The page of its Manage view. The view scrolls it and gives it margins. */
  legacy: ComponentType<{ go: Go }>;
};

/**
 * Keyed by the full ItemModule union, so adding a module there fails type checking until its page
 * is given here.
 */
const PAGES: Record<ItemModule, Pick<ModuleEntry, 'icon' | 'color' | 'legacy'>> = {
  discover: { icon: 'compass', color: C.brand, legacy: TabDiscover },
  market: { icon: 'pricetag', color: C.info, legacy: TabMarketplace },
  rentals: { icon: 'home', color: C.warning, legacy: TabRentals },
  jobs: { icon: 'briefcase', color: C.danger, legacy: TabJobs },
  events: { icon: 'calendar', color: C.purple, legacy: TabEvents },
  news: { icon: 'newspaper', color: C.neutral, legacy: TabCityNews },
};

/**
 * The order comes from ITEM_MODULES, not from PAGES. An entry's kind is the module's topic, which
 * need not equal its key.
 */
export const MODULES: readonly ModuleEntry[] = ITEM_MODULES.map((module) => ({
  kind: NAMES[module].topic,
  label: NAMES[module].name,
  ...PAGES[module],
}));

/**
 * Gives null for a missing or unknown kind, so callers must handle having no module.
 */
export const moduleByKind = (kind?: string | null) => MODULES.find((entry) => entry.kind === kind) ?? null;
