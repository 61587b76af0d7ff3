import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { easyPost } from './search/easyPost';
import { explore } from './search/explore';

export const texts = registerTexts({ ...easyPost, ...explore }, common);
export const { at, atf, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
