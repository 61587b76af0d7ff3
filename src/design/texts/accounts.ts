import { type KeyOf, registerTexts } from '../language/text';
import { account } from './accounts/account';
import { consent } from './accounts/consent';
import { onboarding } from './accounts/onboarding';
import { signIn } from './accounts/signIn';
import { texts as common } from './common';

export const texts = registerTexts({ ...account, ...consent, ...onboarding, ...signIn }, common);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
