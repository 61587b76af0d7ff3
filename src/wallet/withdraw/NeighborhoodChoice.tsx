import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { ListRow } from '@/design/basics/ListRow';
import { Spinner } from '@/design/basics/Spinner';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/wallet';
import { COLOR } from '@/design/theme/theme';
import type { NeighborhoodRecord } from '@/lib/api/city';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { useCity } from '@/state/CityProvider';

/** Names the home neighbourhood on the spot: the profile shows none, and the feed asks for it only now and then. */
export function NeighborhoodChoice({ cityId, onSaved }: { cityId?: string | null; onSaved(): unknown }) {
  const t = useText();
  const { setHomeNeighborhood } = useCity();
  const { options, loading } = useNeighborhoods(cityId);
  const [isOpen, setOpen] = useState(false);
  const save = useAction(async (neighborhood: NeighborhoodRecord) => {
    orThrow(await setHomeNeighborhood(neighborhood));
    await onSaved();
  });
  const title = t('wd_pick_neighborhood');
  return (
    <>
      <Button color={COLOR.dangerDark} label={title} onPress={() => setOpen(true)} />
      <Sheet visible={isOpen} title={title} busy={save.busy} onClose={() => setOpen(false)}>
        {loading && <Spinner />}
        {options.map(({ id, name, name_hi, label }) => (
          <ListRow
            key={id}
            divider
            title={label}
            disabled={save.busy}
            onPress={() => save.run({ id, name, name_hi })}
          />
        ))}
      </Sheet>
    </>
  );
}
