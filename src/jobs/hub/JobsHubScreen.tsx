/*
 * Shows what one city has to offer in the chosen mode: search, the user's own rows, quick roles,
 * all categories and other ways to get help. The mode comes from the route and the city from
 * shared state, and together they key the hub's read. The hub and the recent searches are waited
 * for together on first showing a city and mode, then refreshed in place. Tapping a tile or a
 * search carries mode and city on to the next screen.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { LIST_FOOTER, pick } from '@/constants/jobs/jobsSafety';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { useAccessibility } from '@/design/theme/accessibility';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { v3Hub } from '@/lib/api/jobs/hub';
import { v3GetRecentSearches } from '@/lib/api/jobs/recentSearches';
import { getGroup, groupColor, groupShort, roleIcon, roleShort } from '@/lib/jobs/taxonomyLookups';
import { useItem } from '@/lib/loading/useItem';
import { compact } from '@/lib/values/numbers';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useHasTabBar } from '@/shared/navigation/useHasTabBar';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useCity } from '@/state/CityProvider';
import { C, CategoryTile, EmptyState, PrimaryButton, S, SafetyNote, SearchBar, SectionHeader, T } from '../kit/jobsKit';
import { type JobMode, modeOf, useJobsRoute } from '../kit/mode';
import { EscapeRow } from './EscapeRow';
import { busyFirst, quickRoles, tileWidth } from './hubRules';
import { ModeBar } from './ModeBar';
import { EmployerRow, WorkerRows } from './MyRows';
import { RecentSearches, UrgentJobs } from './rails';

/**
 * Both grids share this, so quick roles and categories line up. Aligning to the start keeps a
 * short tile from stretching to the height of a taller neighbour.
 */
const GRID = { wrap: true, align: 'flex-start', style: { columnGap: S.sm, rowGap: S.lg } } as const;

/** The home of the jobs area in one city. Its mode lives in the route, where the Post button reads it too. */
export function JobsHubScreen() {
  const { mode, isHire, side, sought } = modeOf(useJobsRoute<'Jobs'>().mode);
  // useState holds on to the name from the first render, so switching mode on this screen doesn't
  // change the name being tracked.
  useScreenTrack(useState(`jobs_hub_${side}`)[0], 'jobs');
  const t = useText();
  const { lang } = useLanguage();
  const { setParams } = useNavigation<NavigationProp<RootRoutes, 'Jobs'>>();
  const { navigate } = useGatedNavigation();
  const hasTabBar = useHasTabBar();
  // Depends on the font scale as well as the window, and is worked out once for the tiles of both
  // grids.
  const width = tileWidth(useWindowDimensions().width, useAccessibility().fontScale);
  // While hydrating is true, a missing city is not yet taken as a final answer, and the request to
  // choose one is held back.
  const { selectedCity, hydrating } = useCity();
  const cityId = selectedCity?.id;
  const city = selectedCity ? cityName(selectedCity, lang) : '';
  // Without a city there is nothing to ask for, so null is passed in place of a reader. Switching
  // mode changes the key and so reads the other side's hub.
  const hub = useItem([cityId, sought], cityId ? () => v3Hub(cityId, sought) : null);
  // The key is fixed because these searches depend on neither city nor mode.
  const recent = useItem('recent searches', v3GetRecentSearches);
  useReloadOnReturn(hub, recent);
  // What has failed is read again while the rest of the page stays.
  const asked = `${cityId} ${sought}`;
  // Holds the city and mode whose reads have last finished. After a switch it differs from what is
  // asked, and the sections below show as loading; on a reload of the same pair it still matches,
  // so they stay.
  const [answered, setAnswered] = useState<string>();
  // Set during render, which React allows for a component's own state: it renders again at once.
  // The first test ends the loop, since the two are equal the next time. A failed read counts as
  // finished, so it can't hold back the other. This relies on useItem reporting 'loading' in the
  // very render where its key changes; otherwise the old hub would pass for the new one.
  if (answered !== asked && [hub, recent].every(({ status }) => status !== 'loading')) setAnswered(asked);

  // Shared by both returns below, so the mode can be switched even before a city is chosen. The
  // switch writes to the route, and the new mode comes back through useJobsRoute.
  const header = (
    <>
      <AppHeader />
      <ModeBar isHire={isHire} cityName={city} onSwitch={() => setParams({ mode: isHire ? 'WORK' : 'HIRE' })} />
    </>
  );
  // This return has to stay below the hooks, which React needs to run in the same order on every
  // render.
  if (!cityId && !hydrating)
    return (
      <Screen header={header}>
        <EmptyState
          icon="location-outline"
          title={t('jhsx_choose_your_city_first')}
          body={t('jhsx_jobs_are_shown_for_the')}
        />
      </Screen>
    );

  // The defaults let the page be drawn before the hub is there. Trending has none, because
  // quickRoles is given the undefined and decides what to show instead.
  const { total = 0, categories = [], urgent = [], trending } = hub.item ?? {};
  // The heading must follow isTrending, so that common roles are not presented as the most active
  // ones.
  const { isTrending, roles } = quickRoles(trending);
  // The outer LoadState only waits; it is never given a failure. The inner one reports a failed
  // hub with a retry around the categories alone, leaving recent searches and the ways out usable.
  // Quick roles are keyed by group and role together, so one role name in two groups makes two
  // distinct keys. Pulling to refresh reloads the hub, not the recent searches.
  return (
    <Screen header={header} onRefresh={hub.reload} gap={S.xl}>
      <Stack gap={S.md}>
        <Stack gap={2}>
          <Text heading {...T.h2}>
            {t(isHire ? 'jhsx_who_do_you_nneed_to' : 'jhsx_what_kind_of_nwork_are')}
          </Text>
          {/* It keeps its line until the number is there, and where there is none. */}
          <Row gap={6}>
            {total > 0 && <Icon name="ellipse" size={8} color={C.success} />}
            <Text shrink {...T.body}>
              {total > 0 && `${t(isHire ? 'jhsx_workers_available' : 'jhsx_jobs_live', { n: compact(total) })} · `}
              {city}
            </Text>
          </Row>
        </Stack>
        <SearchBar
          editable={false}
          placeholder={t(isHire ? 'jhsx_search_workers_plumber_cook' : 'jhsx_search_jobs_electrician_delivery')}
          onPressWhenReadOnly={() => navigate('JobResults', { mode, cityId, focusSearch: true })}
        />
        {isHire && !hasTabBar && (
          <PrimaryButton
            variant="hire"
            icon="add"
            label={t('jhsx_post_a_job')}
            onPress={() => navigate('PostJobCard')}
          />
        )}
        {isHire ? <EmployerRow /> : <WorkerRows />}
      </Stack>

      {/* Together: what came by itself would push the rest from under a finger. */}
      <LoadState status={answered === asked ? 'ready' : 'loading'} color={C.primaryDark}>
        <RecentSearches
          searches={recent.item ?? []}
          onPick={(search) => navigate('JobResults', { mode, cityId, ...search })}
        />
        {!isHire && <UrgentJobs jobs={urgent} />}

        <Stack>
          {isTrending ? (
            <SectionHeader
              icon="trending-up"
              title={t('jhsx_most_active_right_now')}
              subtitle={t('jhsx_in', { cityName: city })}
            />
          ) : (
            <SectionHeader icon="flame" title={t('jhsx_common_work')} subtitle={t('jhsx_start_with_one_tap')} />
          )}
          <Row {...GRID}>
            {roles.map(({ role, category_group: categoryGroup, count }) => (
              <CategoryTile
                key={`${categoryGroup} ${role}`}
                label={roleShort(role, lang)}
                icon={roleIcon(role)}
                color={groupColor(categoryGroup)}
                count={count}
                width={width}
                onPress={() => navigate('JobResults', { mode, cityId, categoryGroup, role })}
              />
            ))}
          </Row>
        </Stack>

        <Stack>
          <SectionHeader
            icon="grid"
            title={t('jhsx_all_categories')}
            subtitle={hub.item ? t('jhsx_categories', { length: categories.length }) : undefined}
          />
          <LoadState
            status={hub.status}
            error={hub.error}
            onRetry={hub.reload}
            color={C.primaryDark}
            failed={{ title: t('jhsx_could_not_load') }}
          >
            <Row {...GRID}>
              {busyFirst(categories).map(({ category_group: categoryGroup, count, ...own }) => {
                // A group known to the app uses its own icon and colour; for others the hub's row
                // supplies them. The two sources aren't mixed: a known group without an icon gets
                // the briefcase, not the row's icon.
                const { icon, color } = getGroup(categoryGroup) ?? own;
                return (
                  <CategoryTile
                    key={categoryGroup}
                    label={groupShort(categoryGroup, lang)}
                    icon={icon ?? 'briefcase'}
                    color={color ?? undefined}
                    count={count}
                    width={width}
                    onPress={() => navigate('JobCategory', { mode, cityId, categoryGroup })}
                  />
                );
              })}
            </Row>
          </LoadState>
        </Stack>

        <WaysOut mode={mode} cityId={cityId} />
        <SafetyNote tone="neutral" icon="information-circle-outline" text={pick(LIST_FOOTER, lang)} />
      </LoadState>
    </Screen>
  );
}

/**
 * Offers a way on when no category fits: describe the need on the request board, suggest a
 * category or, for workers only, set an alert.
 */
function WaysOut({ mode, cityId }: { mode: JobMode; cityId?: string }) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  // The board has its own notion of sides, so it is given boardSide and not the mode.
  const { isHire, boardSide } = modeOf(mode);
  // The heading's bottom margin is removed because the stack's gap already separates it from the
  // first row.
  return (
    <Stack gap={S.sm}>
      <SectionHeader icon="help-circle" title={t('jhsx_don_t_see_your_work')} style={{ marginBottom: 0 }} />
      <EscapeRow
        icon="megaphone"
        title={t(isHire ? 'jhsx_describe_what_you_need' : 'jhsx_say_what_work_you_can')}
        body={t('jhsx_write_or_speak_in_your')}
        onPress={() => navigate('JobRequestBoard', { cityId, side: boardSide })}
      />
      <EscapeRow
        icon="add-circle"
        color={C.purple}
        title={t('jhsx_suggest_a_new_category')}
        body={t('jhsx_others_vote_on_it_and')}
        onPress={() => navigate('JobCategoryRequest', { cityId })}
      />
      {!isHire && (
        <EscapeRow
          icon="notifications"
          color={C.info}
          title={t('jhsx_set_a_job_alert')}
          body={t('jhsx_we_will_tell_you_the')}
          onPress={() => navigate('JobAlerts')}
        />
      )}
    </Stack>
  );
}
