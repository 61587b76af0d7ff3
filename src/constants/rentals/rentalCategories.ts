export type RentalCategory = {
  id: string;
  label: string;
  icon: string;
  rent_type: string;
  fields: string[];
  /** Only in the category tree. */
  pricing_unit?: string;
  /** Only once `label` has been replaced by the Hindi one. */
  labelEn?: string;
};

const CATEGORIES: [id: string, label: string, icon: string, rentType: string, fields: string[]][] = [
  ['residential', 'Residential (PG/Flat)', 'home', 'monthly', ['bhk', 'furnishing', 'tenant_pref']],
  ['commercial', 'Commercial Space', 'business', 'monthly', ['area_sqft', 'floor']],
  ['vehicles', 'Vehicles (Bike/Car)', 'car', 'daily', ['brand', 'model', 'fuel_type']],
  ['electronics', 'Electronics (Camera/Laptop)', 'camera', 'daily', ['brand', 'model']],
  ['event_gear', 'Event Gear', 'musical-notes', 'event', ['bundle_size']],
  ['construction', 'Construction Tools', 'hammer', 'daily', []],
  ['furniture', 'Furniture', 'bed', 'monthly', ['material']],
  ['fashion', 'Fashion (Wedding/Party)', 'shirt', 'daily', ['size', 'gender']],
  ['medical', 'Medical Equipment', 'medkit', 'monthly', []],
  ['manpower', 'Manpower / Services', 'people', 'hourly', ['experience_years', 'availability_hours']],
  ['other', 'Other / Misc', 'cube', 'flexible', ['custom_name', 'daily_rate', 'monthly_rate']],
];

/** What screens show until the backend's catalogue has arrived, and when it can't be read. */
export const RENTAL_CATEGORIES: RentalCategory[] = CATEGORIES.map(([id, label, icon, rent_type, fields]) => ({
  id,
  label,
  icon,
  rent_type,
  fields,
}));
