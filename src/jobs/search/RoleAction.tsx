/*
 * Picks the one button that suits the user's side, their worker card and the state of the list, or
 * shows nothing. Somebody who hires can post a job for the chosen group. Somebody who looks for
 * work is first asked to make a worker card and, once they have one, is offered an alert if the
 * list is empty.
 */
import type { ComponentProps } from 'react';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { groupLabel, roleShort } from '@/lib/jobs/taxonomyLookups';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { PrimaryButton, StickyBar, T } from '../kit/jobsKit';
import { useMyWorkerCard } from '../kit/useMine';
import type { JobSearch } from './useJobSearch';

/** The next step below the results: post this job, make a worker card, or wait for such work. */
export function RoleAction({ search }: { search: JobSearch }) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const { cityId, categoryGroup, role, saveAlert, list } = search;
  const myCard = useMyWorkerCard();
  // The role is more exact than its group, so it wins where both are set.
  const what = role ? roleShort(role, lang) : groupLabel(categoryGroup, lang);
  const bar = (hint: string, button: ComponentProps<typeof PrimaryButton>) => (
    <StickyBar style={{ gap: 2, paddingTop: 6 }}>
      <PrimaryButton compact {...button} />
      <Text {...T.meta} align="center">
        {hint}
      </Text>
    </StickyBar>
  );

  // Waits for the list, so that the button doesn't change as the results arrive.
  if (list.status === 'loading') return null;
  // Shown with or without results, but only once a group is chosen, as the label names it.
  if (search.isHire) {
    const onPress = () => navigate('PostJobCard', { cityId, categoryGroup, role });
    return categoryGroup
      ? bar(t('jrsx_you_ll_only_be_asked'), {
          variant: 'hire',
          icon: 'add',
          label: t('jrsx_post_a_job_2', { what }),
          onPress,
        })
      : null;
  }
  // Only a card known to be missing counts, not one that is still loading.
  if (myCard.status === 'missing') {
    const onPress = () => navigate('WorkerProfileCreate', { cityId, categoryGroup, role });
    return bar(t('jhsx_make_it_once_then_apply'), {
      icon: 'person-add',
      label: t('jhsx_create_your_worker_card'),
      onPress,
    });
  }
  // With results in view there is no need for an alert.
  if (!myCard.item || list.status !== 'empty') return null;
  const label = what ? t('jrsx_alert_me_about_work', { what }) : t('jrsx_set_an_alert');
  return bar(t('jhsx_we_will_tell_you_the'), {
    icon: 'notifications',
    label,
    loading: saveAlert.busy,
    onPress: saveAlert.run,
  });
}
