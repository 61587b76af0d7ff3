export type Failure = { ok: false; error?: string; message?: string };
export type Reply<Success> = ({ ok: true } & Success) | Failure;

/** Turns a backend error and an empty answer into `ok: false`, so that callers test `ok` alone. */
export async function replyOf<Success>(
  call: Promise<{ data: unknown; error: { message: string } | null }>,
): Promise<Reply<Success>> {
  const { data, error } = await call;
  if (error) return { ok: false, error: error.message };
  return (data as Reply<Success> | null) ?? { ok: false };
}
