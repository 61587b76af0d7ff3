/*
 * Gathers the pricing, catalogue, review and request tools of the jobs module under one set of
 * tabs. The chosen city is held here and so survives a change of tab, though the panels themselves
 * are mounted one at a time. The catalogue takes no city, as it is the same for all of them. A
 * warning stands above the tabs while the grievance details are incomplete, but it blocks nothing.
 */
import { useState } from 'react';
import { grievanceIncomplete } from '@/constants/jobs/jobsLegal';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { AdminCityPicker } from '../../../kit/AdminCityPicker';
import { AdminText } from '../../../kit/AdminText';
import { SubTabs } from '../../../kit/SubTabs';
import { useSentCase } from '../../../shell/sentCase';
import { Section } from '../Section';
import { FeesPanel } from './FeesPanel';
import { RequestsPanel } from './RequestsPanel';
import { ReviewPanel } from './ReviewPanel';
import { TaxonomyPanel } from './TaxonomyPanel';

/**
 * The keys are literal types, so the tab state can hold no other value.
 */
const JOBS_V3_TABS = [
  { key: 'fees', label: 'Pricing' },
  { key: 'taxonomy', label: 'Catalogue' },
  { key: 'review', label: 'Review' },
  { key: 'requests', label: 'Requests' },
] as const;

/** Prices, the catalogue and what waits to be filed. It has a city of its own, not the app's. */
export function JobsAdminV3() {
  const sent = useSentCase();
  // A case sent here can name its tool: "review" opens Review, while an unknown name or no case
  // opens Pricing. It is read at mount, so the admin's later choices stand.
  const [tab, setTab] = useState(JOBS_V3_TABS.find(({ key }) => key === sent?.tool)?.key ?? 'fees');
  // Null means all cities, and in Pricing that edits the default price.
  const [city, setCity] = useState<{ id: string; name: string } | null>(null);
  const cityId = city?.id ?? null;
  return (
    <Section icon="options" title="Jobs — V3 controls">
      {grievanceIncomplete() && (
        <Row gap={S.sm} pad={S.md} radius={R.md} background={C.badSoft}>
          <Icon name="warning" size={16} color={C.badText} />
          <AdminText grow look="meta" color={C.badText}>
            Grievance Officer details are still placeholders in src/constants/jobs/jobsLegal. The IT Rules require a
            named officer and contact to be published before launch.
          </AdminText>
        </Row>
      )}
      <Stack style={{ marginHorizontal: -S.xl }}>
        <SubTabs tabs={JOBS_V3_TABS} active={tab} onChange={(key) => setTab(key)} />
      </Stack>
      <AdminCityPicker label="City" selectedCityId={cityId} onPick={setCity} />
      {tab === 'fees' && <FeesPanel cityId={cityId} cityName={city?.name ?? ''} />}
      {tab === 'taxonomy' && <TaxonomyPanel />}
      {tab === 'review' && <ReviewPanel cityId={cityId} />}
      {tab === 'requests' && <RequestsPanel cityId={cityId} />}
    </Section>
  );
}
