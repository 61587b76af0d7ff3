import { LoadState } from '@/design/basics/LoadState';
import { Stack } from '@/design/basics/Stack';
import { useSheetInset } from '@/design/theme/insets';
import { C } from '@/design/theme/moderation';
import { useItem } from '@/lib/loading/useItem';
import AppHeader from '@/shared/header/AppHeader';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useAuth } from '@/state/AuthProvider';
import { ApplyModeratorScreen } from '../apply/ApplyModeratorScreen';
import { readApplicant } from '../apply/applicant';
import { ModeratorDesk } from '../desk/ModeratorDesk';
import { ModTabErrorBoundary } from '../desk/ModTabErrorBoundary';

type Props = {
  /** Inside another screen: without the app's header and a tab bar of its own. */
  embedded?: boolean;
  /** Its `queue` is opened at once. */
  route?: { params?: { queue?: string } };
};

/** A moderator's desk, and for everybody else the application to become one. It fills its room and scrolls itself. */
export function ModeratorCenterScreen({ embedded = false, route }: Props) {
  const { user } = useAuth();
  const inset = useSheetInset();
  const applicant = useItem([user?.id], readApplicant);
  useReloadOnArrival(applicant);
  const { item, status, error, reload } = applicant;
  return (
    <Stack grow background={embedded ? undefined : C.bg} style={!embedded && { paddingBottom: inset }}>
      {!embedded && <AppHeader />}
      <LoadState status={status} error={error} onRetry={reload}>
        {item?.profile.is_moderator ? (
          <ModeratorDesk profile={item.profile} embedded={embedded} queue={route?.params?.queue} onReload={reload} />
        ) : (
          <ModTabErrorBoundary>
            {item && <ApplyModeratorScreen {...item} authEmail={user?.email} onReload={reload} />}
          </ModTabErrorBoundary>
        )}
      </LoadState>
    </Stack>
  );
}
