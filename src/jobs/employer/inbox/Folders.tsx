/*
 * Shows an employer's job cards as folders of applications, sorted into tabs for those needing
 * action, live ones and the whole set. One read brings every folder the tabs need, closed ones
 * included, and switching tabs just filters that array. Pressing a folder pushes the same route
 * again with a card id, which shows that card's applications. InboxFrame handles loading, empty
 * lists and reloading.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COLOR } from '@/design/theme/theme';
import { type InboxFolder, v3InboxFolders } from '@/lib/api/jobs/employerInbox';
import { payRange } from '@/lib/jobs/payRange';
import { groupColor, roleShort } from '@/lib/jobs/taxonomyLookups';
import { useItem } from '@/lib/loading/useItem';
import { timeAgo } from '@/lib/values/ages';
import { compact } from '@/lib/values/numbers';
import { useAuth } from '@/state/AuthProvider';
import { CardShell, JobTabs } from '../../kit/jobsKit';
import { Muted, Stats } from '../../people/cardParts';
import { RoleMark } from '../../people/RoleMark';
import { InboxFrame } from './InboxFrame';

/**
 * Each value is also a key of the folders object below, which supplies both the tab's count and
 * its list.
 */
const FOLDER_TABS = [
  { value: 'needs', en: 'Needs action', hi: 'ध्यान चाहिए', icon: 'alert-circle-outline' },
  { value: 'open', en: 'Live', hi: 'चालू', icon: 'radio-outline' },
  { value: 'all', en: 'All jobs', hi: 'सभी नौकरियाँ', icon: 'folder-outline' },
] as const;

/**
 * Texts for the known states of a job card. A status not named here reads as closed, through the
 * fallback in FolderCard.
 */
const STATES: Record<string, TextKey | undefined> = {
  active: 'eax_live',
  filled: 'eax_filled',
  expired: 'eax_expired',
};

export function Folders() {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  // Opens on the folders that wait for the employer, even when that list turns out empty; the
  // empty state then leads on to all jobs.
  const [tab, setTab] = useState<(typeof FOLDER_TABS)[number]['value']>('needs');
  // Keyed by the user, so another account gets its own folders. Closed jobs are asked for because
  // the tab all shows them.
  const loaded = useItem(useAuth().user?.id, () => v3InboxFolders({ includeClosed: true }));
  // Empty while loading too, so the counts start at 0; loaded.item tells that case from an
  // employer without posts.
  const all = loaded.item ?? [];
  // The lists overlap: an active folder with needs_attention 2 stands in all three, so the tab
  // counts do not add up to a total.
  const folders = {
    all,
    needs: all.filter((folder) => folder.needs_attention > 0),
    open: all.filter(({ status }) => status === 'active'),
  };
  // Sums over all folders, so the subtitle stays the same when the tab changes.
  const totalNew = all.reduce((sum, folder) => sum + folder.new_count, 0);
  const isNeeds = tab === 'needs';
  // The folders and one card's applications share a route name. Navigating to the current route's
  // name would change its params in place, while a push adds a screen, so going back returns to
  // the folders.
  const open = ({ job_card_id, title, role }: InboxFolder) =>
    navigation.dispatch(StackActions.push('EmployerApplications', { cardId: job_card_id, cardTitle: title || role }));
  // The subtitle stays blank until folders have loaded, so that it does not say the employer is
  // caught up too early. The empty state has two cases as well: with no posts at all it offers
  // posting a job, otherwise a way to the tab all.
  return (
    <InboxFrame
      title={t('eax_applications')}
      subtitle={totalNew > 0 ? t('easx_new_to_review', { totalNew }) : loaded.item ? t('eax_all_caught_up') : ''}
      tabs={
        <JobTabs
          value={tab}
          onChange={setTab}
          tabs={FOLDER_TABS.map((row) => ({ ...row, label: row[lang], count: folders[row.value].length }))}
        />
      }
      loaded={loaded}
      shown={folders[tab]}
      keyOf={(folder) => folder.job_card_id}
      draw={(folder) => <FolderCard folder={folder} onPress={() => open(folder)} />}
      empty={{
        icon: isNeeds ? 'checkmark-done-outline' : 'folder-open-outline',
        ...(all.length === 0
          ? {
              title: t('eax_no_job_posts_yet'),
              body: t('eax_post_a_job_and_it'),
              action: { label: t('eax_post_a_job'), onPress: () => navigation.navigate('PostJobCard') },
            }
          : {
              title: t(isNeeds ? 'eax_all_caught_up' : 'eax_nothing_here'),
              body: t(isNeeds ? 'eax_no_job_is_waiting_on' : 'eax_try_another_tab'),
              action: { label: t('eax_see_all_jobs'), onPress: () => setTab('all') },
            }),
      }}
    />
  );
}

/**
 * One job card with its role, pay, counts and state. The pill with new applications takes the
 * place of the chevron when there are some.
 */
function FolderCard({ folder, onPress }: { folder: InboxFolder; onPress(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  const color = groupColor(folder.category_group);
  const role = roleShort(folder.role, lang);
  // The filled line never shows more hires than places: with 2 openings and 3 hired the larger
  // number is used, giving 3 and 3.
  const hired = folder.hired_applicants;
  // needs_attention is taken to include the new applications. With 5 needing attention and 3 of
  // them new, 2 are left as work to confirm; at zero or below the pill is not drawn.
  const workToConfirm = folder.needs_attention - folder.new_count;
  // A missing or zero minimum gives a falsy value, which the filter below removes together with
  // its separator.
  const pay = folder.pay_min_paise && payRange(folder.pay_min_paise, folder.pay_max_paise, folder.pay_unit, lang);
  // A count of zero is greyed, so the given colour marks just the figures that have something in
  // them.
  const cell = (label: TextKey, count: number, lit: string) => ({
    label: t(label),
    value: compact(count),
    color: count > 0 ? lit : COLOR.muted,
  });
  return (
    <CardShell accent={color} onPress={onPress}>
      <Row gap="md">
        <RoleMark role={folder.role} color={color} />
        <Stack grow>
          <Text weight={900} lines={2}>
            {folder.title || role}
          </Text>
          <Muted text={[role, pay].filter(Boolean).join(' · ')} />
        </Stack>
        {folder.new_count > 0 ? (
          <Pill
            label={compact(folder.new_count)}
            color={C.onPrimary}
            background={C.primary}
            style={{ alignSelf: 'center' }}
          />
        ) : (
          <Icon name="chevron-forward" tone="muted" />
        )}
      </Row>
      <Stats
        stats={[
          cell('eax_new', folder.new_count, C.primary),
          cell('eax_shortlisted', folder.shortlisted_count, C.info),
          cell('eax_hired', folder.hired_applicants, COLOR.successDark),
          cell('eax_total', folder.total_applicants, COLOR.body),
        ]}
      />
      {workToConfirm > 0 && (
        <Pill tone="warn" icon="checkmark-done" label={t('easx_work_to_confirm', { n: workToConfirm })} />
      )}
      <Row gap="sm" wrap justify="space-between">
        <Pill
          icon="ellipse"
          iconSize={8}
          tone={folder.status === 'active' ? 'success' : 'neutral'}
          label={t(STATES[folder.status] ?? 'eax_closed')}
        />
        {folder.openings ? (
          <Muted text={t('easx_of_filled', { hired, openings: Math.max(folder.openings, hired) })} />
        ) : null}
        {folder.last_application_at ? <Muted text={t('eax_last') + timeAgo(folder.last_application_at, lang)} /> : null}
      </Row>
    </CardShell>
  );
}
