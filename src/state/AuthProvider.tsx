/*
 * Makes one auth store per provider, follows the session while mounted and gives the state to the
 * tree. One hook reads that state, another uses it to guard actions that need an account.
 */
import { createContext, type PropsWithChildren, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import type { AuthIntent } from '@/lib/session/authIntent';
import { type AuthContextValue, createAuthStore } from './authStore';

const Auth = createContext<AuthContextValue | null>(null);

export function AuthProvider({ children }: PropsWithChildren) {
  const [store] = useState(createAuthStore);
  useEffect(() => store.start(), [store]);
  return <Auth value={useSyncExternalStore(store.subscribe, store.get)}>{children}</Auth>;
}

export function useAuth() {
  const auth = useContext(Auth);
  if (!auth) throw new Error('useAuth must be used inside <AuthProvider>');
  return auth;
}

/** For a button that does something only for people with an account. Returns whether it did. */
export function useAuthGate() {
  const { requireAuth } = useAuth();
  return (intent: AuthIntent, action?: () => void): boolean => {
    // A refusal has already opened the sign-in sheet with the intent. The action itself is not
    // kept, so it does not run after the sign-in.
    if (!requireAuth(intent)) return false;
    action?.();
    return true;
  };
}
