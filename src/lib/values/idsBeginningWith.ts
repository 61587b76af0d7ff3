/** The lowest and the highest id that begin with these characters. Null where no id can. */
export function idsBeginningWith(typed: string) {
  const complete = (pattern: string) => typed.toLowerCase() + pattern.slice(typed.length);
  const lowest = complete('00000000-0000-0000-0000-000000000000');
  const isId = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/.test(lowest);
  return isId ? { lowest, highest: complete('ffffffff-ffff-ffff-ffff-ffffffffffff') } : null;
}
