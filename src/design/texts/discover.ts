import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { ownerDashboard } from './discover/ownerDashboard';
import { placeBrowse } from './discover/placeBrowse';
import { placeCorrection } from './discover/placeCorrection';
import { placeDetail } from './discover/placeDetail';
import { placePosting } from './discover/placePosting';

export const texts = registerTexts(
  { ...ownerDashboard, ...placeBrowse, ...placeCorrection, ...placeDetail, ...placePosting },
  common,
);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
