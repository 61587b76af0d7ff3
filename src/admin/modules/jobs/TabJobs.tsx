/*
 * Lays out the jobs admin page as one column of sections, from the V3 controls down to the audit
 * log. The city selected for the page goes to the statistics, fee and category sections. The V3
 * controls at the top take no city from here, because they have a picker of their own.
 */
import { LiveListings } from '../frame/listings/LiveListings';
import { ModulePage, useSelectedCityId } from '../frame/ModulePage';
import { JobsAdminV3 } from './controls/JobsAdminV3';
import { JOB_LISTINGS } from './jobListings';
import { AuditLogSection } from './sections/AuditLogSection';
import { CategorySection } from './sections/CategorySection';
import { ConfigPenaltySection } from './sections/ConfigPenaltySection';
import { DocVerifySection } from './sections/DocVerifySection';
import { FeeConfigSection } from './sections/FeeConfigSection';
import { PenaltyConfigSection } from './sections/PenaltyConfigSection';
import { QuickActionsSection } from './sections/QuickActionsSection';
import { ReportQueueSection } from './sections/ReportQueueSection';
import { ReputationRulesSection } from './sections/ReputationRulesSection';
import { StatsSection } from './sections/StatsSection';

export function TabJobs() {
  // Called outside the frame rendered below, so the value has to come from above this component.
  const cityId = useSelectedCityId();
  // The keys are fixed strings, so a change of city does not remount the sections that have them.
  return (
    <ModulePage>
      <JobsAdminV3 key="review requests" />
      <StatsSection cityId={cityId} />
      {/* One that looks like a scam is taken down here. The review panel only files it under another role. */}
      <LiveListings listings={JOB_LISTINGS} opensCase={({ isFlagged }) => isFlagged} />
      <FeeConfigSection cityId={cityId} />
      <PenaltyConfigSection key="penalties" />
      <ReputationRulesSection />
      <CategorySection cityId={cityId} />
      <DocVerifySection key="items" />
      <ReportQueueSection key="reports" />
      <ConfigPenaltySection />
      <QuickActionsSection />
      <AuditLogSection />
    </ModulePage>
  );
}
