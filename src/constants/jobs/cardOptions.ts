/*
 * Supplies the fixed choices offered on job cards and forms, each pairing a stored `value` with an
 * English and a Hindi label and an icon. The lists are plain arrays in display order, and the
 * employer types add a fee and a minimum level to the same shape. At load time two of the lists
 * are handed to `labelsOf`, which produces the label lookups exported at the end. Labels may be
 * reworded freely, but a changed `value` no longer matches data that was saved with the old one.
 */
import { type JobOption, labelsOf } from './jobOption';

export const JOB_TYPES: JobOption[] = [
  { value: 'gig', label_en: 'Gig / One-time', label_hi: 'एक बार का काम', icon: 'flash-outline', emoji: '⚡' },
  { value: 'part_time', label_en: 'Part-Time', label_hi: 'पार्ट टाइम', icon: 'time-outline', emoji: '🕐' },
  { value: 'full_time', label_en: 'Full-Time', label_hi: 'फुल टाइम', icon: 'briefcase-outline', emoji: '💼' },
  { value: 'contract', label_en: 'Contract', label_hi: 'कॉन्ट्रैक्ट', icon: 'document-outline', emoji: '📄' },
];

/** `fee` is shown only when the backend names no price. */
export const EMPLOYER_TYPES: (JobOption & { fee: number; minLevel: number })[] = [
  {
    value: 'daily',
    label_en: 'Daily / Gig Employer',
    label_hi: 'दैनिक नियोक्ता',
    icon: 'person-outline',
    emoji: '👤',
    fee: 20,
    minLevel: 1,
  },
  {
    value: 'regular',
    label_en: 'Company / Regular Employer',
    label_hi: 'कंपनी / नियमित नियोक्ता',
    icon: 'business-outline',
    emoji: '🏢',
    fee: 50,
    minLevel: 2,
  },
];

/**
 * Not interchangeable with the pay units of the built-in employer form: that one has 'per_task'
 * where this list has 'fixed'. The three time-based values are the same in both.
 */
export const PAY_UNIT_OPTIONS: JobOption[] = [
  { value: 'per_hour', label_en: 'Per Hour', label_hi: 'प्रति घंटा', icon: 'time-outline' },
  { value: 'per_day', label_en: 'Per Day', label_hi: 'प्रति दिन', icon: 'today-outline' },
  { value: 'per_month', label_en: 'Per Month', label_hi: 'प्रति माह', icon: 'calendar-outline' },
  { value: 'fixed', label_en: 'Fixed Price', label_hi: 'एक मुश्त', icon: 'cash-outline' },
];

/**
 * The bands meet without a gap, and night wraps past midnight, so 11PM and 2AM both belong to
 * 'night'. The hours appear in the English labels alone. The five values equal the `shift` enum of
 * DEFAULT_EMPLOYER_SCHEMA, so a change here has to be made there too.
 */
export const WORK_HOUR_OPTIONS: JobOption[] = [
  { value: 'morning', label_en: 'Morning (6AM-12PM)', label_hi: 'सुबह', icon: 'sunny-outline', emoji: '🌅' },
  { value: 'day', label_en: 'Day (12PM-6PM)', label_hi: 'दोपहर', icon: 'sunny-outline', emoji: '🌞' },
  { value: 'evening', label_en: 'Evening (6PM-10PM)', label_hi: 'शाम', icon: 'moon-outline', emoji: '🌆' },
  { value: 'night', label_en: 'Night (10PM-6AM)', label_hi: 'रात', icon: 'moon-outline', emoji: '🌙' },
  { value: 'flexible', label_en: 'Flexible / Anytime', label_hi: 'कभी भी', icon: 'refresh-outline', emoji: '🔄' },
];

/**
 * 'any' stands for no preference; the event constants use 'all' in their gender list, so the two
 * sets of values must not be mixed.
 */
export const GENDER_PREFERENCE_OPTIONS: JobOption[] = [
  { value: 'any', label_en: 'Any', label_hi: 'कोई भी', icon: 'people-outline' },
  { value: 'male', label_en: 'Male', label_hi: 'पुरुष', icon: 'man-outline' },
  { value: 'female', label_en: 'Female', label_hi: 'महिला', icon: 'woman-outline' },
];

export const BENEFIT_OPTIONS: JobOption[] = [
  { value: 'food', label_en: 'Food provided', label_hi: 'खाना मिलेगा', icon: 'restaurant-outline' },
  { value: 'accommodation', label_en: 'Stay provided', label_hi: 'रहने की जगह', icon: 'bed-outline' },
  { value: 'pf_esi', label_en: 'PF / ESI', label_hi: 'PF / ESI', icon: 'shield-outline' },
  { value: 'overtime', label_en: 'Overtime pay', label_hi: 'ओवरटाइम भुगतान', icon: 'time-outline' },
  { value: 'transport', label_en: 'Transport / pick-up', label_hi: 'आने-जाने की सुविधा', icon: 'bus-outline' },
  { value: 'weekly_pay', label_en: 'Weekly payout', label_hi: 'साप्ताहिक भुगतान', icon: 'cash-outline' },
  { value: 'daily_pay', label_en: 'Same-day payout', label_hi: 'उसी दिन भुगतान', icon: 'flash-outline' },
  { value: 'insurance', label_en: 'Insurance', label_hi: 'बीमा', icon: 'medkit-outline' },
  { value: 'tools', label_en: 'Tools provided', label_hi: 'औज़ार मिलेंगे', icon: 'construct-outline' },
  { value: 'training', label_en: 'Training given', label_hi: 'ट्रेनिंग दी जाएगी', icon: 'school-outline' },
];

/**
 * Shares its name with the event report reasons but not its shape: entries here have `value` and
 * ready labels, those have `code` and a `labelKey`. A module that needs both must alias one
 * import. Only 'spam' and 'other' occur in both lists.
 */
export const REPORT_REASONS: JobOption[] = [
  { value: 'asked_for_money', label_en: 'Asked me for money', label_hi: 'पैसे मांगे', icon: 'cash-outline' },
  { value: 'fake_job', label_en: 'Fake Job', label_hi: 'फर्जी नौकरी', icon: 'alert-circle-outline' },
  { value: 'fake_profile', label_en: 'Fake Profile', label_hi: 'फर्जी प्रोफाइल', icon: 'person-remove-outline' },
  { value: 'fraud', label_en: 'Fraud / Scam', label_hi: 'धोखाधड़ी', icon: 'skull-outline' },
  { value: 'no_payment', label_en: 'Did not pay after work', label_hi: 'काम के बाद पैसे नहीं दिए', icon: 'wallet-outline' },
  { value: 'abusive', label_en: 'Abusive Behavior', label_hi: 'अपमानजनक व्यवहार', icon: 'warning-outline' },
  {
    value: 'off_platform',
    label_en: 'Pushed me off the app',
    label_hi: 'ऐप के बाहर ले जाने की कोशिश',
    icon: 'exit-outline',
  },
  { value: 'spam', label_en: 'Spam', label_hi: 'स्पैम', icon: 'trash-outline' },
  {
    value: 'incorrect_info',
    label_en: 'Incorrect Information',
    label_hi: 'गलत जानकारी',
    icon: 'information-circle-outline',
  },
  { value: 'other', label_en: 'Other', label_hi: 'अन्य', icon: 'ellipsis-horizontal-outline' },
];

/**
 * These values merely name an ordering; no sorting happens here, so a new entry needs matching
 * support wherever the value is consumed.
 */
export const SORT_OPTIONS: JobOption[] = [
  { value: 'smart', label_en: 'Best match', label_hi: 'सबसे उपयुक्त', icon: 'sparkles-outline' },
  { value: 'recent', label_en: 'Newest first', label_hi: 'सबसे नए', icon: 'time-outline' },
  { value: 'pay_high', label_en: 'Highest pay', label_hi: 'ज़्यादा पैसे', icon: 'trending-up-outline' },
  { value: 'near', label_en: 'Nearest', label_hi: 'सबसे पास', icon: 'navigate-outline' },
  { value: 'rating', label_en: 'Top rated', label_hi: 'बेस्ट रेटिंग', icon: 'star-outline' },
];

/**
 * Has to stay below JOB_TYPES, since `labelsOf` receives the array while the module loads and a
 * `const` cannot be read before its declaration has run.
 */
export const getJobTypeLabel = labelsOf(JOB_TYPES);
export const getBenefitLabel = labelsOf(BENEFIT_OPTIONS);
