import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { ListRow } from '@/design/basics/ListRow';
import { Spinner } from '@/design/basics/Spinner';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/wallet';
import { COLOR } from '@/design/theme/theme';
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
  const save = useAction(async (id: string, name: string) => {
    orThrow(await setHomeNeighborhood({ id, name }));
    await onSaved();
  });
  const title = t('wd_pick_neighborhood');
  return (
    <>
      <Button color={COLOR.dangerDark} label={title} onPress={() => setOpen(true)} />
      <Sheet visible={isOpen} title={title} busy={save.busy} onClose={() => setOpen(false)}>
        {loading && <Spinner />}
        {options.map(({ id, label }) => (
          <ListRow key={id} divider title={label} disabled={save.busy} onPress={() => save.run(id, label)} />
        ))}
      </Sheet>
    </>
  );
}
