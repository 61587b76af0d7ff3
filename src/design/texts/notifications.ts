import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { bell } from './notifications/bell';

export const texts = registerTexts({ ...bell }, common);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
