import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { bankDetails } from './wallet/bankDetails';
import { buyCredits } from './wallet/buyCredits';
import { creditTerms } from './wallet/creditTerms';
import { earningsHub } from './wallet/earningsHub';
import { rewardTerms } from './wallet/rewardTerms';
import { terms } from './wallet/terms';
import { walletHome } from './wallet/walletHome';
import { withdrawGate } from './wallet/withdrawGate';
import { withdrawRequest } from './wallet/withdrawRequest';

export const texts = registerTexts(
  {
    ...bankDetails,
    ...buyCredits,
    ...creditTerms,
    ...earningsHub,
    ...rewardTerms,
    ...terms,
    ...walletHome,
    ...withdrawGate,
    ...withdrawRequest,
  },
  common,
);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
