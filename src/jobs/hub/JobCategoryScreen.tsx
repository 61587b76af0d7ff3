/*
 * Lists the roles of one job group in a city, each with the number of jobs or workers found for
 * it. Roles and counts are read separately and joined by rankRoles, so the list can appear before
 * its numbers, or without them. Route parameters give the city, the group and the mode, and the
 * mode decides whether workers or jobs are counted. Choosing a role, or the whole group, passes
 * the same parameters on to the results.
 */
import { useState } from 'react';
import { FlatList } from 'react-native';
import { BackArrow } from '@/design/basics/BackArrow';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { onColor, shade } from '@/design/theme/colours';
import { useHasLargeLetters, useWordWidth } from '@/design/theme/textScale';
import { useScreenTrack } from '@/lib/analytics';
import { v3RolesForGroup } from '@/lib/api/jobs/catalogue';
import { v3RoleCounts } from '@/lib/api/jobs/hub';
import { groupColor, groupIcon, groupLabel, roleIcon } from '@/lib/jobs/taxonomyLookups';
import { useItem } from '@/lib/loading/useItem';
import { compact } from '@/lib/values/numbers';
import AppHeader from '@/shared/header/AppHeader';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useHasTabBar } from '@/shared/navigation/useHasTabBar';
import {
  C,
  CategoryMark,
  Chip,
  EmptyState,
  PrimaryButton,
  R,
  S,
  SearchBar,
  StickyBar,
  T,
  useListBottomPadding,
  withTap,
} from '../kit/jobsKit';
import { modeOf, useJobsRoute } from '../kit/mode';
import { rankRoles } from './hubRules';

/** A shorter list is taken in at a glance. */
const MOST_WITHOUT_SEARCH = 8;

/** The roles of one job group, with what the city has in each. */
export function JobCategoryScreen() {
  useScreenTrack('job_category', 'jobs');
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const hasTabBar = useHasTabBar();
  const paddingBottom = useListBottomPadding();
  const { cityId, categoryGroup = '', ...params } = useJobsRoute<'JobCategory'>();
  // The counts are read for what this side is looking for, while the results screen is handed the
  // mode itself.
  const { mode, isHire, sought } = modeOf(params.mode);
  // The search text is in neither read's key: typing narrows the loaded roles and fetches nothing.
  const [text, setText] = useState('');
  // The key repeats the values the read uses. A value used in the read but left out of its key
  // could leave another group's roles on screen.
  const roles = useItem([categoryGroup, cityId], () => v3RolesForGroup(categoryGroup, cityId));
  // Unlike the roles, the counts differ between hiring and working, so the mode's side belongs in
  // this key.
  const counted = useItem([categoryGroup, cityId, sought], () => v3RoleCounts({ cityId, categoryGroup, mode: sought }));

  // Until the counts arrive this is an empty map, which makes the total 0 instead of an error.
  const counts = new Map(counted.item?.map(({ role, n }) => [role, n]));
  // Counts of 3 and 5 give 8. The sum takes in the whole group, whatever the search text leaves
  // visible.
  const total = [...counts.values()].reduce((sum, n) => sum + n, 0);
  const color = groupColor(categoryGroup);
  // The group's colour is darkened before it is used for text and for the outlined button.
  const ink = shade(color, -0.35);
  const isLarge = useHasLargeLetters();
  const group = groupLabel(categoryGroup, lang);
  // Called without a role, it opens the results for the group as a whole.
  const open = (role?: string) => navigate('JobResults', { mode, cityId, categoryGroup, role });
  // Stands in for the number while the total is 0. Any status other than loading or failed has no
  // entry here and falls through to "nothing here yet", so a failed read is not passed off as an
  // empty group.
  const quiet =
    { loading: t('jcsx_loading'), failed: t('jhsx_could_not_load') }[counted.status as string] ??
    t('jcsx_nothing_here_yet');

  // The list waits for the roles alone, so failed counts cost the numbers but not the list. The
  // search bar goes by the unfiltered roles: nine show it, eight don't, and it can't vanish while
  // typing narrows the list. Of the two bottom bars at most one appears, as they need opposite
  // values of isHire.
  return (
    <Screen header={<AppHeader />} scroll={false}>
      <Stack gap={S.md} padX={S.lg} padY={S.md} background={C.card}>
        <Row gap={S.md}>
          <BackArrow />
          <CategoryMark icon={groupIcon(categoryGroup)} color={color} size={38} />
          <Stack grow>
            <Text heading {...T.section} lines={1}>
              {group}
            </Text>
            <Text {...T.body} color={total > 0 ? ink : C.text2}>
              {total > 0 ? t(isHire ? 'jhsx_workers_available' : 'jhsx_jobs_live', { n: total }) : quiet}
            </Text>
          </Stack>
        </Row>
        {(roles.item?.length ?? 0) > MOST_WITHOUT_SEARCH && (
          <SearchBar
            value={text}
            placeholder={t('jcsx_search_within_this_category')}
            onChangeText={setText}
            onClear={() => setText('')}
          />
        )}
      </Stack>
      <LoadState status={roles.status} error={roles.error} onRetry={roles.reload} color={C.primaryDark}>
        <FlatList
          data={rankRoles(roles.item ?? [], counts, text)}
          keyExtractor={({ en }) => en}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ gap: S.sm, padding: S.lg, paddingBottom }}
          renderItem={({ item }) => (
            <RoleRow role={item} color={color} isCounted={counted.item !== null} onPress={() => open(item.en)} />
          )}
          ListHeaderComponent={
            total > 0 ? (
              <Button
                look="outlined"
                color={ink}
                border={color}
                icon="layers"
                iconRight="arrow-forward"
                label={t('jcsx_see_all_in', { total, group })}
                style={{ borderStyle: 'dashed' }}
                onPress={withTap(open)}
              />
            ) : null
          }
          ListEmptyComponent={
            <EmptyState
              title={t('jcsx_no_work_by_that_name')}
              body={t('jcsx_try_a_different_word_or')}
              ctaLabel={t('jcsx_clear_the_search')}
              onCta={() => setText('')}
            />
          }
        />
      </LoadState>
      {isHire && !hasTabBar && (
        <StickyBar>
          <PrimaryButton
            variant="hire"
            icon="add"
            label={t('jcsx_post_in_group', { group })}
            onPress={() => navigate('PostJobCard', { categoryGroup })}
          />
        </StickyBar>
      )}
      {/* The list begins with the same button, and large letters leave it no room below this one. */}
      {!isHire && total > 0 && !isLarge && (
        <StickyBar>
          <PrimaryButton label={t('jcsx_see_all_jobs', { total })} onPress={open} />
        </StickyBar>
      )}
    </Screen>
  );
}

/**
 * The shape follows whatever the catalogue read returns, with the count that ranking adds to it.
 */
type Role = Awaited<ReturnType<typeof v3RolesForGroup>>[number] & { count: number };

/**
 * One role as a tappable row. A role with nobody in it stays tappable but is toned down: its mark
 * fades to 0.35 and its name turns to the secondary colour.
 */
function RoleRow({
  role,
  color,
  isCounted,
  onPress,
}: {
  role: Role;
  color: string;
  /**
   * False while the counts are missing. A zero then goes without its remark, because it means "not
   * known" and not "none".
   */
  isCounted: boolean;
  onPress: () => void;
}) {
  const t = useText();
  const { en, hi, icon, lic, source, count } = role;
  // The Hindi name leads only when the language is Hindi and the role has one; otherwise the
  // English leads. The other name goes underneath, unless it is empty or the same.
  const [name, otherName] = useLanguage().lang === 'hi' && hi ? [hi, en] : [en, hi];
  // The pill's background is a darker shade of the group's colour, and onColor derives the label's
  // colour from that shade, so the two must change together.
  const fill = shade(color, -0.25);
  // The 14 matches the size of the name below. As the basis of the name's column in a wrapping
  // row, this width sends the count to the next line when the two don't fit side by side.
  const wordWidth = useWordWidth(14, 1.5);
  return (
    <Tap
      row
      gap={S.md}
      padX={S.md}
      padY={S.sm}
      least={62}
      radius={R.lg}
      background={C.card}
      border={C.border}
      onPress={withTap(onPress)}
    >
      <CategoryMark icon={icon ?? roleIcon(en)} color={color} size={38} style={count === 0 && { opacity: 0.35 }} />
      <Row grow wrap gap={S.xs}>
        <Stack grow style={{ flexBasis: wordWidth }}>
          <Text size={14} weight={800} color={count > 0 ? C.text : C.text2} lines={1}>
            {name}
          </Text>
          <Row gap={6}>
            {otherName && otherName !== name ? (
              <Text shrink {...T.meta} numberOfLines={1}>
                {otherName}
              </Text>
            ) : null}
            {lic ? <Chip size="sm" tone="warning" label={t('jcsx_licence')} /> : null}
            {source && source !== 'app' ? <Chip size="sm" tone="primary" label={t('jcsx_new')} /> : null}
          </Row>
        </Stack>
        {count > 0 && (
          <Pill label={compact(count)} color={onColor(fill)} background={fill} style={{ alignSelf: 'center' }} />
        )}
        {count === 0 && isCounted && <Text {...T.meta}>{t('jcsx_txt')}</Text>}
      </Row>
      <Icon name="chevron-forward" size={16} color={C.text3} />
    </Tap>
  );
}
