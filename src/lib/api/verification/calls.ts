import '@/design/texts/verification/refusals';
import { signRowKyc, signRowsKyc } from './identityMedia';

type Answer = { data: unknown; error: unknown };
type Call = () => PromiseLike<Answer>;
export type Text = string | number | null | undefined;
export type DeviceMeta = Record<string, string | number | boolean | null>;

export const trimmed = (value: Text) => String(value ?? '').trim();
export const deviceMetaOr = (given?: DeviceMeta | null) => given ?? { ts: new Date().toISOString() };

export async function dataOf<Data>(call: PromiseLike<{ data: Data; error: unknown }>): Promise<Data> {
  const { data, error } = await call;
  if (error) throw error;
  return data;
}

/** A list with viewable photos: from its procedure, else from the table. Where both fail, the first error counts. */
export async function readList<Row>(procedure: Call, table: Call): Promise<Row[]> {
  const rows = await dataOf(procedure()).catch((first) => dataOf(table()).catch(() => Promise.reject(first)));
  return Array.isArray(rows) ? signRowsKyc(rows) : [];
}

/** The newest row with viewable photos: from its procedure, else from the table. */
export async function readLatest<Row>(procedure: Call, table: Call): Promise<Row | null> {
  const first = (data: unknown) => ((Array.isArray(data) ? data[0] : data) ?? null) as Row | null;
  return signRowKyc(first(await dataOf(procedure()).catch(() => null)) ?? first(await dataOf(table())));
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

type Query = {
  match(columns: Record<string, string>): {
    order(
      column: 'submitted_at',
      options: { ascending: boolean },
    ): { range(from: number, to: number): PromiseLike<Answer> };
  };
};

/** The same page, read from the table. */
export function tablePage(query: Query, filter: ListFilter) {
  const { p_city_id: city_id, p_status: status, p_newest_first, p_limit, p_offset } = listParams(filter);
  return query
    .match({ ...(city_id && { city_id }), ...(status && { status }) })
    .order('submitted_at', { ascending: !p_newest_first })
    .range(p_offset, p_offset + p_limit - 1);
}
