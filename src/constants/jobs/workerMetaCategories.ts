import type { Bilingual } from './jobsSafety';

export type MetaKey = 'TRADE' | 'CARE' | 'DRIVE' | 'SKILL';

export type MetaProfileField = {
  key: string;
  label: Bilingual;
  /** One choice, or any number. */
  widget: 'BubblePicker' | 'ChipMulti';
  options: (Bilingual & { value: string })[];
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
          { value: '0_1', en: '<1 yr', hi: '1 साल से कम' },
          { value: '1_3', en: '1–3 yrs', hi: '1–3 साल' },
          { value: '3_5', en: '3–5 yrs', hi: '3–5 साल' },
          { value: '5_10', en: '5–10 yrs', hi: '5–10 साल' },
          { value: '10p', en: '10+ yrs', hi: '10+ साल' },
        ],
      },
      {
        key: 'tools_owned',
        label: { en: 'Tools', hi: 'औज़ार' },
        widget: 'BubblePicker',
        required: true,
        options: [
          { value: 'own', en: 'I bring my own', hi: 'मेरे अपने हैं' },
          { value: 'employer', en: 'Employer provides', hi: 'काम देने वाला दे' },
          { value: 'both', en: 'Either is fine', hi: 'दोनों चलेगा' },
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
          { value: 'visit', en: 'Visit daily', hi: 'रोज़ आना-जाना' },
          { value: 'livein', en: 'Live-in', hi: 'वहीं रहकर' },
          { value: 'either', en: 'Either', hi: 'दोनों चलेगा' },
        ],
      },
      {
        key: 'comfort',
        label: { en: 'Comfortable with', hi: 'क्या-क्या करने को तैयार हैं' },
        widget: 'ChipMulti',
        required: false,
        options: [
          { value: 'kids', en: 'Kids', hi: 'बच्चे' },
          { value: 'elderly', en: 'Elderly', hi: 'बुज़ुर्ग' },
          { value: 'infants', en: 'Infants', hi: 'छोटे शिशु' },
          { value: 'pets', en: 'Pets', hi: 'पालतू जानवर' },
          { value: 'patients', en: 'Patients', hi: 'मरीज़' },
          { value: 'cooking', en: 'Cooking', hi: 'खाना बनाना' },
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
          { value: 'none', en: 'None', hi: 'कोई नहीं' },
          { value: 'bicycle', en: 'Bicycle', hi: 'साइकिल' },
          { value: 'scooter', en: 'Scooter', hi: 'स्कूटर' },
          { value: 'motorcycle', en: 'Bike', hi: 'बाइक' },
          { value: 'car', en: 'Car', hi: 'कार' },
          { value: 'auto', en: 'Auto', hi: 'ऑटो' },
          { value: 'tempo', en: 'Tempo', hi: 'टेम्पो' },
        ],
      },
      {
        key: 'license_types',
        label: { en: 'License you hold', hi: 'लाइसेंस' },
        widget: 'ChipMulti',
        required: true,
        options: [
          { value: 'none', en: 'None / not yet', hi: 'अभी नहीं है' },
          { value: 'two_wheel', en: '2-wheeler', hi: 'दोपहिया' },
          { value: 'lmv', en: 'LMV (car)', hi: 'LMV (कार)' },
          { value: 'lmv_taxi', en: 'LMV Taxi', hi: 'LMV टैक्सी' },
          { value: 'commercial', en: 'Commercial', hi: 'कमर्शियल' },
        ],
      },
      {
        key: 'years_driving',
        label: { en: 'Years driving', hi: 'ड्राइविंग अनुभव' },
        widget: 'BubblePicker',
        required: true,
        options: [
          { value: '0_1', en: '<1 yr', hi: '1 साल से कम' },
          { value: '1_3', en: '1–3 yrs', hi: '1–3 साल' },
          { value: '3_5', en: '3–5 yrs', hi: '3–5 साल' },
          { value: '5p', en: '5+ yrs', hi: '5+ साल' },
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
          { value: 'below_10', en: 'Below 10th', hi: '10वीं से कम' },
          { value: '10th', en: '10th pass', hi: '10वीं पास' },
          { value: '12th', en: '12th pass', hi: '12वीं पास' },
          { value: 'diploma', en: 'Diploma', hi: 'डिप्लोमा' },
          { value: 'graduate', en: 'Graduate', hi: 'ग्रेजुएट' },
          { value: 'post_grad', en: 'Post-Graduate', hi: 'पोस्ट-ग्रेजुएट' },
          { value: 'professional', en: 'Professional', hi: 'प्रोफ़ेशनल डिग्री' },
        ],
      },
      {
        key: 'years_experience',
        label: { en: 'Years of experience', hi: 'अनुभव (साल)' },
        widget: 'BubblePicker',
        required: true,
        options: [
          { value: '0_1', en: '<1 yr', hi: '1 साल से कम' },
          { value: '1_3', en: '1–3 yrs', hi: '1–3 साल' },
          { value: '3_5', en: '3–5 yrs', hi: '3–5 साल' },
          { value: '5_10', en: '5–10 yrs', hi: '5–10 साल' },
          { value: '10p', en: '10+ yrs', hi: '10+ साल' },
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

/**
 * The kinds of work under which a role is offered, the most fitting first. Drivers stand in many groups: a taxi's with the
 * mechanics, a tractor's with the farmers.
 */
export function metasForRole(group?: string | null, role?: string | null): MetaKey[] {
  const meta = metaForGroup(group);
  return role?.includes('Driver') && meta !== 'DRIVE' ? ['DRIVE', meta] : [meta];
}

/** Whether the worker has answered the questions of the kind of work that the group, or its role, belongs to. */
export function hasMetaCoverage(traits: unknown, group?: string | null, role?: string | null): boolean {
  const covered = (traits as { meta_coverage?: unknown } | null | undefined)?.meta_coverage;
  return Array.isArray(covered) && metasForRole(group, role).some((meta) => covered.includes(meta));
}
