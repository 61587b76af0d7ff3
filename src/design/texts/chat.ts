import { type KeyOf, registerTexts } from '../language/text';
import { friends } from './chat/friends';
import { inbox } from './chat/inbox';
import { bubbles, composer, friendChat, threadHead, threadSheets } from './chat/thread';
import { texts as common } from './common';

export const texts = registerTexts(
  { ...friends, ...inbox, ...bubbles, ...composer, ...threadHead, ...threadSheets, ...friendChat },
  common,
);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
