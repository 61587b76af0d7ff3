import { orThrow } from '../../api/result';
import type { Database } from '../../database';
import { rpc } from '../../rpc';

type Name = keyof Database['public']['Functions'] & string;
type Call = { [Procedure in Name]: Parameters<typeof rpc<Procedure>> }[Name];

/** Calls a procedure for the console. An error of the backend and a reply of `{ ok: false }` are both thrown. */
export async function adminCall<Reply = unknown>(...call: Call): Promise<Reply> {
  const send = rpc as unknown as (...call: Call) => Promise<{ data: unknown; error: unknown }>;
  const { data, error } = await send(...call);
  if (error) throw error;
  return orThrow(data) as Reply;
}
