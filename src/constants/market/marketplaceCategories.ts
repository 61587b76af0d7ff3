/*
 * Holds the marketplace's two-level catalogue of categories and subcategories, and turns stored
 * ids into labels, lists and icons. The array is the single source: the helpers search it on each
 * call and keep no index or cache, so a new entry needs no second registration.
 * `getMarketplaceCategoryById` does the category search, and the label, subcategory and icon
 * helpers go through it. None of them throws on an unknown or missing id. They answer with null,
 * an empty list, the id as text or a default icon, so a caller that must tell known from unknown
 * should test for null.
 */
import type { Glyph } from '@/design/theme/icons';

/** `items` are examples, which voice search also listens for. An id is unique only within its category. */
export type MarketplaceSubcategory = { id: string; label: string; items: string[] };
/**
 * The `id` has to be unique across the whole catalogue, because lookups take the first match and a
 * second category with the same id could not be reached. Ids are plain strings, so the compiler
 * notices neither a duplicate nor a misspelling. Changing a `label` is only a change of wording,
 * but changing an `id` cuts off values saved under the old one: they stop matching and are shown
 * as raw ids.
 */
export type MarketplaceCategory = { id: string; label: string; icon: Glyph; subcategories: MarketplaceSubcategory[] };

/**
 * Keeps a subcategory on one line. The first two arguments are the id and the label, and whatever
 * follows is gathered into `items`: sub('cars', 'Cars', 'Hatchback', 'Sedan', 'SUV', 'Van') gives
 * an `items` of four. All the arguments are strings, so swapping id and label still compiles and
 * only shows up when a lookup by id fails. With no examples `items` is an empty array, not
 * undefined.
 */
const sub = (id: string, label: string, ...items: string[]): MarketplaceSubcategory => ({ id, label, items });

/** Forms start with the first. */
export const MARKETPLACE_CATEGORIES: MarketplaceCategory[] = [
  {
    id: 'fresh_homemade',
    label: 'Fresh & Homemade',
    icon: 'restaurant-outline',
    subcategories: [
      sub('tiffin_services', 'Tiffin Services', 'Monthly Subscription', 'Daily Lunch', 'Daily Dinner', 'Diet/Healthy'),
      sub('home_cooked_food', 'Home Cooked Food', 'Thali', 'Snacks (Namkeen)', 'Party Orders', 'Regional Dishes'),
      sub('grandmas_pantry', 'Grandma’s Pantry', 'Pickles (Achar)', 'Papad', 'Spices (Masala)', 'Ghee'),
      sub('sweets_desserts', 'Sweets & Desserts', 'Laddoo', 'Cakes', 'Chocolates', 'Festival Sweets'),
      sub('farm_direct', 'Farm Direct', 'Vegetables', 'Fruits', 'Milk', 'Grains (Anaj)', 'Honey'),
    ],
  },
  {
    id: 'education_students',
    label: 'Education & Students',
    icon: 'school-outline',
    subcategories: [
      sub('books', 'Books', 'Textbooks', 'Exam Guides (UPSC/NEET/JEE)', 'Novels', 'Religious Books'),
      sub('class_notes', 'Class Notes', 'Handwritten Notes', 'Coaching Material', 'Solved Papers'),
      sub('stationery', 'Stationery', 'Calculator', 'Drafter', 'Art Supplies', 'Notebooks'),
      sub('study_furniture', 'Study Furniture', 'Study Table', 'Study Chair', 'Bookshelf', 'Table Lamp'),
      sub('hostel_essentials', 'Hostel Essentials', 'Mattress (Gadda)', 'Bucket', 'Kettle', 'Trunk', 'Extension Board'),
    ],
  },
  {
    id: 'vehicles',
    label: 'Vehicles',
    icon: 'car-outline',
    subcategories: [
      sub('bicycles', 'Bicycles', 'Roadster Cycle', 'Gear Cycle', 'Road Bikes', 'Ladies Cycle', 'Kids Cycle'),
      sub('scooters', 'Scooters', 'Petrol Scooter (Scooty)', 'Electric Scooter', 'Moped'),
      sub('motorcycles', 'Motorcycles', 'Commuter Bikes (100-150cc)', 'Sports Bikes', 'Cruisers'),
      sub('cars', 'Cars', 'Hatchback', 'Sedan', 'SUV', 'Van'),
      sub('commercial', 'Commercial', 'Auto Rickshaw', 'E-Rickshaw', 'Tempo/Pickup', 'Tractor'),
      sub('spare_parts', 'Spare Parts', 'Tyres', 'Batteries', 'Helmets', 'Seat Covers'),
    ],
  },
  {
    id: 'electronics',
    label: 'Electronics',
    icon: 'phone-portrait-outline',
    subcategories: [
      sub('mobiles', 'Mobiles', 'Smartphones', 'Keypad Phones', 'Tablets', 'Smartwatches'),
      sub('computers', 'Computers', 'Laptops', 'Desktops', 'Monitors', 'Printers'),
      sub('mobile_accessories', 'Mobile Accessories', 'Chargers', 'Earphones', 'Power Banks', 'Phone Covers'),
      sub('computer_parts', 'Computer Parts', 'Keyboard/Mouse', 'RAM', 'Hard Disk/SSD', 'Graphics Card'),
      sub('cameras', 'Cameras', 'DSLR', 'Lenses', 'Tripods', 'CCTV'),
    ],
  },
  {
    id: 'appliances',
    label: 'Appliances',
    icon: 'flash-outline',
    subcategories: [
      sub('cooling_heating', 'Cooling & Heating', 'AC', 'Cooler', 'Fan', 'Heater/Geyser'),
      sub('kitchen_electronics', 'Kitchen Electronics', 'Fridge', 'Mixer Grinder', 'Microwave', 'Induction Stove'),
      sub('entertainment', 'Entertainment', 'TV', 'Speakers', 'Set-top Box'),
      sub('cleaning', 'Cleaning', 'Washing Machine', 'Vacuum Cleaner', 'Iron (Press)'),
    ],
  },
  {
    id: 'furniture_decor',
    label: 'Furniture & Decor',
    icon: 'home-outline',
    subcategories: [
      sub('living_room', 'Living Room', 'Sofa', 'Centre Table', 'TV Unit', 'Diwan'),
      sub('bedroom', 'Bedroom', 'Bed (Palang)', 'Wardrobe (Almirah)', 'Dressing Table', 'Mattress'),
      sub('dining', 'Dining', 'Dining Table', 'Dining Chairs', 'Crockery Unit'),
      sub('office_shop', 'Office/Shop', 'Office Desk', 'Office Chair', 'Filing Cabinet', 'Reception Desk'),
      sub('decor', 'Decor', 'Curtains', 'Carpets', 'Paintings', 'Lamps', 'Mirrors'),
    ],
  },
  {
    id: 'fashion_lifestyle',
    label: 'Fashion & Lifestyle',
    icon: 'shirt-outline',
    subcategories: [
      sub('men', 'Men', 'Shirts', 'Jeans/Trousers', 'Kurta/Sherwani', 'Jackets'),
      sub('women', 'Women', 'Sarees', 'Salwar Suits', 'Lehenga', 'Western Wear', 'Shawls'),
      sub('footwear', 'Footwear', 'Sports Shoes', 'Formal Shoes', 'Sandals', 'Jutti'),
      sub('watches', 'Watches', 'Wrist Watches', 'Digital Watches', 'Vintage Watches'),
      sub('accessories', 'Accessories', 'Handbags', 'Jewellery', 'Sunglasses', 'Belts/Wallets'),
    ],
  },
  {
    id: 'kids_baby',
    label: 'Kids & Baby',
    icon: 'happy-outline',
    subcategories: [
      sub('baby_gear', 'Baby Gear', 'Stroller (Pram)', 'Cradle (Palna)', 'Baby Walker', 'Baby Car Seat'),
      sub('toys', 'Toys', 'Soft Toys', 'Learning Toys', 'Ride-ons', 'Board Games'),
      sub('clothing', 'Clothing', 'Baby Clothes', 'Kids Party Wear', 'School Uniforms'),
      sub('maternity', 'Maternity', 'Maternity Wear', 'Feeding Pillows'),
    ],
  },
  {
    id: 'sports_hobbies',
    label: 'Sports & Hobbies',
    icon: 'football-outline',
    subcategories: [
      sub('sports_gear', 'Sports Gear', 'Cricket Kit', 'Badminton Rackets', 'Football', 'Skates'),
      sub('fitness', 'Fitness', 'Dumbbells', 'Treadmill', 'Exercise Cycle', 'Yoga Mat'),
      sub('music', 'Music', 'Guitar', 'Harmonium', 'Tabla/Dholak', 'Music Keyboard'),
      sub('gaming', 'Gaming', 'Consoles', 'Games & Controllers'),
    ],
  },
  {
    id: 'miscellaneous',
    label: 'Miscellaneous',
    icon: 'grid-outline',
    subcategories: [
      sub('construction_leftovers', 'Construction Leftovers', 'Tiles', 'Bricks', 'Paint', 'Pipes'),
      sub('scrap_raddi', 'Scrap (Raddi)', 'Newspapers', 'Metal Scrap', 'Plastic Scrap', 'E-waste'),
      sub('pets', 'Pets (No live animals)', 'Dog Leashes/Coats (No live animals)', 'Aquariums', 'Cages'),
      sub('tools', 'Tools', 'Drill Machine', 'Tool Kit', 'Ladder', 'Sewing Machine'),
      sub('luggage', 'Luggage', 'Suitcases', 'Backpacks', 'Travel Bags'),
    ],
  },
  {
    id: 'real_estate_sales',
    label: 'Real Estate (Sales)',
    icon: 'business-outline',
    subcategories: [
      sub('residential_sales', 'Residential Sales', 'Flat', 'House (Makan)', 'Residential Plot'),
      sub('commercial_sales', 'Commercial Sales', 'Shop (Dukan)', 'Office Space', 'Godown'),
      sub('agricultural_land', 'Agricultural Land', 'Farmland (Khet)', 'Orchard (Bagh)'),
      sub('new_projects', 'New Projects', 'Under-construction Flats', 'Township Plots'),
    ],
  },
  {
    id: 'health_medical',
    label: 'Health & Medical',
    icon: 'medkit-outline',
    subcategories: [
      sub('home_care_equipment', 'Home Care Equipment', 'Wheelchair', 'Oxygen Concentrator', 'Hospital Bed'),
      sub('monitoring_devices', 'Monitoring Devices', 'BP Monitor', 'Glucometer', 'Oximeter', 'Thermometer'),
      sub('rehabilitation', 'Rehabilitation', 'Walker', 'Crutches (Baisakhi)', 'Braces & Supports'),
      sub(
        'clinical_furniture',
        'Clinical Furniture',
        'Examination Tables (for small clinics closing down)',
        'Medicine Cabinets',
      ),
    ],
  },
  {
    id: 'events_party',
    label: 'Events & Party',
    icon: 'sparkles-outline',
    subcategories: [
      sub('decorations', 'Decorations', 'String Lights (Jhalar)', 'Balloons', 'Backdrops'),
      sub('disposables', 'Disposables', 'Plates (Pattal)', 'Cups (Kulhad)', 'Napkins'),
      sub('costumes_props', 'Costumes & Props', 'Fancy Dress', 'Dance Costumes', 'Photo Props'),
      sub('event_furniture', 'Event Furniture', 'Plastic Chairs', 'Folding Tables'),
      sub('gifting', 'Gifting', 'Return Gifts', 'Hampers', 'Gift Boxes'),
    ],
  },
  {
    id: 'business_industrial',
    label: 'Business & Industrial',
    icon: 'construct-outline',
    subcategories: [
      sub('shop_fittings', 'Shop Fittings', 'Racks', 'Display Counters', 'Mannequins'),
      sub('machinery', 'Machinery', 'Generators', 'Flour Mill (Chakki)', 'Welding Machine'),
      sub('packaging', 'Packaging', 'Cartons', 'Sacks (Bori)', 'Sealing Machine'),
      sub('office_liquidation', 'Office Liquidation', 'Workstations', 'Photocopiers', 'Inverter/UPS'),
    ],
  },
  {
    id: 'farming_gardening',
    label: 'Farming & Gardening',
    icon: 'leaf-outline',
    subcategories: [
      sub('seeds_bulbs', 'Seeds & Bulbs', 'Vegetable Seeds', 'Flower Bulbs', 'Saplings'),
      sub('tools', 'Tools', 'Spade (Phawda)', 'Sickle (Hasiya)', 'Sprayer', 'Pruning Shears'),
      sub(
        'fertilizers_soil',
        'Fertilizers & Soil',
        'Vermicompost',
        'Cow Dung Manure (Gobar Khad)',
        'Potting Mix',
        'Cocopeat',
      ),
      sub('irrigation', 'Irrigation', 'Water Pump', 'Drip Kit', 'Hose Pipe'),
      sub('animal_care', 'Animal Care', 'Cattle Feed (Chara)', 'Chaff Cutter', 'Milk Cans'),
    ],
  },
];

/**
 * A missing id is a legal argument, so callers need no check of their own before they ask. Numbers
 * are allowed too, because the lookups turn the id into a string before they compare it with the
 * catalogue's string ids.
 */
type Id = string | number | null | undefined;

/**
 * Compares strictly after String(), so case and spaces count: 'Vehicles' does not find 'vehicles'.
 * A null or undefined id becomes the text 'null' or 'undefined', which no category uses as its id,
 * and so ends in the same null as an unknown one. What comes back is the catalogue's own object,
 * not a copy, so changing it would change it for the whole app.
 */
export const getMarketplaceCategoryById = (id: Id): MarketplaceCategory | null =>
  MARKETPLACE_CATEGORIES.find((category) => category.id === String(id)) ?? null;

/**
 * Falls back to the id so that a value the catalogue doesn't know still shows something:
 * 'vehicles' gives 'Vehicles', while 'boats' gives 'boats'. The `||` turns a missing id into an
 * empty string, where String() alone would print 'null' or 'undefined'. It does the same to the
 * number 0.
 */
export const getMarketplaceCategoryLabel = (id: Id): string =>
  getMarketplaceCategoryById(id)?.label ?? String(id || '');

/**
 * An unknown category gives an empty list, so callers can map or search the result without a null
 * check. For a known one this is the array inside the catalogue itself: copy it before sorting or
 * adding to it.
 */
export const getMarketplaceSubcategories = (id: Id): MarketplaceSubcategory[] =>
  getMarketplaceCategoryById(id)?.subcategories ?? [];

/**
 * Needs both ids, because a subcategory id may occur in more than one category: 'tools' is under
 * both 'miscellaneous' and 'farming_gardening'. The search stays within the given category, so
 * ('vehicles', 'cars') gives 'Cars', but ('electronics', 'cars') finds nothing and gives back
 * 'cars'. An unknown category ends the same way, since its list is empty. A missing subcategory id
 * gives an empty string.
 */
export const getMarketplaceSubcategoryLabel = (categoryId: Id, subcategoryId: Id): string =>
  getMarketplaceSubcategories(categoryId).find(({ id }) => id === String(subcategoryId))?.label ??
  String(subcategoryId || '');

/**
 * The fallback is the icon that 'miscellaneous' also has, so an unknown category looks like that
 * one. The return type has no null, which lets callers draw the result directly.
 */
export const getMarketplaceCategoryIcon = (id: Id): Glyph => getMarketplaceCategoryById(id)?.icon ?? 'grid-outline';
