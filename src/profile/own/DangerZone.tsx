/*
 * Offers logging out at all times and, depending on `deletion`, either the notice of a pending
 * deletion or the button that starts one. Both the sheet and the notice report back through
 * `loadAll`, and it is the `deletion` passed in afterwards that swaps one for the other.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Stack } from '@/design/basics/Stack';
import { COLOR } from '@/design/theme/theme';
import { useAction } from '@/lib/loading/useAction';
import { useAuth } from '@/state/AuthProvider';
import { AccountDeletionSheet } from '../deletion/AccountDeletionSheet';
import { PendingDeletion } from '../deletion/PendingDeletion';
import { useProfileText } from './profileTexts';
import type { OwnProfile } from './useOwnProfile';

/** Logging out, deleting the account, and cancelling that. */
export function DangerZone({ me: { deletion, loadAll } }: { me: OwnProfile }) {
  const t = useProfileText();
  // Only the sheet's visibility is held here. Whether a deletion is pending comes from `me`, so it
  // is not tracked a second time.
  const [showsSheet, setShowsSheet] = useState(false);
  // The shell leads on to the main screen.
  const logOut = useAction(useAuth().signOut, { title: t('errTitle'), failed: t('errLogout') });

  // The sheet stands outside the `!deletion` condition, so it remains mounted when a pending
  // deletion removes the button that opened it.
  return (
    <Stack gap="md" padY="md">
      {deletion && <PendingDeletion deletion={deletion} onKept={loadAll} />}
      <Button
        look="outlined"
        color={COLOR.ink}
        icon="log-out-outline"
        label={t('logout')}
        busy={logOut.busy}
        onPress={() => logOut.run()}
      />
      {!deletion && (
        <Button
          look="text"
          color={COLOR.danger}
          icon="trash-outline"
          label={t('deleteAccount')}
          text={{ size: 'meta' }}
          onPress={() => setShowsSheet(true)}
        />
      )}
      <AccountDeletionSheet visible={showsSheet} onClose={() => setShowsSheet(false)} onDeleted={loadAll} />
    </Stack>
  );
}
