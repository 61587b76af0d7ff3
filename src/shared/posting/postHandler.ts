/*
 * Keeps one handler for the whole module, which a screen registers on focus and gives up on blur
 * or unmount. `postHandlerFor` returns it unless the context carries the key of another route.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { PostContext } from './postContext';

let registered: { routeKey: string; handler: () => void } | undefined;

/** While the calling screen is focused, the Post button does this instead of asking what to post. */
export function usePostHandler(handler: () => void) {
  const { key } = useRoute();
  const post = useEffectEvent(handler);
  useFocusEffect(
    useCallback(() => {
      const mine = { routeKey: key, handler: () => post() };
      registered = mine;
      return () => {
        // Another screen may have registered before this cleanup runs, and its handler must stay.
        if (registered === mine) registered = undefined;
      };
    }, [key]),
  );
}

export function postHandlerFor(context: PostContext | undefined): (() => void) | undefined {
  const isOthers = context?.routeKey && context.routeKey !== registered?.routeKey;
  return isOthers ? undefined : registered?.handler;
}
