import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { accessibility } from './profile/accessibility';
import { menu } from './profile/menu';

export const texts = registerTexts({ ...accessibility, ...menu }, common);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
