/*
 * Registers the review texts together with the common ones and hands out their lookup functions.
 */
import { registerTexts } from '../language/text';
import { texts as common } from './common';
import { review } from './moderation/review';

export const texts = registerTexts({ ...review }, common);
export const { at, atf, tl, findText, useText } = texts;
