/*
 * Gives each review module its colours, icon and text keys.
 */
import { MODULE, type ModuleTheme } from '@/design/theme/theme';
import type { ReviewModule } from '@/lib/api/moderation/reviewQueue';

/**
 * The appended `55` is a hex alpha of one third, so `accent` must be a six-digit hex colour.
 */
const colours = ({ accent, dark, tint }: ModuleTheme) => ({ accent, accentDark: dark, tint, border: `${accent}55` });

export const MODULE_THEME = {
  event: { ...colours(MODULE.events), icon: 'calendar', label: 'rqc_event', sub: 'rqc_event_sub' },
  discover: { ...colours(MODULE.discover), icon: 'compass', label: 'rqc_place', sub: 'rqc_place_sub' },
} as const satisfies Record<ReviewModule, object>;
