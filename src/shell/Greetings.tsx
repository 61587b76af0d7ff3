import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ComponentType, useContext, useEffect, useState } from 'react';
import { afterPaint } from '@/lib/afterPaint';
import { isUnfinished } from '@/lib/api/auth';
import { needsConsentRefresh } from '@/lib/api/notice';
import { useIsCovered } from '@/platform/openModals';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { onDemand } from '@/shared/navigation/onDemand';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { useWelcomeGuide } from '@/state/useWelcomeGuide';
import { NotificationPermissionGate } from './phoneNotifications';
import { ReturnBeforeDeletion } from './ReturnBeforeDeletion';
import { useIsRinging } from './ringing';
import { IsBlocked } from './UpdateGate';

type Greeting = ComponentType<{ onDone(): void }>;

/** What people have opened comes first. */
const ASK_AFTER_MS = 1000;

const FOR_GUESTS: Greeting[] = [LaunchSheet];
const FOR_PEOPLE: Greeting[] = [Guide, ReturnBeforeDeletion, ChangedNotice, HomeCity];

/**
 * What the main screen asks and tells people when it opens: one thing after the other, and nothing while another screen
 * is in front or an urgent call rings. The phone's own question about notifications comes last.
 */
export function Greetings() {
  const { user, isGuest } = useAuth();
  const profile = useMyProfile();
  const isBlocked = useContext(IsBlocked);
  if (isBlocked) return null;
  // The app is about to lead them back to their sign-up.
  if (profile && isUnfinished(profile)) return null;
  if (user) return <InTurn key={user.id} greetings={FOR_PEOPLE} />;
  return isGuest && <InTurn key="guest" greetings={FOR_GUESTS} />;
}

function InTurn({ greetings }: { greetings: Greeting[] }) {
  const isFocused = useIsFocused();
  const isRinging = useIsRinging();
  const { sheetState } = useAuth();
  const [turn, setTurn] = useState(0);
  const Greeting = greetings[turn];
  if (!isFocused || isRinging) return null;
  if (Greeting) return <Greeting key={turn} onDone={() => setTurn(turn + 1)} />;
  return <NotificationPermissionGate enabled={!sheetState.visible} />;
}

/** Invites guests to sign in, unless the app is asking them to already. */
function LaunchSheet({ onDone }: { onDone(): void }) {
  const { sheetState, maybeShowLaunchSheet } = useAuth();
  const [isOffered, setOffered] = useState(false);
  const offer = useEffectEvent(() => {
    if (!sheetState.visible) maybeShowLaunchSheet();
    setOffered(true);
  });
  useEffect(() => afterPaint(() => offer()), []);
  useDone(isOffered && !sheetState.visible, onDone);
  return null;
}

const WelcomeGuideModal = onDemand(
  () => import('@/shared/gates/WelcomeGuideModal').then((module) => module.WelcomeGuideModal),
  { isOverlay: true },
);

function Guide({ onDone }: { onDone(): void }) {
  const { checked, showGuide, closeGuide } = useWelcomeGuide();
  useDone(checked && !showGuide, onDone);
  return showGuide && <WelcomeGuideModal visible onClose={closeGuide} />;
}

/** People who agreed to an older privacy notice are asked again, each time that they come back without an answer. */
function ChangedNotice({ onDone }: { onDone(): void }) {
  const navigation = useNavigation();
  const isCovered = useIsCovered();
  const ask = useEffectEvent(async (isHere: () => boolean) => {
    const isNeeded = await needsConsentRefresh();
    if (!isHere()) return;
    if (isNeeded) navigation.navigate('PrivacyConsent');
    else onDone();
  });
  useEffect(() => {
    if (isCovered) return;
    let here = true;
    const timer = setTimeout(() => ask(() => here), ASK_AFTER_MS);
    return () => {
      here = false;
      clearTimeout(timer);
    };
  }, [isCovered]);
  return null;
}

const SetHomeCityPrompt = onDemand(() => import('@/accounts/screens').then((module) => module.SetHomeCityPrompt), {
  isOverlay: true,
});

function HomeCity({ onDone }: { onDone(): void }) {
  const { homeCity, hydrating } = useCity();
  // Once asked, the question stays until it is answered, also when the city is saved and the neighbourhood isn't.
  const [isMissing, setMissing] = useState(false);
  if (!hydrating && !homeCity && !isMissing) setMissing(true);
  useDone(!hydrating && !isMissing && homeCity !== null, onDone);
  return isMissing && <SetHomeCityPrompt onDone={onDone} />;
}

function useDone(isDone: boolean, onDone: () => void) {
  const tell = useEffectEvent(onDone);
  useEffect(() => {
    if (isDone) tell();
  }, [isDone]);
}
