import { Stack } from '@/design/basics/Stack';
import { FeedKicker } from '@/design/browse/FeedKicker';
import { useText } from '@/design/texts/events';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { EventCard } from './EventCard';

type Props = { event: CityEvent; onPress?: (event: CityEvent) => void; kicker?: boolean };

/** An event on the home feed. */
export function OrvEventCard({ event, onPress, kicker = true }: Props) {
  const t = useText();
  return (
    <Stack style={{ marginBottom: 12 }}>
      {kicker && <FeedKicker moduleKey="events" label={t('ev_events')} sub={t('er_in_your_city')} />}
      <EventCard item={event} showDay onPress={onPress} />
    </Stack>
  );
}
