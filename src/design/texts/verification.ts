import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { digiLocker } from './verification/digiLocker';
import { identity } from './verification/identity';
import { levels } from './verification/levels';
import { pan } from './verification/pan';

export const texts = registerTexts({ ...digiLocker, ...identity, ...levels, ...pan }, common);
export const { tl, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
