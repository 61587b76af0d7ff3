/*
 * Builds the list of city news categories, with English and Hindi texts, from a compact table.
 * Each row of `ROWS` is a tuple, and the map at the end takes it apart by position and makes it an
 * object with named fields, once, when the module loads. The emoji is kept apart in the row and
 * joined to the names there, so it is written once for both languages. The order of the rows is
 * kept in the result, so moving a row moves the category on screen.
 */
import type { Glyph } from '@/design/theme/icons';

/**
 * The shape that the rest of the app reads. It differs from `Row`: the bare name and the emoji are
 * not fields here, they survive only inside `displayName` and `displayNameHi`.
 */
export type CityNewsCategory = {
  /**
   * Identifies the category in lookups and must be unique, since the first match wins. It can't be
   * worked out from the name: 'fire_incident' is shown as 'Fire & Emergency'.
   */
  key: string;
  /**
   * The English name, a space and the emoji: 'Traffic Grid' and '🚦' become 'Traffic Grid 🚦'.
   * Compare categories by `key`, not by this text.
   */
  displayName: string;
  /**
   * Has no emoji, and is often shorter than the full name: 'Traffic' for 'Traffic Grid'. Where the
   * name is short already, as with 'Street Alert', the row simply repeats it.
   */
  shortLabel: string;
  /**
   * Does double duty: it is the short label in Hindi and also the text from which `displayNameHi`
   * is made.
   */
  shortLabelHi: string;
  /**
   * Made from the short Hindi label and the emoji, as the table has no separate long name in
   * Hindi: 'ट्रैफिक' becomes 'ट्रैफिक 🚦'. Editing the short label therefore changes both.
   */
  displayNameHi: string;
  /**
   * Must be spelled exactly like a key of `CATEGORY_GROUP_LABELS` in the catalogue module.
   * Grouping walks those keys, so a category with any other group would be left out of the grouped
   * view, with no error. It is the English key in both languages, and its Hindi wording is looked
   * up separately.
   */
  group: string;
  /**
   * Chosen separately from the emoji. Categories may share one: 'stray_animals' and 'pet_corner'
   * both have 'paw-outline'.
   */
  icon: Glyph;
  /**
   * A hex colour with its leading '#'. It is not unique either: 'traffic_grid' and 'fire_incident'
   * have the same red, so colour alone can't tell categories apart.
   */
  color: string;
  /**
   * A sentence to show under the name, not a list to split up: the commas are part of the text.
   */
  examples: string;
  /**
   * The Hindi counterpart of `examples`. If it were empty, `getCityNewsCategoryExamples` would
   * fall back to the English text.
   */
  examplesHi: string;
};

/**
 * One line of the table. Position alone gives a value its meaning, and the names here are only
 * labels for the reader. Nine of the ten values are plain strings, so two of them swapped, say
 * `short` and `shortHi`, still compile and put the wrong text on screen. A new column has to be
 * added here, in each row and at the same place in the destructuring below.
 */
type Row = [
  key: string,
  name: string,
  emoji: string,
  short: string,
  shortHi: string,
  group: string,
  icon: Glyph,
  color: string,
  examples: string,
  examplesHi: string,
];

// biome-ignore format: a table reads best with a row on a line
const ROWS: Row[] = [
  ['street_alert', 'Street Alert', '🚧', 'Street Alert', 'सड़क की शिकायत', 'Must-Know', 'construct-outline', '#EA580C', 'Potholes, broken streetlights, garbage, open drains.', 'गड्ढे, बंद स्ट्रीटलाइट, कूड़ा, खुले नाले।'],
  ['traffic_grid', 'Traffic Grid', '🚦', 'Traffic', 'ट्रैफिक', 'Must-Know', 'car-outline', '#DC2626', 'Jams, diversions, broken signals.', 'जाम, बदले रास्ते, खराब सिग्नल।'],
  ['lifeline', 'Lifeline', '⚡💧', 'Lifeline', 'बिजली-पानी', 'Must-Know', 'flash-outline', '#7C3AED', 'Power cuts, water supply, gas.', 'बिजली कटौती, पानी की सप्लाई, गैस।'],
  ['red_zone', 'Red Zone', '🛡️', 'Red Zone', 'सुरक्षा चेतावनी', 'Must-Know', 'shield-outline', '#B91C1C', 'Unsafe spots, dark lanes, police advice.', 'असुरक्षित जगहें, अँधेरी गलियाँ, पुलिस की सलाह।'],
  ['town_hall', 'Town Hall', '🏛️', 'Town Hall', 'नगर निगम', 'Must-Know', 'business-outline', '#1D4ED8', 'Ward meetings, taxes, civic works.', 'वार्ड की बैठकें, टैक्स, निगम के काम।'],
  ['lost_found', 'Lost + Found', '🔍', 'Lost & Found', 'खोया-पाया', 'Must-Know', 'search-outline', '#0369A1', 'Lost papers, found phones, missing pets.', 'खोए कागज़, मिले फ़ोन, गुम पालतू जानवर।'],
  ['health_alert', 'Health Alert', '🩺', 'Health', 'सेहत', 'Must-Know', 'medkit-outline', '#059669', 'Dengue, health camps, blood needed.', 'डेंगू, सेहत शिविर, खून की ज़रूरत।'],
  ['weather_watch', 'Weather Watch', '🌦️', 'Weather', 'मौसम', 'Must-Know', 'rainy-outline', '#0284C7', 'Heavy rain, heat, fog.', 'तेज़ बारिश, लू, कोहरा।'],
  ['exam_updates', 'Exam Updates', '📝', 'Exams', 'परीक्षा', 'Must-Know', 'document-text-outline', '#9333EA', 'Dates, admit cards, results.', 'तारीखें, एडमिट कार्ड, नतीजे।'],
  ['fire_incident', 'Fire & Emergency', '🔥', 'Emergency', 'आग और आपातकाल', 'Must-Know', 'flame-outline', '#DC2626', 'Fires, gas leaks, collapsed buildings.', 'आग, गैस रिसाव, गिरी इमारतें।'],
  ['road_construction', 'Road Work', '🏗️', 'Road Work', 'सड़क निर्माण', 'Must-Know', 'hammer-outline', '#B45309', 'Digging, repairs, closed bridges.', 'खुदाई, मरम्मत, बंद पुल।'],
  ['stray_animals', 'Stray Animals', '🐕', 'Stray Animals', 'आवारा जानवर', 'Must-Know', 'paw-outline', '#92400E', 'Dog bites, cattle on roads, monkeys.', 'कुत्ते का काटना, सड़क पर मवेशी, बंदर।'],
  ['pollution_alert', 'Pollution Alert', '🌫️', 'Pollution', 'प्रदूषण', 'Must-Know', 'cloud-outline', '#64748B', 'Smoke, burning waste, dirty water.', 'धुआँ, जलता कूड़ा, गंदा पानी।'],
  ['flood_waterlog', 'Flood & Waterlog', '🌊', 'Flood', 'बाढ़ और जलभराव', 'Must-Know', 'water-outline', '#1E40AF', 'Flooded lanes, rising rivers.', 'डूबी गलियाँ, बढ़ती नदियाँ।'],
  ['crime_report', 'Crime Alert', '🚨', 'Crime', 'अपराध', 'Must-Know', 'warning-outline', '#B91C1C', 'Theft, snatching, cyber fraud.', 'चोरी, छीना-झपटी, साइबर ठगी।'],
  ['city_vibe', 'City Vibe', '✨', 'City Vibe', 'शहर की रौनक', 'Good Vibes', 'sparkles-outline', '#F59E0B', 'Lights, sunsets, new corners.', 'रोशनी, ढलता सूरज, नए ठिकाने।'],
  ['flavor_trail', 'Flavor Trail', '🥘', 'Food', 'खाना-पीना', 'Good Vibes', 'restaurant-outline', '#EA580C', 'New stalls, street food, sweets.', 'नए ठेले, स्ट्रीट फ़ूड, मिठाइयाँ।'],
  ['bazaar_buzz', 'Bazaar Buzz', '🛍️', 'Bazaar', 'बाज़ार', 'Good Vibes', 'bag-outline', '#9333EA', 'Sales, new shops, weekly markets.', 'सेल, नई दुकानें, साप्ताहिक बाज़ार।'],
  ['local_heroes', 'Local Heroes', '🏆', 'Heroes', 'शहर के सितारे', 'Good Vibes', 'trophy-outline', '#D97706', 'Toppers, medal winners, brave neighbours.', 'टॉपर, पदक विजेता, बहादुर पड़ोसी।'],
  ['campus_corner', 'Campus Corner', '🎓', 'Campus', 'कॉलेज-स्कूल', 'Good Vibes', 'school-outline', '#2563EB', 'Admissions, fests, school notices.', 'दाखिले, फ़ेस्ट, स्कूल की सूचनाएँ।'],
  ['chai_pe_charcha', 'Chai Pe Charcha', '☕', 'Charcha', 'चाय पे चर्चा', 'Good Vibes', 'chatbubbles-outline', '#92400E', 'Opinions, memories, questions.', 'राय, यादें, सवाल।'],
  ['sports_scene', 'Sports Scene', '⚽', 'Sports', 'खेल', 'Good Vibes', 'football-outline', '#16A34A', 'Matches, trials, runs.', 'मैच, ट्रायल, दौड़।'],
  ['culture_calendar', 'Culture Calendar', '🎭', 'Culture', 'कला-संस्कृति', 'Good Vibes', 'musical-notes-outline', '#7C3AED', 'Plays, concerts, exhibitions.', 'नाटक, संगीत, प्रदर्शनियाँ।'],
  ['green_city', 'Green City', '🌿', 'Green', 'हरा शहर', 'Good Vibes', 'leaf-outline', '#15803D', 'Tree planting, clean-ups, parks.', 'पौधारोपण, सफ़ाई अभियान, पार्क।'],
  ['youth_buzz', 'Youth Buzz', '🔥', 'Youth', 'युवा', 'Good Vibes', 'people-outline', '#EA580C', 'Meet-ups, workshops, start-ups.', 'मुलाकातें, वर्कशॉप, स्टार्टअप।'],
  ['good_deed', 'Good Deed', '💙', 'Good Deed', 'नेक काम', 'Good Vibes', 'heart-outline', '#2563EB', 'Free meals, blanket drives, honesty.', 'भंडारे, कंबल वितरण, ईमानदारी।'],
  ['night_life', 'Night Life', '🌙', 'Night Life', 'रात की हलचल', 'Good Vibes', 'moon-outline', '#6D28D9', 'Night markets, late food.', 'रात के बाज़ार, देर रात का खाना।'],
  ['pet_corner', 'Pet Corner', '🐾', 'Pets', 'पालतू जानवर', 'Good Vibes', 'paw-outline', '#B45309', 'Adoptions, vets, vaccinations.', 'गोद लेना, पशु डॉक्टर, टीके।'],
  ['kids_family', 'Kids & Family', '👨‍👩‍👧', 'Family', 'बच्चे और परिवार', 'Good Vibes', 'people-circle-outline', '#0891B2', 'Summer camps, outings.', 'समर कैंप, सैर-सपाटा।'],
  ['to_let_watch', 'To-Let Watch', '🏠', 'To-Let', 'किराये के लिए', 'Nuvato', 'home-outline', '#0369A1', 'Empty rooms, flats, shops.', 'खाली कमरे, फ़्लैट, दुकानें।'],
  ['admin_speak', 'Admin Speak', '📢', 'Official', 'सरकारी सूचना', 'Nuvato', 'megaphone-outline', '#DC2626', 'Orders, schemes, holidays.', 'आदेश, योजनाएँ, छुट्टियाँ।'],
  ['jobs_board', 'Jobs Board', '💼', 'Jobs', 'नौकरी', 'Nuvato', 'briefcase-outline', '#1D4ED8', 'Vacancies, walk-ins, job fairs.', 'भर्तियाँ, वॉक-इन, रोज़गार मेले।'],
  ['rentals_board', 'Rentals Board', '🏘️', 'Rentals', 'किराया', 'Nuvato', 'key-outline', '#9333EA', 'Tools, vehicles, tents on rent.', 'किराये के औज़ार, गाड़ियाँ, टेंट।'],
  ['marketplace_alert', 'Marketplace Alert', '🛒', 'Market Alert', 'बाज़ार चेतावनी', 'Nuvato', 'cart-outline', '#059669', 'Fake goods, scams, prices.', 'नकली सामान, ठगी, दाम।'],
  ['review_spot', 'Review & Rate', '📋', 'Reviews', 'समीक्षा', 'Nuvato', 'star-outline', '#D97706', 'Shops, services, clinics.', 'दुकानें, सेवाएँ, क्लिनिक।'],
  ['city_poll', 'City Poll', '🗳️', 'Poll', 'शहर की राय', 'Nuvato', 'stats-chart-outline', '#6D28D9', 'Questions for the city, local choices.', 'शहर से सवाल, मोहल्ले के फ़ैसले।'],
  ['darshan_daily', 'Darshan Daily', '🕉️', 'Darshan', 'दर्शन', 'Spiritual & Culture', 'sunny-outline', '#D97706', 'Aarti timings, queues.', 'आरती का समय, कतारें।'],
  ['festival_updates', 'Festival Updates', '🎊', 'Festival', 'त्योहार', 'Spiritual & Culture', 'gift-outline', '#EA580C', 'Fairs, processions, bathing days.', 'मेले, जुलूस, स्नान के दिन।'],
  ['temple_mosque_news', 'Mandir / Masjid', '🛕', 'Mandir/Masjid', 'मंदिर / मस्जिद', 'Spiritual & Culture', 'home-outline', '#B45309', 'Prayer timings, langars, repairs.', 'पूजा और नमाज़ का समय, लंगर, मरम्मत।'],
  ['heritage_corner', 'Heritage Corner', '🏺', 'Heritage', 'विरासत', 'Spiritual & Culture', 'library-outline', '#7C3AED', 'Old buildings, stories, walks.', 'पुरानी इमारतें, किस्से, सैर।'],
];

/** In the order in which they are shown. */
export const CITY_NEWS_CATEGORIES: CityNewsCategory[] = ROWS.map(
  ([key, name, emoji, shortLabel, shortLabelHi, group, icon, color, examples, examplesHi]) => ({
    key,
    displayName: `${name} ${emoji}`,
    shortLabel,
    shortLabelHi,
    displayNameHi: `${shortLabelHi} ${emoji}`,
    group,
    icon,
    color,
    examples,
    examplesHi,
  }),
);
