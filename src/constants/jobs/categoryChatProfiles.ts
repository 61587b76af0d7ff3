/*
 * Describes, per group of work, what a hire chat asks, which terms a deal records, which chat
 * features apply and which quick replies are offered. Two small builders, `option` and `field`,
 * turn positional arguments into plain objects while the module loads, and those are nested into
 * profiles. The profiles sit in a record keyed by the group's full name, with the general profile
 * declared first because the record reuses it under `Others`. The record accepts any string as
 * key, so a lookup with an unknown name yields undefined and the caller has to fall back to
 * OTHERS_PROFILE itself.
 */
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE } from '@/design/theme/theme';

/**
 * Both languages are mandatory, so a field or option with one label does not compile. Where the
 * text is the same in both, it is simply repeated, as with '25%' in the advance payment options.
 */
export type Labelled = { label_en: string; label_hi: string };
/**
 * `value` is a string even where it looks numeric: a class length is '45' or '120' and an advance
 * is '0', '25' or '50', so convert before calculating. Values need to be unique only within their
 * own field; 'flexible' and 'this_week' recur across several. `color` is set just for the
 * technicians' urgency levels and for 'now' in deliveries, so a renderer needs a default colour.
 */
export type HireChatOption = Labelled & { value: string; icon?: Glyph; color?: string };
/**
 * One flat shape for all kinds of field, not a union per `type`. The compiler therefore does not
 * notice a 'chips' field without `options` or bounds on a 'toggle'; whoever adds a field has to
 * pair them correctly. In the profiles below, every 'chips' and 'multi_chips' field does bring its
 * options.
 */
export type HireChatField = Labelled & {
  /**
   * Identifies the answer. It is unique within a profile, across scoping and deal fields together,
   * and should stay so, or two answers would compete for one name. Different profiles do reuse
   * keys: `start_date` is labelled 'Start Date' for home services but 'Join Date' for retail, so a
   * key alone does not determine a label, and the order of the profiles matters to a lookup that
   * takes the first match.
   */
  key: string;
  /**
   * Decides which of the optional members below have a meaning. 'chips' and 'multi_chips' differ
   * in how many options may be picked; the latter is used once, for `work_days`. 'date' has no
   * time of day, as in `start_date`, whereas 'datetime' has one, as in `visit_datetime`. A new
   * kind added here also needs handling wherever fields are rendered.
   */
  type:
    | 'text'
    | 'chips'
    | 'multi_chips'
    | 'number'
    | 'date'
    | 'datetime'
    | 'time_range'
    | 'location'
    | 'photo_upload'
    | 'toggle';
  /**
   * Given on text and number fields only. On a number field it is still text, such as 'e.g. 30'
   * for the warranty days, and must not be taken for a default value.
   */
  placeholder_en?: string;
  /**
   * May be missing although the English one is present: the text fields below give both or
   * neither, but number fields such as `family_size` give only 'e.g. 4' in English. Code that
   * shows Hindi has to cope with undefined here.
   */
  placeholder_hi?: string;
  /**
   * Left out means optional; the profiles write `true` or nothing, never `false`. Whole lists can
   * be without a required field, as the scoping fields for healthcare and the deal fields of
   * OTHERS_PROFILE are, so an empty set of answers can be complete there.
   */
  required?: boolean;
  /**
   * Zero is a real bound, used by `warranty_days` and `trial_days`, so compare with undefined
   * instead of testing for truthiness. With a truthiness test, the range 0 to 365 would lose its
   * lower end and -5 would pass as a warranty.
   */
  min?: number;
  /**
   * The upper end for number fields, such as 7 for `classes_per_week` with a `min` of 1. The photo
   * fields carry it as well, 4 for `photos` and 5 for `site_photos`, without a `min`; there it
   * cannot bound a typed number, so treat it according to `type`.
   */
  max?: number;
  /**
   * Array order is the order in which the choices are written to be offered, for instance from
   * 'emergency' down to 'flexible'. Undefined for kinds without choices, so guard before
   * iterating.
   */
  options?: HireChatOption[];
};
/**
 * Every member is mandatory, so a new group has to supply both field lists, its features and its
 * replies, if need be as empty arrays. Because the general profile has this same shape, code that
 * falls back to it needs no special case.
 */
export type HireChatProfile = {
  /**
   * Required here, unlike on an option, so a group can be drawn without a substitute icon.
   */
  icon: Glyph;
  /**
   * A hex literal in each profile, whereas the coloured options take theirs from `COLOR` and
   * `MODULE`. Changing the theme thus recolours those options but leaves the group colours as they
   * are.
   */
  color: string;
  /** Asked before a conversation starts. */
  scopingFields: HireChatField[];
  /**
   * The terms to agree on, kept apart from the scoping answers. No key occurs in both lists of a
   * profile, even where the subject is close: for events, scoping asks `event_date` and
   * `event_location`, while the deal has `event_datetime` and `event_venue`. A scoping answer
   * therefore does not fill a deal field by matching keys; carrying one over needs an explicit
   * mapping.
   */
  dealFields: HireChatField[];
  /**
   * Plain strings, so a misspelt feature compiles and then just matches nothing. Each profile
   * lists 'voice_note', but the rest varies: 'photo_share' is absent for education, healthcare,
   * retail and legal work, and 'live_location_tracking' appears for deliveries alone. Test for
   * membership instead of assuming a common set.
   */
  chatFeatures: string[];
  /**
   * The two lists correspond by position: the first Hindi reply says the same as the first English
   * one. Nothing in the type enforces equal length or order, so insert, move or delete in both at
   * once. Each profile currently has four per language.
   */
  quickReplies: { en: string[]; hi: string[] };
};

/**
 * Always creates all five properties, so option('45', '45 min', '45 मिनट') has `icon` and `color`
 * present but undefined. Check their values, not whether the property exists. Since the arguments
 * are positional, a colour can be given only after an icon argument, which may itself be
 * undefined.
 */
const option = (value: string, label_en: string, label_hi: string, icon?: Glyph, color?: string): HireChatOption => ({
  value,
  label_en,
  label_hi,
  icon,
  color,
});
/**
 * Takes the four mandatory members by position and spreads the rest on top. Without `more` nothing
 * is added, as spreading undefined contributes no properties, so unlike in `option` the unused
 * members are truly absent. For example, the `trial_days` call yields its key, type and two labels
 * plus `min` 0 and `max` 30. The spread comes last, so a `key` or label inside `more` would
 * replace the positional one; the type allows that, but no call here does it.
 */
const field = (
  key: string,
  type: HireChatField['type'],
  label_en: string,
  label_hi: string,
  more?: Partial<HireChatField>,
): HireChatField => ({ key, type, label_en, label_hi, ...more });

/** Also for every group without a profile of its own. */
export const OTHERS_PROFILE: HireChatProfile = {
  icon: 'ellipsis-horizontal-outline',
  color: '#64748B',
  chatFeatures: ['voice_note', 'photo_share', 'location_share'],
  scopingFields: [
    field('work_desc', 'text', 'Describe the work', 'काम बताएं', {
      required: true,
      placeholder_en: 'What do you need done?',
      placeholder_hi: 'क्या काम करवाना है?',
    }),
    field('when_needed', 'chips', 'When?', 'कब?', {
      options: [
        option('asap', 'ASAP', 'जल्दी', 'flash-outline'),
        option('this_week', 'This Week', 'इस हफ़्ते', 'calendar-outline'),
        option('flexible', 'Flexible', 'कभी भी', 'refresh-outline'),
      ],
    }),
  ],
  dealFields: [
    field('work_location', 'location', 'Work Location', 'काम की जगह'),
    field('start_date', 'date', 'Start Date', 'शुरू की तारीख़'),
    field('estimated_duration', 'text', 'Estimated Duration', 'अंदाज़न समय'),
  ],
  quickReplies: {
    en: ['When can you start?', "What's your rate?", 'How long will it take?', 'Do you bring tools?'],
    hi: ['कब शुरू करेंगे?', 'रेट क्या है?', 'कितना समय लगेगा?', 'सामान लाएंगे?'],
  },
};

/** How the hire chat adapts to a group of work. Where two name the same field, the first one's labels are shown. */
export const CATEGORY_CHAT_PROFILES: Record<string, HireChatProfile> = {
  'Home & Domestic Services': {
    icon: 'home-outline',
    color: '#6366F1',
    chatFeatures: ['voice_note', 'photo_share', 'location_share', 'schedule_picker'],
    scopingFields: [
      field('task_desc', 'text', 'What work do you need?', 'क्या काम चाहिए?', {
        required: true,
        placeholder_en: 'e.g. Daily cooking for 4 people',
        placeholder_hi: 'जैसे: 4 लोगों के लिए रोज़ खाना बनाना',
      }),
      field('schedule_type', 'chips', 'How often?', 'कितनी बार?', {
        options: [
          option('one_time', 'One-time', 'एक बार', 'flash-outline'),
          option('daily', 'Daily', 'रोज़', 'calendar-outline'),
          option('weekly', 'Weekly', 'हफ़्ते में', 'repeat-outline'),
          option('monthly', 'Monthly', 'महीने में', 'calendar-outline'),
        ],
      }),
      field('preferred_time', 'chips', 'Preferred Time', 'समय', {
        options: [
          option('morning', 'Morning', 'सुबह', 'sunny-outline'),
          option('afternoon', 'Afternoon', 'दोपहर', 'sunny-outline'),
          option('evening', 'Evening', 'शाम', 'moon-outline'),
          option('flexible', 'Flexible', 'कभी भी', 'refresh-outline'),
        ],
      }),
      field('family_size', 'number', 'Family members', 'परिवार में कितने लोग', {
        min: 1,
        max: 20,
        placeholder_en: 'e.g. 4',
      }),
    ],
    dealFields: [
      field('work_location', 'location', 'Work Location', 'काम की जगह', { required: true }),
      field('start_date', 'date', 'Start Date', 'शुरू की तारीख़', { required: true }),
      field('work_days', 'multi_chips', 'Work Days', 'काम के दिन', {
        options: [
          option('mon', 'Mon', 'सोम'),
          option('tue', 'Tue', 'मंगल'),
          option('wed', 'Wed', 'बुध'),
          option('thu', 'Thu', 'गुरु'),
          option('fri', 'Fri', 'शुक्र'),
          option('sat', 'Sat', 'शनि'),
          option('sun', 'Sun', 'रवि'),
        ],
      }),
      field('work_hours_range', 'time_range', 'Work Hours', 'काम का समय'),
    ],
    quickReplies: {
      en: ['When can you start?', 'What is your rate?', 'Do you have references?', 'Can you do a trial day?'],
      hi: ['कब शुरू कर सकते हैं?', 'रेट क्या है?', 'कोई रेफरेंस है?', 'एक दिन का ट्रायल हो सकता है?'],
    },
  },
  'Technicians & Repairs (Blue Collar)': {
    icon: 'construct-outline',
    color: '#F59E0B',
    chatFeatures: ['voice_note', 'photo_share', 'location_share', 'estimate_calculator'],
    scopingFields: [
      field('problem_desc', 'text', 'Describe the problem', 'समस्या बताएं', {
        required: true,
        placeholder_en: 'e.g. Leaking pipe in kitchen',
        placeholder_hi: 'जैसे: किचन में पाइप लीक हो रहा है',
      }),
      field('urgency', 'chips', 'Urgency', 'कितनी जल्दी चाहिए?', {
        options: [
          option('emergency', 'Emergency (Now!)', 'अभी!', 'alert-circle-outline', COLOR.dangerDark),
          option('today', 'Today', 'आज', 'flash-outline', COLOR.warn),
          option('this_week', 'This Week', 'इस हफ़्ते', 'calendar-outline', MODULE.news.dark),
          option('flexible', 'Flexible', 'कभी भी', 'refresh-outline', COLOR.successDark),
        ],
      }),
      field('photos', 'photo_upload', 'Photos of the issue', 'समस्या की फ़ोटो', { max: 4 }),
      field('has_materials', 'chips', 'Materials/Parts', 'सामान/पार्ट्स', {
        options: [
          option('worker_brings', 'Worker brings', 'कारीगर लाएगा', 'bag-outline'),
          option('i_have', 'I have them', 'मेरे पास है', 'checkmark-circle-outline'),
          option('discuss', "Let's discuss", 'बात करते हैं', 'chatbubble-outline'),
        ],
      }),
    ],
    dealFields: [
      field('visit_location', 'location', 'Visit Location', 'आने की जगह', { required: true }),
      field('visit_datetime', 'datetime', 'Visit Date & Time', 'आने की तारीख़ और समय', { required: true }),
      field('estimate_includes_parts', 'toggle', 'Rate includes parts?', 'रेट में सामान शामिल?'),
      field('warranty_days', 'number', 'Warranty (days)', 'गारंटी (दिन)', {
        min: 0,
        max: 365,
        placeholder_en: 'e.g. 30',
      }),
    ],
    quickReplies: {
      en: ['Can you come today?', 'How much will it cost?', 'Do you bring tools?', 'Is there a warranty?'],
      hi: ['आज आ सकते हैं?', 'कितना खर्चा आएगा?', 'औज़ार लाएंगे?', 'गारंटी है?'],
    },
  },
  'Education & Coaching': {
    icon: 'school-outline',
    color: '#9D174D',
    chatFeatures: ['voice_note', 'document_share', 'schedule_picker'],
    scopingFields: [
      field('subject', 'text', 'Subject / Skill', 'विषय / स्किल', {
        required: true,
        placeholder_en: 'e.g. Math Class 10, English speaking',
        placeholder_hi: 'जैसे: कक्षा 10 गणित, अंग्रेज़ी बोलना',
      }),
      field('student_level', 'chips', 'Student Level', 'छात्र का स्तर', {
        options: [
          option('primary', 'Primary (1-5)', 'प्राइमरी', 'leaf-outline'),
          option('middle', 'Middle (6-8)', 'मिडिल', 'book-outline'),
          option('high', 'High (9-10)', 'हाई स्कूल', 'school-outline'),
          option('senior', 'Senior (11-12)', 'सीनियर', 'trophy-outline'),
          option('competitive', 'Competitive Exam', 'प्रतियोगी परीक्षा', 'medal-outline'),
          option('adult', 'Adult Learner', 'वयस्क', 'person-outline'),
        ],
      }),
      field('num_students', 'number', 'Number of students', 'छात्रों की संख्या', { min: 1, max: 30, placeholder_en: '1' }),
      field('mode', 'chips', 'Mode', 'कैसे पढ़ाएं?', {
        options: [
          option('home_visit', 'At My Home', 'मेरे घर', 'home-outline'),
          option('teacher_place', "At Teacher's Place", 'टीचर के यहाँ', 'location-outline'),
          option('online', 'Online', 'ऑनलाइन', 'videocam-outline'),
        ],
      }),
    ],
    dealFields: [
      field('class_location', 'location', 'Class Location', 'पढ़ाई की जगह'),
      field('start_date', 'date', 'Start Date', 'शुरू की तारीख़', { required: true }),
      field('classes_per_week', 'number', 'Classes per Week', 'हफ़्ते में कितनी क्लास', { min: 1, max: 7 }),
      field('class_duration_min', 'chips', 'Duration per class', 'एक क्लास कितनी देर', {
        options: [
          option('45', '45 min', '45 मिनट'),
          option('60', '1 hour', '1 घंटा'),
          option('90', '1.5 hours', '1.5 घंटे'),
          option('120', '2 hours', '2 घंटे'),
        ],
      }),
      field('trial_class', 'toggle', 'Trial class first?', 'पहले ट्रायल क्लास?'),
    ],
    quickReplies: {
      en: [
        "What's your experience?",
        'Can we do a trial class?',
        "What's your monthly rate?",
        'Which days work for you?',
      ],
      hi: ['आपका अनुभव?', 'ट्रायल क्लास हो सकती है?', 'मंथली रेट?', 'कौन से दिन ठीक रहेंगे?'],
    },
  },
  'Logistics & Delivery': {
    icon: 'bicycle-outline',
    color: '#0D9488',
    chatFeatures: ['voice_note', 'photo_share', 'live_location_tracking', 'route_map'],
    scopingFields: [
      field('delivery_type', 'chips', 'What to deliver?', 'क्या भेजना है?', {
        options: [
          option('parcel', 'Parcel / Box', 'पार्सल / बॉक्स', 'cube-outline'),
          option('food', 'Food', 'खाना', 'fast-food-outline'),
          option('documents', 'Documents', 'कागज़ात', 'document-outline'),
          option('household', 'Household Items', 'घर का सामान', 'home-outline'),
          option('person', 'Person (Ride)', 'सवारी', 'person-outline'),
        ],
      }),
      field('pickup_location', 'location', 'Pickup From', 'कहाँ से लेना है?', { required: true }),
      field('drop_location', 'location', 'Drop At', 'कहाँ पहुँचाना है?', { required: true }),
      field('when', 'chips', 'When?', 'कब?', {
        options: [
          option('now', 'Right Now', 'अभी', 'flash-outline', COLOR.dangerDark),
          option('today', 'Today', 'आज', 'sunny-outline'),
          option('schedule', 'Schedule', 'बाद में', 'calendar-outline'),
        ],
      }),
    ],
    dealFields: [
      field('pickup_time', 'datetime', 'Pickup Time', 'पिकअप का समय', { required: true }),
      field('estimated_weight', 'chips', 'Approx Weight', 'अंदाज़न वज़न', {
        options: [
          option('light', 'Light (<5kg)', 'हल्का (<5kg)'),
          option('medium', 'Medium (5-20kg)', 'मध्यम (5-20kg)'),
          option('heavy', 'Heavy (20-50kg)', 'भारी (20-50kg)'),
          option('very_heavy', 'Very Heavy (50kg+)', 'बहुत भारी (50kg+)'),
        ],
      }),
      field('vehicle_needed', 'chips', 'Vehicle Needed', 'गाड़ी', {
        options: [
          option('bike', 'Bike', 'बाइक', 'bicycle-outline'),
          option('auto', 'Auto', 'ऑटो', 'car-outline'),
          option('tempo', 'Tempo', 'टेम्पो', 'bus-outline'),
          option('truck', 'Truck', 'ट्रक', 'bus-outline'),
        ],
      }),
    ],
    quickReplies: {
      en: ['How far is it?', 'Can you come now?', 'How much for this trip?', 'Do you have a bigger vehicle?'],
      hi: ['कितनी दूर है?', 'अभी आ सकते हैं?', 'इस ट्रिप का कितना लगेगा?', 'बड़ी गाड़ी है?'],
    },
  },
  'Events, Media & Creative': {
    icon: 'camera-outline',
    color: '#EC4899',
    chatFeatures: ['voice_note', 'photo_share', 'document_share', 'portfolio_viewer'],
    scopingFields: [
      field('event_type', 'chips', 'Event Type', 'इवेंट का प्रकार', {
        options: [
          option('wedding', 'Wedding', 'शादी', 'heart-outline'),
          option('birthday', 'Birthday', 'जन्मदिन', 'gift-outline'),
          option('corporate', 'Corporate', 'कॉर्पोरेट', 'briefcase-outline'),
          option('religious', 'Religious', 'धार्मिक', 'star-outline'),
          option('other', 'Other', 'अन्य', 'ellipsis-horizontal-outline'),
        ],
      }),
      field('event_date', 'date', 'Event Date', 'इवेंट की तारीख़', { required: true }),
      field('event_location', 'location', 'Event Location', 'इवेंट की जगह'),
      field('deliverables', 'text', 'What do you need?', 'क्या चाहिए?', {
        placeholder_en: 'e.g. 200 photos + 1 highlight video',
        placeholder_hi: 'जैसे: 200 फ़ोटो + 1 हाइलाइट वीडियो',
      }),
    ],
    dealFields: [
      field('event_venue', 'location', 'Venue', 'स्थान', { required: true }),
      field('event_datetime', 'datetime', 'Date & Time', 'तारीख़ और समय', { required: true }),
      field('duration_hours', 'number', 'Duration (hours)', 'अवधि (घंटे)', { min: 1, max: 24 }),
      field('deliverable_list', 'text', 'Agreed Deliverables', 'तय किए डिलिवरेबल्स'),
      field('advance_percent', 'chips', 'Advance Payment', 'एडवांस', {
        options: [option('0', 'No Advance', 'कोई एडवांस नहीं'), option('25', '25%', '25%'), option('50', '50%', '50%')],
      }),
    ],
    quickReplies: {
      en: ['Can I see your portfolio?', "What's included?", 'Do you edit photos?', 'How many hours?'],
      hi: ['पोर्टफोलियो दिखाएंगे?', 'क्या-क्या शामिल है?', 'फ़ोटो एडिट करते हैं?', 'कितने घंटे?'],
    },
  },
  'Construction & Labor': {
    icon: 'hammer-outline',
    color: '#D97706',
    chatFeatures: ['voice_note', 'photo_share', 'location_share', 'milestone_tracker'],
    scopingFields: [
      field('work_type', 'text', 'What work is needed?', 'क्या काम है?', {
        required: true,
        placeholder_en: 'e.g. Bathroom tiling, 100 sqft',
        placeholder_hi: 'जैसे: बाथरूम टाइल, 100 sqft',
      }),
      field('site_photos', 'photo_upload', 'Site Photos', 'साइट की फ़ोटो', { max: 5 }),
      field('workers_needed', 'number', 'Workers needed', 'कितने मज़दूर चाहिए', { min: 1, max: 50, placeholder_en: '1' }),
      field('materials', 'chips', 'Materials', 'सामान', {
        options: [
          option('employer_provides', 'I will provide', 'मेरी तरफ़ से', 'cube-outline'),
          option('worker_provides', 'Worker provides', 'कारीगर लाएगा', 'bag-outline'),
          option('discuss', "Let's discuss", 'बात करते हैं', 'chatbubble-outline'),
        ],
      }),
    ],
    dealFields: [
      field('site_location', 'location', 'Site Location', 'साइट की जगह', { required: true }),
      field('start_date', 'date', 'Start Date', 'शुरू की तारीख़', { required: true }),
      field('estimated_days', 'number', 'Estimated Days', 'कितने दिन लगेंगे', { min: 1, max: 365 }),
      field('daily_work_hours', 'time_range', 'Daily Work Hours', 'रोज़ काम का समय'),
      field('includes_meals', 'toggle', 'Meals included?', 'खाना शामिल?'),
    ],
    quickReplies: {
      en: ['How big is the site?', 'Daily or per-job rate?', 'Tools needed?', 'When can you start?'],
      hi: ['साइट कितनी बड़ी है?', 'दिहाड़ी या ठेका?', 'औज़ार चाहिए?', 'कब शुरू करेंगे?'],
    },
  },
  'Healthcare & Medical': {
    icon: 'medkit-outline',
    color: '#EF4444',
    chatFeatures: ['voice_note', 'document_share', 'schedule_picker'],
    scopingFields: [
      field('care_type', 'chips', 'Care Type', 'देखभाल का प्रकार', {
        options: [
          option('elderly', 'Elderly Care', 'बुज़ुर्गों की देखभाल', 'person-outline'),
          option('patient', 'Patient Care', 'मरीज़ की देखभाल', 'medkit-outline'),
          option('child', 'Child Care', 'बच्चे की देखभाल', 'happy-outline'),
          option('physio', 'Physiotherapy', 'फिज़ियोथेरेपी', 'fitness-outline'),
          option('nursing', 'Nursing', 'नर्सिंग', 'heart-outline'),
        ],
      }),
      field('patient_details', 'text', 'Brief about patient', 'मरीज़ के बारे में', {
        placeholder_en: 'Age, condition, special needs',
        placeholder_hi: 'उम्र, हालत, विशेष ज़रूरतें',
      }),
      field('shift', 'chips', 'Shift', 'शिफ़्ट', {
        options: [
          option('day', 'Day (8hrs)', 'दिन (8 घंटे)', 'sunny-outline'),
          option('night', 'Night (8hrs)', 'रात (8 घंटे)', 'moon-outline'),
          option('12hr', '12 Hours', '12 घंटे', 'time-outline'),
          option('24hr', '24 Hours (Live-in)', '24 घंटे', 'home-outline'),
        ],
      }),
    ],
    dealFields: [
      field('care_location', 'location', 'Location', 'जगह', { required: true }),
      field('start_date', 'date', 'Start Date', 'शुरू की तारीख़', { required: true }),
      field('shift_timing', 'time_range', 'Shift Timing', 'शिफ़्ट का समय'),
      field('certification_verified', 'toggle', 'Certification Verified?', 'सर्टिफ़िकेट वेरिफ़ाई?'),
    ],
    quickReplies: {
      en: [
        'Do you have medical certification?',
        'Night shift ok?',
        'Experience with elderly?',
        'Can you cook meals too?',
      ],
      hi: ['मेडिकल सर्टिफ़िकेट है?', 'नाइट शिफ़्ट चलेगी?', 'बुज़ुर्गों का अनुभव?', 'खाना भी बना सकते हैं?'],
    },
  },
  'Retail, Sales & Office': {
    icon: 'storefront-outline',
    color: '#06B6D4',
    chatFeatures: ['voice_note', 'location_share'],
    scopingFields: [
      field('job_desc', 'text', 'Describe the role', 'रोल बताएं', {
        required: true,
        placeholder_en: 'e.g. Counter sales at garment shop',
        placeholder_hi: 'जैसे: कपड़े की दुकान पर काउंटर',
      }),
      field('shift_type', 'chips', 'Shift', 'शिफ़्ट', {
        options: [
          option('morning', 'Morning', 'सुबह', 'sunny-outline'),
          option('evening', 'Evening', 'शाम', 'moon-outline'),
          option('full_day', 'Full Day', 'पूरा दिन', 'time-outline'),
          option('rotational', 'Rotational', 'बदलते रहते हैं', 'repeat-outline'),
        ],
      }),
      field('experience_required', 'chips', 'Experience?', 'अनुभव?', {
        options: [
          option('fresher_ok', 'Fresher OK', 'फ्रेशर चलेगा', 'leaf-outline'),
          option('some_exp', 'Some Experience', 'कुछ अनुभव', 'construct-outline'),
          option('experienced', 'Experienced Only', 'अनुभवी ही', 'diamond-outline'),
        ],
      }),
    ],
    dealFields: [
      field('work_location', 'location', 'Work Location', 'काम की जगह', { required: true }),
      field('start_date', 'date', 'Join Date', 'जॉइनिंग डेट', { required: true }),
      field('work_hours', 'time_range', 'Work Hours', 'काम का समय'),
      field('trial_days', 'number', 'Trial Period (days)', 'ट्रायल (दिन)', { min: 0, max: 30 }),
      field('uniform_provided', 'toggle', 'Uniform Provided?', 'यूनिफ़ॉर्म मिलेगी?'),
    ],
    quickReplies: {
      en: ['What are the timings?', 'Is there a trial period?', 'Transport facility?', "What's the salary?"],
      hi: ['टाइमिंग क्या है?', 'ट्रायल पीरियड है?', 'ट्रांसपोर्ट मिलेगा?', 'सैलरी कितनी?'],
    },
  },
  'Hospitality (Hotels & Food)': {
    icon: 'restaurant-outline',
    color: '#F97316',
    chatFeatures: ['voice_note', 'photo_share', 'location_share'],
    scopingFields: [
      field('role_desc', 'text', 'What role?', 'क्या काम?', {
        required: true,
        placeholder_en: 'e.g. Waiter for wedding, 200 guests',
        placeholder_hi: 'जैसे: शादी में वेटर, 200 मेहमान',
      }),
      field('event_or_permanent', 'chips', 'Type', 'प्रकार', {
        options: [
          option('event_based', 'For an Event', 'इवेंट के लिए', 'calendar-outline'),
          option('permanent', 'Permanent/Regular', 'स्थायी/रेगुलर', 'briefcase-outline'),
          option('seasonal', 'Seasonal', 'सीज़नल', 'leaf-outline'),
        ],
      }),
      field('cuisine_type', 'text', 'Cuisine/Menu Type', 'किस तरह का खाना', {
        placeholder_en: 'e.g. North Indian, Chinese',
        placeholder_hi: 'जैसे: नॉर्थ इंडियन, चाइनीज़',
      }),
    ],
    dealFields: [
      field('venue_location', 'location', 'Venue', 'स्थान', { required: true }),
      field('event_date', 'date', 'Date', 'तारीख़', { required: true }),
      field('shift_hours', 'time_range', 'Shift Hours', 'शिफ़्ट का समय'),
      field('guests_count', 'number', 'Number of Guests', 'मेहमानों की संख्या', { min: 1, max: 5000 }),
      field('meals_provided', 'toggle', 'Meals provided?', 'खाना मिलेगा?'),
    ],
    quickReplies: {
      en: ['How many guests?', 'What cuisine?', 'Can you handle decoration too?', 'Do you bring equipment?'],
      hi: ['कितने मेहमान?', 'कौन सा खाना?', 'डेकोरेशन भी करेंगे?', 'बर्तन-सामान लाएंगे?'],
    },
  },
  'Legal & Admin': {
    icon: 'document-text-outline',
    color: '#6B7280',
    chatFeatures: ['voice_note', 'document_share'],
    scopingFields: [
      field('document_type', 'text', 'What document/task?', 'कौन सा कागज़/काम?', {
        required: true,
        placeholder_en: 'e.g. Affidavit, RTI, Legal notice',
        placeholder_hi: 'जैसे: शपथ पत्र, RTI, कानूनी नोटिस',
      }),
      field('language', 'chips', 'Language', 'भाषा', {
        options: [
          option('hindi', 'Hindi', 'हिंदी', 'text-outline'),
          option('english', 'English', 'अंग्रेज़ी', 'text-outline'),
          option('both', 'Both', 'दोनों', 'text-outline'),
        ],
      }),
      field('urgency', 'chips', 'Urgency', 'कितनी जल्दी?', {
        options: [
          option('urgent', 'Urgent', 'फ़ौरन', 'flash-outline'),
          option('this_week', 'This Week', 'इस हफ़्ते', 'calendar-outline'),
          option('no_rush', 'No Rush', 'जल्दी नहीं', 'hourglass-outline'),
        ],
      }),
    ],
    dealFields: [
      field('meeting_location', 'location', 'Meeting Location', 'मिलने की जगह'),
      field('deadline', 'date', 'Deadline', 'आख़िरी तारीख़', { required: true }),
      field('pages_estimate', 'number', 'Estimated Pages', 'अंदाज़न पेज', { min: 1, max: 100 }),
    ],
    quickReplies: {
      en: ['How much per page?', 'Can you draft this?', 'When will it be ready?', 'Need court visit?'],
      hi: ['पेज का रेट?', 'ड्राफ़्ट बना सकते हैं?', 'कब तक तैयार?', 'कोर्ट जाना है?'],
    },
  },
  Others: OTHERS_PROFILE,
};
