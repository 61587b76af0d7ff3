import { type KeyOf, registerTexts } from '../language/text';
import { microphone } from './voice/microphone';
import { speechInput } from './voice/speechInput';
import { voiceSearch } from './voice/voiceSearch';

export const texts = registerTexts({ ...microphone, ...speechInput, ...voiceSearch });
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
