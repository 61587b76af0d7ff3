import { NavigationRouteContext } from '@react-navigation/native';
import { type Dispatch, type SetStateAction, useContext, useEffect, useState } from 'react';
import { holdValue, valueBefore } from '@/platform/formsAside';
import { type Picked, pickedBefore } from '@/platform/picker';
import { useEffectEvent } from '@/platform/useEffectEvent';

/**
 * In place of `useState` for all that a person has entered in a form with photos, and for its step. It comes back where
 * Android has ended the app under the camera. One name a screen; only what JSON can hold, and dates.
 */
export function useFormState<Value>(
  name: string,
  initial: Value | (() => Value),
): [Value, Dispatch<SetStateAction<Value>>] {
  const id = usePart(name);
  const state = useState<Value>(() => {
    const before = valueBefore(id) as Value | undefined;
    if (before !== undefined) return before;
    return initial instanceof Function ? initial() : initial;
  });
  const [value] = state;
  useEffect(() => holdValue(id, value), [id, value]);
  return state;
}

/** Hands over the photo that was taken for this field, the one that `pick` was told, when the app was ended. */
export function useReturnedPhoto(field: string, take: (photo: Picked) => unknown): void {
  const id = usePart(field);
  const onReturn = useEffectEvent(take);
  useEffect(() => {
    void pickedBefore(id).then((photo) => photo && onReturn(photo));
  }, [id]);
}

const usePart = (name: string) => `${useContext(NavigationRouteContext)?.key}/${name}`;
