import type { Fact } from '@/design/detail/detailKit';
import { sameNumber } from '@/design/detail/phone';
import { at, atf } from '@/design/texts/discover';
import { COIN, COLOR, MODULE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { normalizeOperatingHours, resolvePlaceOpenState } from '@/lib/discover/openingHours';
import { formatRupees } from '@/lib/values/numbers';
import { formatDetailValue, isDuplicateDetailKey } from './placeDetailFormat';

/** Answers that lead to the place itself. They stand among its contacts, for those who see these. */
export const GATED_FIELD_KEYS: ReadonlySet<string> = new Set([
  ...['phone', 'phone_number', 'phonenumber', 'mobile', 'mobile_number', 'alternate_phone', 'contact'],
  ...['contact_number', 'helpline', 'helpline_number', 'emergency_number', 'emergency_contact'],
  ...['whatsapp', 'whatsapp_number', 'email', 'email_address', 'address', 'full_address', 'fulladdress'],
  ...['exact_address', 'google_maps', 'google_maps_link', 'maps_link', 'map_link', 'location', 'gps'],
]);

export function splitCategoryData(data: DiscoverPlace['categoryData']) {
  const isGated = (key: string) => GATED_FIELD_KEYS.has(key.toLowerCase());
  const pick = (gated: boolean) => Object.fromEntries(Object.entries(data).filter(([key]) => isGated(key) === gated));
  return { publicData: pick(false), gatedData: pick(true) };
}

/** The answers that lead to the place, without a number that stands among its phones. */
export function contactAnswers({ categoryData, contactPhones }: DiscoverPlace) {
  return Object.entries(splitCategoryData(categoryData).gatedData).filter(
    ([key, value]) => !isDuplicateDetailKey(key) && !contactPhones.some((phone) => sameNumber(phone, String(value))),
  );
}

/** Whether there is more to see than the address. */
export function hasContacts(place: DiscoverPlace): boolean {
  const { ownerName, website, email, whatsapp, contactPhones, socials, feeDetails, doctors } = place;
  return [
    ...[ownerName, website, email, whatsapp, feeDetails, ...contactPhones, ...Object.values(socials), ...doctors],
    ...contactAnswers(place),
  ].some(Boolean);
}

export type OpenState = { label: string; isOpen: boolean };

export function openState(place: DiscoverPlace, lang: string): OpenState | null {
  const isOpen = resolvePlaceOpenState(place);
  if (isOpen === null) return null;
  const { is24x7 } = normalizeOperatingHours(place.operatingHours, lang);
  const key = !isOpen ? 'disc_closed_now_badge' : is24x7 ? 'oh_open24' : 'disc_open_now_badge';
  return { label: at(key, lang), isOpen };
}

export function quickFacts(place: DiscoverPlace, lang: string): Fact[] {
  const open = openState(place, lang);
  const priceText = formatDetailValue(place.categoryId, 'price_range', place.priceRange, lang)?.text;
  const own = MODULE.discover.dark;
  const facts: (Fact | false | '' | null | undefined)[] = [
    open && {
      key: 'open',
      icon: 'ellipse',
      label: open.label,
      tone: open.isOpen ? COLOR.successDark : COLOR.dangerDark,
    },
    place.neighborhoodName && { key: 'hood', icon: 'location-outline', label: place.neighborhoodName, tone: own },
    priceText && {
      key: 'price',
      icon: 'pricetag-outline',
      label: priceText.replace(/^\d+$/, (rupees) => formatRupees(rupees)),
      tone: COIN.ink,
    },
    place.saveCount > 0 && {
      key: 'saves',
      icon: 'heart-outline',
      label: atf('dd_saved_count', lang, { count: place.saveCount }),
      tone: own,
    },
  ];
  return facts.filter((fact): fact is Fact => Boolean(fact));
}
