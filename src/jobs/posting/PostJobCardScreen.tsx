import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { t as jobText } from '@/constants/jobs/jobStrings';
import { StatePanel } from '@/design/basics/StatePanel';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { useScreenTrack } from '@/lib/analytics';
import { v2GetMyCompanyProfile } from '@/lib/api/jobs/companies';
import { getMyProfile } from '@/lib/api/myProfile';
import { getPostGates } from '@/lib/items/postGates';
import { useItem } from '@/lib/loading/useItem';
import { LoadScreen } from '@/shared/detail/LoadScreen';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { JobWizard } from './JobWizard';
import { newJobCardInput } from './jobCardInput';

const COMPANY_LEVEL = 2;

/** Lets an employer of the posting level into the wizard. */
export function PostJobCardScreen() {
  useScreenTrack('jobs_post', 'jobs');
  const t = useText();
  const { lang } = useLanguage();
  const { navigate, goBack } = useNavigation();
  const { employerType, categoryGroup, role } = useRoute<RouteProp<RootRoutes, 'PostJobCard'>>().params ?? {};
  const isRegular = employerType === 'regular';
  const poster = useItem([useAuth().user?.id, isRegular], async () => {
    const [profile, { levels }, company] = await Promise.all([
      getMyProfile(),
      getPostGates(),
      // Must be known: the form sends all of it, and would empty what it wasn't given.
      isRegular ? v2GetMyCompanyProfile() : null,
    ]);
    return { profile, company, needed: Math.max(levels.jobs, isRegular ? COMPANY_LEVEL : 0) };
  });
  // They may come back verified.
  useReloadOnReturn(poster);

  const { profile, company, needed = 1 } = poster.item ?? {};
  if (profile && profile.verification_level >= needed)
    return (
      <JobWizard
        start={newJobCardInput({ group: categoryGroup, role, isRegular, company })}
        isRegular={isRegular}
        profile={profile}
      />
    );
  return (
    <LoadScreen page={poster} color={C.hire}>
      <StatePanel
        icon="shield-checkmark-outline"
        color={C.hire}
        title={jobText(isRegular ? 'err_requires_l2' : 'err_requires_l1', lang)}
        body={t(isRegular ? 'pjb_need_formal' : 'pjb_need_any', { n: needed })}
        action={{ label: t('pjx_get_verified'), onPress: () => navigate('VerifyAccount') }}
        secondAction={{ label: t('back'), onPress: goBack }}
      />
    </LoadScreen>
  );
}
