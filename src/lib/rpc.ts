import type { PostgrestSingleResponse } from '@supabase/supabase-js';
import type { Database } from './database';
import { supabase } from './supabase';

type Procedures = Database['public']['Functions'];
// PostgreSQL takes and gives null in places where the generated types don't say so.
type Nullable<Args> = { [Name in keyof Args]: Args[Name] | null };
type Given<Args> =
  Args extends Record<PropertyKey, never> ? [] : Partial<Args> extends Args ? [Nullable<Args>?] : [Nullable<Args>];
type Answer<Returns> = Returns extends unknown[] ? Returns : Returns | null;

/** Calls a procedure of the backend. Its name and the names and types of its parameters are checked by the compiler. */
export async function rpc<Name extends keyof Procedures & string>(
  name: Name,
  ...[args]: Given<Procedures[Name]['Args']>
): Promise<PostgrestSingleResponse<Answer<Procedures[Name]['Returns']>>> {
  return (await supabase.rpc(name, args as never)) as never;
}
