import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';

/** Sends somebody who is short of credits to buy some. Once they are back, bought or not, the screen is told. */
export function useTopUpAndReturn(onReturn: () => void) {
  const navigation = useNavigation();
  const away = useRef(false);
  const comeBack = useEffectEvent(onReturn);
  useFocusEffect(
    useCallback(() => {
      if (!away.current) return;
      away.current = false;
      comeBack();
    }, []),
  );
  return useCallback(() => {
    away.current = true;
    navigation.navigate('BuyCredits');
  }, [navigation]);
}
