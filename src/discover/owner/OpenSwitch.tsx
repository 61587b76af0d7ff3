import { SwitchRow } from '@/design/basics/SwitchRow';
import { Section } from '@/design/detail/detailKit';
import { useText } from '@/design/texts/discover';
import { toggleOpenClose } from '@/lib/api/discover/placeOwners';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { isOpenNow } from '@/lib/discover/openingHours';
import { formatDay } from './formatDay';
import { useOwnerAction } from './useOwnerAction';

/** Closes a place for now, whatever its hours say. */
export function OpenSwitch({ place, onChange }: { place: DiscoverPlace; onChange: () => Promise<unknown> }) {
  const t = useText();
  const { busy, run } = useOwnerAction(onChange, 'od_error_update');
  const isOpen = place.isOpen !== false;
  const opened = isOpenNow(place.operatingHours) === false ? 'od_status_hours' : 'od_status_open';
  const when = formatDay(place.updatedAt) || t('od_just_now');
  return (
    <Section title={t('od_store_status')}>
      <SwitchRow
        title={t(isOpen ? 'od_currently_open' : 'od_currently_closed')}
        body={t('od_last_updated', { when })}
        value={isOpen}
        disabled={busy}
        onChange={(isOpen) =>
          run(() => toggleOpenClose({ placeId: place.id, isOpen }), isOpen ? opened : 'od_status_closed')
        }
      />
    </Section>
  );
}
