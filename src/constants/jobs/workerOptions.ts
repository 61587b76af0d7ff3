import type { Glyph } from '@/design/theme/icons';
import { rankTone } from '@/design/theme/theme';
import { type JobOption, type LabelledOption, labelsOf } from './jobOption';

function levelColours(rank: string) {
  const { color, text, tint } = rankTone(rank);
  return { color, text, tint };
}

export const QUALIFICATION_OPTIONS: JobOption[] = [
  {
    value: 'no_formal',
    label_en: 'No Formal Education',
    label_hi: 'कोई औपचारिक शिक्षा नहीं',
    icon: 'remove-circle-outline',
  },
  { value: '8th_pass', label_en: '8th Pass', label_hi: '8वीं पास', icon: 'school-outline' },
  { value: '10th_pass', label_en: '10th Pass', label_hi: '10वीं पास', icon: 'school-outline' },
  { value: '12th_pass', label_en: '12th Pass', label_hi: '12वीं पास', icon: 'school-outline' },
  { value: 'diploma', label_en: 'Diploma / ITI', label_hi: 'डिप्लोमा / ITI', icon: 'ribbon-outline' },
  { value: 'graduate', label_en: 'Graduate (BA/BSc/BCom)', label_hi: 'ग्रेजुएट', icon: 'school-outline' },
  { value: 'post_graduate', label_en: 'Post Graduate (MA/MSc)', label_hi: 'पोस्ट ग्रेजुएट', icon: 'school-outline' },
  { value: 'phd', label_en: 'PhD / Doctorate', label_hi: 'पीएचडी', icon: 'trophy-outline' },
  { value: 'professional', label_en: 'Professional (CA/MBBS/LLB)', label_hi: 'प्रोफेशनल', icon: 'briefcase-outline' },
  { value: 'not_specified', label_en: 'Not Specified', label_hi: 'बताया नहीं', icon: 'help-circle-outline' },
];

export const SKILL_LEVELS: (JobOption & ReturnType<typeof levelColours>)[] = [
  {
    value: 'beginner',
    label_en: 'Beginner',
    label_hi: 'शुरुआती',
    icon: 'leaf-outline',
    emoji: '🌱',
    ...levelColours('rising'),
  },
  {
    value: 'intermediate',
    label_en: 'Intermediate',
    label_hi: 'मध्यम',
    icon: 'construct-outline',
    emoji: '🔧',
    ...levelColours('trusted'),
  },
  {
    value: 'expert',
    label_en: 'Expert',
    label_hi: 'विशेषज्ञ',
    icon: 'flame-outline',
    emoji: '🔥',
    ...levelColours('elite'),
  },
  {
    value: 'master',
    label_en: 'Master',
    label_hi: 'माहिर',
    icon: 'diamond-outline',
    emoji: '👑',
    ...levelColours('legend'),
  },
];

/** `months` is the most that a level stands for. As a demand, a level means `leastMonthsOf`. */
export const EXPERIENCE_LEVELS: (JobOption & { months: number })[] = [
  {
    value: 'new',
    months: 12,
    label_en: 'New (< 1 year)',
    label_hi: 'नया (< 1 साल)',
    icon: 'leaf-outline',
    emoji: '🌱',
  },
  {
    value: 'experienced',
    months: 60,
    label_en: 'Experienced (1-5 yr)',
    label_hi: 'अनुभवी (1-5 साल)',
    icon: 'construct-outline',
    emoji: '🔧',
  },
  {
    value: 'expert',
    months: 120,
    label_en: 'Expert (5+ years)',
    label_hi: 'माहिर (5+ साल)',
    icon: 'diamond-outline',
    emoji: '👑',
  },
];

const LEAST_MONTHS: Record<string, number> = { experienced: 12, expert: 60 };
/** Where a level begins: whoever asks for "New" asks for no experience. */
export const leastMonthsOf = (level?: string | null): number => LEAST_MONTHS[level ?? ''] ?? 0;

export const SERVICE_ROLE_TYPES: JobOption[] = [
  { value: 'rider', label_en: 'Rider / Delivery', label_hi: 'राइडर / डिलीवरी', icon: 'bicycle-outline', emoji: '🚴' },
  { value: 'installer', label_en: 'Installer', label_hi: 'इंस्टॉलर', icon: 'build-outline', emoji: '🔧' },
  { value: 'operator', label_en: 'Equipment Operator', label_hi: 'ऑपरेटर', icon: 'cog-outline', emoji: '🏗️' },
  { value: 'guide', label_en: 'City / Tourist Guide', label_hi: 'गाइड', icon: 'map-outline', emoji: '🗺️' },
  { value: 'helper', label_en: 'General Helper', label_hi: 'हेल्पर', icon: 'hand-left-outline', emoji: '💪' },
  { value: 'driver', label_en: 'Driver', label_hi: 'ड्राइवर', icon: 'car-outline', emoji: '🚗' },
  { value: 'decorator', label_en: 'Decorator', label_hi: 'डेकोरेटर', icon: 'color-palette-outline', emoji: '🎨' },
  { value: 'photographer', label_en: 'Photographer', label_hi: 'फोटोग्राफर', icon: 'camera-outline', emoji: '📷' },
  { value: 'caterer', label_en: 'Caterer', label_hi: 'केटरर', icon: 'restaurant-outline', emoji: '🍳' },
];

export const AVAILABILITY_OPTIONS: JobOption[] = [
  { value: 'gig', label_en: 'Gig / Daily Work', label_hi: 'दैनिक काम', icon: 'flash-outline', emoji: '⚡' },
  { value: 'part_time', label_en: 'Part-Time', label_hi: 'पार्ट टाइम', icon: 'time-outline', emoji: '🕐' },
  { value: 'full_time', label_en: 'Full-Time', label_hi: 'फुल टाइम', icon: 'briefcase-outline', emoji: '💼' },
  { value: 'contract', label_en: 'Contract', label_hi: 'कॉन्ट्रैक्ट', icon: 'document-outline', emoji: '📄' },
];

export const DOCUMENT_TYPES: JobOption[] = [
  {
    value: 'education_certificate',
    label_en: 'Education Certificate',
    label_hi: 'शिक्षा प्रमाण पत्र',
    icon: 'school-outline',
  },
  {
    value: 'professional_certification',
    label_en: 'Professional Certification',
    label_hi: 'प्रोफेशनल सर्टिफिकेट',
    icon: 'ribbon-outline',
  },
  {
    value: 'skill_certificate',
    label_en: 'Skill Certificate (ITI etc)',
    label_hi: 'स्किल सर्टिफिकेट',
    icon: 'construct-outline',
  },
  { value: 'licence', label_en: 'Licence / Registration', label_hi: 'लाइसेंस / रजिस्ट्रेशन', icon: 'card-outline' },
  { value: 'experience_letter', label_en: 'Experience Letter', label_hi: 'अनुभव पत्र', icon: 'document-text-outline' },
  { value: 'identity_proof', label_en: 'Identity Proof', label_hi: 'पहचान प्रमाण', icon: 'id-card-outline' },
  { value: 'other', label_en: 'Other Document', label_hi: 'अन्य दस्तावेज', icon: 'attach-outline' },
];

export const SCOPE_OPTIONS: JobOption[] = [
  { value: 'city', label_en: 'My City Only', label_hi: 'केवल मेरा शहर', icon: 'location-outline' },
  { value: 'india', label_en: 'All of India', label_hi: 'पूरे भारत में', icon: 'globe-outline' },
  { value: 'world', label_en: 'Worldwide', label_hi: 'पूरी दुनिया', icon: 'earth-outline' },
];

/** Here `icon` is a badge in the language's own script. */
export const LANGUAGE_OPTIONS: (LabelledOption & { icon: string; ionicon: Glyph })[] = [
  { value: 'hindi', label_en: 'Hindi', label_hi: 'हिंदी', icon: 'हि', ionicon: 'language-outline' },
  { value: 'english', label_en: 'English', label_hi: 'अंग्रेज़ी', icon: 'En', ionicon: 'language-outline' },
  { value: 'urdu', label_en: 'Urdu', label_hi: 'उर्दू', icon: 'اُر', ionicon: 'language-outline' },
  { value: 'bengali', label_en: 'Bengali', label_hi: 'बंगाली', icon: 'বা', ionicon: 'language-outline' },
  { value: 'tamil', label_en: 'Tamil', label_hi: 'तमिल', icon: 'த', ionicon: 'language-outline' },
  { value: 'telugu', label_en: 'Telugu', label_hi: 'तेलुगु', icon: 'తె', ionicon: 'language-outline' },
  { value: 'marathi', label_en: 'Marathi', label_hi: 'मराठी', icon: 'म', ionicon: 'language-outline' },
  { value: 'gujarati', label_en: 'Gujarati', label_hi: 'गुजराती', icon: 'ગુ', ionicon: 'language-outline' },
  { value: 'punjabi', label_en: 'Punjabi', label_hi: 'पंजाबी', icon: 'ਪੰ', ionicon: 'language-outline' },
  { value: 'kannada', label_en: 'Kannada', label_hi: 'कन्नड़', icon: 'ಕ', ionicon: 'language-outline' },
  { value: 'malayalam', label_en: 'Malayalam', label_hi: 'मलयालम', icon: 'മ', ionicon: 'language-outline' },
  { value: 'odia', label_en: 'Odia', label_hi: 'ओडिया', icon: 'ଓ', ionicon: 'language-outline' },
  { value: 'other', label_en: 'Other', label_hi: 'अन्य', icon: '...', ionicon: 'globe-outline' },
];

export const getQualificationLabel = labelsOf(QUALIFICATION_OPTIONS);
export const getSkillLevelLabel = labelsOf(SKILL_LEVELS);
export const getServiceRoleLabel = labelsOf(SERVICE_ROLE_TYPES);
