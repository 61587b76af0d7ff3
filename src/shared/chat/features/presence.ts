import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { fetchPresenceProfile, type PresenceProfile, presencePing } from '@/lib/api/chat/chatThreads';
import { useIsSeen } from '@/shared/navigation/useIsSeen';

/** The backend lets "online" lapse two minutes after the last ping. */
const PING_EVERY_MS = 60_000;
const POLL_EVERY_MS = 30_000;

/** Says that the person is online, while a chat is open and the app is in front. */
export function usePresencePings(isActive: boolean) {
  useEffect(() => {
    if (!isActive) return;
    void presencePing(true);
    const changes = AppState.addEventListener('change', (state) => void presencePing(state === 'active'));
    const pings = setInterval(() => AppState.currentState === 'active' && void presencePing(true), PING_EVERY_MS);
    return () => {
      changes.remove();
      clearInterval(pings);
      // Somebody who leaves a chat is still in the app.
      void presencePing(true);
    };
  }, [isActive]);
}

/** Whether the other person is online, or when they last were. It is asked for while somebody can see it. */
export function usePartnerPresence(partnerId: string | null | undefined): PresenceProfile | null {
  const [presence, setPresence] = useState<PresenceProfile | null>(null);
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!partnerId || !isSeen) return;
    let isCurrent = true;
    const poll = () => void fetchPresenceProfile(partnerId).then((row) => isCurrent && row && setPresence(row));
    poll();
    const polls = setInterval(poll, POLL_EVERY_MS);
    return () => {
      isCurrent = false;
      clearInterval(polls);
    };
  }, [partnerId, isSeen]);
  return presence?.id === partnerId ? presence : null;
}
