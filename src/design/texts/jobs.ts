import { type KeyOf, registerTexts } from '../language/text';
import { texts as common } from './common';
import { board } from './jobs/board';
import { cardDetail } from './jobs/cardDetail';
import { employerSide } from './jobs/employerSide';
import { hireAlert } from './jobs/hireAlert';
import { hireChat } from './jobs/hireChat';
import { hub } from './jobs/hub';
import { jobForm } from './jobs/jobForm';
import { jobPosting } from './jobs/jobPosting';
import { kit } from './jobs/kit';
import { myWork } from './jobs/myWork';
import { search } from './jobs/search';
import { sheets } from './jobs/sheets';
import { workerCard } from './jobs/workerCard';
import { workerDetail } from './jobs/workerDetail';
import { workerWizard } from './jobs/workerWizard';

export const texts = registerTexts(
  {
    ...hireAlert,
    ...hireChat,
    ...employerSide,
    ...jobForm,
    ...jobPosting,
    ...workerCard,
    ...workerDetail,
    ...workerWizard,
    ...kit,
    ...cardDetail,
    ...board,
    ...myWork,
    ...search,
    ...hub,
    ...sheets,
  },
  common,
);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
