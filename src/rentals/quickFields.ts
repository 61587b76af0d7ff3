import { at, type TextKey } from '@/design/texts/rentals';

/** Chips where it has options, else a text or a number. */
type QuickField = { key: string; label: TextKey; options?: string[]; example?: string; isNumber?: boolean };

/** The questions that the posting form asks of a category beside those of its schema and those that operators add. */
export const QUICK_FIELDS: Record<string, QuickField[]> = {
  residential: [
    { key: 'bhk', label: 'x2_add_rental_steps_bhk_type', options: ['1 RK', '1 BHK', '2 BHK', '3 BHK', '4+ BHK'] },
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
    },
  ],
  furniture: [
    {
      key: 'material',
      label: 'x2_add_rental_steps_material',
      options: ['Wood', 'Metal', 'Plastic', 'Fabric', 'Other'],
    },
  ],
  fashion: [
    { key: 'size', label: 'x2_add_rental_steps_size', options: ['XS', 'S', 'M', 'L', 'XL', 'XXL', 'Free Size'] },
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

/** One of these questions as a schema would hold it, with its Hindi. */
export function quickFieldFor(key: string) {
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
