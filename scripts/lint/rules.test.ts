/*
 * Proves that the project's lint rules and its type check for Android catch what they should, by
 * running the real tools on small planted files. Every lint case pairs a path with code, and the
 * path matters as much, because the rules depend on the folder. Planted files stay in the copy
 * until the end, so later tests run beside earlier ones: the linter is given one file, the type
 * check a whole project.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';

// The faults are planted in a folder of their own, beside a copy of the project's settings.
const copy = mkdtempSync(join(tmpdir(), 'nuvato-rules-'));
afterAll(() => rmSync(copy, { recursive: true, force: true }));

function plant(file: string, code: string) {
  mkdirSync(dirname(join(copy, file)), { recursive: true });
  writeFileSync(join(copy, file), code);
}
/**
 * The tool's path is resolved against the project, while the working folder is the copy, so the
 * installed tool works with the copied settings. Both streams are joined, so a test needn't know
 * which one carries the message.
 */
function run(tool: string, ...args: string[]) {
  const { status, stdout, stderr } = spawnSync(process.execPath, [resolve('node_modules', tool), ...args], {
    cwd: copy,
  });
  return { passed: status === 0, said: `${stdout}${stderr}` };
}
const lint = (file: string) => run('@biomejs/biome/bin/biome', 'lint', '--reporter=github', file);
/**
 * The import is exported again so that it counts as used. The module it names needn't exist in the
 * copy: PlaceCard is never planted, and its case still passes.
 */
const uses = (name: string, from: string) => `import { ${name} } from '${from}';\nexport const used = ${name};\n`;

beforeAll(() => {
  for (const name of [
    'package.json',
    'biome.json',
    'tsconfig.json',
    'tsconfig.android.json',
    'scripts/lint',
    'scripts/phone/globals.d.cts',
  ])
    cpSync(name, join(copy, name), { recursive: true, filter: (file) => !file.endsWith('.test.ts') });
  // The other half of the circle: the case for `first.ts` plants only the file that imports this
  // one.
  plant('src/weather/second.ts', `import './first';`);
});

// No setting names "weather": a new area is held to the rules by itself.
test.each([
  ['src/weather/List.tsx', uses('PlaceBody', '@/discover/detail/PlaceBody'), 'only its public/'],
  ['src/weather/lazy.ts', `export const load = () => import('@/discover/screens');`, 'only its public/'],
  ['src/weather/Up.tsx', uses('PlaceBody', '../discover/detail/PlaceBody'), 'with the alias'],
  ['src/weather/today/Up.tsx', uses('COLOR', '../../design/theme/theme'), 'with the alias'],
  ['src/shared/cards/Any.tsx', uses('PlaceCard', '@/discover/public/PlaceCard'), 'shared imports no area'],
  ['src/state/store.ts', uses('onDemand', '@/shared/navigation/onDemand'), 'state imports only'],
  ['src/lib/api/weather.ts', uses('useAuth', '@/state/AuthProvider'), 'lib imports only'],
  ['src/design/basics/Any.tsx', uses('rpc', '@/lib/rpc'), 'only each other'],
  ['src/design/basics/Ask.tsx', uses('Alert', 'react-native'), 'nothing in a browser'],
  ['src/weather/Words.tsx', uses('Text', 'react-native'), 'Use ours'],
  ['src/shell/Press.tsx', uses('Pressable', 'react-native'), 'Use ours'],
  ['src/weather/tint.ts', `export const tint = 'rgba(0, 0, 0, 0.3)';`, 'Take the colour from'],
  ['src/weather/Sun.tsx', `export const Sun = () => <Icon color="#FFC24B" />;`, 'Take the colour from'],
  ['src/weather/first.ts', `import './second';`, 'noImportCycles'],
  ['src/weather/Effect.ts', uses('useEffectEvent', 'react'), "React's own fails"],
])('the linter refuses %s', (file, code, why) => {
  // Checking the words as well as the failure keeps a case from passing because some other rule
  // complained.
  plant(file, code);
  expect(lint(file)).toEqual({ passed: false, said: expect.stringContaining(why) });
});

// The near misses of the cases above: another area's public/ is open, one step up within an area
// needs no alias, and the basics may use React Native's Text and a plain colour.
test.each([
  ['src/weather/Card.tsx', uses('PlaceCard', '@/discover/public/PlaceCard')],
  ['src/weather/today/Own.tsx', uses('forecast', '../notifications/forecast')],
  ['src/design/basics/Text.tsx', `${uses('Text', 'react-native')}export const ink = '#0F172A';`],
])('the linter allows %s', (file, code) => {
  plant(file, code);
  expect(lint(file)).toMatchObject({ passed: true });
});

test('the type check for Android refuses a browser’s names in a screen, and what Hermes lacks', () => {
  // The type check needs the packages' types, so the copy gets a link to them. A junction is
  // Windows' kind of folder link, and other systems ignore that word.
  symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction');
  plant('index.ts', `import 'expo';\nimport 'react-native';\nimport './src/weather/Screen';`);
  plant('src/weather/Screen.tsx', 'export const title = document.title;\nexport const days = [2, 1].toSorted();');
  const { passed, said } = run('typescript/bin/tsc', '--noEmit', '-p', 'tsconfig.android.json');
  expect(passed).toBe(false);
  // The dot stops at a line's end, so the file and its complaint must stand on the same line.
  expect(said).toMatch(/Screen.tsx.*Cannot find name 'document'/);
  expect(said).toMatch(/Screen.tsx.*'toSorted' does not exist/);
});
