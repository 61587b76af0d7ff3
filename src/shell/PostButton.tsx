/*
 * Handles a press on the Post button. The focused screen's own handler goes first; without one, or
 * if it throws, the post sheet is downloaded and opened with the context found at the press. The
 * sheet stays mounted after its first use, and closing it only turns its visibility off.
 */
import { useNavigation, useNavigationState } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useText } from '@/design/language/text';
import { getPostGates } from '@/lib/items/postGates';
import { tellMissingCode } from '@/shared/navigation/missingCode';
import { type PostContext, postContextFrom } from '@/shared/posting/postContext';
import { postHandlerFor } from '@/shared/posting/postHandler';
import { useAuth } from '@/state/AuthProvider';
import { PostFabButton } from './PostFabButton';

/** Posts into the module that the person is looking at; anywhere else it asks what to post. */
export function PostButton() {
  const t = useText();
  const { isAuthed } = useAuth();
  const navigation = useNavigation();
  const moduleKey = useNavigationState((state) => postContextFrom(state)?.key);
  const [Sheet, setSheet] = useState<typeof import('@/home/PostSheet').PostSheet | null>(null);
  const [context, setContext] = useState<PostContext>();
  const [open, setOpen] = useState(false);
  const [busy, setBusy] = useState(false);

  useEffect(() => {
    // Asked for ahead of a press, as soon as a signed-in person looks at a module.
    if (moduleKey && isAuthed) void getPostGates();
  }, [moduleKey, isAuthed]);

  async function post() {
    // Read afresh at the press; the sheet gets this same context even if the person moves on
    // during the download.
    const now = postContextFrom(navigation.getState());
    if (runsHandler(now)) return;
    setBusy(true);
    try {
      const { PostSheet } = await import('@/home/PostSheet');
      // Wrapped in a function, because React would call a bare component as a state updater.
      setSheet(() => PostSheet);
      setContext(now);
      setOpen(true);
    } catch {
      await tellMissingCode();
    } finally {
      setBusy(false);
    }
  }

  return (
    <>
      <PostFabButton
        label={t('msax_post')}
        a11y={t(moduleKey ? `msax_post_in_${moduleKey}` : 'msax_post')}
        moduleKey={moduleKey}
        busy={busy}
        onPress={post}
      />
      {Sheet && <Sheet visible={open} context={context} onClose={() => setOpen(false)} />}
    </>
  );
}

/** The focused screen may have a way of its own to post. One that fails counts as none. */
function runsHandler(context: PostContext | undefined): boolean {
  const handler = postHandlerFor(context);
  try {
    handler?.();
    // Without a handler the optional call does nothing, and false lets the sheet open.
    return handler !== undefined;
  } catch (error) {
    console.warn('[PostButton] the screen’s own handler failed:', (error as Error).message);
    return false;
  }
}
