/*
 * Visits to the list of events, to one event as a visitor and as a moderator, and to the form for
 * a new one.
 */
import type { Find, Visits } from '../visit';

/**
 * An event that is over wouldn't do for asking who will come, so the date must lie ahead. The
 * lowest id wins, not the nearest date.
 */
const upcoming = async (find: Find) => ({
  eventId: await find(`select id from events where status = 'live' and event_date > now() order by id`),
});

export const visits: Visits = {
  // What is on now comes first, which in the evening leaves no room for the concert.
  Events: { shows: /कबीर भजन संध्या|शिल्प मेला/, taps: [{ on: /^कभी भी/, shows: 'अगले 7 दिन' }] },
  EventDetail: [
    { params: upcoming, shows: 'क्या आप जाएँगे?' },
    {
      as: 'moderator@nuvato.test',
      tab: 'Home',
      params: upcoming,
      shows: 'तारीखें बदलें',
      taps: [
        { on: 'तारीखें बदलें', shows: 'लगातार दिन' },
        { on: /^शुरू/, shows: 'कितने बजे शुरू होगा?' },
      ],
    },
  ],
  PostEvent: {
    params: { mode: 'owner' },
    shows: 'मेले और त्योहार',
    taps: [
      { on: 'संगीत', shows: 'संगीत' },
      { on: /^आगे$/, shows: 'लगातार दिन' },
    ],
  },
};
