import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { availability } from './listingForms/availability';
import { inventory } from './listingForms/inventory';
import { questions } from './listingForms/questions';
import { unitBuilder } from './listingForms/unitBuilder';

/** The texts of the editors that rentals, the marketplace and the profile share. */
export const texts = registerTexts({ ...availability, ...inventory, ...questions, ...unitBuilder }, common);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
