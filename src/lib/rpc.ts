import type { PostgrestSingleResponse } from '@supabase/supabase-js';
import type { Database } from './database';
import type { Replies } from './replies';
import { supabase } from './supabase';

type Procedures = Database['public']['Functions'];
// PostgreSQL takes and gives null in places where the generated types don't say so.
type Nullable<Args> = { [Name in keyof Args]: Args[Name] | null };
type Given<Args> =
  Args extends Record<PropertyKey, never> ? [] : Partial<Args> extends Args ? [Nullable<Args>?] : [Nullable<Args>];
type OrNull<Returns> = Returns extends unknown[] ? Returns : Returns | null;
type Answer<Name extends keyof Procedures> = Name extends keyof Replies
  ? Replies[Name]
  : OrNull<Procedures[Name]['Returns']>;

/**
 * Calls a procedure of the backend. The compiler checks its name, its parameters and what is read from its answer; an
 * answer that the database types as JSON has its shape in `replies`.
 */
export async function rpc<Name extends keyof Procedures & string>(
  name: Name,
  ...[args]: Given<Procedures[Name]['Args']>
): Promise<PostgrestSingleResponse<Answer<Name>>> {
  return (await supabase.rpc(name, args as never)) as never;
}
