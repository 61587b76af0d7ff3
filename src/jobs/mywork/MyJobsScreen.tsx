/*
 * Puts five lists of a person's own job matters behind tabs and shows one at a time. `TABS` drives
 * both the tab bar and the choice of list. The counts are loaded here, apart from the lists, and
 * their `reload` is passed down as `onChanged`, so a change made on a card also corrects the
 * numbers on the tabs. `ApplicationsTab` is given it too but takes no props.
 */
import { useState } from 'react';
import { Screen } from '@/design/basics/Screen';
import { byCount } from '@/design/language/text';
import { type TextKey, useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { useScreenTrack } from '@/lib/analytics';
import { v3MyWorkCounts } from '@/lib/api/jobs/myWork';
import AppHeader from '@/shared/header/AppHeader';
import { useOpened } from '@/shared/navigation/useOpened';
import { JobTabs } from '../kit/jobsKit';
import { useJobsRoute } from '../kit/mode';
import { useMine } from '../kit/useMine';
import { AlertsTab } from './AlertsTab';
import { ApplicationsTab } from './ApplicationsTab';
import { BoardTab } from './BoardTab';
import { InvitesTab } from './InvitesTab';
import { PostedTab } from './PostedTab';

/**
 * `count` names a field of the loaded counts, and `value` is what a route passes as `initialTab`.
 * `as const` keeps these as exact strings, so `count` can index the counts, while `satisfies`
 * still checks each text key and icon.
 */
const TABS = [
  {
    value: 'applications',
    text: 'mjx_applied',
    icon: 'document-text-outline',
    count: 'applications',
    List: ApplicationsTab,
  },
  { value: 'invites', text: 'mjx_invites', icon: 'mail-outline', count: 'invites', List: InvitesTab },
  { value: 'posted', text: 'mjx_my_job_posts', icon: 'briefcase-outline', count: 'awaiting_me', List: PostedTab },
  { value: 'posts', text: 'mjx_board', icon: 'megaphone-outline', count: 'board', List: BoardTab },
  { value: 'alerts', text: 'mjx_alerts', icon: 'notifications-outline', count: 'alerts', List: AlertsTab },
] as const satisfies ({ text: TextKey; icon: Glyph } & Record<string, unknown>)[];

/** A person's own jobs: what they have applied for, were invited to and have posted, and their alerts. */
export function MyJobsScreen() {
  useScreenTrack('my_jobs', 'jobs');
  const t = useText();
  // The route's tab is only the starting value; after that the state holds what the person picks.
  const [chosen, choose] = useState<string | undefined>(useJobsRoute<'MyApplications'>().initialTab);
  // With no tab given, or one that isn't in `TABS`, the first tab is shown.
  const { value, List } = TABS.find((tab) => tab.value === chosen) ?? TABS[0];
  // Only these two tabs have an address to report; for the others the lookup gives undefined.
  useOpened({ applications: '/jobs/my-applications', invites: '/jobs/invites' }[value as string]);
  const counts = useMine(v3MyWorkCounts);
  // Until the counts have loaded, and for a guest, this is 0 and the subtitle is left out.
  const waiting = counts.item?.awaiting_me ?? 0;
  return (
    <Screen
      header={<AppHeader />}
      title={t('mjx_my_work')}
      subtitle={waiting > 0 ? t(byCount('mjx_waiting', waiting), { n: waiting }) : null}
      scroll={false}
    >
      <JobTabs
        value={value}
        onChange={choose}
        tabs={TABS.map((tab) => ({
          value: tab.value,
          icon: tab.icon,
          label: t(tab.text),
          count: counts.item?.[tab.count],
        }))}
      />
      <List onChanged={counts.reload} />
    </Screen>
  );
}
