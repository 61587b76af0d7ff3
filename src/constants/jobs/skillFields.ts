/**
 * Describes, as plain data, the follow-up questions that workers answer about a skill, grouped by
 * kind of job. Small builder functions turn compact rows into fields, questions common to several
 * groups are built once as constants, and SKILL_FIELDS arranges both under the group names. The
 * builders are constants too, so they must stand above their first use. A shared question is one
 * and the same object in each group that lists it, so code that altered it for one group would
 * alter it for the others. Ids and option values are for storage, the en and hi texts for display.
 */
export type SkillOption = { value: string; en: string; hi: string };

/** One follow-up question of a job group. Its answer is stored in a skill's `details` under `id`. */
export type SkillField = {
  /**
   * Must be unique within a group, or two questions would write to the same place in details.
   * Across groups an id may return if it means the same: "shifts" does. Questions with different
   * answers get different ids, as "licence" in healthcare and "licence_type" in delivery do.
   * Renaming an id cuts the question off from answers already stored under the old one.
   */
  id: string;
  /**
   * Decides which of the optional members below are filled: options for chips and choice, the two
   * placeholders for text, neither for toggle. The type does not enforce this; the builders do, so
   * create fields through them and not by hand.
   */
  kind: 'text' | 'chips' | 'choice' | 'toggle';
  en: string;
  /**
   * Where the verb changes with the speaker's gender, questions such as OWN_TOOLS give both forms
   * with a slash, so that one text suits every worker.
   */
  hi: string;
  /**
   * Undefined for text and toggle, so check before looping. The order is that of the rows in the
   * source, which puts, for example, the guarantee periods from shortest to longest.
   */
  options?: SkillOption[];
  /**
   * Either a sample answer, as for "brands", or a hint on what to write, as for "portfolio_url".
   * It is never an answer itself and must not be stored as one.
   */
  placeholder_en?: string;
  /**
   * Set together with the English one by the text builder, so a field made there has both or
   * neither.
   */
  placeholder_hi?: string;
};

/**
 * Works in two steps: the first call fixes the kind, and the function it returns builds a field
 * from a question and its rows. Inside map, en and hi mean the option's own labels and hide the
 * question's names of the same spelling. The row "7", "7 days", "7 दिन" thus becomes an option
 * with value "7" and those two labels, while the question keeps its own text. Rows stay in order,
 * and an empty list gives an empty options array, not undefined.
 */
const withOptions =
  (kind: 'chips' | 'choice') =>
  (id: string, en: string, hi: string, rows: [value: string, en: string, hi: string][]): SkillField => ({
    id,
    kind,
    en,
    hi,
    options: rows.map(([value, en, hi]) => ({ value, en, hi })),
  });
/**
 * For questions where several answers can be true at once, such as both repair and installation.
 */
const chips = withOptions('chips');
/**
 * For questions whose answers exclude one another, such as a guarantee of 7 or of 15 days.
 * Changing a question from one kind to the other changes what a stored answer can look like, so
 * old answers have to be considered too.
 */
const choice = withOptions('choice');
const toggle = (id: string, en: string, hi: string): SkillField => ({ id, kind: 'toggle', en, hi });
/**
 * Both placeholders are required here although the type makes them optional. All five arguments
 * are strings, so the compiler cannot notice a swap: the order is id, the question in English and
 * Hindi, then the placeholder in English and Hindi.
 */
const text = (id: string, en: string, hi: string, placeholder_en: string, placeholder_hi: string): SkillField => ({
  id,
  kind: 'text',
  en,
  hi,
  placeholder_en,
  placeholder_hi,
});

/**
 * Shared by the repair, construction and automotive groups and by Others, so new wording shows up
 * in all four. Farming, beauty and events ask about equipment, products and gear under ids of
 * their own and are not affected.
 */
const OWN_TOOLS = toggle('own_tools', 'I bring my own tools', 'मैं अपने औज़ार लाता/लाती हूँ');
/**
 * Used for repairs, beauty and Others. Teaching has no need of it, because its "mode" question
 * already offers the student's home as one of the places.
 */
const VISITS_HOME = toggle('visits_home', "I come to the customer's home", 'मैं ग्राहक के घर जाता/जाती हूँ');
/**
 * The values are strings, and one of them is not a number: "7" converts to 7, but "none" would
 * give NaN. Code that compares or sorts guarantees by days has to deal with "none" first. Repairs
 * and automotive share this question.
 */
const WARRANTY = choice('warranty_days', 'Guarantee on my work', 'काम की गारंटी', [
  ['none', 'None', 'कोई नहीं'],
  ['7', '7 days', '7 दिन'],
  ['15', '15 days', '15 दिन'],
  ['30', '30 days', '30 दिन'],
]);
/**
 * Chips, because shifts combine: "weekend" names days and the other four name times of day, so a
 * worker may well pick evening and weekend together. Eight groups list this object, which makes
 * its values the most widely shared here; a renamed value would no longer match the answers stored
 * from any of them.
 */
const SHIFTS = chips('shifts', 'Shifts I can work', 'मैं जो शिफ़्ट कर सकता/सकती हूँ', [
  ['morning', 'Morning', 'सुबह'],
  ['afternoon', 'Afternoon', 'दोपहर'],
  ['evening', 'Evening', 'शाम'],
  ['night', 'Night', 'रात'],
  ['weekend', 'Weekends', 'सप्ताहांत'],
]);
const TEAM_SIZE = choice('team_size', 'I work', 'मैं काम करता/करती हूँ', [
  ['alone', 'On my own', 'अकेले'],
  ['with_helper', 'With a helper', 'एक सहायक के साथ'],
  ['team', 'With a team', 'टीम के साथ'],
]);
/**
 * Worded without naming a document, so that healthcare, security, finance and legal work can all
 * use it. "valid" records what the worker says, with the offer to show the paper; it is no result
 * of a check. Drivers are asked "licence_type" instead, since there the class of vehicle matters.
 */
const LICENCE = choice('licence', 'Licence / registration', 'लाइसेंस / रजिस्ट्रेशन', [
  ['none', 'None', 'नहीं'],
  ['applied', 'Applied for', 'आवेदन किया'],
  ['valid', 'Valid, I can show it', 'वैध, दिखा सकता/सकती हूँ'],
]);
/**
 * A function and not a constant because the label for working on site differs: "At your office"
 * for IT and finance, "In person" for legal work. The id and the three values stay the same
 * whatever is passed, so a search for "onsite" can treat these groups alike. Each call builds a
 * new field, unlike the shared constants above. The value "hybrid" is displayed as "Both", so
 * match on the value and not on the label.
 */
const workMode = (en: string, hi: string) =>
  choice('work_mode', 'Where I work from', 'कहाँ से काम करता/करती हूँ', [
    ['remote', 'Remote', 'रिमोट'],
    ['onsite', en, hi],
    ['hybrid', 'Both', 'दोनों'],
  ]);

/** The questions of each job group, in the order in which they are asked. */
export const SKILL_FIELDS: Record<string, SkillField[]> = {
  'Technicians & Repairs (Blue Collar)': [
    OWN_TOOLS,
    text('brands', 'Brands I service', 'किन ब्रांड का काम आता है', 'e.g. LG, Samsung, Voltas', 'जैसे LG, सैमसंग, वोल्टास'),
    chips('call_type', 'What I take on', 'किस तरह के काम', [
      ['repair', 'Repair', 'मरम्मत'],
      ['install', 'Installation', 'नया लगाना'],
      ['service', 'Servicing', 'सर्विस'],
      ['amc', 'Yearly contract (AMC)', 'सालाना देखरेख (AMC)'],
    ]),
    WARRANTY,
    VISITS_HOME,
    toggle('emergency', 'Available for emergencies', 'इमरजेंसी में भी आने को तैयार'),
  ],
  'Home & Domestic Services': [
    chips('work_type', 'Work I do', 'मेरे काम', [
      ['cleaning', 'Cleaning', 'साफ़-सफ़ाई'],
      ['cooking', 'Cooking', 'खाना बनाना'],
      ['utensils', 'Dishes', 'बर्तन'],
      ['laundry', 'Laundry', 'कपड़े धोना'],
      ['childcare', 'Childcare', 'बच्चों की देखभाल'],
      ['elderly', 'Elder care', 'बुज़ुर्गों की देखभाल'],
    ]),
    choice('household_size', 'Household size I manage', 'कितने बड़े परिवार का काम', [
      ['small', '1–3 people', '1–3 लोग'],
      ['medium', '4–6 people', '4–6 लोग'],
      ['large', '7 or more', '7 या ज़्यादा'],
    ]),
    choice('live_in', 'Living arrangement', 'रहने की व्यवस्था', [
      ['visiting', 'I come and go', 'रोज़ आना-जाना'],
      ['live_in', 'Live-in', 'घर में रहकर'],
      ['either', 'Either', 'दोनों चलेगा'],
    ]),
    chips('cuisines', 'Cooking I know', 'जो खाना बनाना आता है', [
      ['north', 'North Indian', 'उत्तर भारतीय'],
      ['south', 'South Indian', 'दक्षिण भारतीय'],
      ['bengali', 'Bengali', 'बंगाली'],
      ['chinese', 'Chinese', 'चाइनीज़'],
      ['jain', 'Jain', 'जैन'],
    ]),
    SHIFTS,
  ],
  'Education & Coaching': [
    text(
      'subjects',
      'Subjects I teach',
      'जो विषय पढ़ाता/पढ़ाती हूँ',
      'e.g. Maths, Science, Class 8–10',
      'जैसे गणित, विज्ञान, कक्षा 8–10',
    ),
    chips('levels', 'Who I teach', 'किन्हें पढ़ाता/पढ़ाती हूँ', [
      ['primary', 'Class 1–5', 'कक्षा 1–5'],
      ['middle', 'Class 6–8', 'कक्षा 6–8'],
      ['secondary', 'Class 9–10', 'कक्षा 9–10'],
      ['senior', 'Class 11–12', 'कक्षा 11–12'],
      ['competitive', 'Competitive exams', 'प्रतियोगी परीक्षा'],
      ['adult', 'Adults', 'वयस्क'],
    ]),
    chips('mode', 'How I teach', 'कैसे पढ़ाता/पढ़ाती हूँ', [
      ['student_home', "At the student's home", 'छात्र के घर'],
      ['my_place', 'At my place', 'मेरे यहाँ'],
      ['online', 'Online', 'ऑनलाइन'],
      ['group', 'Small group', 'छोटा समूह'],
    ]),
    chips('board', 'Boards', 'बोर्ड', [
      ['cbse', 'CBSE', 'CBSE'],
      ['icse', 'ICSE', 'ICSE'],
      ['state', 'State board', 'राज्य बोर्ड'],
      ['other', 'Other', 'अन्य'],
    ]),
    toggle('demo', 'I give a free first class', 'पहली क्लास मुफ़्त'),
  ],
  'Logistics & Delivery': [
    chips('vehicle', 'What I drive', 'कौन-सी गाड़ी चलानी आती है', [
      ['cycle', 'Cycle', 'साइकिल'],
      ['bike', 'Bike', 'बाइक'],
      ['auto', 'Auto', 'ऑटो'],
      ['car', 'Car', 'कार'],
      ['tempo', 'Tempo', 'टेम्पो'],
      ['truck', 'Truck', 'ट्रक'],
      ['none', 'No vehicle', 'कोई नहीं'],
    ]),
    choice('licence_type', 'Driving licence', 'ड्राइविंग लाइसेंस', [
      ['none', 'None', 'नहीं है'],
      ['lmv', 'Light vehicle (LMV)', 'हल्की गाड़ी (LMV)'],
      ['commercial', 'Commercial', 'कमर्शियल'],
    ]),
    choice('load', 'Load I can carry', 'कितना सामान ले जाने को तैयार', [
      ['small', 'Small parcels', 'छोटे पार्सल'],
      ['medium', 'Medium loads', 'मझोला सामान'],
      ['heavy', 'Heavy goods', 'भारी सामान'],
    ]),
    choice('coverage', 'How far I go', 'कहाँ तक जाने को तैयार', [
      ['local', 'Nearby', 'आस-पास'],
      ['city', 'Whole city', 'पूरे शहर में'],
      ['intercity', 'Other cities', 'दूसरे शहर भी'],
    ]),
    SHIFTS,
  ],
  'Beauty & Wellness': [
    chips('services', 'Services I offer', 'मेरे काम', [
      ['hair', 'Hair', 'बाल'],
      ['skin', 'Skin care', 'स्किन केयर'],
      ['makeup', 'Make-up', 'मेकअप'],
      ['mehndi', 'Mehndi', 'मेहंदी'],
      ['massage', 'Massage', 'मालिश'],
      ['yoga', 'Yoga', 'योग'],
    ]),
    chips('clients', 'Who I work with', 'किनके लिए', [
      ['women', 'Women', 'महिलाएँ'],
      ['men', 'Men', 'पुरुष'],
      ['children', 'Children', 'बच्चे'],
      ['bridal', 'Brides', 'दुल्हन'],
    ]),
    VISITS_HOME,
    toggle('own_products', 'I bring my own products', 'अपना सामान साथ'),
    toggle('trained', 'Formally trained / certified', 'ट्रेनिंग या सर्टिफ़िकेट लिया है'),
  ],
  'Healthcare & Medical': [
    LICENCE,
    chips('care_for', 'Who I care for', 'किनकी देखभाल', [
      ['elderly', 'The elderly', 'बुज़ुर्ग'],
      ['post_op', 'After surgery', 'ऑपरेशन के बाद'],
      ['bedridden', 'Bedridden patients', 'बिस्तर वाले मरीज़'],
      ['newborn', 'Newborns', 'नवजात'],
      ['disability', 'People with disabilities', 'दिव्यांग'],
    ]),
    chips('procedures', 'What I am trained for', 'किसकी ट्रेनिंग ली है', [
      ['injection', 'Injections', 'इंजेक्शन'],
      ['dressing', 'Dressing', 'मरहम-पट्टी'],
      ['bp_sugar', 'BP and sugar checks', 'BP और शुगर जाँच'],
      ['physio', 'Physiotherapy', 'फ़िज़ियोथेरेपी'],
      ['attendant', 'Attendant', 'तीमारदारी'],
    ]),
    choice('duty', 'Duty length', 'ड्यूटी की अवधि', [
      ['visit', 'Short visits', 'छोटी विज़िट'],
      ['12h', '12-hour duty', '12 घंटे'],
      ['24h', '24-hour / live-in', '24 घंटे / रहकर'],
    ]),
    SHIFTS,
  ],
  'Construction & Labor': [
    OWN_TOOLS,
    chips('trade_work', 'Work I do', 'मेरे काम', [
      ['mason', 'Brickwork', 'चिनाई'],
      ['rcc', 'RCC', 'ढलाई (RCC)'],
      ['tiles', 'Tiles', 'टाइल'],
      ['paint', 'Painting', 'पुताई'],
      ['plaster', 'Plaster', 'प्लास्टर'],
      ['helper', 'Helper', 'हेल्पर'],
    ]),
    TEAM_SIZE,
    choice('measure', 'How I take work', 'काम किस हिसाब से', [
      ['daily', 'By the day', 'दिहाड़ी पर'],
      ['sqft', 'By the sq ft', 'वर्ग फुट से'],
      ['contract', 'On contract', 'ठेके पर'],
    ]),
    toggle('site_stay', 'I can stay at the site', 'साइट पर रहने को तैयार'),
  ],
  'Hospitality (Hotels & Food)': [
    chips('kitchen_role', 'What I do', 'मेरे काम', [
      ['cook', 'Cooking', 'खाना बनाना'],
      ['tandoor', 'Tandoor', 'तंदूर'],
      ['chinese', 'Chinese', 'चाइनीज़'],
      ['service', 'Serving', 'परोसना'],
      ['housekeeping', 'Housekeeping', 'हाउसकीपिंग'],
      ['dishwash', 'Dishes', 'बर्तन'],
    ]),
    choice('volume', 'Numbers I can cook for', 'कितने लोगों का खाना', [
      ['family', 'A family', 'एक परिवार'],
      ['50', 'Up to 50', '50 तक'],
      ['200', 'Up to 200', '200 तक'],
      ['bulk', 'Large functions', 'बड़े समारोह'],
    ]),
    toggle('fssai', 'I have a food-handling certificate', 'मेरे पास खाद्य सुरक्षा का सर्टिफ़िकेट है'),
    SHIFTS,
    toggle('catering', 'I take party and event orders', 'पार्टी और समारोह के ऑर्डर भी'),
  ],
  'IT & Software': [
    text(
      'stack',
      'What I work with',
      'किन तकनीकों का काम आता है',
      'e.g. Flutter, Node.js, PostgreSQL',
      'जैसे Flutter, Node.js, PostgreSQL',
    ),
    chips('engagement', 'How I take work', 'काम किस हिसाब से', [
      ['project', 'By the project', 'प्रोजेक्ट से'],
      ['hourly', 'By the hour', 'घंटे से'],
      ['retainer', 'Monthly retainer', 'महीने से'],
      ['fulltime', 'Full-time', 'फुल-टाइम'],
    ]),
    workMode('At your office', 'आपके ऑफ़िस में'),
    text(
      'portfolio_url',
      'Portfolio or GitHub',
      'पोर्टफ़ोलियो या GitHub',
      'A link a client can open',
      'एक लिंक जो क्लाइंट खोल सके',
    ),
  ],
  'Events, Media & Creative': [
    chips('craft', 'What I do', 'मेरे काम', [
      ['photo', 'Photos', 'फ़ोटो'],
      ['video', 'Video', 'वीडियो'],
      ['edit', 'Editing', 'एडिटिंग'],
      ['design', 'Design', 'डिज़ाइन'],
      ['anchor', 'Anchoring', 'मंच संचालन'],
      ['decor', 'Decoration', 'सजावट'],
      ['sound', 'Sound', 'साउंड'],
    ]),
    toggle('own_gear', 'I bring my own equipment', 'अपना कैमरा, मशीन या सामान साथ'),
    chips('event_types', 'Events I cover', 'किस तरह के समारोह', [
      ['wedding', 'Weddings', 'शादी'],
      ['birthday', 'Birthdays', 'जन्मदिन'],
      ['corporate', 'Office events', 'दफ़्तर के कार्यक्रम'],
      ['religious', 'Religious events', 'धार्मिक आयोजन'],
    ]),
    choice('delivery_days', 'I deliver the final work in', 'तैयार काम देने में समय', [
      ['2', '2 days', '2 दिन'],
      ['7', 'A week', 'एक हफ़्ता'],
      ['15', '15 days', '15 दिन'],
      ['30', 'A month', 'एक महीना'],
    ]),
  ],
  'Automotive & Vehicle': [
    OWN_TOOLS,
    chips('vehicle_types', 'Vehicles I work on', 'किन गाड़ियों का काम', [
      ['bike', 'Bikes', 'बाइक'],
      ['car', 'Cars', 'कार'],
      ['auto', 'Autos', 'ऑटो'],
      ['commercial', 'Trucks and buses', 'ट्रक और बस'],
    ]),
    chips('auto_work', 'Work I do', 'मेरे काम', [
      ['engine', 'Engine', 'इंजन'],
      ['electrical', 'Wiring', 'वायरिंग'],
      ['denting', 'Denting and painting', 'डेंटिंग-पेंटिंग'],
      ['tyre', 'Tyres', 'टायर'],
      ['ac', 'AC', 'AC'],
      ['service', 'Servicing', 'सर्विस'],
    ]),
    toggle('roadside', 'I do roadside breakdowns', 'रास्ते में खराब हुई गाड़ी का भी काम'),
    WARRANTY,
  ],
  'Agriculture & Farming': [
    chips('farm_work', 'Work I do', 'मेरे काम', [
      ['sowing', 'Sowing', 'बुआई'],
      ['harvest', 'Harvest', 'कटाई'],
      ['irrigation', 'Irrigation', 'सिंचाई'],
      ['spraying', 'Spraying', 'छिड़काव'],
      ['dairy', 'Dairy', 'पशुपालन'],
      ['machine', 'Machines', 'मशीन चलाना'],
    ]),
    toggle('own_equipment', 'I bring equipment', 'अपने औज़ार और मशीन साथ'),
    TEAM_SIZE,
    chips('season', 'Seasons I am free', 'किस मौसम में खाली', [
      ['kharif', 'Kharif', 'खरीफ़'],
      ['rabi', 'Rabi', 'रबी'],
      ['year', 'All year', 'पूरे साल'],
    ]),
  ],
  'Manufacturing & Warehouse': [
    chips('plant_work', 'Work I do', 'मेरे काम', [
      ['machine', 'Running machines', 'मशीन चलाना'],
      ['assembly', 'Assembly', 'असेंबली'],
      ['packing', 'Packing', 'पैकिंग'],
      ['loading', 'Loading', 'लोडिंग'],
      ['quality', 'Quality checks', 'क्वालिटी जाँच'],
      ['store', 'Stores', 'स्टोर'],
    ]),
    toggle('safety_training', 'I have safety training', 'मैंने सुरक्षा की ट्रेनिंग ली है'),
    SHIFTS,
    toggle('heavy_lift', 'I can do heavy lifting', 'भारी सामान उठाने को तैयार'),
  ],
  'Retail, Sales & Office': [
    chips('retail_work', 'Work I do', 'मेरे काम', [
      ['counter', 'Counter sales', 'काउंटर पर बिक्री'],
      ['field', 'Field sales', 'फ़ील्ड सेल्स'],
      ['telecall', 'Telecalling', 'टेलीकॉलिंग'],
      ['cashier', 'Cashier', 'कैशियर'],
      ['stock', 'Stock', 'स्टॉक'],
      ['backoffice', 'Back office', 'दफ़्तर का काम'],
    ]),
    choice('computer', 'Computer skills', 'कंप्यूटर की जानकारी', [
      ['none', 'None', 'नहीं है'],
      ['basic', 'Basic', 'थोड़ी-बहुत'],
      ['tally', 'Tally', 'टैली'],
      ['advanced', 'Advanced', 'अच्छी'],
    ]),
    toggle('own_vehicle', 'I have my own vehicle', 'मेरे पास अपनी गाड़ी है'),
    SHIFTS,
  ],
  'Security & Facility': [
    LICENCE,
    chips('guard_work', 'Work I do', 'मेरे काम', [
      ['gate', 'Gate duty', 'गेट ड्यूटी'],
      ['patrol', 'Patrol', 'गश्त'],
      ['cctv', 'Watching CCTV', 'CCTV निगरानी'],
      ['housekeeping', 'Housekeeping', 'हाउसकीपिंग'],
      ['gardening', 'Gardening', 'बागवानी'],
      ['supervisor', 'Supervisor', 'सुपरवाइज़र'],
    ]),
    toggle('ex_service', 'Ex-serviceman / trained guard', 'पूर्व सैनिक / ट्रेनिंग लिया गार्ड'),
    choice('duty_hours', 'Duty length', 'ड्यूटी की अवधि', [
      ['8', '8 hours', '8 घंटे'],
      ['12', '12 hours', '12 घंटे'],
      ['24', '24 hours', '24 घंटे'],
    ]),
    SHIFTS,
  ],
  'Tailoring & Textiles': [
    chips('stitch_for', 'I stitch for', 'किनके कपड़े', [
      ['women', 'Women', 'महिलाएँ'],
      ['men', 'Men', 'पुरुष'],
      ['children', 'Children', 'बच्चे'],
      ['uniform', 'Uniforms', 'यूनिफ़ॉर्म'],
      ['bridal', 'Brides', 'दुल्हन'],
    ]),
    chips('textile_work', 'Work I do', 'मेरे काम', [
      ['stitch', 'Stitching', 'सिलाई'],
      ['alter', 'Alterations', 'फ़िटिंग ठीक करना'],
      ['embroidery', 'Embroidery', 'कढ़ाई'],
      ['design', 'Design', 'डिज़ाइन'],
    ]),
    toggle('own_machine', 'I have my own machine', 'मेरे पास अपनी मशीन है'),
    choice('turnaround', 'Usual delivery time', 'आम तौर पर तैयार करने में', [
      ['1', '1 day', '1 दिन'],
      ['3', '2–3 days', '2–3 दिन'],
      ['7', 'A week', 'एक हफ़्ता'],
    ]),
  ],
  'Finance & Accounting': [
    LICENCE,
    chips('fin_work', 'Work I do', 'मेरे काम', [
      ['bookkeeping', 'Bookkeeping', 'बही-खाता'],
      ['gst', 'GST', 'GST'],
      ['itr', 'Income tax returns', 'इनकम टैक्स रिटर्न'],
      ['payroll', 'Payroll', 'तनख्वाह का हिसाब'],
      ['audit', 'Audit', 'ऑडिट'],
    ]),
    chips('software', 'Software I use', 'कौन-सा सॉफ़्टवेयर आता है', [
      ['tally', 'Tally', 'टैली'],
      ['busy', 'Busy', 'बिज़ी'],
      ['excel', 'Excel', 'एक्सेल'],
      ['zoho', 'Zoho', 'ज़ोहो'],
    ]),
    workMode('At your office', 'आपके ऑफ़िस में'),
  ],
  'Legal & Admin': [
    LICENCE,
    chips('legal_work', 'Work I do', 'मेरे काम', [
      ['drafting', 'Drafting', 'कागज़ तैयार करना'],
      ['registration', 'Registration', 'रजिस्ट्री'],
      ['court', 'Court work', 'कचहरी का काम'],
      ['property', 'Property', 'ज़मीन-जायदाद'],
      ['notary', 'Notary', 'नोटरी'],
    ]),
    toggle('confidential', 'I sign a confidentiality undertaking', 'बात किसी को न बताने का लिखित वादा'),
    workMode('In person', 'आमने-सामने'),
  ],
  Others: [
    text(
      'what_i_do',
      'What this work involves',
      'इस काम में क्या करना होता है',
      'Describe it the way you would to a customer',
      'जैसे आप ग्राहक को बताते हैं वैसे लिखें',
    ),
    OWN_TOOLS,
    VISITS_HOME,
    SHIFTS,
  ],
};
