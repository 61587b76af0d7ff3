import { at, type TextKey } from '@/design/texts/rentals';

/** Chips where it has options, else a text or a number. */
type QuickField = {
  key: string;
  label: TextKey;
  options?: string[];
  example?: string;
  isNumber?: boolean;
  /** The item types that it makes no sense for. */
  notFor?: string[];
};

const MACHINES = ['fridge', 'ac', 'washing_machine', 'water_purifier', 'microwave', 'induction', 'water_heater'];
const SERVICES = ['decorator', 'venue_banquet', 'photographer', 'catering', 'mehndi_makeup'];

/** The questions that the posting form asks of a category beside those of its schema and those that operators add. */
export const QUICK_FIELDS: Record<string, QuickField[]> = {
  residential: [
    {
      key: 'bhk',
      label: 'x2_add_rental_steps_bhk_type',
      options: ['1 RK', '1 BHK', '2 BHK', '3 BHK', '4+ BHK'],
      notFor: ['pg_room', 'co_living'],
    },
    {
      key: 'furnishing',
      label: 'x2_add_rental_steps_furnishing',
      options: ['Unfurnished', 'Semi-Furnished', 'Fully Furnished'],
    },
    {
      key: 'tenant_pref',
      label: 'x2_add_rental_steps_tenant_preference',
      options: ['Anyone', 'Family', 'Bachelor', 'Working Professional', 'Student'],
    },
  ],
  commercial: [
    { key: 'area_sqft', label: 'x2_add_rental_steps_area_sq_ft', example: '500', isNumber: true },
    { key: 'floor', label: 'x2_add_rental_steps_floor', options: ['Ground', '1st', '2nd', '3rd', '4th+', 'Basement'] },
  ],
  vehicles: [
    { key: 'brand', label: 'x2_add_rental_steps_brand', example: 'Honda, Maruti' },
    { key: 'model', label: 'x2_add_rental_steps_model', example: 'City, Swift' },
    {
      key: 'fuel_type',
      label: 'x2_add_rental_steps_fuel_type',
      options: ['Petrol', 'Diesel', 'Electric', 'CNG', 'Hybrid'],
      notFor: ['cycle', 'ev_bike', 'ev_scooter'],
    },
  ],
  electronics: [
    { key: 'brand', label: 'x2_add_rental_steps_brand', example: 'Canon, Dell, Sony' },
    { key: 'model', label: 'ar_model_spec', example: 'EOS R5, XPS 15' },
  ],
  event_gear: [
    {
      key: 'bundle_size',
      label: 'x2_add_rental_steps_bundle_size',
      options: ['Single Item', 'Small Set', 'Full Setup', 'Custom'],
      notFor: SERVICES,
    },
  ],
  furniture: [
    {
      key: 'material',
      label: 'x2_add_rental_steps_material',
      options: ['Wood', 'Metal', 'Plastic', 'Fabric', 'Other'],
      notFor: MACHINES,
    },
  ],
  fashion: [
    {
      key: 'size',
      label: 'x2_add_rental_steps_size',
      options: ['XS', 'S', 'M', 'L', 'XL', 'XXL', 'Free Size'],
      notFor: ['jewellery', 'accessories_set', 'shoes_event'],
    },
    { key: 'gender', label: 'md_for', options: ['Men', 'Women', 'Unisex', 'Kids'] },
  ],
  manpower: [
    { key: 'experience_years', label: 'x2_add_rental_steps_experience_years', example: '3', isNumber: true },
    { key: 'availability_hours', label: 'ar_hours_a_day', example: '8', isNumber: true },
  ],
  other: [{ key: 'custom_name', label: 'x2_add_rental_steps_item_type', example: 'Drone, Projector, Tent' }],
};

const OPTIONS_HI: Record<string, string> = {
  Unfurnished: 'बिना फ़र्नीचर',
  'Semi-Furnished': 'कुछ फ़र्नीचर',
  'Fully Furnished': 'पूरा फ़र्नीचर',
  Anyone: 'कोई भी',
  Family: 'परिवार',
  Bachelor: 'बैचलर',
  'Working Professional': 'नौकरीपेशा',
  Student: 'विद्यार्थी',
  Ground: 'ग्राउंड',
  '1st': 'पहली',
  '2nd': 'दूसरी',
  '3rd': 'तीसरी',
  '4th+': 'चौथी या ऊपर',
  Basement: 'बेसमेंट',
  Petrol: 'पेट्रोल',
  Diesel: 'डीज़ल',
  Electric: 'इलेक्ट्रिक',
  Hybrid: 'हाइब्रिड',
  'Single Item': 'एक चीज़',
  'Small Set': 'छोटा सेट',
  'Full Setup': 'पूरा सेट',
  Custom: 'ज़रूरत के हिसाब से',
  Wood: 'लकड़ी',
  Metal: 'धातु',
  Plastic: 'प्लास्टिक',
  Fabric: 'कपड़ा',
  Other: 'अन्य',
  'Free Size': 'फ़्री साइज़',
  Men: 'पुरुष',
  Women: 'महिला',
  Unisex: 'सबके लिए',
  Kids: 'बच्चे',
};

/** A choice is stored in English, whatever language it was made in. */
export const quickOptionLabel = (option: string, lang: string) => (lang === 'hi' && OPTIONS_HI[option]) || option;

/** What is asked about one kind of thing: a hostel's bed has no bedrooms. */
export const quickFieldsOf = (category: string | null, subcategory: string | null) =>
  (QUICK_FIELDS[category ?? ''] ?? []).filter(({ notFor }) => !notFor?.includes(subcategory ?? ''));

/** One of these questions as a schema would hold it, with its Hindi. */
export function quickFieldFor(key: string) {
  // Of a thing that is priced by the month, and can also be had by the day.
  if (key === 'daily_rate')
    return { key, type: 'money', label: at('rd_by_day', 'en'), label_hi: at('rd_by_day', 'hi') };
  const asked = Object.values(QUICK_FIELDS)
    .flat()
    .find((field) => field.key === key);
  return (
    asked && {
      key,
      label_hi: at(asked.label, 'hi'),
      options: asked.options,
      options_hi: asked.options?.map((option) => quickOptionLabel(option, 'hi')),
    }
  );
}
