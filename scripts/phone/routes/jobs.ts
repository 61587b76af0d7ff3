/*
 * Visits to the job screens from both sides, those who look for work and those who hire. Most of
 * them lean on fixed ids or texts in the sample data, so a change there can break a visit here.
 */
import type { Find, Visits } from '../visit';

const WORKER = 'rajesh_pal@nuvato.test';
/**
 * Handed to the screens as a parameter, so it has to match the category's name letter for letter.
 */
const GROUP = 'Technicians & Repairs (Blue Collar)';

/**
 * Leaves out the cards of these two accounts, so that neither is shown a card of its own, and
 * sorts by id to pick the same one on each run.
 */
const liveCard = async (find: Find) => ({
  cardId: await find(
    `select id from job_live_cards where employer_id not in (select id from auth.users where email in ('${WORKER}', 'resident@nuvato.test')) order by id`,
  ),
});

/**
 * HireChat opens by conversation, by application, or by worker and role where no talk has begun. A
 * visit waits for one text, so the same application is opened twice to check two. Patterns with
 * two languages fit whichever the person reads. `[1-9]\d*` demands at least one live job, while
 * `\d+` would accept 0. The admin account must stay without invitations, alerts and live jobs,
 * because its visits expect the empty screens.
 */
export const visits: Visits = {
  HireChat: [
    {
      as: 'aisha_rizvi@nuvato.test',
      params: { conversationId: '52000000-0000-4000-8000-000000000203' },
      shows: 'पुरानी लकड़ी है',
      taps: [{ on: /^(अपना दाम दें|Counter)$/, shows: /जवाब भेजें|Send the offer/ }],
    },
    {
      as: 'pankaj_yadav@nuvato.test',
      params: { applicationId: '52000000-0000-4000-8000-000000000144' },
      shows: 'सोमवार सुबह',
    },
    // Hired without a deal, he confirms the work here all the same.
    {
      as: 'pankaj_yadav@nuvato.test',
      params: { applicationId: '52000000-0000-4000-8000-000000000144' },
      shows: 'काम पूरा हो गया',
    },
    {
      as: 'sunita_yadav@nuvato.test',
      params: { conversationId: '52000000-0000-4000-8000-000000000205' },
      shows: 'सामने वाले का इंतज़ार',
    },
    {
      params: { workerId: '00000000-0000-4000-8000-000000000007', categoryGroup: GROUP, role: 'Electrician' },
      shows: 'समस्या बताएं',
    },
  ],
  JobsIntent: { shows: /[1-9]\d* नौकरियाँ लाइव/, taps: [{ on: /^पोस्ट उपयोगकर्ता/, shows: 'शुरू करने से पहले' }] },
  Jobs: [
    { as: WORKER, shows: 'आपका कामगार कार्ड', taps: [{ on: 'कामगार खोजें', shows: /\d+ कारीगर उपलब्ध/ }] },
    { as: 'guest', tab: 'Home', shows: 'पहले अपना शहर चुनें' },
  ],
  JobCategory: { params: { categoryGroup: GROUP }, shows: /सभी \d+/ },
  JobResults: [
    { params: {}, shows: /\d+ नौकरियाँ/, taps: [{ on: 'फ़िल्टर', shows: 'कम से कम पैसे' }] },
    { params: { mode: 'HIRE', categoryGroup: GROUP }, shows: /\d+ कारीगर/ },
  ],
  JobCardDetail: [
    {
      as: 'aisha_rizvi@nuvato.test',
      params: { cardId: '52000000-0000-4000-8000-000000000001' },
      shows: 'The work · Pankaj',
    },
    { params: liveCard, shows: /NC में खोलें/ },
    {
      as: 'admin@nuvato.test',
      params: liveCard,
      shows: 'About the work',
      taps: [{ on: 'Report this job', shows: 'What happens next' }],
    },
  ],
  MyApplications: { as: WORKER, shows: 'मेरे काम', taps: [{ on: /^मेरी पोस्ट/, shows: 'आपने अभी कोई काम पोस्ट नहीं किया' }] },
  JobInvites: { as: 'admin@nuvato.test', shows: 'No invitations yet' },
  JobAlerts: { as: 'admin@nuvato.test', shows: 'No alerts set' },
  JobRequestBoard: {
    shows: 'किसने लिखा, देखें',
    // Above the tabs the board has a button of its own.
    taps: [{ on: /काम में पोस्ट करें|लिखें कि आप/, shows: 'एक लाइन में बताएँ' }],
  },
  JobCategoryRequest: { shows: 'यह किस श्रेणी में आता है?' },
  JobInviteCompose: {
    as: 'admin@nuvato.test',
    // The worker to invite is looked up by email; the visit ends at the notice that the sender has
    // no job to offer.
    params: async (find) => ({ workerUserId: await find(`select id from auth.users where email = '${WORKER}'`) }),
    shows: 'You have no live jobs',
  },
};
