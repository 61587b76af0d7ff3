import { supabase } from '../../supabase';
import { answered, dataOf } from '../result';
import { type Id, signedInId } from './calls';
import type { HandoverPhoto, HandoverStage } from './records';

/** Stores the address of a photo that has been uploaded. */
export async function addHandoverPhoto({
  requestId,
  photoUrl,
  photoType = 'product',
  handoverStage = 'pickup',
  note,
}: {
  requestId: Id;
  photoUrl: Id;
  photoType?: string;
  handoverStage?: HandoverStage;
  note?: Id;
}) {
  if (!requestId || !photoUrl) throw new Error('requestId and photoUrl required');
  const photo = {
    request_id: requestId,
    uploaded_by: await signedInId('Not authenticated'),
    photo_url: photoUrl,
    photo_type: photoType,
    handover_stage: handoverStage,
    note: note || null,
  };
  return dataOf(
    supabase.from('rental_handover_photos').insert(photo).select('id').single(),
    'Failed to save handover photo',
  );
}

/** Oldest first; none where they can't be read. */
export async function loadHandoverPhotos({ requestId }: { requestId: Id }) {
  if (!requestId) return [];
  const { data } = await answered(
    supabase
      .from('rental_handover_photos')
      .select<'*', HandoverPhoto>('*')
      .eq('request_id', requestId)
      .order('created_at'),
  );
  return data ?? [];
}

/** The same of several rentals, for the staff who judge their disputes. */
export async function handoverPhotosOf(requestIds: string[]) {
  const { data } = await supabase
    .from('rental_handover_photos')
    .select('id, request_id, photo_url, photo_type, handover_stage')
    .in('request_id', requestIds)
    .order('created_at');
  return data ?? [];
}
