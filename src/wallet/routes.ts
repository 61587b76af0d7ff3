/*
 * Ties the wallet's route names to its screens, which load through a dynamic import instead of
 * along with this table.
 */
import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const walletRoutes = {
  WalletScreen: entry('WalletScreen'),
  BuyCredits: entry('BuyCreditsScreen'),
  TermsAndConditions: entry('TermsAndConditionsScreen'),
  WithdrawRequest: entry('WithdrawRequestScreen'),
  WithdrawBankDetails: entry('BankDetailsScreen'),
} satisfies AreaRoutes;
