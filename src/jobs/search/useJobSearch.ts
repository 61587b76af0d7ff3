import { useEffect, useState } from 'react';
import { useSettled } from '@/design/basics/useSettled';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { v3SaveSearch } from '@/lib/api/jobs/alerts';
import type { JobSearchCard, WorkerSearchCard } from '@/lib/api/jobs/cardTypes';
import { v3LogSearch } from '@/lib/api/jobs/hub';
import { v3PushRecentSearch } from '@/lib/api/jobs/recentSearches';
import { v3SearchCards, v3SearchWorkers } from '@/lib/api/jobs/search';
import { groupLabel } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { usePagedList } from '@/lib/loading/usePagedList';
import { perfTimed } from '@/lib/perf';
import { getCurrentPosition } from '@/lib/values/geoProximity';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useAuth } from '@/state/AuthProvider';
import { modeOf, useJobsRoute } from '../kit/mode';
import { EMPTY_FILTERS, type JobSearchFilters, jobArguments, payPaiseOf, workerArguments } from './jobFilters';

const PAGE_SIZE = 20;
const SEARCH_AFTER_MS = 350;

/** Every row carries the total of its own reply, so a late reply of an older search can't set it. */
export type Result = { id: string; total: number; job?: JobSearchCard; worker?: WorkerSearchCard };
export type JobSearch = ReturnType<typeof useJobSearch>;

/** What somebody asks of the results screen, and what it finds. */
export function useJobSearch() {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const { user, requireAuth } = useAuth();
  const { cityId, ...params } = useJobsRoute<'JobResults'>();
  const mode = modeOf(params.mode);
  const [text, setText] = useState(params.q ?? '');
  const query = useSettled(text.trim(), SEARCH_AFTER_MS);
  const [subject, setSubject] = useState({ categoryGroup: params.categoryGroup || null, role: params.role || null });
  const [filters, setFilters] = useState<JobSearchFilters>({ ...EMPTY_FILTERS, ...params.filters });
  const [sort, setSort] = useState('smart');
  const position = useItem('position', () => getCurrentPosition()).item;

  const { categoryGroup, role } = subject;
  const asked = {
    cityId,
    ...subject,
    q: query || null,
    lat: position?.latitude ?? null,
    lng: position?.longitude ?? null,
    sort,
  };
  const key = [asked, mode.sought, user?.id];

  async function find(chosen: JobSearchFilters, offset: number, limit: number): Promise<Result[]> {
    if (!cityId) return [];
    const page = { ...asked, cityId, offset, limit };
    if (mode.isHire) {
      const { rows, total } = await v3SearchWorkers({ ...page, ...workerArguments(chosen) });
      return rows.map((worker) => ({ id: worker.worker_profile_id, total, worker }));
    }
    const { rows, total } = await v3SearchCards({ ...page, ...jobArguments(chosen) });
    return rows.map((job) => ({ id: job.id, total, job }));
  }

  const list = usePagedList<Result>([key, filters], {
    pageSize: PAGE_SIZE,
    load(page) {
      const read = () => find(filters, (page - 1) * PAGE_SIZE, PAGE_SIZE);
      return page === 1 ? perfTimed(`${mode.sought}_search`, 'jobs', read) : read();
    },
  });

  const label = role || groupLabel(categoryGroup, lang) || query;
  const remember = useEffectEvent(() => {
    void v3PushRecentSearch({ q: query || null, categoryGroup, role, label });
    v3LogSearch({ cityId, mode: mode.sought, categoryGroup, role, query });
  });
  useEffect(() => {
    if (categoryGroup || role || query) remember();
  }, [categoryGroup, role, query]);

  const saveAlert = useAction(
    async () => {
      if (!requireAuth()) return;
      await v3SaveSearch({
        label: label || t('jrsx_my_search'),
        cityId,
        query: query || null,
        filters: {
          category_group: categoryGroup,
          role,
          job_type: filters.jobTypes[0] ?? null,
          min_pay_paise: payPaiseOf(filters),
          pay_unit: filters.minPayRupees ? filters.payUnit : null,
        },
      });
      navigate('JobAlerts', { cityId, justSaved: true });
    },
    { failed: t('jrsx_alert_not_saved') },
  );

  const clearSubject = () => setSubject({ categoryGroup: null, role: null });
  return {
    ...mode,
    ...subject,
    ...{ cityId, key, text, setText, query, filters, setFilters, sort, setSort, list, saveAlert, clearSubject },
    focusSearch: params.focusSearch,
    hasPosition: position !== null,
    total: list.items[0]?.total ?? 0,
    count: async (chosen: JobSearchFilters) => (await find(chosen, 0, 1))[0]?.total ?? 0,
    clear() {
      setFilters(EMPTY_FILTERS);
      clearSubject();
      setText('');
    },
  };
}
