/*
 * Visits to the city news: its list, the form for a new post, and one post.
 */
import type { Find, Visits } from '../visit';

/**
 * Looked up only when the visit is walked. Without a pinned post, find throws and the visit fails.
 */
const pinned = async (find: Find) => ({ postId: await find('select id from city_news_posts where is_pinned') });

export const visits: Visits = {
  CityNews: { shows: 'पीपा पुल', taps: [{ on: 'टॉप लोग', shows: 'रेपुटेशन' }] },
  CreateNews: { shows: 'प्रयागराज', taps: [{ on: '+ इलाका जोड़ें', shows: 'कटरा' }] },
  NewsDetail: { params: pinned, shows: 'पीपा पुल', taps: [{ on: /^लोगों के कमेंट/, shows: 'यह खबर पक्की है?' }] },
};
