/*
 * Switches between the five task views with one segmented control. The starting view can come from
 * the case sent to this tab.
 */
import { useState } from 'react';
import { Page } from '../../kit/Page';
import { useSentCase } from '../../shell/sentCase';
import { CampaignsView } from './CampaignsView';
import { DashboardView } from './DashboardView';
import { ModsView } from './ModsView';
import { ReportsView } from './ReportsView';
import { Seg } from './taskWidgets';
import { VerifyView } from './VerifyView';

/**
 * The keys must match the values in OPTIONS, since the chosen value is used directly as the index.
 */
const VIEWS = {
  DASHBOARD: DashboardView,
  CAMPAIGNS: CampaignsView,
  VERIFY: VerifyView,
  MODS: ModsView,
  REPORTS: ReportsView,
};
const OPTIONS = [
  { value: 'DASHBOARD', label: '📊 Board' },
  { value: 'CAMPAIGNS', label: '🎯 Tasks' },
  { value: 'VERIFY', label: '✅ Verify' },
  { value: 'MODS', label: '🛡️ Mods' },
  { value: 'REPORTS', label: '🚩 Reports' },
] as const;

/** Task HQ. A view starts afresh each time it is chosen. */
export function TabTaskCampaigns() {
  const tool = useSentCase()?.tool;
  // The sent tool is looked up among the options, so an absent or unknown one falls back to
  // DASHBOARD. As an initial state it counts on mount alone; a tool that changes later does not
  // move the view.
  const [view, setView] = useState(OPTIONS.find(({ value }) => value === tool)?.value ?? 'DASHBOARD');
  const Chosen = VIEWS[view];
  return (
    <Page>
      <Seg value={view} options={OPTIONS} onChange={setView} />
      <Chosen />
    </Page>
  );
}
