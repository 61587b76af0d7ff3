import '@/design/texts/verification/refusals';
import type { PostgrestSingleResponse } from '@supabase/supabase-js';
import { getMyProfile } from '../myProfile';
import { dataOf } from '../result';
import { signRowKyc } from './identityMedia';

type Answer<Data> = PromiseLike<PostgrestSingleResponse<Data>>;
export type Text = string | number | null | undefined;
export type DeviceMeta = Record<string, string | number | boolean | null>;

export const trimmed = (value: Text) => String(value ?? '').trim();
export const deviceMetaOr = (given?: DeviceMeta | null) => given ?? { ts: new Date().toISOString() };

/** A list from its procedure, else from the table. Where both fail, the first error counts. */
export const readList = <Row>(procedure: () => Answer<Row[]>, table: () => Answer<Row[]>) =>
  dataOf(procedure()).catch((first) => dataOf(table()).catch(() => Promise.reject(first)));

/** The reader's newest row with viewable photos: from its procedure, else from the table. */
export async function readLatest<Row>(procedure: () => Answer<Row | null>, table: (userId: string) => Answer<Row[]>) {
  const latest = await dataOf(procedure()).catch(() => null);
  if (latest) return signRowKyc(latest);
  const profile = await getMyProfile();
  return profile ? signRowKyc((await dataOf(table(profile.id)))[0] ?? null) : null;
}

export type ListFilter = {
  cityId?: string | null;
  status?: string | null;
  newestFirst?: boolean;
  limit?: number;
  offset?: number;
};

/** The parameters of an admin's list procedure. */
export const listParams = ({
  cityId = null,
  status = null,
  newestFirst = true,
  limit = 100,
  offset = 0,
}: ListFilter) => ({
  p_city_id: cityId,
  p_status: status,
  p_newest_first: newestFirst,
  p_limit: limit,
  p_offset: offset,
});

type Query<Row> = {
  match(columns: Record<string, string>): {
    order(column: 'submitted_at', options: { ascending: boolean }): { range(from: number, to: number): Answer<Row[]> };
  };
};

/** The same page, read from the table. */
export function tablePage<Row>(query: Query<Row>, filter: ListFilter) {
  const { p_city_id: city_id, p_status: status, p_newest_first, p_limit, p_offset } = listParams(filter);
  return query
    .match({ ...(city_id && { city_id }), ...(status && { status }) })
    .order('submitted_at', { ascending: !p_newest_first })
    .range(p_offset, p_offset + p_limit - 1);
}
