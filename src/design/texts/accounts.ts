import { type KeyOf, registerTexts } from '../language/text';
import { account } from './accounts/account';
import { consent } from './accounts/consent';
import { homePlace } from './accounts/homePlace';
import { lostAccess } from './accounts/lostAccess';
import { onboarding } from './accounts/onboarding';
import { signIn } from './accounts/signIn';
import { texts as common } from './common';

export const texts = registerTexts(
  { ...account, ...consent, ...lostAccess, ...homePlace, ...onboarding, ...signIn },
  common,
);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
