/*
 * Shows one switch for whether the worker's card is active, and calls the matching service when it
 * is flipped. The switch keeps no state of its own: it follows `worker.is_active`, so it moves
 * once `onChanged` has brought a fresh worker from the parent.
 */
import { Card } from '@/design/basics/Card';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { fetchCityById, placeName } from '@/lib/api/city';
import { v2DeactivateWorkerProfile, v2ReactivateWorkerProfile } from '@/lib/api/jobs/workerProfiles';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';

type Props = { worker: { is_active: boolean; city_id: string }; onChanged(): unknown };

/** Who has found work takes the card off the list, so that nobody pays for it or rings them. */
export function ForHire({ worker, onChanged }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  // Until the city has been fetched, the text is filled with an empty name instead of waiting for
  // it.
  const city = useItem(worker.city_id, () => fetchCityById(worker.city_id)).item;
  const change = useAction(
    async (isForHire: boolean) => {
      await (isForHire ? v2ReactivateWorkerProfile() : v2DeactivateWorkerProfile());
      // Runs after the service call has succeeded; a failure skips it.
      await onChanged();
    },
    { failed: t('mwp_for_hire_failed') },
  );
  return (
    <Card>
      <SwitchRow
        title={t('mwp_for_hire')}
        body={
          worker.is_active ? t('mwp_for_hire_on', { city: city ? placeName(city, lang) : '' }) : t('mwp_for_hire_off')
        }
        value={worker.is_active}
        disabled={change.busy}
        onChange={change.run}
      />
    </Card>
  );
}
