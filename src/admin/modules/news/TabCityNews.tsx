import { useState } from 'react';
import {
  adminCountNews,
  adminGetNewsPost,
  adminListNewsPosts,
  adminListNewsReports,
  type NewsPostAdminRow,
  type NewsPostFilter,
} from '@/lib/api/admin/news';
import { orThrow } from '@/lib/api/result';
import { useAuth } from '@/state/AuthProvider';
import { EmptyLine } from '../../kit/AdminText';
import { IconButton } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { count } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useCases } from '../../kit/useCases';
import { useOpenRow } from '../../shell/sentCase';
import { ModulePage } from '../frame/ModulePage';
import { Tiles } from '../frame/Tiles';
import { PostCard, ReportRow } from './newsRows';
import { PostActions } from './PostActions';

const inCapitals = <Value extends string>(...values: Value[]) =>
  values.map((value) => ({ value, label: value.toUpperCase() }));
const REPORT_FILTERS = inCapitals('pending', 'actioned', 'reviewed', 'dismissed', 'all');
const POST_FILTERS = inCapitals<NewsPostFilter>('flagged', 'recent', 'removed');

/** The news of all cities, and what has been reported of it. */
export function TabCityNews() {
  const adminId = useAuth().user?.id ?? '';
  const [section, setSection] = useState('REPORTS');
  const [status, setStatus] = useState('pending');
  const [postFilter, setPostFilter] = useState<NewsPostFilter>('flagged');
  const [openPost, setOpenPost] = useOpenRow<NewsPostAdminRow>(adminGetNewsPost);
  const counts = useCases([], adminCountNews);
  const queue = useCases(
    [adminId, status],
    async () => orThrow(await adminListNewsReports({ adminId, status, limit: 50 })).reports,
  );
  const posts = useCases([postFilter], () => adminListNewsPosts(postFilter));
  // Approving or removing a post also decides its reports.
  const reload = () => Promise.all([counts.reload(), queue.reload(), posts.reload()]);

  const sections = [
    { value: 'REPORTS', label: 'Report Queue', count: counts.item?.pendingReports },
    { value: 'POSTS', label: 'Posts' },
  ];
  return (
    <ModulePage>
      <Card
        title="City News Overview"
        sub="All cities"
        right={
          <IconButton icon="refresh" size={32} accessibilityLabel="Refresh the overview" onPress={counts.reload} />
        }
      >
        <Loaded of={counts} loading={<EmptyLine>Loading City News Admin…</EmptyLine>}>
          {({ total, flagged, removed, pendingReports }) => (
            <Tiles
              look="number"
              tiles={[
                { label: 'Total Posts', value: count(total) },
                { label: 'Flagged', value: count(flagged), tone: 'warn' },
                { label: 'Removed', value: count(removed), tone: 'bad' },
                { label: 'Reports', value: count(pendingReports), tone: 'identity' },
              ]}
            />
          )}
        </Loaded>
      </Card>
      <Card>
        <ChoiceChips bleed value={section} options={sections} onChange={setSection} />
        {section === 'REPORTS' ? (
          <>
            <ChoiceChips bleed value={status} options={REPORT_FILTERS} onChange={setStatus} />
            <Loaded of={queue}>
              {(reports) =>
                reports.length === 0 ? (
                  <EmptyLine>{`No ${status} reports`}</EmptyLine>
                ) : (
                  reports.map((report) => (
                    <ReportRow
                      key={report.report_id}
                      report={report}
                      adminId={adminId}
                      onOpenPost={setOpenPost}
                      reload={reload}
                    />
                  ))
                )
              }
            </Loaded>
          </>
        ) : (
          <>
            <ChoiceChips bleed value={postFilter} options={POST_FILTERS} onChange={setPostFilter} />
            <Loaded of={posts}>
              {(all) =>
                all.length === 0 ? (
                  <EmptyLine>No posts in this category</EmptyLine>
                ) : (
                  all.map((post) => <PostCard key={post.id} post={post} onPress={() => setOpenPost(post)} />)
                )
              }
            </Loaded>
          </>
        )}
      </Card>
      {openPost && (
        <PostActions
          key={openPost.id}
          post={openPost}
          adminId={adminId}
          reload={reload}
          onClose={() => setOpenPost(null)}
        />
      )}
    </ModulePage>
  );
}
