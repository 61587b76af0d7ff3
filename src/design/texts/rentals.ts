/*
 * Gathers the rental texts, from listing to handover and dispute, into one registered set with its
 * lookups and key type.
 */
import { type KeyOf, registerTexts } from '../language/text';
import { disputeWords } from './deals/disputeWords';
import { texts as listingForms } from './listingForms';
import { addRental } from './rentals/addRental';
import { handover } from './rentals/handover';
import { rentalChat } from './rentals/rentalChat';
import { rentalDetail } from './rentals/rentalDetail';
import { rentalDisputes } from './rentals/rentalDisputes';
import { rentalList } from './rentals/rentalList';
import { requestList } from './rentals/requestList';
import { requestSteps } from './rentals/requestSteps';

/**
 * `disputeWords` is spread last and wins on a repeated key. The second argument is `listingForms`,
 * itself a set of texts, where the other areas pass `common`.
 */
export const texts = registerTexts(
  {
    ...rentalList,
    ...rentalDetail,
    ...addRental,
    ...handover,
    ...rentalChat,
    ...rentalDisputes,
    ...requestList,
    ...requestSteps,
    ...disputeWords,
  },
  listingForms,
);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
