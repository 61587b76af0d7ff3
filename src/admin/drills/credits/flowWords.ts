import type { ModuleTopic } from '@/constants/modules';
import { C, SHARE_COLOURS } from '@/design/theme/admin';
import { dateLabel, shortCredits } from '../../kit/formats';

export const netColour = (net: number) => (net === 0 ? C.textBody : net > 0 ? C.success : C.danger);

export const signedCredits = (net: number) => (net === 0 ? '' : net > 0 ? '+' : '−') + shortCredits(Math.abs(net));

export const seriesColour = (place: number) => SHARE_COLOURS[place % SHARE_COLOURS.length] ?? C.brand;

/** A type's or a table's name as words. */
export const spaced = (name: string) => name.replace(/_/g, ' ');

export const movedAt = (moment: string) =>
  dateLabel(moment, { day: '2-digit', month: 'short', hour: '2-digit', minute: '2-digit', hour12: false });

/** How the names of each module's tables begin. */
const TABLE_PREFIXES: Record<ModuleTopic, string> = {
  discover: 'discover_',
  events: 'events',
  marketplace: 'marketplace',
  rentals: 'rental',
  jobs: 'job_',
  city_news: 'city_news',
};

/** The module to which the moves of a table belong. */
export const mapRelatedTableToModule = (table: string | null) =>
  Object.entries(TABLE_PREFIXES).find(([, prefix]) => table?.toLowerCase().startsWith(prefix))?.[0] ?? null;
