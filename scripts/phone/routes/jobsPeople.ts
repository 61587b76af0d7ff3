/*
 * Visits to the profiles of workers and employers and to what passes between them: cards,
 * applications and the answer to an applicant.
 */
import type { Visits } from '../visit';

const WORKER = 'rajesh_pal@nuvato.test';
/** She reads English. */
const EMPLOYER = 'aisha_rizvi@nuvato.test';
/**
 * The card's own title, which stays in Hindi on her English screens. It must show in her list of
 * jobs and on the page that others see of her.
 */
const HER_CARD = 'पुराने बंगले की पुताई';

/**
 * A new profile begins with the kind of work and reaches the languages, here "भोजपुरी", after a
 * tap on "आगे बढ़ें"; with `editMode` the languages come first, and the same button leads on to
 * the special skill. WorkerDetail expects the words that MyWorkerProfile shows to the worker
 * himself. The shortlisting stops at "Confirm and send", so nothing is sent.
 */
export const visits: Visits = {
  WorkerProfileCreate: [
    {
      shows: 'आप किस तरह का काम करते हैं?',
      taps: [
        { on: 'ट्रेड और मरम्मत', shows: 'ट्रेड और मरम्मत' },
        { on: 'आगे बढ़ें', shows: 'भोजपुरी' },
      ],
    },
    {
      as: WORKER,
      params: { editMode: true },
      shows: 'भोजपुरी',
      taps: [{ on: 'आगे बढ़ें', shows: 'आपका खास काम' }],
    },
  ],
  MyWorkerProfile: {
    as: WORKER,
    shows: 'घर और दुकान की वायरिंग',
    taps: [
      { on: /^बदलें: इलेक्ट्रीशियन/, shows: 'मैं अपने औज़ार लाता/लाती हूँ' },
      { on: 'आगे बढ़ें', shows: 'किस हिसाब से' },
    ],
  },
  WorkerTraits: { as: WORKER, shows: 'ईंधन का खर्च' },
  WorkerDetail: {
    params: { workerProfileId: '50000000-0000-4000-8000-000000000007' },
    shows: 'घर और दुकान की वायरिंग',
    taps: [{ on: 'हुनर स्कोर', shows: 'काम को मिली रेटिंग' }],
  },
  SwipeToAccept: {
    as: WORKER,
    // Takes the card with the lowest id, whoever posted it.
    params: async (find) => ({ cardId: await find('select id from job_live_cards order by id') }),
    shows: 'एक तैयार संदेश',
  },
  PostJobCard: [
    { shows: 'इलेक्ट्रीशियन', taps: [{ on: 'और श्रेणियां', shows: 'निर्माण और मज़दूरी' }] },
    { params: { categoryGroup: 'Construction & Labor', role: 'Painter' }, shows: 'साथ में और क्या मिलेगा?' },
  ],
  EmployerApplications: [
    { as: EMPLOYER, shows: 'Applications', taps: [{ on: /^All jobs/, shows: HER_CARD }] },
    {
      as: EMPLOYER,
      params: { cardId: '52000000-0000-4000-8000-000000000001' },
      shows: 'Applicants',
      taps: [{ on: /^All/, shows: 'Ravi Bharti' }],
    },
  ],
  ApplicantCard: {
    as: EMPLOYER,
    params: { applicationId: '52000000-0000-4000-8000-000000000132' },
    shows: 'Ravi Bharti',
    taps: [{ on: /^Shortlist$/, shows: 'Confirm and send' }],
  },
  EmployerDetail: { params: { employerUserId: '00000000-0000-4000-8000-000000000033' }, shows: HER_CARD },
};
