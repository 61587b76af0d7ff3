/*
 * Lays out the System section as a table of facets and hands it to SectionFrame. Each facet names
 * the page to show and, for most, a caption; HEALTH and V3 hold several pages under one heading,
 * the others a single one. Requests to open a record come back from the pages through
 * requestDrill, and the screen passes those for a person on to its own caller.
 */
import type { SectionProps } from '../shell/pageProps';
import { type Facets, SectionFrame } from '../shell/SectionFrame';
import { AuditTrails } from './AuditTrails';
import { CitiesTab } from './cities/CitiesTab';
import { ExperimentsTab } from './experiments/ExperimentsTab';
import { HealthTab } from './health/HealthTab';
import { MediaCleanupPanel } from './health/MediaCleanupPanel';
import { PerformancePanel } from './health/PerformancePanel';
import { TrustPanel } from './health/TrustPanel';
import { V3BridgesTab } from './liveConfig/V3BridgesTab';
import { V3FeesTab } from './liveConfig/V3FeesTab';
import { V3FormsTab } from './liveConfig/V3FormsTab';
import { V3RatingsTab } from './liveConfig/V3RatingsTab';
import { AppVersionPanel } from './version/AppVersionPanel';

/**
 * Shared by the Forms, Bridges and Ratings pages; the fee matrix has its own caption because its
 * values are also edited elsewhere.
 */
const LIVE = 'Live V3 configuration. Saves take effect immediately for everyone.';

/**
 * A page's scroll flag has to fit what the page renders. HealthTab, TrustPanel, CitiesTab and
 * ExperimentsTab wrap their content in a Page of their own and go without it, while
 * PerformancePanel, MediaCleanupPanel and AuditTrails return bare content and set it. Moving a
 * Page into or out of one of these means changing its entry here too. PerformancePanel is reached
 * twice: by its own entry, and at the foot of HealthTab under SNAPSHOT.
 */
const FACETS: Facets = {
  HEALTH: [
    {
      value: 'SNAPSHOT',
      label: 'Snapshot',
      Page: HealthTab,
      ofAllCities: true,
      caption: 'Live system health: jobs, errors and queue depth.',
    },
    {
      value: 'PERFORMANCE',
      label: 'Performance',
      Page: PerformancePanel,
      ofAllCities: true,
      scroll: true,
      caption: 'Client and edge-function performance over time.',
    },
    {
      value: 'TRUST',
      label: 'Trust',
      Page: TrustPanel,
      ofAllCities: true,
      caption: 'Trust rank distribution and the accounts driving it. Tap a person to open their record.',
    },
    {
      value: 'VERSION',
      label: 'App version',
      Page: AppVersionPanel,
      scroll: true,
      caption: 'Which app versions must update, and which are asked to.',
    },
    {
      value: 'MEDIA',
      label: 'Media',
      Page: MediaCleanupPanel,
      scroll: true,
      caption: 'Unused uploads waiting to be deleted, and anything the safety net refused to delete.',
    },
  ],
  CITIES: {
    Page: CitiesTab,
    caption:
      'Cities and their thresholds. Withdraw fee is edited in Money › Fees, not here — there is only one fee editor.',
  },
  AB: { Page: ExperimentsTab, caption: 'Running experiments and their results.' },
  V3: [
    { value: 'FORMS', label: 'Forms', Page: V3FormsTab, scroll: true, caption: LIVE },
    {
      value: 'FEES',
      label: 'Fee matrix',
      Page: V3FeesTab,
      scroll: true,
      caption:
        'The per-module fee matrix. These are the same values Money › Fees edits — change them in one place only.',
    },
    { value: 'BRIDGES', label: 'Bridges', Page: V3BridgesTab, scroll: true, caption: LIVE },
    { value: 'RATINGS', label: 'Ratings', Page: V3RatingsTab, scroll: true, caption: LIVE },
  ],
  AUDIT: { Page: AuditTrails, scroll: true },
};

/** The platform's own health, and the settings that belong to no module. */
export const SystemScreen = (props: SectionProps) => (
  <SectionFrame
    facets={FACETS}
    requestDrill={(drill) =>
      drill.kind === 'userprofile' && props.onOpenPerson({ id: drill.userId, handle: drill.handle })
    }
    {...props}
  />
);
