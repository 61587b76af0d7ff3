import type { Json, Tables } from '@/lib/database';
import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { answered, refusal, resultOf } from '../result';
import { friendlyFailure, safeNum } from './placeRecords';

type Id = string | null | undefined;

const MISSING = refusal('Missing place ID');

type Doctor = {
  doctorName?: string | null;
  qualification?: string | null;
  specialty?: string | null;
  experienceYears?: number | null;
  /** Rupees. */
  consultationFee?: number | null;
  availableDays?: Json;
  photoUrl?: string | null;
  contactPhone?: string | null;
  contactWhatsapp?: string | null;
  displayOrder?: number;
  isActive?: boolean;
};

/** Adds a doctor to a place of one's own or, with an id, changes one: what is empty then stays as it was. */
export async function upsertDoctor({ placeId, doctorId = null, ...doctor }: Doctor & { placeId: Id; doctorId?: Id }) {
  if (!placeId) return MISSING;
  const stored = rpc('discover_doctor_upsert', {
    p_place_id: placeId,
    p_doctor_id: doctorId || null,
    p_doctor_name: doctor.doctorName || null,
    p_qualification: doctor.qualification || null,
    p_specialty: doctor.specialty || null,
    p_experience_years: doctor.experienceYears == null ? null : Number(doctor.experienceYears),
    p_consultation_fee: doctor.consultationFee || null,
    p_available_days: doctor.availableDays || {},
    p_photo_url: doctor.photoUrl || null,
    p_contact_phone: doctor.contactPhone || null,
    p_contact_whatsapp: doctor.contactWhatsapp || null,
    p_display_order: safeNum(doctor.displayOrder),
    p_is_active: doctor.isActive !== false,
  });
  return resultOf(stored, friendlyFailure);
}

/** Fields under their own names or those of the columns. */
type DoctorData = Doctor & {
  name?: string | null;
  doctor_name?: string | null;
  experience_years?: number | null;
  consultation_fee?: number | null;
  available_days?: Json;
  photo_url?: string | null;
  contact_phone?: string | null;
  contact_whatsapp?: string | null;
  display_order?: number;
};

export async function addDoctor({ placeId, doctorData: given = {} }: { placeId: Id; doctorData?: DoctorData }) {
  return upsertDoctor({
    placeId,
    doctorName: given.doctorName || given.doctor_name || given.name,
    qualification: given.qualification,
    specialty: given.specialty,
    experienceYears: given.experienceYears || given.experience_years || null,
    consultationFee: given.consultationFee || given.consultation_fee,
    availableDays: given.availableDays || given.available_days,
    photoUrl: given.photoUrl || given.photo_url,
    contactPhone: given.contactPhone || given.contact_phone,
    contactWhatsapp: given.contactWhatsapp || given.contact_whatsapp,
    displayOrder: given.displayOrder || given.display_order,
    isActive: given.isActive,
  });
}

export async function updateDoctorSchedule({
  placeId,
  doctorId,
  schedule = {},
}: {
  placeId: Id;
  doctorId: Id;
  schedule?: Json;
}) {
  if (!placeId || !doctorId) return refusal('Missing place or doctor ID');
  return upsertDoctor({ placeId, doctorId, availableDays: schedule });
}

/** Takes a doctor off the list of a place of one's own. */
export async function removeDoctor({ placeId = null, doctorId }: { placeId?: Id; doctorId: Id }) {
  if (!doctorId) return refusal('Missing doctor ID');
  if (placeId) {
    const { data, error } = await rpc('discover_doctor_remove', { p_place_id: placeId, p_doctor_id: doctorId });
    if (!error) return data;
    console.warn('[Discover] discover_doctor_remove RPC failed, falling back:', error.message);
  }
  const { data, error } = await supabase
    .from('discover_doctors')
    .update({ is_active: false })
    .eq('id', doctorId)
    .select('id');
  if (error) return refusal(error.message);
  return data.length ? { ok: true } : refusal('Doctor not found');
}

/** Takes an owner's place off the list, or puts it there again. */
export async function setPlaceListed({ placeId, isListed }: { placeId: Id; isListed: boolean }) {
  if (!placeId) return MISSING;
  return resultOf(rpc('discover_set_listed', { p_place_id: placeId, p_is_listed: isListed }), friendlyFailure);
}

/** Takes a photo or the video off an owner's place. */
export async function removePlacePhoto({ placeId, photo }: { placeId: Id; photo: string }) {
  if (!placeId) return MISSING;
  return resultOf(rpc('discover_remove_photo', { p_place_id: placeId, p_photo: photo }), friendlyFailure);
}

/** The owner's switch. Off, the place is closed whatever its hours say. */
export async function toggleOpenClose({ placeId, isOpen = true }: { placeId: Id; isOpen?: boolean }) {
  if (!placeId) return MISSING;
  return resultOf(rpc('discover_set_open', { p_place_id: placeId, p_is_open: Boolean(isOpen) }));
}

/** `maxFeeNc` is the price that was shown: a higher one is refused. */
export async function renewSubscription({ placeId, maxFeeNc }: { placeId: Id; maxFeeNc?: number | null }) {
  if (!placeId) return MISSING;
  const renewal = rpc('discover_renew_subscription', { p_place_id: placeId, p_max_fee_nc: maxFeeNc ?? null });
  return resultOf(renewal, friendlyFailure);
}

export async function cancelSubscription({ placeId }: { placeId: Id }) {
  return placeId ? resultOf(rpc('discover_cancel_subscription', { p_place_id: placeId }), friendlyFailure) : MISSING;
}

/** How often a place was looked at, saved and shared, or null where that can't be told. */
export async function fetchOwnerAnalytics({ placeId }: { placeId: Id }) {
  if (!placeId) return null;
  const { data } = await answered(
    supabase.from('discover_places').select('view_count, save_count, share_count').eq('id', placeId).maybeSingle(),
  );
  return (
    data && {
      placeId,
      views: safeNum(data.view_count),
      saves: safeNum(data.save_count),
      shares: safeNum(data.share_count),
    }
  );
}

type Fees = { posting: number | null; unlock: number | null };
/** Credits: a month of an owner's listing, and a look at a place's contacts. */
export type DiscoverFeeConfig = { categories: Record<string, Fees>; defaults: { posting: number; unlock: number } };

const LIST_FEE = 'discover_owner_subscription_fee';
const UNLOCK_FEE = 'discover_default_unlock_fee';

/** What things cost in a city: the very prices that are charged there. It never fails. */
export async function fetchDiscoverFeeConfig({ cityId = null }: { cityId?: Id } = {}): Promise<DiscoverFeeConfig> {
  const [fees, settings] = await Promise.all([
    rpc('discover_fees', cityId ? { p_city_id: cityId } : {}),
    supabase.from('app_config').select('key, value').in('key', [LIST_FEE, UNLOCK_FEE]),
  ]);
  const setting = (key: string, preset: number) => {
    const row = settings.data?.find((row) => row.key === key);
    return row ? safeNum(parsed(row.value), preset) : preset;
  };
  return {
    categories: Object.fromEntries(
      (fees.data ?? []).map(({ category_id, posting, unlock }) => [category_id, { posting, unlock }]),
    ),
    defaults: { posting: setting(LIST_FEE, 100), unlock: setting(UNLOCK_FEE, 1) },
  };
}

function parsed(value: Json): Json {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}

/** An owner's monthly fee for a category. */
export function resolveOwnerFee(config: DiscoverFeeConfig | null | undefined, categoryId: Id): number {
  const fees = [config?.categories?.[categoryId ?? '']?.posting, config?.defaults?.posting];
  return fees.map((fee) => safeNum(fee)).find((fee) => fee > 0) ?? 100;
}

export type DiscoverCategoryRow = Tables<'discover_categories'>;

/** The backend's rows of the kinds of place. */
export async function listDiscoverCategories({
  onlyActive = true,
}: {
  onlyActive?: boolean | null;
} = {}): Promise<DiscoverCategoryRow[]> {
  let rows = supabase.from('discover_categories').select();
  if (onlyActive) rows = rows.eq('is_active', true);
  const { data } = await answered(rows.order('sort_order').order('id'));
  return data ?? [];
}
