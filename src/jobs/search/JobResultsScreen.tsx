/*
 * Shows the results of one job or worker search, with the search bar and filter chips above them.
 * The search hook holds the words, filters, list and alert, and the parts below all receive that
 * same object. Tapping a result opens it at once if it is unlocked or one's own; otherwise the
 * user must pass the sign-in check and then the unlock sheet. After unlocking, the row is marked
 * in the list before its details open. When there are no rows, the same space shows loading, a
 * failure or a suggestion for what to do next.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { ActivityIndicator, Keyboard } from 'react-native';
import { LIST_FOOTER, pick } from '@/constants/jobs/jobsSafety';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { BandTitle } from '@/design/browse/BandTitle';
import { BrowseFrame } from '@/design/browse/BrowseFrame';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { useHasLargeLetters } from '@/design/theme/textScale';
import { useScreenTrack } from '@/lib/analytics';
import type { JobSearchCard, WorkerSearchCard } from '@/lib/api/jobs/cardTypes';
import { groupLabel, roleLabel } from '@/lib/jobs/taxonomyLookups';
import AppHeader from '@/shared/header/AppHeader';
import { useSaveToggle } from '@/shared/items/useSaveToggle';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { C, EmptyState, S, SafetyNote, SearchBar, SkeletonList, withTap } from '../kit/jobsKit';
import { UnlockJobSheet } from '../sheets/UnlockJobSheet';
import { foundText } from './foundText';
import { JobCard } from './JobCard';
import { countActiveFilters } from './jobFilters';
import { RoleAction } from './RoleAction';
import { SearchChips } from './SearchChips';
import { type JobSearch, useJobSearch } from './useJobSearch';
import { WorkerCard } from './WorkerCard';

/** A city's jobs or workers that match a group, a role, words and filters. */
export function JobResultsScreen() {
  const t = useText();
  const { lang } = useLanguage();
  const search = useJobSearch();
  // Decides where the next step goes: fixed below the list or, with large letters, inside the
  // scrolling content. It is drawn in just one of the two places.
  const isLarge = useHasLargeLetters();
  // Follows the focus of the search bar and is handed to the frame as `locked`.
  const [isTyping, setTyping] = useState(false);
  const { isHire, sought, list, total, saveAlert } = search;
  useScreenTrack(`job_results_${search.side}`, 'jobs');
  useReloadOnReturn(list);

  // Takes the most specific name that there is: the role, then the group, then a general title. An
  // empty label falls through as well.
  const title = roleLabel(search.role, lang) || groupLabel(search.categoryGroup, lang) || t(`jrsx_${sought}`);
  // One subtitle for each status of the list. A failure has none, as the message in the list's
  // place tells about it.
  const found = {
    ready: foundText(total, sought, lang),
    empty: t('jrsx_no_results'),
    loading: t('jcsx_loading'),
    failed: null,
  };
  // Only for somebody who looks for work. The spinner replaces the bell while the alert is being
  // saved.
  const bell = !isHire && (
    <Tap center label={t('jrsx_set_an_alert')} busy={saveAlert.busy} onPress={withTap(saveAlert.run)}>
      {saveAlert.busy ? (
        <ActivityIndicator aria-hidden color={C.primary} />
      ) : (
        <Icon name="notifications-outline" size={22} color={C.primary} />
      )}
    </Tap>
  );
  // Submitting the search only hides the keyboard, since each change of the text has already gone
  // to `setText`.
  return (
    <Screen header={<AppHeader />} scroll={false}>
      <Results
        search={search}
        band={
          <>
            <BandTitle moduleKey="jobs" title={title} subtitle={found[list.status]} right={bell} />
            <Stack gap={6} padX={S.lg} style={{ paddingBottom: 6 }}>
              <SearchBar
                value={search.text}
                placeholder={t(isHire ? 'jrsx_search_by_name_or_skill' : 'jrsx_search_by_job_or_role')}
                autoFocus={search.focusSearch}
                onChangeText={search.setText}
                onFocus={() => setTyping(true)}
                onBlur={() => setTyping(false)}
                onClear={() => search.setText('')}
                onSubmit={Keyboard.dismiss}
              />
              <SearchChips search={search} title={title} />
            </Stack>
          </>
        }
        isTyping={isTyping}
        action={isLarge && <RoleAction search={search} />}
      />
      {!isLarge && <RoleAction search={search} />}
    </Screen>
  );
}

/** A result that has to be paid for, and what opens it afterwards. */
type Locked = { id: string; title?: string | null; open: () => void };

type ResultsProps = {
  search: JobSearch;
  band: ReactNode;
  isTyping: boolean;
  /** The next step, where letters are too large for it to stay in view. */
  action: ReactNode;
};

function Results({ search, band, isTyping, action }: ResultsProps) {
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const { requireAuth } = useAuth();
  const { isSaved, toggleSaved } = useSaveToggle('jobs');
  // Undefined while the unlock sheet is closed. It keeps the `open` of the tapped result, so the
  // right page follows once the sheet is done.
  const [locked, setLocked] = useState<Locked>();
  const { list, role } = search;

  // Both a press on the card and its apply button come here, so neither gets round the unlock
  // step. The sign-in check receives the same target that `open` would go to.
  const openJob = useCallback(
    ({ id, title, is_unlocked, is_mine }: JobSearchCard) => {
      const open = () => navigate('JobCardDetail', { cardId: id });
      if (is_unlocked || is_mine) open();
      else if (requireAuth({ screen: 'JobCardDetail', params: { cardId: id } })) setLocked({ id, title, open });
    },
    [navigate, requireAuth],
  );
  // Keeps its identity until navigation, sign-in or the role changes, which lets the memoised
  // worker cards skip needless renders.
  const openWorker = useCallback(
    (worker: WorkerSearchCard) => {
      // The role searched for goes along to the detail page. A null role becomes undefined, so
      // that it counts as not given.
      const params = {
        workerProfileId: worker.worker_profile_id,
        workerUserId: worker.user_id,
        role: role ?? undefined,
      };
      const open = () => navigate('WorkerDetail', params);
      if (worker.is_unlocked || worker.is_me) open();
      else if (requireAuth({ screen: 'WorkerDetail', params }))
        setLocked({ id: worker.worker_profile_id, title: worker.full_name, open });
    },
    [navigate, requireAuth, role],
  );

  // Closes the sheet, marks the row as unlocked and then opens it. The mark means that a second
  // tap on the same row goes straight to the details. `id` is a job card's or a worker profile's,
  // and has to match the id of the row. A row without a job or a worker keeps that side empty.
  function unlocked({ id, open }: Locked) {
    setLocked(undefined);
    // On the phone, since a reload reaches only the first page.
    list.change(id, ({ job, worker, ...row }) => ({
      ...row,
      job: job && { ...job, is_unlocked: true },
      worker: worker && { ...worker, is_unlocked: true },
    }));
    // Calls the stored function directly, not `openJob` or `openWorker`, whose item still says
    // that it is locked.
    open();
  }

  // The unlock sheet stays mounted and is shown by `locked`, which is why `onDone` checks that
  // there still is a result to unlock.
  return (
    <>
      <BrowseFrame
        band={band}
        locked={isTyping}
        list={list}
        renderItem={({ id, job, worker }) => (
          // The cards bring a distance of their own along.
          <Stack padX={S.lg} style={{ marginBottom: -S.md }}>
            {job && <JobCard item={job} saved={isSaved(id)} onPress={openJob} onApply={openJob} onSave={toggleSaved} />}
            {worker && <WorkerCard item={worker} onPress={openWorker} />}
          </Stack>
        )}
        empty={
          <Stack padX={S.lg}>
            <NoResults search={search} />
            {action}
          </Stack>
        }
        end={
          <Stack gap={S.md} padX={S.lg} style={{ paddingTop: S.md }}>
            <SafetyNote tone="neutral" icon="information-circle-outline" text={pick(LIST_FOOTER, lang)} />
            {action}
          </Stack>
        }
      />
      <UnlockJobSheet
        visible={locked !== undefined}
        kind={search.isHire ? 'worker_profile' : 'job_card'}
        card={locked}
        onClose={() => setLocked(undefined)}
        onDone={() => locked && unlocked(locked)}
      />
    </>
  );
}

/**
 * Fills the list's place when there are no rows. That also happens while loading or after a
 * failure, so any status other than `empty` goes to the load state with its retry.
 */
function NoResults({ search }: { search: JobSearch }) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const { list, isHire, cityId, boardSide } = search;
  if (list.status !== 'empty')
    return (
      <LoadState
        status={list.status}
        error={list.error}
        onRetry={list.reload}
        color={C.primaryDark}
        skeleton={<SkeletonList />}
        failed={{ title: t('jrsx_something_went_wrong') }}
      />
    );

  // The second button, shared by the three empty states below.
  const board = {
    secondaryLabel: t(isHire ? 'jrsx_post_what_you_need' : 'jrsx_post_what_work_you_can'),
    onSecondary: () => navigate('JobRequestBoard', { cityId, side: boardSide }),
  };
  // Comes before the other cases, because words or filters may be what hides the results. The role
  // and group don't count here: a role without results, words or filters goes on to the
  // suggestions below.
  if (search.query || countActiveFilters(search.filters) > 0)
    return (
      <EmptyState
        title={t('jrsx_nothing_matches_these_filters')}
        body={t('jrsx_try_removing_a_filter_or')}
        ctaLabel={t('jrsx_clear_filters')}
        onCta={search.clear}
        {...board}
      />
    );
  // An alert is about new jobs, which somebody who hires doesn't need.
  if (isHire)
    return (
      <EmptyState
        title={t('jrsx_no_workers_here_yet')}
        body={t('jrsx_post_and_workers_apply')}
        ctaLabel={t('jhsx_post_a_job')}
        onCta={() => navigate('PostJobCard', { cityId, categoryGroup: search.categoryGroup, role: search.role })}
        {...board}
      />
    );
  // Left for somebody who looks for work. The button runs the same alert as the bell in the title
  // band.
  return (
    <EmptyState
      title={t('jrsx_no_jobs_here_yet')}
      body={t('jrsx_set_an_alert_and_we')}
      ctaLabel={t('jrsx_set_an_alert')}
      onCta={search.saveAlert.run}
      {...board}
    />
  );
}
