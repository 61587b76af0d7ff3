/*
 * Opens the home screen once for each of three sections, and taps on from there.
 */
import type { Visits } from '../visit';

/**
 * The first pattern wants at least one on offer: "12+ उपलब्ध" passes, "0 उपलब्ध" doesn't.
 */
export const visits: Visits = {
  HomeScreen: [
    { tab: 'Home', shows: /[1-9]\d*\+? उपलब्ध/, taps: [{ on: 'सिर्फ़ काम', shows: 'आपके पास नया काम' }] },
    {
      tab: 'Home',
      shows: 'प्रयागराज घूमें',
      taps: [
        { on: /^किराया,/, shows: /^(सारे किराया देखें|किराया: सब देखें)$/ },
        { on: /^अपने मुताबिक करें/, shows: 'कटरा' },
      ],
    },
    { tab: 'Home', shows: 'प्रयागराज को सँवारें', taps: [{ on: /वोट दें/, shows: 'अब तक के वोट नहीं दिखते' }] },
  ],
};
