export { BuyCreditsScreen } from './buy/BuyCreditsScreen';
export { WalletScreen } from './home/WalletScreen';
export { BankDetailsScreen } from './payout/BankDetailsScreen';
export { TermsAndConditionsScreen } from './terms/TermsAndConditionsScreen';
export { WithdrawRequestScreen } from './withdraw/WithdrawRequestScreen';
