/*
 * Lists social posts with filters for text, status, city, kind and anonymity, and lets an admin
 * keep, remove or restore them. The filter states form one object that serves as the key of the
 * list and as the query. A list query also brings the totals for the status chips and the city
 * sheet. Keep and Restore write from here, while removal, reach and profile open sheets through
 * their own state. Successful writes reload the list, and so does a timer.
 */
import { useEffect, useRef, useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { useSettled } from '@/design/basics/useSettled';
import { S } from '@/design/theme/admin';
import {
  adminKeepSocialPost,
  adminListSocialPosts,
  adminRestoreSocialPost,
  type SocialAdminPostRow,
} from '@/lib/api/admin/thoughts';
import { orThrow } from '@/lib/api/result';
import { Chip, ChoiceChips } from '../../kit/Chip';
import { confirm } from '../../kit/dialogs';
import { EmptyState } from '../../kit/EmptyState';
import { RuledList } from '../../kit/RuledList';
import { Sheet } from '../../kit/Sheet';
import { useWrite } from '../../kit/useWrite';
import { useCaseList } from '../../shell/sentCase';
import { SearchField } from '../filters';
import { ReviewList } from '../ReviewList';
import { PostCard } from './PostCard';
import { ProfileSheet, ReachSheet, RemoveSheet } from './postSheets';

type Totals = { counts: Record<string, number>; cities: { city_id: string; n: number }[] };

const RELOAD_MS = 30_000;
const TYPING_MS = 250;
const capitalised = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

/** The thoughts and questions of all cities, with who is behind them, also where they are anonymous. */
export function SocialPostsTab() {
  const [typed, setTyped] = useState('');
  const [cityId, setCityId] = useState<string | null>(null);
  const [status, setStatus] = useState('all');
  const [postKind, setPostKind] = useState<string | null>(null);
  const [anonOnly, setAnonOnly] = useState(false);
  const [isPickingCity, setPickingCity] = useState(false);
  const [removing, setRemoving] = useState<SocialAdminPostRow | null>(null);
  const [reachOf, setReachOf] = useState<string | null>(null);
  // Set from a card and from `ReachSheet` alike. In the second case the reach sheet stays mounted,
  // so it is still there when the profile closes.
  const [userId, setUserId] = useState<string | null>(null);
  // The search text passes through `useSettled` with `TYPING_MS` before it counts as a filter; the
  // other filters apply at once.
  const filter = { cityId, status, postKind, anonOnly, search: useSettled(typed, TYPING_MS) };
  const [{ counts, cities }, setTotals] = useState<Totals>({ counts: {}, cities: [] });
  const list = useCaseList(filter, async ({ id, ...part }) => {
    // Given an id, it searches for that one post and leaves the filters out, so the post can be
    // found even where the current filters would hide it.
    const found = orThrow(await adminListSocialPosts(id ? { search: id, limit: 1 } : { ...filter, ...part }));
    // A lookup by id must not replace the totals, since its reply belongs to that one search and
    // not to the filtered list.
    if (!id) setTotals(found);
    return found.posts;
  });
  const reload = useRef(list.reload);
  // The interval is created once, at mount, and would go on calling the `reload` of the first
  // render. Renewing the ref at each render lets the timer reach the current one.
  reload.current = list.reload;
  useEffect(() => {
    const timer = setInterval(() => reload.current(), RELOAD_MS);
    return () => clearInterval(timer);
  }, []);

  const keep = useWrite(async (postId: string) => {
    // A refused reply throws here, so the reload is reached only after a successful write.
    orThrow(await adminKeepSocialPost(postId));
    await list.reload();
  });
  const restore = useWrite(
    async (postId: string) => {
      // Without a yes the write ends before anything is sent.
      if (!(await confirm({ title: 'Restore post?', message: 'Makes it live again.', yes: 'Restore' }))) return;
      orThrow(await adminRestoreSocialPost(postId));
      await list.reload();
    },
    { title: 'Error', failed: 'Try again.' },
  );

  const posts = list.item ?? [];
  // The count for 'all' is the sum over the statuses: { active: 12, removed: 3 } gives 15. It is 0
  // before totals arrive, while a status without a count gives undefined.
  const countOf = (key: string) =>
    key === 'all' ? Object.values(counts).reduce((sum, count) => sum + count, 0) : counts[key];
  // The set keeps the first occurrence, so the three fixed chips come first and are there before
  // any totals. Further statuses found in `counts` follow them.
  const statuses = [...new Set(['all', 'active', 'removed', ...Object.keys(counts)])];
  // The kinds come from the posts now in the list. Once one is picked, only it and 'All types' are
  // offered, so changing to another kind goes by way of 'All types'.
  const kinds = postKind ? [postKind] : [...new Set(posts.map((post) => String(post.post_kind)))];
  // Builds a row of the city sheet, where a null id stands for all cities. A press sets the filter
  // and closes the sheet in one step.
  const cityRow = (id: string | null, title: string) => ({
    key: title,
    title,
    chevron: false,
    selected: id === cityId,
    right: id === cityId ? '✓' : null,
    onPress() {
      setCityId(id);
      setPickingCity(false);
    },
  });
  const header = (
    <>
      <SearchField asTyped placeholder="Search user / code / id / text" onSearch={setTyped} />
      <Row wrap gap={S.sm}>
        {statuses.map((key) => (
          <Chip
            key={key}
            label={capitalised(key)}
            count={countOf(key)}
            active={key === status}
            onPress={() => setStatus(key)}
          />
        ))}
        <Chip label={anonOnly ? 'Anon ✓' : 'Anon'} active={anonOnly} onPress={() => setAnonOnly(!anonOnly)} />
        <Chip label={cityId ?? 'All cities'} active={!!cityId} onPress={() => setPickingCity(true)} />
      </Row>
      {kinds.length > 0 && (
        <ChoiceChips
          bleed
          value={postKind}
          options={[
            { value: null, label: 'All types' },
            ...kinds.map((value) => ({ value, label: capitalised(value) })),
          ]}
          onChange={setPostKind}
        />
      )}
    </>
  );
  return (
    <>
      <ReviewList
        of={list}
        items={posts}
        header={header}
        failed="Could not load the posts."
        empty={<EmptyState kind="neutral" title="No posts match these filters." />}
        draw={(post) => (
          <PostCard
            post={post}
            onAuthor={() => setUserId(post.author_id)}
            onReach={() => setReachOf(post.id)}
            onKeep={() => keep.run(post.id)}
            onRemove={() => setRemoving(post)}
            onRestore={() => restore.run(post.id)}
          />
        )}
      />
      <Sheet visible={isPickingCity} title="Filter by city" onClose={() => setPickingCity(false)}>
        <RuledList
          rows={[cityRow(null, 'All cities'), ...cities.map(({ city_id, n }) => cityRow(city_id, `${city_id} · ${n}`))]}
        />
      </Sheet>
      {removing && <RemoveSheet post={removing} onClose={() => setRemoving(null)} onRemoved={list.reload} />}
      {reachOf && <ReachSheet postId={reachOf} onClose={() => setReachOf(null)} onAuthor={setUserId} />}
      {userId && <ProfileSheet userId={userId} onClose={() => setUserId(null)} />}
    </>
  );
}
