import type { Glyph } from '@/design/theme/icons';
import type { Tone } from '@/design/theme/jobs';

/** Why a job or a worker suits the person who is looking, by the codes that the search answers. */
export const WHY_LABELS: Record<string, { en: string; hi: string; icon: Glyph; tone: Tone } | undefined> = {
  your_skill: { en: 'Your skill', hi: 'आपका काम', icon: 'star', tone: 'primary' },
  your_field: { en: 'Your field', hi: 'आपका क्षेत्र', icon: 'albums', tone: 'primary' },
  very_near: { en: 'Very near', hi: 'बहुत पास', icon: 'navigate', tone: 'info' },
  your_area: { en: 'Your area', hi: 'आपका इलाका', icon: 'location', tone: 'info' },
  pays_your_rate: { en: 'Pays your rate', hi: 'आपका रेट', icon: 'cash', tone: 'success' },
  hiring_now: { en: 'Hiring now', hi: 'अभी हायरिंग', icon: 'flash', tone: 'warning' },
  posted_today: { en: 'Posted today', hi: 'आज पोस्ट हुई', icon: 'time', tone: 'info' },
  be_first: { en: 'Be the first', hi: 'सबसे पहले आवेदन करें', icon: 'trophy', tone: 'purple' },
  verified_employer: { en: 'Verified', hi: 'सत्यापित', icon: 'shield-checkmark', tone: 'success' },
  no_experience_needed: { en: 'No experience', hi: 'अनुभव ज़रूरी नहीं', icon: 'leaf', tone: 'success' },
  has_benefits: { en: 'Extra benefits', hi: 'अतिरिक्त सुविधाएँ', icon: 'gift', tone: 'purple' },
  matches_search: { en: 'Matches your search', hi: 'खोज से मेल', icon: 'search', tone: 'info' },
  fits_your_profile: { en: 'Fits your profile', hi: 'आपके लायक', icon: 'sparkles', tone: 'primary' },
  available_now: { en: 'Free now', hi: 'अभी उपलब्ध', icon: 'flash', tone: 'success' },
  top_rated: { en: 'Top rated', hi: 'टॉप रेटेड', icon: 'star', tone: 'warning' },
  experienced_here: { en: 'Proven here', hi: 'यहाँ अनुभवी', icon: 'ribbon', tone: 'primary' },
  rehired_before: { en: 'Rehired before', hi: 'दोबारा हायर हुए', icon: 'repeat', tone: 'purple' },
  id_verified: { en: 'ID verified', hi: 'ID सत्यापित', icon: 'shield-checkmark', tone: 'success' },
  replies_fast: { en: 'Replies fast', hi: 'जल्दी जवाब', icon: 'chatbubble-ellipses', tone: 'info' },
  has_work_photos: { en: 'Work photos', hi: 'काम की फोटो', icon: 'images', tone: 'info' },
  does_this_work: { en: 'Does this work', hi: 'यही काम करते हैं', icon: 'checkmark-circle', tone: 'success' },
  fits_this_job: { en: 'Fits this job', hi: 'इस काम के लायक', icon: 'sparkles', tone: 'primary' },
  same_field: { en: 'Same field', hi: 'इसी क्षेत्र में', icon: 'albums', tone: 'primary' },
};

/** What the scan of a post's wording can find. */
export const RISK_LABELS: Record<string, { en: string; hi: string } | undefined> = {
  asks_for_money: { en: 'Mentions a fee', hi: 'फीस का ज़िक्र' },
  advance_payment: { en: 'Mentions advance payment', hi: 'एडवांस पेमेंट का ज़िक्र' },
  off_platform_contact: { en: 'Moves chat off the app', hi: 'ऐप के बाहर बात' },
  phone_in_text: { en: 'Phone number in the text', hi: 'टेक्स्ट में फ़ोन नंबर' },
  external_link: { en: 'Outside link', hi: 'बाहरी लिंक' },
  too_good_to_be_true: { en: 'Unusually high pay', hi: 'असामान्य रूप से ज़्यादा पैसे' },
  asks_for_documents: { en: 'Asks for ID documents', hi: 'ID दस्तावेज़ माँगे' },
  payment_details: { en: 'Shows payment details', hi: 'पेमेंट डिटेल दी' },
};
