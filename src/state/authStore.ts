import type { User } from '@supabase/supabase-js';
import { realtimeManager } from '@/lib/chat/realtimeManager';
import { forgetUnsent } from '@/lib/chat/unsent';
import { resetSavedStore } from '@/lib/items/savedItems';
import { createListeners } from '@/lib/listeners';
import { clearAuthCache } from '@/lib/session/authCache';
import { type AuthIntent, consumeIntent, setIntent } from '@/lib/session/authIntent';
import { supabase } from '@/lib/supabase';

export type AuthSheetState = { visible: boolean; mode: 'launch' | 'gate' | null; intent: AuthIntent | null };

export type AuthContextValue = {
  user: User | null;
  isAuthed: boolean;
  /** It is certain that nobody is signed in. */
  isGuest: boolean;
  /** Until the session on the phone has been read. */
  loading: boolean;
  sheetState: AuthSheetState;
  /** Returns whether somebody is signed in; if not, the sheet asks for it, and the intent waits for the sign-in. */
  requireAuth(intent?: AuthIntent | null): boolean;
  openLaunchSheet(): void;
  openGateSheet(intent?: AuthIntent | null): void;
  closeSheet(): void;
  markSheetSkipped(): void;
  consumeIntent(): AuthIntent | null;
  maybeShowLaunchSheet(): boolean;
  signOut(): Promise<void>;
};

const HIDDEN: AuthSheetState = { visible: false, mode: null, intent: null };

// Once until the next sign-out, even if the store is made again.
let launchSheetOffered = false;

/** Who is signed in, and the one sign-in sheet. It never navigates. */
export function createAuthStore() {
  const { subscribe, tell } = createListeners();
  let state: AuthContextValue = {
    user: null,
    isAuthed: false,
    isGuest: false,
    loading: true,
    sheetState: HIDDEN,
    requireAuth(intent) {
      if (!state.user) state.openGateSheet(intent);
      return state.user !== null;
    },
    openLaunchSheet: () => openSheet('launch', null),
    openGateSheet: (intent) => openSheet('gate', intent ?? null),
    closeSheet: () => show({ sheetState: { ...state.sheetState, visible: false } }),
    markSheetSkipped() {
      launchSheetOffered = true;
      state.closeSheet();
    },
    consumeIntent,
    maybeShowLaunchSheet() {
      if (state.user || launchSheetOffered) return false;
      launchSheetOffered = true;
      state.openLaunchSheet();
      return true;
    },
    signOut,
  };

  function openSheet(mode: 'launch' | 'gate', intent: AuthIntent | null) {
    setIntent(intent);
    show({ sheetState: { visible: true, mode, intent } });
  }

  function show(change: Partial<Pick<AuthContextValue, 'user' | 'loading' | 'sheetState'>>) {
    const { user, loading } = { ...state, ...change };
    const isSomebodyElse = user?.id !== state.user?.id;
    state = { ...state, ...change, isAuthed: user !== null, isGuest: user === null && !loading };
    if (isSomebodyElse) resetSavedStore();
    tell();
  }

  return {
    get: () => state,
    subscribe,
    /** Follows the session until the returned function is called. */
    start() {
      // What an event says is newer than what was read before it.
      let awaitsFirstRead = true;
      const { data } = supabase.auth.onAuthStateChange((event, session) => {
        awaitsFirstRead = false;
        if (event === 'SIGNED_OUT') launchSheetOffered = false;
        // A start tells of neither: who is signed in then has written what is kept.
        if (event === 'SIGNED_OUT' || event === 'SIGNED_IN') void forgetUnsent(session?.user.id);
        show({ user: session?.user ?? null, ...(event === 'SIGNED_IN' && { sheetState: HIDDEN }) });
      });
      let here = true;
      supabase.auth
        .getSession()
        .then(({ data }) => here && awaitsFirstRead && show({ user: data.session?.user ?? null }))
        .catch((error) => console.warn('[AuthContext] initial getSession failed:', error.message))
        .finally(() => here && show({ loading: false }));
      return () => {
        here = false;
        data.subscription.unsubscribe();
      };
    },
  };
}

async function signOut() {
  try {
    realtimeManager.destroyAll();
    await supabase.removeAllChannels().catch(() => {});
    clearAuthCache();
    const { error } = await supabase.auth.signOut();
    if (error) throw error;
  } finally {
    launchSheetOffered = false;
  }
}
