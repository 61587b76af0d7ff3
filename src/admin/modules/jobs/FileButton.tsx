import { useState } from 'react';
import { signedFile } from '@/lib/api/verification/identityMedia';
import { useAction } from '@/lib/loading/useAction';
import { openLink } from '@/platform/openLink';
import { Button } from '../../kit/Button';
import { PictureViewer } from '../../kit/PictureViewer';

/** Opens an uploaded file. What is private gets an address of its own, which ends after minutes, at each look. */
export function FileButton({ label, stored }: { label: string; stored: string }) {
  const [uri, setUri] = useState<string | null>(null);
  const look = useAction(async () => {
    const address = await signedFile(stored);
    if (/\.pdf(\?|$)/i.test(address)) await openLink(address);
    else setUri(address);
  });
  return (
    <>
      <Button size="sm" icon="eye-outline" label={label} busy={look.busy} onPress={() => look.run()} />
      <PictureViewer uri={uri} label={label} onClose={() => setUri(null)} />
    </>
  );
}
