/*
 * Scans the backend's SQL for refusals and fails if one without a Hindi sentence of its own would
 * be caught by a rule matching English words.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { FRIENDLY_ERROR_RULES, friendlyError } from '../language/friendlyError';

/**
 * `readdirSync` returns paths relative to `folder`, so the folder is joined back on.
 */
const filesIn = (folder: string, ending: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith(ending))
    .map((file) => join(folder, file));

/** Every `refuse('code', 'Sentence.')` of the backend, also those whose code stands in a `case`. */
function refusalsOf(sql: string): string[] {
  // Line comments go first, so that a commented-out call isn't counted. The `s` flag lets a `case`
  // run over several lines.
  const calls = sql
    .replace(/--.*$/gm, '')
    .matchAll(/\brefuse\(\s*(?:'(\w+)'|case\b(.*?)\bend)(?:,\s*(?:format\()?'((?:[^']|'')*)')?/gs);
  return [...calls].flatMap(([, code, choice = '', sentence]) => {
    // `refuse(case when a then 'x' else 'y' end, 'It''s over.')` yields "x: It's over." and "y:
    // It's over."
    const codes = code ? [code] : [...choice.matchAll(/\b(?:then|else)\s+'(\w+)'/g)].map(([, chosen]) => chosen);
    return codes.map((one) => (sentence ? `${one}: ${sentence.replaceAll("''", "'")}` : String(one)));
  });
}

test('no refusal of the backend finds its sentence by its English words', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Imported for their side effect: they register the sentences looked up below.
  for (const file of [...filesIn('src/design/texts', 'refusals.ts'), 'src/lib/api/jobs/JobsError.ts'])
    await import(/* @vite-ignore */ join(process.cwd(), file));
  const refusals = filesIn('backend/supabase/schemas', '.sql').flatMap((file) =>
    refusalsOf(readFileSync(file, 'utf8')),
  );
  // Without this floor, a wrong folder or a broken pattern would find nothing and pass.
  expect(refusals.length).toBeGreaterThan(500);
  // The jobs keep theirs under names of their own.
  const isKnown = (code = '') =>
    [code, `jobs_${code}`].some((name) => /[ऀ-ॿ]/.test(friendlyError(`${name}: ×`, 'hi', 'unknown')));
  // `×` offers no English words to match, so Hindi letters in the answer show that the code itself
  // was found. A refusal that is unknown but matches no rule passes.
  const byWords = refusals.filter(
    (refusal) => !isKnown(refusal.split(':')[0]) && FRIENDLY_ERROR_RULES.some(({ pattern }) => pattern.test(refusal)),
  );
  expect([...new Set(byWords)], 'Add its code to its area’s refusals.ts').toEqual([]);
});
