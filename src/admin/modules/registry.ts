import type { ComponentType } from 'react';
import { C } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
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
  legacy: ComponentType;
};

export const MODULES: readonly ModuleEntry[] = [
  { kind: 'discover', label: 'Discover', icon: 'compass', color: C.brand, legacy: TabDiscover },
  { kind: 'marketplace', label: 'Marketplace', icon: 'pricetag', color: C.info, legacy: TabMarketplace },
  { kind: 'rentals', label: 'Rentals', icon: 'home', color: C.warning, legacy: TabRentals },
  { kind: 'jobs', label: 'Jobs', icon: 'briefcase', color: C.danger, legacy: TabJobs },
  { kind: 'events', label: 'Events', icon: 'calendar', color: C.purple, legacy: TabEvents },
  { kind: 'city_news', label: 'City News', icon: 'newspaper', color: C.neutral, legacy: TabCityNews },
];

export const moduleByKind = (kind?: string | null) => MODULES.find((entry) => entry.kind === kind) ?? null;
