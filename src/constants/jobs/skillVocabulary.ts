import type { Glyph } from '@/design/theme/icons';
import type { SkillOption } from './skillFields';

// The choices of a worker's own card. The search filters have tables of the same names with other rows.

type Explained = SkillOption & { blurb_en: string; blurb_hi: string };
type Pictured = SkillOption & { icon: Glyph };

export const SKILL_LEVELS: Explained[] = [
  { value: 'beginner', en: 'Learning', hi: 'सीख रहा/रही हूँ', blurb_en: 'New to this work', blurb_hi: 'इस काम में नया/नई' },
  {
    value: 'intermediate',
    en: 'Experienced',
    hi: 'अनुभवी',
    blurb_en: 'I do this regularly',
    blurb_hi: 'यह काम नियमित करता/करती हूँ',
  },
  {
    value: 'expert',
    en: 'Expert',
    hi: 'विशेषज्ञ',
    blurb_en: 'Years of it, I train others',
    blurb_hi: 'सालों का अनुभव, दूसरों को सिखाता/सिखाती हूँ',
  },
];

export const PAY_MODES: Explained[] = [
  {
    value: 'negotiable',
    en: "Let's discuss",
    hi: 'बात करके तय करेंगे',
    blurb_en: 'Decide privately in chat',
    blurb_hi: 'चैट में निजी तौर पर तय करें',
  },
  {
    value: 'from',
    en: 'Starting from',
    hi: 'इतने से शुरू',
    blurb_en: 'A starting price, final depends on the job',
    blurb_hi: 'शुरुआती दाम, अंतिम काम पर निर्भर',
  },
  { value: 'fixed', en: 'Fixed rate', hi: 'तय दाम', blurb_en: 'One clear price', blurb_hi: 'एक साफ़ दाम' },
  { value: 'range', en: 'A range', hi: 'एक सीमा में', blurb_en: 'Between two amounts', blurb_hi: 'दो रकमों के बीच' },
];

export const PAY_UNITS: SkillOption[] = [
  { value: 'per_hour', en: 'per hour', hi: 'प्रति घंटा' },
  { value: 'per_day', en: 'per day', hi: 'प्रति दिन' },
  { value: 'per_job', en: 'per job', hi: 'प्रति काम' },
  { value: 'per_visit', en: 'per visit', hi: 'प्रति विज़िट' },
  { value: 'per_month', en: 'per month', hi: 'प्रति माह' },
  { value: 'per_sqft', en: 'per sq ft', hi: 'प्रति वर्ग फुट' },
  { value: 'per_piece', en: 'per piece', hi: 'प्रति नग' },
];

export const EXPERIENCE_STEPS = [
  { months: 0, en: 'Just starting', hi: 'अभी शुरू किया' },
  { months: 6, en: '6 months', hi: '6 महीने' },
  { months: 12, en: '1 year', hi: '1 साल' },
  { months: 36, en: '3 years', hi: '3 साल' },
  { months: 60, en: '5 years', hi: '5 साल' },
  { months: 120, en: '10 years', hi: '10 साल' },
  { months: 240, en: '20 years +', hi: '20 साल +' },
];

/** Each in its own script, whatever the app's language. */
export const LANGUAGE_OPTIONS = [
  { value: 'hindi', label: 'हिन्दी' },
  { value: 'english', label: 'English' },
  { value: 'bhojpuri', label: 'भोजपुरी' },
  { value: 'marathi', label: 'मराठी' },
  { value: 'bengali', label: 'বাংলা' },
  { value: 'tamil', label: 'தமிழ்' },
  { value: 'telugu', label: 'తెలుగు' },
  { value: 'kannada', label: 'ಕನ್ನಡ' },
  { value: 'gujarati', label: 'ગુજરાતી' },
  { value: 'punjabi', label: 'ਪੰਜਾਬੀ' },
  { value: 'odia', label: 'ଓଡ଼ିଆ' },
  { value: 'urdu', label: 'اردو' },
];

export const WORK_HOURS_OPTIONS: Pictured[] = [
  { value: 'morning', en: 'Morning', hi: 'सुबह', icon: 'sunny-outline' },
  { value: 'day', en: 'Daytime', hi: 'दिन', icon: 'partly-sunny-outline' },
  { value: 'evening', en: 'Evening', hi: 'शाम', icon: 'moon-outline' },
  { value: 'night', en: 'Night', hi: 'रात', icon: 'moon-outline' },
  { value: 'flexible', en: 'Any time', hi: 'कभी भी', icon: 'refresh-outline' },
];

export const AVAILABLE_FOR_OPTIONS: SkillOption[] = [
  { value: 'gig', en: 'One-off work', hi: 'एक बार का काम' },
  { value: 'part_time', en: 'Part-time', hi: 'पार्ट-टाइम' },
  { value: 'full_time', en: 'Full-time', hi: 'फुल-टाइम' },
  { value: 'contract', en: 'On contract', hi: 'ठेके पर' },
];

export const TRAVEL_OPTIONS: Pictured[] = [
  { value: 'neighborhood', en: 'My area', hi: 'मेरा इलाक़ा', icon: 'location-outline' },
  { value: 'city', en: 'Anywhere in city', hi: 'शहर में कहीं भी', icon: 'navigate-outline' },
  { value: 'anywhere', en: 'Other cities too', hi: 'दूसरे शहर भी', icon: 'globe-outline' },
];

export const VEHICLE_OPTIONS: Pictured[] = [
  { value: 'bike', en: 'Bike', hi: 'बाइक', icon: 'bicycle-outline' },
  { value: 'scooter', en: 'Scooter', hi: 'स्कूटर', icon: 'speedometer-outline' },
  { value: 'motorcycle', en: 'Motorcycle', hi: 'मोटरसाइकिल', icon: 'speedometer-outline' },
  { value: 'car', en: 'Car', hi: 'कार', icon: 'car-outline' },
  { value: 'auto', en: 'Auto', hi: 'ऑटो', icon: 'car-sport-outline' },
  { value: 'tempo', en: 'Tempo', hi: 'टेम्पो', icon: 'bus-outline' },
];

export const SHIFT_OPTIONS: Pictured[] = [
  { value: 'morning', en: 'Morning', hi: 'सुबह', icon: 'sunny-outline' },
  { value: 'day', en: 'Day', hi: 'दिन', icon: 'partly-sunny-outline' },
  { value: 'evening', en: 'Evening', hi: 'शाम', icon: 'moon-outline' },
  { value: 'night', en: 'Night', hi: 'रात', icon: 'moon-outline' },
  { value: 'flexible', en: 'Anytime', hi: 'कभी भी', icon: 'refresh-outline' },
];

/** Perks. Each chosen one is a key of the traits' `preferences`. */
export const PREF_OPTIONS: SkillOption[] = [
  { value: 'wants_food', en: 'Food provided', hi: 'खाना मिलेगा' },
  { value: 'wants_stay', en: 'Stay provided', hi: 'रहना मिलेगा' },
  { value: 'wants_fuel', en: 'Fuel paid', hi: 'ईंधन का खर्च' },
  { value: 'weekly_payment', en: 'Weekly payment', hi: 'साप्ताहिक भुगतान' },
];
