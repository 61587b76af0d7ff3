/*
 * Looks up the relation or procedure that a request names in the schema, and throws a refusal when
 * there is no single answer. An unknown name gives a 404, several equally fitting procedures a
 * 300. Both lookups share `nearest`, which compares names by their pairs of letters, so that the
 * 404 can carry a hint with a similar name that does exist.
 */
import type { Relation, Routine, Schema } from '../catalog';
import { refusal } from './errors';

export function findRelation(schema: Schema, name: string): Relation {
  const relation = schema.relations.get(name);
  if (relation) return relation;
  const near = nearest(name, schema.relations.keys());
  throw refusal(404, {
    code: 'PGRST205',
    message: `Could not find the table 'public.${name}' in the schema cache`,
    hint: near && `Perhaps you meant the table 'public.${near}'`,
  });
}

/** The one procedure of this name that takes exactly these arguments. */
export function findRoutine(schema: Schema, name: string, given: string[], inBody: boolean): Routine {
  const named = schema.routines.get(name) ?? [];
  // A procedure fits if it knows every given argument and every required parameter is given. With
  // `a` required and `b` optional, `[a]` and `[a, b]` fit, while `[b]` and `[a, c]` do not. A
  // required parameter without a name rules the procedure out here.
  const fitting = named.filter(({ parameters }) => {
    const required = parameters.filter((parameter) => !parameter.optional);
    return (
      given.every((argument) => parameters.some((parameter) => parameter.name === argument)) &&
      required.every((parameter) => parameter.name && given.includes(parameter.name))
    );
  });
  // One that takes the whole body as it is serves where no other fits.
  const whole = named.filter(
    ({ parameters: [first, second] }) => first && !second && !first.name && /^jsonb?$/.test(first.type),
  );
  const [found, another] = fitting.length || !inBody ? fitting : whole;
  if (found && !another) return found;

  const wanted = given.join(', ');
  if (found)
    throw refusal(300, {
      code: 'PGRST203',
      message: `Could not choose the best candidate function between: ${fitting.map(signature).join(', ')}`,
      hint: 'Try renaming the parameters or the function itself in the database so function overloading can be resolved',
    });
  const near = named[0] ?? schema.routines.get(nearest(name, schema.routines.keys()) ?? '')?.[0];
  const searched = given.length ? ` with parameter${given.length > 1 ? 's' : ''} ${wanted}` : ' without parameters';
  throw refusal(404, {
    code: 'PGRST202',
    message: `Could not find the function public.${name}${given.length ? `(${wanted})` : ' without parameters'} in the schema cache`,
    details: `Searched for the function public.${name}${searched}${inBody ? ' or with a single unnamed json/jsonb parameter' : ''}, but no matches were found in the schema cache.`,
    hint:
      near &&
      `Perhaps you meant to call the function public.${near.name}(${near.parameters.map((p) => p.name).join(', ')})`,
  });
}

const signature = ({ name, parameters }: Routine) =>
  `public.${name}(${parameters.map((parameter) => `${parameter.name} => ${parameter.type}`).join(', ')})`;

/** The name that shares most pairs of letters, if it shares the better part of them. */
function nearest(name: string, names: Iterable<string>): string | undefined {
  const pairs = (word: string) => new Set(Array.from(word.slice(1), (letter, i) => word[i] + letter));
  const ours = pairs(name);
  // The likeness runs from 0 to 1 and must exceed 0.6; on a tie the earlier candidate stays.
  // `film` has the pairs fi, il, lm and `films` has ms besides, so they reach 2 * 3 / (3 + 4) =
  // 0.86. Two names of one letter have no pairs and give NaN, which fails the comparison.
  let best = 0.6;
  let found: string | undefined;
  for (const candidate of names) {
    const theirs = pairs(candidate);
    const shared = [...ours].filter((pair) => theirs.has(pair)).length;
    const likeness = (2 * shared) / (ours.size + theirs.size);
    if (likeness > best) [best, found] = [likeness, candidate];
  }
  return found;
}
