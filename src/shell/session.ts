import { afterStart } from '@/lib/afterStart';
import { trackEvent } from '@/lib/analytics';
import { isUnfinished } from '@/lib/api/auth';
import { confirmedUser } from '@/lib/session/authCache';
import { noteVisit } from '@/lib/session/noteVisit';
import { supabase } from '@/lib/supabase';
import { onReturn } from '@/platform/foreground';
import { profileStore } from '@/state/profileStore';
import { navigationRef, navReset } from './navigationRef';

/** Follows who is signed in, as far as whole screens depend on it. */
export function followSession(): () => void {
  const { data } = supabase.auth.onAuthStateChange((event, session) => {
    // The client waits for its listeners: what asks the backend comes after them.
    const later = (work: () => void) => void setTimeout(work, 0);
    if (event === 'PASSWORD_RECOVERY') navReset({ name: 'ResetPassword' });
    if (event === 'SIGNED_IN')
      later(() => {
        trackEvent('session_start');
        void noteVisit();
      });
    // Never parked: a start without a session opens the main screen anyway.
    if ((event === 'SIGNED_OUT' || (event === 'TOKEN_REFRESHED' && !session)) && navigationRef.isReady())
      navReset({ name: 'Main' });
  });
  void checkStoredSession().catch(() => {}); // out of reach, the session is kept as it is
  const stopReturns = onReturn(() => void noteVisit());
  return () => {
    data.subscription.unsubscribe();
    stopReturns();
  };
}

async function checkStoredSession() {
  const { data } = await supabase.auth.getSession();
  if (!data.session) return;
  const reading = profileStore.read(data.session.user.id).catch(() => null);
  if (!(await confirmedUser())) {
    await supabase.auth.signOut();
    return;
  }
  afterStart(() => {
    trackEvent('session_resume');
    void noteVisit();
  });
  const profile = await reading;
  // A mail's link may have led to the new password meanwhile: that comes first.
  const shown = navigationRef.isReady() && navigationRef.getCurrentRoute()?.name;
  if (profile && isUnfinished(profile) && shown !== 'ResetPassword')
    navReset({ name: 'Onboarding', params: { mode: 'complete' } });
}
