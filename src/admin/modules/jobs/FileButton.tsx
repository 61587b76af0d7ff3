/*
 * Opens a stored upload in one of two ways: a PDF goes out as a signed link, and anything else is
 * shown in the picture viewer.
 */
import { useState } from 'react';
import { signedFile } from '@/lib/api/verification/identityMedia';
import { useAction } from '@/lib/loading/useAction';
import { openLink } from '@/platform/openLink';
import { Button } from '../../kit/Button';
import { PictureViewer } from '../../kit/PictureViewer';

/** Opens an uploaded file. */
export function FileButton({ label, stored }: { label: string; stored: string }) {
  const [isOpen, setOpen] = useState(false);
  const look = useAction(async () => {
    // The extension must end the path or stand before a query, in any case: cv.PDF?x=1 is a PDF,
    // cv.pdf.jpg is a picture.
    if (/\.pdf(\?|$)/i.test(stored)) await openLink(await signedFile(stored));
    else setOpen(true);
  });
  return (
    <>
      <Button size="sm" icon="eye-outline" label={label} busy={look.busy} onPress={() => look.run()} />
      <PictureViewer uri={isOpen ? stored : null} label={label} onClose={() => setOpen(false)} />
    </>
  );
}
