/*
 * Ties each tab of this section to its page and caption, and leaves the drawing to `SectionFrame`,
 * which also gets the section's props unchanged. The keys are the tab names that links use, such
 * as `COMPOSE` and `HEALTH` in `CampaignLinks`, so both must change together.
 */
import type { SectionProps } from '../shell/pageProps';
import { type Facets, SectionFrame } from '../shell/SectionFrame';
import { CampaignLinks } from './CampaignLinks';
import { ComposeTab } from './compose/ComposeTab';
import { OffersTab } from './offers/OffersTab';
import { HealthTab } from './pushes/HealthTab';
import { OptInsTab } from './pushes/OptInsTab';

/**
 * `CAMPAIGNS` sets `scroll` because its page is bare cards, whereas `ComposeTab` brings its own
 * `Page`.
 */
const FACETS: Facets = {
  COMPOSE: {
    Page: ComposeTab,
    caption:
      'Compose a broadcast and see what was sent. Category decides who receives it — system messages ignore marketing opt-outs.',
  },
  OFFERS: {
    Page: OffersTab,
    caption:
      "Offers with their delivery and claim numbers. The same offers are configured per module on that module's page.",
  },
  HEALTH: {
    Page: HealthTab,
    ofAllCities: true,
    caption: 'Push pipeline: sent, delivered, opened, retried and failed.',
  },
  OPTIN: {
    Page: OptInsTab,
    ofAllCities: true,
    caption: 'Per-category opt-in rates. These are DPDP defaults — changing them changes who can lawfully be reached.',
  },
  CAMPAIGNS: { Page: CampaignLinks, scroll: true },
};

/** Pushes and offers, and whether they arrive. */
export const ReachScreen = (props: SectionProps) => <SectionFrame facets={FACETS} {...props} />;
