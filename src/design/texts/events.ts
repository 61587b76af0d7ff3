import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { eventDetail } from './events/eventDetail';
import { eventList } from './events/eventList';
import { eventPosting } from './events/eventPosting';
import { schedule } from './events/schedule';
import { scheduleField } from './events/scheduleField';

export const texts = registerTexts(
  { ...eventDetail, ...eventPosting, ...eventList, ...scheduleField, ...schedule },
  common,
);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
