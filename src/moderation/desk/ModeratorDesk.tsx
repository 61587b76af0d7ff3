/*
 * Switches between the hub and a single queue, and owns which queue is open. The console hook
 * above both screens holds the cards, and its loaders and state are handed down as props. Leaving
 * a queue, by its own button, the hardware back button or the tab bar, goes through `backToDesk`.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { MyProfile } from '@/lib/api/myProfile';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { useCity } from '@/state/CityProvider';
import { isQueueId, type QueueId } from '../queues/moderatorQueues';
import { BottomNav } from './BottomNav';
import { ModeratorHubScreen } from './ModeratorHubScreen';
import { ModTabErrorBoundary } from './ModTabErrorBoundary';
import { QueueScreen } from './QueueScreen';
import { useModeratorConsole } from './useModeratorConsole';

type Props = { profile: MyProfile; embedded: boolean; queue?: string; onReload(): unknown };

/** The desk or one of its queues. The cards stay loaded while the moderator goes from one to the other. */
export function ModeratorDesk({ profile, embedded, queue, onReload }: Props) {
  const navigation = useNavigation();
  const headersCity = useCity().selectedCity?.id;
  // Moderators decide for their own city alone, whichever they are looking at.
  const cityId = profile.is_admin ? headersCity : (profile.moderator_city_id ?? headersCity);
  const desk = useModeratorConsole({ profile, cityId });
  // Undefined means that the hub is shown.
  const [queueId, setQueueId] = useState<QueueId>();
  // Opens the queue named by the prop, also when the prop changes later. An unknown name is
  // ignored, and `void` keeps the effect from returning a value, which React would take for a
  // cleanup.
  useEffect(() => void (isQueueId(queue) && setQueueId(queue)), [queue]);

  function openQueue(id: QueueId) {
    setQueueId(id);
    // The queue shows at once with the cards it holds; a load that is already running isn't
    // doubled.
    if (!desk.state[id].loading) desk.loadQueue(id);
  }
  function backToDesk() {
    setQueueId(undefined);
    // Decisions made in the queue may have changed the activity counts on the hub.
    desk.loadActivity();
  }
  const openProfile = () => navigation.navigate('Profile');
  useHardwareBack(backToDesk, Boolean(queueId));

  // The boundary's key holds city and queue, so a change of either clears a failure and also the
  // screen's local state, such as a selection. In the tab bar, 'me' goes to the profile and is
  // never the active tab.
  return (
    <>
      <ModTabErrorBoundary key={`${cityId}:${queueId}`} onBack={backToDesk}>
        {queueId ? (
          <QueueScreen
            queueId={queueId}
            queueState={desk.state[queueId]}
            taskFilter={desk.taskFilter}
            isAdmin={Boolean(profile.is_admin)}
            onBack={backToDesk}
            onRefresh={() => desk.refreshQueue(queueId)}
            onLoadMore={desk.loadMore}
            onDecided={desk.applyOutcome}
            onTaskFilter={desk.setTaskFilter}
          />
        ) : (
          <ModeratorHubScreen
            {...desk.summary}
            profile={profile}
            cityId={cityId ?? profile.moderator_city_id ?? profile.home_city_id}
            activity={desk.activity}
            moderatorCount={desk.state.pan.meta?.moderator_count ?? 0}
            onOpenQueue={openQueue}
            onRefresh={() => Promise.all([onReload(), desk.loadAll({ force: true })])}
            onOpenTaskCenter={() => navigation.navigate('TaskCenter', { audience: 'MODERATOR' })}
            onOpenProfile={embedded ? undefined : openProfile}
          />
        )}
      </ModTabErrorBoundary>
      {!embedded && (
        <BottomNav
          active={queueId === 'tasks' ? 'tasks' : 'queues'}
          onSelect={(tab) => ({ queues: backToDesk, tasks: () => openQueue('tasks'), me: openProfile })[tab]()}
        />
      )}
    </>
  );
}
