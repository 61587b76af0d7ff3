import { useWalletNavigation } from '../useWalletNavigation';
import type { WithdrawGateResult } from './withdrawGate';

export type OpenGate = (
  screen: NonNullable<WithdrawGateResult['screen']>,
  params: WithdrawGateResult['params'],
) => void;

/** Opens the screen that removes a gate. */
export function useOpenGate(): OpenGate {
  const navigation = useWalletNavigation();
  return (screen, params) =>
    screen === 'VerifyAccount' ? navigation.navigate(screen, params ?? undefined) : navigation.navigate(screen);
}
