import type { PostgrestSingleResponse } from '@supabase/supabase-js';
import type { Database, Json } from './database';
import type { Replies } from './replies';
import { supabase } from './supabase';

type Procedures = Database['public']['Functions'];
// PostgreSQL takes and gives null in places where the generated types don't say so.
type Nullable<Args> = { [Name in keyof Args]: Args[Name] | null };
type Given<Args> =
  Args extends Record<PropertyKey, never> ? [] : Partial<Args> extends Args ? [Nullable<Args>?] : [Nullable<Args>];
type OrNull<Returns> = Returns extends unknown[] ? Returns : Returns | null;
/** A table of replies whose every line belongs to a procedure that exists. */
export type Existing<Table extends { [Name in keyof Table]: Name extends keyof Procedures ? unknown : never }> = Table;
type Answer<Name extends keyof Procedures> = Name extends keyof Existing<Replies>
  ? Replies[Name]
  : OrNull<Procedures[Name]['Returns']>;
/** The name, or for the compiler to print, why the procedure can't be called. */
type Callable<Name extends keyof Procedures & string> = Name extends keyof Replies
  ? Name
  : Json extends Procedures[Name]['Returns']
    ? `${Name} needs a line in src/lib/replies`
    : Name;

/**
 * Calls a procedure of the backend. The compiler checks its name, its parameters and what is read from its answer. Where
 * the database knows the answer only as JSON, `replies` has its shape, and nobody can call the procedure without.
 */
export async function rpc<Name extends keyof Procedures & string>(
  name: Callable<Name>,
  ...[args]: Given<Procedures[Name]['Args']>
): Promise<PostgrestSingleResponse<Answer<Name>>> {
  return (await supabase.rpc(name as Name, args as never)) as never;
}
