/**
 * Defines, as plain data, the questions that the posting form asks about each kind of place. Every
 * question is written once in QUESTIONS through a few small builders, which fill in defaults and
 * mark whether it is for owners only. When the module loads, FORM_SCHEMAS turns each category's
 * single list into two, a general one and a fuller one for owners, and removes the mark. The order
 * of writing is kept all the way through. A field's type says what sort of answer is wanted, and
 * select and multiselect questions carry their choices in options. No answer is checked here:
 * required and maxLength are only statements for the code that shows the form.
 */
export type FieldType =
  | 'text'
  | 'textarea'
  | 'number'
  | 'select'
  | 'multiselect'
  | 'boolean'
  | 'phone'
  | 'url'
  | 'photos'
  | 'hours'
  | 'doctors';
/**
 * One choice of a select or multiselect question. The value is the code of the choice and stays
 * the same in every language, while the label is what people read. A value has meaning only
 * together with its question and category: 'budget' stands for less than ₹200 at a restaurant,
 * less than ₹100 at a cafe, less than ₹1 Lakh a year at a school and less than ₹2000 a night at a
 * hotel. Renaming a value cuts the tie to answers that already use it, whereas rewording a label
 * leaves the value alone but needs a matching Hindi entry.
 */
export type FieldOption = { value: string; label: string };
/** A question of a category's form. Its labels are English and the keys of the Hindi ones. */
export type FormField = {
  /**
   * Names the answer and occurs once within a category, so that two answers cannot collide. Across
   * categories the same key may stand for another type: price_range is a select for a restaurant
   * but free text for fast_food, facilities is a multiselect for a hospital but a textarea for a
   * clinic, and public_transport is a textarea for heritage but a boolean for tourist_spot. Code
   * that reads an answer by key therefore has to know the category too. A key listed in
   * CORE_DUPLICATE_FIELD_KEYS is dropped by getFormSchema, but only on a full match, so
   * doctor_name and trust_name get through.
   */
  key: string;
  /**
   * Also carries the unit of a number, since no other property does: 'Delivery Radius (km)',
   * 'Average Wait Time (min)', 'Campus Area (acres)'. Changing the unit in the text changes the
   * meaning of numbers entered earlier. Several questions share one label, such as 'Type' for
   * cafe_type, bakery_type and bank_type, and so they share one Hindi entry as well; a new wording
   * for one of them needs an entry of its own.
   */
  label: string;
  /**
   * Decides the kind of input, and is a surer guide than the key. Opening times, for example, come
   * under hours, visitor_hours, visiting_hours and darshan_timings, all of type 'hours', and
   * emergency_number and helpline_number are of type 'phone' just like phone. Two types serve a
   * single question each at present: 'photos' for the menu of a restaurant and 'doctors' for a
   * hospital.
   */
  type: FieldType;
  /**
   * Applies to those who are asked the question at all, and may differ between categories: phone
   * is required for a restaurant but optional for a cafe. A clinic requires doctor_name and
   * qualification, but both are for owners only, so a general poster is neither shown them nor
   * held up by them. Being required is therefore to be judged against the list that this poster
   * was given, not against the owner list.
   */
  required: boolean;
  /**
   * Groups questions under a heading, using one of 'basic', 'details', 'pricing', 'features',
   * 'contact', 'media' and 'location'. The type is a plain string, so a misspelt section compiles
   * and simply forms a group of its own. Questions of one section need not stand next to each
   * other: an owner's restaurant form runs details, details, pricing, details, features. Grouping
   * has to collect by section rather than start a new group at each change. In Hindi getFormSchema
   * replaces this with the result of tSection, so comparisons with the English code belong before
   * that step.
   */
  section: string;
  /**
   * Present for select and multiselect questions and left out for the others. The type does not
   * tie the two together, so a select written without options compiles and offers nothing to
   * choose. The order of the list is the order in which the choices were written, which matters
   * for scales such as budget, mid, premium.
   */
  options?: FieldOption[];
  /** Characters, or photos. */
  maxLength?: number;
};
/**
 * The two lists that a category has. The owner list holds every question and the general list only
 * those asked of everybody, in the same relative order, so the general list is always contained in
 * the owner one. The property names are looked up by poster type in getFormSchema, which means
 * that 'owner' here must stay equal to POSTER_TYPES.owner. If they drifted apart, owners would
 * silently fall back to the general list. A further list for another poster type would need a
 * property of that name here and a rule for filling it where FORM_SCHEMAS is built.
 */
export type FormSchema = { general: FormField[]; owner: FormField[] };

/**
 * The optional last argument of the builders. Options are written here as a record from value to
 * label, which is shorter than the list of pairs in FormField and rules out giving one value twice
 * in a literal. As for maxLength, each textarea below sets one, between 200 and 500, and
 * menu_photos sets 5, whereas the questions of type 'text' have none. A new textarea without it
 * would reach the form with no stated limit, because no default is filled in.
 */
type More = { required?: boolean; options?: Record<string, string>; maxLength?: number };
/**
 * A question as it is written in this module, before the lists are split. The mark is not
 * optional, so a question cannot enter QUESTIONS without a decision on who is asked. It stays
 * inside the module: FORM_SCHEMAS strips it, and users of a FormField learn who is asked only from
 * the list in which they found the field.
 */
type Question = FormField & { ownerOnly: boolean };

/**
 * Works in two steps: the first call fixes who is asked and returns the builder that the tables
 * below use, so the choice is made by picking both or owner and not by an argument in each line.
 * The last argument may be left out, and then the question is optional and has neither options nor
 * maxLength. For example both('hours', 'Opening Hours', 'hours', 'details') gives required false,
 * section 'details' and ownerOnly false. The compiler checks the type argument against FieldType,
 * but key, label and section are all plain strings, so swapping two of them goes unnoticed.
 */
const question =
  (ownerOnly: boolean) =>
  (key: string, label: string, type: FieldType, section: string, { required = false, options, ...more }: More = {}) => {
    // By now required and options have been taken out of the last argument, so the spread can add
    // only maxLength. It is spread rather than named so that the property is absent, not
    // undefined, when no limit was given. Options cannot travel the same way, because they are
    // still a record here and the field needs a list. ownerOnly comes from the outer call, and
    // each call creates a new object, so two questions share nothing unless a constant such as
    // ADDRESS is reused.
    const field: Question = { key, label, type, required, section, ...more, ownerOnly };
    // Turns { veg: 'Vegetarian' } into [{ value: 'veg', label: 'Vegetarian' }]. Object.entries
    // gives text keys in the order of writing, but keys that are whole numbers come first and in
    // rising order. The star ratings 1 to 5 of hotel_lodge are such keys: they become the strings
    // '1' to '5', and writing them from 5 down to 1 would not reverse the list.
    // '24hr_room_service' is not a whole number and keeps its place. Without options the property
    // stays unset, which getFormSchema relies on to skip translating them.
    if (options) field.options = Object.entries(options).map(([value, label]) => ({ value, label }));
    return field;
  };
/** Asked of everybody, and of owners alone. */
const both = question(false);
/**
 * Adds a question to the owner list alone. Owners also get everything built with both, so a
 * question for all posters is written once with both and never repeated here; writing it twice
 * would give owners the same key twice. Changing a line from both to owner takes the question away
 * from general posters, and from moderators and admins too, since they are served the general
 * list. Phone shows the difference: it is asked of everybody about a religious place, but only of
 * owners about a heritage site.
 */
const owner = question(true);

/**
 * Opens each category's list, with the wording as the only difference. The key is 'name'
 * throughout, which is what lets getFormSchema drop the question whatever its label says. It is
 * thus found in FORM_SCHEMAS but not in the form that getFormSchema returns. Code that reads
 * FORM_SCHEMAS directly has to expect it, and a different key here would bring a second question
 * about the name into every form unless CORE_DUPLICATE_FIELD_KEYS had that key too.
 */
const named = (label: string) => both('name', label, 'text', 'basic', { required: true });
/**
 * A constant and not a builder, because nothing about it varies: the lists below all hold this
 * same object. That is harmless as long as nobody writes to it, and FORM_SCHEMAS makes a copy for
 * each category when it removes the mark. Like the name, it is filtered out by getFormSchema. It
 * is also the only question in section 'location', so no form from getFormSchema has that section.
 */
const ADDRESS = both('address', 'Full Address', 'text', 'location', { required: true });
/**
 * The choices common to all payment questions, which spread them first and then add one of their
 * own. A restaurant thus offers cash, card, upi and wallet in that order, a hospital ends with
 * insurance, a gym with monthly_debit and a coaching center with bank_transfer. Spreading copies
 * the entries, so an addition in one category does not show up in another, whereas an entry added
 * here appears in every payment question, before the category's own. An entry in a category that
 * reused one of these values would replace its label and keep its position.
 */
const PAYMENTS = { cash: 'Cash', card: 'Card', upi: 'UPI' };

/**
 * The single source of the forms, keyed by category id. The keys must match the ids in
 * DISCOVER_CATEGORIES, but the compiler does not compare them, since both are plain strings: a
 * misspelt key leaves that category with an empty form and no error. Each built-in kind has an
 * entry, so a new one needs a line in both places. Within an entry the order is the order of
 * asking, and questions for owners stand among the others where they fit by subject. Not every
 * entry has the same closing questions: religious has no hours, for instance, and uses
 * darshan_timings for owners.
 */
const QUESTIONS: Record<string, Question[]> = {
  restaurant: [
    named('Restaurant Name'),
    both('cuisine_types', 'Cuisine Types', 'multiselect', 'details', {
      required: true,
      options: {
        north_indian: 'North Indian',
        south_indian: 'South Indian',
        chinese: 'Chinese',
        continental: 'Continental',
        mughlai: 'Mughlai',
        italian: 'Italian',
        japanese: 'Japanese',
        thai: 'Thai',
        mexican: 'Mexican',
        street_food: 'Street Food',
        multicuisine: 'Multi-cuisine',
      },
    }),
    both('dining_type', 'Dining Type', 'select', 'details', {
      options: { dine_in: 'Dine In', takeaway: 'Takeaway', delivery: 'Delivery' },
    }),
    both('price_range', 'Price Range (₹)', 'select', 'pricing', {
      options: { budget: 'Budget (< ₹200)', mid: 'Mid (₹200-500)', premium: 'Premium (> ₹500)' },
    }),
    owner('seating_capacity', 'Seating Capacity', 'number', 'details'),
    owner('parking', 'Parking Available', 'boolean', 'features'),
    owner('ac', 'Air Conditioned', 'boolean', 'features'),
    owner('reservation', 'Accepts Reservations', 'boolean', 'features'),
    owner('home_delivery', 'Home Delivery Available', 'boolean', 'features'),
    owner('delivery_radius', 'Delivery Radius (km)', 'number', 'details'),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, wallet: 'Digital Wallet' },
    }),
    owner('average_wait', 'Average Wait Time (min)', 'number', 'details'),
    owner('special_features', 'Special Features', 'textarea', 'details', { maxLength: 200 }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact', { required: true }),
    both('hours', 'Opening Hours', 'hours', 'details'),
    both('menu_photos', 'Menu Photos', 'photos', 'media', { maxLength: 5 }),
  ],
  cafe: [
    named('Cafe Name'),
    both('cafe_type', 'Type', 'select', 'details', {
      options: { coffee: 'Coffee Shop', tea: 'Tea Cafe', bakery_cafe: 'Bakery Cafe' },
    }),
    both('price_range', 'Price Range (₹)', 'select', 'pricing', {
      options: { budget: 'Budget (< ₹100)', mid: 'Mid (₹100-300)', premium: 'Premium (> ₹300)' },
    }),
    owner('wifi', 'WiFi Available', 'boolean', 'features'),
    owner('seating', 'Seating', 'multiselect', 'features', { options: { indoor: 'Indoor', outdoor: 'Outdoor' } }),
    owner('power_outlets', 'Power Outlets Available', 'boolean', 'features'),
    owner('pet_friendly', 'Pet Friendly', 'boolean', 'features'),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, wallet: 'Digital Wallet' },
    }),
    owner('special_features', 'Special Features', 'textarea', 'details', { maxLength: 200 }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    both('hours', 'Opening Hours', 'hours', 'details'),
  ],
  fast_food: [
    named('Outlet Name'),
    both('food_type', 'Food Type', 'multiselect', 'details', {
      required: true,
      options: {
        chaat: 'Chaat',
        momos: 'Momos',
        rolls: 'Rolls',
        burgers: 'Burgers',
        pizza: 'Pizza',
        biryani: 'Biryani',
        pav_bhaji: 'Pav Bhaji',
        south_indian: 'South Indian',
      },
    }),
    both('veg_nonveg', 'Vegetarian/Non-Veg', 'select', 'details', {
      options: { veg: 'Vegetarian', nonveg: 'Non-Vegetarian', both: 'Both' },
    }),
    both('price_range', 'Average Price (₹)', 'text', 'pricing'),
    owner('popular_items', 'Popular Items', 'textarea', 'details', { maxLength: 200 }),
    owner('home_delivery', 'Home Delivery Available', 'boolean', 'features'),
    owner('seating', 'Seating Available', 'boolean', 'features'),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, wallet: 'Digital Wallet' },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    owner('hours', 'Opening Hours', 'hours', 'details'),
  ],
  bakery_sweets: [
    named('Shop Name'),
    both('bakery_type', 'Type', 'select', 'details', {
      options: { bakery: 'Bakery', sweet_shop: 'Sweet Shop', both: 'Both' },
    }),
    both('speciality', 'Speciality', 'multiselect', 'details', {
      options: {
        cakes: 'Cakes',
        pastries: 'Pastries',
        traditional_sweets: 'Traditional Sweets',
        cookies: 'Cookies',
        bread: 'Bread',
        chocolates: 'Chocolates',
      },
    }),
    owner('veg_eggless', 'Veg/Eggless Options Available', 'boolean', 'features'),
    owner('price_range', 'Price Range (₹)', 'select', 'pricing', {
      options: { budget: 'Budget (< ₹100)', mid: 'Mid (₹100-300)', premium: 'Premium (> ₹300)' },
    }),
    owner('custom_orders', 'Custom Orders Accepted', 'boolean', 'features'),
    owner('delivery', 'Delivery Available', 'boolean', 'features'),
    owner('bulk_orders', 'Bulk Orders Accepted', 'boolean', 'features'),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, wallet: 'Digital Wallet' },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    owner('hours', 'Opening Hours', 'hours', 'details'),
  ],
  grocery: [
    named('Store Name'),
    both('store_type', 'Type', 'select', 'details', {
      options: { supermarket: 'Supermarket', general_store: 'General Store', specialty: 'Specialty Store' },
    }),
    owner('home_delivery', 'Home Delivery Available', 'boolean', 'features'),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, wallet: 'Digital Wallet' },
    }),
    owner('loyalty_program', 'Loyalty Program Available', 'boolean', 'features'),
    owner('special_sections', 'Special Sections', 'textarea', 'details', { maxLength: 200 }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    owner('hours', 'Opening Hours', 'hours', 'details'),
  ],
  shopping: [
    named('Shop/Mall Name'),
    both('shop_type', 'Shop Type', 'multiselect', 'details', {
      required: true,
      options: {
        clothing: 'Clothing',
        electronics: 'Electronics',
        jewelry: 'Jewelry',
        footwear: 'Footwear',
        accessories: 'Accessories',
        home_appliances: 'Home Appliances',
      },
    }),
    owner('price_range', 'Price Range (₹)', 'select', 'pricing', {
      options: { budget: 'Budget', mid: 'Mid Range', premium: 'Premium' },
    }),
    owner('brands', 'Brands Stocked', 'textarea', 'details', { maxLength: 200 }),
    owner('alteration_service', 'Alteration Service Available', 'boolean', 'features'),
    owner('return_policy', 'Return Policy Description', 'textarea', 'details', { maxLength: 200 }),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, wallet: 'Digital Wallet' },
    }),
    owner('parking', 'Parking Available', 'boolean', 'features'),
    owner('ac', 'Air Conditioned', 'boolean', 'features'),
    owner('special_offers', 'Current Special Offers', 'textarea', 'details', { maxLength: 200 }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    owner('hours', 'Opening Hours', 'hours', 'details'),
  ],
  hospital: [
    named('Hospital Name'),
    both('hospital_type', 'Type', 'select', 'details', {
      options: { multi_specialty: 'Multi-Specialty', specialty: 'Specialty', nursing_home: 'Nursing Home' },
    }),
    owner('specialties', 'Specialties', 'multiselect', 'details', {
      options: {
        cardiology: 'Cardiology',
        neurology: 'Neurology',
        orthopedics: 'Orthopedics',
        oncology: 'Oncology',
        gynecology: 'Gynecology',
        pediatrics: 'Pediatrics',
        dermatology: 'Dermatology',
        dental: 'Dental',
        ent: 'ENT',
        ophthalmology: 'Ophthalmology',
        psychiatry: 'Psychiatry',
        urology: 'Urology',
        gastroenterology: 'Gastroenterology',
        pathology: 'Pathology',
        radiology: 'Radiology',
      },
    }),
    owner('emergency', '24/7 Emergency Services', 'boolean', 'features'),
    owner('ambulance', 'Ambulance Service Available', 'boolean', 'features'),
    owner('registration_number', 'Registration Number', 'text', 'basic'),
    owner('bed_capacity', 'Bed Capacity', 'number', 'details'),
    owner('insurance_accepted', 'Insurance Accepted', 'multiselect', 'contact', {
      options: {
        arogya_sanjeevani: 'Arogya Sanjeevani',
        cashless: 'Cashless',
        major_insurance: 'Major Insurance Companies',
      },
    }),
    owner('facilities', 'Facilities', 'multiselect', 'features', {
      options: {
        icu: 'ICU',
        ot: 'Operation Theatre',
        pharmacy: 'In-house Pharmacy',
        lab: 'Lab',
        imaging: 'Imaging Center',
        canteen: 'Canteen',
        parking: 'Parking',
      },
    }),
    owner('visitor_hours', 'Visitor Hours', 'hours', 'details'),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, insurance: 'Insurance' },
    }),
    owner('doctors', 'Doctors', 'doctors', 'details'),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact', { required: true }),
    owner('hours', 'Opening Hours', 'hours', 'details'),
  ],
  clinic: [
    named('Clinic Name'),
    both('specialty', 'Specialty', 'select', 'details', {
      required: true,
      options: {
        general_practice: 'General Practice',
        dental: 'Dental',
        pediatric: 'Pediatric',
        dermatology: 'Dermatology',
        gynecology: 'Gynecology',
        orthopedic: 'Orthopedic',
      },
    }),
    owner('doctor_name', 'Doctor Name', 'text', 'details', { required: true }),
    owner('qualification', 'Qualification', 'text', 'details', { required: true }),
    owner('experience', 'Experience (years)', 'number', 'details'),
    owner('consultation_fee', 'Consultation Fee (₹)', 'number', 'pricing'),
    owner('online_consultation', 'Online Consultation Available', 'boolean', 'features'),
    owner('insurance', 'Insurance Accepted', 'boolean', 'contact'),
    owner('appointment_type', 'Appointment Type', 'select', 'features', {
      options: { appointment_only: 'By Appointment Only', walk_in: 'Walk-in Accepted', both: 'Both' },
    }),
    owner('facilities', 'Facilities', 'textarea', 'features', { maxLength: 200 }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact', { required: true }),
    owner('hours', 'Clinic Hours', 'hours', 'details'),
  ],
  pharmacy: [
    named('Pharmacy Name'),
    both('pharmacy_type', 'Type', 'select', 'details', {
      options: { retail: 'Retail', chain: 'Chain Pharmacy', hospital_based: 'Hospital-based' },
    }),
    owner('home_delivery', 'Home Delivery Available', 'boolean', 'features'),
    owner('generic_medicines', 'Generic Medicines Available', 'boolean', 'features'),
    owner('prescription_note', 'Prescription Note', 'textarea', 'details', { maxLength: 200 }),
    owner('registration_number', 'Registration Number', 'text', 'basic'),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, wallet: 'Digital Wallet' },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact', { required: true }),
    owner('hours', 'Opening Hours', 'hours', 'details'),
  ],
  school: [
    named('School Name'),
    both('school_type', 'Type', 'select', 'details', {
      options: { government: 'Government', private: 'Private', private_trust: 'Private Trust' },
    }),
    both('board', 'Board', 'select', 'details', {
      options: { cbse: 'CBSE', icse: 'ICSE', state: 'State Board', international: 'International' },
    }),
    both('levels', 'Levels Offered', 'multiselect', 'details', {
      required: true,
      options: {
        preschool: 'Preschool',
        primary: 'Primary (I-V)',
        middle: 'Middle (VI-VIII)',
        secondary: 'Secondary (IX-X)',
        higher_secondary: 'Higher Secondary (XI-XII)',
      },
    }),
    both('medium', 'Medium of Instruction', 'select', 'details', {
      options: { hindi: 'Hindi', english: 'English', bilingual: 'Bilingual', regional: 'Regional' },
    }),
    owner('co_educational', 'Co-educational', 'boolean', 'features'),
    owner('established_year', 'Established Year', 'number', 'basic'),
    owner('student_capacity', 'Student Capacity', 'number', 'details'),
    owner('fee_range', 'Fee Range (Annual)', 'select', 'pricing', {
      options: { budget: 'Budget (< ₹1 Lakh)', mid: 'Mid (₹1-5 Lakh)', premium: 'Premium (> ₹5 Lakh)' },
    }),
    owner('admission_period', 'Admission Period', 'text', 'details'),
    owner('facilities', 'Facilities', 'multiselect', 'features', {
      options: {
        library: 'Library',
        laboratories: 'Laboratories',
        playground: 'Playground',
        auditorium: 'Auditorium',
        cafeteria: 'Cafeteria',
        hostel: 'Hostel',
      },
    }),
    owner('extracurricular', 'Extracurricular Activities', 'multiselect', 'details', {
      options: {
        sports: 'Sports',
        music: 'Music',
        dance: 'Dance',
        art: 'Art',
        drama: 'Drama',
        debating: 'Debating',
        swimming: 'Swimming',
        coding: 'Coding/Tech',
      },
    }),
    owner('academic_achievements', 'Academic Achievements', 'textarea', 'details', { maxLength: 300 }),
    owner('transport', 'Transport Available', 'boolean', 'features'),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    owner('hours', 'School Hours', 'hours', 'details'),
  ],
  college: [
    named('College Name'),
    both('college_type', 'Type', 'select', 'details', {
      options: { government: 'Government', private: 'Private', autonomous: 'Autonomous' },
    }),
    both('courses', 'Courses Offered', 'multiselect', 'details', {
      required: true,
      options: {
        ba_bsc: 'BA/B.Sc',
        bcom: 'B.Com',
        bba: 'BBA',
        bca: 'BCA',
        btech: 'B.Tech',
        llb: 'LLB',
        mbbs: 'MBBS',
        nursing: 'Nursing',
        masters: 'Masters',
      },
    }),
    owner('university', 'University Affiliation', 'text', 'details'),
    owner('naac_rating', 'NAAC Rating', 'select', 'details', { options: { a: 'A', b_plus: 'B+', b: 'B', c: 'C' } }),
    owner('national_ranking', 'National Ranking', 'number', 'details'),
    owner('established_year', 'Established Year', 'number', 'basic'),
    owner('campus_area', 'Campus Area (acres)', 'number', 'details'),
    owner('fee_range', 'Fee Range (Annual)', 'select', 'pricing', {
      options: { budget: 'Budget (< ₹1 Lakh)', mid: 'Mid (₹1-5 Lakh)', premium: 'Premium (> ₹5 Lakh)' },
    }),
    owner('scholarship', 'Scholarship Available', 'boolean', 'features'),
    owner('admission_process', 'Admission Process', 'textarea', 'details', { maxLength: 300 }),
    owner('placements', 'Placement Statistics', 'textarea', 'details', { maxLength: 300 }),
    owner('facilities', 'Facilities', 'multiselect', 'features', {
      options: {
        hostel: 'Hostel',
        library: 'Library',
        laboratory: 'Laboratory',
        sports_complex: 'Sports Complex',
        auditorium: 'Auditorium',
        cafeteria: 'Cafeteria',
        wifi: 'WiFi',
      },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    owner('hours', 'College Hours', 'hours', 'details'),
  ],
  coaching: [
    named('Coaching Center Name'),
    both('subjects', 'Subject Focus', 'multiselect', 'details', {
      required: true,
      options: {
        jee: 'JEE',
        neet: 'NEET',
        upsc: 'UPSC',
        ssc: 'SSC',
        bank_exams: 'Bank Exams',
        gate: 'GATE',
        school_subjects: 'School Subjects',
      },
    }),
    both('mode', 'Mode of Teaching', 'select', 'details', {
      options: { offline: 'Offline', online: 'Online', hybrid: 'Hybrid' },
    }),
    owner('batch_size', 'Batch Size', 'select', 'details', {
      options: { small: 'Small (< 10)', medium: 'Medium (10-30)', large: 'Large (> 30)' },
    }),
    owner('batch_timings', 'Batch Timings', 'textarea', 'details', { maxLength: 200 }),
    owner('fee_structure', 'Fee Structure (₹)', 'textarea', 'pricing', { maxLength: 300 }),
    owner('demo_class', 'Demo Class Available', 'boolean', 'features'),
    owner('study_material', 'Study Material Provided', 'boolean', 'features'),
    owner('results', 'Success Results', 'textarea', 'details', { maxLength: 300 }),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, bank_transfer: 'Bank Transfer' },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact', { required: true }),
    owner('hours', 'Opening Hours', 'hours', 'details'),
  ],
  govt_office: [
    named('Office Name'),
    both('department', 'Department', 'select', 'details', {
      required: true,
      options: {
        municipal: 'Municipal (Nagar Palika)',
        revenue: 'Revenue',
        land_records: 'Land Records',
        tax: 'Tax Office',
        electricity: 'Electricity',
        water: 'Water Supply',
        post: 'Post Office',
        transport: 'Transport',
        education: 'Education',
        health: 'Health',
        agriculture: 'Agriculture',
        animal_husbandry: 'Animal Husbandry',
        labor: 'Labor',
        social_welfare: 'Social Welfare',
        other: 'Other',
      },
    }),
    both('services', 'Services Provided', 'textarea', 'details', { maxLength: 300 }),
    owner('documents_required', 'Documents Required', 'textarea', 'details', { maxLength: 300 }),
    owner('head_officer', 'Head Officer Name', 'text', 'details'),
    owner('special_schemes', 'Special Schemes', 'textarea', 'details', { maxLength: 300 }),
    owner('holiday_schedule', 'Holiday Schedule', 'textarea', 'details', { maxLength: 200 }),
    owner('queue_system', 'Queue Management System', 'boolean', 'features'),
    owner('accessibility', 'Accessibility Features', 'multiselect', 'features', {
      options: { ramps: 'Ramps', accessible_toilets: 'Accessible Toilets', wheelchair: 'Wheelchair Accessible' },
    }),
    owner('complaint_link', 'Complaint Portal Link', 'url', 'contact'),
    owner('helpline_number', 'Helpline Number', 'phone', 'contact'),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    both('hours', 'Office Hours', 'hours', 'details'),
  ],
  police_fire: [
    named('Station Name'),
    both('station_type', 'Type', 'select', 'details', {
      required: true,
      options: { police: 'Police Station', fire: 'Fire Station' },
    }),
    both('emergency_number', 'Emergency Number', 'phone', 'contact'),
    owner('jurisdiction', 'Jurisdiction Area', 'textarea', 'details', { maxLength: 300 }),
    owner('head_officer', 'Head Officer Name', 'text', 'details'),
    owner('fir_link', 'Online FIR Link', 'url', 'contact'),
    owner('complaint_link', 'Complaint Portal Link', 'url', 'contact'),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    owner('hours', 'Operating Hours', 'hours', 'details'),
  ],
  bank: [
    named('Bank Name'),
    both('bank_type', 'Type', 'select', 'details', {
      options: { public: 'Public Sector', private: 'Private', cooperative: 'Cooperative' },
    }),
    both('atm', 'ATM Available', 'boolean', 'features'),
    both('ifsc_code', 'IFSC Code', 'text', 'details'),
    owner('services', 'Services Offered', 'multiselect', 'details', {
      options: {
        savings: 'Savings Account',
        current: 'Current Account',
        fixed_deposits: 'Fixed Deposits',
        loans: 'Loans',
        locker: 'Safe Deposit Locker',
        investment: 'Investment',
        forex: 'Forex',
      },
    }),
    owner('queue_system', 'Queue Management System', 'boolean', 'features'),
    owner('net_banking_link', 'Net Banking Link', 'url', 'contact'),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    owner('hours', 'Banking Hours', 'hours', 'details'),
  ],
  heritage: [
    named('Heritage Site Name'),
    both('period', 'Historical Period', 'text', 'details'),
    both('best_time', 'Best Time to Visit', 'text', 'details'),
    owner('built_by', 'Built By', 'text', 'details'),
    owner('significance', 'Historical Significance', 'textarea', 'details', { maxLength: 500 }),
    owner('current_status', 'Current Status', 'text', 'details'),
    owner('protected_by', 'Protected By', 'select', 'details', {
      options: { asi: 'ASI', state: 'State Government', local: 'Local Authority', trust: 'Private Trust' },
    }),
    owner('entry_fee', 'Entry Fee (Indians, ₹)', 'number', 'pricing'),
    owner('entry_fee_foreigners', 'Entry Fee (Foreigners, ₹)', 'number', 'pricing'),
    owner('guide', 'Guide Service Available', 'boolean', 'features'),
    owner('guide_fee', 'Guide Fee (₹)', 'number', 'pricing'),
    owner('audio_guide', 'Audio Guide Available', 'boolean', 'features'),
    owner('visit_duration', 'Average Visit Duration (hours)', 'number', 'details'),
    owner('rules', 'Rules & Regulations', 'textarea', 'details', { maxLength: 300 }),
    owner('accessibility', 'Accessibility Features', 'multiselect', 'features', {
      options: { ramps: 'Ramps', accessible_toilets: 'Accessible Toilets', wheelchair: 'Wheelchair Accessible' },
    }),
    owner('parking_nearby', 'Nearest Parking', 'text', 'details'),
    owner('public_transport', 'Public Transport', 'textarea', 'details', { maxLength: 200 }),
    ADDRESS,
    owner('phone', 'Phone Number', 'phone', 'contact'),
    both('visiting_hours', 'Visiting Hours', 'hours', 'details'),
  ],
  tourist_spot: [
    named('Spot Name'),
    both('spot_type', 'Type', 'select', 'details', {
      options: {
        park: 'Park/Garden',
        water: 'Lake/Waterfall',
        mountain: 'Mountain/Hill',
        beach: 'Beach',
        wildlife: 'Wildlife',
        adventure: 'Adventure',
        other: 'Other',
      },
    }),
    both('activities', 'Activities Available', 'multiselect', 'details', {
      options: {
        boating: 'Boating',
        picnicking: 'Picnicking',
        photography: 'Photography',
        bird_watching: 'Bird Watching',
        hiking: 'Hiking',
        camping: 'Camping',
        swimming: 'Swimming',
        adventure_sports: 'Adventure Sports',
      },
    }),
    owner('best_season', 'Best Season', 'text', 'details'),
    owner('best_time_of_day', 'Best Time of Day', 'text', 'details'),
    owner('difficulty', 'Difficulty Level', 'select', 'details', {
      options: { easy: 'Easy', moderate: 'Moderate', difficult: 'Difficult' },
    }),
    owner('entry_fee', 'Entry Fee (₹)', 'number', 'pricing'),
    owner('guide', 'Guide Service Available', 'boolean', 'features'),
    owner('public_transport', 'Public Transport Available', 'boolean', 'features'),
    owner('parking_nearby', 'Nearest Parking', 'text', 'details'),
    owner('safety_tips', 'Safety Tips', 'textarea', 'details', { maxLength: 300 }),
    ADDRESS,
    owner('phone', 'Phone Number', 'phone', 'contact'),
    both('visiting_hours', 'Visiting Hours', 'hours', 'details'),
  ],
  iconic_place: [
    named('Landmark Name'),
    both('landmark_type', 'Type', 'select', 'details', {
      options: {
        monument: 'Monument',
        building: 'Historic Building',
        gate: 'Gate/Arch',
        bridge: 'Bridge',
        tower: 'Tower',
      },
    }),
    owner('why_iconic', "Why It's Iconic", 'textarea', 'details', { maxLength: 300 }),
    owner('year_built', 'Year Built', 'number', 'details'),
    owner('interesting_facts', 'Interesting Facts', 'textarea', 'details', { maxLength: 400 }),
    owner('accessibility', 'Accessibility', 'textarea', 'features', { maxLength: 200 }),
    owner('entry_fee', 'Entry Fee (₹)', 'number', 'pricing'),
    owner('visiting_hours', 'Visiting Hours', 'hours', 'details'),
    ADDRESS,
    owner('phone', 'Phone Number', 'phone', 'contact'),
  ],
  religious: [
    named('Place Name'),
    both('religion', 'Religion', 'select', 'details', {
      required: true,
      options: {
        hindu: 'Hindu',
        muslim: 'Muslim',
        christian: 'Christian',
        sikh: 'Sikh',
        buddhist: 'Buddhist',
        jain: 'Jain',
      },
    }),
    both('place_type', 'Type', 'select', 'details', {
      options: {
        temple: 'Temple',
        mosque: 'Mosque',
        church: 'Church',
        gurudwara: 'Gurudwara',
        monastery: 'Monastery',
        shrine: 'Shrine',
      },
    }),
    owner('deity_saint', 'Deity/Saint Name', 'text', 'details'),
    owner('historical_significance', 'Historical Significance', 'textarea', 'details', { maxLength: 300 }),
    owner('darshan_timings', 'Darshan/Prayer Timings', 'hours', 'details'),
    owner('special_events', 'Special Events/Festivals', 'textarea', 'details', { maxLength: 300 }),
    owner('dress_code', 'Dress Code', 'textarea', 'details', { maxLength: 200 }),
    owner('trust_name', 'Trust/Managing Body Name', 'text', 'basic'),
    owner('donation_info', 'Donation Information', 'textarea', 'details', { maxLength: 200 }),
    owner('accommodation', 'Accommodation Available', 'boolean', 'features'),
    owner('parking', 'Parking Available', 'boolean', 'features'),
    owner('free_food', 'Free Food (Langar/Prasad) Available', 'boolean', 'features'),
    owner('facilities', 'Facilities', 'multiselect', 'features', {
      options: { toilets: 'Toilets', ablution: 'Ablution Area', canteen: 'Canteen', library: 'Library' },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
  ],
  hotel_lodge: [
    named('Hotel/Lodge Name'),
    both('hotel_type', 'Type', 'select', 'details', {
      options: { hotel: 'Hotel', lodge: 'Lodge', resort: 'Resort', guesthouse: 'Guesthouse' },
    }),
    owner('star_rating', 'Star Rating', 'select', 'details', {
      options: { 1: '1 Star', 2: '2 Star', 3: '3 Star', 4: '4 Star', 5: '5 Star' },
    }),
    both('price_range_category', 'Price Range', 'select', 'pricing', {
      options: { budget: 'Budget (< ₹2000/night)', mid: 'Mid-Range (₹2000-5000)', premium: 'Premium (> ₹5000)' },
    }),
    owner('checkin_checkout', 'Check-in/Check-out Time', 'text', 'details'),
    owner('room_types', 'Room Types', 'textarea', 'details', { maxLength: 300 }),
    owner('amenities', 'Amenities', 'multiselect', 'features', {
      options: {
        ac: 'Air Conditioning',
        wifi: 'WiFi',
        parking: 'Parking',
        swimming_pool: 'Swimming Pool',
        restaurant: 'Restaurant',
        gym: 'Gym',
        spa: 'Spa',
        conference_room: 'Conference Room',
        '24hr_room_service': '24hr Room Service',
      },
    }),
    owner('policies', 'Cancellation & House Policies', 'textarea', 'details', { maxLength: 300 }),
    owner('booking_link', 'Online Booking Link', 'url', 'contact'),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, wallet: 'Digital Wallet' },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact', { required: true }),
    owner('hours', 'Reception Hours', 'hours', 'details'),
  ],
  gym_fitness: [
    named('Gym/Fitness Center Name'),
    both('gym_type', 'Type', 'select', 'details', {
      options: {
        gym: 'Gym',
        yoga: 'Yoga Studio',
        zumba: 'Zumba/Dance',
        crossfit: 'CrossFit',
        swimming: 'Swimming Pool',
        mixed: 'Mixed Fitness',
      },
    }),
    owner('membership_plans', 'Membership Plans', 'textarea', 'pricing', { maxLength: 300 }),
    owner('trial_available', 'Trial Class Available', 'boolean', 'features'),
    owner('equipment', 'Equipment Available', 'multiselect', 'features', {
      options: {
        dumbbells: 'Dumbbells',
        treadmill: 'Treadmill',
        stationary_bike: 'Stationary Bike',
        elliptical: 'Elliptical',
        free_weights: 'Free Weights',
        cable_machine: 'Cable Machine',
        yoga_mat: 'Yoga Mats',
      },
    }),
    owner('trainers', 'Professional Trainers Available', 'boolean', 'features'),
    owner('gender_specific', 'Gender-Specific Timings', 'boolean', 'features'),
    owner('parking', 'Parking Available', 'boolean', 'features'),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, monthly_debit: 'Monthly Debit' },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact', { required: true }),
    owner('hours', 'Operating Hours', 'hours', 'details'),
  ],
  salon_spa: [
    named('Salon/Spa Name'),
    both('salon_type', 'Type', 'select', 'details', {
      options: { salon: 'Hair Salon', spa: 'Spa', unisex: 'Unisex', men: "Men's Salon", women: "Women's Salon" },
    }),
    owner('gender', 'Gender Focus', 'select', 'details', {
      options: { unisex: 'Unisex', male: 'Male', female: 'Female' },
    }),
    owner('services_menu', 'Services & Prices', 'textarea', 'details', { maxLength: 500 }),
    owner('appointment_required', 'Appointment Required', 'boolean', 'features'),
    owner('booking_link', 'Online Booking Link', 'url', 'contact'),
    owner('staff_count', 'Number of Staff', 'number', 'basic'),
    owner('home_service', 'Home Service Available', 'boolean', 'features'),
    owner('brands_used', 'Brands Used', 'textarea', 'details', { maxLength: 200 }),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, wallet: 'Digital Wallet' },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact', { required: true }),
    owner('hours', 'Operating Hours', 'hours', 'details'),
  ],
  transport: [
    named('Transport Stand/Hub Name'),
    both('transport_type', 'Type', 'select', 'details', {
      required: true,
      options: {
        bus: 'Bus Stand',
        metro: 'Metro Station',
        railway: 'Railway Station',
        auto: 'Auto Stand',
        taxi: 'Taxi Stand',
        mixed: 'Mixed Transport',
      },
    }),
    owner('key_routes', 'Key Routes Served', 'textarea', 'details', { maxLength: 300 }),
    owner('parking_rates', 'Parking Rates (if applicable)', 'textarea', 'pricing', { maxLength: 200 }),
    owner('facilities', 'Facilities Available', 'multiselect', 'features', {
      options: {
        waiting_area: 'Waiting Area',
        restroom: 'Restroom',
        canteen: 'Canteen',
        parking: 'Parking',
        ticket_counter: 'Ticket Counter',
        wifi: 'WiFi',
      },
    }),
    owner('timetable_link', 'Timetable Link', 'url', 'contact'),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact'),
    owner('hours', 'Operating Hours', 'hours', 'details'),
  ],
  entertainment: [
    named('Venue Name'),
    both('venue_type', 'Type', 'select', 'details', {
      required: true,
      options: {
        cinema: 'Cinema/Movie Theater',
        theater: 'Theater/Auditorium',
        concert: 'Concert Hall',
        amusement_park: 'Amusement Park',
        gaming: 'Gaming Zone',
        nightclub: 'Nightclub',
      },
    }),
    owner('ticket_price_range', 'Ticket Price Range (₹)', 'text', 'pricing'),
    owner('booking_link', 'Online Booking Link', 'url', 'contact'),
    owner('seating_capacity', 'Seating Capacity', 'number', 'details'),
    owner('shows_schedule', 'Shows/Events Schedule', 'textarea', 'details', { maxLength: 300 }),
    owner('facilities', 'Facilities', 'multiselect', 'features', {
      options: {
        parking: 'Parking',
        food_court: 'Food Court',
        wheelchair: 'Wheelchair Accessible',
        valet: 'Valet Service',
        ac: 'Air Conditioned',
        toilet: 'Clean Toilets',
      },
    }),
    owner('age_restrictions', 'Age Restrictions', 'textarea', 'details', { maxLength: 200 }),
    owner('special_events', 'Special Events/Programs', 'textarea', 'details', { maxLength: 300 }),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, online: 'Online Booking' },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact', { required: true }),
    owner('hours', 'Operating Hours', 'hours', 'details'),
  ],
  service_repair: [
    named('Service Name'),
    both('service_type', 'Service Type', 'multiselect', 'details', {
      required: true,
      options: {
        plumbing: 'Plumbing',
        electrical: 'Electrical',
        carpentry: 'Carpentry',
        painting: 'Painting',
        ac_repair: 'AC Repair',
        washing_machine: 'Washing Machine',
        refrigerator: 'Refrigerator',
        ro_water: 'RO/Water Purifier',
        mobile_laptop: 'Mobile/Laptop',
        automobile: 'Automobile',
        pest_control: 'Pest Control',
        cleaning: 'Cleaning',
        lock_smith: 'Lock Smith',
        appliance_repair: 'General Appliance',
        furniture: 'Furniture Repair',
        glass_work: 'Glass Work',
        tile_work: 'Tile/Marble Work',
        structural: 'Structural Work',
        garden_maintenance: 'Garden Maintenance',
        other: 'Other',
      },
    }),
    owner('home_service', 'Home Service Available', 'boolean', 'features'),
    owner('service_charges', 'Service Charges/Rates', 'textarea', 'pricing', { maxLength: 300 }),
    owner('experience_since', 'Experience Since (Year)', 'number', 'basic'),
    owner('warranty', 'Warranty/Guarantee Offered', 'textarea', 'details', { maxLength: 200 }),
    owner('payment_methods', 'Payment Methods', 'multiselect', 'contact', {
      options: { ...PAYMENTS, bank_transfer: 'Bank Transfer' },
    }),
    ADDRESS,
    both('phone', 'Phone Number', 'phone', 'contact', { required: true }),
    owner('hours', 'Operating Hours', 'hours', 'details'),
  ],
};

/** The questions about a place of each category, beside those about every place. */
export const FORM_SCHEMAS: Record<string, FormSchema> = Object.fromEntries(
  Object.entries(QUESTIONS).map(([categoryId, questions]) => {
    // Copies each question without its mark, so the mark does not leak into the forms. A copy is
    // needed because the next line still reads ownerOnly from the original; deleting it in place
    // would put every question into the general list. The copy is shallow, so an options list is
    // still the one made by the builder. One copy serves both lists, which means that a field
    // changed through the general list would be changed for owners as well.
    const fields = questions.map(({ ownerOnly: _, ...field }) => field);
    // Matches by index, since the copies no longer know who is asked. This holds only while fields
    // has the same length and order as questions, so any sorting or filtering has to come after
    // this step. For grocery the nine questions have ownerOnly false at positions 0, 1, 6 and 7,
    // so the general list is name, store_type, address and phone, and the owner list has all nine.
    // getFormSchema then takes name and address away, leaving two and seven.
    return [categoryId, { general: fields.filter((_, i) => !questions[i]?.ownerOnly), owner: fields }];
  }),
);
