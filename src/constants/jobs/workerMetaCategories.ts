import type { Bilingual } from './jobsSafety';

export type MetaKey = 'TRADE' | 'CARE' | 'DRIVE' | 'SKILL';

export type MetaProfileField = {
  key: string;
  label: Bilingual;
  /** One choice, or any number. */
  widget: 'BubblePicker' | 'ChipMulti';
  options: { value: string; label: string }[];
  required: boolean;
};

export type MetaCategory = {
  key: MetaKey;
  label: Bilingual;
  blurb: Bilingual;
  icon: 'construct' | 'home' | 'car' | 'book';
  color: string;
  description: Bilingual;
  jobGroups: string[];
  fields: MetaProfileField[];
};

/** The four broad kinds of work, each with the questions that a worker answers once for all its job groups. */
export const META_CATEGORIES: MetaCategory[] = [
  {
    key: 'TRADE',
    label: { en: 'Trade & Repair', hi: 'ट्रेड और मरम्मत' },
    blurb: { en: 'Build, install, fix', hi: 'बनाएँ, लगाएँ, ठीक करें' },
    icon: 'construct',
    color: '#0E7490',
    description: {
      en: 'Electricians, plumbers, carpenters, painters, masons, mechanics, AC repair, mobile repair.',
      hi: 'इलेक्ट्रीशियन, प्लंबर, कारपेंटर, पेंटर, राजमिस्त्री, मैकेनिक, AC रिपेयर, मोबाइल रिपेयर।',
    },
    jobGroups: [
      'Technicians & Repairs (Blue Collar)',
      'Construction & Labor',
      'Automotive & Vehicle',
      'Manufacturing & Warehouse',
      'Agriculture & Farming',
      'Tailoring & Textiles',
    ],
    fields: [
      {
        key: 'years_experience',
        label: { en: 'Years of experience in this trade', hi: 'इस काम में अनुभव (साल)' },
        widget: 'BubblePicker',
        required: true,
        options: [
          { value: '0_1', label: '<1 yr' },
          { value: '1_3', label: '1–3 yrs' },
          { value: '3_5', label: '3–5 yrs' },
          { value: '5_10', label: '5–10 yrs' },
          { value: '10p', label: '10+ yrs' },
        ],
      },
      {
        key: 'tools_owned',
        label: { en: 'Tools', hi: 'औज़ार' },
        widget: 'BubblePicker',
        required: true,
        options: [
          { value: 'own', label: 'I bring my own' },
          { value: 'employer', label: 'Employer provides' },
          { value: 'both', label: 'Either is fine' },
        ],
      },
    ],
  },
  {
    key: 'CARE',
    label: { en: 'Care & Home', hi: 'देखभाल और घर' },
    blurb: { en: 'People, homes, food', hi: 'लोग, घर, खाना' },
    icon: 'home',
    color: '#B45309',
    description: {
      en: 'Maid, cook, nanny, eldercare, gardener, security guard, nurse, ward boy, restaurant cook, waiter.',
      hi: 'मेड, कुक, नैनी, बुज़ुर्गों की देखभाल, माली, चौकीदार, नर्स, वार्ड बॉय, होटल कुक, वेटर।',
    },
    jobGroups: [
      'Home & Domestic Services',
      'Hospitality (Hotels & Food)',
      'Healthcare & Medical',
      'Beauty & Wellness',
      'Security & Facility',
    ],
    fields: [
      {
        key: 'engagement_mode',
        label: { en: 'How you work', hi: 'कैसे काम करते हैं' },
        widget: 'BubblePicker',
        required: true,
        options: [
          { value: 'visit', label: 'Visit daily' },
          { value: 'livein', label: 'Live-in' },
          { value: 'either', label: 'Either' },
        ],
      },
      {
        key: 'comfort',
        label: { en: 'Comfortable with', hi: 'आरामदायक' },
        widget: 'ChipMulti',
        required: false,
        options: [
          { value: 'kids', label: 'Kids' },
          { value: 'elderly', label: 'Elderly' },
          { value: 'infants', label: 'Infants' },
          { value: 'pets', label: 'Pets' },
          { value: 'patients', label: 'Patients' },
          { value: 'cooking', label: 'Cooking' },
        ],
      },
    ],
  },
  {
    key: 'DRIVE',
    label: { en: 'Drive & Deliver', hi: 'ड्राइव और डिलीवरी' },
    blurb: { en: 'Vehicles, rides, parcels', hi: 'वाहन, सवारी, सामान' },
    icon: 'car',
    color: '#4D7C0F',
    description: {
      en: 'Drivers (car/bike/taxi), delivery partners, loaders, packers & movers helpers.',
      hi: 'ड्राइवर (कार/बाइक/टैक्सी), डिलीवरी, लोडर, मूवर्स।',
    },
    jobGroups: ['Logistics & Delivery'],
    fields: [
      {
        key: 'vehicles_owned',
        label: { en: 'Vehicles you have', hi: 'आपके पास कौन से वाहन हैं' },
        widget: 'ChipMulti',
        required: true,
        options: [
          { value: 'none', label: 'None' },
          { value: 'bicycle', label: 'Bicycle' },
          { value: 'scooter', label: 'Scooter' },
          { value: 'motorcycle', label: 'Bike' },
          { value: 'car', label: 'Car' },
          { value: 'auto', label: 'Auto' },
          { value: 'tempo', label: 'Tempo' },
        ],
      },
      {
        key: 'license_types',
        label: { en: 'License you hold', hi: 'लाइसेंस' },
        widget: 'ChipMulti',
        required: true,
        options: [
          { value: 'none', label: 'None / not yet' },
          { value: 'two_wheel', label: '2-wheeler' },
          { value: 'lmv', label: 'LMV (car)' },
          { value: 'lmv_taxi', label: 'LMV Taxi' },
          { value: 'commercial', label: 'Commercial' },
        ],
      },
      {
        key: 'years_driving',
        label: { en: 'Years driving', hi: 'ड्राइविंग अनुभव' },
        widget: 'BubblePicker',
        required: true,
        options: [
          { value: '0_1', label: '<1 yr' },
          { value: '1_3', label: '1–3 yrs' },
          { value: '3_5', label: '3–5 yrs' },
          { value: '5p', label: '5+ yrs' },
        ],
      },
    ],
  },
  {
    key: 'SKILL',
    label: { en: 'Skill & Knowledge', hi: 'कौशल और ज्ञान' },
    blurb: { en: 'Teach, sell, create, write', hi: 'पढ़ाना, बेचना, बनाना, लिखना' },
    icon: 'book',
    color: '#9D174D',
    description: {
      en: 'Tutors, sales, telecallers, accountants, designers, content writers, social media, lawyers, document writers.',
      hi: 'ट्यूटर, सेल्स, टेलीकॉलर, अकाउंटेंट, डिज़ाइनर, राइटर, सोशल मीडिया, वकील, डॉक्यूमेंट राइटर।',
    },
    jobGroups: [
      'Education & Coaching',
      'Retail, Sales & Office',
      'Events, Media & Creative',
      'Legal & Admin',
      'IT & Software',
      'Finance & Accounting',
      'Others',
    ],
    fields: [
      {
        key: 'highest_qualification',
        label: { en: 'Highest qualification', hi: 'उच्चतम योग्यता' },
        widget: 'BubblePicker',
        required: true,
        options: [
          { value: 'below_10', label: 'Below 10th' },
          { value: '10th', label: '10th pass' },
          { value: '12th', label: '12th pass' },
          { value: 'diploma', label: 'Diploma' },
          { value: 'graduate', label: 'Graduate' },
          { value: 'post_grad', label: 'Post-Graduate' },
          { value: 'professional', label: 'Professional' },
        ],
      },
      {
        key: 'years_experience',
        label: { en: 'Years of experience', hi: 'अनुभव (साल)' },
        widget: 'BubblePicker',
        required: true,
        options: [
          { value: '0_1', label: '<1 yr' },
          { value: '1_3', label: '1–3 yrs' },
          { value: '3_5', label: '3–5 yrs' },
          { value: '5_10', label: '5–10 yrs' },
          { value: '10p', label: '10+ yrs' },
        ],
      },
    ],
  },
];

export const JOB_GROUP_TO_META: Record<string, MetaKey | undefined> = Object.fromEntries(
  META_CATEGORIES.flatMap(({ key, jobGroups }) => jobGroups.map((group) => [group, key])),
);

export const getMeta = (key?: string | null): MetaCategory | null =>
  META_CATEGORIES.find((meta) => meta.key === key) ?? null;

export const metaForGroup = (group?: string | null): MetaKey => JOB_GROUP_TO_META[group ?? ''] ?? 'SKILL';
export const metaKeyForGroup = metaForGroup;

/** Whether the worker has answered the questions of the kind of work that the group belongs to. */
export function hasMetaCoverage(traits: unknown, group?: string | null): boolean {
  const covered = (traits as { meta_coverage?: unknown } | null | undefined)?.meta_coverage;
  return Array.isArray(covered) && covered.includes(metaForGroup(group));
}
