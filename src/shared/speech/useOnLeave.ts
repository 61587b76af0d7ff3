import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';

/** Runs when a component goes away, and when another screen covers its own, under which it stays mounted. */
export function useOnLeave(leave: () => void) {
  const navigation = useContext(NavigationContext);
  const onLeave = useEffectEvent(leave);
  useEffect(() => navigation?.addListener('blur', () => onLeave()), [navigation]);
  useEffect(() => () => onLeave(), []);
}
