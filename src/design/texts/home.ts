import { type KeyOf, registerTexts } from '../language/text';
import { digest } from './home/digest';
import { feed } from './home/feed';
import { places } from './home/places';
import { rail } from './home/rail';
import { texts as homeWidgets } from './homeWidgets';

export const texts = registerTexts({ ...digest, ...feed, ...places, ...rail }, homeWidgets);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
