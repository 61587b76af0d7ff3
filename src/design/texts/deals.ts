import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { dealParts } from './deals/dealParts';
import { disputeWords } from './deals/disputeWords';
import { offerWords } from './deals/offerWords';
import { rentalStatuses } from './deals/rentalStatuses';

export const texts = registerTexts({ ...dealParts, ...disputeWords, ...offerWords, ...rentalStatuses }, common);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
