/*
 * Shows an admin the news posts and reports of all cities: a card of counts on top, and below it
 * one list at a time. The section and the two filters are local state, and each filter is part of
 * its queue's key, so choosing a chip changes which list is asked for. Both lists lead to the same
 * end: a report row or a post card hands a post to setOpenPost, and PostActions stays mounted
 * until that state is null again.
 */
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
import { Loaded, LoadedList } from '../../kit/Loaded';
import { useCases } from '../../kit/useCases';
import { useQueue } from '../../kit/useQueue';
import { useOpenRow } from '../../shell/sentCase';
import { ModulePage } from '../frame/ModulePage';
import { Tiles } from '../frame/Tiles';
import { PostCard, ReportRow } from './newsRows';
import { PostActions } from './PostActions';

/**
 * The type parameter keeps the literal values, so a chip's value stays a NewsPostFilter and
 * doesn't widen to string. 'flagged' becomes { value: 'flagged', label: 'FLAGGED' }.
 */
const inCapitals = <Value extends string>(...values: Value[]) =>
  values.map((value) => ({ value, label: value.toUpperCase() }));
/**
 * 'all' goes to the backend as a status like the other four. Nothing on this side turns it into a
 * missing filter.
 */
const REPORT_FILTERS = inCapitals('pending', 'actioned', 'reviewed', 'dismissed', 'all');
const POST_FILTERS = inCapitals<NewsPostFilter>('flagged', 'recent', 'removed');

/** The news of all cities, and what has been reported of it. */
export function TabCityNews() {
  const adminId = useAuth().user?.id ?? '';
  // A plain string: anything other than 'REPORTS' shows the posts.
  const [section, setSection] = useState('REPORTS');
  const [status, setStatus] = useState('pending');
  const [postFilter, setPostFilter] = useState<NewsPostFilter>('flagged');
  const [openPost, setOpenPost] = useOpenRow<NewsPostAdminRow>(adminGetNewsPost);
  const counts = useCases([], adminCountNews);
  // Both values that the request uses stand in the key. This queue and the one for posts are set
  // up whichever section is visible, since hooks can't be called conditionally.
  const queue = useQueue([adminId, status], async (part) => {
    // A failed reply has to throw here, before its reports are read.
    const { reports } = orThrow(await adminListNewsReports({ adminId, status, ...part }));
    // The list keys its rows by id, which a report calls report_id. The old name stays on the row
    // as well, because ReportRow sends it with a review.
    return reports.map((report) => ({ ...report, id: report.report_id }));
  });
  const posts = useQueue([postFilter], (part) => adminListNewsPosts(postFilter, part));

  // The count is undefined until the overview has loaded. It is the same pendingReports that the
  // Reports tile shows, so the chip and the tile agree.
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
            <LoadedList of={queue} empty={`No ${status} reports`}>
              {(report) => <ReportRow key={report.id} report={report} adminId={adminId} onOpenPost={setOpenPost} />}
            </LoadedList>
          </>
        ) : (
          <>
            <ChoiceChips bleed value={postFilter} options={POST_FILTERS} onChange={setPostFilter} />
            <LoadedList of={posts} empty="No posts in this category">
              {(post) => <PostCard key={post.id} post={post} onPress={() => setOpenPost(post)} />}
            </LoadedList>
          </>
        )}
      </Card>
      {openPost && (
        <PostActions key={openPost.id} post={openPost} adminId={adminId} onClose={() => setOpenPost(null)} />
      )}
    </ModulePage>
  );
}
