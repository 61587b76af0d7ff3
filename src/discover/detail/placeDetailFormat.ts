import { CORE_DUPLICATE_FIELD_KEYS, FORM_SCHEMAS, type FormField } from '@/constants/discover/discoverCatalog';
import { FIELD_LABEL_HI, OPTION_LABEL_HI, tLabel, tWord } from '@/constants/discover/discoverI18n';

type Id = string | null | undefined;
type Data = Record<string, unknown>;

const keySet = (...keys: string[]): ReadonlySet<string> => new Set(keys);

// Answers that a place shows elsewhere, by the names under which forms and older places keep them.

export const HOURS_FIELD_KEYS = keySet(
  ...['hours', 'opening_hours', 'operating_hours', 'operatinghours', 'timing', 'timings', 'open_hours'],
  ...['business_hours', 'working_hours', 'schedule', 'visiting_hours', 'is24_7', 'is_24_7', 'open_24_7'],
);
export const PRICE_FIELD_KEYS = keySet('price_range', 'pricerange', 'fees', 'fee_details');
export const CONTACT_FIELD_KEYS = keySet(
  ...['phone', 'phone_number', 'phonenumber', 'mobile', 'mobile_number', 'alternate_phone', 'contact'],
  ...['contact_number', 'contact_phones', 'helpline', 'helpline_number', 'emergency_number', 'emergency_contact'],
  ...['whatsapp', 'whatsapp_number', 'email', 'email_address', 'website', 'url'],
  ...['instagram', 'facebook', 'twitter', 'youtube', 'owner_name'],
);
export const MEDIA_FIELD_KEYS = keySet(
  ...['photos', 'menu_photos', 'images', 'video', 'videos', 'video_urls', 'doctors'],
);
export const EXTRA_PHOTO_KEYS = keySet('menu_photos');

const YES = keySet('true', 'yes', 'y', '1', 'available', 'on');
const NO = keySet('false', 'no', 'n', '0', 'unavailable', 'off', 'none');

const normal = (value: unknown): string =>
  String(value ?? '')
    .trim()
    .toLowerCase();

type Shown = { hasPrice?: boolean; hasContact?: boolean };

/** Whether an answer must not stand among a place's details, as it has a place of its own. */
export function isDuplicateDetailKey(key: unknown, { hasPrice = false, hasContact = false }: Shown = {}): boolean {
  const name = normal(key);
  return (
    !name ||
    name.startsWith('_') ||
    [CORE_DUPLICATE_FIELD_KEYS, MEDIA_FIELD_KEYS, HOURS_FIELD_KEYS].some((keys) => keys.has(name)) ||
    (hasPrice && PRICE_FIELD_KEYS.has(name)) ||
    (hasContact && CONTACT_FIELD_KEYS.has(name))
  );
}

const fields = new Map<string, FormField | undefined>();

/** The question that an answer belongs to: the category's own, or any category's where the app doesn't know it. */
export function getFieldDef(categoryId: Id, key: unknown): FormField | undefined {
  const name = normal(key);
  if (!name) return undefined;
  const known = `${categoryId || '*'}:${name}`;
  if (!fields.has(known)) {
    const own = FORM_SCHEMAS[categoryId ?? ''];
    const asked = (own ? [own] : Object.values(FORM_SCHEMAS)).flatMap(({ owner, general }) => [...owner, ...general]);
    fields.set(
      known,
      asked.find((field) => normal(field.key) === name),
    );
  }
  return fields.get(known);
}

export const titleCase = (text: unknown): string =>
  String(text ?? '')
    .replace(/[_\s-]+/g, ' ')
    .trim()
    .replace(/(^| )\S/g, (letter) => letter.toUpperCase());

export function getFieldLabel(categoryId: Id, key: string, lang = 'en'): string {
  const field = getFieldDef(categoryId, key);
  return field ? tLabel(FIELD_LABEL_HI, field.label, lang) : titleCase(key);
}

const optionOf = (field: FormField | undefined, value: unknown) =>
  field?.options?.find((option) => option.value === String(value));

export function getOptionLabel(field: FormField | undefined, value: unknown, lang = 'en'): string {
  const option = optionOf(field, value);
  return option ? tLabel(OPTION_LABEL_HI, option.label, lang) : titleCase(value);
}

export type DetailValue = {
  kind: 'boolean' | 'chips' | 'text';
  label: string;
  value: boolean;
  text: string;
  chips: string[];
};

/** An answer as people read it, or null where there is nothing to read. */
export function formatDetailValue(categoryId: Id, key: string, value: unknown, lang = 'en'): DetailValue | null {
  const field = getFieldDef(categoryId, key);
  const shown = { label: getFieldLabel(categoryId, key, lang), value: false, chips: [] };
  const yesOrNo = (yes: boolean) => tWord(yes ? 'yes' : 'no', lang);

  if (isYesOrNo(field, value)) {
    const yes = value === true || value === 1 || YES.has(normal(value));
    return { ...shown, kind: 'boolean', value: yes, text: yesOrNo(yes) };
  }
  if (Array.isArray(value)) {
    const chips = value.map((item) => chipOf(field, item, lang)).filter(Boolean);
    return chips.length > 0 ? { ...shown, kind: 'chips', chips, text: chips.join(' · ') } : null;
  }
  const text =
    typeof value === 'object'
      ? factsOf(value, yesOrNo)
      : optionOf(field, value)
        ? getOptionLabel(field, value, lang)
        : plainText(field, value);
  return text ? { ...shown, kind: 'text', text } : null;
}

function isYesOrNo(field: FormField | undefined, value: unknown): boolean {
  if (typeof value === 'object' || !normal(value)) return false;
  if (typeof value === 'boolean' || field?.type === 'boolean') return true;
  // A count of 1 doesn't mean yes, and a choice may be called "none".
  if (field?.type === 'number' || optionOf(field, value)) return false;
  return typeof value === 'string' && (YES.has(normal(value)) || NO.has(normal(value)));
}

function chipOf(field: FormField | undefined, item: unknown, lang: string): string {
  if (typeof item !== 'object') return field ? getOptionLabel(field, item, lang) : titleCase(item);
  const { label, name } = (item ?? {}) as { label?: unknown; name?: unknown };
  return String(label || name || '');
}

const factsOf = (value: object | null, yesOrNo: (yes: boolean) => string): string =>
  Object.entries(value ?? {})
    .filter(([, part]) => part !== null && part !== undefined && part !== '' && typeof part !== 'object')
    .map(([key, part]) => `${titleCase(key)}: ${typeof part === 'boolean' ? yesOrNo(part) : part}`)
    .join(' · ');

function plainText(field: FormField | undefined, value: unknown): string {
  const text = String(value ?? '').trim();
  if (field?.type === 'number' || typeof value === 'number')
    return text && Number.isFinite(Number(text)) ? String(Number(text)) : '';
  return text.length <= 40 && /^[a-z0-9]+(_[a-z0-9]+)*$/.test(text) ? titleCase(text) : text;
}

export type DetailGroups = {
  facts: { key: string; label: string; text: string }[];
  features: { key: string; label: string; on: boolean }[];
  chipGroups: { key: string; label: string; chips: string[] }[];
};

const entriesOf = (data: unknown) => (typeof data === 'object' && data ? Object.entries(data as Data) : []);

/** The answers to a category's own questions, without what the page shows elsewhere. */
export function buildDetailGroups(
  categoryData: unknown,
  categoryId: Id,
  { lang = 'en', ...shown }: Shown & { lang?: string } = {},
): DetailGroups {
  const groups: DetailGroups = { facts: [], features: [], chipGroups: [] };
  for (const [key, value] of entriesOf(categoryData)) {
    const detail = isDuplicateDetailKey(key, shown) ? null : formatDetailValue(categoryId, key, value, lang);
    if (!detail) continue;
    const { kind, label, text, chips } = detail;
    if (kind === 'boolean') groups.features.push({ key, label, on: detail.value });
    else if (kind === 'chips') groups.chipGroups.push({ key, label, chips });
    else groups.facts.push({ key, label, text });
  }
  return groups;
}

export type PhotoSet = { key: string; label: string; urls: string[] };

export const extractExtraPhotoSets = (categoryData: unknown, categoryId: Id, lang = 'en'): PhotoSet[] =>
  entriesOf(categoryData).flatMap(([key, value]) => {
    if (!EXTRA_PHOTO_KEYS.has(normal(key)) || !Array.isArray(value)) return [];
    const urls = value.filter((url): url is string => typeof url === 'string' && /^https?:\/\//i.test(url));
    return urls.length > 0 ? [{ key, label: getFieldLabel(categoryId, key, lang), urls }] : [];
  });

const STATUS: Record<string, { en: string; hi: string } | undefined> = {
  pending: { en: 'Awaiting Review', hi: 'समीक्षा बाकी' },
  in_review: { en: 'Under Review', hi: 'समीक्षा जारी' },
  live: { en: 'Published', hi: 'प्रकाशित' },
  rejected: { en: 'Not Approved', hi: 'स्वीकृत नहीं' },
  removed: { en: 'Removed', hi: 'हटाया गया' },
  expired_review: { en: 'With our team', hi: 'हमारी टीम के पास' },
  unlisted: { en: 'Off the list', hi: 'सूची से बाहर' },
};

export const formatStatus = (status: unknown, lang = 'en'): string =>
  STATUS[normal(status)]?.[lang === 'hi' ? 'hi' : 'en'] ?? titleCase(status);
