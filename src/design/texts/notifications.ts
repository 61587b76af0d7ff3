/*
 * Joins the texts of four notification areas and registers them with the common ones. On a
 * repeated key the later spread wins, so `inbox` has the last word.
 */
import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { bell } from './notifications/bell';
import { diagnostics } from './notifications/diagnostics';
import { inbox } from './notifications/inbox';
import { preferences } from './notifications/preferences';

export const texts = registerTexts({ ...bell, ...diagnostics, ...preferences, ...inbox }, common);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
