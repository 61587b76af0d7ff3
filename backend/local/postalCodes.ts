import type { Service } from './http';

const OFFICES: Record<string, [name: string, block: string, district: string, state: string]> = {
  '110001': ['Connaught Place', 'New Delhi', 'Central Delhi', 'Delhi'],
  '172114': ['Kaza', 'Spiti', 'Lahul & Spiti', 'Himachal Pradesh'],
  '208001': ['Kanpur', 'Kanpur', 'Kanpur Nagar', 'Uttar Pradesh'],
  '211001': ['Prayagraj', 'Prayagraj', 'Prayagraj', 'Uttar Pradesh'],
  '211002': ['Kutchery', 'Prayagraj', 'Prayagraj', 'Uttar Pradesh'],
  '211003': ['Chowk', 'Prayagraj', 'Prayagraj', 'Uttar Pradesh'],
  '211008': ['Naini', 'Karchhana', 'Prayagraj', 'Uttar Pradesh'],
  '221001': ['Varanasi', 'Varanasi', 'Varanasi', 'Uttar Pradesh'],
  '226001': ['Lucknow', 'Lucknow', 'Lucknow', 'Uttar Pradesh'],
  '400001': ['Mumbai', 'Mumbai', 'Mumbai', 'Maharashtra'],
  '452001': ['Indore', 'Indore', 'Indore', 'Madhya Pradesh'],
};

/** A few real codes, in place of the outside service that knows them all: GET /pincode/211001. */
export const postalCodesService: Service = async ({ path: [, code = ''] }) => {
  const office = /^\d{6}$/.test(code) && OFFICES[code];
  if (!office) return { body: [{ Status: 'Error', PostOffice: null }] };
  const [Name, Block, District, State] = office;
  return { body: [{ Status: 'Success', PostOffice: [{ Name, Block, District, State, Country: 'India' }] }] };
};
