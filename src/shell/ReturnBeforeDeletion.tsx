import { useEffect, useState } from 'react';
import { type DeletionRequest, getDeletionStatus } from '@/lib/api/profile/accountDeletion';
import { storage } from '@/platform/storage';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { onDemand } from '@/shared/navigation/onDemand';
import { useAuth } from '@/state/AuthProvider';

const KeepAccountSheet = onDemand(() => import('@/profile/screens').then((module) => module.KeepAccountSheet), {
  isOverlay: true,
});

/** The sign-in after which there was nothing to say, or it was said. */
const SETTLED_KEY = '@nuvato/deletion_told';

/** Who signs in again while their account waits to be deleted is told so once, and can keep it. */
export function ReturnBeforeDeletion({ onDone }: { onDone(): void }) {
  const signedInAt = useAuth().user?.last_sign_in_at ?? '';
  const [deletion, setDeletion] = useState<DeletionRequest | null>(null);

  function settle() {
    storage.set(SETTLED_KEY, signedInAt).catch(() => {});
    onDone();
  }
  const begin = useEffectEvent(async (isHere: () => boolean) => {
    const settled = await storage.get(SETTLED_KEY).catch(() => null);
    // Asked again at the next start where the backend can't be reached.
    const found = settled === signedInAt ? undefined : await getDeletionStatus().catch(() => undefined);
    if (!isHere()) return;
    if (found === undefined) return onDone();
    const isBack = found?.status === 'pending' && Date.parse(found.requested_at) < Date.parse(signedInAt);
    if (isBack) setDeletion(found);
    else settle();
  });
  useEffect(() => {
    let here = true;
    void begin(() => here);
    return () => {
      here = false;
    };
  }, []);
  return deletion && <KeepAccountSheet deletion={deletion} onClose={settle} />;
}
