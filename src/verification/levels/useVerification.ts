/*
 * Holds the state behind the verification steps and the actions that change it. Loaded accounts
 * fill the typed details, the actions send those details or the evidence to the server, and a
 * refresh then brings back the new state. The actions share one `run`, which reports a failure,
 * and one `busy`. Alerts are held back once the component has unmounted.
 */
import { useEffect, useRef, useState } from 'react';
import { useFormState } from '@/design/forms/useFormState';
import { showFailure } from '@/design/language/deedFailure';
import { isOffline } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { type TextKey, tl } from '@/design/texts/verification';
import { isValidPhone, toE164Phone } from '@/lib/api/onboarding';
import {
  markEmailVerifiedServerSide,
  markPhoneSelfDeclared,
  saveLevel1ServerSide,
  sendEmailVerificationLink,
} from '@/lib/api/verification/level1';
import { getMyLevel2LatestRequest, submitLevel2VerificationRequest } from '@/lib/api/verification/level2';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { deviceMeta } from '../kit/deviceMeta';
import { type Details, hasAnyValue, NO_DETAILS, prefilled } from './details';
import { type Evidence, NO_EVIDENCE } from './evidence';
import { type Account, claimBonus, loadAccount } from './loadAccount';

export type Verification = ReturnType<typeof useVerification>;
export type StepProps = { account: Account; verification: Verification };

/** A lost answer says nothing: the request may have arrived. */
async function unlessWaiting(error: unknown) {
  // Swallows the error only when the connection failed and the latest request is PENDING, so the
  // submission goes on as a success. In any other case the original error is thrown again.
  if (!isOffline(error) || (await getMyLevel2LatestRequest())?.status !== 'PENDING') throw error;
}

/** All that the steps load, hold and send. It lies above them, so that what is typed outlasts a reload. */
export function useVerification(onLevel1Saved: () => void) {
  const { lang } = useLanguage();
  const userId = useAuth().user?.id;
  // The language is part of the key because the city and neighbourhood names are loaded in it.
  // Without a user there is no loader.
  const account = useItem([userId, lang], userId ? () => loadAccount(lang) : null);
  const request = useItem(userId, userId ? getMyLevel2LatestRequest : null);
  useReloadOnReturn(account, request);
  useReloadOnArrival(account, request);
  const [details, setDetails] = useState(NO_DETAILS);
  const [reopened, setReopened] = useState<(keyof Details)[]>([]);
  const [evidence, setEvidence] = useFormState('evidence', NO_EVIDENCE);

  const [filledFrom, setFilledFrom] = useState<Account>();
  // Setting state during render makes React render again before the children do. Comparing with
  // `filledFrom` keeps this from looping, as it runs once for each new account object. In this
  // pass `filledFrom` is still the previous account, which is what `prefilled` needs to tell an
  // emptied field from one that was never filled.
  if (account.item && account.item !== filledFrom) {
    setFilledFrom(account.item);
    setDetails(prefilled(details, account.item, filledFrom));
  }

  // A ref, not state, so that work still running after unmount reads the current value and not the
  // one from its own render.
  const isShown = useRef(false);
  useEffect(() => {
    // Set again on mount because React's Strict Mode runs the cleanup and then the effect a second
    // time in development.
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  const tell = (title: TextKey, body?: string) => isShown.current && showAlert(tl(title), body);

  const { run, busy } = useAction(
    (failed: TextKey, work: () => Promise<void>) =>
      work().catch((error) => {
        if (isShown.current) showFailure(tl(failed), error, lang);
        // Thrown again so that `useAction` also learns of the failure; the alert alone would make
        // it look like a success.
        throw error;
      }),
    { inline: true },
  );

  return {
    account,
    request,
    details,
    reopened,
    evidence,
    busy,
    refresh: () => Promise.all([account.refresh(), request.refresh()]),
    // Works from the latest state, so text typed in two fields before a render is kept in both.
    type: (field: keyof Details) => (text: string) => setDetails((before) => ({ ...before, [field]: text })),
    reopen: (field: keyof Details) => setReopened([...reopened, field]),
    changeEvidence: (change: Partial<Evidence>) => setEvidence((before) => ({ ...before, ...change })),

    verifyPhone() {
      // Converted up front, but the blank check comes first, so an empty field gets its own
      // message and not the one about the format.
      const phone = toE164Phone(details.phone_e164);
      if (!hasAnyValue(details.phone_e164)) return tell('va_alert_enter_phone');
      if (!isValidPhone(phone)) return tell('va_alert_phone_format');
      return run('va_alert_phone_failed', async () => {
        await markPhoneSelfDeclared(phone);
        // The field closes only after the server took the number. On a failure it stays open with
        // the text in it.
        setReopened((fields) => fields.filter((field) => field !== 'phone_e164'));
        await account.refresh();
        tell('va_alert_phone_done', tl('va_alert_phone_saved_as', { phone }));
      });
    },
    sendLink() {
      if (!hasAnyValue(details.email)) return tell('va_alert_enter_email_first');
      return run('va_alert_send_failed', async () => {
        await sendEmailVerificationLink(details.email);
        tell('va_alert_inbox_title', tl('va_alert_inbox_body'));
      });
    },
    checkEmail: () =>
      run('va_alert_not_yet', async () => {
        // The server call throws while the link has not been followed, which leads to the 'not
        // yet' alert; the success lines below are then skipped.
        await markEmailVerifiedServerSide();
        await account.refresh();
        tell('va_alert_email_done');
      }),
    saveLevel1: () =>
      run('va_alert_l1_failed', async () => {
        // Must be read before the refresh, which may raise the level. A level of 0 or no loaded
        // account counts as the first time; later saves neither claim the bonus nor call
        // `onLevel1Saved`.
        const isFirstTime = !account.item?.profile.verification_level;
        await saveLevel1ServerSide(details);
        if (isFirstTime) void claimBonus(1);
        await account.refresh();
        // Reopened fields close after the refresh, so they fall back to the new values and not to
        // the old ones.
        setReopened([]);
        if (!isFirstTime) return void tell('va_alert_details_saved');
        onLevel1Saved();
        tell('va_alert_l1_title', tl('va_alert_l1_body'));
      }),
    submitLevel2: () =>
      run('va_alert_submit_failed', async () => {
        await submitLevel2VerificationRequest({
          doc1_type: evidence.type,
          doc1_number: evidence.number,
          doc1_photo_uri: evidence.photo?.uri,
          doc1_photo_type: evidence.photo?.mimeType,
          selfie_uri: evidence.selfie?.uri,
          selfie_type: evidence.selfie?.mimeType,
          consent: evidence.accepted,
          device_meta: deviceMeta(),
        }).catch(unlessWaiting);
        // Cleared only after a submission that went through, so a failed one keeps the number and
        // photos for another try. The document type stays chosen; the declaration has to be
        // accepted again.
        setEvidence({ ...NO_EVIDENCE, type: evidence.type });
        await request.refresh();
        tell('va_alert_submitted_title', tl('va_alert_submitted_body'));
      }),
  };
}
