// `npm run icons`: writes two fonts for browsers: assets/startIcons.woff2 with the icons of the first screen, and
// assets/icons.woff2 with all that the code and the database name. Any other icon comes from the package's own font, ten
// times the size, when it is drawn. Run it after an upgrade of that package, and now and then.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subset from 'subset-font';

const PACKAGE = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons';
const START = [
  ...['src/shell', 'src/shared/header', 'src/design/theme', 'src/lib/feed', 'src/search/public'],
  ...['src/home/feed', 'src/home/rail', 'src/home/thoughts'],
];
const ALL = ['src', 'backend/supabase/schemas', 'backend/supabase/seed'];

const glyphs = JSON.parse(readFileSync(`${PACKAGE}/glyphmaps/Ionicons.json`, 'utf8'));
const font = readFileSync(`${PACKAGE}/Fonts/Ionicons.ttf`);

for (const [name, folders] of Object.entries({ startIcons: START, icons: ALL })) {
  const files = folders.flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => join(folder, file)));
  const code = files.filter((file) => /\.(tsx?|sql)$/.test(file)).map((file) => readFileSync(file, 'utf8'));
  const quoted = new Set(code.flatMap((text) => text.match(/(?<=['"])[\w-]+(?=['"])/g)));
  // Some names are put together, as a tab's: `${icon}-outline`.
  const named = Object.keys(glyphs).filter((icon) => quoted.has(icon) || quoted.has(icon.replace('-outline', '')));
  const letters = String.fromCodePoint(...named.map((icon) => glyphs[icon]));
  const made = await subset(font, letters, { targetFormat: 'woff2' });
  writeFileSync(`assets/${name}.woff2`, made);
  console.log(`${name}: ${named.length}, ${Math.round(made.length / 1000)} kB`);
}
