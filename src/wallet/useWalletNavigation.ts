import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { TabRoutes, WalletRoutes } from '@/shared/navigation/routes';

/** Opens the screens of the Wallet tab's stack, and the tabs beside it. */
export const useWalletNavigation = () => useNavigation<NativeStackNavigationProp<WalletRoutes & TabRoutes>>();
