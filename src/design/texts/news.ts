/*
 * Merges the city news texts into one set, registers it with the common texts and derives the key
 * type from the result.
 */
import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { cityNews } from './news/cityNews';
import { createNews } from './news/createNews';
import { newsDetail } from './news/newsDetail';

export const texts = registerTexts({ ...cityNews, ...createNews, ...newsDetail }, common);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
