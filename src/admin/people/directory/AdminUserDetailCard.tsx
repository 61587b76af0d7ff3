import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { adminGetUserFullProfile } from '@/lib/api/admin/people';
import { AdminText } from '../../kit/AdminText';
import { IconButton } from '../../kit/Button';
import { ChoiceChips } from '../../kit/Chip';
import { EmptyState } from '../../kit/EmptyState';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { ActivityTab, FriendsTab, InterestsTab, QnATab, WalletTab } from './detailTabs';
import { OverviewTab } from './OverviewTab';

const VIEWS = {
  Overview: OverviewTab,
  Activity: ActivityTab,
  Wallet: WalletTab,
  Friends: FriendsTab,
  Interests: InterestsTab,
  'Q&A': QnATab,
};
type TabName = keyof typeof VIEWS;
const TABS = (Object.keys(VIEWS) as TabName[]).map((name) => ({ value: name, label: name }));

/** What the backend knows of somebody right now, on six tabs. It changes nothing. */
export function AdminUserDetailCard({ userId }: { userId: string }) {
  const [tab, setTab] = useState<TabName>('Overview');
  // A refresh starts afresh, so that the tabs with reads of their own repeat them too.
  const [refreshes, setRefreshes] = useState(0);
  const report = useReport([userId, refreshes], () => adminGetUserFullProfile(userId));
  const View = VIEWS[tab];
  return (
    <>
      <Row justify="space-between">
        <AdminText heading look="cardTitle">
          LIVE DATA
        </AdminText>
        <IconButton icon="refresh" size={32} accessibilityLabel="Refresh" onPress={() => setRefreshes(refreshes + 1)} />
      </Row>
      <ChoiceChips bleed value={tab} options={TABS} onChange={setTab} />
      <Loaded
        of={report}
        title="Could not load full profile."
        loading={<EmptyState kind="loading" title="Loading full profile..." />}
      >
        {(record) => <View {...record} />}
      </Loaded>
    </>
  );
}
