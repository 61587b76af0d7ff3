import { useState } from 'react';
import { useAccessTier } from './useAccessTier';
import { useMyProfile } from './useMyProfile';

/** Whether the guide to how the app works is open. By itself it opens for people who have just signed up. */
export function useWelcomeGuide() {
  const profile = useMyProfile();
  const { loading } = useAccessTier();
  const [chosen, setShowGuide] = useState<boolean | null>(null);
  const isNewHere = Boolean(profile?.onboarding_completed && !profile.welcome_guide_seen);
  return {
    showGuide: chosen ?? isNewHere,
    setShowGuide,
    openGuide: () => setShowGuide(true),
    closeGuide: () => setShowGuide(false),
    /** It is known whether the person is new. */
    checked: !loading,
  };
}
