/*
 * Runs the voice step through three phases: `idle`, `rec` while recording, and `work` while the
 * clip becomes a draft. `useHeldButton` calls `start` and `stop`, `useMicrophone` keeps the open
 * recording between them, and a finished clip ends as a draft or as an error text.
 */
import { useState } from 'react';
import { MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import { useFormState } from '@/design/forms/useFormState';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/search';
import { useHeldButton } from '@/shared/speech/useHeldButton';
import { useMicrophone } from '@/shared/speech/useMicrophone';
import { whyNoDraft } from './voiceDraft';
import { draftListingFromVoice, startRecording, stopRecording, type VoiceListingDraft } from './voiceListing';

const FOR_RENT = { module: 'rentals' } as const;
const FOR_SALE = { module: 'marketplace', categories: MARKETPLACE_CATEGORIES.map(({ id }) => id) } as const;

/** Records while the button is held, and has a draft written of it. A failure leaves the earlier draft. */
export function useVoiceDraft(isRental: boolean, hasPhoto: boolean) {
  const t = useText();
  const { lang } = useLanguage();
  const [phase, setPhase] = useState<'idle' | 'rec' | 'work'>('idle');
  const [draft, setDraft] = useFormState<VoiceListingDraft | null>('draft', null);
  const [error, setError] = useState('');
  const [hasFailed, setFailed] = useState(false);
  const microphone = useMicrophone(startRecording, () => setPhase('idle'));

  async function start() {
    // Clears the last error, or asks for a photo; without one the microphone isn't started.
    setError(hasPhoto ? '' : t('ezp_needPhoto'));
    try {
      if (hasPhoto && (await microphone.start())) setPhase('rec');
    } catch (failure) {
      const isDenied = (failure as { code?: string }).code === 'MIC_DENIED';
      setError(isDenied ? t('ezp_micDenied') : friendlyError(failure, lang, t('ezp_failed')));
      setFailed(true);
    }
  }

  async function stop() {
    // A release after a start that opened nothing ends here, so the error set by `start` stays in
    // view.
    if (!microphone.isOpen()) return;
    const recording = microphone.take();
    if (!recording) return setError(t('uvsx_too_short'));
    setPhase('work');
    const clip = await stopRecording(recording);
    // Failures come back as a refusal, not as an exception; a missing clip gives `no_recording`
    // this way.
    const reply = await draftListingFromVoice(clip?.uri, { ...(isRental ? FOR_RENT : FOR_SALE), lang });
    setPhase('idle');
    setFailed(!reply.ok);
    if (reply.ok) setDraft(reply);
    else setError(whyNoDraft(reply.error, lang));
  }

  // `hasFailed` is left as it is: if a second recording failed, dropping the older draft brings up
  // the offer to type.
  function drop() {
    setDraft(null);
    setError('');
  }
  const held = useHeldButton({ start, stop, isOpen: microphone.isOpen });
  return { phase, draft, error, hasFailed, held, drop };
}
