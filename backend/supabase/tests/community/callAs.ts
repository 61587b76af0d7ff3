import type { TestBackend } from '../../../local/testing';

/** Calls a shared function as a module's procedure does: with the owner's rights, for the person who has that handle. */
export async function callAs(backend: TestBackend, handle: string, call: string, ...values: unknown[]) {
  const { rows } = await backend.db.query(
    `select ${call} as answer from set_config('request.jwt.claims', (
      select jsonb_build_object('sub', id, 'role', 'authenticated')::text from profiles where handle = $${values.length + 1}
    ), true)`,
    [...values, handle],
  );
  return rows[0]?.answer;
}
