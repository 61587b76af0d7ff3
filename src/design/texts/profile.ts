/*
 * Builds the profile area's single set of texts from its parts and exports the lookups bound to
 * it.
 */
import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { accessibility } from './profile/accessibility';
import { editProfile } from './profile/editProfile';
import { listingActions } from './profile/listingActions';
import { myListings } from './profile/myListings';
import { privacy } from './profile/privacy';
import { publicProfile } from './profile/publicProfile';
import { savedItems } from './profile/savedItems';
import { standing } from './profile/standing';

/**
 * Spreads overwrite from top to bottom: a key in both `savedItems` and `standing` takes its words
 * from `standing`. A new part has to be spread here before its keys count in `TextKey`.
 */
export const texts = registerTexts(
  {
    ...accessibility,
    ...editProfile,
    ...listingActions,
    ...myListings,
    ...privacy,
    ...publicProfile,
    ...savedItems,
    ...standing,
  },
  common,
);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
