import { createContext, useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** True in a screen that has the tab bar below it, which keeps clear of the phone's gesture bar already. */
export const IsAboveTabBar = createContext(false);

const useBottomInset = () => useContext(SafeAreaInsetsContext)?.bottom ?? 0;

/** The free space below a bar's buttons: clear of the phone's gesture bar, never less than the base. */
export function useFooterPadding(base = 12, extra = 8): number {
  return Math.max(base, useBottomInset() + extra);
}
export default useFooterPadding;

export function useSheetInset(): number {
  return Math.max(0, useBottomInset());
}
