/*
 * Lets an owner list a place or take it off the list. The switch has no state of its own: it shows
 * the place's status, so it turns over once the change is made and the parent passes in the place
 * as it is now. It is disabled while a change is under way.
 */
import { SwitchRow } from '@/design/basics/SwitchRow';
import { Section } from '@/design/detail/detailKit';
import { useText } from '@/design/texts/discover';
import { setPlaceListed } from '@/lib/api/discover/placeOwners';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { useOwnerAction } from './useOwnerAction';

/** Off, nobody finds the place any more, nor buys its number. */
export function ListedSwitch({ place, onChange }: { place: DiscoverPlace; onChange: () => Promise<unknown> }) {
  const t = useText();
  const { busy, run } = useOwnerAction(onChange, 'od_error_update');
  // Any status other than live shows as off.
  const isListed = place.status === 'live';
  // Inside the handler, isListed is the state that is wanted and hides the present one of the same
  // name. So switching off sends false and reports od_unlisted_done.
  return (
    <Section>
      <SwitchRow
        title={t('od_listed')}
        body={t(isListed ? 'od_listed_on' : 'od_listed_off')}
        value={isListed}
        disabled={busy}
        onChange={(isListed) =>
          run(() => setPlaceListed({ placeId: place.id, isListed }), isListed ? 'od_listed_done' : 'od_unlisted_done')
        }
      />
    </Section>
  );
}
