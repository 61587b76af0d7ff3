import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { offers } from './homeWidgets/offers';
import { quiz } from './homeWidgets/quiz';
import { recap } from './homeWidgets/recap';
import { thoughts } from './homeWidgets/thoughts';

export const texts = registerTexts({ ...thoughts, ...offers, ...quiz, ...recap }, common);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
