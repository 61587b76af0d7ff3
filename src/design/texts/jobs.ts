import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { hireAlert } from './jobs/hireAlert';

export const texts = registerTexts({ ...hireAlert }, common);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
